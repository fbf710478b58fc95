/*
 * Draws one day of a fund with its rewards and claims them on a tap. The state in the data decides
 * the look: a waiting day has a dead button, a due day a live one, and a taken day a mark in place
 * of the button. Claiming changes nothing in the row itself; new data redraws it.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResSuperFoundationBean } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { lightTray } from '../../hub/tray.ts';
import { asIcons } from '../../reward/free/entries.ts';
import { warnOfFullCarport } from '../../awards/room.ts';

const COLOUR = 0x7a55d8;
const STATE = { waits: 0, due: 1, taken: 2 };

/** What a fund pays for one day. */
export type FundDay = GResSuperFoundationBean & { fund: number };

export class SuperFundItem extends ListItemRenderer<FundDay> {
  declare lblDay: Label;
  declare tray: Image;
  declare hoard: Image;
  declare rewardGroup: Group;
  declare btnGet: ComButton;
  declare hasGet: Group;
  declare getTip: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'SuperFund/SuperFundItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text('promotions.taken');
    this.tap(this.btnGet, this.claim);
  }

  protected override dataChanged(): void {
    // A row without data keeps what it showed last.
    if (!this.data) return;
    const { day, reward_state, rewards } = this.data;
    this.lblDay.text = text('promotions.day', day);
    lumo.ActivityReItem.fill(this.rewardGroup, asIcons(lumo.ActivityData.ParseServerGResRewards(rewards)));
    this.btnGet.visible = reward_state !== STATE.taken;
    this.btnGet.enabled = reward_state === STATE.due;
    // Gray is derived from enabled, so a button that cannot be pressed also looks that way.
    this.btnGet.gray = !this.btnGet.enabled;
    this.hasGet.visible = reward_state === STATE.taken;
    // Taken is asked first, then due; what remains is a day that still waits, which the tray calls
    // 'short'.
    lightTray(this, this.hasGet.visible ? 'taken' : this.btnGet.enabled ? 'due' : 'short', COLOUR);
  }

  private claim(): void {
    // Fund and day come from the row's own data, not from the tab chosen in SuperFund, so the
    // claim fits what the row shows.
    const { fund, day, rewards } = this.data!;
    // The result is not read: the claim follows without waiting for the player to react. Rewards
    // may be missing, hence the question mark.
    warnOfFullCarport(rewards?.cars);
    lumo.SuperFundModule.claim(fund, day);
  }
}
