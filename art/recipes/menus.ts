import { iconPicture } from '../paint/widgets.ts';
import { pictures } from '../recipe.ts';

const things = {
  Talk: 'speech-balloon',
  Card: 'identification-card',
  Friend: 'handshake',
  Part: 'broken-heart',
  Gift: 'wrapped-gift',
  Rival: 'crossed-swords',
  Visit: 'compass',
  Mute: 'muted-speaker',
  Lead: 'crown',
  Post: 'military-medal',
  Leave: 'door',
  Judge: 'balance-scale',
  Clan: 'shield',
  Invest: 'money-bag',
  Allot: 'package',
  Car: 'automobile',
  Shop: 'convenience-store',
  Replay: 'clapper-board',
  Block: 'prohibited',
  Unblock: 'unlocked',
};

/** Beside the entries of the menus that open on a player, a clan or a shop. */
export const menus = pictures(
  'FMenu',
  Object.fromEntries(Object.entries(things).map(([name, thing]) => [`FMenu_${name}_png`, iconPicture(thing, 48)])),
);
