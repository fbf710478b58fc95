import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CCImage } from '../../../ui/controls/CCImage.ts';

const TEXT = { level: 201, clan: 714405, noClan: 292265 };

export interface FoundCompany {
  head: number;
  rid: number;
  head_url: number;
  company_name: string | null;
  company_level: number;
  clan_name: string | null;
}

/** A company among those found for a team. */
export class CrossWarSearchItem extends ListItemRenderer<FoundCompany> {
  declare ItemBg: DisplayObject;
  declare HeadIcon: CCImage;
  declare Name: Label;
  declare ClanName: Label;
  declare ClanLable: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarSearchItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The chosen row stands out over its neighbours, which therefore lie behind it.
    this.parent?.setChildIndex(this, 0);
  }

  setBgVisible(visible: boolean): void {
    this.ItemBg.visible = visible;
  }

  protected override selectionChanged(): void {
    this.setBgVisible(this.selected);
  }

  protected override dataChanged(): void {
    const company = this.data;
    if (!company) return;
    lumo.IconHelper.loadRoleHeadImage(this.HeadIcon, company.head, company.rid, company.head_url);
    this.Name.text = known`${company.company_name} ${text(TEXT.level, company.company_level)}`;
    this.ClanName.text = text(TEXT.clan);
    this.ClanLable.text = company.clan_name || text(TEXT.noClan);
  }
}
