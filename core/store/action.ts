/** Every action that a family of creators can make. */
export type ActionOf<Family extends Record<string, (...values: never[]) => object>> = ReturnType<Family[keyof Family]>;
