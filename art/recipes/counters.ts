/*
 * Draws people at a counter with their wares, in scenes 658 wide. Five scenes are written out in
 * full; the rest are short rows of a table, which `told` turns into scenes by putting the person
 * on the side away from the board. Which side the board takes is read from a list in the UI code,
 * so that window and picture agree. The table is built while the module loads, so the helpers and
 * wares it uses have to be declared above it, while the drawing itself is handed on as a callback.
 */
import { BOARDS_AT_LEFT } from '../../src/ui/pieces/counterBoard.ts';
import { isAtWork } from '../people/attitudes.ts';
import { atCounter, keeper, type Counter, type Ware } from '../scenery/counters.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import type { Person } from '../people/person.ts';
import { picture, pictures } from '../recipe.ts';

/** Each is a file of its own: a window shows one of them. */
const scene = (height: number, what: Counter) => picture(658, height, () => atCounter(height, what), { alone: true });

/** Who stands under a board for the window's figures. */
type Told = readonly [room: Counter['room'], who: Counter['who'], board: string, ...wares: Ware[]];

/**
 * Makes a scene from a row of the table. Whatever follows the board's colour in the row is
 * gathered as wares and passed on just as written: `isLeft` moves the person, not the numbers of
 * the wares. If a key changes sides in BOARDS_AT_LEFT, the places in its row need another look.
 */
const told = ([room, who, board, ...wares]: Told, isLeft: boolean) => {
  const isBusy = isAtWork(who);
  // The scene's middle is at 329, so 456 and 474 stand to the right of a board at the left, and
  // 196 and 206 to the left of one at the right. With the board at the left, the florist, who has
  // `grasp: 'carries'`, gets 456; somebody who holds a thing without a grasp gets 474. Being at
  // work changes the place only when the board is at the right, but the size on both sides.
  const middle = isLeft ? (who.holds && !who.grasp ? 474 : 456) : isBusy ? 196 : 206;
  // Who has his arms before him is seen down to the elbows.
  return scene(264, { room, who, middle, size: isBusy ? 0.57 : 0.65, wares, board, isLeft });
};

/** Somebody who looks to the board beside him, with what he brings. */
const brings = (who: keyof typeof eventHosts, holds: string, more: Partial<Person> = {}): Person => ({
  ...eventHosts[who],
  gesture: undefined,
  mood: 'laughs',
  turn: 0.9,
  tilt: 4,
  look: 0.9,
  holds,
  ...more,
});

/**
 * These wares begin with a number where others name a picture. The Bourse and the Till share them,
 * so a change here shows in both.
 */
const COINS: readonly Ware[] = [
  [5, 52, 34],
  [3, 118, 28],
];

/**
 * Each key does two things: it names the picture, and it is looked up in BOARDS_AT_LEFT. A key
 * that is not in that list gets its board at the right without any complaint, so a new name has to
 * be written alike in both places.
 */
