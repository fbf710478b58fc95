import type { DisplayObject } from '../display/DisplayObject.ts';
import { attempt } from '../faults.ts';
import type { Rect } from '../geometry.ts';
import { EngineEvent, TouchEvent } from '../events.ts';
import type { AnySkin } from '../skin/skin.ts';
import { Collection } from './Collection.ts';
import { Component } from './Component.ts';
import { ItemRenderer } from './ItemRenderer.ts';

export class ItemTapEvent extends EngineEvent {
  constructor(
    readonly item: unknown,
    readonly itemIndex: number,
    readonly row: ItemRenderer,
  ) {
    super(List.ITEM_TAP);
  }
}

declare module '../events.ts' {
  interface EventTypes {
    itemTap: ItemTapEvent;
  }
}

type RowClass = new () => ItemRenderer;

/** How a list keeps the item that is chosen. */
export interface Choice<T> {
  /** What an item is known by. It stays chosen wherever it stands, whoever fills the list again. */
  by: (item: T) => unknown;
  /** Before the player has chosen, the first is. */
  first?: boolean;
  /** Told of the chosen item after each choice and each filling; null while there is none, or it is not in the list. */
  shows?: (item: T | null) => void;
}

/**
 * Shows a collection, a row for each item. Inside a scroller only the rows in view exist, and they are used again for
 * other items; rows that are not needed at the moment are hidden, not removed.
 */
export class List extends Component {
  static readonly ITEM_TAP = 'itemTap';
  /** The player chose another item. Choices made by code tell nobody. */
  static readonly CHANGE = 'change';
  /** Before the player's choice; preventing it keeps the old one. */
  static readonly CHANGING = 'changing';

  private _dataSource: Collection | null = null;
  private _rowClass: RowClass = ItemRenderer;
  private _rowSkin: AnySkin | null = null;
  private _selectedIndex = -1;
  /** What the chosen item is known by, also while it is not in the list. */
  private chosenKey: unknown;
  private _virtual = true;

  private rows = new Map<number, ItemRenderer>();
  private spare: ItemRenderer[] = [];
  private stale = false;
  /** Off the stage again: what changes in the collection is heard of on return. */
  private isAway = false;
  /** What the scroller shows, in the list's own coordinates; null for a list that stands free. */
  private view: Rect | null = null;
  private sizes: number[] = [];
  private typical = NaN;
  private starts: number[] | null = null;
  /** The height of every item of a log. */
  private logged: WeakMap<object, number> | null = null;
  /** Without it, a place is chosen, whatever stands there. Set before the items. */
  choice: Choice<never> | null = null;

  constructor() {
    super();
    this.setLayout({ layout: 'column', horizontalAlign: 'justify' });
  }

  get dataSource(): Collection | null {
    return this._dataSource;
  }

  set dataSource(source: Collection | readonly unknown[] | null) {
    const next = source === null || source instanceof Collection ? source : new Collection(source);
    if (next === this._dataSource) return;
    this._dataSource?.off(Collection.CHANGE, this.onCollectionChange, this);
    this._dataSource = next;
    next?.on(Collection.CHANGE, this.onCollectionChange, this);
    this.onCollectionChange();
  }

  get rowClass(): RowClass {
    return this._rowClass;
  }

  set rowClass(rowClass: RowClass | null) {
    if (rowClass === this._rowClass) return;
    this._rowClass = rowClass ?? ItemRenderer;
    this.dropRows();
  }

  /** The look of the rows, where their class does not bring its own. */
  get rowSkin(): AnySkin | null {
    return this._rowSkin;
  }

  set rowSkin(skin: AnySkin | null) {
    if (skin === this._rowSkin) return;
    this._rowSkin = skin;
    this.dropRows();
  }

  /** Whether rows out of view are used again. */
  get virtual(): boolean {
    return this._virtual;
  }

  set virtual(virtual: boolean) {
    if (virtual === this._virtual) return;
    this._virtual = virtual;
    this.renew();
  }

  /**
   * For a column of records that come and go but never change, as in a chat. Each is measured once, so that all places
   * are exact, and a row that shows one keeps it while its neighbours change. Heights must not depend on the width.
   */
  set isLog(isLog: boolean) {
    this.logged = isLog ? new WeakMap() : null;
    this.renew();
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }

