import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Box } from '../../src/engine/kit/Box.ts';
import { Label } from '../../src/engine/kit/Label.ts';
import { clock } from '../../src/engine/time/Clock.ts';
import { lumo } from '../../src/lumo.ts';
import { BasePanel } from '../../src/ui/panel/BasePanel.ts';

/** An empty popup in which the tour's own tests plant a fault. */
export class Planted extends BasePanel {
  constructor(private readonly plant: (panel: Planted) => unknown) {
    super();
    this.init2();
    this.width = this.height = 600;
    this.addChild(new Box(0xffffff, 600, 600));
  }

  override onCreate(): void {
    super.onCreate();
    this.plant(this);
  }

  put<T extends DisplayObject>(object: T, looks: Partial<T> = {}): T {
    return Object.assign(this.addChild(object), looks);
  }

  say(text: string, looks: Partial<Label> = {}): Label {
    return this.put(new Label(text), { name: 'words', ...looks });
  }

  button(tapped: (button: Box) => unknown): void {
    const button = this.put(new Box(0, 200, 80), { name: 'buy', y: 400 });
    lumo.EventManager.addTouchTapListener(button, this, () => tapped(button));
  }

  /** A timer that nothing but its caller's file ties to the panel. */
  remindLater(): void {
    clock.after(60_000, () => {});
  }
}
