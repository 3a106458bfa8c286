import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { reportChange } from '@/core/services/changes/ownChanges';
import { deleteWork } from '@/core/services/changes/viewerWorks';
import { REDDISH } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';

interface Props {
  /** The id of the work to delete. The dialog is visible as long as the id is set. */
  idJourney: Id | undefined;
  title: string;
  question: string;
  keepText?: string;
  deleteText?: string;
  /** Called after the member has confirmed or cancelled the deletion. Must set `idJourney` to `undefined`. */
  onClose: () => void;
}

/**
 * Asks for confirmation before it deletes a work from the member's portfolio. Shows an error message if the request fails.
 */
export function WorkDeletion({ idJourney, title, question, keepText = 'Tidak', deleteText = 'Ya', onClose }: Props) {
  const remove = async () => {
    if (!idJourney) return;
    const response = await sendRequest(deleteWork, idJourney);
    if (isAccepted(response)) return;
    alertMessage(null, response.message);
    // Load the works again. If the response was lost, the work may still have been deleted.
    reportChange({ kind: 'work' });
  };
  return (
    <ModalMessageView
      isVisible={!!idJourney}
      toggleModal={onClose}
      title={title}
      subtitle={question}
      image={null}
      buttonPrimaryText={keepText}
      buttonPrimaryBgColor={REDDISH}
      buttonSecondaryText={deleteText}
      buttonSecondaryAction={() => void remove()}
    />
  );
}
