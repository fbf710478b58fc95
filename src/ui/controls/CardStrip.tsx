import { whereabouts } from '../../core/whereabouts.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { fill } from '../skins/look.ts';

/** Cards side by side, with an arrow on each side on which there are more. A tap on an arrow turns a page. */
export class CardStrip<T = unknown> extends Component {
  declare scroller: Scroller;
  declare list: List;
  declare leftArrow: Image;
  declare rightArrow: Image;

  /** The left arrow shows once the strip has been scrolled this far. */
  leftArrowFrom = 100;

  constructor() {
    super();
    this.takeUsualSkin();
    this.scroller.on(Scroller.CHANGE, this.showArrows, this);
    this.leftArrow.on(TouchEvent.TAP, () => this.turnPage(-1));
    this.rightArrow.on(TouchEvent.TAP, () => this.turnPage(1));
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  set rowClass(rowClass: (new () => ItemRenderer<T>) | null) {
    this.list.rowClass = rowClass;
  }

  set cardSpacing(gap: number) {
    this.list.gap = gap;
  }

  /** Lifts the arrows above the middle, where they would cover the cards' names. */
  set arrowLift(lift: number) {
    this.leftArrow.verticalCenter = this.rightArrow.verticalCenter = -lift;
  }

  /** The strip stays scrolled to where it is. */
  set items(items: readonly T[]) {
    this.list.dataSource = items;
    this.validateNow();
    this.showArrows();
  }

  onItemTap(listener: (item: T, index: number) => void): void {
    this.list.on(List.ITEM_TAP, ({ item, itemIndex }) => listener(item as T, itemIndex));
  }

  /** Brings a card to the left edge, as far as the strip can go. */
  scrollToItem(index: number): void {
    this.validateNow();
    this.scrollTo(this.list.startOf(index));
  }

  /** By whole cards, so that none is left cut at the edge. */
  private turnPage(direction: 1 | -1): void {
    const pitch = this.list.startOf(1) || this.width;
    const page = Math.max(1, Math.floor((this.width + this.list.gap) / pitch));
    this.scrollTo((Math.round(this.scroller.scrollX / pitch) + direction * page) * pitch);
  }

  scrollTo(x: number): void {
    if (whereabouts.isRenewing) return;
    this.scroller.stopRolling();
    this.scroller.scrollX = Math.max(0, Math.min(x, this.scroller.maxScrollX));
    this.showArrows();
  }

  private showArrows(): void {
    const { scrollX, maxScrollX } = this.scroller;
    this.leftArrow.visible = scrollX >= this.leftArrowFrom;
    this.rightArrow.visible = scrollX < maxScrollX - 1;
  }

  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    this.showArrows();
  }

  protected override measureWidth(): number {
    return 0;
  }
}

const arrow = { width: 48, height: 48, verticalCenter: 0, touchEnabled: true, visible: false };

const look = skin<CardStrip>(({ Group, Scroller, List, Image }) => (
  <Group>
    <Scroller part="scroller" {...fill} verticalPolicy="off">
      <List part="list" layout="row" gap={10} />
    </Scroller>
    <Image part="leftArrow" source="FMainUI_LeftArrow_png" left={-14} {...arrow} />
    <Image part="rightArrow" source="FMainUI_RightArrow_png" right={-14} {...arrow} />
  </Group>
));
