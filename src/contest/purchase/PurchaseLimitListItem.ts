import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { inRed } from './wording.ts';
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import type { ClanListing } from '../../net/messages.ts';

const [MEMBERS, NAME, PRESIDENT] = [300205, 311201, 350175];

export interface LimitRow extends Omit<ClanListing, 'list'> {
  /** Its place in the list, from 1. */
  rank_num: number;
  /** A search tells none. */
  skill_list?: ClanListing['list'];
}

function capacityOf({ level, skill_list }: LimitRow): number {
  const skill = skill_list?.find(({ type }) => type === ClanSkillType.MemberManage);
  const added = skill && lumo.ConfigClanSkill.GetConfigByKey(skill.type, skill.skill_level)?.MemberNumAdd;
  return (Config.ClanLevel[level]?.MemberNumber ?? 0) + (added ?? 0);
}

/** A clan that could be restricted. */
export class PurchaseLimitListItem extends ListItemRenderer<LimitRow> {
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblPresident: Rich;
  declare lblMembers: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Purchase', 'PurchaseLimitListItemSkin');
  }

  protected override dataChanged(): void {
    const clan = this.data;
    if (!clan) return;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan.head_id);
    this.lblName.text = text(NAME, clan.clan_name ?? '', clan.level);
    this.lblPresident.text = rich(PRESIDENT, inRed(clan.nick ?? ''));
    this.lblMembers.text = `${rich(MEMBERS)}${inRed(`${clan.num_people}/${capacityOf(clan)}`)}`;
  }
}
