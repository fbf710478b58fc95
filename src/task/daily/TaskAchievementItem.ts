import { figure, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { moneyIcon } from '../rewards.ts';
import { type AchievementInWork, isClaimable, isFinished } from './achievements.ts';
import { canJump, follow } from './jumps.ts';
import { showOffer } from './rowButton.ts';

const TEXT = { achievements: 19920000, levels: 742237, publicBuildings: 500300 };
/** Types whose target has a name, and where those names begin: honours, clan titles, clan challenges. */
const NAMED_TARGETS: Record<number, number | undefined> = { 50: 110000, 120: 300720, 130: 308900 };
const PUBLIC_BUILDING = 250;
const ANY_ITEM = 'Item_199_png';

export class TaskAchievementItem extends ListItemRenderer<AchievementInWork> {
  declare progress: Meter;
  declare lb_Text: Label;
  declare achieve_icon: Image;
  declare lbl_task_title: Label;
  declare lbl_task_tip: Label;
  declare reward_btn: ComButton;
  declare group_finished: Group;
  declare lbl_finished: Label;
  declare reward_icon1: Image;
  declare lbl_reward1: Label;
  declare reward_icon2: Image;
  declare lbl_reward2: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('TaskCenter', 'TaskAchievementItem');
  }

  /** A row is filled and tapped only while it has one. */
  private get achievement(): AchievementInWork {
    return this.data!;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.reward_btn, () => {
      if (isClaimable(this.achievement)) lumo.TaskModule.ReqTaskAchievementReward(this.achievement.type);
      else follow(this.achievement.config_achieve.UnityOpenId, 'first');
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, level, progress, config_achieve: row } = this.achievement;
    const finished = isFinished(this.achievement);
    const shown = [Math.min(progress, row.Value), row.Value] as const;
    this.progress.progress = shown;
    this.lb_Text.text = shown.map(figure).join('/');
    this.achieve_icon.source = `${row.IconName}_png`;
    this.lbl_task_title.text = `${text(TEXT.achievements + type)} ${text(TEXT.levels + level - Number(finished))}`;
    this.lbl_task_tip.text = text(TEXT.achievements + type + 1, this.target, row.Supplement);
    this.group_finished.visible = finished;
    const leadsOn = !finished && canJump(row.UnityOpenId);
    showOffer(this.reward_btn, isClaimable(this.achievement) ? 'claim' : leadsOn ? 'go' : null);
    this.showRewards();
  }

  private get target(): string | number {
    const { type, config_achieve: row } = this.achievement;
    if (type === PUBLIC_BUILDING) return text(TEXT.publicBuildings + (row.Supplement % 2000));
    const names = NAMED_TARGETS[type];
    if (!names) return lumo.Utils.ConvertNumberCommon(row.Value);
    return text(names + row.Value - Number(isFinished(this.achievement)));
  }

  private showRewards(): void {
    const { type, level, config_achieve } = this.achievement;
    const rewards = Object.entries(lumo.TaskData.GetTaskAchievementReward(type, level, config_achieve.Level));
    const slots = [
      [this.reward_icon1, this.lbl_reward1],
      [this.reward_icon2, this.lbl_reward2],
    ] as const;
    for (const [at, [icon, label]] of slots.entries()) {
      icon.visible = label.visible = at < rewards.length;
      if (!icon.visible) continue;
      const [kind, amount = 0] = rewards[at];
      icon.source = moneyIcon(kind === 'gold' ? 'bindingGold' : kind) ?? ANY_ITEM;
      const count = typeof amount === 'object' ? Object.values(amount).at(-1) : amount;
      label.text = lumo.Utils.ConvertNumberCommon(count ?? 0);
    }
  }
}
