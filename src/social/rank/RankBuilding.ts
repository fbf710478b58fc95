/*
 * Ranks players by the traffic of their public buildings, on the podium and in the rows. The
 * window gives its list, request and note to `showKept`, which reuses or fetches the rows; podium
 * and row class then write the traffic with the same converter.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TrafficRank } from '../../net/messages.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import { KeptRank } from './KeptRank.ts';
import { type RankLine, RankRowItem } from './RankRowItem.ts';

const TEXT = { caption: 400795, notice: 400761, score: 400762 };

/** Whose public buildings draw the most people. */
export class RankBuilding extends KeptRank<'BuildingTopList'> {
  protected override readonly scene = 'Public';

  override onCreate(): void {
    // Must run first: it blanks the line with the player's place, which `showKept` may fill at
    // once from a kept list.
    super.onCreate();
    this.showKept({
      ...TEXT,
      field: 'BuildingTopList',
      protocol: lumo.ConfigProto.GReqTopPublicTraffic,
      arrived: lumo.RankCommand.RANK_BUILDING_REFRESH,
      rowClass: RankBuildingItem,
      withMenu: true,
    });
  }

  protected override menuOf({ rid, company_level }: TrafficRank): MenuEntry[] {
    return aboutPlayer(rid, company_level);
  }

  protected override medallist(row: TrafficRank): Medallist {
    return { role: row, name: row.nick, score: lumo.Utils.ConvertNumberCommon(row.traffic) };
  }
}

export class RankBuildingItem extends RankRowItem<TrafficRank> {
  protected describe(row: TrafficRank): RankLine {
    this.roleHead.role = row;
    const postfix = lumo.Utils.ConvertNumberCommon(row.traffic);
    // A null change still shows the balance arrow; only an undefined one hides it.
    return { name: row.nick, level: row.company_level, prefix: text(TEXT.score), postfix, change: row.rank_change };
  }
}
