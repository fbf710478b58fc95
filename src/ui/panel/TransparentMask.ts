import type { TouchEvent } from '../../engine/events.ts';
import { Box } from '../../engine/kit/Box.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { GPanel } from './GPanel.ts';

/** Cannot be seen, but catches every touch. */
export class TransparentMask extends GPanel {
  private callback: (() => void) | null = null;

  constructor() {
    super();
    const app = lumo.ApplicationMediator.app();
    this.width = app.stageWidth;
    this.height = app.stageHeight;
    const cover = new Box(0xffffff, this.width, this.height);
    cover.alpha = 0.01;
    this.addChild(cover);
    lumo.EventManager.addTouchTapListener(this, this, (event: TouchEvent) => event.stopImmediatePropagation());
  }

  setDelayHide(milliseconds: number, callback: (() => void) | null): void {
    this.callback = callback;
    Tween.removeTweens(this);
    Tween.get(this)
      .wait(milliseconds)
      .call(() => {
        lumo.UpManager.hideTransMask();
        const then = this.callback;
        this.callback = null;
        Tween.removeTweens(this);
        then?.();
      });
  }
}
