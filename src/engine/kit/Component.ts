import { Group } from '../display/Group.ts';
import type { DisplayObject } from '../display/DisplayObject.ts';
import { layoutQueue } from '../display/layoutQueue.ts';
import { report } from '../report.ts';
import { BuiltSkin } from '../skin/build.ts';
import { skinByName, type AnySkin, type Skin } from '../skin/skin.ts';

/**
 * A widget whose look comes from a skin. The skin's parts exist as soon as it is assigned, on stage or off; on the
 * first entry to the stage `childrenCreated` runs, inner widgets first.
 */
export class Component extends Group {
  static readonly CREATION_COMPLETE = 'creationComplete';

  private built: BuiltSkin | null = null;
  private _skin: AnySkin | null = null;
  private _skinName = '';
  private skinWidth = NaN;
  private skinHeight = NaN;
  private _currentState = '';
  private _enabled = true;
  private created = false;
  private propertiesDirty = false;

  /** The look. Another one replaces it; null lets it go. */
  get skin(): AnySkin | null {
    return this._skin;
  }

  set skin(skin: Skin<never> | null) {
    if (skin === this._skin) return;
    for (const child of this.built?.children ?? []) if (child.parent === this) this.removeChild(child);
    this.built = null;
    this.skinWidth = NaN;
    this.skinHeight = NaN;
    this._skin = skin;
    if (skin) {
      this.built = new BuiltSkin(this, skin);
      // The skin lies below whatever code has put into the widget.
      this.built.children.forEach((child, i) => this.addChildAt(child, i));
      this.built.setState(this.skinState());
      this.built.follow(this.skinData());
      this.skinBuilt();
    }
    this.invalidateSize();
  }

  /** The skin by its registered name or path. */
  get skinName(): string {
    return this._skinName;
  }

  set skinName(name: string) {
    this._skinName = name;
    const skin = name ? skinByName(name) : null;
    if (skin === undefined) report(`there is no skin "${name}"`);
    this.skin = skin ?? null;
  }

  /** Takes the skin that widgets of this class usually have, unless there is one already. */
  takeUsualSkin(): void {
    if (!this._skin) this.skin = this.usualSkin();
  }

  protected usualSkin(): AnySkin | null {
    return null;
  }

  /** For the skin: the size that holds while neither code nor the parent gives another. Returns the one before. */
  setSkinSize(side: 'width' | 'height', size: number): number {
    const before = side === 'width' ? this.skinWidth : this.skinHeight;
    if (side === 'width') this.skinWidth = size;
    else this.skinHeight = size;
    this.invalidateSize();
    return before;
  }

  /** A skin that names a width was drawn for it. */
  override get elastic(): boolean {
    return Number.isNaN(this.skinWidth);
  }

  /** Without a height of its skin's it is as high as what it holds. */
  get hasSkinHeight(): boolean {
    return !Number.isNaN(this.skinHeight);
  }

  /** Told for each part the moment it is made. */
  skinPartAdded(_name: string, _part: DisplayObject): void {}

  /** Told when a skin was taken and all its parts stand. */
  protected skinBuilt(): void {}

  // ── States ─────────────────────────────────────────────────────────────────────────────────────────────────────

  get currentState(): string {
    return this._currentState;
  }

  set currentState(state: string) {
    if (state === this._currentState) return;
    this._currentState = state;
    this.applyState();
  }

  hasState(state: string): boolean {
    return this.built?.states.has(state) ?? false;
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(enabled: boolean) {
    if (enabled === this._enabled) return;
    this._enabled = enabled;
    this.touchEnabled = enabled;
    this.touchChildren = enabled;
    this.applyState();
  }

  /** The state that the skin shows; widgets may put one of their own before the one that code chose. */
  protected skinState(): string {
    return !this._enabled && this.hasState('disabled') ? 'disabled' : this._currentState;
  }

  protected applyState(): void {
    this.built?.setState(this.skinState());
  }

  /** What the skin's bindings follow. */
  protected skinData(): unknown {
    return null;
  }

  protected showData(): void {
    this.built?.follow(this.skinData());
  }

  // ── Life ───────────────────────────────────────────────────────────────────────────────────────────────────────

  protected override onEnterStage(): void {
    super.onEnterStage();
    if (this.propertiesDirty) layoutQueue.addProperties(this);
    if (this.created) return;
    this.created = true;
    this.takeUsualSkin();
    this.childrenCreated();
    this.emit(Component.CREATION_COMPLETE);
  }

  /** Runs once, when the widget first comes to the stage: its parts exist, and so do those of inner widgets. */
  protected childrenCreated(): void {}

  // ── Properties: changes that are taken over together, before the next layout ───────────────────────────────────

  invalidateProperties(): void {
    if (this.propertiesDirty) return;
    this.propertiesDirty = true;
    if (this.stage) layoutQueue.addProperties(this);
  }

  /** Takes pending changes over at once. */
  validateProperties(): void {
    if (!this.propertiesDirty) return;
    this.propertiesDirty = false;
    this.commitProperties();
  }

  protected commitProperties(): void {}

  override validateNow(): void {
    this.settleProperties(this);
    super.validateNow();
  }

  private settleProperties(object: DisplayObject): void {
    if (object instanceof Component) object.validateProperties();
    if (object instanceof Group) for (const child of [...object.children]) this.settleProperties(child);
  }

  protected override measureWidth(): number {
    return Number.isNaN(this.skinWidth) ? super.measureWidth() : this.skinWidth;
  }

  protected override measureHeight(width: number): number {
    return Number.isNaN(this.skinHeight) ? super.measureHeight(width) : this.skinHeight;
  }
}
