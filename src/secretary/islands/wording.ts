import { markup, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const OK = 732783;

export const green = (value: string | number) => markup`<color=${lumo.UIColorTypeStr.Green}>${value}</color>`;

/** For figures on a dark ground. */
export const lime = (value: string | number) => markup`<color=#00FF00>${value}</color>`;

export const percent = (perMille: number): string => lumo.NumberUtil.ConvertNumberPrecent(perMille / 10);

/** A question that the cross declines too. */
export function ask(question: string, agreed: () => void): void {
  lumo.UpManager.ask(question, text(OK), agreed);
}
