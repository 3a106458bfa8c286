interface Categories {
  /** In the order in which they were chosen. */
  readonly names: readonly string[];
  /** The tile with a text of the member's own is chosen too; it counts as one. */
  readonly hasOther: boolean;
}

const MAX_CATEGORIES = 2;

/** The choice after a tap on a tile; `null` is the tile for other categories. A pick too many takes the place of the last. */
export function chooseCategory({ names, hasOther }: Categories, tapped: string | null): Categories {
  if (tapped === null) return { names: hasOther ? names : names.slice(0, MAX_CATEGORIES - 1), hasOther: !hasOther };
  if (names.includes(tapped)) return { names: names.filter((name) => name !== tapped), hasOther };
  return { names: [...names.slice(0, MAX_CATEGORIES - 1 - Number(hasOther)), tapped], hasOther };
}
