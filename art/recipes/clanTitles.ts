/*
 * Draws the evening sky for the climb through a clan's titles, and one tower in two colourings,
 * plain and won. The tower is made to be stretched upwards, so its details keep clear of the band
 * that its grid names.
 */
import { shade } from '../paint/colour.ts';
import { cloud } from '../paint/skyline.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, gradient, path, rect, type Svg, times } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 404];

/** The evening over the clan's castle, brightest where its highest tower stands. */
const evening = (): Svg => {
  const sky = gradient([
    [0, '#3b2390'],
    [0.55, '#9a55cc'],
    [1, '#ffb47a'],
  ]);
  // Each hill ends 36 higher at the right than it began at the left, and overruns both sides by
  // 10.
  const hill = (y: number, colour: string): Svg =>
    path(`M-10 ${y}Q160 ${y - 50} 330 ${y - 8}T668 ${y - 36}V${HEIGHT}H-10Z`, colour);
  // The rays and the halo share the centre 596 96 and must move together. The hills come last, in
  // front of the clouds.
  return (
    sky.define +
    clipped(
      rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18),
      rect(0, 0, WIDTH, HEIGHT, sky.fill) +
        sunburst(596, 96, 640, '#ffe9a8', 0.42, 26) +
        halo(596, 96, 230, '#ffe27a', 0.95) +
        [
          [60, 190],
          [330, 60],
          [340, 150],
          [440, 60],
        ]
          .map(([x, y]) => circle(x, y, 2.4, '#fff3c4'))
          .join('') +
        at(392, 210, cloud('#f7c3d8'), 0.7) +
        at(90, 236, cloud('#f7c3d8'), 0.5) +
        hill(350, '#6a3fa8') +
        hill(380, '#4a2a86'),
    )
  );
};

/** A tower, as high as its title is: only the battlements keep their size. */
const tower = (stone: string, glass: string) =>
  picture(
    92,
    190,
    () => {
      const wall = gradient(
        [
          [0, shade(stone, 1.3)],
          [0.35, stone],
          [1, shade(stone, 0.62)],
        ],
        'right',
      );
      // Shared by the walls and the door, which narrows the line to 3.
      const ink = { stroke: '#2b1626', 'stroke-width': 4, 'stroke-linejoin': 'round' } as const;
      const brick = (x: number, y: number): Svg => rect(x, y, 20, 9, shade(stone, 0.78), 3, { 'fill-opacity': 0.6 });
      // The wall runs to 194, past the picture's 190, so its lower outline is cut off. Rows 128 to
      // 134 hold plain wall only: the door's arch tops out at 136, and its line reaches up to
      // 134.5.
      return (
        wall.define +
        path('M10 50H82V194H10Z', wall.fill, ink) +
        path('M2 4H22V18H36V4H56V18H70V4H90V44Q90 52 82 52H10Q2 52 2 44Z', wall.fill, ink) +
        rect(6, 24, 80, 5, shade(stone, 1.6), 2, { 'fill-opacity': 0.7 }) +
        times(3, (n) => rect(5 + n * 34, 7, 14, 4, '#ffffff', 2, { 'fill-opacity': 0.6 })) +
        brick(16, 150) +
        brick(52, 166) +
        path('M34 190V150a12 14 0 0 1 24 0V190Z', glass, { ...ink, 'stroke-width': 3 })
      );
    },
    { grid: [20, 128, 52, 6] },
  );

/** The way up through a clan's titles. */
export const clanTitles = pictures(
  'FClanTitles',
  {
    FClanTitles_Evening_png: picture(WIDTH, HEIGHT, evening, { alone: true }),
    FClanTitles_Tower_png: tower('#8672bc', '#4a3a80'),
    FClanTitles_TowerWon_png: tower('#ffce70', '#fff3b8'),
  },
  { scale: 1.5 },
);
