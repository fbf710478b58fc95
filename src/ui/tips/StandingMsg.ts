import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** What it leaves free at either end of the city's chat line, and below it. */
const [BESIDE, BELOW] = [14, 8];

/** Stays until it is taken off, where no screen has a button: at the upper edge, or over the chat line of the bare city. */
export class StandingMsg extends CComponent {
  declare lblMessage: Label;

  constructor(text: string) {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.skinName = lumo.Utils.getAppSkin('common', 'StandingMsgSkin');
    this.lblMessage.text = text;
    this.every(100, this.place);
  }

  place(): void {
    const { stageWidth, stageHeight, menuLevel } = lumo.ApplicationMediator.app();
    const { isPHX, BangHeight, gestureBar } = lumo.AppConfig;
    const top = isPHX ? BangHeight : 0;
    const touched = this.stage?.touchAt(stageWidth / 2, top + this.height / 2);
    // Up there the city shows the player's money, with a button each.
    const isBareCity = touched instanceof DisplayObject && menuLevel.contains(touched);
    // Half a chat line beside it would read as one sentence with it.
    this.width = isBareCity ? stageWidth - 2 * BESIDE : NaN;
    this.x = (stageWidth - this.width) / 2;
    this.y = isBareCity ? stageHeight - gestureBar - BELOW - this.height : top;
  }
}
