import { TouchEvent } from '../events.ts';
import type { Image } from './Image.ts';
import type { Label } from './Label.ts';
import { Pressable } from './Pressable.ts';

/** Something to tap. Its skin may know the states "down" and "disabled". */
export class Button extends Pressable {
  declare labelDisplay?: Label;
  declare iconDisplay?: Image;
  private _label = '';
  private _icon = '';

  constructor() {
    super();
    // Whatever lies on the button is the button.
    this.touchChildren = false;
  }

  get label(): string {
    return this._label;
  }

  set label(label: string) {
    this._label = label;
    if (this.labelDisplay) this.labelDisplay.text = label;
  }

  get icon(): string {
    return this._icon;
  }

  set icon(icon: string) {
    this._icon = icon;
    if (this.iconDisplay) this.iconDisplay.source = icon;
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(enabled: boolean) {
    super.enabled = enabled;
    this.touchChildren = false;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    if (this.labelDisplay && this._label) this.labelDisplay.text = this._label;
    if (this.iconDisplay && this._icon) this.iconDisplay.source = this._icon;
  }

  protected override skinState(): string {
    if (!this.enabled && this.hasState('disabled')) return 'disabled';
    return this.pressed && this.hasState('down') ? 'down' : this.currentState;
  }
}

/** A button that stays chosen: its skin may know the states "selected" and "disabled". */
export class ToggleButton extends Button {
  /** The player switched it. */
  static readonly CHANGE = 'change';
  private _selected = false;

  constructor() {
    super();
    this.on(TouchEvent.TAP, this.onToggle, this);
  }

  get selected(): boolean {
    return this._selected;
  }

  set selected(selected: boolean) {
    if (selected === this._selected) return;
    this._selected = selected;
    this.applyState();
    this.selectionChanged();
  }

  protected selectionChanged(): void {}

  protected override skinState(): string {
    if (!this._selected) return super.skinState();
    const combined = `${super.skinState()}Selected`;
    return this.hasState(combined) ? combined : 'selected';
  }

  protected onToggle(): void {
    this.selected = !this._selected;
    this.emit(ToggleButton.CHANGE);
  }
}
