import { HIT_ONLY, type DisplayObject } from '../display/DisplayObject.ts';
import type { Stage } from '../display/Stage.ts';
import { TouchInput } from '../display/TouchInput.ts';
import type { Painter } from '../painter.ts';
import { clock } from '../time/Clock.ts';

/** The game is designed for this width; how high the stage is depends on the screen. */
const DESIGN_WIDTH = 750;
const DESIGN_HEIGHT = 1334;

/** Anything less high than a tablet held upright shows the game as a phone in its middle. */
const LOWEST_SHAPE = 4 / 3;
/** More pixels than this for a unit cost time and are not seen. */
const FINEST = 2;
/** No page is busy for so many milliseconds. */
const TOO_LATE = 5000;

interface Fit {
  /** The canvas on the page. */
  left: number;
  top: number;
  width: number;
  height: number;
  stageWidth: number;
  stageHeight: number;
  pixelsPerUnit: number;
}

/** Lays the stage into a window: always 750 units wide, as high as the window allows. */
export function fitStage(windowWidth: number, windowHeight: number, devicePixels: number): Fit {
  const shape = windowHeight / windowWidth;
  const height = windowHeight;
  const width = shape < LOWEST_SHAPE ? Math.round((windowHeight * DESIGN_WIDTH) / DESIGN_HEIGHT) : windowWidth;
  return {
    left: Math.floor((windowWidth - width) / 2),
    top: 0,
    width,
    height,
    stageWidth: DESIGN_WIDTH,
    stageHeight: Math.round((DESIGN_WIDTH * height) / width),
    pixelsPerUnit: Math.min(FINEST, Math.round(width * devicePixels) / DESIGN_WIDTH),
  };
}

/**
 * So many milliseconds after the finger a busy page hears of it. Some apps give their events no time, or that of another
 * clock than the page's: those count as heard at once.
 */
export function lateness(timeStamp: number, now: number): number {
  return timeStamp > Math.max(0, now - TOO_LATE) && timeStamp < now ? now - timeStamp : 0;
}

interface TakesWheel extends DisplayObject {
  /** Whether the object moved. */
  wheel(dx: number, dy: number): boolean;
}

/** Keeps the stage fitted to the page and turns the page's pointers into touches. */
export class Screen {
  /** The game is seen again, or no longer. Events of the stage. */
  static readonly ACTIVATE = 'activate';
  static readonly DEACTIVATE = 'deactivate';
  /** The browser has a network again. */
  static readonly ONLINE = 'online';
  /** The one that shows the game; none without a browser. */
  static current: Screen | null = null;

  readonly touch: TouchInput;
  private fit: Fit;
  private roomWidth = 0;
  private readonly pressed = new Set<number>();

  constructor(
    private readonly stage: Stage,
    private readonly painter: Painter,
    readonly canvas: HTMLCanvasElement,
    readonly holder: HTMLElement,
  ) {
    this.touch = new TouchInput(stage);
    this.fit = this.resize();
    new ResizeObserver(() => {
      this.resize();
      // A canvas that changes its size is empty, and this frame has had its painting.
      stage.render();
    }).observe(holder);
    this.listen();
    Screen.current = this;
  }

  /** The canvas as it is displayed, in the page's pixels. */
  get width(): number {
    return this.fit.width;
  }

  get height(): number {
    return this.fit.height;
  }

  /** Where the stage's corner is inside the holder, and how many of the page's pixels one unit takes. */
  get place(): { left: number; top: number; perUnit: number } {
    const { left, top, width, stageWidth } = this.fit;
    return { left, top, perUnit: width / stageWidth };
  }

  private resize(): Fit {
    const { clientWidth, clientHeight } = this.holder;
    // A page that is not laid out yet, or hidden, says nothing about the size.
    if (this.fit && (!clientWidth || !clientHeight)) return this.fit;
    // A phone's keyboard takes room while a text is typed; the game stays as it is behind it.
    if (this.fit && this.holder.contains(document.activeElement) && clientWidth === this.roomWidth) return this.fit;
    this.roomWidth = clientWidth;
    const fit = fitStage(clientWidth || DESIGN_WIDTH, clientHeight || DESIGN_HEIGHT, devicePixelRatio || 1);
    this.fit = fit;
    Object.assign(this.canvas.style, {
      position: 'absolute',
      left: `${fit.left}px`,
      top: `${fit.top}px`,
      width: `${fit.width}px`,
      height: `${fit.height}px`,
      touchAction: 'none',
    });
    this.painter.resize(fit.stageWidth, fit.stageHeight, fit.pixelsPerUnit);
    this.stage.resizeTo(fit.stageWidth, fit.stageHeight);
    return fit;
  }

  /** Where on the stage, and when by the game's clock, the finger did it. */
  private at(event: MouseEvent): [x: number, y: number, at: number] {
    const { left, top, width, height } = this.canvas.getBoundingClientRect();
    // Multiplied first: where the stage is as large as the canvas, a whole pixel stays a whole one.
    const x = ((event.clientX - left) * this.stage.width) / width;
    const y = ((event.clientY - top) * this.stage.height) / height;
    return [x, y, clock.now() - lateness(event.timeStamp, performance.now())];
  }

  private listen(): void {
    const { canvas, touch, pressed } = this;
    canvas.addEventListener('pointerdown', (event) => {
      if (event.pointerType === 'mouse' && event.button !== 0) return;
      pressed.add(event.pointerId);
      // Outside the canvas the finger is still ours. A finger already lifted cannot be held any more.
      try {
        canvas.setPointerCapture(event.pointerId);
      } catch {}
      touch.begin(event.pointerId, ...this.at(event));
    });
    canvas.addEventListener('pointermove', (event) => touch.move(event.pointerId, ...this.at(event)));
    canvas.addEventListener('pointerup', (event) => {
      if (!pressed.delete(event.pointerId)) return;
      touch.end(event.pointerId, ...this.at(event));
    });
    canvas.addEventListener('pointercancel', (event) => this.letGo(event.pointerId));
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    canvas.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        this.wheel(event);
      },
      { passive: false },
    );
    window.addEventListener('blur', () => pressed.forEach((id) => this.letGo(id)));
    window.addEventListener('online', () => this.stage.emit(Screen.ONLINE));
    document.addEventListener(
      'visibilitychange',
      () => void this.stage.emit(document.hidden ? Screen.DEACTIVATE : Screen.ACTIVATE),
    );
  }

  private letGo(pointerId: number): void {
    if (this.pressed.delete(pointerId)) this.touch.cancel(pointerId);
  }

  /** The wheel moves the innermost thing under it that can still move. */
  private wheel(event: WheelEvent): void {
    const [x, y] = this.at(event);
    const unit = [this.stage.width / this.fit.width, 40, this.stage.height][event.deltaMode] ?? 1;
    const hit = this.stage.touchAt(x, y);
    for (let at = hit === HIT_ONLY ? null : hit; at; at = at.parent) {
      if ('wheel' in at && (at as TakesWheel).wheel(event.deltaX * unit, event.deltaY * unit)) return;
    }
  }
}
