import { mix } from './colour.ts';

/** What one line of business looks like, whatever the size of its house. */
export interface Trade {
  colour: string;
  trim: string;
  awning: readonly [string, string];
  /** Things of the icon set: the sign on the roof, and what lies in the windows. */
  sign: string;
  goods: readonly string[];
  windows: 'single' | 'twin' | 'tall' | 'ribbon' | 'glass' | 'arched';
  roof: 'plain' | 'garden' | 'terrace' | 'court';
  /** Stands before the house where there is room. */
  yard: 'cafe' | 'flowers' | 'cars' | 'carpet' | 'trees';
}

const white = '#ffffff';

function trade(
  sign: string,
  goods: string,
  [colour, accent]: [string, string],
  windows: Trade['windows'],
  roof: Trade['roof'],
  yard: Trade['yard'],
): Trade {
  return {
    sign,
    goods: goods.split(' '),
    colour,
    trim: mix(colour, white, 0.9),
    awning: [white, accent],
    windows,
    roof,
    yard,
  };
}

/** By the shop's type. */
export const trades: Record<number, Trade> = {
  1001: {
    ...{
      colour: '#54b894',
      trim: '#f4f8f6',
      awning: [white, '#3aa57c'],
      windows: 'single',
      roof: 'plain',
      yard: 'trees',
    },
    ...{ sign: 'shopping-cart', goods: ['red-apple', 'baguette-bread', 'beverage-box'] },
  },
  1002: {
    ...{
      colour: '#f1b352',
      trim: '#fff7e6',
      awning: [white, '#e08a3c'],
      windows: 'arched',
      roof: 'plain',
      yard: 'cafe',
    },
    ...{ sign: 'croissant', goods: ['bread', 'pretzel', 'shortcake'] },
  },
  1003: {
    ...{
      colour: '#c98a64',
      trim: '#fbf1e4',
      awning: ['#fff3df', '#8a5a3f'],
      windows: 'twin',
      roof: 'terrace',
      yard: 'cafe',
    },
    ...{ sign: 'hot-beverage', goods: ['doughnut', 'hot-beverage', 'cupcake'] },
  },
  1004: {
    ...{
      colour: '#ee9db2',
      trim: '#fff5f7',
      awning: [white, '#6cbf6e'],
      windows: 'single',
      roof: 'garden',
      yard: 'flowers',
    },
    ...{ sign: 'bouquet', goods: ['tulip', 'sunflower', 'hibiscus'] },
  },
  1005: {
    ...{
      colour: '#c8695c',
      trim: '#f8ece4',
      awning: ['#f7e9d5', '#7f3f3a'],
      windows: 'tall',
      roof: 'plain',
      yard: 'trees',
    },
    ...{ sign: 'books', goods: ['open-book', 'books', 'globe-showing-asia-australia'] },
  },
  1006: {
    ...{
      colour: '#a685dc',
      trim: '#f8f4fe',
      awning: [white, '#8a63c9'],
      windows: 'ribbon',
      roof: 'garden',
      yard: 'trees',
    },
    ...{ sign: 't-shirt', goods: ['dress', 'handbag', 'womans-hat'] },
  },
  1007: {
    ...{
      colour: '#e8745a',
      trim: '#fff2ec',
      awning: ['#fff0d8', '#d24a3c'],
      windows: 'arched',
      roof: 'terrace',
      yard: 'cafe',
    },
    ...{ sign: 'steaming-bowl', goods: ['pot-of-food', 'sushi', 'dumpling'] },
  },
  1008: {
    ...{
      colour: '#4f8fd0',
      trim: '#eef6fc',
      awning: [white, '#2f6fb4'],
      windows: 'glass',
      roof: 'plain',
      yard: 'trees',
    },
    ...{ sign: 'mobile-phone', goods: ['laptop', 'headphone', 'television'] },
  },
  1009: {
    ...{
      colour: '#7a8fe0',
      trim: '#f2f4fe',
      awning: [white, '#ffb02e'],
      windows: 'ribbon',
      roof: 'court',
      yard: 'trees',
    },
    ...{ sign: 'person-lifting-weights', goods: ['boxing-glove', 'soccer-ball', 'bicycle'] },
  },
  1010: {
    ...{
      colour: '#5a6ab8',
      trim: '#f1f2fb',
      awning: ['#ffd35c', '#e14b5a'],
      windows: 'tall',
      roof: 'plain',
      yard: 'carpet',
    },
    ...{ sign: 'clapper-board', goods: ['popcorn', 'ticket', 'film-projector'] },
  },
  1011: {
    ...{
      colour: '#5cbcc4',
      trim: '#f2fbfb',
      awning: [white, '#d9a93f'],
      windows: 'twin',
      roof: 'garden',
      yard: 'carpet',
    },
    ...{ sign: 'gem-stone', goods: ['ring', 'crown', 'watch'] },
  },
  1012: {
    ...{
      colour: '#6cb4e4',
      trim: '#f3f9fd',
      awning: [white, '#f0647a'],
      windows: 'glass',
      roof: 'plain',
      yard: 'cars',
    },
    ...{ sign: 'automobile', goods: ['automobile', 'racing-car', 'sport-utility-vehicle'] },
  },
  1013: trade('soft-ice-cream', 'ice-cream shaved-ice lollipop', ['#8fd8cf', '#f07fa8'], 'arched', 'terrace', 'cafe'),
  1014: trade('teddy-bear', 'kite puzzle-piece yo-yo', ['#f7c948', '#e8504f'], 'twin', 'court', 'flowers'),
  1015: trade('scissors', 'barber-pole lipstick nail-polish', ['#e58ac0', '#3f4a6b'], 'ribbon', 'plain', 'trees'),
  1016: trade('camera', 'video-camera film-frames framed-picture', ['#7c8a9c', '#f2a93b'], 'glass', 'plain', 'trees'),
  1017: trade('hamburger', 'french-fries hot-dog cup-with-straw', ['#e5584a', '#f5b82e'], 'ribbon', 'terrace', 'cars'),
  1018: trade('dog-face', 'cat-face bone tropical-fish', ['#a9cf62', '#e58a3c'], 'single', 'garden', 'flowers'),
  1019: trade('video-game', 'joystick alien-monster game-die', ['#7a5cd0', '#2fd0d8'], 'ribbon', 'court', 'carpet'),
  1020: trade('laptop', 'desktop-computer keyboard printer', ['#5aa9c9', '#27476e'], 'tall', 'plain', 'trees'),
  1021: trade('pizza', 'tomato cheese-wedge spaghetti', ['#efd9a7', '#3f9a56'], 'arched', 'terrace', 'cafe'),
  1022: trade('pill', 'adhesive-bandage thermometer stethoscope', ['#dcebe6', '#2fae7c'], 'single', 'plain', 'trees'),
  1023: trade('bowling', 'trophy bullseye pool-8-ball', ['#ef8f4a', '#34508f'], 'ribbon', 'court', 'cars'),
  1024: trade('motorcycle', 'motor-scooter wrench chequered-flag', ['#66707f', '#e5483f'], 'twin', 'plain', 'cars'),
  1025: trade(
    'teapot',
    'teacup-without-handle moon-cake bubble-tea',
    ['#8fae78', '#9a3f34'],
    'arched',
    'garden',
    'cafe',
  ),
  1026: trade('basketball', 'running-shoe tennis badminton', ['#3fb0e0', '#ff8a2e'], 'twin', 'court', 'trees'),
  1027: trade('microphone', 'musical-notes guitar mirror-ball', ['#c45ab4', '#ffd35c'], 'tall', 'terrace', 'carpet'),
  1028: trade(
    'watch',
    'mantelpiece-clock stopwatch hourglass-done',
    ['#3f7f72', '#d9b45a'],
    'tall',
    'garden',
    'carpet',
  ),
  1029: trade('sushi', 'bento-box rice-ball fish-cake-with-swirl', ['#e3c7a0', '#2f4a78'], 'single', 'garden', 'trees'),
  1030: trade('couch-and-lamp', 'bed chair potted-plant', ['#4f76c4', '#ffd23f'], 'ribbon', 'garden', 'cars'),
  1031: trade('hot-springs', 'lotus candle bathtub', ['#b9a8d8', '#5aa89a'], 'arched', 'garden', 'flowers'),
  1032: trade('robot', 'mechanical-arm battery satellite', ['#c9d6e4', '#29b6f0'], 'glass', 'court', 'carpet'),
  1033: trade('lobster', 'crab oyster fried-shrimp', ['#3f9fb8', '#f0704f'], 'twin', 'terrace', 'cafe'),
  1034: trade(
    'performing-arts',
    'violin ballet-shoes admission-tickets',
    ['#b8485a', '#e6b84f'],
    'arched',
    'plain',
    'carpet',
  ),
  1035: trade(
    'shopping-bags',
    'wrapped-gift high-heeled-shoe handbag',
    ['#f0a890', '#b8385a'],
    'glass',
    'garden',
    'flowers',
  ),
  1036: trade('sailboat', 'speedboat anchor ring-buoy', ['#e8f1f8', '#1f5fa0'], 'ribbon', 'terrace', 'carpet'),
  1037: trade(
    'wine-glass',
    'grapes bottle-with-popping-cork clinking-glasses',
    ['#8f4f72', '#d8b878'],
    'arched',
    'garden',
    'cafe',
  ),
  1038: trade(
    'globe-showing-asia-australia',
    'luggage world-map compass',
    ['#62c8a8', '#ff9a3c'],
    'glass',
    'terrace',
    'trees',
  ),
  1039: trade(
    'beach-with-umbrella',
    'bellhop-bell palm-tree tropical-drink',
    ['#f5dc9a', '#2fb0c0'],
    'twin',
    'terrace',
    'flowers',
  ),
  1040: trade('airplane', 'small-airplane helicopter rocket', ['#3f5688', '#c9d4e0'], 'glass', 'court', 'carpet'),
};
