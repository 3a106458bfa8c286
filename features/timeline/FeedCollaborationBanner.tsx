import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { PictureBanner } from '@/ui/widgets/cards/PictureBanner';

/** A banner that opens the collaborations screen. It is shown above the posts on the topic "collaboration". */
export const FeedCollaborationBanner = ({ navigateTo }: { navigateTo: NavigateTo }) => (
  <PictureBanner
    text="Looking for someone to collaborate with? Find them here!"
    label="Create Collaboration Project!"
    image={require('@/assets/images/bannerCollaboration.png')}
    onPress={() => navigateTo('Collaboration')}
  />
);
