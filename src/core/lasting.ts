import { lumo } from '../lumo.ts';
import { AppConfig } from './platform/AppConfig.ts';
import { text } from './words.ts';

const PERMANENT = 118305;
const HOUR = 3600;

/** Of a moment or a length of time: what is kept for good says 0 or `TIME_FOREVER`. */
export const expires = (time: number | null | undefined): time is number => !!time && time !== AppConfig.TIME_FOREVER;

/** How long a car or an item lasts, in words. */
export const lasting = (seconds: number | null | undefined): string =>
  expires(seconds) ? lumo.Utils.formatTime3(seconds) : text(PERMANENT);

/** Days and hours. In the last hour there is nothing of either: then the minutes. */
export const daysAndHours = (seconds: number): string =>
  seconds < HOUR ? lumo.Utils.FormatTime2(seconds) : lumo.Utils.formatTime2(seconds);
