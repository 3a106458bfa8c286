/** The type of all actions that a group of action creators returns. */
export type ActionOf<Family extends Record<string, (...values: never[]) => object>> = ReturnType<Family[keyof Family]>;
