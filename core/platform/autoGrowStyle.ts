/** Makes a text field as high as its text. Only browsers need a style for this, so it is empty on phones. */
export const autoGrowStyle = {};
