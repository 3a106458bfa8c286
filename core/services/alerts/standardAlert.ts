/** The default error message, if there is no more specific one. */
export const STANDARD_ALERT = {
  title: 'Oops!',
  text: "Don't worry, everything's gonna be alright. Please try again",
} as const;
