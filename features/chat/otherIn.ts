import type { ChatParticipant, ChatRoom } from '@/core/services/chat/chatRecords';
import type { Id } from '@/core/util/read';

/** Whom a room is with; in a group, one of the others. */
export const otherIn = ({ participants }: ChatRoom, idUser: Id | undefined): ChatParticipant | undefined =>
  participants.find(({ email }) => email !== idUser);
