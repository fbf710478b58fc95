/*
 * Turns times, round numbers and sold shares into strings for display.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';

const ROUND_WORDS = 2400000;

export const span = (start: number, end: number): string => lumo.Utils.dateSpan('MM.dd hh:mm', start, end).join(' - ');

export const roundWord = (round: number): string => text(ROUND_WORDS + round);

/**
 * A `timeLimit` of 0 yields 0 percent instead of a division by zero; 30 of 120 yields 25.
 */
export const shareSold = ({ allTime, timeLimit }: { allTime: number; timeLimit: number }): string =>
  lumo.NumberUtil.ConvertNumberPrecent(timeLimit ? (allTime / timeLimit) * 100 : 0);
