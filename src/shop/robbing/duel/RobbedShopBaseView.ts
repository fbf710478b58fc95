import { DepartmentType } from '../../../core/shared/departments.ts';
import { Config } from '../../../core/tables/Config.ts';
import { type Note, notify, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GResBattle } from '../../../net/messages.ts';
import type { OtherShop } from '../../model/records.ts';
import type { FightStart } from '../RobbedCommand.ts';
import type { Robbing, TeamMember } from '../RobbedData.ts';
import { type OtherSide, RobbedModule } from '../RobbedModule.ts';
import { clearingGold } from '../terms.ts';
import { FaceOffView } from './FaceOffView.ts';

/** The shop of a duel: another company's, an own one, or only the record of a robbing. With the robbing, if any. */
export interface DuelTarget extends Partial<Robbing> {
  shop_detail: Pick<OtherShop, 'building_id' | 'building_type' | 'level' | 'map_type' | 'x' | 'y'> &
    Partial<Pick<OtherShop, 'server_id' | 'nick' | 'rob_end_time' | 'running' | 'inventory'>>;
}

const TEXT = { ownTeam: 508501, otherTeam: 508504, timeLeft: 508525 };
const SECOND = 1000;

/** A duel over one shop. Unless an heir says otherwise, it is the relations department's. */
export abstract class RobbedShopBaseView<Target extends DuelTarget = DuelTarget> extends FaceOffView<Target> {
  /** Null until the server has told of it. */
  robbed_role_info: OtherSide | null = null;
  /** Stops the display of the time that the robbing has left. */
  private robbed_timer: (() => void) | null = null;

  constructor(
    readonly shop_data: Target,
    private readonly refreshed: Note<FightStart | undefined>,
    skin = 'Robbed/RobbedShopSkin',
  ) {
    super(shop_data);
    this.initApp(skin);
  }

  protected get shop(): Target['shop_detail'] {
    return this.shop_data.shop_detail;
  }

  protected get shopType(): string {
    return text(lumo.ConfigBuildingShop.GetShopTypeLanguageID(this.shop.building_type));
  }

  override onCreate(): void {
    super.onCreate();
    const { building_type } = this.shop;
    this.showStake(building_type, lumo.ConfigBuildingShop.GetShopTypeLanguageID(building_type));
    this.showTeams(this.shop_data.nick || this.shop.nick || '');
    // A fight that is answered late may have been over the shop before.
    this.hear(this.refreshed, (fight) => {
      if (!fight || fight.building_id === this.shop.building_id) this.onRefreshed(fight);
    });
    this.hear(lumo.RobbedCommand.refresh_DepartmentNegoInfo, this.showOwnScore);
    this.askOtherSide();
    this.askOwnTeam();
  }

  /** Who comes back may have trained his team. */
  override onrefresh(): void {
    this.UpdateInfo();
    this.askOwnTeam();
  }

  /** Whose team duels here. */
  protected get department(): DepartmentType {
    return DepartmentType.Relations;
  }

  private askOwnTeam(): void {
    RobbedModule.GetDepartmentNegoInfo(this.department);
  }

  protected askOtherSide(): void {
    RobbedModule.RobbedInfoReq(this.shop.building_id);
  }

  protected onRefreshed(fight: FightStart | undefined): void {
    if (fight?.t === 'fs') this.OnFightStart(fight.data);
    else this.UpdateInfo();
  }

  UpdateInfo(): void {
    const { robbed_other_info, defendedShop } = RobbedModule;
    if (robbed_other_info && defendedShop === this.shop.building_id) this.robbed_role_info = robbed_other_info;
    const other = this.robbed_role_info;
    if (!other) return;
    this.m_pContent.visible = true;
    this.showOwnScore();
    this.OtherScoreLabel.text = lumo.Utils.ConvertNumberCommon(other.score);
    if (other.nick) this.showTeams(other.nick);
    this.setVSHead(lumo.RoleData.Head, other.head);
    this.hideCooldown();
    this.updateNormalInfo(other);
    if (this.cooldown > 0) this.UpdateCDInfo();
  }

