import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { BlockShopItemRenderer } from './BlockShopItemRenderer.ts';
import type { Offer } from './catalogue.ts';

export const BUILDING_CELL = { width: 134, height: 156 } as const;
const COLUMNS = 5;
const PAGE = 2 * COLUMNS;
/** So few fill the shelf with one large row. */
const [FEW, LARGE] = [3, 1.75];
/** A finger that has gone so far turns the page; so near its end the list counts as there. */
const SWIPE = 20;

/**
 * Pages of two rows, in the order in which the list fills them: column by column, with null for an empty place. With
 * `evenly`, a last page of less than one row is shared between both.
 */
function shelve<Item>(items: readonly Item[], evenly: boolean): (Item | null)[] {
  const places: (Item | null)[] = [];
  for (let first = 0; first < items.length; first += PAGE) {
    const page = items.slice(first, first + PAGE);
    const above = evenly && page.length < COLUMNS ? Math.ceil(page.length / 2) : COLUMNS;
    const [top, bottom] = [page.slice(0, above), page.slice(above)];
    for (let column = 0; column < COLUMNS; column++) places.push(top[column] ?? null, bottom[column] ?? null);
  }
  return places;
}

/** The editor's list of buildings, which is turned page by page. */
export class BuildingShelf extends CComponent {
  declare scroller: Scroller;
  declare list: List;
  declare lblEmpty: Label;
  declare imgLeft: Image;
  declare imgRight: Image;

  page = 0;
  onChoose: (offer: Offer) => void = () => {};
  onPage: (page: number) => void = () => {};
  private places: (Offer | null)[] = [];
  /** Where the list lay when the finger came down. */
  private touchedAt: number | null = null;
  /** The scroller ends its own tweens whenever it is moved, so turning runs on this. */
  private readonly turning = {};

  protected override usualSkin(): AnySkin {
    return lumo.BuildingShelfSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const stage = this.stage!;
    this.tap(this.imgLeft, () => this.setCurrIndex(this.page - 1), { spring: true });
    this.tap(this.imgRight, () => this.setCurrIndex(this.page + 1), { spring: true });
    // Which building is chosen is for the editor to say.
    this.listen(this.list, List.CHANGING, (event) => event.preventDefault());
    this.listen(this.list, List.ITEM_TAP, ({ item }) => item && this.onChoose(item as Offer));
    this.listen(this.scroller, Scroller.CHANGE, this.showArrows);
    this.listen(this.scroller, Scroller.CHANGE_END, () =>
      this.setCurrIndex(Math.round(this.scroller.scrollX / this.scroller.width)),
    );
    this.listen(this.scroller, TouchEvent.BEGIN, this.onTouch);
    for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE]) {
      stage.on(type, this.onRelease, this, true);
      this.atEnd(() => stage.off(type, this.onRelease, this, true));
    }
  }

  get pageCount(): number {
    return this.places.length / PAGE;
  }

  get offers(): Offer[] {
    return this.places.filter((offer) => offer !== null);
  }

  get rows(): BlockShopItemRenderer[] {
    return this.list.visibleRows as BlockShopItemRenderer[];
  }

  show(offers: readonly Offer[], page: number, evenly: boolean): void {
    this.places = shelve(offers, evenly);
    this.list.selectedIndex = -1;
    this.list.dataSource = this.places;
    this.lblEmpty.visible = !offers.length;
    this.fitCells(offers.length);
    this.validateNow();
    this.setCurrIndex(page < this.pageCount ? page : 0, false);
    this.showArrows();
  }

  private fitCells(count: number): void {
    const { scroller } = this;
    const isLarge = count > 0 && count <= FEW;
    const scale = isLarge ? LARGE : 1;
    const columns = isLarge ? count : COLUMNS;
    scroller.scaleX = scroller.scaleY = scale;
    scroller.width = columns * BUILDING_CELL.width;
    scroller.height = (isLarge ? 1 : 2) * BUILDING_CELL.height;
    scroller.x = (this.width - scroller.width * scale) / 2;
    scroller.y = (this.height - scroller.height * scale) / 2;
  }

  /** Marks the building of that type as the chosen one; 0 for none. */
  select(type: number): void {
    this.list.selectedIndex = this.indexOf(type);
  }

  /** Turns to the page of a building at once, and gives its cell. */
  reveal(type: number): BlockShopItemRenderer | null {
    const index = this.indexOf(type);
    if (index < 0) return null;
    this.setCurrIndex(Math.floor(index / PAGE), false);
    this.validateNow();
    return this.list.rowAt(index) as BlockShopItemRenderer | null;
  }

  private indexOf(type: number): number {
    return this.places.findIndex((offer) => offer?.type === type);
  }

  setCurrIndex(page: number, animate = true): void {
    if (page < 0 || page >= this.pageCount) return;
    const { scroller } = this;
    const [from, to] = [scroller.scrollX, scroller.width * page];
    if (page !== this.page) this.leaveArrow();
    this.page = page;
    Tween.removeTweens(this.turning);
    scroller.scrollX = animate ? from : to;
    if (animate && from !== to) {
      this.tween(this.turning).follow(
        Math.abs(to - from) / 2,
        (share) => (scroller.scrollX = from + (to - from) * share),
      );
    }
    this.onPage(page);
  }

  /** The tutorial's arrow means a building, and another is about to stand below it. */
  private leaveArrow(): void {
    const target = lumo.TaskGuide.m_pTaskArrow?.m_pCurrentNode;
    if (target instanceof DisplayObject && this.list.contains(target)) lumo.TaskGuide.hideArrow();
  }

  private showArrows(): void {
    const { scrollX, width } = this.scroller;
    this.imgLeft.visible = scrollX >= SWIPE;
    this.imgRight.visible = scrollX <= width * (this.pageCount - 1) - SWIPE;
  }

  private onTouch(): void {
    Tween.removeTweens(this.turning);
    this.touchedAt = this.scroller.scrollX;
  }

  /** A swipe turns one page, however long it is. */
  private onRelease(): void {
    if (this.touchedAt === null) return;
    const moved = this.scroller.scrollX - this.touchedAt;
    this.touchedAt = null;
    const page = this.page + (Math.abs(moved) > SWIPE ? Math.sign(moved) : 0);
    this.setCurrIndex(Math.max(0, Math.min(this.pageCount - 1, page)));
  }
}
