import { lumo } from '../../../../lumo.ts';
import { InvitePage } from './InvitePage.ts';
import { type MyInvite, MyInviteItem } from './MyInviteItem.ts';

const TIP = 731021;
/** These have pages of their own. */
const ELSEWHERE = [2, 3];
const SHARES = 1;

/** Rewards for sharing the invitation. */
export class MyInviteView extends InvitePage<MyInvite> {
  override onCreate(): void {
    super.onCreate();
    this.show(TIP, MyInviteItem);
    this.hear(lumo.ActivityCommand.MyInviteView_Refresh, () => this.onrefresh());
    lumo.InviteData.getMyInvite();
  }

  /** The server tells of the step at which the player stands; what the next ones bring follows it. */
  override onrefresh(): void {
    const mine = lumo.InviteData.myInviteList.filter(({ type }) => !ELSEWHERE.includes(type));
    const current = mine.find(({ type }) => type === SHARES)?.level ?? Infinity;
    const steps = lumo.GameConfig.select('InviteReward', { Type: SHARES }) ?? [];
    const last = steps.at(-1)?.Value ?? 0;
    const ahead = steps.filter(({ Level }) => Level > current && Level <= last);
    this.list.items = [...mine, ...ahead.map(({ Level: level }) => ({ type: SHARES, level, isAhead: true }))];
  }
}
