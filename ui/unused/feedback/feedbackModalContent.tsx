/*
 * Supplies the two follow-up dialogs, keyed by the member's answer. YES leads to a request for a
 * store rating, NO to a text field whose content is sent to the service. Declining, agreeing to
 * rate and a successful submit all end in `finish`, which closes the dialog and then calls the
 * dispatcher with the member's id.
 */
import { Component } from 'react';

import { postFeedbackReason } from '@/core/api/endpoints/feedback';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { AppConfig } from '@/core/platform/appConfig';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { openExternally } from '@/core/services/opening/openExternally';
import { GREY_CALM_SEMI, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { HP30 } from '@/core/util/sizes';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

import { FeedbackDialog } from './FeedbackDialog';

interface FollowUpProps {
  /** Closes the dialog that contains this component. */
  toggleModal: () => void;
  getUserDetailDispatcher: (query: { id_user: Id }) => unknown;
  userId: Id;
}

/**
 * The dispatcher's result is neither awaited nor checked, so the dialog is closed whatever comes
 * of that call.
 */
const finish = ({ toggleModal, getUserDetailDispatcher, userId }: FollowUpProps) => {
  toggleModal();
  getUserDetailDispatcher({ id_user: userId });
};

/** Asks members who like the app to rate it in the Play Store. */
const FeedbackRating = (props: FollowUpProps) => (
  <FeedbackDialog
    question="Would you rate us on Play Store?"
    onDecline={() => finish(props)}
    confirm={{
      text: 'Sure!',
      onPress: () => {
        // Not awaited, so the dialog closes without waiting for the store to open.
        void openExternally(AppConfig.storeUrl);
        finish(props);
      },
    }}
  />
);

/** Asks members who don't like the app for the reason. */
class FeedbackComment extends Component<FollowUpProps, { description: string }> {
  /**
   * Starts empty, which keeps the "Submit!" button disabled until the member types something.
   */
  state = { description: '' };

  _submit = async () => {
    const { description } = this.state;
    const response = await sendRequest(postFeedbackReason, { id_user: this.props.userId, description });
    // If the service refuses the reason, the dialog stays open and the text stays in the state, so
    // the member can submit it again.
    if (isAccepted(response)) finish(this.props);
    else alertMessage(null, response.message);
  };

  render() {
    const { description } = this.state;
    return (
      <FeedbackDialog
        question="Would you tell us why?"
        backgroundColor="#e3e3e3"
        declineColor={GREY_CALM_SEMI}
        onDecline={() => finish(this.props)}
        confirm={{ text: 'Submit!', isEnabled: description !== '', onPress: () => void this._submit() }}
      >
        <InputTextLight
          bordered
          multiline
          size="mini"
          autoCapitalize="sentences"
          placeholder="Type here..."
          backgroundColor={WHITE}
          value={description}
          onChangeText={(text) => this.setState({ description: text })}
          textInputStyle={FIELD}
        />
      </FeedbackDialog>
    );
  }
}

const FIELD = { height: HP30, alignItems: 'flex-start', borderRadius: 5 } as const;

/** The dialog that follows each answer to the question whether the member likes the app. */
export const modalContent = {
  // These keys form the `Feedback` type in FeedbackFeedItem, which also looks up `ANSWERS` by
  // them. A new key therefore needs an entry there too.
  YES: (props: FollowUpProps) => <FeedbackRating {...props} />,
  NO: (props: FollowUpProps) => <FeedbackComment {...props} />,
} as const;
