import { sendRequest } from '@/core/api/sendRequest';
import { isAccepted } from '@/core/api/envelope';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { workDeletion } from '@/core/services/viewerWorks';
import type { WorkType } from '@/core/services/viewerWorks';
import { REDDISH } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { ModalMessageView } from '@/ui/kit/dialogs/ModalMessageView';

interface Props {
  type: WorkType;
  /** The work to delete; the question shows while there is one. */
  idJourney: Id | undefined;
  title: string;
  question: string;
  keepText?: string;
  deleteText?: string;
  /** Either answer forgets the work. */
  onClose: () => void;
  onDeleted?: (idJourney: Id) => unknown;
}

/** Asks before a work of the member's portfolio is deleted, and says so when it couldn't be. */
export function WorkDeletion({
  type, idJourney, title, question, keepText = 'Tidak', deleteText = 'Ya', onClose, onDeleted,
}: Props) {
  const remove = async () => {
    if (!idJourney) return;
    const response = await sendRequest(workDeletion(type), idJourney);
    if (!isAccepted(response)) return alertMessage(null, response.message);
    await onDeleted?.(idJourney);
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
