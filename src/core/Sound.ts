import { SoundChannel, sounds } from '../engine/sound/Sounds.ts';
import { resources } from '../engine/resource/Resources.ts';
import { clock } from '../engine/time/Clock.ts';
import type { Timer } from '../engine/time/Timer.ts';
import { lumo } from '../lumo.ts';
import { debug } from './debug.ts';
import { isStoredOn, LocalData } from './LocalData.ts';

type Kind = 'music' | 'effect' | null;
type Callback = (() => unknown) | null;

interface SoundEntry {
  readonly key: string;
  /** By the folder that the file lies in; the switches concern only music and effects. */
  readonly kind: Kind;
  channel: SoundChannel | null;
  /** Undefined until it is first played. */
  playing: boolean | undefined;
  /** Of the last play; 0 for ever. */
  loops: number;
  /** Where it was paused, in seconds. */
  position: number;
}

/** Milliseconds in which only one tap is heard. */
const CLICK_PAUSE = 500;
/** Milliseconds after which a sound that a broken line has held up stays silent. Music is never too late. */
const TOO_LATE = 10_000;
/** What the fading music loses every tenth of a second. */
const FADE_STEP = 0.1;

/** By kind of answer: its group among the clips, and the last clip's number for men and women. */
const STAFF_CLIPS = { P: [2, 8, 11], H: [3, 13, 9] } as const;
const COMMON_CLIPS = [1, 14, 12] as const;

/** The game's sounds by name: one music at a time, any number of effects, each loaded when it is first wanted. */
export class Sound {
  static MusicIsPlay = true;
  static EffectIsPlay = true;
  /** The music that plays, or would if music were on. */
  static curMusic = '';
  /** The music that was asked for last. */
  private static wanted = '';
  /** When the last tap was heard, or would have been with effects on. */
  static lastClickTime = 0;
  private static readonly list = new Map<string, SoundEntry>();
  /** The music that gives way to the current one. */
  private static fading = '';
  private static fadeTimer: Timer | null = null;

  /** Reads the catalogue from the resource list. What plays already is left alone. */
  static initSoundList(): void {
    for (const { key, url } of resources.groupItems('Sound')) {
      const name = key.slice(0, -'_mp3'.length);
      if (this.list.has(name)) continue;
      const kind = url.includes('sound/Effect/') ? 'effect' : url.includes('sound/Music/') ? 'music' : null;
      this.list.set(name, { key, kind, channel: null, playing: undefined, loops: 0, position: 0 });
    }
    this.initSetting();
  }

  // ── Switches ───────────────────────────────────────────────────────────────────────────────────────────────────

  static initSetting(): void {
    this.setMusicIsPlay();
    this.setEffectIsPlay();
  }

  /** Without a value both setters only read what is stored. */
  static setMusicIsPlay(isOn?: boolean): void {
    this.MusicIsPlay = isOn ?? isStoredOn('MusicIsPlay');
    if (isOn === undefined) return;
    LocalData.setData('MusicIsPlay', isOn);
    if (!isOn) this.pause();
    else if (this.isLoad(this.curMusic) && this.isPlay() === undefined) this.play();
    else this.resume();
  }

  static setEffectIsPlay(isOn?: boolean): void {
    this.EffectIsPlay = isOn ?? isStoredOn('EffectIsPlay');
    if (isOn === undefined) return;
    LocalData.setData('EffectIsPlay', isOn);
    if (!isOn) this.stopAllEffect();
  }

  /** What the player's settings say of a kind of sound. */
  private static isOn(kind: Kind): boolean {
    const { MusicIsPlay, EffectIsPlay, IsCloseEffect } = lumo.SettingData;
    if (kind === 'effect') return EffectIsPlay && !IsCloseEffect;
    return kind !== 'music' || MusicIsPlay;
  }

  // ── Loading ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** For a sound that will be played soon, and then without delay. */
  static fetch(name: string): void {
    this.loadSound(name, false);
  }

  /** What is switched off is not even loaded, and calls nobody back: never wait for a sound. */
  static loadSound(
    name: string,
    playNow: boolean,
    start?: number,
    loops?: number,
    callback: Callback = null,
    target?: unknown,
  ): void {
    const entry = this.list.get(name);
    if (!entry) {
      debug(`unfind ${name}`);
      return;
    }
    const isMusic = entry.kind === 'music';
    if (playNow && isMusic) this.wanted = name;
    const asked = clock.now();
    const ready = (): void => {
      // Music that comes when the player has gone elsewhere is not for there.
      const isInTime = isMusic ? name === this.wanted : clock.now() - asked < TOO_LATE;
      if (playNow && isInTime) this.play(name, start, loops);
      callback?.call(target);
    };
    if (sounds.isLoaded(entry.key)) ready();
    else if (this.isOn(entry.kind)) lumo.SoundFactory.load(entry.key, ready, this);
  }

  static isLoad(name: string): boolean {
    const isLoaded = this.loaded(name) !== null;
    if (!isLoaded) debug(`${name} unload!`);
    return isLoaded;
  }

  private static loaded(name: string): SoundEntry | null {
    const entry = this.list.get(name);
    return entry && sounds.isLoaded(entry.key) ? entry : null;
  }

  /** Lets the data go; the next `loadSound` loads it again. */
  static removeSound(name: string): void {
    const entry = this.loaded(name);
    if (!entry) return;
    this.stop(name);
    sounds.release(entry.key);
    Object.assign(entry, { playing: undefined, position: 0 });
  }

  // ── Playing ────────────────────────────────────────────────────────────────────────────────────────────────────

