import { painter } from '../painter.ts';
import { clock } from '../time/Clock.ts';
import { Container } from './Container.ts';
import { layoutQueue } from './layoutQueue.ts';
import type { TapGate } from './TouchInput.ts';

/** Milliseconds in which a player sees that something has come, and holds his finger back. */
const GLANCE = 300;

/** The top of the tree: everything below it is shown. */
export class Stage extends Container {
  readonly frameRate = 60;
  /** Whether taps have to wait for something. */
  tapGate: TapGate | null = null;
  /** When a window last came into sight, or will at the latest. */
  renewedAt = -Infinity;

  constructor() {
    super();
    this.touchEnabled = true;
    this.width = 750;
    this.height = 1334;
    this.enterStage(this);
  }

  override get hasBox(): boolean {
    return true;
  }

  /** Begins to show a picture every frame. */
  start(): void {
    let shownAt = clock.now();
    clock.addLast(() => {
      this.render();
      const now = clock.now();
      // A slow phone shows a window long after it was opened.
      if (this.renewedAt > shownAt) this.renewedAt = Math.max(this.renewedAt, now);
      shownAt = now;
    });
  }

  /** Whether a tap was on its way before the player could see what has come: it is not meant for that. */
  isNewAt(time: number): boolean {
    return time < this.renewedAt + GLANCE;
  }

  resizeTo(width: number, height: number): void {
    if (width === this.width && height === this.height) return;
    this.width = width;
    this.height = height;
    this.emit(Stage.RESIZE);
  }

  render(): void {
    layoutQueue.flush();
    painter().render(this.node);
  }

  protected override coversPoint(): boolean {
    return true;
  }
}
