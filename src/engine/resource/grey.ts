/** How much of each colour's light is left in grey, and how much paler all of it is: 1 is white. */
export const GREY = { red: 0.264, green: 0.519, blue: 0.097, paler: 0.086 };

/** The key of the picture that a grey one is painted from; any other key is its own. */
export const colouredOf = (key: string): string => key.replace(/^gray_/i, '');
