// The window about one holder of a post, as the answers to impeachment, referendum and recall deal with it.
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Official } from '../../net/messages.ts';
import { DataUserOfficialInfo as Store, isMe } from './DataUserOfficialInfo.ts';
import { treeOf } from './posts.ts';

export const VOTE_TAB = 1;
const FIRST_PAGES = ['OfficialDelateView', 'OfficialPublicView'];

/** Whether the player is the president of this holder's tree. */
export const presidesOver = ({ official_id }: Official): boolean =>
  isMe(Store.GetPresidentOfficerInfo(treeOf(official_id))?.rid);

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
