/** The house's colours, by what they are for. */
export const colours = {
  white: 0xffffff,
  text: 0x286892,
  heading: 0x39738e,
  /** Of little weight, or closed for now. */
  quiet: 0x567a91,
  /** Hints and dates: lighter than the text, and still easy to read. */
  soft: 0x375e78,
  /** Scores and prizes on a light ground. */
  gold: 0xb06000,
  title: 0xe8ede6,
  /** Letters on yellow. */
  onYellow: 0x7a4306,
  /** Letters on the light plate of a tip. */
  onTip: 0x6a5a4d,
  /** What stands in an empty field. */
  prompt: 0x9ab6c6,
  /** Conditions that hold, and what is gained. */
  met: 0x209d0f,
  unmet: 0xe43571,
  frame: 0x24577f,
  edge: 0x163a5c,
} as const;

/** How light letters are at the least, of 1, on a dark ground. */
const LIGHT = 0.72;

/** How the house's colours are read on an evening scene, or another dark ground. */
const evening = new Map<number, number>([
  [colours.text, colours.white],
  [colours.heading, 0xd3e7f7],
  [colours.soft, 0xd3e7f7],
  [colours.quiet, 0xd3e7f7],
  [colours.gold, 0xffd95c],
  [colours.met, 0xa4f291],
  // The link in a friend's offer.
  [0x4eaa26, 0xa4f291],
  [colours.unmet, 0xffbccb],
  // It stands on a plate of its own.
  [colours.onYellow, colours.onYellow],
]);

/** Any colour of letters as it is read there: the darker it is, the more light it takes. */
export function inTheEvening(colour: number): number {
  const known = evening.get(colour);
  if (known !== undefined) return known;
  const channels = [16, 8, 0].map((shift) => (colour >> shift) & 255);
  const light = (0.3 * channels[0] + 0.59 * channels[1] + 0.11 * channels[2]) / 255;
  const missing = light < LIGHT ? (LIGHT - light) / (1 - light) : 0;
  return channels.reduce((sum, channel) => sum * 256 + Math.round(channel + (255 - channel) * missing), 0);
}

/** The four sizes of letters. */
export const sizes = { title: 34, heading: 28, body: 25, small: 24 } as const;

/** The plate of a row in a ranking: metal for the first three places, and one's own has the colour of one's own rows. */
export function podiumPlate(place: number, isOwn = false): string {
  if (isOwn) return 'FCommon_ListItemBg2_png';
  return place >= 1 && place <= 3 ? `FRank_Place${place}_png` : 'FCommon_ListItemBg_png';
}

/** The last of the podium's steps, for all lower places and for those who only took part. */
const LAST_STEP = 4;

/** The step of the podium on which a place's prizes stand, with its cup where there is room. */
export const winnersStep = (place: number, hasRoom = false): string =>
  `FWinners_${hasRoom ? 'Honour' : 'Step'}${Math.min(place || LAST_STEP, LAST_STEP)}_png`;

/** The plate of a row that tells how something ended for the player. */
export const outcomePlate = (hasWon: boolean): string => `FCommon_Row${hasWon ? 'Won' : 'Lost'}_png`;

/** All over the group. */
export const fill = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A line of words in the middle of its plate, with a margin at either end. */
export const onPlate = (margin: number) =>
  ({ left: margin, right: margin, verticalCenter: 0, textAlign: 'center' }) as const;

/** A picture that fills a tab reaches down to the frame, which the page itself does not. */
export const fillTab = { ...fill, bottom: -11 } as const;

const PODIUM = [0xffe9a6, 0xe8eff6, 0xf9e7d4];
/** The tint of a row's plate: the first three places stand on gold, silver and bronze. One's own has its own plate. */
export const podium = (place: number, isOwn = false): number => (!isOwn && PODIUM[place - 1]) || colours.white;

/** Letters that lie on pictures and dark bars. Large ones take a wider stroke. */
export const outlined = { bold: true, textColor: colours.white, stroke: 3, strokeColor: colours.frame } as const;

/** Large letters on a coloured ground look cast: with an outline in a dark shade of it. */
export const cast = (strokeColor: number = colours.edge) =>
  ({ bold: true, textColor: colours.white, stroke: 3, strokeColor }) as const;

/** The figures of a light bar, read over its fill and over its track. */
export const onBar = {
  size: 20,
  bold: true,
  textColor: colours.edge,
  horizontalCenter: 0,
  verticalCenter: 0,
} as const;

/** The text of a button, in the middle of its face: the edge below is thicker. */
export const onButton = {
  bold: true,
  textColor: colours.white,
  verticalCenter: -2,
  textAlign: 'center',
  fit: 'shrink',
} as const;

/** By this name the windows above a whole screen know its title and its ways out, which are away while they half cover them. */
export const TITLE_BAR = 'titleBar';

/** The frame of a small popup, which keeps touches from what lies below. */
export const popupFrame = { source: 'FCommon_PopupSmall_png', ...fill, touchEnabled: true } as const;

/** Where the paper of a page lies within its frame, clear of the round corners. */
const onPage = { left: 15, right: 15, bottom: 29 } as const;
export const popupPaper = { ...onPage, top: 98 } as const;
/** Below the foot of the chosen tab. */
export const tabPaper = { ...onPage, top: 178 } as const;
