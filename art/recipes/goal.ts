import { tones } from '../../src/ui/skins/tones.ts';
import { css, mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, clipped, gradient, path, polygon, rect, starPoints, type Svg, topRounded } from '../paint/svg.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { softShadow } from '../paint/places.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { goldDrift } from '../paint/treasure.ts';
import { field } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const edged = (colour: string, width: number) => ({ stroke: colour, 'stroke-width': width });

/** A leaf of the week's calendar. */
const day = (fill: string, edge: string, head: string): Recipe =>
  picture(
    128,
    102,
    () =>
      rect(1, 5, 126, 96, shade(edge, 0.8), 16) +
      rect(1, 1, 126, 95, edge, 16) +
      rect(4, 4, 120, 89, fill, 13) +
      moulded(topRounded(4, 4, 120, 21, head, 13), 3, shade(head, 0.4)) +
      moulded(circle(36, 11, 6, '#ffffff') + circle(92, 11, 6, '#ffffff'), 2),
  );

const sky = '#6dbcec';

/** The stage of the seventh day's prize, in a burst of light over a band for its name. */
const lastDay = (colour: string, edge: string): Recipe =>
  picture(232, 212, () => {
    const light = gradient(
      [
        [0, mix(colour, '#ffffff', 0.7)],
        [1, colour],
      ],
      'radial',
    );
    const band = rect(0, 168, 232, 44, palette.frame);
    return (
      light.define +
      clipped(
        rect(3, 3, 226, 206, '#ffffff', 16),
        rect(0, 0, 232, 212, light.fill) + sunburst(116, 96, 200, '#ffffff', 0.85, 14) + band,
      ) +
      rect(3, 3, 226, 206, 'none', 16, edged(edge, 5))
    );
  });

/** Words stand at the left of the gift; what was in it flies out over a square in the evening light, and the button lies in gold. */
function welcome(): Svg {
  const [width, height, square] = [646, 600, 226];
  const sky = gradient(
    [
      [0, '#e5484d'],
      [0.5, palette.orange],
      [1, palette.yellow],
    ],
    'right',
  );
  const ground = gradient([
    [0, '#ffd27a'],
    [0.5, '#ff9f45'],
    [1, '#d8483c'],
  ]);
  const confetti = Array.from({ length: 40 }, (_, n) => {
    const [x, y] = [(n * 97) % 640, (n * 53) % 470];
    return polygon(starPoints(x, y, 8 + (n % 3) * 3, 3, 4), ['#fff3c4', '#ffd1dc', '#ffffff'][n % 3], {
      'fill-opacity': 0.6,
    });
  });
  const valley = (x: number): number => 10 + 50 * (Math.abs(x - width / 2) / (width / 2)) ** 1.6;
  return clipped(
    rect(0, 0, width, height, '#ffffff', 20),
    sky.define +
      ground.define +
      rect(0, 0, width, height, sky.fill) +
      sunburst(506, 130, 640, '#ffffff', 0.42, 22) +
      halo(506, 130, 200, '#fff6c8', 0.95) +
      path(`M-10 ${square + 26}Q323 ${square - 34} ${width + 10} ${square + 12}V${height}H-10Z`, ground.fill) +
      path(`M-10 ${square + 26}Q323 ${square - 34} ${width + 10} ${square + 12}`, 'none', edged('#fff3c4', 5)) +
      halo(323, 380, 330, '#fff0b8', 0.8) +
      confetti.join('') +
      softShadow(512, square + 2, 130, 0.5, '#7a2a0c') +
      raised(
        icon('wrapped-gift', 396, 12, 226) + icon('party-popper', 562, 146, 84) + icon('balloon', 350, 8, 84),
        9,
        '#7a2a0c',
      ) +
      raised(goldDrift(width + 20, height - 14, 60, valley), 4, '#7a2a0c') +
      goldDrift(width + 20, height + 8, 0, () => 0),
  );
}

export const goal = pictures('FGoal', {
  FGoal_Day_png: day('#e8eef2', '#c3d0d9', palette.grey),
  FActivity_SevenDayGoal_DateBg_gselected_jpg: day('#dfe6ec', palette.blue, palette.grey),
  FActivity_SevenDayGoal_DateBg_before_jpg: day('#ffffff', '#f3b4a8', palette.red),
  FActivity_SevenDayGoal_DateBg_selected_jpg: day('#fff0c2', palette.yellow, palette.red),
  FGoal_LastDay_png: lastDay(sky, '#a9cfe4'),
  FActivity_SevenDayGoal_LastDay_gselected_jpg: lastDay(sky, palette.blue),
  FActivity_SevenDayGoal_LastDay_before_jpg: lastDay(palette.orange, '#f3b4a8'),
  FActivity_SevenDayGoal_LastDay_selected_jpg: lastDay(palette.orange, palette.yellow),
  FGoal_TabBar_png: field(css(tones.Amber.tab), 14),
  FGoal_Strike_png: picture(8, 3, () => rect(0, 0, 8, 3, palette.red)),
});

export const goalWelcome = pictures(
  'FGoalWelcome',
  { FGoalWelcome_Gift_png: picture(646, 600, welcome) },
  { scale: 1.5, gray: false, soft: true },
);
