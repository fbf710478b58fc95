import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { lightTray } from '../hub/tray.ts';

const TEXT = { level: 201, opensAt: 741402 };

/** How far a player is with a goal: short of it, free to claim it, or done with it. */
export const GOAL = { short: 0, due: 1, taken: 2 } as const;

/** A goal with its rewards, on a `GoalStop`, `GoalShelf` or `GoalCard`: the button leads to where it is reached, then claims it, then is a stamp. */
export abstract class GoalRow<T> extends ListItemRenderer<T> {
  declare tray: Image;
  declare rewardGroup: Group;
  declare getBtn: ComButton;
  declare hasGet: Group;
  declare getTip: Label;

  /** Of its event. */
  protected readonly colour: number = 0xe89a2c;

  /** What the button and the stamp say, by their keys. */
  protected get words(): { go: number; claim: number; taken: number } {
    return { go: 720255, claim: 7900006, taken: 710852 };
  }

  abstract onClick(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(this.words.taken);
    this.tap(this.getBtn, this.onClick);
    lumo.ActivityReItem.explainIn(this, this.rewardGroup);
  }

  /** Where a goal is reached may open only at some level of the company. */
  setButtonState(state: number, opensAt = 0): void {
    const isDue = state === GOAL.due;
    lightTray(this, isDue ? 'due' : state === GOAL.taken ? 'taken' : 'short', this.colour);
    this.hasGet.visible = state === GOAL.taken;
    this.getBtn.visible = state !== GOAL.taken;
    this.getBtn.currentState = isDue ? 'SYellow' : 'SBlue';
    const isTooEarly = lumo.RoleData.CompanyLevel < opensAt;
    this.getBtn.text = isTooEarly ? text(TEXT.level, opensAt) : text(isDue ? this.words.claim : this.words.go);
    this.getBtn.whyNot = isTooEarly ? text(TEXT.opensAt, opensAt) : null;
  }

  /** For a button that offers to claim what cannot be claimed yet: it says why, and the prizes wait out of the light. */
  protected holdBack(reason: string | null): void {
    this.getBtn.whyNot = reason;
    if (reason && !this.hasGet.visible) lightTray(this, 'short', this.colour);
  }
}
