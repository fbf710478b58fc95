/*
 * Ties the staff commands to the popups they open, so that callers send a command with a wish and
 * need not know the pages. Most handlers choose titles, views and a first tab and pass the wish on
 * to UpManager. Moving, training and skills each have a helper below the class, because several
 * commands open the same popup on different tabs. The notes carry changes in the staff to whoever
 * listens and open nothing here.
 */
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ArraySort } from '../ui/sharedEnums.ts';
import type { StaffChoice } from './model/StaffData.ts';
import type { StaffFilterWish } from './model/StaffFilterUtil.ts';
import type { StaffModel } from './model/StaffModel.ts';
import type { Workplace } from './model/StaffSeating.ts';
import { StaffUtil } from './model/StaffUtil.ts';

/** Whom the training pages offer (everybody without a `list`), and how they are sorted and filtered at first. */
export interface TrainingWish extends StaffFilterWish {
  list?: StaffChoice | null;
  /** The level that a post asks for, if the player was sent here for it. */
  asked?: number;
}

export interface StarWish {
  staff_id: number;
  /** The stars that a post asks for, if the player was sent here for it. */
  asked?: number;
}

/**
 * Goes to each page of the skills popup, whichever tab it opens on.
 */
export interface SkillWish {
  info: StaffModel;
  /** The skill that is chosen at first, or 0. */
  order_skill?: number;
}

export interface AdjustWish extends Partial<Workplace> {
  /**
   * The tab to begin with, 0 for moving in; only STAFF_ADJUST_IN heeds it.
   */
  index?: number;
  /** Opened from that shop's own screens: no other shop is offered. */
  isShop?: boolean;
  from?: string;
}

const TEXT = {
  staff: 205,
  card: 291100,
  training: 290201,
  moving: 290301,
  moveOut: 290302,
  moveIn: 290303,
  keepers: 290330,
  fire: 290400,
  fireTab: 290401,
};

export class StaffCommand extends FeatureCommand {
  static readonly STAFF_CENTER = this.answers('staff_center', () => this.showCenter(0));
  /**
   * Opens the same popup as STAFF_CENTER, but on the list, with an order by loyalty as its wish.
   */
  static readonly STAFF_MANAGE_LOYAL = this.answers('staff_manage_loyal', () =>
    this.showCenter(1, { order: { loyal: ArraySort.UPPER } }),
  );
  static readonly STAFF_HIRE = this.answers('staff_hire', (shop: Workplace | undefined) =>
    lumo.UpManager.tabOneView(text('staff.hiring'), text('staff.hiringTab'), 'StaffHireList', shop),
  );
  /**
   * The competition's map has a card view of its own; both take just the id and look the record up
   * themselves.
   */
  static readonly STAFF_INFO = this.answers('staff_info', ({ staff_id }: { staff_id: number }) => {
    const view = lumo.SceneData.inBcMap ? 'BcStaffInfo' : 'StaffInfo';
    lumo.UpManager.tabOneView(text(TEXT.staff), text(TEXT.card), view, { staff_id });
  });
  static readonly STAFF_ADJUST_IN = this.answers('staff_adjust_in', (wish: AdjustWish | undefined) =>
    showMoving(wish?.index ?? 0, wish),
  );
  /**
   * The tab is fixed to moving out, whatever index the wish holds.
   */
  static readonly STAFF_ADJUST_OUT = this.answers('staff_adjust_out', (wish: AdjustWish | undefined) =>
    showMoving(1, wish),
  );
  static readonly STAFF_FIRE = this.answers('staff_fire', () =>
    lumo.UpManager.tabOneView(text(TEXT.fire), text(TEXT.fireTab), 'StaffFire'),
  );
  static readonly STAFF_COLLECT = this.answers('STAFF_COLLECT', () =>
    lumo.UpManager.tabOneView(text(TEXT.staff), text('staff.collection'), 'StaffCollectView'),
  );

  /**
   * trainingOn is called while the class is being set up, before its own place in the module is
   * reached. That works because function declarations are hoisted; as a const it would throw here.
   */
  static readonly STAFF_TRAIN_UP = this.answers('staff_train_up', trainingOn(0));
  static readonly STAFF_TRAIN_BASE = this.answers('staff_train_base', trainingOn(1));
  static readonly STAFF_TRAIN_STUDY = this.answers('staff_train_study', trainingOn(2));
  static readonly STAFF_TRAIN_EXCHANGE = this.answers('staff_train_exchange', trainingOn(3));
  static readonly STAFF_TRAIN_UP_STAR = this.answers('staff_train_up_star', trainingOn(4));
  /**
   * The stars have a popup of their own for one member, apart from the stars tab of the training
   * popup.
   */
  static readonly STAFF_STARUPGRADE = this.answers('staff_starupgrade', (staff: StarWish) =>
    lumo.UpManager.tabOneView(text(TEXT.staff), text('staff.tab.stars'), 'StaffStarUpgrade', staff),
  );
  static readonly STAFF_SKILL_UP = this.answers('staff_skill_up', (wish: SkillWish) => showSkills(false, wish));
  static readonly STAFF_SKILL_LEARN = this.answers('staff_skill_learn', (wish: SkillWish) => showSkills(true, wish));

