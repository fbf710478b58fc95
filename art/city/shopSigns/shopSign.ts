import { inOneColour } from '../../paint/icon.ts';
import { at, group, type Svg } from '../../paint/svg.ts';
import * as food from './food.ts';
import * as goods from './goods.ts';
import * as leisure from './leisure.ts';

interface Sign {
  /** How high it reaches, and how large it is beside the others. */
  high: number;
  size: number;
  draw: () => Svg;
}

/** By the shop's type. */
const signs: Record<number, Sign> = {
  1001: { high: 96, size: 1.05, draw: food.groceries },
  1002: { high: 60, size: 1.2, draw: food.croissant },
  1003: { high: 98, size: 1.05, draw: food.cup },
  1004: { high: 100, size: 1.1, draw: goods.flowers },
  1005: { high: 74, size: 1.2, draw: goods.openBook },
  1006: { high: 104, size: 1.1, draw: goods.dress },
  1007: { high: 98, size: 1.05, draw: food.noodles },
  1008: { high: 110, size: 1, draw: goods.phone },
  1009: { high: 86, size: 0.95, draw: leisure.dumbbell },
  1010: { high: 97, size: 1.1, draw: food.popcorn },
  1011: { high: 96, size: 1.1, draw: goods.diamond },
  1012: { high: 45, size: 1.1, draw: goods.showroomCar },
  1013: { high: 103, size: 1.1, draw: food.iceCream },
  1014: { high: 92, size: 1.15, draw: leisure.teddy },
  1015: { high: 98, size: 1.1, draw: goods.scissors },
  1016: { high: 86, size: 1, draw: goods.camera },
  1017: { high: 80, size: 1.15, draw: food.burger },
  1018: { high: 80, size: 1.25, draw: leisure.dog },
  1019: { high: 90, size: 1, draw: leisure.joystick },
  1020: { high: 98, size: 0.95, draw: goods.laptop },
  1021: { high: 50, size: 1.15, draw: food.pizza },
  1022: { high: 104, size: 1, draw: goods.cross },
  1023: { high: 98, size: 1.1, draw: leisure.bowling },
  1024: { high: 92, size: 0.95, draw: goods.motorbike },
  1025: { high: 76, size: 1.15, draw: food.teapot },
  1026: { high: 86, size: 1.05, draw: leisure.basketball },
  1027: { high: 102, size: 1.05, draw: leisure.microphone },
  1028: { high: 98, size: 1, draw: goods.clockTower },
  1029: { high: 62, size: 1, draw: food.sushi },
  1030: { high: 87, size: 0.95, draw: goods.sofa },
  1031: { high: 102, size: 1, draw: leisure.bath },
  1032: { high: 97, size: 0.95, draw: goods.robot },
  1033: { high: 92, size: 1.1, draw: food.crab },
  1034: { high: 86, size: 1.1, draw: leisure.masks },
  1035: { high: 105, size: 1, draw: goods.bags },
  1036: { high: 104, size: 1, draw: goods.yacht },
  1037: { high: 93, size: 1.1, draw: food.wine },
  1038: { high: 92, size: 1.1, draw: leisure.globe },
  1039: { high: 90, size: 1.1, draw: leisure.beach },
  1040: { high: 96, size: 1, draw: goods.jet },
};

/** A line around a thing, as those of the icon set have it; steam has none. */
function outline(drawing: Svg): Svg {
  const solid = drawing.replace(/<defs>.*?<\/defs>|<path[^>]* stroke-opacity=[^>]*>/g, '');
  return group(inOneColour(solid, '#5a3346'), undefined, {
    stroke: '#5a3346',
    'stroke-width': 2.6,
    'stroke-linejoin': 'round',
  });
}

/**
 * What a shop of this type sells, as large as the roof that it stands on: by it the trade is known from afar. Its foot is
 * at (0, 0), and it is smaller where there is less room above.
 */
export function shopSign(type: number, size: number, room: number): Svg {
  const sign = signs[type];
  const drawing = sign.draw();
  return at(0, 0, outline(drawing) + drawing, Math.min(size * sign.size, room / sign.high));
}
