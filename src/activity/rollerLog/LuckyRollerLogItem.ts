/*
 * Draws one win of a wheel's log: who won, when, and the prize with its icon. `dataChanged`
 * unpacks the entry for `showWin`; a subclass whose entries have another shape replaces that step
 * and can still use `showTime`.
 */
import type { GResWheelRewardInfo } from '../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

const AMOUNT = 710004;

/** One win in a log. Rows for other entries have a `dataChanged` of their own. */
export class LuckyRollerLogItem<Entry extends { rid: number } = GResWheelRewardInfo> extends ListItemRenderer<Entry> {
  declare RoleCard: Group;
  declare icon: ItemIcon;
  declare NickLabel: Label;
  declare TimeLabel: Label;
  declare Info: Label;
  declare RewardLabel: Label;
  declare lbl_record: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'LuckyRollerLogItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Reads the data at the tap, so a row that was given another entry opens the player it shows
    // now.
    this.tap(this.RoleCard, () => this.data && notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.rid));
  }

  protected override dataChanged(): void {
    // `Entry` promises no more than `rid`, so the other fields may be missing. Of several prizes
    // the first is shown.
    const win = this.data as Partial<GResWheelRewardInfo> | null;
    if (win) this.showWin(win.name ?? null, win.time ?? 0, win.items?.[0]);
  }

  protected showWin(nick: string | null, time: number, prize: { item_id: number; number: number } | undefined): void {
    this.NickLabel.text = nick ?? '';
    this.showTime(time);
    // Set both ways, because the row may have shown a prize before.
    this.icon.visible = !!prize;
    if (prize) this.icon.setItemId(prize.item_id);
    this.RewardLabel.text = prize ? text(AMOUNT, lumo.IconHelper.getItemName(prize.item_id), prize.number) : '';
  }

  protected showTime(seconds: number): void {
    this.TimeLabel.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm', seconds);
  }
}