  /** Conditions, tip and button, as they are without a cooldown. */
  protected abstract updateNormalInfo(other: OtherSide): void;

  getTeamString(nick: string): [own: string, other: string] {
    return [text(TEXT.ownTeam), rich(TEXT.otherTeam, nick)];
  }

  private showTeams(nick: string): void {
    [this.MyTeamLabel.text, this.OtherTeamLabel.text] = this.getTeamString(nick);
  }

  override GetTeamList(): readonly TeamMember[] {
    return RobbedModule.getNegoStaffByDepartment(this.department);
  }

  override onClickMyTeam(): void {
    notify(lumo.RobbedCommand.RobbedRelationsView);
  }

  protected override get otherRid(): number | undefined {
    return this.shop_data.rid;
  }

  /** The customers at stake: none while the shop is shut. A robbing's record does not say whether it is. */
  protected get traffic(): number {
    const isRunning = !('inventory' in this.shop) || lumo.ShopData.isRunningByShop(this.shop as OtherShop);
    return isRunning ? (this.robbed_role_info?.can_rob_traffic ?? 0) : 0;
  }

  protected closeScreen(): void {
    const { UpManager } = lumo;
    const popup = [...UpManager.panels, UpManager.CurrentPanel].find((panel) => panel?.contains(this));
    if (popup) UpManager.dismiss(popup);
  }

  // ── The cooldown ───────────────────────────────────────────────────────────────────────────────────────────────

  protected override get cooldown(): number {
    return lumo.DepartmentData.GetDepartmentCDTime(DepartmentType.Relations);
  }

  protected override get clearingPrice(): number {
    return clearingGold(this.cooldown, Config.Exchange.PrCd_Gold);
  }

  /** What a duel is followed by, in seconds. */
  protected get nextCooldown(): number {
    return Number(Config.CompanySystem.Pr_Attack_Cd.Value);
  }

  protected override onCooldownEnd(): void {
    this.UpdateInfo();
  }

  onSpeedClick(): void {
    this.payForClearing(null, () => this.clearCooldown(DepartmentType.Relations));
  }

  protected clearCooldown(department: DepartmentType, event = 0): void {
    lumo.DepartmentData.DepartmentCleanCdReq(department, event).for(this, { failed: () => this.UpdateInfo() });
    this.UpdateInfo();
  }

  // ── A robbing that runs ────────────────────────────────────────────────────────────────────────────────────────

  protected get timeLeft(): number {
    return Math.max(0, Math.ceil((this.shop_data.end_time ?? 0) - lumo.Utils.getServerTime()));
  }

  /** Shows the customers, behind that caption, and counts the time down. */
  protected showRobbing(caption: string): void {
    this.robbed_timer?.();
    this.robbed_timer = this.timeLeft ? this.every(SECOND, () => this.UpdateRobbedTime(caption)) : null;
    this.listRobbing(caption);
  }

  UpdateRobbedTime(caption: string): void {
    if (this.timeLeft) this.listRobbing(caption);
    else this.UpdateInfo();
  }

  private listRobbing(caption: string): void {
    this.m_pCondition.clearItems();
    const large = (figure: string | number): string => `<font size='42'><color=B06000>${figure}</color></font>`;
    this.m_pCondition.appendEff(caption + large(this.traffic));
    this.m_pCondition.appendEff(text(TEXT.timeLeft) + large(lumo.Utils.formatTime(this.timeLeft)));
    this.m_pCondition.setItemTextAttr({ size: 28, bold: true });
  }

  // ── The fight ──────────────────────────────────────────────────────────────────────────────────────────────────

  OnFightStart(battle: GResBattle | null, pk_type: number = lumo.AthleticeVsView.PT_ROBBED): void {
    const callback = (): void => this.onFightEnd();
    notify(lumo.ClanCommand.AthleticeVsView, { pk_type, battle, callback });
  }

  /** The player has left the replay of a fight that he won. */
  onFightEnd(): void {}
}
