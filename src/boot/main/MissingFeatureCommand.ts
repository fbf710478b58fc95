import { SimpleCommand } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { sayMissing } from '../../neighbours.ts';

/** The names under which the main screen and the maps open the features' views. */
const OPENING_NAMES = [
  // the menu bar
  'role_info role_vip role_money_info BC_CREATE_DERECTION ExpectedIncome mall_recharge loan_panel task_daily',
  // its activities
  'Act_Activities DailyActivityList ActivityRecharge BC_CREATE_MAIN_VIEW JonSendGift LuckyShopView CollectWordView_Open',
  'RenewGiftView CollectItemView RedPacketView_Open ChnValentineView DecodeView DoubleEleven DelimitLandView',
  'NewYearPigView Act_First PresellView ActivityWeiduan SevenDayGoalCenter ChristmasPoster NSActivityNotice',
  'LanternAndLover RedWars mall_tools OnlineAward Open_SuperFundPanle TimeLimeiGroupBuy ActivityRank',
  'ActivityNoticePanel Invite_Friends CertificationOfGiftPanel LimitTimeGift',
  // the tool bar
  'StockListAll company building_view staff_center trade_map BC_CREATE_SHOP_LIST BC_CREATE_PUBLISH_LIST message_main',
  'ssecretary_main chat_main BC_MINI_MAP department_business TaskMainView',
  // the page of further functions
  'exchange_code setting Binding_Account rank_info task_achievement LandView car_open HeadhuntingCenter_main',
  'Square_main finance_center auction_init trade_center official_hall charity_main PurchaseCenterView invest_dividen',
  'socialFriend_main ssecretary_open_faq RealNameAuthentication RaidersPanel',
  // land and islands
  'block_buy block_info block_UnLock myIslandCenterView otherIslandCenterView',
].flatMap((line) => line.split(' '));

/** Answers for the features that are still to come; each of their commands takes its own names over. */
export class MissingFeatureCommand extends SimpleCommand {
  /** After all other commands. */
  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    for (const name of OPENING_NAMES) {
      if (!facade.hasCommand(name)) facade.registerCommand(name, MissingFeatureCommand);
    }
  }

  override execute(): void {
    sayMissing();
  }
}
