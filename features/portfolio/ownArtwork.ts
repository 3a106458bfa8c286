import type { UserRecord } from '@/core/api/records/userRecord';
import type { GalleryImage } from '@/core/services/routes/portfolio';
import type { Id } from '@/core/util/read';

/**
 * Returns true if the viewer can delete the picture in the gallery. This is only possible for the viewer's own artworks, not
 * for photos of posts and experiences.
 */
export const isOwnArtwork = (
  { id_journey, id_user, owner }: GalleryImage,
  { id_user: idViewer }: Pick<UserRecord, 'id_user'>,
): boolean => !!id_journey && !!idViewer && (owner ? owner.id_user : id_user) === idViewer;

/** Returns the pictures without those of deleted artworks. `id_journey` is the id of a picture's artwork. */
export const withoutDeleted = (images: readonly GalleryImage[], deletedIds: readonly Id[]): readonly GalleryImage[] =>
  images.filter(({ id_journey: id }) => !id || !deletedIds.includes(id));
