import { ask } from '@/core/api/ask';
import { postUploadImage } from '@/core/api/endpoints/messaging';
import { isAccepted, mapResult, NO_ANSWER } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import type { Id } from '@/core/util/read';

/** Uploads a picture; the result is its web address. */
export async function imageBase64ToUrl(idUser: Id | undefined, base64: string): Promise<Answer<string>> {
  const answer = mapResult(await ask(postUploadImage, { id_user: idUser, image: base64 }), ({ image }) => image);
  return isAccepted(answer) && !answer.result ? NO_ANSWER : answer;
}
