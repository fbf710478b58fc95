/*
 * Shows the party's progress towards its goal, the rewards and the ranking of the guests. Goal and
 * rewards come from the table row for the banquet's type when the view is created; atmosphere and
 * guests come with the answer to the request sent last. That answer is sorted once and feeds the
 * list, the podium and the player's own rank.
 */
import type { BanquetGuest, GResBanquetTop } from '../../../data/schema/messages.d.ts';
import type { TableRewardEntry } from '../../activity/awards/rewardEntries.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import { FamousBanquetCommand } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { figuresOf } from '../party.ts';

/** Who has done how much for the party, and what everybody takes home once it reaches its goal. */
export class FamousBanquetRankView extends BasePanel {
  declare list_reward: ListBox<TableRewardEntry>;
  declare m_progress: Meter;
  declare lbl_atmosphere: Label;
  declare lbl_rank: Label;
  declare podium: Podium;
  declare list_rank: ListBox<BanquetGuest & { rank: number }>;

  private target = 0;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetRankViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const row = Data.banquet && lumo.Config.PartyType[Data.banquet.type];
    // Stays 0 when no banquet is known or its type has no row.
    this.target = row?.AtmosphereTarget ?? 0;
    this.list_reward.items = lumo.ActivityData.ParseConfigReward(row?.RankGif);
    this.hear(FamousBanquetCommand.FamousBanquetRankView_Refresh, this.updateRank);
    Data.GReqBanquetTop(Data.join_id);
  }

  private updateRank({ atmosphere, tops }: GResBanquetTop): void {
    this.m_progress.progress = [atmosphere, this.target];
    this.lbl_atmosphere.text = figuresOf(atmosphere, this.target);
    // Ranks follow the sorted places: 50, 120 and 80 become 120 first, 80 second and 50 third.
    // Equal guests keep the order of the answer but still get different ranks.
    const ranked = tops
      .toSorted((a, b) => b.atmosphere - a.atmosphere)
      .map((guest, index) => ({ ...guest, rank: index + 1 }));
    this.list_rank.items = ranked;
    // The podium is handed the list itself, so its items are set beforehand. The guest's
    // atmosphere is renamed to keep it apart from the party's total.
    this.podium.honour(this.list_rank, ({ nick, head, hanger_id, atmosphere: brought }) => ({
      role: { head, hanger_id },
      name: nick,
      score: figuresOf(brought),
    }));
    // A player who is not among the tops is shown as 0.
    this.lbl_rank.text = ranked.find(({ rid }) => rid === lumo.RoleData.RoleID)?.rank ?? 0;
  }
}
