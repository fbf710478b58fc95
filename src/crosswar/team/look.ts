/** All pages of the war's popups are this high. */
export const pageHeight = 1000;
/** What a page leaves for its content. */
export const pageWidth = 658;

/** Letters on the night of the war's arena. */
export const onNight = { plain: 0xffffff, soft: 0xb9d3f0, gold: 0xffd86b } as const;

/** Of the pages that slide: a group's chart below its podium, and the ties of a knock-out round. */
export const chartHeight = 434;
export const tiesHeight = 502;
