import { FullResponse } from '../api';
import type { Handlers } from '../api';

export const feedback: Handlers = {
  'POST v1/settings/send_feedback': (request, state) => {
    state.feedback.push({ kind: 'opinion', ...request.parameters });
    return {};
  },
  'POST v1/settings/send_reason_feedback': (request, state) => {
    state.feedback.push({ kind: 'reason', ...request.parameters });
    return {};
  },
  // Doesn't check who sends the feedback, or of which type it is. So guests can send feedback, too.
  'POST v1/feedback/send_feedback': (request, state) => {
    state.feedback.push({ kind: 'album or report', ...request.parameters });
    return new FullResponse({ code: 200, status: 'success', message: 'Terima kasih atas masukanmu', result: {} });
  },
};
