/*
 * Draws one applicant for the clan: who he is, when he was last seen, his wealth and income, and
 * whether he is ticked. It only reads the record; is_select is changed elsewhere and shows when
 * dataChanged runs again.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { figure, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { colours } from '../../ui/skins/look.ts';
import type { Applicant } from './ClanMemberVerifyView.ts';

const TEXT = { level: 303003, online: 303010, today: 303011, daysAgo: 303012 };
const HOURS_A_DAY = 24;

export class ClanVerifyItem extends ListItemRenderer<Applicant> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblSeen: Label;
  declare lblWealth: Label;
  declare lblIncome: Label;
  declare imgCheck: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clanMember', 'ClanVerifyItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, company_level, company_wealth, yes_income, online, offline_time, is_select } = this.data;
    // Whole days only: 50 hours give 2, while 23 give 0, which counts as today below.
    const days = Math.floor(offline_time / HOURS_A_DAY);
    this.head.role = this.data;
    this.lblName.text = `${text(TEXT.level, company_level)} ${nick ?? ''}`;
    // Being online goes before the hours, so an old offline_time does not matter then. Zero days
    // is falsy and falls through to today.
    this.lblSeen.text = online === 1 ? text(TEXT.online) : days ? text(TEXT.daysAgo, days) : text(TEXT.today);
    this.lblSeen.textColor = online === 1 ? colours.met : colours.soft;
    this.lblWealth.text = figure(company_wealth);
    this.lblIncome.text = figure(yes_income);
    this.imgCheck.source = is_select ? 'FCommon_CheckOn_png' : 'FCommon_CheckOff_png';
  }
}
