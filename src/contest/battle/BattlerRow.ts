import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanBattleMember, ClanBattleOpponent } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';

const LEVEL = 312204;

/** A player of either clan, with his head and name. */
export abstract class BattlerRow<
  Battler extends ClanBattleMember | ClanBattleOpponent,
> extends ListItemRenderer<Battler> {
  declare head: RoleHead;
  declare lblName: Label;

  constructor(skin: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', skin);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { head, rid, head_url, hanger_id, nick, level } = this.data;
    this.head.setHeadId(head, rid, head_url, hanger_id);
    this.lblName.text = known`${nick} ${text(LEVEL, level)}`;
    this.show(this.data);
  }

  protected abstract show(battler: Battler): void;
}
