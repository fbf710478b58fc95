import type { AudioOutput, Recording, Voice } from './Sounds.ts';

/** Files from this size on are music: unpacked whole, a minute of it would take twenty times its size in memory. */
const MUSIC_BYTES = 300_000;

const GESTURES = ['pointerup', 'touchend', 'keydown'];

/**
 * Safari lets an element that has never played begin only within a touch, and keeps a page silent after a phone call until
 * the next one. Each touch tries again.
 */
const leaveToTouch = (): void => {};

/**
 * On an iPhone a game is heard beside the player's own music or podcast, in place of ending it, and is silent while the
 * phone's switch says so. Only Safari asks what a page's sound is for.
 */
function mixWithOthers(): void {
  const { audioSession } = navigator as Navigator & { audioSession?: { type: string } };
  try {
    if (audioSession) audioSession.type = 'ambient';
  } catch {}
}

/** Plays through Web Audio. Browsers let a page be heard only after its first touch, and may silence it again. */
export class WebAudio implements AudioOutput {
  /** Since the first touch. What is played while the page is out of sight begins when it is seen again. */
  audible = false;
  private context: AudioContext | null = null;
  private readonly waiting: (() => void)[] = [];
  private readonly streams = new Set<HTMLAudioElement>();

  constructor() {
    mixWithOthers();
    for (const gesture of GESTURES)
      window.addEventListener(gesture, () => this.wake(), { capture: true, passive: true });
    document.addEventListener('visibilitychange', () => this.followPage());
  }

  whenAudible(call: () => void): void {
    this.waiting.push(call);
  }

  private wake(): void {
    if (document.hidden) return;
    this.playStreams();
    if (this.context?.state === 'running') return;
    // Made before the first touch, it would only earn the page a warning.
    const context = (this.context ??= new AudioContext());
    void context.resume().then(() => {
      if (this.audible) return;
      this.audible = true;
      for (const call of this.waiting) call();
    }, leaveToTouch);
  }

  private playStreams(): void {
    for (const stream of this.streams) if (stream.paused) void stream.play().catch(leaveToTouch);
  }

  /** Nobody wants to hear a game that is out of sight. */
  private followPage(): void {
    const { context } = this;
    if (!context) return;
    if (document.hidden) {
      void context.suspend().catch(leaveToTouch);
      for (const stream of this.streams) stream.pause();
    } else {
      void context.resume().catch(leaveToTouch);
      this.playStreams();
    }
  }

  async open(file: ArrayBuffer): Promise<Recording> {
    if (file.byteLength >= MUSIC_BYTES) return this.openStream(file);
    // Decoding needs no touch; it takes the bytes away from whoever else has them, so it gets its own.
    const buffer = await new OfflineAudioContext(2, 1, 44_100).decodeAudioData(file.slice(0));
    return {
      duration: buffer.duration,
      start: (position, plays, volume) => this.startBuffer(buffer, position, plays, volume),
      free() {},
    };
  }

  private startBuffer(buffer: AudioBuffer, position: number, plays: number, volume: number): Voice {
    const context = this.context!;
    const gain = this.gain(volume);
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.loop = plays !== 1;
    source.connect(gain);
    source.onended = () => gain.disconnect();
    source.start(0, position);
    if (plays > 1) source.stop(context.currentTime + buffer.duration * plays - position);
    return {
      setVolume: (next) => gain.gain.setTargetAtTime(next, context.currentTime, 0.01),
      stop: () => source.stop(),
    };
  }

  private async openStream(file: ArrayBuffer): Promise<Recording> {
    const url = URL.createObjectURL(new Blob([file], { type: 'audio/mpeg' }));
    const probe = new Audio();
    const duration = await new Promise<number>((known, failed) => {
      probe.onloadedmetadata = () => known(probe.duration);
      probe.onerror = () => {
        URL.revokeObjectURL(url);
        failed(new Error(probe.error?.message ?? 'no sound file'));
      };
      probe.src = url;
    });
    return {
      duration,
      start: (position, plays, volume) => this.startStream(url, position, plays, volume),
      free: () => URL.revokeObjectURL(url),
    };
  }

  private startStream(url: string, position: number, plays: number, volume: number): Voice {
    const context = this.context!;
    const stream = new Audio(url);
    // Phones do not let a page set the volume of an element, but that of its sound they do.
    const gain = this.gain(volume);
    context.createMediaElementSource(stream).connect(gain);
    let left = plays;
    const stop = () => {
      stream.pause();
      stream.removeAttribute('src');
      gain.disconnect();
      this.streams.delete(stream);
    };
    stream.loop = plays === 0;
    stream.currentTime = position;
    stream.onended = () => {
      if (--left > 0) void stream.play();
      else stop();
    };
    this.streams.add(stream);
    if (!document.hidden) void stream.play().catch(leaveToTouch);
    return { setVolume: (next) => gain.gain.setTargetAtTime(next, context.currentTime, 0.01), stop };
  }

  private gain(volume: number): GainNode {
    const gain = this.context!.createGain();
    gain.gain.value = volume;
    gain.connect(this.context!.destination);
    return gain;
  }
}
