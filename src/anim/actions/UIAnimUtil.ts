import { ActionManager } from '../../core/ActionManager.ts';
import { NumberRollAction } from './NumberRollAction.ts';

/** Anything that shows a text. */
interface RollLabel {
  readonly hashCode: number;
  get text(): string;
  set text(text: string | number);
}

type Format = (value: number) => string | number;

interface Roll {
  target: RollLabel;
  start_value: number;
  to_value: number;
  handle_func?: Format;
}

/** Lets the number on a label run from one value to another. */
export class UIAnimUtil extends ActionManager {
  /** A value that comes while the label is still running is shown at once. */
  static DoMoneyValue(label: RollLabel, start: number, end: number, seconds: number, format?: Format): void {
    const roll: Roll = { target: label, start_value: start, to_value: end, handle_func: format };
    if (ActionManager.create(label, NumberRollAction, roll)) {
      const action = ActionManager.m_qActions.get(label.hashCode) as NumberRollAction;
      action.roll(end - start, seconds, UIAnimUtil.moneyRoll, label);
    } else {
      UIAnimUtil.moneyRoll(0, label);
    }
  }

  static moneyRoll(rolled: number, label: RollLabel): void {
    const { start_value, to_value, handle_func } = ActionManager.m_qAttrs.get(label.hashCode) as Roll;
    const running = ActionManager.m_qActions.get(label.hashCode)?.isLife;
    const value = running ? start_value + rolled : to_value;
    label.text = handle_func ? handle_func(value) : value;
    if (!running) ActionManager.removeAction(label);
  }

  static override removeAction(label: { readonly hashCode: number } | null | undefined): void {
    if (label) ActionManager.removeAction(label);
  }
}
