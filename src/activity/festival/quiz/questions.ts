import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

export interface Question {
  type: number;
  index: number;
}

/** The question itself; its options follow. */
export const questionText = ({ type, index }: Question): number => 80_000_001 + 10_000 * type + 10 * index;

/** From 1, as the server counts them. */
export const optionText = (question: Question, option: number): number => questionText(question) + option;

export const letterOf = (place: number): string => 'ABCD'[place];

export const questionsInRun = (): number => Number(lumo.Config.System.Answer_Num?.Value ?? 0);

/** The question's place in the run, from 1. */
export const numberOf = (remaining: number): number => questionsInRun() - Math.max(0, remaining);

export const caption = (key: number, value: number | string): string => text(key) + value;
