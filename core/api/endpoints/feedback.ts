/*
 * Sends the member's feedback in three forms, none of which converts the result.
 */
import type { Id } from '@/core/util/read';

import { post } from '../endpoint';

import type { UserParams } from './parameters';

export const postFeedback = post<UserParams & { is_feedback: string }>('/v1/settings/send_feedback');
export const postFeedbackReason = post<UserParams & { description: string }>('/v1/settings/send_reason_feedback');

interface Feedback extends UserParams {
  id_ads?: Id;
  stars?: number;
  feedback?: 'report';
  /**
   * Must be passed even without a text, as `null`, whereas stars and attachment may be left out.
   */
  description: string | null;
  /** A picture as Base64. */
  attachment?: string;
}
export const postFeedbackAlbum = post<Feedback>('v1/feedback/send_feedback');
