/** What makes a text field as high as its lines: phones do it by themselves. */
export const autoGrowStyle = {};
