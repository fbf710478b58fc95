import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import type { CardStrip } from '../../ui/controls/CardStrip.tsx';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Cost } from '../../ui/pieces/Cost.tsx';
import { ConfigRoleSkillLevel, type SkillLevel } from './ConfigRoleSkillLevel.ts';
import { RoleGrowth, skillName } from './RoleGrowth.ts';
import type { SkillCard } from './RoleSkillCard.ts';
import { RoleSkillManager } from './RoleSkillManager.ts';

const TEXT = {
  lackOfSilver: 719014,
  topLevel: 15017,
  descriptions: 111100,
  now: 119203,
  opensAt: 119208,
  raise: 119209,
  learn: 119212,
};
const { MTC_SILVER } = MoneyTypeConfig;
const MANY_LEVELS = 10;

type Wish = { skillId: number } | undefined;

/** The role's skills: each opens at a company level, is learned for silver, and is raised with more of it. */
export class RoleSkill extends BasePanel<Wish> {
  declare cards: CardStrip<SkillCard>;
  declare imgRole: Image;
  declare imgSkill: Image;
  declare lblName: Label;
  declare lblDescription: Label;
  declare lblNowCaption: Label;
  declare lblNow: Label;
  declare imgArrow: Image;
  declare grpNext: Group;
  declare lblNext: Label;
  declare progressBar: YProgressBar;
  declare lblNotice: Label;
  declare grpTenLevels: Group;
  declare boxTenLevels: CheckBox;
  declare grpCost: Group;
  declare cost: Cost;
  declare lblSilver: Label;
  declare btnMain: ComButton;

  private entries: SkillCard[] = [];
  private chosen = 0;
  /** The tabs keep their data, so a wish for a skill is followed only when it is a new one. */
  private followed: Wish;

  constructor(wish?: Wish) {
    super(wish);
    this.initApp('role/RoleSkillSkin');
  }

  override mediator(): BaseMediator {
    return new BaseMediator(this, 'RoleSkillMediator');
  }

