/*
 * Fits the shared prize row to the code match by giving it a skin, the progress held in
 * `DecodeModule` and the request that claims a prize.
 */
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { MatchRewardItem } from '../match/MatchRewardItem.ts';

/** A prize for a number of broken codes. */
export class DecodeRewardItem extends MatchRewardItem {
  protected override usualSkin(): AnySkin {
    return lumo.DecodeRewardItemSkin;
  }

  protected override get progress() {
    return lumo.DecodeModule.activity_data;
  }

  protected override claim(wins: number): void {
    lumo.DecodeModule.GReqGetActivityDecodeReward(wins);
  }
}
