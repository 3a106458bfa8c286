import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

interface Props {
  newMessageCount: number;
  size: number;
  /** The screen that contains the button. */
  fromScreen: 'ExploreScreen' | 'TimelineScreen';
  navigateTo: NavigateTo;
}

/** Opens the chats. The icon has a dot while there are new messages. */
export const ChatButton = ({ newMessageCount, size, fromScreen, navigateTo }: Props) => {
  const isNew = newMessageCount > 0;
  return (
    <Touchable
      accessibilityLabel={isNew ? 'Pesan, ada yang baru' : 'Pesan'}
      onPress={() => navigateTo('ChatScreen', { fromScreen })}
    >
      <Image
        source={isNew ? require('@/assets/icons/icPaperPlaneWithCircle.png') : require('@/assets/icons/icPaperPlaneGrey.png')}
        size={size}
      />
    </Touchable>
  );
};