  /**
   * A loaded sound that is switched on. Another music than the current one follows when that has faded out, from its
   * beginning and without an end.
   */
  static play(name = this.curMusic, start = 0, loops?: number, callback: Callback = null, target?: unknown): void {
    const entry = this.loaded(name);
    if (!entry) {
      // Any tap wants it, so nobody else brings it: a page is silent before its first tap anyway.
      if (name === 'BtnClick') this.fetch(name);
      return;
    }
    if (name === 'BtnClick') {
      const now = clock.now();
      if (now - this.lastClickTime < CLICK_PAUSE) return;
      this.lastClickTime = now;
    }
    if (!this.isOn(entry.kind)) return;
    if (entry.kind === 'music') {
      if (name !== this.curMusic) {
        this.changeTo(name);
        return;
      }
      this.stop(name);
    }
    this.open(entry, start, loops ?? (entry.kind === 'effect' ? 1 : 0), callback, target);
  }

  private static open(entry: SoundEntry, start: number, loops: number, callback: Callback = null, target?: unknown) {
    const channel = sounds.play(entry.key, start, loops);
    Object.assign(entry, { channel, loops, playing: true });
    channel?.once(SoundChannel.COMPLETE, () => {
      // Of an effect that sounds several times at once, the last one counts.
      if (entry.channel === channel) Object.assign(entry, { channel: null, playing: false, position: 0 });
      callback?.call(target);
    });
  }

  /** Undefined for a loaded sound that was never played. */
  static isPlay(name = this.curMusic): boolean | undefined {
    const entry = this.loaded(name);
    return entry ? entry.playing : false;
  }

  static stop(name = this.curMusic): void {
    const entry = this.loaded(name);
    if (!entry?.playing) return;
    entry.channel?.stop();
    Object.assign(entry, { channel: null, playing: false });
  }

  static stopAllEffect(): void {
    for (const [name, { kind }] of this.list) if (kind === 'effect') this.stop(name);
  }

  static pause(name = this.curMusic): void {
    const entry = this.loaded(name);
    if (name === this.curMusic && this.endFade() && entry) {
      // It was still waiting for the other one to fade: it has its beginning before it.
      Object.assign(entry, { playing: false, position: 0, loops: 0 });
    } else if (entry?.playing) {
      entry.position = this.position(name)!;
      this.stop(name);
    }
  }

  static resume(name = this.curMusic): void {
    const entry = this.loaded(name);
    if (entry?.playing === false) this.play(name, entry.position, entry.loops);
  }

  /** Seconds into the sound. */
  static position(name: string): number | undefined {
    const entry = this.loaded(name);
    return entry ? (entry.channel?.position ?? 0) : undefined;
  }

  // ── From one music to the next ─────────────────────────────────────────────────────────────────────────────────

  private static changeTo(music: string): void {
    this.endFade();
    const before = this.curMusic;
    this.curMusic = music;
    if (!before) {
      this.changeBgMusic();
      return;
    }
    this.fading = before;
    this.fadeTimer = lumo.Utils.createTimer(this.downVolume, this, 0.1);
    this.fadeTimer.start();
  }

  /** Silences the music that was fading. Tells whether there was one. */
  private static endFade(): boolean {
    if (!this.fadeTimer) return false;
    this.fadeTimer.stop();
    this.fadeTimer = null;
    this.removeSound(this.fading);
    this.fading = '';
    return true;
  }

  private static downVolume(): void {
    const { fading } = this;
    // A music that was let go meanwhile has no volume to lower.
    if (this.loaded(fading)) this.setVolume(fading, this.getVolume(fading) - FADE_STEP);
    else if (this.endFade()) this.changeBgMusic();
  }

  /** Starts the current music from its beginning. */
  static changeBgMusic(): void {
    this.stop();
    const entry = this.list.get(this.curMusic);
    if (!entry || !this.isOn(entry.kind)) return;
    if (sounds.isLoaded(entry.key)) this.open(entry, 0, 0);
    else this.loadSound(this.curMusic, true);
  }

  static getVolume(name: string): number {
    return this.loaded(name)?.channel?.volume ?? 0;
  }

  /** Music that fades ends here when nothing is left of it, and the next begins. */
  static setVolume(name: string, volume: number): void {
    const entry = this.loaded(name);
    if (!entry) return;
    if (volume <= 0 && name === this.fading) {
      this.endFade();
      this.changeBgMusic();
    } else if (entry.channel) entry.channel.volume = Math.min(1, volume);
  }

  // ── Voices of the staff ────────────────────────────────────────────────────────────────────────────────────────

  /** What somebody says on being hired; empty for nobody. */
  static getStaffHire(head: number): string {
    return this.getStaffSound(head, 'H');
  }

  /** What somebody says on being given a post. */
  static getStaffSetPosition(head: number): string {
    return this.getStaffSound(head, 'P');
  }

  static getStaffSound(head: number, answer: keyof typeof STAFF_CLIPS): string {
    const { StaffActivity, Staff } = lumo.Config;
    const record = head >= 20000 ? StaffActivity[head] : Staff[head];
    if (!record) return '';
    const isMale = Number(record.Sex) === 1;
    const lastOf = ([, male, female]: readonly number[]): number => (isMale ? male : female);
    const [own, common] = [lastOf(STAFF_CLIPS[answer]), lastOf(COMMON_CLIPS)];
    const clips = Math.random() <= own / (own + common) ? STAFF_CLIPS[answer] : COMMON_CLIPS;
    const clip = lumo.Utils.random(0, lastOf(clips));
    return `Staff${isMale ? 'Male' : 'Female'}_${clips[0]}_${clip}`;
  }
}
