/*
 * Shows the player's title as a place on a row of towers, with the condition for the next title
 * and its gain, and buys that title with personal cash. Each refresh rebuilds the lines and moves
 * the pictures according to the member level. An upgrade passes three checks, then changes title
 * and cash through one helper that can also take the change back. The towers' sizes and order come
 * from the skin, so the two have to be changed together.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { percent } from '../model/figures.ts';
import { addLine } from './addLine.ts';

const TEXT = {
  companyLevel: 320605,
  noCondition: 320606,
  topTitle: 320608,
  nextTitle: 320609,
  addition: 320610,
  rise: 300621,
  atTheTop: 300729,
  companyTooSmall: 320682,
};
const DRAWINGS_TAB = 1;

/** Raises the player's own title in the clan, for personal cash. */
export class HeadUpgradeView extends BasePanel {
  declare imgTitle: Image;
  declare lblTitle: Label;
  /** A tower for each title, with its rosette. */
  declare grpLadder: Group;
  /** Looks out of his title's tower. */
  declare imgPlayer: Image;
  declare grpConditions: Group;
  declare lblEffects: Label;
  declare grpEffects: Group;
  declare lblPersonalCash: Label;
  declare btnUpgrade: ComButton;

  constructor() {
    super();
    this.initApp('ClanFunction/UpgradeHeadSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnUpgrade, this.upgrade);
    this.hear(lumo.MenuCommand.UPDATEINFO, this.onrefresh);
    this.imgPlayer.source = lumo.IconHelper.getRoleBodyImg(lumo.RoleData.Head);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { ClanInfo, IconHelper, RoleData } = lumo;
    const level = ClanInfo.MemberLevel;
    const next = Config.ClanHonorLevel[level + 1];
    // Ten in the table stand for one in the text: 25 becomes 2.5. A level without a row counts as
    // 0.
    const addition = (Config.ClanHonorLevel[level]?.Addition ?? 0) / 10;
    // At the top there is no next row; comparing with undefined gives false, so the button turns
    // grey by the same test.
    const isBigEnough = RoleData.CompanyLevel >= next?.UpgardeCompanyLevel;
    // A player whose level is still 0 gets the picture of title 1.
    this.imgTitle.source = IconHelper.getClanTitle(level || 1);
    this.lblTitle.text = ClanInfo.getHeaderName(level);
    this.showTowers(level);
    this.lblPersonalCash.text = figure(RoleData.PersonalCash);
    this.btnUpgrade.price = { money: MoneyTypeConfig.MTC_PERSONAL_CASH, amount: next?.UpgradePersonalCash ?? 0 };
    this.btnUpgrade.enabled = Boolean(next);
    this.btnUpgrade.gray = !isBigEnough;
    this.grpConditions.removeChildren();
    this.grpEffects.removeChildren();

    const present = rich(TEXT.addition, percent(addition));
    if (!next) {
      this.lblEffects.text = text(TEXT.topTitle);
      addLine(this.grpConditions, rich(TEXT.noCondition)).setIconVisible(false);
      addLine(this.grpEffects, present);
      return;
    }
    // The line becomes a link just when the condition is not met, and the tap below is added in
    // the same case. Since each refresh makes a new line, the tap has to be added anew.
    const condition = addLine(this.grpConditions, rich(TEXT.companyLevel, next.UpgardeCompanyLevel), isBigEnough, true);
    if (!isBigEnough)
      this.tap(condition.m_pReachLbl, () => notify(lumo.ClanCommand.ClanGoldDonationView, DRAWINGS_TAB));
    addLine(this.grpEffects, rich(TEXT.nextTitle, ClanInfo.getHeaderName(level + 1)));
    // With an addition of 25 now and 40 next, it tells 2.5 and a rise of 4 - 2.5 = 1.5.
    addLine(this.grpEffects, present + rich(TEXT.rise, percent(next.Addition / 10 - addition)));
  }

  /**
   * Tower n belongs to title n + 1. At level 3, towers 0 to 2 count as won and rosette 2 is
   * hidden, because the large title picture takes its place.
   */
  private showTowers(level: number): void {
    const towers = this.grpLadder.children as Group[];
    towers.forEach((tower, n) => {
      // Relies on the order in the skin: the stone first, the rosette second.
      const [stone, rosette] = tower.children;
      (stone as Image).source = `FClanTitles_Tower${n < level ? 'Won' : ''}_png`;
      rosette.visible = n !== level - 1;
      rosette.alpha = n < level ? 1 : 0.6;
    });
    // Level 0 would give index -1; the first tower stands in for it.
    const own = towers[Math.max(0, level - 1)];
    // The towers stand on the ground, so the top is what their height leaves over. In the skin's
    // 404, the third tower is 140 high and its top lies at 264.
    const [middle, top] = [own.x + own.width / 2, this.grpLadder.height - own.height];
    // The last 24 of the player's height reach below the tower's top: 264 - 152 + 24 = 136. The
    // towers are drawn later and cover that strip.
    Object.assign(this.imgPlayer, { x: middle - this.imgPlayer.width / 2, y: top - this.imgPlayer.height + 24 });
    const lowest = this.grpLadder.height - this.imgTitle.height;
    // Keeps the picture above the ground. For the first tower, top + 10 is 322, but a picture 108
    // high may start no lower than 296.
    Object.assign(this.imgTitle, { x: middle - this.imgTitle.width / 2, y: Math.min(top + 10, lowest) });
  }

  private upgrade(): void {
    const { ClanInfo, MessageTip, RoleData } = lumo;
    const before = ClanInfo.MemberLevel;
    const next = Config.ClanHonorLevel[before + 1];
    if (!next) return MessageTip.AddMessageError2Tag(TEXT.atTheTop);
    if (RoleData.CompanyLevel < next.UpgardeCompanyLevel) return MessageTip.AddMessageError2Tag(TEXT.companyTooSmall);
    const price = next.UpgradePersonalCash;
    if (RoleData.PersonalCash < price) return void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.PersonalCash);

    // The answer may come after the view has closed: the data must change all the same, but the
    // drawing is left out.
    const hold = (title: number, spent: number): void => {
      ClanInfo.MemberLevel = title;
      RoleData.PersonalCash -= spent;
      if (!this.m_bIsClose) this.onrefresh();
    };
    request(
      ConfigProto.GReqClanUpgradeTitle,
      {},
      {
        // Hands back its own undo. A negative price returns the cash: after 500 was taken, taking
        // -500 restores it.
        change() {
          hold(before + 1, price);
          return () => hold(before, -price);
        },
        answered() {
          // Clan information that was asked for earlier may have brought the old title back.
          ClanInfo.MemberLevel = before + 1;
          lumo.MainTaskModule.CurrCheckKeyType('clanTitle');
          lumo.EffectManager.startupEffect(IEffectType.UpgradeClanTitle, { new_clan_title: ClanInfo.MemberLevel });
        },
        // Asks again for both things that `hold` changes, title and cash.
        reads: () => [lumo.ClanMudule.SendClanInfo(), lumo.RoleModule.GReqPersonalCash()],
      },
    );
  }
}
