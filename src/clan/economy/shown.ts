import { AppConfig } from '../../core/platform/AppConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

const TIME_LEFT = 730134;
const [MINUTE, HOUR, DAY] = [60, 3600, 86400];

export const figure = (amount: number, decimals = 2): string => lumo.Utils.ConvertNumberCommon(amount, decimals);

export const isOwn = (rid: number): boolean => rid === lumo.RoleData.RoleID;

/** As mark-up: in the warning colour while `isShort`. */
export const warnedIf = (isShort: boolean, words: string | number): string =>
  isShort ? `<color=#FF1C1C>${words}</color>` : `${words}`;

export const showAward = (itemId: number, itemType: ActivityRewardType): void =>
  notify(lumo.ActivityCommand.AwardItemInfo, { itemId, itemType });

/** Writes how long a thing still lasts, in its largest unit; nothing for what lasts for ever. */
export function timeLeft(label: Label, expiry: number, rounding: 'up' | 'down'): void {
  const { TimeUtil, Utils } = lumo;
  const left = Math.max(0, expiry - Utils.getServerTime());
  label.visible = expiry !== AppConfig.TIME_FOREVER;
  label.text = text(TIME_LEFT) + (rounding === 'up' ? TimeUtil.FormatTime5Up(left) : TimeUtil.FormatTime5(left));
}

/** When a list has to be drawn again whose first thing expires in so many seconds. The last minute goes by seconds. */
export function secondsToNextChange(left: number): number {
  const unit = [DAY, HOUR, MINUTE].find((one) => left > one) ?? 1;
  const delay = left % unit || unit;
  return delay <= MINUTE ? 1 : delay;
}
