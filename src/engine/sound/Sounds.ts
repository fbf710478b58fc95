import { EventDispatcher } from '../events.ts';
import { report } from '../report.ts';
import { resources } from '../resource/Resources.ts';
import { clock } from '../time/Clock.ts';

/** What the platform plays sounds with. */
export interface AudioOutput {
  /** Makes the bytes of a sound file playable; fails for anything else. */
  open(file: ArrayBuffer): Promise<Recording>;
  /** Sounds can be heard only after the player's first touch. */
  readonly audible: boolean;
  /** Called whenever sounds begin to be heard. */
  whenAudible(call: () => void): void;
}

export interface Recording {
  /** In seconds. */
  readonly duration: number;
  /** Plays from a position, that many times in all; 0 for ever. */
  start(position: number, plays: number, volume: number): Voice;
  free(): void;
}

/** A sound that can be heard. */
export interface Voice {
  setVolume(volume: number): void;
  stop(): void;
}

/** Without a browser: every sound lasts a second and cannot be heard. */
const silence: AudioOutput = {
  audible: false,
  whenAudible() {},
  open: async () => ({ duration: 1, start: () => ({ setVolume() {}, stop() {} }), free() {} }),
};

/** One playing of a sound. It runs its time whether it can be heard yet or not. */
export class SoundChannel extends EventDispatcher {
  static readonly COMPLETE = 'soundComplete';

  playing = true;
  private voice: Voice | null = null;
  private _volume = 1;
  private readonly begun = clock.now();
  private readonly cancelEnd: (() => void) | null;

  constructor(
    readonly key: string,
    private readonly recording: Recording,
    private readonly start: number,
    private readonly loops: number,
    private readonly over: (channel: SoundChannel) => void,
  ) {
    super();
    const length = recording.duration * loops - start;
    this.cancelEnd = loops > 0 ? clock.after(Math.max(0, length) * 1000, () => this.end()) : null;
  }

  private get played(): number {
    return this.start + (clock.now() - this.begun) / 1000;
  }

  /** Seconds into the sound. */
  get position(): number {
    return this.recording.duration > 0 ? this.played % this.recording.duration : 0;
  }

  /** 0 to 1. */
  get volume(): number {
    return this._volume;
  }

  set volume(volume: number) {
    this._volume = Math.min(1, Math.max(0, volume));
    this.voice?.setVolume(this._volume);
  }

  /** Ends the sound here; it does not count as complete. */
  stop(): void {
    if (!this.playing) return;
    this.playing = false;
    this.cancelEnd?.();
    this.voice?.stop();
    this.over(this);
  }

  /** Makes heard what is left of the sound. */
  sound(): void {
    const gone = this.recording.duration > 0 ? Math.floor(this.played / this.recording.duration) : 0;
    this.voice?.stop();
    this.voice = this.recording.start(this.position, this.loops ? Math.max(1, this.loops - gone) : 0, this._volume);
  }

  private end(): void {
    if (!this.playing) return;
    this.playing = false;
    this.over(this);
    this.emit(SoundChannel.COMPLETE);
  }
}

/** Loads sounds by resource key and plays any number of them at once. */
export class Sounds {
  private output: AudioOutput = silence;
  private readonly recordings = new Map<string, Recording>();
  private readonly opening = new Map<string, ((ready: boolean) => void)[]>();
  private readonly channels = new Set<SoundChannel>();

  useOutput(output: AudioOutput): void {
    this.output = output;
    output.whenAudible(() => {
      for (const channel of this.channels) channel.sound();
    });
  }

  isLoaded(key: string): boolean {
    return this.recordings.has(key);
  }

  /** Calls back at once when the sound is there already; false when it cannot be had, which is also reported. */
  load(key: string, done: (ready: boolean) => void = () => {}): void {
    if (this.recordings.has(key)) {
      done(true);
      return;
    }
    const waiting = this.opening.get(key);
    if (waiting) {
      waiting.push(done);
      return;
    }
    const callers = [done];
    this.opening.set(key, callers);
    resources.loadItem(key, (file) => void this.open(key, callers, file), { type: 'sound', patient: () => true });
  }

  private async open(key: string, callers: ((ready: boolean) => void)[], file: unknown): Promise<void> {
    let recording: Recording | null = null;
    if (file instanceof ArrayBuffer) {
      try {
        recording = await this.output.open(file);
      } catch (error) {
        report(`the sound ${key} cannot be played`, error);
      }
    }
    // Released meanwhile: nobody wants it any more.
    if (this.opening.get(key) !== callers) {
      recording?.free();
      return;
    }
    this.opening.delete(key);
    if (recording) this.recordings.set(key, recording);
    for (const done of callers) done(recording !== null);
  }

  /** Plays a loaded sound from a position in seconds, `loops` times in all, 0 for ever. */
  play(key: string, start = 0, loops = 0): SoundChannel | null {
    const recording = this.recordings.get(key);
    if (!recording) return null;
    const from = start > 0 && start < recording.duration ? start : 0;
    const channel = new SoundChannel(key, recording, from, loops, (over) => this.channels.delete(over));
    this.channels.add(channel);
    if (this.output.audible) channel.sound();
    return channel;
  }

  /** Stops the sound and lets its data go, also when it is still being loaded. */
  release(key: string): void {
    for (const channel of this.channels) if (channel.key === key) channel.stop();
    this.opening.delete(key);
    this.recordings.get(key)?.free();
    this.recordings.delete(key);
    resources.destroy(key);
  }
}

export const sounds = new Sounds();
