/*
 * Keeps a table from each kind of shortage to a text and the ways out of it, and opens the guide
 * window for one kind. The window gets just the kind and the number of ways; it looks its row up
 * in the same static table when it is built up and again when a way is tapped. The row for cash
 * depends on the player, so Show puts a new one into the table before it reads from it.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { FailGuideViewNew } from './FailGuideViewNew.ts';

/** What the player is short of. */
export enum FailGuideType {
  /**
   * Members without a number count on from the one before: Gold is 2, Cash 4, StaffTrain 17,
   * HireLimit 34. One put into the middle of a run shifts those behind it.
   */
  PersonalCash = 1,
  Gold,
  Silver,
  Cash,
  MainRoleGuide = 10,
  MainRoleCharm,
  MainRoleRepute,
  Land,
  ReletBoat,
  ReletBoat2,
  ShopPubliceze,
  StaffTrain,
  ClanCashStorage = 21,
  ClanHonor,
  ClanDonationNum,
  ConsortiumGold = 31,
  ConsortiumNeedHonor,
  SecretaryNoHaveStock,
  HireLimit,
  SecretaryNoHaveAuction,
}

/** One way to get more: its title, the notification that leads there with what goes with it, icon, and a badge. */
type FailGuideWay = [title: number, notification: string, values?: unknown[], icon?: string, badge?: boolean];

export interface FailGuideRow {
  /** What the player is told. */
  LanguageID: number;
  /**
   * The order counts: a way's place becomes its button's name, and a tap turns that back into an
   * index. The values fill the notification's body and then its type, with the caller's params
   * behind them. So [9055] with params sends 9055 as body and params as type, while an empty list
   * sends params as body.
   */
  WayList: FailGuideWay[];
}

/**
 * FailGuideView puts the same text on its buttons. A row with a single way shows that button
 * alone, so its title and icon are not read there.
 */
const GO = 711002;
/** Posts of the secretary who looks after stocks, and after auctions. */
const [STOCK_SKILL, AUCTION_SKILL] = [2, 7];

const company: FailGuideWay = [GO, 'company', [], 'FMainUI_CompanyBtn_png'];
/**
 * Both boat rows hold this one tuple, as both donation rows share theirs; a change made to it at
 * run time would show in each.
 */
const boat: FailGuideWay = [GO, 'trade_boat_buy', [], 'FMainUI_TradeBtn_png'];
const donation: FailGuideWay = [300512, 'ClanGoldDonationView', [], 'GoldDonate_png'];
const loans: FailGuideWay = [711055, 'loan_panel', [{ index: 3 }], 'FMainUI_Bank_png'];
const firstGift: FailGuideWay = [711026, 'Act_First', [{ index: 1 }], 'FActivity_FirstCharge_png', true];

/** Where something is short, it tells the player how to get more, and leads there. */
export class FailGuideUtil {
  private static instance: FailGuideUtil | null = null;

  static get Instance(): FailGuideUtil {
    return (FailGuideUtil.instance ??= new FailGuideUtil());
  }

