import type { LayoutProps } from './shareCard';
import { ShareCardMedia } from './ShareCardMedia';

export const PictureLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia {...props} />;

export const VideoLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia isVideo {...props} />;

/** For videos on other sites. The picture comes from the preview of the video's page. */
export const LinkedVideoLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia isVideo isLink {...props} />;
