/*
 * Draws one tab in the row of rounds. Its data is the round's number, from which the caption is
 * worded, and the tab of the current round also gets an animated light. The plate follows the
 * selection instead, so the chosen tab and the lit tab can be two different ones.
 */
import { ImageEffect } from '../../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../../anim/sprites/ImageEffectType.ts';
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { roundWord } from './wording.ts';

const CAPTION = 716807;

/** A round's tab; a light runs round that of the current one. */
export class TabRoundsItem extends ListItemRenderer<number> {
  declare lbl_round: Label;
  declare grp_light: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/TimelimitIndiana', 'TabRounds');
  }

  protected override skinState(): string {
    return this.selected ? 'down' : 'up';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.lbl_round.text = text(CAPTION, roundWord(this.data));
    // In a pause getCurRound names the round to come; when it finds neither it gives 0, and 0 || 1
    // lights the first tab.
    if (this.data !== (lumo.TimelimitIndianaData.getCurRound() || 1)) return;
    const light = this.addSprite(ImageEffectType.Eff_TabRoundsItem, this.grp_light, { x: -15, y: -10 });
    Object.assign(light, { scaleX: 1.3, scaleY: 1.2 });
    ImageEffect.runAction(light);
  }
}
