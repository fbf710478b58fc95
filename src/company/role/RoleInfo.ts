import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import type { CardStrip } from '../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { colours } from '../../ui/skins/look.ts';
import { ownBadges } from './badges.ts';
import { Medals } from './Medals.ts';
import { RoleGrowth } from './RoleGrowth.ts';
import type { RoleHeadView } from './RoleHeadView.ts';
import type { MedalEntry } from './RoleInfoMedalItem.ts';

const TEXT = {
  honorNames: 110000,
  medalNames: 110100,
  vipAddition: 118103,
  question: 118113,
  promote: 118114,
  roleId: 119107,
  honorAddition: 119307,
  topHonor: 119314,
  notice: 720153,
};
const BADGE_SIZE = 44;
const CARS_TAB = 2;

/** What a title asks for, in the order in which a lack is pointed out. */
const EXPERIENCES = [
  {
    have: 'LeaderExp',
    limit: 'LeadershipLimit',
    row: 'grpLeader',
    bar: 'barLeader',
    tip: 509058,
    guide: 'MainRoleGuide',
  },
  { have: 'CharmExp', limit: 'CharmLimit', row: 'grpCharm', bar: 'barCharm', tip: 509059, guide: 'MainRoleCharm' },
  {
    have: 'PrestigeExp',
    limit: 'PrestigeLimit',
    row: 'grpPrestige',
    bar: 'barPrestige',
    tip: 509060,
    guide: 'MainRoleRepute',
  },
] as const;

/** The player at a glance: badges, medals, purse, VIP level, and the honour title, which is raised here. */
export class RoleInfo extends BasePanel {
  declare headView: RoleHeadView;
  declare lblNick: Label;
  declare lblRoleId: Label;
  declare grpBadges: Group;
  declare btnPrivilege: Group;
  declare btnTitles: Group;
  declare medals: CardStrip<MedalEntry>;

  declare lblBindingGold: Label;
  declare lblPersonalCash: Label;
  declare btnCashHelp: Group;
  declare grpCashTip: Group;

  declare imgVipTens: Image;
  declare imgVipOnes: Image;
  declare lblVipAddition: Label;
  declare barVip: YProgressBar;
  declare btnVip: ComButton;

