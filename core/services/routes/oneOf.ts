/** Returns a function that accepts only the given words. For any other text, that function returns `undefined`. */
export const oneOf =
  <Word extends string>(...words: readonly Word[]) =>
  (text: string): Word | undefined =>
    words.find((word) => word === text);
