import { Component } from 'react';
import type { ReactNode } from 'react';

import { postFeedback } from '@/core/api/endpoints/feedback';
import { isAccepted } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';

import type { modalContent } from './feedbackModalContent';

type Feedback = keyof typeof modalContent;

interface Props {
  userData: UserRecord;
  /** Renders the question and the follow-up dialog. If undefined, nothing is shown. */
  children?: (sendAnswer: FeedbackFeedItem['_handleButtonPress'], feedback: Feedback) => ReactNode;
}

const ANSWERS = { YES: '1', NO: '-1' } as const;

/** Asks whether the member likes the app. */
export class FeedbackFeedItem extends Component<Props, { feedback: Feedback }> {
  state: { feedback: Feedback } = { feedback: 'YES' };

  /**
   * Returns a press handler that sends the member's answer to the service. If the service accepts the answer, the
   * handler calls `then`, which opens the follow-up dialog.
   */
  _handleButtonPress = (feedback: Feedback, then: () => void) => async () => {
    const { id_user } = this.props.userData;
    const response = await sendRequest(postFeedback, { id_user, is_feedback: ANSWERS[feedback] });
    if (isAccepted(response)) this.setState({ feedback }, then);
    else alertMessage(null, response.message);
  };

  render() {
    return this.props.children?.(this._handleButtonPress, this.state.feedback) ?? null;
  }
}
