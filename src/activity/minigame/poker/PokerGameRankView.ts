/*
 * Shows the ranking of the poker players, with medallists and the player's own place. Asking and
 * drawing are apart: onrefresh sends the request, its answer is stored in PokerData and announced
 * as PokerGameRank_Refresh, and refreshPanel only reads the stored list.
 */
import { text } from '../../../core/words.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { PokerRankBean } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { aboutPlayer } from '../../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import type { Medallist } from '../../../ui/pieces/PodiumPlace.tsx';
import { PokerData } from './PokerData.ts';
import { PokerGameRankItem } from './PokerGameRankItem.ts';

/**
 * The whole table is handed to showMyRank, so renaming a key is not just a matter of this class.
 */
const TEXT = { refreshed: 714704, nobody: 732802, myRank: 732804, unranked: 732805 };

/** Who has played best since the activity began. */
export class PokerGameRankView extends RankBase<PokerRankBean> {
  protected override readonly scene = 'Fair';

  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.nobody), PokerGameRankItem, true);
    this.refreshTime_label.text = text(TEXT.refreshed);
    this.onrefresh();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'PokerGameRankView');
  }

  override regNotification(): string[] {
    return [lumo.ActivityCommand.PokerGameRank_Refresh];
  }

  /** By itself it would ask for the ranking, which brings it here again. */
  override refreshPanel(): void {
    this.setData(PokerData.rankList);
  }

  override onrefresh(): void {
    super.onrefresh();
    PokerData.GReqPokerRank();
  }

  /** The server tells the player's place, whether his row is in the list or not. */
  override setMyRankInfo(): void {
    // The place is -1 before the first answer. Anything negative becomes 0, in PokerData as well,
    // while a place such as 7 stays as it is.
    PokerData.myRank = Math.max(0, PokerData.myRank);
    this.myRank = PokerData.myRank;
    this.showMyRank(this.myRank, TEXT);
  }

  protected override menuOf({ rid, company_level }: PokerRankBean): MenuEntry[] {
    return aboutPlayer(rid, company_level);
  }

  protected override medallist(row: PokerRankBean): Medallist {
    // The podium wants other names than the message has: head_id becomes head and nick becomes
    // name. The score is written as in PokerGameRankItem, so both read alike.
    const { head_id: head, head_url, hanger_id, rid, nick: name, score } = row;
    return { role: { head, head_url, hanger_id, rid }, name, score: lumo.Utils.ConvertNumberCommon(score) };
  }
}
