import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';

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

/** Returns the colour for the name of the participant who has sent the message. */
export const participantColor = ({ participants }: ChatRoom, { user_id_str }: ChatComment): string | undefined =>
  PARTICIPANT_COLORS[participants.findIndex(({ id_str }) => id_str === user_id_str)];
