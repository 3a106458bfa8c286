import type { UserRecord } from '@/core/api/records/userRecord';
import type { GalleryImage } from '@/core/services/routes/portfolioRoutes';
import type { Id } from '@/core/util/read';

/** Only these can be deleted; posts and experiences show their photos in the gallery, too. */
export const isOwnArtwork = ({ id_journey, id_user, owner }: GalleryImage, { id_user: idViewer }: Pick<UserRecord, 'id_user'>): boolean =>
  !!id_journey && !!idViewer && (owner ? owner.id_user : id_user) === idViewer;

/** Pictures of one artwork share its id, and go together. */
export const withoutDeleted = (images: readonly GalleryImage[], deletedIds: readonly Id[]): readonly GalleryImage[] =>
  images.filter(({ id_journey: id }) => !id || !deletedIds.includes(id));
