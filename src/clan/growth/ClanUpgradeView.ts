/*
 * Shows how the clan stands and what its next level would bring, and raises it by that level.
 * Everything is drawn from the shared clan object and the level table, again after each of two
 * refresh events. An upgrade is checked against the held figures, asks for fresh clan information,
 * and then sends its own request. Success changes level and cash locally and announces it, which
 * brings the view back to its drawing.
 */
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting, request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { percent, placesAt } from '../model/figures.ts';
import { addLine } from './addLine.ts';

const TEXT = {
  level: 330301,
  founded: 300606,
  additions: 300608,
  ofPosts: [320508, 320509, 320510],
  ofMembers: 320511,
  places: 300613,
  directors: 320513,
  rise: 300621,
  topLevel: 300641,
  tooPoor: 711151,
  title: 711001,
  go: 711002,
  upgraded: 291408,
};
/**
 * Caption, column of the level table, picture. The column is read from the present and the next
 * row and subtracted, so it has to hold a number in both.
 */
const RISING = [
  [320515, 'SilverNum', 'FCommon_Silver_png'],
  [300683, 'GroupNumber', 'FClan_Buying_png'],
  [320517, 'DailyIncomeLimit', 'FClan_GoldDonate_png'],
  [320518, 'MaintenanceCost', 'FMainUI_ClanCash_png'],
] as const;
const CASH_TAB = 0;

/** Raises the clan a level, out of its own cash. */
export class ClanUpgradeView extends BasePanel {
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblFounded: Label;
  declare lblCash: Label;
  declare lblMembers: Label;
  declare lblUpkeep: Label;
  declare grpNext: Group;
  declare grpEffects: Group;
  declare grpTopLevel: Group;
  declare btnUpgrade: ComButton;

  constructor() {
    super();
    this.initApp('ClanFunction/UpgradeClanSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ClanCommand.refresh_ClanUpgradeView, () => this.onrefresh());
    // Others donate, or were quicker to raise it.
    this.hear(lumo.ClanCommand.refresh_ClanMainView, () => this.onrefresh());
    this.tap(this.btnUpgrade, this.upgrade);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { ClanInfo: clan, ClanUtil, Utils } = lumo;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan.ClanHead);
    this.lblName.text = clan.ClanName;
    this.lblLevel.text = text(TEXT.level, '', clan.ClanLevel);
    this.lblFounded.text = text(TEXT.founded, Utils.formatCreateTime(clan.CreateTime));
    this.lblCash.text = figure(clan.CashStorage);
    this.lblMembers.text = `${clan.Count}/${placesAt(clan.ClanLevel, clan.ClanSkill)}`;
    this.lblUpkeep.text = figure(clan.ConfigClanDetail?.MaintenanceCost ?? 0);

    // At level 5 these are rows 5 and 6. A missing next row marks the top level, and that one test
    // decides the panels, the grey button and its price.
    const [now, next] = [0, 1].map((ahead) => ClanUtil.getClanLevelConfig(clan.ClanLevel + ahead));
    this.grpNext.visible = Boolean(next);
    this.grpTopLevel.visible = !next;
    this.btnUpgrade.gray = !next;
    this.btnUpgrade.price = next
      ? { icon: 'FMainUI_ClanCash_png', amount: next.UpgradeClanCash, have: clan.CashStorage }
      : null;
    const effects = this.grpEffects;
    // Without this, each refresh would add another set of lines. It stands before the early return
    // so that nothing old remains at the top level.
    effects.removeChildren();
    if (!now || !next) return;
    const share = (key: number, post: number): string => rich(key, percent(clan.additionOf(post, next)));
    // Index 0 to 2 becomes post 1 to 3, so the order of `ofPosts` has to follow the post numbers.
    // The shares told are those of the next level, not the difference from now.
    addLine(effects, rich(TEXT.additions) + TEXT.ofPosts.map((key, n) => share(key, n + 1)).join('')).setPicture(
      'FCommon_PreIncome_png',
    );
    // It goes on with the line above: indented like it, with no point of its own.
    addLine(effects, share(TEXT.ofMembers, ClanPosition.Member)).m_pIcon.visible = false;
    addLine(effects, rich(TEXT.places) + rich(TEXT.directors, next.DirectorNumber)).setPicture('FClan_Members_png');
    for (const [key, column, picture] of RISING) {
      // With 300 now and 450 next, the line reads 300 and a rise of 150. A difference of 0 leaves
      // the rise out.
      const rise = next[column] - now[column];
      const line = rich(key) + figure(now[column]) + (rise ? rich(TEXT.rise, figure(rise)) : '');
      addLine(effects, line).setPicture(picture);
    }
  }

  /**
   * Ends silently for those below director, and while an earlier upgrade is unanswered, so that a
   * second tap sends nothing.
   */
  private upgrade(): void {
    const { ClanInfo, ClanMudule, UpManager } = lumo;
    if (!ClanInfo.isDirectorUp() || isWaiting(ConfigProto.GReqClanUpgrade)) return;
    const next = Config.ClanLevel[ClanInfo.ClanLevel + 1];
    // Checks the top level itself and does not rely on the button being grey.
    if (!next) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.topLevel);
    if (next.UpgradeClanCash > ClanInfo.CashStorage) {
      const donate = () => notify(lumo.ClanCommand.ClanGoldDonationView, CASH_TAB);
      return UpManager.offer(text(TEXT.tooPoor), text(TEXT.go), donate, text(TEXT.title));
    }
    // Answered first, so that the price is taken from the cash as it is by now.
    ClanMudule.ShowInfoClan();
    request(
      ConfigProto.GReqClanUpgrade,
      {},
      {
        answered: () => {
          // The level goes up before the row is read: from 4 it becomes 5, and row 5 holds the
          // price. With the increment behind, the price of the level already reached would be
          // deducted.
          ClanInfo.CashStorage -= Config.ClanLevel[++ClanInfo.ClanLevel]?.UpgradeClanCash ?? 0;
          ClanMudule.SetConfigClanDetail();
          // Sent after level and cash have changed, since the redraw it sets off reads both.
          notify(lumo.ClanCommand.refresh_ClanUpgradeView);
          lumo.EffectManager.showCommonTextEffect(text(TEXT.upgraded));
        },
        reads: () => ClanMudule.SendClanInfo(),
      },
    );
  }
}
