import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Choice, List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Pager, type LoadPage } from './Pager.ts';

/** What a list takes of a popup that is as high as its content. */
const USUAL_HEIGHT = 480;

/** A scrolling list that takes the room that is left, and can fetch its items page by page. */
export abstract class PagedList<T = unknown> extends Component {
  declare scroller: Scroller;
  declare list: List;
  /** Tells of a page that is on its way, or did not come. */
  declare status: Group;
  declare statusLine: Label;

  /** Its rows are always few, or stand in a picture: on a high screen the page needs no more room for them. */
  isShort = false;
  /** How far the list goes on before the first row that it leads to. */
  private passed = 0;
  /** Room below the last row: for that, and for what lies under the edge. */
  private spare = 0;
  private beyond = 0;

  protected readonly pager = new Pager<T>(() => this.invalidateProperties());

  constructor() {
    super();
    this.takeUsualSkin();
    this.grow = true;
    this.list.rowClass = ListItemRenderer;
    this.scroller.on(Scroller.CHANGE, this.fetchAtEnd, this);
    // After a failure only a deed of the player asks again, not every frame of a bounce.
    this.scroller.on(Scroller.CHANGE_END, () => this.isAtEnd && this.pager.next());
    this.status.on(TouchEvent.TAP, () => this.pager.next());
  }

  protected abstract override usualSkin(): AnySkin;

  get items(): readonly T[] {
    return (this.list.dataSource?.source ?? []) as readonly T[];
  }

  /** The list stays scrolled to where it is. */
  set items(items: readonly T[] | null) {
    this.pager.stop();
    this.list.dataSource = items && new Collection(items);
  }

  /** Starts from the first page, as after a change of filter; further ones follow when the end comes into view. */
  pages(load: LoadPage<T>): void {
    this.list.dataSource = this.pager.items;
    this.pager.start(load);
    this.scroller.scrollY = 0;
  }

  /** One item is chosen at a time, and stays so. */
  set choice(choice: Choice<T>) {
    this.list.choice = choice;
  }

  get chosen(): T | null {
    return this.list.selectedItem as T | null;
  }

  /** Null begins anew, as for a list about something else. */
  set chosen(item: T | null) {
    this.list.selectedItem = item;
  }

  onItemTap(listener: (item: T, index: number, row: ItemRenderer) => void): void {
    this.list.on(List.ITEM_TAP, ({ item, itemIndex, row }) => listener(item as T, itemIndex, row));
  }

  /** Brings an item to the top, as far as the list can go. */
  scrollToItem(index: number): void {
    if (whereabouts.isRenewing) return;
    this.validateNow();
    this.scroller.scrollY = Math.min(this.list.startOf(index), this.scroller.maxScrollY);
  }

  set rowClass(rowClass: (new () => ItemRenderer<T>) | null) {
    this.list.rowClass = rowClass;
  }

  /** For rows that only show their data, and need no class. */
  set rowSkin(rowSkin: AnySkin | null) {
    this.list.rowSkin = rowSkin;
  }

  set rowSpacing(gap: number) {
    this.list.gap = gap;
  }

  /** Tiles, so many in a line, in place of rows. */
  set tiles(columns: number) {
    this.list.setLayout({ layout: 'tile', columns, horizontalAlign: 'center' });
  }

  /**
   * So many items are also shown above the box, which begins with the next. Where only a few follow, the page ends below
   * them as below a short list.
   */
  set leadIn(count: number) {
    this.validateNow();
    this.passed = count && this.list.startOf(count);
    this.makeRoom(this.height);
    this.invalidateBox();
  }

  private makeRoom(height: number): void {
    this.spare = this.passed && Math.max(0, Math.round(height - this.filled));
    this.leaveRoom();
  }

  protected override applyBox(width: number, height: number): void {
    if (this.passed) this.makeRoom(height);
    super.applyBox(width, height);
  }

  /** Where its own rows begin, below those that are shown above the box. */
  get start(): number {
    return this.passed;
  }

  /** How much of its height the rows take. */
  protected get filled(): number {
    return this.list.height - this.list.layoutSettings.paddingBottom - this.passed;
  }

  /** The rows are seen so far below its edge. */
  protected reach(beyond: number): void {
    if (beyond === this.beyond) return;
    this.beyond = beyond;
    this.scroller.bottom = -beyond;
    this.leaveRoom();
  }

  private leaveRoom(): void {
    this.list.setLayout({ paddingBottom: this.spare + this.beyond });
  }

  private get isAtEnd(): boolean {
    return this.scroller.scrollY >= this.scroller.maxScrollY - 1;
  }

  private fetchAtEnd(): void {
    if (this.stage && this.pager.state === 'ready' && this.isAtEnd) this.pager.next();
  }

  // Views may fill the inner list by hand; its size tells of every change.
  override childResized(): void {
    super.childResized();
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const { state } = this.pager;
    const { length } = this.items;
    this.status.visible = state === 'loading' || (state === 'failed' && length > 0);
    if (this.status.visible) this.statusLine.text = text(state === 'failed' ? 'listFailed' : 'listLoading');
    this.status.verticalCenter = length ? null : 0;
    // A page that does not fill the box leaves nothing to scroll.
    if (state === 'ready') clock.callLater(this.fetchAtEnd, this);
  }

  protected override measureWidth(): number {
    return 0;
  }

  protected override measureHeight(): number {
    return USUAL_HEIGHT;
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.pager.stop();
  }
}
