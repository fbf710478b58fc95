import { mix } from '../paint/colour.ts';
import type { roofs } from './shopRoofs.ts';

/** What one line of business looks like, whatever the size of its house. */
export interface Trade {
  colour: string;
  trim: string;
  /** The second colour: awnings, roofs, signs. */
  accent: string;
  roof: keyof typeof roofs;
  /** What hangs over the display windows. */
  front: 'awning' | 'lamps' | 'canopy';
  windows: 'single' | 'twin' | 'tall' | 'ribbon' | 'glass' | 'arched' | 'books' | 'brick';
  /** Stands before the house. */
  yard: 'cafe' | 'flowers' | 'cars' | 'carpet' | 'trees';
  /** Things of the icon set that lie in the windows. */
  goods: readonly string[];
  /** Runs up the front corner from storey to storey: a turret has a pointed roof, a rotunda is of glass. */
  corner?: 'pole' | 'lamps' | 'turret' | 'rotunda';
  chimney?: boolean;
}

const trade = (
  [colour, accent]: [string, string],
  roof: Trade['roof'],
  front: Trade['front'],
  windows: Trade['windows'],
  yard: Trade['yard'],
  goods: string,
  more: Pick<Trade, 'corner' | 'chimney'> = {},
): Trade => ({
  colour,
  accent,
  trim: mix(colour, '#ffffff', 0.9),
  roof,
  front,
  windows,
  yard,
  goods: goods.split(' '),
  ...more,
});

