import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Shareholder } from '../../net/messages.ts';
import { holderName, isOwnHolding } from './terms.ts';

export interface Slice {
  /** In percent. */
  share: number;
  colour: number;
  /** A holder's name has a line to itself, so that a long one cannot push the figure out. */
  name: string;
  label: string;
  /** Whose head is shown in it. */
  holder?: Shareholder;
}

const TEXT = { own: 402202, others: 400309 };
const OWN_COLOUR = 0xde3455;
const LARGE_COLOURS = [0x00b032, 0x3857f5, 0x9929e0];
/** For a fourth large holder and those after. */
const SPARE_COLOURS = [0x14b8c4, 0xf07f2a];
const OTHERS_COLOUR = 0xffc426;
/** From this share on, a holder has a slice to himself. */
const LARGE = 10;

export const percentText = (share: number): string => `${lumo.Utils.toFixed(share)}%`;

/** The player first, then the large holders, then all the rest together. Their labels add up to a hundred. */
export function slicesOf(holders: readonly Shareholder[]): Slice[] {
  const own = holders.find(isOwnHolding);
  const others = holders.filter((holder) => holder !== own);
  const large = others.filter(({ share }) => others.length === 1 || share >= LARGE);
  const rest = others.reduce((sum, holder) => sum + (large.includes(holder) ? 0 : holder.share), 0);
  const colours = [...LARGE_COLOURS, ...SPARE_COLOURS];

  const slices: (Omit<Slice, 'label'> & { write(percent: string): string })[] = large.map((holder, index) => ({
    share: holder.share,
    colour: colours[index % colours.length],
    name: holderName(holder),
    holder,
    write: (percent: string) => percent,
  }));
  if (own)
    slices.unshift({
      share: own.share,
      colour: OWN_COLOUR,
      name: '',
      holder: own,
      write: (percent) => text(TEXT.own, percent),
    });
  if (rest > 0)
    slices.push({ share: rest, colour: OTHERS_COLOUR, name: '', write: (percent) => text(TEXT.others, percent) });

  const left = slices.slice(0, -1).reduce((sum, { share }) => sum - lumo.Utils.toFixedNumber(share), 100);
  return slices.map(({ write, ...slice }, index) => ({
    ...slice,
    label: write(percentText(index === slices.length - 1 ? left : slice.share)),
  }));
}
