import type { NSActivityType } from '../../core/shared/activityTypes.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { Prize } from './PlacePrizes.ts';

/** From one kind of page to the next. */
const STEP = 10;
const YEAR = 365 * 86400;
const TEXT = { title: 722208, about: 722209, left: 722291 };

export interface NSRow extends Prize {
  /** It is done. */
  state: boolean;
  /** What is to be reached. */
  itemData: { value?: number; type?: number };
  itemType: NSActivityType;
  subType: number;
}

/** Nobody waits for an end that is years away. */
export const timeLeft = (seconds: number): string =>
  seconds > YEAR ? '' : text(TEXT.left) + lumo.TimeUtil.FormatTime2(Math.max(0, seconds));

/** A page in the hub of a young server: its picture with what it is about, and what can be won. */
export abstract class NSActivityBase extends BasePanel {
  declare itemList: ListBox<NSRow>;
  declare label_time: Label;
  declare img_bg: Image;
  /** Under a climb from goal to goal. */
  declare space: Image;
  declare label_title: Label;
  declare label_content: Rich;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/NSActivityBase');
  }

  protected abstract get type(): NSActivityType;
  protected abstract get rowClass(): new () => ItemRenderer<NSRow>;
  protected abstract getRewards(): NSRow[];

  /** In seconds; below 0 there is nothing to say. */
  protected getDiffTimes(): number {
    return -1;
  }

  override onCreate(): void {
    super.onCreate();
    this.itemList.rowClass = this.rowClass;
    this.img_bg.source = `FNS_ActivtyBg_${this.type}_png`;
    this.label_title.text = text(TEXT.title + STEP * this.type);
    this.label_content.text = text(TEXT.about + STEP * this.type);
    lumo.ActivityReItem.explainIn(this, this.itemList);
    this.every(1000, this.showTime);
    this.onrefresh();
  }

  private showTime(): void {
    const left = this.getDiffTimes();
    this.label_time.visible = left >= 0;
    this.label_time.text = timeLeft(left);
  }

  override onrefresh(): void {
    this.showTime();
    this.itemList.items = this.getRewards().sort((a, b) => Number(a.state) - Number(b.state));
  }
}
