export type LearnKind = 'podcast' | 'video';

/** What the learning section shows: the member's choice, or the other list when only that one has something. */
export function learnList(chosen: LearnKind, counts: Readonly<Record<LearnKind, number>>): LearnKind {
  const other = chosen === 'podcast' ? 'video' : 'podcast';
  return counts[chosen] === 0 && counts[other] > 0 ? other : chosen;
}
