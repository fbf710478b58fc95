import type { TouchEvent } from '../../engine/events.ts';
import { Box } from '../../engine/kit/Box.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { GPanel } from '../panel/GPanel.ts';

/** Cannot be seen, but catches every touch. */
export class TransparentMask extends GPanel {
  private callback: (() => void) | null = null;
  private readonly cover = this.addChild(new Box(0xffffff));

  constructor() {
    super();
    this.cover.alpha = 0.01;
    this.resize();
    lumo.EventManager.addTouchTapListener(this, this, (event: TouchEvent) => event.stopImmediatePropagation());
  }

  override resize(): void {
    const app = lumo.ApplicationMediator.app();
    this.width = this.cover.width = app.stageWidth;
    this.height = this.cover.height = app.stageHeight;
  }

  setDelayHide(milliseconds: number, callback: (() => void) | null): void {
    this.callback = callback;
    Tween.removeTweens(this);
    Tween.get(this)
      .wait(milliseconds)
      .call(() => {
        this.visible = false;
        const then = this.callback;
        this.callback = null;
        Tween.removeTweens(this);
        then?.();
      });
  }
}
