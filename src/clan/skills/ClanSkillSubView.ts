import { ClanRight, ClanSkillType } from '../../core/shared/clanTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { figure, warnedIf } from '../economy/shown.ts';
import type { ClanSkillRecord } from '../model/records.ts';
import type { ClanSkillEffectItem } from './ClanSkillEffectItem.ts';
import { RoleSkillIcon } from './RoleSkillIcon.ts';

const TEXT = {
  names: 304100,
  descriptions: 320310,
  additions: 320320,
  secondAddition: 320325,
  donationAddition: 320326,
  next: 320331,
  amount: 320334,
  cash: 320335,
  atClanLevel: 320381,
  atTop: 320382,
  noRight: 300629,
  cannotRise: 304007,
  confirm: 711001,
  noCash: 711151,
  donate: 119875,
};
const IN_PERCENT = [ClanSkillType.TalkFight, ClanSkillType.GroupNumber, ClanSkillType.ClanDonate];
/** Of the fill, in units a millisecond. */
const SPEED = 0.2;

/** Cash that is on its way into a skill. */
interface Filling {
  skill: ClanSkillRecord;
  original_level: number;
  /** Counted from the start of the skill's present level. */
  amount: number;
}

const rowOf = ({ type, skill_level }: ClanSkillRecord, above = 0) =>
  lumo.ConfigClanSkill.GetConfigByKey(type, skill_level + above);

/** The clan's five skills, and the investing of its cash in them. */
export class ClanSkillSubView extends BasePanel {
  declare skills: ListBox<ClanSkillRecord>;
  declare details: Group;
  declare imgSkill: Image;
  declare lblName: Label;
  declare lblDescription: Label;
  declare current: ClanSkillEffectItem;
  declare currentSecond: ClanSkillEffectItem;
  declare next: ClanSkillEffectItem;
  declare nextSecond: ClanSkillEffectItem;
  declare grpSecond: Group;
  declare bar: Meter;
  declare imgUp: Image;
  declare lblOption: Label;
  declare slider: SelectProgress;
  declare lblCash: Label;
  declare btnLog: ComButton;
  declare btnInvest: ComButton;

  /** While the fill plays these are the records from before the investment: the server's would count it twice. */
  clan_skill_data: ClanSkillRecord[] = [];
  private type: ClanSkillType = ClanSkillType.MemberManage;
  private sent: { type: ClanSkillType; money: number } | null = null;
  private filling: Filling | null = null;
  /** What the tween moves; the bar follows it. */
  private readonly fill = { value: 0 };

