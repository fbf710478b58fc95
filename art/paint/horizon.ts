/*
 * Paints one strip of sky and land as an SVG string whose top fades into the page. The caller
 * picks a Land; horizonScene turns the height into a scale, hands draw an Air with the room there
 * is at that scale, and lays the drawing over sky, clouds and sun.
 */
import type { LandName } from '../../src/ui/skins/tones.ts';
import { mix } from './colour.ts';
import * as city from './horizons/city.ts';
import * as clans from './horizons/clans.ts';
import * as country from './horizons/country.ts';
import * as fairs from './horizons/fairs.ts';
import * as parties from './horizons/parties.ts';
import type { Air, Land } from './horizons/basics.ts';
import { dice } from './iso.ts';
import { shine } from './places.ts';
import { cloud } from './scenes.ts';
import { at, circle, clipped, gradient, group, masked, rect, type Svg } from './svg.ts';

const WIDTH = 658;

/** By the names that the features know them by; the common one is for windows that belong to none. */
export const lands: Readonly<Record<LandName | 'Common', Land>> = {
  Common: city.town,
  Campus: city.campus,
  HighStreet: city.highStreet,
  Depot: city.depot,
  TownHall: city.townHall,
  Exchange: city.exchange,
  RocketYard: city.rocketYard,
  Lookout: city.lookout,
  Site: country.site,
  LunchGarden: country.lunchGarden,
  Harbour: country.harbour,
  Castle: clans.castle,
  Pass: clans.pass,
  Campfire: clans.campfire,
  Stadium: clans.stadium,
  Airships: clans.airships,
  Cafe: parties.cafe,
  Promenade: parties.promenade,
  Terrace: parties.terrace,
  TeaGarden: parties.teaGarden,
  Funfair: fairs.funfair,
  Fireworks: fairs.fireworks,
  Lanterns: fairs.lanterns,
  WinterFair: fairs.winterFair,
};

/** They keep clear of the sun. */
const clouds = (sun: number): Svg =>
  group(
    [0.24, 0.52, 0.78]
      .map((away, n) => at(((sun + away) % 1) * WIDTH, [92, 50, 108][n], cloud('#ffffff'), [0.8, 0.5, 0.62][n]))
      .join(''),
    '',
    { opacity: 0.9 },
  );

/** So high, on a page of this colour. Its sky runs out into the page; above a page that is nearly empty it has clouds. */
export function horizonScene({ sky, edge = sky[0], sun, draw }: Land, height: number, page: string): Svg {
  // Low strips get smaller things and so more of them side by side: at height 100 draw has 658 /
  // 0.64 = 1028 units of width, at 300 it has 439.
  const scale = height < 120 ? 0.64 : height < 250 ? 1.08 : 1.5;
  const heaven = gradient([
    [0, edge, 0],
    [0.24, edge, 0.55],
    [0.42, sky[0], 0.9],
    [0.85, sky[1]],
  ]);
  const air: Air = {
    wide: WIDTH / scale,
    high: height / scale,
    roll: dice(5),
    seen: (colour, near) => mix(mix(page, sky[1], 0.5), colour, near),
  };
  // Sun and clouds stay in the strip's own units, as they stand outside the scaled drawing. A sun
  // at 0.84 puts the first cloud at 1.08 % 1 = 0.08 of the width.
  const above =
    height < 250 || !sun
      ? ''
      : clouds(sun[0]) + shine(sun[0] * WIDTH, 84, 96, sun[1]) + circle(sun[0] * WIDTH, 84, 32, sun[1]);
  const soft = gradient([
    [0, '#000000'],
    [height < 120 ? 0.24 : 0.3, '#ffffff'],
  ]);
  // The clip begins 40 above the strip, where the mask shows nothing, so just the two lower
  // corners look round. The drawing has its y of 0 at the lower edge and rises into negative
  // numbers.
  return clipped(
    rect(0, -40, WIDTH, height + 40, '#ffffff', 18),
    heaven.define +
      soft.define +
      masked(
        rect(0, 0, WIDTH, height, soft.fill),
        rect(0, 0, WIDTH, height, heaven.fill) + above + at(0, height, draw(air), scale),
      ),
  );
}
