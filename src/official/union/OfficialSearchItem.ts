import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { OfficialSearchRole } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { clanPositionName, GAME_MASTER_HEAD } from '../people.ts';

/** `index` is that of the kind of search: 0 by name, 1 by clan. */
export type FoundCompany = OfficialSearchRole & { index: number };

const BY_NAME = { level: 741553, clan: 741554, noClan: 741513 };
const BY_CLAN = { level: 741563, position: 741564 };

export class OfficialSearchItem extends ListItemRenderer<FoundCompany> {
  declare m_pHead: RoleHead;
  declare Lbl_Name: Label;
  declare Lbl_Level: Label;
  declare Lbl_ClanText: Label;
  declare Lbl_Clan: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('HeadhuntingCenter', 'CompanySurveyItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { gm, head_id, name, level, clan_name, position, index } = this.data;
    if (gm === 1) this.m_pHead.setHeadwithHanger(GAME_MASTER_HEAD);
    else this.m_pHead.role = { ...this.data, head: head_id };
    this.Lbl_Name.text = name;
    this.Lbl_Level.text = text(index ? BY_CLAN.level : BY_NAME.level, level);
    this.Lbl_ClanText.text = text(index ? BY_CLAN.position : clan_name ? BY_NAME.clan : BY_NAME.noClan);
    this.Lbl_Clan.text = index ? clanPositionName(position) : (clan_name ?? '');
  }
}
