import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RoleLooks } from '../../ui/icons/RoleHead.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import { RankBase } from './RankBase.ts';
import { type PlatformRank, RankData } from './RankData.ts';
import { type RankLine, RankRowItem } from './RankRowItem.ts';

const TEXT = { caption: 744204, notice: 744205, server: 744202, failed: 'rank.failed' };

/** The player's friends on a host platform, in the order in which the platform names them. */
export class QQRank extends RankBase<PlatformRank> {
  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.notice), RankQQItem, true);
    this.refreshTime_label.text = text(TEXT.caption);
    this.hear(lumo.RankCommand.RANK_QQRank_REFRESH, () => this.setData(RankData.QQRankList));
    lumo.RoleData.getQQRankList(this.onReply, this);
  }

  private onReply(reply: unknown): void {
    // The next account must not get this one's friends.
    if (this.m_bIsClose) return;
    const { error, msg } = (reply ?? {}) as { error?: number | string; msg?: unknown };
    if (Number(error) !== 0 || !Array.isArray(msg)) return lumo.MessageTip.AddMessageInfo(text(TEXT.failed));
    RankData.QQRankList = msg as PlatformRank[];
    notify(lumo.RankCommand.RANK_QQRank_REFRESH);
  }

  protected override medallist(row: PlatformRank): Medallist {
    return { role: looksOf(row), name: row.name, score: `Lv ${row.level}` };
  }
}

export class RankQQItem extends RankRowItem<PlatformRank> {
  protected describe(row: PlatformRank): RankLine {
    this.roleHead.role = looksOf(row);
    const { name, level, server } = row;
    return { name, level, prefix: text(TEXT.server), postfix: server };
  }
}

function looksOf({ rid, head, head_url }: PlatformRank): RoleLooks {
  // The platform may write an address; it only says that the player has a picture of his own.
  return { rid: Number(rid), head: Number(head), head_url: !!head_url && head_url !== '0' };
}
