import type { LayoutProps } from './shareCard';
import { ShareCardMedia } from './ShareCardMedia';

export const PictureLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia {...props} />;

export const VideoLayout = ({ label: _label, ...props }: LayoutProps) => <ShareCardMedia isVideo {...props} />;

/** For a video on another site: its page tells the picture. */
export const LinkedVideoLayout = ({ label: _label, ...props }: LayoutProps) => (
  <ShareCardMedia isVideo isLink {...props} />
);