  set selectedIndex(index: number) {
    const next = index >= 0 && index < (this._dataSource?.length ?? 0) ? index : -1;
    this.chosenKey = this.keys[next];
    if (next === this._selectedIndex) return;
    const before = this.rows.get(this._selectedIndex);
    this._selectedIndex = next;
    if (before) before.selected = false;
    const row = this.rows.get(next);
    if (row) row.selected = true;
    this.selectionChanged();
    this.choice?.shows?.(this.selectedItem as never);
  }

  get selectedItem(): unknown {
    return this._dataSource?.getItemAt(this._selectedIndex) ?? null;
  }

  set selectedItem(item: unknown) {
    this.selectedIndex = this._dataSource?.getItemIndex(item) ?? -1;
  }

  /** Told whenever another index is selected, by whomever. */
  protected selectionChanged(): void {}

  /** The row that shows the item of that place; null while it is out of view. */
  rowAt(index: number): ItemRenderer | null {
    this.validateProperties();
    return this.rows.get(index) ?? null;
  }

  /** Every row that stands now, in order. */
  get visibleRows(): ItemRenderer[] {
    this.validateProperties();
    return [...this.rows.keys()].sort((a, b) => a - b).map((index) => this.rows.get(index)!);
  }

  /** Where an item lies along the list, also when it has no row at the moment. */
  startOf(index: number): number {
    this.validateProperties();
    if (!this.recycles) {
      const row = this.rows.get(index);
      return row ? (this.vertical ? row.y : row.x) : 0;
    }
    return this.place(index).start;
  }

  private get keys(): unknown[] {
    const { choice } = this;
    return choice ? (this._dataSource?.source ?? []).map((item) => choice.by(item as never)) : [];
  }

  private onCollectionChange(): void {
    const { choice, keys } = this;
    if (choice) {
      if (choice.first) this.chosenKey ??= keys[0];
      // Of several alike, the one that was tapped.
      if (keys[this._selectedIndex] !== this.chosenKey) this._selectedIndex = keys.indexOf(this.chosenKey);
    }
    if (this._selectedIndex >= (this._dataSource?.length ?? 0)) this._selectedIndex = -1;
    this.renew();
    choice?.shows?.(this.selectedItem as never);
  }

  /** Every row shows its item anew before the next picture. */
  private renew(): void {
    this.stale = true;
    this.starts = null;
    this.invalidateProperties();
    this.invalidateSize();
  }

  private dropRows(): void {
    for (const row of [...this.rows.values(), ...this.spare]) this.removeChild(row);
    this.rows.clear();
    this.spare = [];
    this.sizes = [];
    this.typical = NaN;
    this.renew();
  }

  protected override onEnterStage(): void {
    if (this.isAway) {
      this.isAway = false;
      this._dataSource?.on(Collection.CHANGE, this.onCollectionChange, this);
      this.onCollectionChange();
    }
    super.onEnterStage();
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    // A collection that lives on in its model must not keep the lists of closed panels.
    this.isAway = true;
    this._dataSource?.off(Collection.CHANGE, this.onCollectionChange, this);
    // Rows let go of all they had when they leave; a list that comes back makes new ones.
    this.dropRows();
  }

  protected override commitProperties(): void {
    if (!this.stale) return;
    this.stale = false;
    this.starts = null;
    this.sizes = [];
    const length = this._dataSource?.length ?? 0;
    if (this.logged) this.followLog(this.logged);
    const [from, to] = this.recycles ? this.range() : [0, length];
    this.showRange(from, to, !this.logged);
  }

  private followLog(heights: WeakMap<object, number>): void {
    const items = (this._dataSource?.source ?? []) as readonly object[];
    const standing = [...this.rows.values()];
    this.rows.clear();
    for (const row of standing) {
      row.itemIndex = items.indexOf(row.data as object);
      if (row.itemIndex < 0) this.putAside(row);
      else this.rows.set(row.itemIndex, row);
    }
    this.sizes = items.map((item, index) => {
      if (!heights.has(item)) {
        const row = this.spare.pop() ?? this.makeRow();
        this.fill(row, index);
        row.validateNow();
        heights.set(item, (this.typical = this.sizeOf(row)));
        this.rows.delete(index);
        this.putAside(row);
      }
      return heights.get(item)!;
    });
    this.starts = null;
  }

