/** Does nothing, because only phones need this. */
export const keepScreenOn = () => () => undefined;
