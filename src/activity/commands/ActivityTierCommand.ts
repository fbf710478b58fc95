import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TITLE = {
  loyalty: 744001,
  loyaltyTab: 718002,
  online: 722500,
  daily: 723500,
  dailyTab: 723501,
  feast: 723900,
  feastTab: 723901,
  festivalLogin: 717000,
};

/** The share of `ActivityCommand` for the rewards for logging in, recharging and spending. */
export class ActivityTierCommand extends FeatureCommand {
  static readonly CumulativeCharge = this.answers('CumulativeCharge', () =>
    lumo.UpManager.tabOneView(text(TITLE.loyalty), text(TITLE.loyaltyTab), 'CumulativeCharge'),
  );
  static readonly OnlineAward = this.answers('OnlineAward', () =>
    lumo.UpManager.popSmallView(new lumo.OnlineAwardPanel(undefined), text(TITLE.online)),
  );
  static readonly DailyActivityList = this.answers('DailyActivityList', () => {
    const { DailyFeastData, UpManager } = lumo;
    const daily = UpManager.tabView(text(TITLE.daily), [text(TITLE.dailyTab)], ['DailyActivityList']);
    const dots = DailyFeastData.checkIsHaveRedPoint() ? [0] : [];
    UpManager.showTagTips(daily, 'DailyActivityList', dots);
  });
  static readonly DailyFeastView = this.answers('DailyFeastView', () =>
    lumo.UpManager.tabView(text(TITLE.feast), [text(TITLE.feastTab)], ['DailyFeastView']),
  );
  static readonly FestivalLogin = this.answers('FestivalLogin', () =>
    lumo.UpManager.popView(new lumo.FestivalLoginView(), text(TITLE.festivalLogin)),
  );

  static readonly GoldDoubleView = this.answers<unknown>('GoldDoubleView');
  static readonly GoldDoubleView_Refresh = this.answers('GoldDoubleView_Refresh');

  static readonly AccRecharge_Refresh = note('AccRecharge_Refresh');
  static readonly Spend_Refresh = note('Spend_Refresh');
  static readonly SingleRecharge_Refresh = note('SingleRecharge_Refresh');
  static readonly FestivalRefrensh = note<unknown>('FestivalRefrensh');
  static readonly Recharge1_Refresh = note<unknown>('Recharge1_Refresh');
  static readonly Recharge2_Refresh = note('Recharge2_Refresh');
  static readonly Recharge3_Refresh = note('Recharge3_Refresh');
  static readonly Recharge4_Refresh = note('Recharge4_Refresh');
  static readonly Recharge5_Refresh = note('Recharge5_Refresh');
  static readonly Recharge6_Refresh = note('Recharge6_Refresh');
  static readonly Recharge7_Refresh = note('Recharge7_Refresh');
  static readonly Recharge8_Refresh = note('Recharge8_Refresh');
  static readonly OnlineAward_Refresh = note<string | undefined>('OnlineAward_Refresh');
  static readonly OnlineAward_Refresh1 = note('OnlineAward_Refresh1');
  static readonly CumulativeLoginRefresh = note('CumulativeLoginRefresh');
  static readonly TotalConsume_Refresh = note('TotalConsume_Refresh');
}
