import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { lightTray } from '../../../hub/tray.ts';
import { asIcons, tableRewards } from '../entries.ts';

const COLOUR = 0x3f8fe0;
const TEXT = { invite: 731023, claim: 731024 };

/** How far the player is with a step; the pages list them in this order. */
export const STEP = { claimable: 1, short: 2, claimed: 3 };

/** Opens the host's menu for sharing. Only one host has one; elsewhere the first page counts an invitation itself. */
export function openShareMenu(): void {
  const { AppConfig, SourceUtils, MessageTip } = lumo;
  if (SourceUtils.isWanBa() && AppConfig.OPEN_DATA) AppConfig.showShareMenu?.();
  else MessageTip.AddMessageInfo2Tag('free.inviteOnFirstPage');
}

/** One step on the way to an invitation reward. */
export abstract class InviteRow<T> extends ListItemRenderer<T> {
  declare lblTitle: Label;
  declare lblNote: Label;
  declare lblProgress: Label;
  declare tray: Image;
  declare rewardGroup: Group;
  declare btnAct: ComButton;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnAct, this.act);
  }

  protected abstract act(): void;

  protected showRewards(cell: unknown): void {
    lumo.ActivityReItem.fill(this.rewardGroup, asIcons(tableRewards(cell)));
  }

  /** Whether the button claims the reward or leads to an invitation; a step that is done has nothing left to do. */
  protected showButton(state: 'invite' | 'claim' | 'done'): void {
    lightTray(this, ({ invite: 'short', claim: 'due', done: 'taken' } as const)[state], COLOUR);
    this.btnAct.currentState = state === 'invite' ? 'SBlue' : 'SYellow';
    this.btnAct.text = text(state === 'invite' ? TEXT.invite : TEXT.claim);
    this.btnAct.whyNot = state === 'done' ? text('free.stepDone') : null;
  }
}
