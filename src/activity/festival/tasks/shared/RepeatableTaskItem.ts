import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { EventTaskItem } from './EventTaskItem.ts';

const TEXT = { locked: 734212, repeatable: 734213 };

/** A task of the events that also have repeatable ones, which open once the other tasks of their tab are done. */
export abstract class RepeatableTaskItem extends EventTaskItem {
  declare lbl_textCansee: Label;
  declare lbl_textRepeat: Label;

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    const { canSee, finsh_item, total_item } = this.data;
    this.lbl_textCansee.text = text(TEXT.locked, finsh_item, total_item);
    this.lbl_textRepeat.text = text(TEXT.repeatable);
    this.lbl_textCansee.visible = this.lbl_textRepeat.visible = !canSee;
    // In its place stand those words.
    this.bar.visible = canSee;
    if (canSee) return;
    this.getBtn.visible = false;
    this.holdBack(this.lbl_textCansee.text);
  }
}
