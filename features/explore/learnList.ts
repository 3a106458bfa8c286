export type LearnKind = 'podcast' | 'video';

/** What the learning section shows: the member's choice, or what there is when that list is empty. */
export function learnList(chosen: LearnKind, counts: Readonly<Record<LearnKind, number>>): LearnKind {
  if (counts[chosen] > 0) return chosen;
  return counts.podcast > 0 ? 'podcast' : 'video';
}
