import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { festiveSetting } from './festiveSetting.ts';

const TEXT = { dates: 710702, hours: 730129 };
const HOUR = 3600;

/** When Christmas is, and where its trees stand. */
export class ChristmasPoster extends BasePanel {
  declare lbl_activitytime: Label;
  declare stage_fairy: Group;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Christmas/ChristmasPoster');
  }

  override onCreate(): void {
    super.onCreate();
    const { ChristmasData, Utils } = lumo;
    const dates = Utils.dateSpan('MM.dd', ChristmasData.startTime, ChristmasData.endTime);
    this.lbl_activitytime.text = text(TEXT.dates, ...dates, text(TEXT.hours, festiveSetting('Npc_Show_Cd') / HOUR));
    ImageEffect.runAction(this.addSprite(ImageEffectType.Eff_MoonFairy, this.stage_fairy, { x: 55, y: 200 }));
  }
}
