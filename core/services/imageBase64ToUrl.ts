import { postUploadImage } from '@/core/api/endpoints/chat';
import { isAccepted, mapResult, NO_RESPONSE } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import type { Id } from '@/core/util/read';

/** Uploads a picture. The result is its URL. */
export async function imageBase64ToUrl(idUser: Id | undefined, base64: string): Promise<ApiResult<string>> {
  const response = mapResult(await sendRequest(postUploadImage, { id_user: idUser, image: base64 }), ({ image }) => image);
  return isAccepted(response) && !response.result ? NO_RESPONSE : response;
}