  constructor() {
    super();
    this.initApp('clan/ClanSkillSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanCommand } = lumo;
    this.skills.rowClass = RoleSkillIcon;
    this.skills.onItemTap(({ type }) => this.choose(type));
    this.bar.slideDuration = 0;
    this.bar.labelFunction = (value, maximum) => `${figure(Math.floor(value))}/${figure(maximum)}`;
    this.slider.canAutoChangeTipText(false);
    this.slider.addChangeCallBack(() => this.showAmount());
    this.tap(this.btnInvest, this.UpgradeSkillByFund);
    this.tap(this.btnLog, () => notify(ClanCommand.ClanSkillLog, this.type));
    this.hear(ClanCommand.refresh_ClanSkillUI, this.startFilling);
    this.hear(ClanCommand.refresh_ClanMainView, this.onrefresh);
    this.refreshData();
  }

  override onrefresh(): void {
    if (!this.filling) this.showSkills();
  }

  private get skill(): ClanSkillRecord | undefined {
    return this.clan_skill_data.find(({ type }) => type === this.type);
  }

  refreshData(): void {
    lumo.ClanMudule.SendClanSkillUI().for(this, { shows: () => this.onrefresh() });
    this.showSkills();
  }

  private showSkills(): void {
    const { ClanMudule } = lumo;
    // Somebody may be sent to a skill while this page lies open beneath.
    if (ClanMudule.SKILL_SELECT !== ClanSkillType.MemberManage) this.type = ClanMudule.SKILL_SELECT;
    ClanMudule.SKILL_SELECT = ClanSkillType.MemberManage;
    this.clan_skill_data = [...lumo.ClanInfo.ClanSkill].sort((a, b) => a.type - b.type);
    this.setData(this.type);
    this.SetCash();
  }

  private choose(type: ClanSkillType): void {
    this.slider.isSet = false;
    while (this.filling) this.OnComplete();
    this.setData(type);
    this.SetCash();
  }

  setData(type: ClanSkillType): void {
    this.type = type;
    const { skill } = this;
    this.skills.items = this.clan_skill_data;
    this.skills.list.selectedIndex = skill ? this.clan_skill_data.indexOf(skill) : -1;
    this.details.visible = Boolean(skill);
    if (!skill) return;
    const [row, nextRow] = [rowOf(skill), rowOf(skill, 1)];
    this.imgSkill.source = `Clan_ClanSkill${type}_png`;
    this.lblName.text = text(TEXT.names + type);
    this.lblDescription.text = text(TEXT.descriptions + type);

    const columns = Object.values(lumo.ClanConfig.ClanSkillAddition[type]);
    const show = (item: ClanSkillEffectItem, caption: number, of: typeof row, index: number): void => {
      const value = of?.[columns[index]];
      item.visible = value !== undefined;
      item.text = text(caption);
      if (value !== undefined)
        item.value = ` + ${IN_PERCENT.includes(type) ? `${figure(value / 10)}%` : figure(value)}`;
    };
    show(this.current, type === ClanSkillType.ClanDonate ? TEXT.donationAddition : TEXT.additions + type, row, 0);
    show(this.currentSecond, TEXT.secondAddition, row, 1);
    show(this.next, TEXT.next, nextRow, 0);
    show(this.nextSecond, TEXT.next, nextRow, 1);
    this.grpSecond.visible = columns.length > 1;

    this.lblOption.text = text(nextRow ? TEXT.atClanLevel : TEXT.atTop);
    this.slider.visible = this.canRise;
    this.lblOption.visible = !this.canRise;
    this.bar.progress = [nextRow ? skill.progress : 0, (nextRow ?? row)?.UpgradeCost ?? 0];
  }

  private get canRise(): boolean {
    const { skill } = this;
    return Boolean(skill && rowOf(skill, 1) && skill.skill_level < lumo.ClanInfo.ClanLevel);
  }

  /** What the chosen skill lacks for its next level. */
  private get lacking(): number {
    const { skill } = this;
    const next = skill && rowOf(skill, 1);
    return next ? next.UpgradeCost - skill.progress : 1;
  }

  SetCash(): void {
    const { ClanInfo } = lumo;
    this.lblCash.text = text(TEXT.cash) + figure(ClanInfo.CashStorage);
    const obstacle = ClanInfo.may(ClanRight.Skills) ? !this.canRise && TEXT.cannotRise : TEXT.noRight;
    this.btnInvest.whyNot = obstacle ? text(obstacle) : null;
    const most = Math.max(0, Math.min(ClanInfo.CashStorage, this.lacking));
    this.slider.setStepValue(1);
    this.slider.offer(Math.min(1, most), most, 1);
    this.showAmount();
  }

  private showAmount(): void {
    const amount = this.slider.getValue();
    const isShort = lumo.ClanInfo.CashStorage < 1;
    this.slider.setTipText(
      isShort ? warnedIf(true, figure(amount)) : `${text(TEXT.amount)}<color=#4d6d7c>${figure(amount)}</color>`,
    );
    this.imgUp.visible = this.canRise && amount >= this.lacking;
  }

  UpgradeSkillByFund(): void {
    const { ClanCommand, ClanInfo } = lumo;
    if (this.filling || isWaiting(ConfigProto.GReqClanSkillUP)) return;
    const money = Math.floor(this.slider.getValue());
    if (money < 1 || ClanInfo.CashStorage < money) {
      const donate = () => notify(ClanCommand.ClanGoldDonationView, 0);
      lumo.UpManager.offer(text(TEXT.noCash), text(TEXT.donate), donate, text(TEXT.confirm));
      return;
    }
    this.slider.isSet = false;
    this.sent = { type: this.type, money };
    lumo.ClanMudule.SendClanSkillUP(this.type, money);
  }

  // ── The fill ───────────────────────────────────────────────────────────────────────────────────────────────────

  private startFilling(): void {
    const { sent } = this;
    this.sent = null;
    if (sent) this.type = sent.type;
    this.refreshData();
    const { skill } = this;
    if (!sent || !skill) return;
    this.filling = { skill, original_level: skill.skill_level, amount: skill.progress + sent.money };
    this.SliderTween();
  }

  /** One step: up to the end of the level, or as far as the cash goes. */
  SliderTween(): void {
    const { bar, filling } = this;
    const cost = filling && rowOf(filling.skill, 1)?.UpgradeCost;
    if (!filling || !cost) return this.OnComplete();
    const value = Math.min(filling.amount, cost);
    const distance = ((value - bar.value) / cost) * bar.track.width;
    this.fill.value = bar.value;
    this.tween(this.fill, { onChange: () => (bar.value = this.fill.value) })
      .to({ value }, Math.max(0, distance) / SPEED)
      .call(() => this.OnComplete());
  }

  OnComplete(): void {
    const { filling } = this;
    if (!filling) return;
    Tween.removeTweens(this.fill);
    const { skill, amount, original_level } = filling;
    const cost = rowOf(skill, 1)?.UpgradeCost ?? Infinity;
    const isCapped = skill.skill_level >= lumo.ClanInfo.ClanLevel && amount > cost;
    if (amount >= cost && !isCapped) {
      filling.amount -= cost;
      skill.skill_level++;
      skill.progress = 0;
      this.setData(skill.type);
      return this.SliderTween();
    }
    this.filling = null;
    skill.progress = amount;
    this.setData(skill.type);
    this.SetCash();
    if (skill.skill_level === original_level) return;
    lumo.ClanMudule.SetConfigClanDetail();
    const { skill_level, type } = skill;
    lumo.EffectsNotify.getInstance().EIClanUpgradeSkill({ skill_level, type, original_level });
    this.refreshData();
  }
}
