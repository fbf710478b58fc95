/*
 * Draws one contest tab from the state in its row: a grey icon and a tick once it is over, a
 * turning light while it runs, neither when it is still to come.
 */
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import { ActivityItem } from '../../notice/ActivityItem.ts';
import type { ContestTab } from './ActivityRankCenter.ts';
import { ContestState } from './contests.ts';

/**
 * Titles lie ten apart: contest 2 has text 724221.
 */
const TITLES = 724201;

/** One contest in the row of tabs: today's shines, and those that are over are grey. */
export class RankActivityItem extends ActivityItem<ContestTab> {
  declare IconEffectGroup: Group;
  declare img_finish: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'RankActivityItemSkin');
  }

  protected override iconOf({ type, state }: ContestTab): string {
    // Contest 2 gives "Gray_FActivity_Rank_Icon2_png" when it is over, and the same name without
    // the prefix before that.
    return `${state === ContestState.ended ? 'Gray_' : ''}FActivity_Rank_Icon${type}_png`;
  }

  protected override titleOf({ type }: ContestTab): string {
    return text(TITLES + 10 * type);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data) this.setActivityState(this.data.state);
  }

  setActivityState(state: ContestState): void {
    this.img_finish.visible = state === ContestState.ended;
    // The tick is settled for every state before this return; only the light belongs to the
    // running contest.
    if (state !== ContestState.running) return;
    const light = this.addSprite(lumo.ImageEffectType.Eff_PointRot, this.IconEffectGroup, { scale: 0.8 });
    lumo.ImageEffect.runAction(light);
  }
}