const UNDER_BOARDS: Readonly<Record<string, Told>> = {
  FCounter_Council_png: ['Hall', keeper('Chronicler', { holds: 'balance-scale' }), '#5a3fb0', ['scroll', 604, 96]],
  FCounter_Prizes_png: ['Arena', keeper('Showman', { holds: 'trophy' }), '#8a3050', ['sports-medal', 326, 92]],
  FCounter_Stakes_png: ['Stage', brings('tailor', 'money-with-wings'), '#a8405e', ['handshake', 326, 100]],
  FCounter_Dividends_png: [
    'Vault',
    keeper('Treasurer', { holds: 'money-bag', gesture: undefined }),
    '#a8405e',
    [3, 548, 28],
    [5, 612, 34],
  ],
  FCounter_Support_png: [
    'Office',
    keeper('Operator', { gesture: 'types' }),
    '#a8405e',
    ['telephone', 66, 122],
    ['hot-beverage', 326, 92],
  ],
  FCounter_Mail_png: ['Post', keeper('Courier'), '#2f6b52', ['postbox', 62, 124], ['love-letter', 326, 92]],
  FCounter_Holders_png: ['Depot', keeper('Investor'), '#2d5f9c', ['package', 62, 104], ['1st-place-medal', 326, 92]],
  FCounter_Leaders_png: ['Depot', keeper('Champion', { holds: 'trophy' }), '#2d5f9c', ['shield', 604, 96]],
  FCounter_Friends_png: ['Door', keeper('Friend', { holds: 'bouquet' }), '#a8405e', ['love-letter', 326, 92]],
  FCounter_Title_png: [
    'Stage',
    keeper('Champion', { holds: 'trophy', grasp: 'carries' }),
    '#7a3a92',
    ['sports-medal', 326, 92],
  ],
  FCounter_Treaty_png: [
    'Study',
    keeper('Investor', { holds: 'scroll', grasp: undefined }),
    '#2f6b52',
    ['handshake', 600, 108],
  ],
  FCounter_Praise_png: ['Arena', keeper('Hostess', { holds: 'bouquet' }), '#8a3050', ['trophy', 326, 92]],
  FCounter_Presents_png: [
    'Stage',
    brings('florist', 'wrapped-gift', { mood: 'beams', grasp: 'carries' }),
    '#a8405e',
    ['teddy-bear', 326, 96],
  ],
  FCounter_Season_png: ['Arena', keeper('Showman', { holds: 'calendar' }), '#4a3aa8', ['boxing-glove', 326, 96]],
  FCounter_Bourse_png: ['Bourse', keeper('Broker'), '#1d6b62', ...COINS, ['briefcase', 324, 100]],
  FCounter_Store_png: ['Store', keeper('Grocer', { holds: 'package' }), '#1f6b6a', ['scroll', 326, 84]],
  FCounter_Depot_png: ['Depot', keeper('Foreman'), '#2d5f9c', ['package', 62, 108], ['receipt', 326, 84]],
  FCounter_Gifts_png: ['Stage', brings('dealer', 'wrapped-gift', { look: -0.6 }), '#7a3a92', ['red-envelope', 604, 98]],
  FCounter_Removal_png: ['Depot', keeper('Courier'), '#2f6b52', ['delivery-truck', 72, 136], ['package', 326, 88]],
  FCounter_Survey_png: [
    'Office',
    keeper('Scout', { holds: 'world-map' }),
    '#2d5f9c',
    ['magnifying-glass-tilted-left', 326, 92],
  ],
  FCounter_Land_png: ['Study', keeper('Architect', { holds: 'world-map' }), '#2f6b52', ['triangular-flag', 326, 96]],
  FCounter_Lure_png: ['Store', keeper('Shopkeeper', { holds: 'shopping-bags' }), '#2d5f9c', ['magnet', 326, 92]],
  FCounter_Guard_png: ['Store', keeper('Scout', { holds: 'shopping-bags' }), '#a8405e', ['shield', 326, 92]],
  FCounter_Post_png: ['Hall', keeper('Officer'), '#2f6b52', ['briefcase', 336, 96], ['chair', 600, 118]],
  FCounter_Door_png: [
    'Door',
    keeper('Concierge', { holds: 'bell' }),
    '#4056a8',
    ['open-mailbox-with-raised-flag', 324, 106],
  ],
};

/**
 * The scenes written out choose their own height, from 250 to 350, while those from the table are
 * all 264. In the Committee the three people stand at 128, 329 and 530, which is 201 to either
 * side of the middle. The last options hold for the whole set.
 */
export const counters = pictures(
  'FCounter',
  {
    FCounter_Goods_png: scene(250, {
      low: true,
      room: 'Store',
      who: keeper('Grocer'),
      size: 0.62,
      middle: 300,
      wares: [
        ['package', 92, 136],
        ['wrapped-gift', 446, 112],
        ['scroll', 524, 84],
        ['package', 596, 116],
      ],
    }),
    FCounter_Lesson_png: scene(330, {
      room: 'Academy',
      who: keeper('Teacher', { gesture: 'directs' }),
      size: 0.63,
      middle: 272,
      wares: [
        ['books', 96, 124],
        ['globe-showing-europe-africa', 474, 126],
        ['graduation-cap', 584, 120],
      ],
    }),
    FCounter_Committee_png: scene(350, {
      room: 'Bourse',
      who: keeper('Chronicler'),
      middle: 329,
      size: 0.72,
      beside: [
        [keeper('Manager', { gesture: 'thinks' }), 128],
        [keeper('Banker', { gesture: undefined }), 530],
      ],
      wares: [
        ['balance-scale', 226, 92],
        ['clipboard', 436, 84],
        ['books', 40, 76],
        ['bell', 620, 70],
      ],
      wood: '#a8405e',
    }),
    FCounter_News_png: scene(250, {
      low: true,
      room: 'Depot',
      who: keeper('Herald'),
      middle: 320,
      size: 0.56,
      wares: [
        ['package', 92, 132],
        ['rolled-up-newspaper', 196, 96],
        ['megaphone', 470, 120],
        ['package', 584, 124],
      ],
    }),
    FCounter_Till_png: scene(300, {
      room: 'Store',
      who: keeper('Shopkeeper'),
      middle: 320,
      size: 0.66,
      wares: [...COINS, ['mobile-phone', 190, 96], ['credit-card', 462, 112], ['shopping-bags', 580, 132]],
    }),
    ...Object.fromEntries(
      Object.entries(UNDER_BOARDS).map(([key, what]) => [key, told(what, BOARDS_AT_LEFT.includes(key))]),
    ),
  },
  { soft: true, scale: 1.5 },
);
