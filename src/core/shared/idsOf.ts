/** The ids in a table's cell such as "3|5". A single one arrives as a number, and none as "#". */
export const idsOf = (cell: number | string): number[] => String(cell).split('|').map(Number).filter(Boolean);
