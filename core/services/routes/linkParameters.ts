/** What the text of a link can become. */
export type LinkValue = string | number | boolean;

type Given<Route> = NonNullable<Route>;

/**
 * What a link, a notification or a banner may fill of each route, and how its text is read; nothing is filled when the
 * text doesn't suit. Functions, lists and records can't stand here.
 */
export type LinkParameters<Routes> = {
  readonly [Route in keyof Routes]: [Given<Routes[Route]>] extends [never]
    ? Readonly<Record<string, never>>
    : {
        readonly [Name in keyof Given<Routes[Route]> as Extract<Given<Routes[Route]>[Name], LinkValue> extends never
          ? never
          : Name]?: (text: string) => Extract<Given<Routes[Route]>[Name], LinkValue> | undefined;
      };
};
