/*
 * Keeps the server's record of each gift box and works out from it which boxes can be opened now.
 * The records come by a push or by a query, and both go through apply, which replaces them all,
 * renews the menu button and tells the screens to redraw. Opening a box adjusts the one record
 * locally unless the answer is already known. The boxes themselves come from the config table and
 * are joined to the records by Id.
 */
import { freshAtLogout } from '../../../../core/atLogout.ts';
import { atMidnight } from '../../../../core/atMidnight.ts';
import { Config, type Row } from '../../../../core/tables/Config.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResPreferentialGiftInfos } from '../../../../net/messages.ts';
import { query, request } from '../../../../net/request.ts';

export type Box = Row<'PreferentialGift'>;
type BoxRecord = Omit<GResPreferentialGiftInfos['infos'][number], 'type'>;

const TITLE = 718301;
const BUTTON = 'PreferentialGift';

/** Costs nothing. */
export const isDirect = (box: Box): boolean => box.Type === 0;

/** Boxes at a good price, and one for nothing. */
export class PreferentialGiftData {
  /** By the box's `Id`. */
  static infos: Record<number, BoxRecord | undefined> | null = null;

  static {
    atMidnight(() => this.GReqPreferentialGiftInfos());
  }

  static boxes(): Box[] {
    // Object.values makes a new array, so sorting it leaves the config table alone.
    return Object.values(Config.PreferentialGift).sort((a, b) => a.Index - b.Index);
  }

  /** A box of which the server does not speak was neither bought nor opened. */
  static recordOf({ Id }: Box): BoxRecord {
    // Zero counts mean that a free box without a record can be opened if its LimitNum is above
    // zero, while a paid one cannot.
    return this.infos?.[Id] ?? { limit_times: 0, reward: 0 };
  }

  static canOpen(box: Box): boolean {
    const { limit_times, reward } = this.recordOf(box);
    // A free box with LimitNum 3 opens while limit_times is 0, 1 or 2. A paid box needs a reward
    // waiting, whatever its limit.
    return reward > 0 || (isDirect(box) && limit_times < box.LimitNum);
  }

  static haveReward(): boolean {
    return this.boxes().some((box) => this.canOpen(box));
  }

  /** Takes what the server has pushed, or asks for it. */
  static GReqPreferentialGiftInfos(message?: GResPreferentialGiftInfos) {
    if (message) return this.apply(message);
    return query(ConfigProto.GReqPreferentialGiftInfos, {}, (answer) => this.apply(answer));
  }

  private static apply({ infos }: GResPreferentialGiftInfos): void {
    const { ActivityCommand, AppConfig, MenuBtnData } = lumo;
    // The server's type serves as the key that recordOf looks up by Id. If a type came twice, the
    // later record would win.
    this.infos = Object.fromEntries(infos.map((info) => [info.type, info]));
    const button = {
      name: BUTTON,
      icon: AppConfig.IsChecking ? 'FActivity1_PG_icon_png' : 'FActivity_PG_icon_png',
      lan: TITLE,
      visible: () => true,
      // Worked out whenever it is called, so the point follows the current records and not those
      // of the moment the button was added.
      point: () => this.haveReward(),
      effct: () => false,
      command: () => notify(ActivityCommand.PreferentialGiftView),
    };
    MenuBtnData.AddBtn(button, true);
    notify(ActivityCommand.PreferentialGiftRefresh);
  }

  static GReqPreferentialGiftReward(type: number, box: Box) {
    // Opening a free box uses up one time (limit_times 0 becomes 1); opening a paid one uses up a
    // waiting reward (reward 2 becomes 1). The change is written under type but read back by the
    // box's Id, so callers must pass the same number for both.
    const answered = (_: object, isKnown: boolean): void => {
      const { limit_times, reward } = this.recordOf(box);
      const after = isDirect(box) ? { limit_times: limit_times + 1, reward } : { limit_times, reward: reward - 1 };
      if (!isKnown) this.infos = { ...this.infos, [type]: after };
      lumo.MenuBtnData.RefreshBtn(BUTTON);
      notify(lumo.ActivityCommand.PreferentialGiftRefresh);
    };
    // Names the count that an opening changes, and reads it afresh at each call.
    const addsTo = () => this.recordOf(box)[isDirect(box) ? 'limit_times' : 'reward'];
    return request(
      ConfigProto.GReqPreferentialGiftReward,
      { type },
      { answered, addsTo, reads: () => this.GReqPreferentialGiftInfos() },
    );
  }

  static readonly clear = freshAtLogout(this);
}
