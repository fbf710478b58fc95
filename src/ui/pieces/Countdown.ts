import { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { sizes } from '../skins/look.ts';

const SECOND = 1000;
const HOUR = 3600;
const DAY = 24 * HOUR;

/** The time left until a moment of the server's clock. It runs only while it is on the stage. */
export class Countdown extends Label {
  /** It has run out. Not told of a moment that was past when it was set, so asking anew at the end never loops. */
  static readonly END = 'countdownEnd';

  /** Another way to write the seconds that are left. */
  format: ((seconds: number) => string) | null = null;
  private _until: number | null = null;
  private _wording = '%s';
  private _ended: string | null = null;
  private isRunning = false;
  private cancelTick: (() => void) | null = null;

  constructor() {
    super();
    this.size = sizes.body;
    this.bold = true;
    this.fit = 'auto';
  }

  /** In seconds; null shows nothing. */
  get until(): number | null {
    return this._until;
  }

  set until(moment: number | null) {
    this._until = moment;
    this.isRunning = this.secondsLeft > 0;
    this.tick();
  }

  get secondsLeft(): number {
    return this._until ? Math.max(0, Math.ceil(this._until - lumo.Utils.getServerTimeMill() / SECOND)) : 0;
  }

  /** A text around the time, with "%s" in its place. */
  set wording(wording: string) {
    this._wording = wording;
    this.show();
  }

  /** What stands there when no time is left. */
  set ended(text: string) {
    this._ended = text;
    this.show();
  }

  private show(): void {
    const left = this.secondsLeft;
    if (this._until === null) this.text = '';
    else if (!left && this._ended !== null) this.text = this._ended;
    else this.text = this._wording.replace('%s', () => (this.format ?? usualFormat)(left));
  }

  private tick(): void {
    this.stop();
    this.show();
    if (!this.stage || !this.isRunning) return;
    if (this.secondsLeft > 0) {
      this.cancelTick = clock.after(SECOND - (lumo.Utils.getServerTimeMill() % SECOND), () => this.tick());
      return;
    }
    this.isRunning = false;
    this.emit(Countdown.END);
  }

  private stop(): void {
    this.cancelTick?.();
    this.cancelTick = null;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.tick();
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.stop();
  }
}

function usualFormat(seconds: number): string {
  const { Utils } = lumo;
  if (seconds >= DAY) return lumo.TimeUtil.FormatTime5(seconds, 2);
  return seconds >= HOUR ? Utils.formatTime(seconds) : Utils.diffTimeFormat('mm:ss', seconds);
}
