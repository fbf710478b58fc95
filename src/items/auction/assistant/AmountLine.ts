import type { Label } from '../../../engine/kit/Label.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import { TextInput } from '../../../engine/kit/TextInput.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent2 } from '../../../ui/panel/CComponent.ts';
import type { AuctionAssistantProgressBar } from './AuctionAssistantProgressBar.ts';
import type { Grid } from './orders.ts';

export const VERDICT = { sound: 0x209d0f, wrong: 0xce6c6c };

/** An amount of cash that is slid or typed. Only the player's hand reports a change: showing one never does. */
export class AmountLine extends CComponent2 {
  declare caption: Label;
  declare bar: AuctionAssistantProgressBar;
  declare box: TextInput;

  /** The list that stands still while the knob is dragged. */
  scroller: Scroller | null = null;
  changed: (amount: number) => void = () => {};
  /** Told of every key, with the number as it stands. */
  typing: (amount: number) => void = () => {};

  private amount = 0;
  private grid: Grid | null = null;
  private isEditing = false;

  protected override usualSkin(): AnySkin {
    return lumo.AmountLineSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    const { box } = this;
    box.on(TextInput.FOCUS_IN, () => {
      this.isEditing = true;
      box.text = String(this.amount);
    });
    box.on(TextInput.CHANGE, () => this.typing(this.typed));
    box.on(TextInput.FOCUS_OUT, () => {
      if (this.isEditing) this.choose(Number.isFinite(this.typed) ? this.grid?.positionOf(this.typed) : undefined);
    });
    this.bar.addChangeCallBack(() => this.choose(this.bar.getValue()));
  }

  /** Without a grid the amount cannot be changed. What was being typed is dropped. */
  show(amount: number, grid: Grid | null): void {
    this.amount = amount;
    this.grid = grid;
    this.isEditing = false;
    this.box.blur();
    this.box.text = lumo.Utils.ConvertNumberCommon(amount);
    if (grid) this.bar.initSlider(this.scroller, 0, grid.last, grid.positionOf(amount));
    else this.bar.initSlider(this.scroller, 1, 0, 0);
    this.bar.setStepValue(1);
    this.bar.setGray(!grid, !grid);
  }

  set isWrong(isWrong: boolean) {
    if (this.box.textDisplay) this.box.textDisplay.textColor = isWrong ? VERDICT.wrong : VERDICT.sound;
  }

  private get typed(): number {
    const digits = this.box.text.replace(/[,\s]/g, '');
    return digits ? Number(digits) : NaN;
  }

  private choose(position: number | undefined): void {
    this.show(this.grid && position !== undefined ? this.grid.amountAt(position) : this.amount, this.grid);
    this.changed(this.amount);
  }
}
