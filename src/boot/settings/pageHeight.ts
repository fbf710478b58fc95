/** Of both tabs of the settings. The picture of the sea covers the second. */
export const PAGE_HEIGHT = 930;
