import { Container } from './Container.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { arrangers, type Arranger } from './layouts.ts';

export type LayoutKind = 'free' | 'row' | 'column' | 'tile';
type HorizontalAlign = 'left' | 'center' | 'right' | 'justify';
type VerticalAlign = 'top' | 'middle' | 'bottom' | 'justify';

/** How a group places what it holds. All of it can be changed at any time. */
interface LayoutSettings {
  layout: LayoutKind;
  /** Between neighbours; in tiles also between rows. */
  gap: number;
  paddingLeft: number;
  paddingRight: number;
  paddingTop: number;
  paddingBottom: number;
  horizontalAlign: HorizontalAlign;
  verticalAlign: VerticalAlign;
  /** Tiles in a row; 0 takes as many as fit. */
  columns: number;
  /**
   * Fits what it holds: a hidden child leaves no gap, and texts and inner groups are never wider than the room. In a
   * justified column they take its width, while pictures and buttons keep their own and stand in the middle.
   */
  snug: boolean;
  /** Above 0, tiles run sideways: this many below one another, then the next column. */
  rowCount: number;
}

const defaults: Readonly<LayoutSettings> = {
  layout: 'free',
  gap: 6,
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  horizontalAlign: 'left',
  verticalAlign: 'top',
  columns: 0,
  snug: false,
  rowCount: 0,
};

/** Holds objects and places them: freely with constraints, in a row, a column or tiles. Catches touches in its box. */
export class Group extends Container {
  /** Lets touches beside the children pass. */
  touchThrough = false;
  private settings: LayoutSettings = defaults;

  get layoutSettings(): Readonly<LayoutSettings> {
    return this.settings;
  }

  /** Changes any of the layout's settings together. */
  setLayout(changes: Partial<LayoutSettings>): void {
    const next = { ...this.settings, ...changes };
    if ((Object.keys(next) as (keyof LayoutSettings)[]).every((key) => Object.is(next[key], this.settings[key])))
      return;
    this.settings = next;
    for (const child of this.kids) child.giveSize(NaN, NaN);
    this.invalidateSize();
  }

  get layout(): LayoutKind {
    return this.settings.layout;
  }

  set layout(layout: LayoutKind) {
    this.setLayout({ layout });
  }

  get gap(): number {
    return this.settings.gap;
  }

  set gap(gap: number) {
    this.setLayout({ gap });
  }

  get rowCount(): number {
    return this.settings.rowCount;
  }

  set rowCount(rowCount: number) {
    this.setLayout({ rowCount });
  }

  get columns(): number {
    return this.settings.columns;
  }

  set columns(columns: number) {
    this.setLayout({ columns });
  }

  override get snug(): boolean {
    return this.settings.snug;
  }

  override set snug(snug: boolean) {
    this.setLayout({ snug });
  }

  override get elastic(): boolean {
    return true;
  }

  get horizontalAlign(): HorizontalAlign {
    return this.settings.horizontalAlign;
  }

  set horizontalAlign(horizontalAlign: HorizontalAlign) {
    this.setLayout({ horizontalAlign });
  }

  get verticalAlign(): VerticalAlign {
    return this.settings.verticalAlign;
  }

  set verticalAlign(verticalAlign: VerticalAlign) {
    this.setLayout({ verticalAlign });
  }

  /** On all four sides. */
  set padding(p: number) {
    this.setLayout({ paddingLeft: p, paddingRight: p, paddingTop: p, paddingBottom: p });
  }

  get paddingLeft(): number {
    return this.settings.paddingLeft;
  }

  set paddingLeft(paddingLeft: number) {
    this.setLayout({ paddingLeft });
  }

  get paddingRight(): number {
    return this.settings.paddingRight;
  }

  set paddingRight(paddingRight: number) {
    this.setLayout({ paddingRight });
  }

  get paddingTop(): number {
    return this.settings.paddingTop;
  }

  set paddingTop(paddingTop: number) {
    this.setLayout({ paddingTop });
  }

  get paddingBottom(): number {
    return this.settings.paddingBottom;
  }

  set paddingBottom(paddingBottom: number) {
    this.setLayout({ paddingBottom });
  }

  private get arranger(): Arranger {
    return arrangers[this.settings.layout];
  }

  // A group has a box, so its size comes from the layout and not from what happens to be painted.
  override get hasBox(): boolean {
    return true;
  }

  protected override measuresLive(): boolean {
    return false;
  }

  protected override measureWidth(): number {
    return this.arranger.width(this);
  }

  protected override measureHeight(width: number): number {
    return this.arranger.height(this, width);
  }

  override placesChild(child: DisplayObject): boolean {
    if (!child.inLayout || !this.arranger.places(child)) return false;
    return this.isBoxDirty || this.outgrown;
  }

  override stretchedWidth(child: DisplayObject): number {
    return child.inLayout ? this.arranger.stretchedWidth(this, child) : NaN;
  }

  override stretchedHeight(child: DisplayObject): number {
    return child.inLayout ? this.arranger.stretchedHeight(this, child) : NaN;
  }

  /** Only content that sets the group's own size matters to it; the rest stays where code put it. */
  override childMoved(child: DisplayObject): void {
    if (!child.inLayout) return;
    if (this.arranger.places(child)) this.invalidateBox();
    if (!this.hasWrittenWidth || !this.hasWrittenHeight) this.invalidateSize();
  }

  override childResized(): void {
    if (this.hasWrittenWidth && this.hasWrittenHeight) this.invalidateBox();
    else this.invalidateSize();
  }

  protected override applyBox(width: number, height: number): void {
    this.arranger.arrange(this, width, height);
    // The room of inner boxes may have changed with this one.
    for (const child of [...this.kids]) child.validateBox();
  }

  override validateNow(): void {
    for (const child of this.kids) child.invalidateBox();
    super.validateNow();
  }

  protected override takesTouch(): boolean {
    return true;
  }

  protected override coversPoint(x: number, y: number): boolean {
    return !this.touchThrough && x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  protected override containsPoint(x: number, y: number): boolean {
    return this.coversPoint(x, y) || super.containsPoint(x, y);
  }
}
