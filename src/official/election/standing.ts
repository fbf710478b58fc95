// What the election's tabs and its single screen do alike.
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text, type TextValue } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { OfficialElectionState as State, OfficialVoteType } from '../model/enums.ts';
import { popupOf } from '../popupOf.ts';

export const ELECTION_TEXT = { stand: 741090, raise: 741091, vote: 741092, onlyCandidates: 741172, cash: 741117 };
const TEXT = { fee: 741121, refund: 741122, over: 741120, conditions: 1000000, counting: 741035, decided: 741057 };

export interface Condition {
  line: string;
  isMet: boolean;
}

export const raisesCapital = (post: number): boolean =>
  Config.Official[post].ElectType === Number(OfficialVoteType.Fund);

export const seatsToElect = (post: number): number => lumo.DataUserOfficialInfo.GetElectionInfo(post)?.people ?? 0;

/** How an election stands whose voting is over: nobody can enter it or back a candidate any more. Null until then. */
export function closedState(post: number): string | null {
  const state = lumo.DataUserOfficialInfo.GetElectionState(post);
  if (state === State.Counting) return text(TEXT.counting);
  return state === State.Ready ? text(TEXT.decided) : null;
}

/** The wording of a post's nth condition. One that has none is not asked for. */
export function conditionText(post: number, n: number, ...values: TextValue[]): string | null {
  const key = TEXT.conditions + 10 * post + n;
  return lumo.Language.IsExist(key) ? text(key, ...values) : null;
}

/** Each row lies on a slot of its own. */
export function listConditions(
  list: UpgradeCom,
  slots: readonly DisplayObject[],
  conditions: Condition[],
  hasBullets = true,
): void {
  list.clearItems();
  for (const { line, isMet } of conditions) list.appendItem(line, isMet, true, hasBullets, null, false);
  list.setItemTextAttr(
    { size: 22, fit: 'shrink', right: 124 },
    { size: 22, width: 105, textAlign: hasBullets ? 'right' : 'center' },
  );
  slots.forEach((slot, n) => (slot.visible = n < conditions.length));
}

/** Tells the fee, and goes on if the player agrees and can pay it. */
export function confirmFee(post: number, stand: () => void): void {
  const { NeedCash } = Config.Official[post];
  const lines = [text(TEXT.fee, lumo.Utils.ConvertNumberCommon(NeedCash)), text(TEXT.refund)];
  notify(lumo.OfficialCommand.OFFICIAL_DIALOG, {
    title: ELECTION_TEXT.stand,
    msg: lines.map((line) => `<font color='#286892'>${line}</font>`).join('\n'),
    callback(agrees) {
      if (agrees && lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, NeedCash, MoneyEvent.OfficialElection))
        stand();
    },
  });
}

/** Closes the page's own popup, whatever lies over it. */
export function closeElection(page: DisplayObject): void {
  const popup = popupOf(page);
  if (popup && lumo.UpManager.dismiss(popup)) lumo.MessageTip.AddMessageInfo2Tag(TEXT.over);
}

export function showAmount(slider: SelectProgress, amount: number): void {
  slider.setTipText(`<font color='#8D8473' size=28>${lumo.Utils.ConvertNumberCommon(amount, 2)}</font>`);
}

export function setSlider(
  slider: SelectProgress,
  isActive: boolean,
  ...range: [least: number, most: number, value: number]
) {
  slider.offer(...range);
  slider.setGray(!isActive);
  slider.touchChildren = isActive;
}

/** From the least raise to all the cash; with less than that, stuck at what there is. Gives the least raise. */
export function offerCash(slider: SelectProgress): number {
  const [least, cash] = [Number(Config.SystemScroll.Official_Money_Add_Min.Value), cashAtHand()];
  slider.hs_sliderBar.grows = true;
  if (cash < least) setSlider(slider, false, 0, cash, cash);
  else setSlider(slider, true, least, cash, least);
  slider.setStepValue(least);
  return least;
}

/** A company in debt has nothing to raise. */
export const cashAtHand = (): number => Math.max(0, Math.floor(lumo.RoleData.Cash));
export const cashLine = (): string => text(ELECTION_TEXT.cash, lumo.Utils.ConvertNumberCommon(lumo.RoleData.Cash, 2));
export const adviseOnCash = (): unknown => lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Cash);
