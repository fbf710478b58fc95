import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResActivity, GResJonGiftDetail, GResSuperFootballFestivalInfo } from '../../net/messages.ts';
import type { OpenedPacket } from '../festival/packets/RedPacketData.ts';

const TITLE = { superVip: 723800, gifts: 715300, football: 724100, presale: 718401, newYearGift: 744610 };

/** The share of `ActivityCommand` for the festivals and their red packets. */
export class ActivityFestivalCommand extends FeatureCommand {
  static readonly RedWars = this.answers('RedWars', () =>
    lumo.UpManager.popView(new lumo.ActivityRedWarsView(), '', lumo.UpManager.STYLE_FULL),
  );
  static readonly ConstellationRoleTitleView = this.answers('ConstellationRoleTitleView', () =>
    lumo.UpManager.popSmallView(new lumo.ConstellationRoleTitleView(), text('stars.title')),
  );
  static readonly SuperVip = this.answers('SuperVip', () =>
    lumo.UpManager.popView(new lumo.SuperVip(), text(TITLE.superVip)),
  );
  static readonly JonSendGift = this.answers('JonSendGift', () =>
    lumo.UpManager.popView(new lumo.JonSendGift(), text(TITLE.gifts)),
  );
  static readonly FootBallInfo = this.answers('FootBallInfo', () =>
    lumo.UpManager.popView(new lumo.FootBallInfo(), text(TITLE.football)),
  );
  static readonly PresellView = this.answers('PresellView', () =>
    lumo.UpManager.popView(new lumo.PresellView(), text(TITLE.presale)),
  );
  static readonly BuildingAdvertisementView = this.answers('BuildingAdvertisementView', (event: GResActivity) =>
    lumo.UpManager.popView(
      new lumo.BuildingAdvertisementView(),
      lumo.PromotionData.BuildingAdvertisementData?.main_title || (event.remark ?? ''),
    ),
  );
  static readonly NewYearCountDownView = this.answers('NewYearCountDownView', () =>
    lumo.EffectManager.startupEffect(lumo.IEffectType.NewYearCountDown),
  );
  static readonly ShowNewYeardReward = this.answers('ShowNewYeardReward', () =>
    lumo.UpManager.popSmallView(new lumo.NewYearCountDownRewardView(), text(TITLE.newYearGift)),
  );
  static readonly LoginRedPack = this.answers('LoginRedPack', () =>
    lumo.EffectManager.startupEffect(lumo.IEffectType.LoginRedPack),
  );
  static readonly ShowLanterRewards = this.answers('ShowLanterRewards', ({ lanter_id }: { lanter_id: number }) =>
    lumo.UpManager.popSmallView(new lumo.LanternRewardsView(lanter_id), text(745321, text(745330 + lanter_id))),
  );
  static readonly RichForestWaterView = this.answers('RichForestWaterView', () =>
    lumo.UpManager.tabView(text(717800), [text(717805)], ['RichForestWaterView']),
  );
  static readonly RedPacketView_Open = this.answers('RedPacketView_Open', () =>
    lumo.UpManager.popView(new lumo.RedPacketMainView(), text(717900)),
  );
  static readonly RedPacketResultView_Open = this.answers('RedPacketResultView_Open', (opened: OpenedPacket) =>
    lumo.UpManager.popView(new lumo.RedPacketResultPanel(opened), ''),
  );

  static readonly LanternFestival_Refresh = this.answers('LanternFestival_Refresh');
  static readonly RichForestView_Refresh = this.answers('RichForestView_Refresh');
  static readonly RichForestWaterView_Refresh = this.answers('RichForestWaterView_Refresh');
  static readonly RedPacketInfo_Refresh = this.answers('RedPacketInfo_Refresh');
  static readonly RedPacketReward_Refresh = this.answers<unknown>('RedPacketReward_Refresh');
  static readonly RedPacketLogsDetail_Refresh = this.answers('RedPacketDetail_Refresh');
  static readonly ConstellationRoleTitleView_Refresh = this.answers<unknown>('ConstellationRoleTitleView_Refresh');

  static readonly RedWarsBtnEffect = note('RedWarsBtnEffect');
  static readonly JonSendGiftRefresh = note<GResJonGiftDetail>('JonSendGiftRefresh');
  static readonly JonSendGiftUpdataTimes = note<number>('JonSendGiftUpdataTimes');
  static readonly FootBallInfo_Refresh = note<GResSuperFootballFestivalInfo>('FootBallInfo_Refresh');
  static readonly HallowmasGhostReward = note<unknown>('HallowmasGhostReward');
  static readonly MeetGodOfWealthReward = note<unknown>('MeetGodOfWealthReward');
  static readonly RefreshStaffDiscount = note('RefreshStaffDiscount');
  static readonly RefreshPresellView = note<unknown>('RefreshPresellView');
  static readonly Ignite_Lantern = note<{ lanter_id: number }>('Ignite_Lantern');
  static readonly RichForestView_ActionTree = note('RichForestView_ActionTree');
  static readonly RichForestWaterView_Watered = note('RichForestWaterView_Watered');
}
