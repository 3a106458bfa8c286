/** The types to which text from a link can be converted. */
export type LinkValue = string | number | boolean;

type Given<Route> = NonNullable<Route>;

/**
 * For each route, the parameters that a link, a notification or a banner can set. Each parameter has a function that converts
 * its text to the right type. If the text isn't valid, the function returns `undefined` and the parameter isn't set.
 * Parameters that are functions, arrays or objects can't be set in this way.
 */
export type LinkParameters<Routes> = {
  readonly [Route in keyof Routes]: [Given<Routes[Route]>] extends [never]
    ? Readonly<Record<string, never>>
    : {
        readonly [
          Name in keyof Given<Routes[Route]> as Extract<Given<Routes[Route]>[Name], LinkValue> extends never ? never : Name
        ]?: (text: string) => Extract<Given<Routes[Route]>[Name], LinkValue> | undefined;
      };
};
