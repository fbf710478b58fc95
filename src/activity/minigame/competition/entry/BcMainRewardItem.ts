/*
 * Draws one tier of the competition's rewards, in one of two forms. An income tier shows a title,
 * the best income against the needed one, a meter and a state; a rank tier has just its title. The
 * rewards themselves are filled in the same way for both. The best income is read from
 * `ActivityBcData` while drawing and is not part of the row's data.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Row } from '../../../../core/tables/Config.ts';
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { lightTray } from '../../../hub/tray.ts';
import { entriesOf, type TierReward } from '../../../tiers/ActivityBaseItem.ts';

/**
 * `kind` tells which table the row is from, and so which of its columns may be read.
 */
export type RewardTier =
  | { kind: 'income'; row: Row<'CompetitionIncomeReward'> }
  /** `curRank` is the player's place in that chart, 0 for none. */
  | { kind: 'rank'; row: Row<'CompetitionRankReward'>; curRank: number };

const TEXT = { income: 370102, server: 370103, allServers: 370104, reached: 370105, missed: 370106 };
const COLOUR = { reached: 0x209d0f, missed: 0xce6c6c, tray: 0x2f78c8 };
const OWN_SERVER = 1;

/** What one income, or a few places of a chart, are worth. */
export class BcMainRewardItem extends ListItemRenderer<RewardTier> {
  declare label_title: Rich;
  declare label_target: Rich;
  declare label_state: Label;
  declare progress: Meter;
  declare tray: Image;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/BusinessCompetition', 'BcRewardItemSkin');
  }

  protected override dataChanged(): void {
    const tier = this.data;
    if (!tier) return;
    // Set both ways, so an item that showed a place before gets its meter back for an income.
    this.label_target.visible = this.label_state.visible = this.progress.visible = tier.kind === 'income';
    // The plain state comes first; `showIncome` turns it to 'due' if the income is reached.
    lightTray(this, 'short', COLOUR.tray);
    if (tier.kind === 'income') this.showIncome(tier.row.Income);
    else this.label_title.text = titleOf(tier.row);
    lumo.ActivityReItem.fill(this.rewardGroup, entriesOf(tier.row.Reward as TierReward));
  }

  private showIncome(needed: number): void {
    const { ConvertNumberCommon } = lumo.Utils;
    // An income not known yet counts as 0.
    const best = lumo.ActivityBcData.income ?? 0;
    const isReached = best >= needed;
    if (isReached) lightTray(this, 'due', COLOUR.tray);
    this.label_title.text = text(TEXT.income);
    this.label_target.text = `[img]FCommon_PreIncome_png[/img]${ConvertNumberCommon(best)}/${ConvertNumberCommon(needed)}`;
    // Capped so that the bar stops at full: a best of 700 for 500 needed gives [500, 500].
    this.progress.progress = [Math.min(best, needed), needed];
    this.label_state.text = text(isReached ? TEXT.reached : TEXT.missed);
    this.label_state.textColor = isReached ? COLOUR.reached : COLOUR.missed;
  }
}

function titleOf({ Type, RankStart, RankEnd }: Row<'CompetitionRankReward'>): string {
  // Places 1 to 1 become "1", places 4 to 10 become "4-10".
  const places = RankStart === RankEnd ? String(RankStart) : `${RankStart}-${RankEnd}`;
  return text(Type === OWN_SERVER ? TEXT.server : TEXT.allServers, places);
}
