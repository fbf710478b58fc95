/*
 * Describes the clan's counter scenes: a keeper in a room with wares in front, drawn by atCounter
 * at a width of 658. The three larger scenes set their own layout through scene at a height of
 * 330; the rest go through told, which fixes height, size and the keeper's place so that the board
 * fits them alike.
 */
import { atCounter, keeper, type Ware } from '../paint/counters.ts';
import { picture, pictures } from '../recipe.ts';

/** Each is a file of its own: a window shows one of them. */
const scene = (height: number, what: Parameters<typeof atCounter>[1]) =>
  picture(658, height, () => atCounter(height, what), { alone: true });

/**
 * Derived from what atCounter accepts, so a room or keeper it does not know is refused by the type
 * check here as well.
 */
type Counter = Parameters<typeof atCounter>[1];

/** With a board for the window's figures. */
const told = (room: Counter['room'], who: Counter['who'], board: string, ...wares: Ware[]) =>
  scene(300, { room, who, middle: 206, size: 0.65, wares, board });

/**
 * Spread into the wares of four scenes, so moving a coin moves it in each of them. The rows are
 * readonly because they are shared.
 */
const COINS: readonly Ware[] = [
  [5, 52, 34],
  [3, 118, 28],
];

/**
 * One room can serve several keepers: the treasurer and the banker both stand in the vault, and
 * differ in their last ware.
 */
export const clanCounters = pictures(
  'FClanCounter',
  {
    FClanCounter_Shares_png: scene(330, {
      room: 'Bourse',
      who: keeper('Broker'),
      middle: 262,
      wares: [...COINS, ['briefcase', 424, 124], ['money-bag', 526, 134], [6, 612, 32]],
    }),
    FClanCounter_Goods_png: scene(330, {
      room: 'Store',
      who: keeper('Grocer', { gesture: 'waves' }),
      middle: 300,
      wares: [
        ['package', 92, 136],
        ['wrapped-gift', 446, 112],
        ['scroll', 524, 84],
        ['package', 596, 116],
      ],
    }),
    FClanCounter_Lesson_png: scene(330, {
      room: 'Academy',
      who: keeper('Teacher'),
      size: 0.7,
      middle: 300,
      wares: [
        ['books', 96, 124],
        ['globe-showing-europe-africa', 474, 126],
        ['graduation-cap', 584, 120],
      ],
    }),
    FClanCounter_Bourse_png: told('Bourse', keeper('Broker'), '#1d6b62', ...COINS, ['briefcase', 324, 100]),
    FClanCounter_Vault_png: told('Vault', keeper('Treasurer'), '#2d5596', ...COINS, ['money-bag', 324, 104]),
    FClanCounter_Store_png: told('Store', keeper('Grocer'), '#7a4a2a', ['package', 66, 124], ['scroll', 326, 84]),
    FClanCounter_Plans_png: told(
      'Study',
      keeper('Architect'),
      '#2f6b52',
      ['scroll', 62, 110],
      ['puzzle-piece', 324, 92],
    ),
    FClanCounter_Garage_png: told(
      'Garage',
      keeper('Foreman', { gesture: 'agrees' }),
      '#23707c',
      ['toolbox', 62, 110],
      ['key', 326, 84],
    ),
    FClanCounter_Depot_png: told('Depot', keeper('Foreman'), '#2d5f9c', ['package', 66, 126], ['receipt', 326, 84]),
    FClanCounter_Savings_png: told('Vault', keeper('Banker'), '#2d5596', ...COINS, ['bank', 324, 104]),
    FClanCounter_Gifts_png: told(
      'Stage',
      keeper('Hostess'),
      '#7a3a92',
      ['wrapped-gift', 66, 118],
      ['red-envelope', 324, 98],
    ),
    FClanCounter_Door_png: told(
      'Door',
      keeper('Concierge'),
      '#4056a8',
      ['bell', 62, 92],
      ['open-mailbox-with-raised-flag', 324, 106],
    ),
  },
  { gray: false, soft: true, scale: 1.5 },
);
