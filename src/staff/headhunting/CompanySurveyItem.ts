import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SearchedCompany } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';

const TEXT = { level: 201, clan: 292256, noClan: 292265, poachedToday: 292271 };

/** A company that a search has found. Its names are plain text. */
export class CompanySurveyItem extends ListItemRenderer<SearchedCompany> {
  declare m_pHead: RoleHead;
  declare Lbl_Name: Label;
  declare Lbl_Level: Label;
  declare Lbl_ClanText: Label;
  declare Lbl_Clan: Label;
  /** Hidden until it is filled. */
  declare Group_Poach: Group;
  declare Lbl_PoachText: Label;
  declare Lbl_Poach: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('HeadhuntingCenter', 'CompanySurveyItemSkin');
  }

  protected override dataChanged(): void {
    const company = this.data;
    if (!company) return;
    this.m_pHead.role = company;
    this.Lbl_Name.text = company.company_name;
    this.Lbl_Level.text = text(TEXT.level, company.company_level);
    this.Lbl_ClanText.text = text(TEXT.clan);
    this.Lbl_Clan.text = company.clan_name || text(TEXT.noClan);
    this.showPoachToday(company);
  }

  protected showPoachToday({ poach_today_for_all }: SearchedCompany): void {
    this.Group_Poach.visible = true;
    this.Lbl_PoachText.text = text(TEXT.poachedToday);
    this.Lbl_Poach.text = String(poach_today_for_all);
  }
}
