/** The plate of a row: golden while its reward waits. */
export const rowPlateOf = (isDue: boolean): string => (isDue ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png');
