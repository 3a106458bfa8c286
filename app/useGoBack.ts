import { useNavigation } from '@react-navigation/native';

/** Leaves the screen; nothing for a tab's first one, behind which lies only another tab. */
export function useGoBack(): (() => void) | undefined {
  const navigation = useNavigation();
  const isFirstOfTab = navigation.getState()?.index === 0 && navigation.getParent()?.getState()?.type === 'tab';
  return isFirstOfTab || !navigation.canGoBack() ? undefined : navigation.goBack;
}
