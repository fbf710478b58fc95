import type { ViewName } from '../panel/viewNames.ts';

/** What the frame of a window is painted in, and the letters of the tabs that are not chosen. */
export interface Tone {
  /** Its picture group has an "F" before that. */
  name: string;
  head: number;
  frame: number;
  edge: number;
  tab: number;
  /** The ground of its pages. */
  field: number;
  /** Behind the pictures at the left end of rows. */
  well: number;
  letters: number;
  /**
   * The features in whose windows it is seen, each with the land that lies at the foot of its short pages. The pages of a
   * large feature share out several.
   */
  features: Readonly<Record<string, readonly string[]>>;
}

/** Frames are in the tone of their window's feature. */
export const tones = {
  Common: {
    name: 'Common',
    head: 0x2d6f9f,
    frame: 0x24577f,
    edge: 0x163a5c,
    field: 0xbfdff2,
    well: 0x2f9ae0,
    tab: 0x1b466a,
    letters: 0x8ce0ff,
    features: {
      company: ['Campus'],
      shop: ['HighStreet'],
      items: ['Depot'],
      official: ['TownHall'],
      market: ['Exchange'],
      task: ['RocketYard'],
      map: ['Lookout'],
    },
  },
  Green: {
    name: 'Green',
    head: 0x1e785f,
    frame: 0x185c4b,
    edge: 0x0c3d33,
    field: 0xc3e6cd,
    well: 0x2bab79,
    tab: 0x124a3d,
    letters: 0x9bebcb,
    features: { land: ['Site'], staff: ['LunchGarden'] },
  },
  Sea: {
    name: 'Sea',
    head: 0x0e7589,
    frame: 0x0b596b,
    edge: 0x053d4b,
    field: 0xb5e2e9,
    well: 0x1aa3b8,
    tab: 0x084858,
    letters: 0x8be9f3,
    features: { trade: ['Harbour'] },
  },
  Violet: {
    name: 'Violet',
    head: 0x6f4fa3,
    frame: 0x533b7c,
    edge: 0x342352,
    field: 0xd5c9f1,
    well: 0x8561dc,
    tab: 0x432e66,
    letters: 0xdcc9ff,
    features: { clan: ['Castle', 'Pass', 'Campfire'], contest: ['Stadium'], crosswar: ['Airships'] },
  },
  Wine: {
    name: 'Wine',
    head: 0x96495e,
    frame: 0x6f3346,
    edge: 0x481d2c,
    field: 0xf2cdd4,
    well: 0xe06283,
    tab: 0x5b2838,
    letters: 0xffc8d4,
    features: { social: ['Promenade', 'Cafe'], banquet: ['Terrace'], secretary: ['TeaGarden'] },
  },
  Amber: {
    name: 'Amber',
    head: 0xa8500f,
    frame: 0xc8781b,
    edge: 0x7f450a,
    field: 0xfbdba6,
    well: 0xf7941f,
    tab: 0x8f4f0e,
    letters: 0xffe6c2,
    features: { activity: ['WinterFair', 'Fireworks', 'Lanterns', 'Funfair'] },
  },
} as const satisfies Record<string, Tone>;

/**
 * Lands of one time of year, with the windows that have them, by the name of their first page. The other windows of the
 * feature share out the rest.
 */
export const seasons = {
  WinterFair: ['ChristmasPoster', 'ChristmasWater', 'NewYearCountDownRewardView'],
  Lanterns: [
    'LanternRewardsView',
    'RedPacketMainView',
    'RedPacketResultPanel',
    'CollectWordView',
    'CollectWordExchangeView',
    'NewYearPigView',
    'FancyCarpGiftView',
    'FancyCarpDrawListView',
    'ChnValentineView',
    'ChnValentineRankView',
  ],
} as const satisfies Record<string, readonly ViewName[]>;

/** Windows that are about something of another feature, with its land, by the name of their first page. */
export const guests = {
  Castle: ['PurchaseLimitView'],
  Depot: ['AwardItemInfo'],
  HighStreet: [
    'ItemList',
    'MallBuyTool',
    'MallLimitTimePanel',
    'MallLimitBuyTool',
    'PurchaseCenterView1',
    'PurchaseShopView',
    'PurchaseIndustryNewsView',
    'InvestOperView',
    'DiffOperView',
    'DiffIndustryView',
    'BcBlockCompetition',
    'BcManagerList',
    'BcShopList',
  ],
  LunchGarden: ['BcStaffAdjustIn', 'BcStaffInfo'],
} as const satisfies Partial<Record<string, readonly ViewName[]>>;

/** Pages that another one stands in for while its event is on: the window keeps its land. */
export const firstPages: { readonly [Page in ViewName]?: ViewName } = { KnowAnswerPanel: 'KnowExplainPanel' };

type Lands<Features> = Features[keyof Features] extends readonly (infer Name)[] ? Name : never;
/** Every land that lies at the foot of some page. */
export type LandName = { [Name in keyof typeof tones]: Lands<(typeof tones)[Name]['features']> }[keyof typeof tones];

/** The pictures of `FCommon` that there are in every tone. */
export const framePictures = [
  'PopupTab',
  'PopupSmall',
  'Drawer',
  'Menu',
  'MenuTailLeft',
  'MenuTailDown',
  'FullBg',
  'Field',
  'Inset',
  'Counter',
  'Card',
  'ListItemBg',
  'Well',
  'WellEdge',
  'WellTop',
  'Ribbon',
  'FullHead',
  'TitleBar',
  'TabNormal',
  'TabSelect',
  'TabDown',
] as const;

/** For a window so wide the crowns are drawn; they grow with it. */
export const CROWN_FITS = 720;
/** So far a crown stands above the frame at the most. */
export const CROWN_RISE = 60;