  /** Somebody's record has changed, or he is gone. */
  static readonly RefreshStaffInfo = note<number>('RefreshStaffInfo');
  static readonly RefreshStaffAdjustManager = note('RefreshStaffAdjustManager');
  static readonly ShowStaffUpBtn = note('ShowStaffUpBtn');
  static readonly STAFF_TRAIN_CHOOSE_REFRESH = note('STAFF_TRAIN_CHOOSE_REFRESH');

  static showCenter(tab: number, wish?: StaffFilterWish): void {
    const tabs = lumo.UpManager.tabTitles(['staff.tab.center', 'staff.tab.list']);
    lumo.UpManager.tabView(text(TEXT.staff), tabs, ['StaffCenter', 'StaffList'], tab, wish);
  }

  /** The way to more staff for a shop; with `checkIdle` that is hiring, when nobody is free. */
  static showStaffAdjustIn(buildingId: number, checkIdle = false): void {
    const { StaffData } = lumo;
    // An unknown shop gets type 0 rather than stopping the command.
    const shop = { building_id: buildingId, building_type: lumo.ShopData.GetShopData(buildingId)?.building_type ?? 0 };
    // All three must hold to go to hiring: the caller asked for the check, the player is not on
    // the competition's map, and nobody is idle.
    if (checkIdle && !lumo.SceneData.inBcMap && StaffData.GetIdleStaffNum() === 0) {
      notify(StaffCommand.STAFF_HIRE, shop);
    } else {
      // A shop with room opens on moving in. A full one opens on moving out, as a place must be
      // freed first, although the command sent is STAFF_ADJUST_IN.
      const index = StaffData.isShopStaffNotFull(buildingId) ? 0 : 1;
      notify(StaffCommand.STAFF_ADJUST_IN, { ...shop, index, isShop: true });
    }
  }
}

function showMoving(tab: number, wish?: AdjustWish): void {
  const { UpManager } = lumo;
  // The competition offers two pages, without the one for keepers.
  const views = lumo.SceneData.inBcMap
    ? (['BcStaffAdjustIn', 'BcStaffAdjustOut'] as const)
    : (['StaffAdjustIn', 'StaffAdjustOut', 'StaffAdjustManager'] as const);
  // The shop is set before the popup opens, so that its pages find it. Without a building id, or
  // with 0, the shop set earlier stays in force.
  if (wish?.building_id) {
    lumo.StaffData.currShopData = { building_id: wish.building_id, building_type: wish.building_type ?? 0 };
  }
  // From a shop's own screens the third page is dropped. The titles are cut to the same length,
  // since a title and its view are matched by position.
  const offered = wish?.isShop ? views.slice(0, 2) : views;
  const tabs = UpManager.tabTitles([TEXT.moveIn, TEXT.moveOut, TEXT.keepers].slice(0, offered.length));
  UpManager.tabView(text(TEXT.moving), tabs, offered, tab, wish);
}

/** The celebrations of a batch know this popup by its pages and their order. */
function trainingOn(tab: number) {
  // The commands fix the tab when the class is set up, while the wish and the manager are read at
  // each call. Titles and views must keep the same order, and the tabs 0 to 4 of the commands
  // count on it.
  return (wish: TrainingWish | undefined): void => {
    const { UpManager } = lumo;
    const tabs = UpManager.tabTitles(['level', 'exp', 'ability', 'loyalty', 'stars'].map((key) => `staff.tab.${key}`));
    const views = [
      'StaffTrainUp',
      'StaffTrainBase',
      'StaffTrainStudy',
      'StaffTrainExchange',
      'StaffTrainUpStar',
    ] as const;
    UpManager.tabView(text(TEXT.training), tabs, [...views], tab, wish, false, false, UpManager.STYLE_UP, true);
  };
}

function showSkills(toLearn: boolean, wish: SkillWish): void {
  const { UpManager } = lumo;
  // Title and view stand in pairs, so leaving out a page cannot shift one against the other.
  const pages = [
    ['staff.tab.skillUp', 'StaffSkillUp'],
    ['staff.tab.skillSwap', 'StaffSkillTrans'],
    ['staff.tab.skillAim', 'StaffSkillSelectedTrans'],
    ['staff.tab.skillLearn', 'StaffSkillLearn'],
  ] as const;
  const canLearn = StaffUtil.setting('Learn_Skill_Open') === 1;
  // The learning page must stay last: it is dropped from the end here and found by the last index
  // below.
  const offered = canLearn ? pages : pages.slice(0, -1);
  const tabs = UpManager.tabTitles(offered.map(([tab]) => tab));
  const views = offered.map(([, view]) => view);
  // With learning open there are four pages and it is tab 3. While it is closed, a wish to learn
  // falls back to tab 0.
  UpManager.tabView(text('staff.skills'), tabs, views, toLearn && canLearn ? offered.length - 1 : 0, wish);
}
