import { EventDispatcher } from '../events.ts';
import { ToggleButton } from './Button.ts';

const groups = new Map<string, RadioGroup>();

/** Radio buttons of one name: at most one of them is selected. */
export class RadioGroup extends EventDispatcher {
  static readonly CHANGE = 'change';
  private readonly buttons: RadioButton[] = [];
  private chosen: RadioButton | null = null;

  static named(name: string): RadioGroup {
    let group = groups.get(name);
    if (!group) groups.set(name, (group = new RadioGroup(name)));
    return group;
  }

  private constructor(readonly name: string) {
    super();
  }

  get selection(): RadioButton | null {
    return this.chosen;
  }

  set selection(button: RadioButton | null) {
    if (button === this.chosen) return;
    const before = this.chosen;
    this.chosen = button;
    if (before) before.selected = false;
    if (button) button.selected = true;
  }

  join(button: RadioButton): void {
    if (!this.buttons.includes(button)) this.buttons.push(button);
    if (button.selected) this.selection = button;
  }

  leave(button: RadioButton): void {
    const at = this.buttons.indexOf(button);
    if (at >= 0) this.buttons.splice(at, 1);
    if (this.chosen === button) this.chosen = null;
    if (!this.buttons.length && groups.get(this.name) === this) groups.delete(this.name);
  }
}

/** One choice out of a group. Buttons belong to their group while they are on the stage. */
export class RadioButton extends ToggleButton {
  value: unknown = null;
  private _groupName = 'radio';

  get groupName(): string {
    return this._groupName;
  }

  set groupName(name: string) {
    if (name === this._groupName) return;
    if (this.stage) this.group.leave(this);
    this._groupName = name;
    if (this.stage) this.group.join(this);
  }

  get group(): RadioGroup {
    return RadioGroup.named(this._groupName);
  }

  protected override onEnterStage(): void {
    this.group.join(this);
    super.onEnterStage();
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.group.leave(this);
  }

  protected override selectionChanged(): void {
    if (!this.stage) return;
    if (this.selected) this.group.selection = this;
    else if (this.group.selection === this) this.group.selection = null;
  }

  /** A choice is left only by making another one. */
  protected override onToggle(): void {
    if (this.selected) return;
    this.selected = true;
    this.emit(ToggleButton.CHANGE);
    this.group.emit(RadioGroup.CHANGE);
  }
}
