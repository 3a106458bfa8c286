/** The first screen of a form that has two. The second one gets it as a route parameter, and passes it to `sendForm`. */
export interface FirstScreen {
  setLoading: (isLoading: boolean) => void;
  navigateBack: () => void;
}
