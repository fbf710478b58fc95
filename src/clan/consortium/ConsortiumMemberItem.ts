/*
 * Fills one row of the member list from the record that the list hands over. dataChanged() copies
 * head, name with level, donated gold and market wealth into the controls, and marks the president
 * by the flag that ListedMember adds to the plain member.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { ConsortiumMember } from './records.ts';

const LEVEL = 330101;

export interface ListedMember extends ConsortiumMember {
  /** The president. */
  is_head: boolean;
}

/** One member. */
export class ConsortiumMemberItem extends ListItemRenderer<ListedMember> {
  /**
   * `declare` creates no field at run time, so these lines overwrite nothing that is put under the
   * same names while super() runs.
   */
  declare head: RoleHead;
  declare lblName: Label;
  declare lblDonated: Label;
  declare lblWealth: Label;
  declare presidentMark: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Consortium', 'ConsortiumMemItemSkin');
  }

  protected override dataChanged(): void {
    const member = this.data;
    if (!member) return;
    this.head.role = member;
    this.presidentMark.visible = member.is_head;
    // Of a company without a level the server knows nothing more.
    const ifKnown = (words: string): string => (member.level ? words : '');
    // A level of 0 leaves all three labels empty, while the head and the mark above are still set.
    this.lblName.text = ifKnown(known`${member.nick} ${text(LEVEL, member.level)}`);
    this.lblDonated.text = ifKnown(lumo.Utils.ConvertNumberCommon(member.gold_donate));
    this.lblWealth.text = ifKnown(lumo.Utils.ConvertNumberCommon(member.market_wealth));
  }
}
