export type LearnKind = 'podcast' | 'video';

/** Returns whether to show the podcasts or the videos: the member's choice, or the other list if the chosen one is empty. */
export function learnList(chosen: LearnKind, counts: Readonly<Record<LearnKind, number>>): LearnKind {
  const other = chosen === 'podcast' ? 'video' : 'podcast';
  return counts[chosen] === 0 && counts[other] > 0 ? other : chosen;
}
