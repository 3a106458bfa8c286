import type { ChatParticipant } from '@/core/api/records/chatRecords';

const BASIC_COLORS = [
  '#800000',
  '#008000',
  '#808000',
  '#000080',
  '#800080',
  '#008080',
  '#c0c0c0',
  '#808080',
  '#ff0000',
  '#00ff00',
  '#ffff00',
  '#0000ff',
  '#ff00ff',
  '#00ffff',
];
const STEPS = ['00', '5f', '87', 'af', 'd7', 'ff'];

/**
 * The colours for the names of the participants in a chat. They are the 256 colours of a terminal. White and the 24 shades
 * of grey at the end of the palette are left out, because many of them would be hard to read.
 */
const PARTICIPANT_COLORS: readonly string[] = [
  ...BASIC_COLORS,
  ...STEPS.flatMap((red) => STEPS.flatMap((green) => STEPS.map((blue) => `#${red}${green}${blue}`))).slice(0, -1),
];

/** Returns each participant's colour. The keys are the participants' ids, which messages contain as `user_id_str`. */
export const participantColors = (participants: readonly ChatParticipant[]): Readonly<Record<string, string | undefined>> =>
  Object.fromEntries(participants.map(({ id_str }, index) => [id_str, PARTICIPANT_COLORS[index]]));
