// Gold in drifts, and the chest it comes from.
import { contour } from '../paint/form.ts';
import { dice } from '../paint/iso.ts';
import { moulded } from '../paint/moulded.ts';
import { at, circle, path, polygon, rect, type Svg, times } from '../paint/svg.ts';
import { coinFace } from '../paint/widgets.ts';

const [GOLD, WOOD, DEEP] = ['#ffc53d', '#c8702c', '#4a1c04'];

/** Coins that lie over each other from the left to the right, as high as the crest is there. */
export function goldDrift(width: number, foot: number, highest: number, crest: (x: number) => number): Svg {
  const roll = dice(7 + highest);
  // A highest of 40 gives 4, hence five rows with rises of 52, 39, 26, 13 and 0.
  const rows = Math.ceil(highest / 13);
  return times(rows + 1, (n) => {
    // The topmost row comes first, so that each lower row is painted over the one behind it.
    const rise = (rows - n) * 13;
    return times(Math.ceil(width / 25.4), (place) => {
      // Rows with an odd rise, which is every second one, start 12 further right. That is about
      // half the 25.4 between coins, so they do not stand in columns.
      const x = 2 + place * 25.4 + (rise % 2) * 12;
      // The crest is asked 16 to the right of where the coin starts, and no coin starts in the
      // last 30 of the width.
      const isBare = x > width - 30 || rise > crest(x + 16);
      // Bare places call no roll, so a changed crest also shifts the scatter of the coins drawn
      // after them.
      return isBare ? '' : coinFace(x, foot - 25 - rise - roll() * 5, 31 + roll() * 4, GOLD, '');
    });
  });
}

/** It stands open and runs over; 200 wide and 176 high. */
export function openChest(x: number, y: number, scale: number): Svg {
  const lid = path('M14 92C-2 8 36 2 100 2S202 8 186 92Z', '#a8581e');
  const body = path('M8 92H192L184 166Q183 174 174 174H26Q17 174 16 166Z', WOOD);
  const band = (left: number): Svg => moulded(rect(left, 96, 24, 76, GOLD, 3), 4, '#8a4a04');
  // Two rows, the rear one first, each bent by a sine: of five coins the middle one is lifted by
  // 8, the outer ones by about 2.5.
  const coins = [
    [30, 52, 5],
    [16, 66, 6],
  ]
    .map(([left, top, count]) =>
      times(count, (n) => coinFace(left + n * 27, top - 8 * Math.sin(((n + 0.5) / count) * Math.PI), 36, GOLD, '')),
    )
    .join('');
  const gem = (left: number, top: number, colour: string): Svg =>
    moulded(
      polygon(
        [
          [left, top],
          [left + 8, top - 11],
          [left + 24, top - 11],
          [left + 32, top],
          [left + 16, top + 18],
        ],
        colour,
      ),
      4,
      '#2a0a4a',
    );
  // Later shapes cover earlier ones. The coins come after the lining of the lid but before the
  // body, which hides what hangs below its edge at 92.
  return at(
    x,
    y,
    contour(lid + body, 7, 4) +
      moulded(lid, 6, DEEP) +
      path('M26 90C14 20 46 14 100 14S186 20 174 90Z', '#7a1f3f') +
      moulded(path('M14 92C-2 8 36 2 100 2S202 8 186 92H174C186 20 154 14 100 14S14 20 26 92Z', GOLD), 3, '#8a4a04') +
      coins +
      gem(56, 62, '#f0527a') +
      gem(112, 58, '#4ab4f5') +
      moulded(body, 7, DEEP) +
      band(30) +
      band(146) +
      moulded(rect(4, 88, 192, 16, GOLD, 6), 4, '#8a4a04') +
      moulded(rect(80, 92, 40, 42, '#ffd95c', 8), 4, '#8a4a04') +
      circle(100, 109, 7, '#5a2a06') +
      rect(97, 110, 6, 15, '#5a2a06', 3),
    scale,
  );
}