/** By the shop's type. */
export const trades: Record<number, Trade> = {
  1001: trade(['#5cc49c', '#2fa377'], 'tent', 'awning', 'single', 'trees', 'red-apple baguette-bread beverage-box'),
  1002: trade(['#ffd28a', '#e2703a'], 'tiles', 'awning', 'arched', 'cafe', 'bread pretzel shortcake', {
    chimney: true,
    corner: 'turret',
  }),
  1003: trade(['#c98a64', '#7f4a30'], 'deck', 'awning', 'twin', 'cafe', 'doughnut hot-beverage cupcake', {
    corner: 'turret',
  }),
  1004: trade(['#ffb3c6', '#4fb45c'], 'greenhouse', 'awning', 'single', 'flowers', 'tulip sunflower hibiscus', {
    corner: 'turret',
  }),
  1005: trade(
    ['#c8504c', '#2f5fa0'],
    'deck',
    'awning',
    'books',
    'trees',
    'open-book books globe-showing-asia-australia',
  ),
  1006: trade(['#b08fe8', '#7a4fc4'], 'steps', 'canopy', 'ribbon', 'carpet', 'dress handbag womans-hat', {
    corner: 'turret',
  }),
  1007: trade(['#f4dcae', '#d0362f'], 'pagoda', 'awning', 'arched', 'trees', 'pot-of-food sushi dumpling'),
  1008: trade(['#4f9fe4', '#1f5fb4'], 'slab', 'canopy', 'glass', 'trees', 'laptop headphone television', {
    corner: 'rotunda',
  }),
  1009: trade(['#f2f4fa', '#3f62d8'], 'vault', 'canopy', 'ribbon', 'trees', 'boxing-glove soccer-ball bicycle'),
  1010: trade(['#4a4fa8', '#e8304a'], 'lamps', 'lamps', 'tall', 'carpet', 'popcorn ticket film-projector', {
    corner: 'lamps',
  }),
  1011: trade(['#5cc4c8', '#e2ad3a'], 'steps', 'canopy', 'tall', 'carpet', 'ring crown watch', { corner: 'turret' }),
  1012: trade(
    ['#7cc4f0', '#f0425c'],
    'slab',
    'canopy',
    'glass',
    'cars',
    'automobile racing-car sport-utility-vehicle',
    { corner: 'rotunda' },
  ),
  1013: trade(['#a9ece0', '#ff7fae'], 'tent', 'awning', 'arched', 'cafe', 'ice-cream shaved-ice lollipop'),
  1014: trade(['#ffd04f', '#f0524a'], 'castle', 'awning', 'single', 'flowers', 'kite puzzle-piece yo-yo'),
  1015: trade(['#f7a0d0', '#33457f'], 'deck', 'awning', 'ribbon', 'flowers', 'barber-pole lipstick nail-polish', {
    corner: 'pole',
  }),
  1016: trade(['#8fa0b4', '#f5a82e'], 'slab', 'canopy', 'glass', 'trees', 'video-camera film-frames framed-picture', {
    corner: 'rotunda',
  }),
  1017: trade(['#ee4f42', '#ffbe2e'], 'lamps', 'awning', 'ribbon', 'cars', 'french-fries hot-dog cup-with-straw'),
  1018: trade(['#b4dc70', '#3f8fd8'], 'tiles', 'awning', 'single', 'flowers', 'cat-face bone tropical-fish', {
    corner: 'turret',
  }),
  1019: trade(['#6a48c8', '#16c8d4'], 'lamps', 'lamps', 'ribbon', 'trees', 'joystick alien-monster game-die', {
    corner: 'lamps',
  }),
  1020: trade(['#dce8f0', '#2f86b8'], 'slab', 'canopy', 'tall', 'trees', 'desktop-computer keyboard printer', {
    corner: 'rotunda',
  }),
  1021: trade(['#f4dfae', '#cc4f34'], 'tiles', 'awning', 'brick', 'cafe', 'tomato cheese-wedge spaghetti', {
    chimney: true,
    corner: 'turret',
  }),
  1022: trade(['#eef7f4', '#25b078'], 'slab', 'awning', 'single', 'trees', 'adhesive-bandage thermometer stethoscope'),
  1023: trade(['#ff9f5a', '#34509f'], 'vault', 'lamps', 'ribbon', 'cars', 'trophy bullseye pool-8-ball'),
  1024: trade(['#6b7686', '#f0502f'], 'vault', 'canopy', 'brick', 'cars', 'motor-scooter wrench chequered-flag'),
  1025: trade(
    ['#f0e0b4', '#3f8f62'],
    'pagoda',
    'awning',
    'arched',
    'trees',
    'teacup-without-handle moon-cake bubble-tea',
  ),
  1026: trade(['#3fb4e4', '#ff8428'], 'court', 'awning', 'twin', 'trees', 'running-shoe tennis badminton'),
  1027: trade(['#c04fb0', '#ffb52e'], 'lamps', 'lamps', 'tall', 'carpet', 'musical-notes guitar mirror-ball', {
    corner: 'lamps',
  }),
  1028: trade(['#3f8878', '#dfb54a'], 'deck', 'canopy', 'tall', 'carpet', 'mantelpiece-clock stopwatch hourglass-done'),
  1029: trade(
    ['#f4ead6', '#2f4f8f'],
    'pagoda',
    'awning',
    'single',
    'trees',
    'bento-box rice-ball fish-cake-with-swirl',
  ),
  1030: trade(['#4f7fd4', '#ffc42e'], 'garden', 'canopy', 'glass', 'cars', 'bed chair potted-plant', {
    corner: 'rotunda',
  }),
  1031: trade(['#c8b8ec', '#4fae9c'], 'garden', 'awning', 'arched', 'flowers', 'lotus candle bathtub', {
    corner: 'turret',
  }),
  1032: trade(['#cfdcea', '#18b4ee'], 'slab', 'canopy', 'glass', 'trees', 'mechanical-arm battery satellite', {
    corner: 'rotunda',
  }),
  1033: trade(['#4fb4d0', '#f4683f'], 'pool', 'awning', 'twin', 'cafe', 'crab oyster fried-shrimp'),
  1034: trade(['#c24a5c', '#a8344a'], 'pediment', 'lamps', 'arched', 'carpet', 'violin ballet-shoes admission-tickets'),
  1035: trade(['#ffb49a', '#d83a68'], 'steps', 'awning', 'glass', 'carpet', 'wrapped-gift high-heeled-shoe handbag', {
    corner: 'turret',
  }),
  1036: trade(['#f0f6fb', '#1f64b0'], 'pool', 'canopy', 'ribbon', 'carpet', 'speedboat anchor ring-buoy'),
  1037: trade(
    ['#a4507c', '#7f2a52'],
    'tiles',
    'awning',
    'brick',
    'cafe',
    'grapes bottle-with-popping-cork clinking-glasses',
    { corner: 'turret' },
  ),
  1038: trade(['#6cd4b4', '#ff9430'], 'garden', 'awning', 'glass', 'trees', 'luggage world-map compass', {
    corner: 'rotunda',
  }),
  1039: trade(['#ffe2a0', '#1fb0c4'], 'pool', 'awning', 'twin', 'flowers', 'bellhop-bell palm-tree tropical-drink', {
    corner: 'turret',
  }),
  1040: trade(['#dce6ee', '#3a5fa0'], 'vault', 'canopy', 'glass', 'carpet', 'small-airplane helicopter rocket', {
    corner: 'rotunda',
  }),
};
