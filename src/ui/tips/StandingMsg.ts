import { withChores } from '../../core/chores.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { UIMsg } from './UIMsg.ts';

/** How far its middle lies from the upper or the lower edge: there a window has its title, and the city its chat line. */
const [TITLE, CHAT] = [51, 27];

/** Stays until it is taken off, where no screen has a button. */
export class StandingMsg extends withChores(UIMsg) {
  constructor(text: string) {
    super();
    this.setData(text, lumo.MessageTip.INFO_COLOR);
    this.scaleX = this.scaleY = 0.8;
    this.every(100, this.place);
  }

  place(): void {
    const { stageWidth, stageHeight, menuLevel } = lumo.ApplicationMediator.app();
    const { isPHX, BangHeight } = lumo.AppConfig;
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
    this.x = stageWidth / 2;
    const lowest = stageHeight - CHAT;
    const touched = this.stage?.touchAt(this.x, lowest);
    const isBare = touched instanceof DisplayObject && menuLevel.contains(touched);
    this.y = isBare ? lowest : TITLE + (isPHX ? BangHeight : 0);
  }
}
