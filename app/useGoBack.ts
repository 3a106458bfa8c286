import { useNavigation } from '@react-navigation/native';

/**
 * Returns a function that leaves the screen. Returns undefined on the first screen of a tab, where going back would only
 * switch to another tab.
 */
export function useGoBack(): (() => void) | undefined {
  const navigation = useNavigation();
  const isFirstOfTab = navigation.getState()?.index === 0 && navigation.getParent()?.getState()?.type === 'tab';
  return isFirstOfTab || !navigation.canGoBack() ? undefined : navigation.goBack;
}
