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
};
