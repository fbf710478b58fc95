/*
 * Keeps, under a landmark's numeric type, the side of its plot, its reach upwards and a scene that
 * draws it for a given moment. The table is filled once, as the module loads: factories such as
 * monument, castle and tower run then, and the scenes they return are called later with the
 * moment. The helpers four, one and house pair a scene with a plot size and a default height, so
 * that an entry states just what differs. They, cup and gold are constants used while the table is
 * built, so they have to stand above it.
 */
import { cargoShip, cruiseShip, sailingBoat } from './boats.ts';
import { plan } from './civic.ts';
import { wheelPark } from './fair.ts';
import { FAIRY, fairy } from '../people/fairy.ts';
import { smugglersShip } from './furniture.ts';
import { block } from './house.ts';
import { icon } from '../paint/icon.ts';
import { project } from '../paint/iso.ts';
import {
  afloat,
  blinking,
  castle,
  domes,
  giant,
  hotel,
  hourglass,
  monument,
  park,
  pond,
  ring,
  type Scene,
  small,
  temple,
  tower,
  upright,
  winterGarden,
  zodiac,
} from './landmarkScenes.ts';
import { pavilion } from './parkThings.ts';
import {
  arch,
  balloons,
  carousel,
  cathedral,
  clockTower,
  loopTower,
  lotusHall,
  magpieBridge,
  stadium,
  swingingShip,
  twins,
  village,
  waterPark,
  wealthGate,
} from './sights.ts';
import { sign, site, SLAB, trees, FOUR, ONE } from './site.ts';
import { at } from '../paint/svg.ts';
import * as civic from './civic.ts';

/**
 * Shared by the second cup, the second trophy and the trim of several monuments and towers, so a
 * change here recolours them together. It is read while the table is built and must be set before
 * that.
 */
const gold = '#f2c14e';

/**
 * Nothing measures the picture: the reach is a number stated beside the scene, so a scene made
 * taller needs a new number too. A type without an entry, such as 2070, gives undefined on lookup,
 * although the Record type promises a Landmark.
 */
export interface Landmark {
  /**
   * Either ONE or FOUR in this table, and it has to agree with the ground that the scene lays for
   * itself. A cup calls site and upright with ONE and is therefore wrapped in one; the scenes
   * written out under 2081 to 2083 use FOUR and sit in four. The castle of 2060 is shrunk by half
   * because castle is otherwise used on the larger plot.
   */
  side: number;
  /**
   * A function rather than finished markup, because the picture may depend on the moment: cup
   * hands it on to blinking for its lamps. Scenes that stand still may ignore it, as 2086 does.
   * Whatever is built inside the arrow is built again on each call, whereas the arguments of a
   * factory are worked out once, at load.
   */
  draw: Scene;
  /** How far it reaches above the middle of its ground. */
  high: number;
}

/**
 * For the larger plot. The default of 330 serves entries such as four(arch); others pass their own
 * reach, from 260 for the stadium and the water park up to 560 for the hourglass of 2097.
 */
const four = (draw: Scene, high = 330): Landmark => ({ side: FOUR, draw, high });
/**
 * For the smaller plot. The cups, the swinging ship and the carousel keep the default of 190,
 * while the clock tower of 2068 passes 330 and house passes a sum of its own.
 */
const one = (draw: Scene, high = 190): Landmark => ({ side: ONE, draw, high });
/**
 * The same height goes into the scene and into the reach, so the two grow together. The 145 on top
 * is the allowance for what rises above that height: the default of 62 gives a reach of 207, the
 * 92 of type 2053 gives 237 and the 48 of type 2066 gives 193.
 */
const house = (thing: string, colour: string, high = 62): Landmark => one(small(thing, colour, high), high + 145);

/** A plinth for a cup, whose lamps blink. */
const cup =
  (colour: string): Scene =>
  (moment) =>
    site(ONE, 'plaza', [
      upright(
        civic.drum(0, 0, 0, 46, 14, colour).draw +
          blinking(
            [
              [-40, -4],
              [0, 22],
              [40, -4],
            ],
            moment,
          ),
        ONE,
        40,
        30,
      ),
      ...trees([16, 16, 'linden', 44], [158, 158, 'linden', 48], [16, 158, 'cherry', 46], [158, 16, 'cherry', 44]),
    ]);

