import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanAdmission } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { percent } from '../model/figures.ts';
import type { ClanListRow } from './ClanListPanel.ts';

const TEXT = { name: 311201, addition: 300204 };
const FULL = [300231, 0xfe0000] as const;
const ADMISSIONS: Record<number, readonly [key: number, colour: number] | undefined> = {
  [ClanAdmission.Open]: [300233, 0x209d0f],
  [ClanAdmission.ByApproval]: [300234, 0xe77f3a],
  [ClanAdmission.Closed]: [300232, 0xfe0000],
};

export class ClanListItem extends ListItemRenderer<ClanListRow> {
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblMembers: Label;
  declare lblAddition: Label;
  declare lblAdmission: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanListItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { clan_name, head_id, level, num_people, member_max, verify_type } = this.data.item;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(head_id);
    this.lblName.text = text(TEXT.name, clan_name, level);
    this.lblMembers.text = `${num_people}/${member_max}`;
    this.lblAddition.text = text(TEXT.addition) + percent(lumo.ClanInfo.getMember(level));
    const admission = num_people >= member_max ? FULL : ADMISSIONS[verify_type];
    this.lblAdmission.text = admission ? text(admission[0]) : '';
    if (admission) this.lblAdmission.textColor = admission[1];
  }
}
