/** What the app says when something failed and there is nothing more exact to say. */
export const STANDARD_ALERT = {
  title: 'Oops!',
  text: "Don't worry, everything's gonna be alright. Please try again",
} as const;