/** Landmarks by their type. */
export const landmarks: Record<number, Landmark> = {
  2051: house('telescope', '#5a6ab8'),
  2052: house('tropical-fish', '#3aa0e8'),
  2053: house('red-heart', '#c96c7c', 92),
  2054: house('honey-pot', '#f0b04a'),
  2055: one(cup('#c3d0d8')),
  2056: one(cup(gold)),
  2057: one(swingingShip),
  2058: one(carousel),
  2059: house('handshake', '#4f8fd0', 120),
  2060: one((moment) => `<g transform="scale(.5)">${castle('#f7dbe6', '#7a8fe0')(moment)}</g>`),
  2061: house('ringed-planet', '#7a5fc0'),
  2062: house('sauropod', '#4fae62'),
  2063: house('microscope', '#4fa0b4'),
  2064: house('bowling', '#e8745a'),
  2065: house('circus-tent', '#f0647a'),
  2066: house('soft-ice-cream', '#f7a9bf', 48),
  2067: four(waterPark, 260),
  2068: one(clockTower, 330),
  2069: house('banana', '#f7cf3f', 120),
  2080: four(monument('trophy', '#4cae68')),
  2081: four((moment) =>
    park(
      'lawn',
      [
        pavilion(174, 174, '#e0566c', 60),
        ...trees(
          [90, 90, 'cherry', 96],
          [260, 96, 'cherry', 104],
          [96, 262, 'cherry', 104],
          [256, 262, 'cherry', 112],
          [174, 60, 'cherry', 84],
        ),
        {
          ...upright('', FOUR, 1, 1),
          height: [300, 301],
          draw: at(
            ...project(174, 174),
            blinking(
              [
                [-90, -60],
                [-30, -120],
                [60, -90],
                [110, -30],
                [-120, 10],
                [20, -20],
              ],
              moment,
              3,
              ['#ffc2d6', '#ffdfe9'],
            ),
          ),
        },
      ],
      ring(96, '#f1e6cb'),
      ['cherry', 'cherry'],
    ),
  ),
  2082: four((moment) =>
    park('plaza', [{ ...upright('', FOUR, 80, 120), draw: at(...project(174, 174), lotusHall(moment)) }], pond(50), [
      'linden',
      'cherry',
    ]),
  ),
  2083: four((moment) =>
    park('lawn', [{ ...upright('', FOUR, 90, 120), draw: at(...project(174, 174), magpieBridge(moment)) }], pond(56), [
      'cherry',
      'linden',
    ]),
  ),
  2084: four(monument('trophy', gold)),
  2085: four(castle('#c9b48c', '#5a4f86'), 400),
  2086: four(() =>
    park(
      'plaza',
      [
        block({ ...plan(120, 120, 108), base: SLAB, height: 16, colour: '#efe4cd' }),
        civic.pillar(174, 174, SLAB + 16, 8, 120, '#f6f2e8'),
        sign(174, 80, SLAB, 28, '#d24a3c', 'star'),
      ],
      ring(130, '#d9694f') + ring(122, '#f8f0e0'),
    ),
  ),
  2087: four(hotel('#c98a64', 'palm-tree')),
  2088: four(temple(2, '#5a6ab8', { size: 84, wall: '#f2ecfb' })),
  2089: four(arch),
  2090: four(castle('#8d7f9c', '#4c4374', true), 400),
  2091: four(cathedral, 380),
  2092: four(zodiac('scorpion', '#8a4f9c')),
  2093: four(twins, 460),
  2094: four(zodiac('bow-and-arrow', '#c9694f')),
  2095: four(giant('wrapped-gift', '#f0647a')),
  2096: four(monument('man-superhero', '#3a6fc0')),
  2097: four(hourglass(['#a685dc', '#f0647a', '#ffc53d', '#4cc38a'], [50, 22, 34], 330), 560),
  2098: four(wealthGate),
  2099: four(zodiac('goat', '#5f8f6f')),
  2100: four(domes('#4fb4d8', 'tropical-fish')),
  2101: four(giant('slot-machine', '#d24a5a')),
  2102: four(monument('money-bag', '#d24a3c', gold)),
  2103: four(monument('dragon-face', '#d24a3c')),
  2104: four(monument('airplane', '#4f8fd0')),
  2105: four(giant('red-paper-lantern', '#d24a3c')),
  2106: four(giant('dumpling', '#c98a64')),
  2107: four(tower({ colour: '#7a5fc0', high: 190, top: 'crown' }), 420),
  2108: four(domes('#b9a98c', 'rock')),
  2109: four(giant('crescent-moon', '#5a6ab8')),
  2110: four(tower({ colour: '#4fa0b4', high: 260, widths: [46, 30, 44], top: 'crown' }), 480),
  2111: four(tower({ colour: '#d24a3c', high: 250, widths: [34, 40, 56], line: gold }), 440),
  2112: four(hotel('#4fa07f', 'mountain')),
  2113: four(afloat(smugglersShip, 1.5)),
  2114: four(balloons, 420),
  2115: four(stadium, 260),
  2116: four(castle('#6b5a7c', '#a83a4a', true), 400),
  2117: four(zodiac('people-hugging', '#f0b04a')),
  2118: four(temple(3, '#4fa0b4')),
  2119: four(zodiac('crab', '#d9694f')),
  2120: four(giant('candle', '#f0b04a')),
  2121: four(zodiac('lion', '#e0a93c')),
  2122: four(wheelPark, 360),
  2123: four(giant('hibiscus', '#f0647a', 'lawn')),
  2124: four(afloat(() => sailingBoat('#f0647a'), 2.7)),
  2125: four(wheelPark, 360),
  2126: four(giant('glowing-star', '#7a8fe0')),
  2127: four(hotel('#7a8fe0', 'cityscape')),
  2128: four(loopTower, 420),
  2129: four(giant('rabbit', '#7a8fe0')),
  2130: four(zodiac([fairy, FAIRY], '#7fbf8f')),
  2131: four(tower({ colour: '#9a7be0', high: 280, widths: [52, 36, 14], top: 'spire' }), 540),
  2132: four(hotel('#3fa9b8', 'beach-with-umbrella')),
  2133: four(castle('#7c6a94', '#2f2a4a', true), 400),
  2134: four(tower({ colour: '#e0566c', high: 210, widths: [46, 38, 46], top: 'crown' }), 420),
  2135: four(tower({ colour: '#3a8fd0', high: 210, widths: [46, 38, 46], top: 'crown' }), 420),
  2136: four(zodiac('balance-scale', '#4f8fd0')),
  2137: four(monument('turkey', '#c98a64')),
  2138: four(hourglass(['#3c4a56', '#f4f7f9'], [42, 38, 32], 260), 500),
  2139: four(domes('#7a8fe0', 'robot')),
  2140: four(village, 300),
  2141: four(temple(7, '#3f9c8a', { size: 48, wall: '#bfe3dc' }), 480),
  2142: four(giant('crescent-moon', '#e0a93c', 'sand')),
  2143: four(giant('rose', '#e0566c', 'lawn')),
  2144: four(temple(3, '#3a6fc0', { round: true, size: 76, wall: '#d9694f' })),
  2145: four(zodiac('amphora', '#3fa9d0')),
  2146: four(monument('pig', '#d24a3c', gold)),
  2147: four(afloat(() => icon('swan', -60, -104, 120), 1.6)),
  2148: four(zodiac('fish', '#4f8fd0')),
  2149: four(tower({ colour: '#8fb4cc', high: 280, widths: [50, 44, 26], top: 'deck' }), 480),
  2150: four(tower({ colour: '#3a8fd0', high: 220, widths: [44, 40, 34], round: true, top: 'dome' }), 420),
  2151: four(zodiac('ram', '#c96c7c')),
  2152: four(zodiac('ox', '#a8703f')),
  2153: four(giant('musical-keyboard', '#3c4a56')),
  2154: four(winterGarden([fairy, FAIRY], '#a685dc')),
  2155: four(temple(5, gold, { round: true, size: 70, wall: '#fbe7b0' }), 420),
  2156: four(giant('snowman', '#5fb4e4', 'lawn')),
  2157: four(monument('mouse', '#d24a3c', gold)),
  2158: four(afloat(() => cruiseShip(180), 1)),
  2159: four(afloat(() => cargoShip(180), 1)),
  2160: four(tower({ colour: '#4cae8c', high: 200, top: 'dome' }), 400),
};
