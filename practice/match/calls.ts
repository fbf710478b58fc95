import { type Activity, type MsgRule, type Player } from '../kit/index.ts';
import { textIn } from '../kit/texts.ts';
import { ChatServerTypeConfig, postLine } from '../social/chat.ts';

/** A rival looks for a third player, in the open chat. */
export function invite(activity: Activity, rival: Player, player: Player, key: string, link: MsgRule): void {
  if (!activity.isOn(player)) return;
  postLine(rival, ChatServerTypeConfig.World, textIn(player.line?.language ?? 'Cn', key, link));
}
