import type { ChatParticipant } from '@/core/api/records/chatRecords';

const BRIGHT = [
  '#800000', '#008000', '#808000', '#000080', '#800080', '#008080', '#c0c0c0', '#808080', '#ff0000', '#00ff00', '#ffff00',
  '#0000ff', '#ff00ff', '#00ffff',
];
const STEPS = ['00', '5f', '87', 'af', 'd7', 'ff'];

/** The colours of a terminal, without the greys and the white that no name could be read in. */
const PARTICIPANT_COLORS: readonly string[] = [
  ...BRIGHT,
  ...STEPS.flatMap((red) => STEPS.flatMap((green) => STEPS.map((blue) => `#${red}${green}${blue}`))).slice(0, -1),
];

/** By the key that a participant's messages carry. */
export const colorsOf = (participants: readonly ChatParticipant[]): Readonly<Record<string, string | undefined>> =>
  Object.fromEntries(participants.map(({ id_str }, index) => [id_str, PARTICIPANT_COLORS[index]]));