  override onCreate(): void {
    super.onCreate();
    this.cards.onItemTap((_, index) => {
      this.chosen = index;
      this.progressBar.isShowAction = false;
      this.showChosen();
    });
    this.boxTenLevels.addOnClickListener(this, this.showPrice);
    this.tap(this.btnMain, () => (this.card.curState === 'Nornal' ? this.reqSkillUp() : this.reqLearnSkill()));
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showPrice);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.entries = Array.from({ length: ConfigRoleSkillLevel.skillNum }, (_, n) => cardOf(n + 1));
    this.cards.items = this.entries;
    this.imgRole.source = lumo.IconHelper.getRoleBodyImg(lumo.RoleData.Head);
    this.followWish();
    this.showChosen();
  }

  override getGuideNode(): DisplayObject | null {
    return this.chosen ? this.cards.list.rowAt(0) : this.btnMain;
  }

  private followWish(): void {
    if (!this.viewData || this.viewData === this.followed) return;
    const { skillId: wanted } = (this.followed = this.viewData);
    this.chosen = Math.max(
      0,
      this.entries.findIndex(({ skillId }) => skillId === wanted),
    );
    this.later(() => this.cards.scrollToItem(this.chosen));
  }

  // ── The chosen skill ───────────────────────────────────────────────────────────────────────────────────────────

  private get card(): SkillCard {
    return this.entries[this.chosen];
  }

  /** The row so many levels above the skill's own. */
  private above(levels: number): SkillLevel | undefined {
    return ConfigRoleSkillLevel.getSkillInfo(this.card.skillId, Math.max(0, this.card.skillLv) + levels);
  }

  private showChosen(): void {
    const { skillId, img, name, progress, curState } = this.card;
    const [now, next] = [this.above(0), this.above(1)];
    const isLearned = curState === 'Nornal';
    this.cards.list.selectedIndex = this.chosen;
    this.currentState = curState;
    this.imgSkill.source = img;
    this.lblName.text = name;
    this.lblDescription.text = text(TEXT.descriptions + skillId);
    // What is too long for the picture gets smaller letters.
    this.lblDescription.fit = 'wrap';
    if (this.lblDescription.textHeight > this.lblDescription.maxHeight) this.lblDescription.fit = 'auto';

    this.lblNowCaption.text = (isLearned ? text(TEXT.now) : '') + ConfigRoleSkillLevel.effectName(skillId);
    this.lblNow.text = ConfigRoleSkillLevel.effectValue(skillId, isLearned ? now : next);
    this.lblNext.text = ConfigRoleSkillLevel.effectValue(skillId, next ?? now);
    this.imgArrow.visible = this.grpNext.visible = isLearned && next !== undefined;
    const needed = (next ?? now)?.NeedSilver ?? 0;
    this.progressBar.initView(next ? progress : needed, needed);

    this.grpTenLevels.visible = isLearned && this.above(MANY_LEVELS) !== undefined;
    if (!this.grpTenLevels.visible) this.boxTenLevels.setSelect(false);
    this.btnMain.text = text(isLearned ? TEXT.raise : TEXT.learn);
    this.showPrice();
    this.showGuideWithType(lumo.GuideUI.RoleSkill);
  }

  /** Of learning, of one level or of ten. */
  private get price(): number {
    const levels = this.boxTenLevels.isSelect() ? MANY_LEVELS : 1;
    let silver = -this.card.progress;
    for (let n = 1; n <= levels; n++) silver += this.above(n)?.NeedSilver ?? 0;
    return Math.ceil(silver);
  }

  /** Why no silver can be spent on the skill, if that is so. */
  private get obstacle(): string | null {
    if (this.card.curState === 'NotOpen') return text(TEXT.opensAt, this.card.nextNeedLv);
    return this.above(1) ? null : text(TEXT.topLevel);
  }

  private showPrice(): void {
    const { obstacle, price } = this;
    const { Silver } = lumo.RoleData;
    this.lblNotice.text = obstacle ?? '';
    this.lblNotice.visible = obstacle !== null;
    this.grpCost.visible = obstacle === null;
    this.cost.price = { money: MTC_SILVER, amount: price };
    this.lblSilver.text = text('roleSkill.silver', lumo.Utils.ConvertNumberCommon(Silver));
    const isTooDear = this.card.curState === 'Nornal' && Silver < price;
    this.btnMain.whyNot = obstacle ?? (isTooDear ? text(TEXT.lackOfSilver) : null);
  }

  // ── Spending ───────────────────────────────────────────────────────────────────────────────────────────────────

  private reqLearnSkill(): void {
    if (!lumo.MoneyManager.MoneyCheck(MTC_SILVER, this.price, MoneyEvent.LearnSkill)) return;
    RoleGrowth.learnSkill(this.card.skillId).for(this, () => this.onrefresh());
  }

  private reqSkillUp(): void {
    const { card, price } = this;
    if (!lumo.MoneyManager.MoneyCheck(MTC_SILVER, price, MoneyEvent.UpRoleLevelGropress)) return;
    RoleGrowth.investInSkill(card.skillId, price).for(this, () => this.showInvested(card));
  }

  /** After a rise the celebration plays on the bar as it stands, and has the tab redrawn when it ends. */
  private showInvested({ skillId, skillLv, img }: SkillCard): void {
    const level = RoleSkillManager.GetSkillLevel(skillId);
    const isOnShow = this.card.skillId === skillId && !this.isTabbedAway;
    if (level === skillLv) {
      this.progressBar.isShowAction = isOnShow;
      return this.onrefresh();
    }
    const bar = isOnShow ? { progressBar: this.progressBar, maxProgressValue: this.progressBar.maximum } : {};
    const rise = { skill_id: skillId, old_skill_level: skillLv, new_skill_level: level, img, ...bar };
    lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleSkillLevelUp, rise);
  }
}

function cardOf(skillId: number): SkillCard {
  const levels = ConfigRoleSkillLevel.getSkillsById(skillId);
  const record = RoleSkillManager.getSkillMap()[skillId];
  const isOpen = record !== undefined || lumo.RoleData.CompanyLevel >= levels[0]?.NeedLevel;
  const skillLv = record?.level ?? (isOpen ? 0 : -1);
  return {
    skillId,
    img: lumo.IconHelper.getRoleSkill(skillId),
    name: skillName(skillId),
    skillLv,
    progress: record?.progress ?? 0,
    nextNeedLv: levels[skillLv + 1]?.NeedLevel ?? 0,
    curState: record ? 'Nornal' : isOpen ? 'NotLearn' : 'NotOpen',
    isgray: !isOpen,
  };
}
