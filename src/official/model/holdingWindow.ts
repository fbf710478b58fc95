// The window about one holder of a post, as the answers to impeachment, referendum and recall deal with it.
import { clock } from '../../core/utils/clock.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Official } from '../../net/messages.ts';
import { DataUserOfficialInfo as Store, isMe } from './DataUserOfficialInfo.ts';
import { OfficialDelateType as Kind } from './enums.ts';
import { treeOf } from './posts.ts';

export const VOTE_TAB = 1;
const FIRST_PAGES = ['OfficialDelateView', 'OfficialPublicView'];

/** Whether the player is the president of this holder's tree. */
export const presidesOver = ({ official_id }: Official): boolean =>
  isMe(Store.GetPresidentOfficerInfo(treeOf(official_id))?.rid);

export const facesVote = ({ impeach_time }: Official): boolean => impeach_time > clock.getServerTime();

export const facesReferendum = (official: Official): boolean =>
  facesVote(official) && official.against_type === Number(Kind.Public);

/** On the vote that runs against him, or on the tabs that start one. A president has the tab for recalling besides. */
export function openHolding(official: Official): void {
  const presides = presidesOver(official);
  let type = presides ? Kind.Delate2 : Kind.Delate1;
  if (facesReferendum(official)) type = presides ? Kind.DelateVote4 : Kind.DelateVote2;
  else if (facesVote(official)) type = presides ? Kind.DelateVote3 : Kind.DelateVote1;
  const tabs = facesVote(official) ? VOTE_TAB : 0;
  notify(lumo.OfficialCommand.OFFICIAL_DELATE_AND_VOTE, { type, id: official.unique_id, tabs });
}

export function showRecord(official: Official | null): void {
  if (official) Store.UpdateOfficial(official);
  notify(lumo.OfficialCommand.DELATE_REFRESH);
  notify(lumo.OfficialCommand.DELATE_VOTE_REFRESH);
}

/** The player may have left it before the answer came: no other window goes in its place. */
export function leaveHoldingWindow(): void {
  const { UpManager, PopTabView } = lumo;
  const top = UpManager.CurrentPanel;
  if (top instanceof PopTabView && FIRST_PAGES.includes(top.viewStrs[0])) UpManager.history(false);
}
