import { Component } from '../../engine/kit/Component.ts';

/** Base of the tips that appear beside what was tapped. */
export class TipsBase<T = unknown> extends Component {
  private shown: T | null = null;

  /** What the tip tells about. */
  get data(): T | null {
    return this.shown;
  }

  show(data: T): void {
    this.shown = data;
    this.refresh();
  }

  /** Draws the data. */
  refresh(): void {}

  hide(): void {
    this.removeFromParent();
  }
}
