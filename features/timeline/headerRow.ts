/** The height of the header's second row, which shows the topics or the progress of publishing a post. */
export const HEADER_ROW = 44;
