// Where there is no browser, texts have the widths of the game's own letters all the same: a word that is cut in the
// game is cut in a test.
import { useMeasure } from '../../src/engine/text/measure.ts';
import letterWidths from './letterWidths.json' with { type: 'json' };

const [plain, bold] = [letterWidths.plain, letterWidths.bold].map(
  (alike) => new Map(Object.entries(alike).flatMap(([width, all]) => [...all].map((one) => [one, Number(width)]))),
);

/** What the device draws: Chinese characters and pictures, all of them a full square. */
const otherWidth = (character: string): number => (/^[\p{M}\p{Cf}\p{Cc}]/u.test(character) ? 0 : 100);

useMeasure((character, font) => (font.startsWith('bold') ? bold : plain).get(character) ?? otherWidth(character));
