/*
 * Draws a hall, a row of supporters, a throne, a likeness frame and a brass plate as SVG strings,
 * and registers them as one set of pictures. Depth comes from painting order: dark or blurred
 * shapes go in first and lit ones over them. The gold and its darkened shade tie the frame, the
 * plate and the hall's rim together.
 */
import { across, glowing, round, stand } from '../scenery/clanRooms.ts';
import { shade } from '../paint/colour.ts';
import { supporters } from '../people/crowd.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, blurred, circle, clipped, gradient, rect, type Svg, times } from '../paint/svg.ts';
import { throne } from '../scenery/throne.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The gold serves the hall's rim, the frame and the plate's dark edge, so changing it here
 * recolours them together.
 */
const [GOLD, VELVET] = ['#ffc94d', '#d23a55'];
const soft = (opacity: number) => ({ 'fill-opacity': opacity });

/** The hall where a seat stands in the light; what is said of it lies on the calm wall beside it. */
const hall = (width: number, height: number): Svg => {
  // The skirting, the floorboards and the curtain's length are measured from this line; a height
  // of 316 puts it at 298.
  const floor = height - 18;
  const wall = gradient(
    [
      [0, '#3f8ee0'],
      [0.42, '#2560b4'],
      [1, '#173c80'],
    ],
    'right',
  );
  // The folds are 17 apart but 20 wide, so neighbours overlap by 3 and no wall shows between them.
  // They start above the top edge, where the clip cuts them.
  const curtain = (x: number): Svg => times(3, (n) => round(x + n * 17, -6, 20, floor + 2, VELVET, 8));
  // The rim comes last so that nothing covers it. Its stroke is 6 wide and centred on a path 3
  // inside the edge, so it fills exactly the outer 6.
  return (
    wall.define +
    clipped(
      rect(0, 0, width, height, '#ffffff', 18),
      rect(0, 0, width, height, wall.fill) +
        sunburst(134, height * 0.42, 560, '#cfe6ff', 0.3, 22) +
        glowing(134, height * 0.42, 210, 190, '#ffe7a6', 0.95) +
        curtain(-8) +
        across('#8a4a2c', (fill) => rect(0, floor, width, 60, fill), 1.3, 0.7) +
        rect(0, floor - 5, width, 6, GOLD) +
        stand(134, height - 48, 118, '#c23650') +
        rect(3, 3, width - 6, height - 6, 'none', 16, { stroke: GOLD, 'stroke-width': 6 }),
    )
  );
};

/** A carved frame for the likeness of who holds an office. */
const frame = (side: number): Svg =>
  blurred(rect(8, 12, side - 12, side - 14, '#0b1c33', 22, soft(0.55)), 5) +
  across(GOLD, (fill) => rect(2, 0, side - 4, side - 6, fill, 24), 1.75, 0.5) +
  rect(12, 10, side - 24, side - 26, shade(GOLD, 0.6), 18) +
  across(GOLD, (fill) => rect(14, 13, side - 28, side - 31, fill, 16), 0.8, 1.5);

/** The brass plate below it. */
const plate = (): Svg =>
  rect(0, 4, 80, 44, '#0b1c33', 12, soft(0.4)) +
  rect(0, 0, 80, 45, shade(GOLD, 0.6), 12) +
  across('#ffdc80', (fill) => rect(0, 0, 80, 41, fill, 12), 1.6, 0.86) +
  [10, 70].map((x) => circle(x, 20.5, 3, '#9a6414')).join('');

/**
 * The supporters are moved down by the picture's full height, 196, which puts their zero line on
 * its bottom edge. The plate's grid leaves 20 at either side, and the dots at 10 and 70 fall
 * within those ends.
 */
export const seats = pictures(
  'FOfficialSeat',
  {
    FOfficialSeat_Hall_png: picture(658, 316, () => hall(658, 316), { alone: true }),
    FOfficialSeat_Voters_png: picture(690, 196, () => at(0, 196, supporters(690)), { alone: true }),
    FOfficialSeat_Throne_png: picture(240, 276, throne),
    FOfficialSeat_Frame_png: picture(224, 224, () => frame(224)),
    FOfficialSeat_Plate_png: picture(80, 48, plate, { grid: [20, 12, 40, 20] }),
  },
  { soft: true, scale: 1.5 },
);
