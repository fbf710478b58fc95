/*
 * Draws one growth goal of the chosen tree with its prizes, and claims it on a tap. The row's data
 * does not name its tree, so both drawing and claiming look up the selection in `RichForestData`.
 */
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GPlantTreeRewardInfo } from '../../../net/messages.ts';
import { prizesOf } from '../../awards/prizesOf.ts';
import { hasRoomForCars } from '../../awards/room.ts';
import { GOAL, GoalRow } from '../../tiers/GoalRow.ts';
import { RichForestData } from './RichForestData.ts';

const TEXT = { goal: 717810, tooSmall: 717853, notPlanted: 717854 };

/** What a tree bears once it has grown so far. */
export class RichForestTaskItem extends GoalRow<GPlantTreeRewardInfo> {
  protected override readonly colour = 0x3fa85c;
  declare lbl_text: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/RichForest', 'RichForestTaskItemSkin');
  }

  protected override get words() {
    return { go: 717813, claim: 717811, taken: 717812 };
  }

  /**
   * Follows the selection, which the view therefore changes before it hands over another tree's
   * rewards.
   */
  private get tree() {
    return RichForestData.getTreeInfo(RichForestData.selectTreeType);
  }

  protected override dataChanged(): void {
    const { data, tree } = this;
    if (!data || !tree) return;
    const isDue = tree.growth >= data.limit;
    const limit = lumo.Utils.ConvertNumberCommon(data.limit);
    this.lbl_text.text = text(TEXT.goal, RichForestData.treeName(tree.type), limit);
    lumo.ActivityReItem.fill(this.rewardGroup, prizesOf(data.rewards), lumo.Utils.ConvertNumberCommon2);
    // Taken outranks due: a claimed goal of 40 on a tree of 48 is still reached, but must not be
    // offered again.
    this.setButtonState(data.rewarded ? GOAL.taken : isDue ? GOAL.due : GOAL.short);
    this.getBtn.gray = !isDue;
  }

  onClick(): void {
    const { data, tree } = this;
    // A claimed goal ignores taps, while one not yet reached explains itself below.
    if (!data || !tree || data.rewarded) return;
    if (tree.growth < data.limit) {
      lumo.MessageTip.AddMessageInfo2Tag(tree.is_bought ? TEXT.tooSmall : TEXT.notPlanted);
    } else if (hasRoomForCars(data.rewards?.cars)) {
      // Tree type and limit together name the goal to the server.
      RichForestData.GReqPlantTreeReward(tree.type, data.limit);
    }
  }
}
