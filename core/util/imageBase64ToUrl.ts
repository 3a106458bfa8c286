import { postUploadImage } from '@/core/api/endpoints/messaging';
import { dispatcher } from '@/core/api/dispatcher';
import { isAccepted } from '@/core/api/envelope';

import type { Id } from './read';

/** Uploads a picture and gives its web address. A refused one rejects, with the service's own words. */
export async function imageBase64ToUrl(idUser: Id | undefined, image: string): Promise<string> {
  const answer = await dispatcher(postUploadImage, { id_user: idUser, image }, undefined, true);
  const { message } = answer;
  const address = isAccepted(answer) ? answer.result.image : '';
  if (!address) throw new Error(message || 'The picture was refused');
  return address;
}