  /**
   * Keys are optional because Cash is missing here until the first Show fills it in. A kind that
   * has no row makes Show throw.
   */
  static readonly FailGuideTypeConfig: { [Kind in FailGuideType]?: FailGuideRow } = {
    [FailGuideType.PersonalCash]: { LanguageID: 711031, WayList: [[GO, 'dividend']] },
    [FailGuideType.Gold]: { LanguageID: 711011, WayList: [[GO, 'mall_recharge', [], 'FMainUI_Mall_png']] },
    [FailGuideType.Silver]: {
      LanguageID: 711021,
      WayList: [
        [711022, 'ClanSilverExchangeView', [], 'Convert_png'],
        [711024, 'auction_init', [], 'FMainUI_Auction_png'],
        [711025, 'loan_panel', [{ index: 3 }], 'FMainUI_Bank_png'],
      ],
    },
    [FailGuideType.MainRoleGuide]: {
      LanguageID: 711071,
      WayList: [
        [711072, 'staff_train_base', [], 'FDepartment_Function21_png'],
        [711073, 'staff_train_study', [], 'FDepartment_Function22_png'],
        [711074, 'staff_train_exchange', [], 'FDepartment_Function12_png'],
      ],
    },
    [FailGuideType.MainRoleCharm]: {
      LanguageID: 711081,
      WayList: [
        [711082, 'staff_train_base', [], 'FDepartment_Function21_png'],
        [711083, 'staff_train_exchange', [], 'FDepartment_Function12_png'],
      ],
    },
    [FailGuideType.MainRoleRepute]: { LanguageID: 711091, WayList: [[GO, 'dividend']] },
    [FailGuideType.Land]: { LanguageID: 711061, WayList: [company] },
    [FailGuideType.ReletBoat]: { LanguageID: 711101, WayList: [boat] },
    [FailGuideType.ReletBoat2]: { LanguageID: 104285, WayList: [boat] },
    [FailGuideType.ShopPubliceze]: {
      LanguageID: 720301,
      WayList: [
        [720302, 'company', [{ select: 2 }], 'FDepartment_DepartmentIcon3_png'],
        [720303, 'used_mall', [9055], 'Item_9055_png'],
      ],
    },
    [FailGuideType.StaffTrain]: {
      LanguageID: 720311,
      WayList: [
        [720312, 'company', [{ select: 1 }], 'FDepartment_DepartmentIcon2_png'],
        [720313, 'used_mall', [9054], 'Item_9054_png'],
      ],
    },
    [FailGuideType.ClanCashStorage]: { LanguageID: 730056, WayList: [donation] },
    [FailGuideType.ClanHonor]: { LanguageID: 730005, WayList: [[300513, 'ClanDonationBagView']] },
    [FailGuideType.ClanDonationNum]: { LanguageID: 730056, WayList: [donation] },
    [FailGuideType.ConsortiumGold]: {
      LanguageID: 711121,
      WayList: [[330200, 'consortium_main', [2], 'FMainUI_ConsortiumBtn_png']],
    },
    [FailGuideType.SecretaryNoHaveStock]: {
      LanguageID: 99181,
      WayList: [[GO, 'ssecretary_open_skill', [STOCK_SKILL]]],
    },
    [FailGuideType.HireLimit]: { LanguageID: 290013, WayList: [[GO, 'company']] },
    [FailGuideType.SecretaryNoHaveAuction]: {
      LanguageID: 9999153,
      WayList: [[GO, 'ssecretary_open_skill', [AUCTION_SKILL]]],
    },
  };

  /** The last way changes with the player: the first recharge, as long as it earns a gift. */
  private static cashRow(): FailGuideRow {
    // Number lets a numeric string count as well. Just 1 and 2 offer the gift; 0, 3 or an
    // undefined value, which becomes NaN, put the loans in its place.
    const offered = [1, 2].includes(Number(lumo.RoleData.FirstRechargeGifted));
    return {
      LanguageID: 711051,
      WayList: [
        [711052, 'trade_map', [], 'Trade_png'],
        [711053, 'StockListAll', [], 'StockIncome_png'],
        [711054, 'loan_panel', [{ index: 1 }], 'FBank_Loan2_png'],
        offered ? firstGift : loans,
      ],
    };
  }

  /** What `params` holds goes with the notification of the way that the player takes. */
  Show(kind: FailGuideType, params: unknown = null): FailGuideViewNew | null {
    // Gold alone is held back here. The player gets a message instead of a window, so callers must
    // be ready for null.
    if (kind === FailGuideType.Gold && lumo.SourceUtils.isWechatLimit()) {
      lumo.MessageTip.AddMessageInfo(text('pay.hidden'));
      return null;
    }
    // This has to come before the lookup and before the view exists, since the view reads the
    // table and not a row handed to it. It runs for every kind that gets this far, not just for
    // cash.
    FailGuideUtil.FailGuideTypeConfig[FailGuideType.Cash] = FailGuideUtil.cashRow();
    const row = FailGuideUtil.FailGuideTypeConfig[kind];
    if (!row) throw new Error(`FailGuideUtil.Show NoType.${kind}`);
    // The count picks the skin: 1 takes the one with a single button, while more take the one with
    // pictures.
    const view = new lumo.FailGuideViewNew(kind, row.WayList.length);
    // The view reads params when a way is taken, so setting them after the constructor is early
    // enough.
    view.params = params;
    lumo.UpManager.popSmallView(view, lumo.Language.getLanguage(720153));
    return view;
  }
}