  // ── Rows ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private showRange(from: number, to: number, refill: boolean): void {
    for (const [index, row] of [...this.rows]) {
      if (index >= from && index < to) continue;
      this.rows.delete(index);
      this.putAside(row);
    }
    for (let index = from; index < to; index++) {
      const row = this.rows.get(index);
      if (!row) this.fill(this.spare.pop() ?? this.makeRow(), index);
      else if (refill) this.fill(row, index);
    }
    if (!this.recycles) this.sortRows();
  }

  private putAside(row: ItemRenderer): void {
    row.visible = false;
    row.inLayout = false;
    this.spare.push(row);
  }

  private makeRow(): ItemRenderer {
    let row!: ItemRenderer;
    const isMade = attempt(null, () => {
      row = new this._rowClass();
      if (this._rowSkin) row.skin = this._rowSkin;
      row.takeUsualSkin();
      this.addChild(row);
    });
    if (!isMade) {
      // An empty row keeps the place, and the list its count.
      row?.removeFromParent();
      row = this.addChild(new ItemRenderer());
    }
    row.on(TouchEvent.TAP, this.onRowTap, this);
    return row;
  }

  private fill(row: ItemRenderer, index: number): void {
    this.rows.set(index, row);
    row.visible = true;
    row.inLayout = true;
    row.itemIndex = index;
    row.selected = index === this._selectedIndex;
    attempt(row, () => (row.data = this._dataSource!.getItemAt(index)));
  }

  /** Without recycling the layout places the rows by their order. */
  private sortRows(): void {
    let at = 0;
    for (const row of this.visibleRows) this.setChildIndex(row, at++);
  }

  private onRowTap(event: TouchEvent): void {
    const row = event.currentTarget as ItemRenderer;
    const index = row.itemIndex;
    if (this.rows.get(index) !== row) return;
    const item = this._dataSource?.getItemAt(index) ?? null;
    if (index !== this._selectedIndex && this.emit(List.CHANGING, index)) {
      this.selectedIndex = index;
      this.emit(List.CHANGE, index);
    }
    this.dispatch(new ItemTapEvent(item, index, row));
  }

  // ── Recycling: places are reckoned from the sizes seen so far ──────────────────────────────────────────────────

  /** For the scroller: which part of the list can be seen. */
  setView(view: Rect | null): void {
    this.view = view;
    if (this.recycles) this.invalidateBox();
  }

  private get recycles(): boolean {
    return this._virtual && this.view !== null && this.layout !== 'free';
  }

  private get vertical(): boolean {
    return this.layout === 'tile' ? !this.rowCount : this.layout !== 'row';
  }

  /** Rows that stand side by side. */
  private get lanes(): number {
    if (this.layout !== 'tile') return 1;
    const s = this.layoutSettings;
    if (s.rowCount || s.columns) return s.rowCount || s.columns;
    const across = this.anyRow()?.preferredWidth ?? 1;
    const width = this.hasWrittenWidth ? this.width : (this.view?.width ?? 0);
    return Math.max(1, Math.floor((width - s.paddingLeft - s.paddingRight + s.gap) / (across + s.gap)));
  }

  /** Any row at all, to learn how large rows are. */
  private anyRow(): ItemRenderer | null {
    const [first] = this.rows.values();
    if (first) return first;
    if (this.spare.length) return this.spare[this.spare.length - 1];
    if (!this._dataSource?.length) return null;
    this.fill(this.makeRow(), 0);
    return this.rows.get(0)!;
  }

  private sizeOf(row: DisplayObject): number {
    return this.vertical ? row.height * Math.abs(row.scaleY) : row.width * Math.abs(row.scaleX);
  }

  /** Start of every line, and the end of the last one. */
  private lineStarts(): number[] {
    if (this.starts) return this.starts;
    const s = this.layoutSettings;
    const lanes = this.lanes;
    if (Number.isNaN(this.typical)) {
      const row = this.anyRow();
      this.typical = row ? this.sizeOf(row) : NaN;
    }
    const lines = Math.ceil((this._dataSource?.length ?? 0) / lanes);
    const starts = [this.vertical ? s.paddingTop : s.paddingLeft];
    for (let line = 0; line < lines; line++) {
      starts.push(starts[line] + (this.sizes[line] ?? this.typical) + this.gap);
    }
    this.starts = starts;
    return starts;
  }

  private place(index: number): { start: number; lane: number } {
    const lanes = this.lanes;
    return { start: this.lineStarts()[Math.floor(index / lanes)] ?? 0, lane: index % lanes };
  }

  /** The items whose rows are in view, with a little to spare for quick fingers. */
  private range(): [number, number] {
    const length = this._dataSource?.length ?? 0;
    if (!length || !this.view) return [0, 0];
    const starts = this.lineStarts();
    const [near, far] = this.vertical ? [this.view.y, this.view.bottom] : [this.view.x, this.view.right];
    const spare = (far - near) / 4;
    const first = Math.max(0, lineAt(starts, near - spare));
    const last = Math.min(starts.length - 2, lineAt(starts, far + spare));
    return [first * this.lanes, Math.min(length, (last + 1) * this.lanes)];
  }

  protected override measureWidth(): number {
    if (!this.recycles) {
      this.validateProperties();
      return super.measureWidth();
    }
    const s = this.layoutSettings;
    if (!this.vertical) return this.total() + s.paddingRight;
    const across = this.anyRow()?.preferredWidth ?? 0;
    return s.paddingLeft + this.lanes * across + (this.lanes - 1) * s.gap + s.paddingRight;
  }

  protected override measureHeight(width: number): number {
    if (!this.recycles) {
      this.validateProperties();
      return super.measureHeight(width);
    }
    const s = this.layoutSettings;
    if (this.vertical) return this.total() + s.paddingBottom;
    const across = this.anyRow()?.preferredHeight ?? 0;
    return s.paddingTop + this.lanes * across + (this.lanes - 1) * this.gap + s.paddingBottom;
  }

  private total(): number {
    const starts = this.lineStarts();
    return starts.length > 1 ? starts[starts.length - 1] - this.gap : starts[0];
  }

  protected override applyBox(width: number, height: number): void {
    if (!this.recycles) {
      super.applyBox(width, height);
      return;
    }
    // A row may turn out higher than thought, which moves those behind it into or out of view.
    for (let round = 0; round < 3; round++) {
      this.showRange(...this.range(), false);
      if (!this.placeRows(width, height)) return;
    }
  }

  /** Puts the rows where they belong; tells whether one had another size than reckoned. */
  private placeRows(width: number, height: number): boolean {
    const s = this.layoutSettings;
    const lanes = this.lanes;
    // A line is as high as its highest row.
    const highest = new Map<number, number>();
    for (const [index, row] of this.rows) {
      const { start, lane } = this.place(index);
      if (lanes === 1 && this.vertical && s.horizontalAlign === 'justify') {
        row.giveSize(width - s.paddingLeft - s.paddingRight, NaN);
      }
      if (lanes === 1 && !this.vertical && s.verticalAlign === 'justify') {
        row.giveSize(NaN, height - s.paddingTop - s.paddingBottom);
      }
      if (this.vertical) {
        const across = row.width;
        const used = lanes * across + (lanes - 1) * s.gap;
        const room = width - s.paddingLeft - s.paddingRight;
        const spread = s.horizontalAlign === 'justify' && lanes > 1;
        const gap = spread ? (room - lanes * across) / (lanes - 1) : s.gap;
        const share = { left: 0, justify: 0, center: 0.5, right: 1 }[s.horizontalAlign];
        row.placeBox(s.paddingLeft + (spread ? 0 : (room - used) * share) + lane * (across + gap), start);
      } else {
        row.placeBox(start, s.paddingTop + lane * (row.height + this.gap));
      }
      row.validateBox();
      const line = Math.floor(index / lanes);
      highest.set(line, Math.max(highest.get(line) ?? 0, this.sizeOf(row)));
    }
    let surprise = false;
    for (const [line, size] of highest) {
      if (Math.abs(size - (this.sizes[line] ?? this.typical)) <= 0.5) continue;
      this.sizes[line] = size;
      surprise = true;
    }
    if (surprise) {
      this.starts = null;
      this.invalidateSize();
    }
    return surprise;
  }

  // Recycled rows are placed by the list, whatever the group's layout would do with them.
  override stretchedWidth(child: DisplayObject): number {
    return this.recycles ? NaN : super.stretchedWidth(child);
  }

  override stretchedHeight(child: DisplayObject): number {
    return this.recycles ? NaN : super.stretchedHeight(child);
  }

  override placesChild(child: DisplayObject): boolean {
    return !this.recycles && super.placesChild(child);
  }
}

/** The last line that starts at or before a point. */
function lineAt(starts: readonly number[], point: number): number {
  let [low, high] = [0, starts.length - 1];
  while (low < high) {
    const middle = (low + high + 1) >> 1;
    if (starts[middle] <= point) low = middle;
    else high = middle - 1;
  }
  return low;
}
