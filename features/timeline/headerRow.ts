/** The height of the header's second row: the topics, or what lies over them. */
export const HEADER_ROW = 44;
