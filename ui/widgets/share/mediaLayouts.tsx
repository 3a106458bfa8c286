import { ShareCardMedia } from './ShareCardMedia';
import type { LayoutProps } from './sharedCardDefinition';

export const PictureLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia {...props} />;

export const VideoLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia isVideo {...props} />;

/**
 * For videos on other sites. `image` is the URL of the video's page, and the card shows the preview picture of this page.
 */
export const LinkedVideoLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia isVideo isLink {...props} />;
