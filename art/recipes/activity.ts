import { palette } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { koi } from '../scenery/koi.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { circle, path, polygon, starPoints } from '../paint/svg.ts';
import { coinFace, iconPicture, kinds, plaque, token } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** Buttons of the running activities, by the thing that stands for each. Their colour says what kind they are. */
const activities: Record<keyof typeof kinds, Record<string, string>> = {
  /** What is on. */
  blue: {
    activitiesIcon: 'party-popper',
    DailyActivity: 'calendar',
    Concern: 'glowing-star',
    WeiDuanIcon: 'mobile-phone',
    BindingIcon: 'link',
    Notice: 'megaphone',
    NoticePanelIcon: 'newspaper',
    LanternAndLover: 'red-paper-lantern',
    Invite: 'people-hugging',
    WanBaShare: 'megaphone',
    Tribal: 'camping',
    CertificationOfGift: 'identification-card',
    Icon33: 'timer-clock',
  },
  /** Contests and rankings. */
  rose: {
    Bc: 'crossed-swords',
    NewServerRank: 'trophy',
    Icon75: 'crown',
    Icon88: 'top-hat',
  },
  /** Games, draws and collections. */
  violet: {
    SevenDayGoal_Icon: 'bullseye',
    LuckyShop: 'slot-machine',
    JonSendGiftIcon: 'bouquet',
    CollectWordIcon: 'japanese-congratulations-button',
    NationalDayIcon: 'two-hearts',
    DelimitLand: 'triangular-flag',
    ChristmasIcon: 'christmas-tree',
    RedWarsIcon: 'red-envelope',
    RedPack: 'red-envelope',
    IndianaIcon: 'compass',
    Indiana: 'compass',
    Icon77: 'puzzle-piece',
    Icon84: 'locked-with-key',
  },
  /** Offers. */
  green: {
    firstChargeIcon: 'wrapped-gift',
    FirstCharge: 'wrapped-gift',
    Presell_Icon: 'ticket',
    LimitShopIcon: 'alarm-clock',
    Superfund: 'money-bag',
    LimitTimeGift: 'hourglass-done',
    Gift_icon: 'wrapped-gift',
    PG_icon: 'label',
  },
  /** What those have who pay often. */
  orange: {
    YearCardIcon: 'credit-card',
  },
};

const tokens = Object.fromEntries(
  Object.entries(activities).flatMap(([kind, things]) =>
    Object.entries(things).map(([name, thing]) => [name, token(thing, kind as keyof typeof kinds)]),
  ),
);

const buttons = {
  ...Object.fromEntries(Object.entries(tokens).map(([name, recipe]) => [`FActivity_${name}_png`, recipe])),
  ...Object.fromEntries(
    [
      'DailyActivity',
      'Gift_icon',
      'LuckyShop',
      'PG_icon',
      'SevenDayGoal_Icon',
      'YearCardIcon',
      'firstChargeIcon',
      'activitiesIcon',
    ].map((name) => [`FActivity1_${name}_png`, tokens[name]]),
  ),
  FActivity_DoubleEleven_png: token(() => koi(52, 44, 0.52, -35), 'violet'),
  F_ActivityGroupBuyIcon_png: token('shopping-cart', 'green'),
  FRecharge_Icon_png: token('gem-stone', 'orange'),
  RenewGift_icon_png: token('wrapped-gift', 'green'),
  QuickRecharge_icon_png: token('high-voltage', 'green'),
  RedPacket_icon_png: token('red-envelope', 'violet'),

  /** The business competition has money of its own. */
  FActivity_BcConsumePoint_png: picture(64, 64, () =>
    coinFace(4, 4, 56, palette.orange, polygon(starPoints(32, 31, 15, 7), '#ffffff')),
  ),
  FActivity_BcPoint_png: picture(64, 64, () =>
    coinFace(4, 4, 56, palette.green, polygon(starPoints(32, 31, 15, 7), '#ffffff')),
  ),
  FActivity_BcExp_png: iconPicture('chart-increasing', 64),
  FActivity_BcStaff_png: plaque('office-worker'),
  FActivity_BcForbid_png: iconPicture('prohibited', 64),
  FActivity_Lucky_Coin2_png: picture(64, 64, () =>
    coinFace(4, 4, 56, palette.violet, icon('four-leaf-clover', 17, 15, 30)),
  ),
  FActivity_Lucky_Coin_png: picture(64, 64, () =>
    coinFace(4, 4, 56, palette.yellow, icon('four-leaf-clover', 17, 15, 30)),
  ),
  FActivity_Add_png: picture(32, 32, () =>
    moulded(path('M12 3h8v9h9v8h-9v9h-8v-9H3v-8h9z', palette.blue, { 'stroke-linejoin': 'round' }), 2, '#0c3a6a'),
  ),
  /** What is given turns into what comes for it. */
  FActivity_Equal_png: picture(76, 76, () =>
    raised(
      circle(38, 36, 33, '#ffffff') +
        moulded(circle(38, 36, 28, palette.green), 5, '#0c5a3a') +
        moulded(path('M20 29h17V18l21 18l-21 18V43H20z', '#ffffff', { 'stroke-linejoin': 'round' }), 2, '#0c5a3a'),
      3,
    ),
  ),
};

const {
  FActivity_activitiesIcon_png,
  FActivity1_activitiesIcon_png,
  FActivity_SevenDayGoal_Icon_png,
  FActivity1_SevenDayGoal_Icon_png,
  ...others
}: Record<string, Recipe> = buttons;

/** Those that every new company has from the first. */
export const firstActivities = pictures(
  'FNewcomer',
  {
    FActivity_activitiesIcon_png,
    FActivity1_activitiesIcon_png,
    FActivity_SevenDayGoal_Icon_png,
    FActivity1_SevenDayGoal_Icon_png,
  },
  { soft: true },
);

/** The main screen waits for them. */
export const activityButtons = pictures('FActivity', others, { soft: true });
