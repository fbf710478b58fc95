/*
 * Fills a row from one activity record: its icon, title and dates. The button is wired once, when
 * the children exist, and a tap reads the record that the row holds at that moment, so a row that
 * is given another record needs no new handler.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';

const GO = 745507;

/** An activity that runs beside the doubled gold. */
export class GoldDoubleItem extends ListItemRenderer<GResActivity> {
  declare img_icon: Image;
  declare lbl_name: Label;
  declare lbl_time: Label;
  declare btn_go: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'GoldDouble/GoldDoubleItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btn_go.text = text(GO);
    this.tap(this.btn_go, this.jump);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, start_date, end_date } = this.data;
    this.img_icon.source = `FActivity_Icon${type}_png`;
    // A type without a view leaves the name blank instead of failing.
    this.lbl_name.text = lumo.ActivityData.views()[type]?.title ?? '';
    this.lbl_time.text = lumo.Utils.dateSpan('yyyy.MM.dd', start_date, end_date).join(' - ');
  }

  /** On a young server some of them have their tab in its own hub. */
  private jump(): void {
    const { ActivityCommand, LanternAndLoverData } = lumo;
    const type = this.data!.type;
    // The same `type` goes out either way; only the hub that is told differs. Whatever is not open
    // in the festival hub goes to the activity centre.
    if (LanternAndLoverData.checkActivityIsOpen(type)) notify(ActivityCommand.LanternAndLoverPanel_JumpToView, type);
    else notify(ActivityCommand.NSActivityCenter_JumpToView, type);
  }
}
