/*
 * Binds the shared match prize row to this activity: the base class gets its skin and progress
 * data from here, and a claim goes out as a request with the number of wins.
 */
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { MatchRewardItem } from '../match/MatchRewardItem.ts';

/** A prize for a number of won land matches. */
export class DelimitLandRewardItem extends MatchRewardItem {
  protected override usualSkin(): AnySkin {
    return lumo.DelimitLandRewardItemSkin;
  }

  protected override get progress() {
    return lumo.DelimitLandData.activity_data;
  }

  protected override claim(wins: number): void {
    lumo.DelimitLandData.GReqGetActivityDelimitReward(wins);
  }
}
