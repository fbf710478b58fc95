import { TouchEvent } from '../../engine/events.ts';
import type { Button } from '../../engine/kit/Button.ts';
import { Component } from '../../engine/kit/Component.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill, onButton } from '../skins/look.ts';

/** Whole numbers of more digits are no longer exact. */
const DIGITS = 15;
const FAINT = 0.4;

/** An amount to type or step through. Whatever is typed, `value` is a whole multiple of `step` inside the range. */
export class NumberField extends Component {
  /** The player changed the value. Changes made by code tell nobody. */
  static readonly CHANGE = 'change';

  declare input: TextInput;
  declare minus: Button;
  declare plus: Button;
  declare most: Button;

  /** The player has set it, and code nothing since. */
  isSet = false;
  private _minimum = 1;
  private _maximum = 10 ** DIGITS - 1;
  private _step = 1;
  /** Kept as it was asked for, so that range and value can be set in any order. */
  private wanted = 0;

  constructor() {
    super();
    this.takeUsualSkin();
    this.onTap(this.minus, () => this.value - this._step);
    this.onTap(this.plus, () => this.value + this._step);
    this.onTap(this.most, () => this.highest);
    this.input.on(TextInput.CHANGE, () => this.choose(Number(this.input.text)));
    this.input.on(TextInput.FOCUS_IN, () => (this.input.text = String(this.value)));
    this.input.on(TextInput.FOCUS_OUT, () => this.show());
    this.show();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  get minimum(): number {
    return this._minimum;
  }

  set minimum(minimum: number) {
    this._minimum = minimum;
    this.show();
  }

  get maximum(): number {
    return this._maximum;
  }

  set maximum(maximum: number) {
    this._maximum = Math.min(maximum, 10 ** DIGITS - 1);
    this.show();
  }

  get step(): number {
    return this._step;
  }

  set step(step: number) {
    this._step = Math.max(1, Math.floor(step) || 1);
    this.show();
  }

  /** False when the range holds no number, as when not even the least can be paid. The value is 0 then. */
  get hasChoice(): boolean {
    return this.lowest <= this.highest;
  }

  get value(): number {
    if (!this.hasChoice) return 0;
    return Math.max(this.lowest, Math.min(this.highest, this.stepped(this.wanted || 0, Math.floor)));
  }

  set value(value: number) {
    this.wanted = value;
    this.isSet = false;
    this.show();
  }

  private get lowest(): number {
    return this.stepped(Math.max(0, this._minimum), Math.ceil);
  }

  private get highest(): number {
    return this.stepped(this._maximum, Math.floor);
  }

  private stepped(amount: number, round: (steps: number) => number): number {
    return round(amount / this._step) * this._step;
  }

  private onTap(button: Button, next: () => number): void {
    button.on(TouchEvent.TAP, () => {
      lumo.Sound.play('BtnClick');
      this.input.blur();
      this.choose(next());
    });
  }

  private choose(amount: number): void {
    const before = this.value;
    this.isSet = true;
    this.wanted = amount;
    // What the player saw is what they chose: a range that widens later must not raise it.
    this.wanted = this.value;
    this.show();
    if (this.value !== before) this.emit(NumberField.CHANGE, this.value);
  }

  private show(): void {
    const { value, hasChoice } = this;
    // Half a number may lie outside the range: it is left alone until the typing ends.
    if (!this.input.focused) this.input.text = lumo.Utils.currencyForamt(value);
    this.input.touchEnabled = hasChoice;
    this.minus.alpha = hasChoice && value > this.lowest ? 1 : FAINT;
    this.plus.alpha = hasChoice && value < this.highest ? 1 : FAINT;
    this.most.alpha = hasChoice ? 1 : FAINT;
  }
}

const pressed = { down: { tint: 0xdddddd } };

const stepLook = skin<Button>(({ Group, Image }) => (
  <Group width={64} height={64}>
    <Image part="iconDisplay" horizontalCenter={0} verticalCenter={0} states={pressed} />
  </Group>
));

const mostLook = skin<Button>(({ Group, Image, Label }) => (
  <Group width={104} height={62}>
    <Image source="FCommon_ButtonSBlue_png" {...fill} states={pressed} />
    <Label part="labelDisplay" size={24} {...onButton} left={10} right={10} />
  </Group>
));

const inputLook = skin<TextInput>(({ Group, Image, Label }) => (
  <Group height={64} minWidth={140}>
    <Image source="FCommon_Input_png" {...fill} />
    <Label
      part="textDisplay"
      size={28}
      {...onButton}
      textColor={colours.text}
      verticalCenter={0}
      left={12}
      right={12}
    />
  </Group>
));

const look = skin<NumberField>(({ Row, Button, TextInput }, { text }) => (
  <Row gap={8}>
    <Button part="minus" skin={stepLook} icon="FCommon_Minus_png" />
    <TextInput part="input" skin={inputLook} kind="number" maxChars={DIGITS} grow />
    <Button part="plus" skin={stepLook} icon="FCommon_Plus_png" />
    <Button part="most" skin={mostLook} label={text('most')} />
  </Row>
));
