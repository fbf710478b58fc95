import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResPublicPressureInfo } from '../../net/messages.ts';
import { FaceOffView } from '../../shop/robbing/duel/FaceOffView.ts';
import type { TeamMember } from '../../shop/robbing/RobbedData.ts';
import { campaignClearingGold, campaignGold, campaignTerms, FULL_CONTROVERSY, wholeDays } from './prices.ts';

const TEXT = {
  ownTeam: 598411,
  otherTeam: 598412,
  clearingCost: 598417,
  falling: 598418,
  away: 598421,
  noShops: 598422,
  controversy: 598431,
  press: 598440,
  unmet: 598451,
};
/** What a campaign leads to, with the sign of each. */
const NOTES = [
  [598432, 'FRobbed_Uproar_png'],
  [598433, 'FRobbed_Ruin_png'],
  [598434, 'FRobbed_ForSale_png'],
] as const;
const MOST_DAYS = 99;

/** A campaign against the public building of a company that has long been away. It is a tab of that building. */
export class DevelopmentStrikeView extends FaceOffView {
  /** Nothing shows, or can be tapped, before it has come. */
  private info!: GResPublicPressureInfo;
  /** Whatever else is looked at meanwhile, the campaign is against this one. */
  private readonly target = [lumo.PublicData.building_id, lumo.PublicData.rid] as const;
  private readonly buildingType = lumo.PublicData.other_data?.building_type ?? 0;
  private readonly terms = campaignTerms(
    (key) => Number(Config.CompanySystem[key].Value),
    Config.Exchange.PublicOppugnCash_Gold,
  );

  constructor() {
    super();
    this.initApp('development/DevelopmentStrikeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ConfigBuildingShop, DevelopmentCommand, DevelopmentData } = lumo;
    this.showStake(this.buildingType, ConfigBuildingShop.GetPublicTypeLanguageID(this.buildingType));
    this.hear(DevelopmentCommand.Refresh_DevelopmentStrikeView, this.UpdateInfo);
    this.hear(DevelopmentCommand.Refresh_DepartmentNegoInfo, this.showOwnScore);
    DevelopmentData.campaign = this.target;
    this.atEnd(() => DevelopmentData.campaign === this.target && (DevelopmentData.campaign = null));
    DevelopmentData.GetDepartmentNegoInfo(DepartmentType.Development);
    DevelopmentData.refreshCampaign();
  }

  override beginDay(): void {
    lumo.DevelopmentData.refreshCampaign();
  }

  UpdateInfo(info: GResPublicPressureInfo): void {
    this.info = info;
    this.m_pContent.visible = true;
    [this.MyTeamLabel.text, this.OtherTeamLabel.text] = this.getTeamString(info.nick ?? '');
    this.showOwnScore();
    this.OtherScoreLabel.text = lumo.Utils.ConvertNumberCommon(info.score);
    this.setVSHead(lumo.RoleData.Head, info.head);
    this.updateCondition();
    this.updateCDTime();
  }

  getTeamString(nick: string): [own: string, other: string] {
    return [text(TEXT.ownTeam), rich(TEXT.otherTeam, nick)];
  }

  /** Seconds since the owner last left the game. */
  private get away(): number {
    return lumo.Utils.getServerTime() - this.info.last_offline_time;
  }

  updateCondition(): void {
    const { is_online, region_shop, controversy } = this.info;
    const days = is_online ? 0 : wholeDays(this.away);
    this.m_pCondition.clearItems();
    this.showCondition(
      rich(TEXT.away, days > MOST_DAYS ? `${MOST_DAYS}+` : days, wholeDays(this.terms.absence)),
      !is_online && this.away > this.terms.absence,
    );
    this.showCondition(text(TEXT.noShops), region_shop <= 0);
    this.m_pEffects.clearItems();
    for (const [note, sign] of NOTES) this.m_pEffects.appendEff(text(note)).setPicture(sign, 44);
    this.m_animLbl.text = text(TEXT.controversy, Math.ceil(controversy / 10));
    this.wear.progress = [controversy, FULL_CONTROVERSY];
  }

  updateCDTime(): void {
    if (this.cooldown > 0) this.UpdateCDInfo();
    else this.updateNormalInfo();
  }

  updateNormalInfo(): void {
    const amount = this.getStrikeCost();
    const isFalling = amount > this.terms.leastGold && this.away >= this.terms.absence && this.info.region_shop <= 0;
    this.hideCooldown();
    this.showButton(TEXT.press, 'SBlue');
    this.cost.price = { money: MoneyTypeConfig.MTC_GOLD, amount, reason: MoneyEvent.PublicPressure };
    this.m_pTipLbl.text = isFalling ? text(TEXT.falling) : '';
  }

  getStrikeCost(): number {
    return campaignGold(Config.BuildingPublic[this.buildingType]?.BuildNeedCash ?? 0, this.away, this.terms);
  }

  protected override get cooldown(): number {
    return this.info.public_pressure_cd - lumo.Utils.getServerTime();
  }

  protected override get clearingPrice(): number {
    return campaignClearingGold(this.cooldown, Config.Exchange.ResearchCd_Gold);
  }

  protected override get clearingCaption(): string {
    return String(markup`<font color='#85f5f5'>${text(TEXT.clearingCost)}</font>`);
  }

  protected override onCooldownEnd(): void {
    this.updateNormalInfo();
  }

  override GetTeamList(): readonly TeamMember[] {
    return lumo.DevelopmentData.GetDevelopmentNegoTeam();
  }

  protected override get otherRid(): number {
    return this.info.rid;
  }

  override onClickMyTeam(): void {
    notify(lumo.DevelopmentCommand.DepartmentStaffView);
  }

  /** Whether the owner has just come back is for the server to say. */
  override onClickBtn(): void {
    const { DevelopmentData, MessageTip } = lumo;
    if (this.away <= this.terms.absence || this.info.region_shop > 0) return MessageTip.AddMessageError2Tag(TEXT.unmet);
    if (this.asksForTeam()) return;
    if (this.cooldown > 0) {
      return this.payForClearing(MoneyEvent.PublicPressCdClear, () =>
        DevelopmentData.GReqPublicPressureClearCd(...this.target),
      );
    }
    const press = () => DevelopmentData.GReqPublicPressure(...this.target, this.info.controversy);
    this.IsEnoughMoney(MoneyTypeConfig.MTC_GOLD, this.getStrikeCost(), press, '', MoneyEvent.PublicPressure);
  }
}
