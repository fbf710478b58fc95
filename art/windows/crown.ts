import type { LandName } from '../../src/ui/skins/tones.ts';
import * as city from './crowns/city.ts';
import * as clans from './crowns/clans.ts';
import * as country from './crowns/country.ts';
import * as fairs from './crowns/fairs.ts';
import * as parties from './crowns/parties.ts';
import type { Svg } from '../paint/svg.ts';

/** What stands on the upper edge of a window, by its land; the common one is for windows that belong to none. */
export const crownOf: Readonly<Record<LandName | 'Common', () => Svg>> = {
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
