/** The style that makes a text field as high as its text. Phones don't need it. */
export const autoGrowStyle = {};
