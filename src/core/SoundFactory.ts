import { SoundChannel, sounds } from '../engine/sound/Sounds.ts';
import { Tween } from '../engine/time/Tween.ts';
import { lumo } from '../lumo.ts';
import { debug } from './debug.ts';

/** What to do when a sound has arrived. */
interface Pending {
  arrived: (() => void) | null;
  play: Request | null;
}

/** One call of `play`. */
interface Request {
  key: string;
  start: number;
  /** How many plays there are in all; 0 for ever. */
  loop: number;
}

interface Playing {
  key: string;
  channel: SoundChannel;
}

/** Milliseconds in which music comes up to its volume. */
const RISE = 3000;

const isMusic = (key: string): boolean => key.startsWith('music_');

/** Loads sounds by resource key, and plays them where nobody needs the catalogue of `Sound`. */
export class SoundFactory {
  private static isMusicOn = true;
  private static isEffectOn = true;
  private static volumeOfMusic = 0.8;
  private static volumeOfEffects = 0.8;
  /** Sounds on their way, and those that could not be had: they are not asked for again. */
  private static readonly pending = new Map<string, Pending>();
  /** What plays, as the sound's key, "$" and the channel's number. */
  private static readonly playing = new Map<string, Playing>();
  /** The music that was asked for while music was off. */
  private static remembered: Request | null = null;

  static init(): void {
    this.isMusicOn = lumo.Sound.MusicIsPlay;
    this.isEffectOn = lumo.Sound.EffectIsPlay;
  }

  /** Where a sound is on its way already, the earlier caller alone is told. */
  static load<A extends unknown[]>(
    key: string,
    callback?: ((...args: A) => unknown) | null,
    target?: unknown,
    ...args: A
  ): void {
    const arrived = callback && target ? () => void callback.apply(target, args) : null;
    if (sounds.isLoaded(key)) arrived?.();
    else if (!this.pending.has(key)) this.request(key, { arrived, play: null });
  }

  private static request(key: string, pending: Pending): void {
    this.pending.set(key, pending);
    sounds.load(key, (ready) => {
      if (this.pending.get(key) !== pending) return;
      if (!ready) {
        debug('sound loaded error!', key);
        return;
      }
      this.pending.delete(key);
      pending.arrived?.();
      if (pending.play) this.begin(pending.play);
    });
  }

  static play(key: string, start = 0, loop = 0, onlyOne = false): void {
    if (onlyOne && this.channelsOf(key).length) return;
    const request = { key, start, loop };
    if (sounds.isLoaded(key)) {
      this.begin(request);
      return;
    }
    const pending = this.pending.get(key);
    if (pending) pending.play = request;
    else this.request(key, { arrived: null, play: request });
  }

  private static begin(request: Request): void {
    const { key } = request;
    if (!isMusic(key)) {
      if (this.isEffectOn) this.open(request, this.volumeOfEffects);
      return;
    }
    for (const other of this.musics) if (other.key !== key) this.stop(other.key);
    if (!this.isMusicOn) {
      this.remembered = request;
      return;
    }
    this.remembered = null;
    const [own] = this.channelsOf(key);
    if (own) {
      Tween.removeTweens(own.channel);
      own.channel.volume = this.volumeOfMusic;
      return;
    }
    Tween.get(this.open(request, 0)).to({ volume: this.volumeOfMusic }, RISE);
  }

  /** Every channel plays once. What is left of the plays follows as loud as this one ended: muted music stays muted. */
  private static open(request: Request, volume: number, left = request.loop): SoundChannel {
    const { key, start, loop } = request;
    const channel = sounds.play(key, start, 1)!;
    channel.volume = volume;
    const id = `${key}$${channel.hashCode}`;
    this.playing.set(id, { key, channel });
    channel.once(SoundChannel.COMPLETE, () => {
      const isRising = Tween.has(channel);
      Tween.removeTweens(channel);
      this.playing.delete(id);
      if (loop !== 0 && left <= 1) return;
      this.open(request, isRising ? this.volumeOfMusic : channel.volume, left - 1);
    });
    return channel;
  }

  private static channelsOf(key: string): Playing[] {
    return [...this.playing.values()].filter((one) => one.key === key);
  }

  private static get musics(): Playing[] {
    return [...this.playing.values()].filter((one) => isMusic(one.key));
  }

  /** Music is only muted, and goes on when it is asked for again; unless forced. */
  static stop(key: string, channelId?: number, force = false): void {
    if (channelId === undefined) {
      this.pending.delete(key);
      for (const { channel } of this.channelsOf(key)) this.stop(key, channel.hashCode);
      return;
    }
    const id = `${key}$${channelId}`;
    const channel = this.playing.get(id)?.channel;
    if (!channel) return;
    Tween.removeTweens(channel);
    if (isMusic(key) && !force) {
      channel.volume = 0;
      return;
    }
    this.playing.delete(id);
    channel.stop();
  }

  static stopMusic(): void {
    for (const { key, channel } of this.musics) this.stop(key, channel.hashCode, true);
  }

  static stopEffect(): void {
    for (const { key, channel } of [...this.playing.values()]) if (!isMusic(key)) this.stop(key, channel.hashCode);
  }

  static stopAll(): void {
    this.stopMusic();
    this.stopEffect();
  }

  static get musicSwitch(): boolean {
    return this.isMusicOn;
  }

  static set musicSwitch(on: boolean) {
    this.isMusicOn = on;
    if (!on) {
      this.stopMusic();
      return;
    }
    this.musicVolume = this.volumeOfMusic;
    if (this.remembered) this.begin(this.remembered);
  }

  static get effectSwitch(): boolean {
    return this.isEffectOn;
  }

  static set effectSwitch(on: boolean) {
    this.isEffectOn = on;
    if (!on) this.stopEffect();
  }

  static get musicVolume(): number {
    return this.volumeOfMusic;
  }

  static set musicVolume(volume: number) {
    this.volumeOfMusic = volume;
    const [first] = this.musics;
    if (!first) return;
    Tween.removeTweens(first.channel);
    first.channel.volume = volume;
  }

  static get effectVolume(): number {
    return this.volumeOfEffects;
  }

  static set effectVolume(volume: number) {
    this.volumeOfEffects = volume;
    for (const { key, channel } of this.playing.values()) if (!isMusic(key)) channel.volume = volume;
  }

  static get realMusicVolume(): number {
    return this.isMusicOn ? this.volumeOfMusic : 0;
  }

  static get realEffectVolume(): number {
    return this.isEffectOn ? this.volumeOfEffects : 0;
  }
}
