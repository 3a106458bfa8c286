interface Categories {
  /** The chosen categories without "Lainnya" (other), in the order in which they were chosen. */
  readonly names: readonly string[];
  /** True if the category "Lainnya" is chosen, for which the member types a text. It counts as one category. */
  readonly hasOther: boolean;
}

const MAX_CATEGORIES = 2;

/**
 * Returns the new selection after a tap on a category. `tapped` is `null` for the category "Lainnya" (other). If the maximum
 * is already reached, the tapped category replaces the last one.
 */
export function chooseCategory({ names, hasOther }: Categories, tapped: string | null): Categories {
  if (tapped === null) return { names: hasOther ? names : names.slice(0, MAX_CATEGORIES - 1), hasOther: !hasOther };
  if (names.includes(tapped)) return { names: names.filter((name) => name !== tapped), hasOther };
  return { names: [...names.slice(0, MAX_CATEGORIES - 1 - Number(hasOther)), tapped], hasOther };
}