  declare imgHonor: Image;
  declare lblHonor: Label;
  declare lblHonorAddition: Label;
  declare grpNextHonor: Group;
  declare imgNextHonor: Image;
  declare lblNextHonor: Label;
  declare lblNextAddition: Label;
  declare imgArrow: Image;
  declare grpLeader: Group;
  declare grpCharm: Group;
  declare grpPrestige: Group;
  declare barLeader: YProgressBar;
  declare barCharm: YProgressBar;
  declare barPrestige: YProgressBar;
  declare grpCost: Group;
  declare lblCost: Label;
  declare lblTopHonor: Label;
  declare btnUpgrade: ComButton;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/RoleInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleCommand } = lumo;
    const spring = { spring: true };
    this.tap(
      this.headView,
      () => lumo.SourceUtils.isReViewing() || notify(RoleCommand.ROLE_HEAD_WINDOW_CHANGE),
      spring,
    );
    this.tap(this.btnPrivilege, () => notify(RoleCommand.ROLE_PRIVILEGE), spring);
    this.tap(this.btnTitles, () => notify(RoleCommand.RoleTitleList), spring);
    this.tap(this.btnVip, () => notify(RoleCommand.ROLE_VIP));
    this.tap(this.btnUpgrade, this.askForHonor);
    this.medals.onItemTap((_, place) => notify(RoleCommand.ROLE_MEDAl, place));
    this.tap(this.btnCashHelp, () => (this.grpCashTip.visible = !this.grpCashTip.visible));
    this.listen(this, TouchEvent.TAP, ({ target }) => {
      if (!this.btnCashHelp.contains(target)) this.grpCashTip.visible = false;
    });
    // The longest reach from end to end.
    const wholeBar = { horizontalCenter: null, left: 6, right: 6, textAlign: 'center', fit: 'shrink' } as const;
    for (const bar of [this.barVip, ...EXPERIENCES.map(({ bar }) => this[bar])]) {
      Object.assign(bar.lb_Text, { size: 24, ...wholeBar });
    }
    for (const { row, tip } of EXPERIENCES) lumo.TipsManager.registerTips(this[row], text(tip), 20, -20);
    this.atEnd(() => lumo.TipsManager.hideTips());
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showStanding);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.showPerson();
    this.showBadges();
    this.showStanding();
    this.showGuideWithType(lumo.GuideUI.RoleInfo);
  }

  /** What money decides: it comes in while the page is open. */
  private showStanding(): void {
    const { RoleData: role, Utils } = lumo;
    this.lblBindingGold.text = Utils.ConvertNumberCommon(role.BindingGold);
    this.lblPersonalCash.text = Utils.formatNumber2(role.PersonalCash);
    this.showVip();
    this.showHonor();
  }

  override getGuideNode(): DisplayObject | null {
    return lumo.UpManager.getTabViewWithIndex(CARS_TAB);
  }

  private showPerson(): void {
    const { RoleData: role } = lumo;
    this.headView.setHead(role.Head, Number(role.RoleID), role.Head_img.length, role.hangerID);
    this.lblNick.text = role.Nick;
    this.lblRoleId.text = text(TEXT.roleId, Number(role.RoleID));
    this.medals.items = Medals.ALL.map((medal) => ({
      icon: lumo.IconHelper.getMedalIcon(medal),
      name: text(TEXT.medalNames + medal),
      isGray: !Medals.isHeld(medal),
    }));
  }

  private showBadges(): void {
    this.grpBadges.removeChildren();
    for (const { picture, tapped } of ownBadges()) {
      const badge = Object.assign(new Image(), { source: picture, width: BADGE_SIZE, height: BADGE_SIZE });
      this.grpBadges.addChild(badge);
      if (!tapped) continue;
      badge.touchEnabled = true;
      badge.on(TouchEvent.TAP, tapped);
    }
  }

  private showVip(): void {
    const { VipLevel, VipProgress } = lumo.RoleData;
    const level = Config.Vip[VipLevel];
    const next = Config.Vip[VipLevel + 1];
    const total = (next ?? level)?.Total ?? 0;
    this.imgVipTens.visible = VipLevel >= 10;
    this.imgVipTens.source = lumo.IconHelper.getVipIcon(Math.floor(VipLevel / 10));
    this.imgVipOnes.source = lumo.IconHelper.getVipIcon(VipLevel % 10);
    this.lblVipAddition.text =
      text(TEXT.vipAddition) + lumo.NumberUtil.ConvertNumberPrecent((level?.ShopSalesAddition ?? 0) / 10);
    fillBar(this.barVip, next ? VipProgress : total, total);
  }

  // ── Honour ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private showHonor(): void {
    const { RoleData: role, IconHelper } = lumo;
    const now = Config.RoleHonor[role.Honor];
    const next = Config.RoleHonor[role.Honor + 1];
    this.imgHonor.source = IconHelper.getRoleTitle(role.Honor);
    this.lblHonor.text = text(TEXT.honorNames + role.Honor);
    this.lblHonorAddition.text = text(TEXT.honorAddition, percent(now?.ShopSalesAddition));
    for (const { have, limit, bar } of EXPERIENCES) {
      const needed = (next ?? now)?.[limit] ?? 0;
      this[bar].setStyle(role[have] < needed ? lumo.YProgressBar.STY_YELLOW : lumo.YProgressBar.STY_GREEN);
      fillBar(this[bar], role[have], needed);
    }
    fitAlike(EXPERIENCES.map(({ bar }) => this[bar].lb_Text));

    this.imgArrow.visible = this.grpNextHonor.visible = this.grpCost.visible = next !== undefined;
    this.lblTopHonor.visible = !next;
    this.btnUpgrade.whyNot = next ? null : text(TEXT.topHonor);
    if (!next) return;
    this.imgNextHonor.source = IconHelper.getRoleTitle(next.Level);
    this.lblNextHonor.text = text(TEXT.honorNames + next.Level);
    this.lblNextAddition.text = text(TEXT.honorAddition, percent(next.ShopSalesAddition));
    this.lblCost.text = lumo.Utils.currencyForamt(next.NeedPersonalCash);
    this.lblCost.textColor = role.PersonalCash < next.NeedPersonalCash ? colours.unmet : colours.text;
  }

  private askForHonor(): void {
    const { RoleData: role, Utils } = lumo;
    const next = Config.RoleHonor[role.Honor + 1];
    if (!next) return;
    const lacking = EXPERIENCES.find(({ have, limit }) => role[have] < next[limit]);
    if (lacking) return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType[lacking.guide]);
    const price = next.NeedPersonalCash;
    const question = rich(
      TEXT.question,
      markup(Utils.getRichPersonCach()),
      Utils.currencyForamt(price),
      text(TEXT.honorNames + next.Level),
    );
    lumo.UpManager.ask(question, text(TEXT.promote), () => this.callUpRoleHonor(price), text(TEXT.notice));
  }

  private callUpRoleHonor(price: number): void {
    if (!lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_PERSONAL_CASH, price, MoneyEvent.UpRoleHonor)) return;
    RoleGrowth.upgradeHonor().for(this, () => this.onrefresh());
  }
}

const percent = (thousandths = 0): string => `${thousandths / 10}%`;

function fillBar(bar: YProgressBar, value: number, maximum: number): void {
  bar.initView(value, maximum);
  bar.setText(lumo.Utils.currencyForamt(value), lumo.Utils.currencyForamt(maximum));
}
