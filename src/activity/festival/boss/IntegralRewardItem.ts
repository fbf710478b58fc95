/*
 * Draws one score goal of the boss fight, with its meter, rewards and button, and sends the claim
 * when tapped. The player's score comes from `WorldBossData`, while the row's data says what is
 * needed and whether it was taken.
 */
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { figure, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Meter } from '../../../ui/pieces/Meter.tsx';
import { entriesOfCell } from '../../awards/RankRewardRow.ts';
import { warnOfFullCarport } from '../../awards/room.ts';
import { GOAL, GoalRow } from '../../tiers/GoalRow.ts';
import type { PointReward } from './WorldBossData.ts';

const TEXT = { title: 716202, progress: 716203, claim: 716204, taken: 716205 };

export class IntegralRewardItem extends GoalRow<PointReward> {
  protected override readonly colour = 0xe0546a;
  declare lblTitle: Label;
  declare progress: Meter;
  declare lblProgress: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'WorldBoss/IntegralRewardItemSkin');
  }

  protected override get words() {
    return { go: TEXT.claim, claim: TEXT.claim, taken: TEXT.taken };
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { NeedPoint, Reward, is_get } = this.data;
    // Capped at the goal, so a score of 800 against 500 reads 500/500 and the shortfall below is
    // never negative.
    const reached = Math.min(NeedPoint, lumo.WorldBossData.def_point);
    this.lblTitle.text = text(TEXT.title, lumo.Utils.ConvertNumberCommon(NeedPoint));
    const figures = [reached, NeedPoint].map(figure);
    this.lblProgress.text = text(TEXT.progress) + figures.join('/');
    this.progress.progress = [reached, NeedPoint];
    // Says nothing about the points: an unreached goal is due as well, and `holdBack` is given the
    // reason why it must wait, or null once the score suffices.
    this.setButtonState(is_get ? GOAL.taken : GOAL.due);
    const short = lumo.Utils.ConvertNumberCommon(NeedPoint - reached);
    this.holdBack(reached < NeedPoint ? text('boss.pointsShort', short) : null);
    lumo.ActivityReItem.fill(this.rewardGroup, entriesOfCell(Reward));
  }

  onClick(): void {
    if (!this.data) return;
    const rewards = lumo.ActivityData.ParseConfigReward(this.data.Reward);
    // The warning's result is not used, so the claim goes out in either case.
    warnOfFullCarport(rewards.filter(({ type }) => type === ActivityRewardType.Car));
    lumo.WorldBossData.getReward(this.data.Type);
  }
}
