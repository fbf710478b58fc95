import { type Landmark, landmarks } from './city/landmarks.ts';
import { lampsAround, wavingFlag } from './city/sights.ts';
import { landmarkEffect, landmarkPlaces, type LandmarkName } from '../src/map/buildings/landmarkPlaces.ts';
import { ImgEffectBuildingType } from '../src/map/buildings/ImgEffectBuildingType.ts';
import { at, group } from './paint/svg.ts';
import { picture, type Recipe } from './recipe.ts';

/** How much larger the map shows a landmark than its picture is. */
const SHOWN = 1.2;
/** Stored pixels for each of the picture's. */
const FINE = 0.75;
/** Those that are sold ahead fill a stand of their own, much larger than on the map. */
const EXHIBITED: readonly number[] = [2057];
const FINE_EXHIBIT = 1.8;
/** An animation goes through this many different drawings, whatever its number of frames: each stays for a while. */
const MOMENTS = 4;

/** Landmarks whose animation is only an addition to their picture. */
const still = new Set([2053, 2054, 2055, 2056, 2060, 2066, 2067, 2086, 2098, 2101, 2104, 2108, 2109, 2134, 2135]);

export const isStill = (type: number): boolean => still.has(type) || !(type in ImgEffectBuildingType);

/** The size of a landmark's picture; the middle of its ground is the picture's middle. */
export function sizeOf({ side, high }: Landmark, top = 0): [width: number, height: number] {
  const usual = side > 200 ? 330 : 178;
  return [Math.round((2 * side) / SHOWN), 2 * Math.ceil(Math.max(usual / SHOWN, high / SHOWN + top))];
}

/** An animation of the map that is drawn for itself, not by a rule for its name. */
export interface MapMotion {
  frame: (time: number) => Recipe;
  scale: number;
}

/**
 * The animations that draw a whole landmark, or lamps and flags for those that stand still. The map puts each at its
 * own place and size on the landmark's picture, so it is drawn the other way round.
 */
function motionOf(type: number, [x, y, size]: readonly [number, number, number]): MapMotion {
  const landmark = landmarks[type];
  const [width, height] = sizeOf(landmark, y);
  const scene = type === 2086 ? wavingFlag : isStill(type) ? lampsAround(landmark.side) : landmark.draw;
  // Some are placed a little to the right: their ground is then as much smaller.
  const fit = (1 - (2 * Math.max(0, x)) / width) / SHOWN;
  const frame = (time: number): Recipe => {
    const moment = Math.floor(time * MOMENTS + 1e-6) / MOMENTS;
    return picture(Math.ceil((width - x) / size), Math.ceil((height - y) / size), () =>
      group(
        at(width / 2 - landmark.side * fit, height / 2, scene(moment), fit),
        `scale(${1 / size}) translate(${-x} ${-y})`,
      ),
    );
  };
  return { frame, scale: (EXHIBITED.includes(type) ? FINE_EXHIBIT : FINE) * size };
}

export const landmarkMotions = new Map<string, MapMotion>([
  ...Object.entries(landmarkPlaces).map(([name, place]) => {
    const landmark = name as LandmarkName;
    return [landmarkEffect(landmark), motionOf(ImgEffectBuildingType[landmark], place)] as const;
  }),
  ...(['Eff_WingTowerRed', 'Eff_WingTowerBlue'] as const).map(
    (effect, n) => [effect, motionOf(2134 + n, [0, 0, 1])] as const,
  ),
]);
