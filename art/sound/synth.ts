/** Sounds as sums of simple voices. Times are in seconds, pitches in half tones with 69 = the concert A. */

export const RATE = 24_000;

export interface Voice {
  /** Seconds from the start of the sound. */
  at?: number;
  /** How loud, 0 to 1. */
  gain?: number;
  render: () => Float32Array;
}

const hertz = (pitch: number) => 440 * 2 ** ((pitch - 69) / 12);

/** Scores strike the same note many times over; each is worked out once. */
const struck = new Map<string, Float32Array>();
const once = (name: string, render: () => Float32Array) => () => {
  let known = struck.get(name);
  if (!known) struck.set(name, (known = render()));
  return known;
};

const samples = (seconds: number) => Math.max(1, Math.round(seconds * RATE));

/** Always the same noise, so that an unchanged sound is the same file. */
function noiseSource(seed: number): () => number {
  let state = seed * 7919 + 1;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    return state / 2 ** 31;
  };
}

const TABLE = 4096;
const waveOf = (partials: readonly number[]) =>
  Float32Array.from({ length: TABLE }, (_, i) =>
    partials.reduce((sum, part, n) => sum + part * Math.sin((i / TABLE) * 2 * Math.PI * (n + 1)), 0),
  );
const waves = { sine: waveOf([1]), soft: waveOf([1, 0.3, 0.12]), reed: waveOf([0.6, 0.36, 0.25, 0.17, 0.11, 0.06]) };

/** A pitched voice that may slide to another pitch; it fades out over its whole length. */
export const tone = (
  pitch: number,
  seconds: number,
  more: { wave?: keyof typeof waves; to?: number; attack?: number; fade?: number; shake?: number } = {},
): (() => Float32Array) => {
  const { wave = 'soft', to = pitch, attack = 0.005, fade = 3, shake = 0 } = more;
  return once(`tone ${[pitch, seconds, wave, to, attack, fade, shake]}`, () => {
    const out = new Float32Array(samples(seconds));
    const table = waves[wave];
    let [phase, step, loud] = [0, 0, 0];
    for (let i = 0; i < out.length; i++) {
      // Pitch and loudness move slowly enough to be looked at now and then.
      if (i % 16 === 0) {
        const [time, part] = [i / RATE, i / out.length];
        step = (hertz(pitch + (to - pitch) * part + shake * Math.sin(time * 34.6)) / RATE) * TABLE;
        loud = Math.min(1, time / attack) * (1 - part) ** fade;
      }
      phase = (phase + step) % TABLE;
      out[i] = table[phase | 0] * loud;
    }
    return out;
  });
};

/** A thing that was struck: partials by pitch, loudness and how fast they die. */
function strike(
  pitch: number,
  seconds: number,
  partials: readonly (readonly [ratio: number, gain: number, decay: number])[],
): Float32Array {
  const out = new Float32Array(samples(seconds));
  for (const [ratio, gain, decay] of partials) {
    const step = ((hertz(pitch) * ratio) / RATE) * TABLE;
    if (step > TABLE / 2) continue;
    const fading = Math.exp(-decay / (seconds * RATE));
    let [phase, loud] = [0, gain];
    for (let i = 0; i < out.length; i++) {
      phase = (phase + step) % TABLE;
      loud *= fading;
      out[i] += waves.sine[phase | 0] * loud;
    }
  }
  for (let i = 0; i < 48; i++) out[i] *= i / 48;
  for (let i = 1; i <= Math.min(400, out.length); i++) out[out.length - i] *= i / 400;
  return out;
}

/** Struck metal: partials that no string has. */
export const bell = (pitch: number, seconds = 0.9) =>
  once(`bell ${pitch} ${seconds}`, () =>
    strike(pitch, seconds, [
      [0.999, 0.7, 4.5],
      [2.76, 0.32, 8],
      [5.4, 0.15, 14],
      [8.9, 0.07, 22],
    ]),
  );

/** A wooden bar with a felt mallet. */
export const mallet = (pitch: number, seconds = 0.5) =>
  once(`mallet ${pitch} ${seconds}`, () =>
    strike(pitch, seconds, [
      [1, 1, 5],
      [3.93, 0.35, 40 * seconds],
    ]),
  );

/** Rushing air: noise through a band that moves from one pitch to another. */
export const rush = (
  seconds: number,
  from: number,
  to = from,
  more: { swell?: number; narrow?: number; seed?: number } = {},
): (() => Float32Array) => {
  const { swell = 0.5, narrow = 0.35, seed = 1 } = more;
  return once(`rush ${[seconds, from, to, swell, narrow, seed]}`, () => {
    const out = new Float32Array(samples(seconds));
    const noise = noiseSource(seed);
    let [low, band, pull, loud] = [0, 0, 0, 0];
    for (let i = 0; i < out.length; i++) {
      if (i % 16 === 0) {
        const part = i / out.length;
        pull = 2 * Math.sin((Math.PI * Math.min(hertz(from + (to - from) * part), RATE / 7)) / RATE);
        loud = (part < swell ? part / swell : (1 - part) / (1 - swell)) ** 1.5;
      }
      low += pull * band;
      band += pull * (noise() - low - narrow * band);
      out[i] = band * loud * 0.6;
    }
    return out;
  });
};

/** A dull blow with a falling pitch. */
export const thump = (pitch = 45, seconds = 0.25): (() => Float32Array) =>
  tone(pitch + 14, seconds, { wave: 'sine', to: pitch - 6, attack: 0.002, fade: 2 });

/** All voices together, at an even loudness and never past the limit. */
export function mixDown(
  voices: readonly Voice[],
  more: { loudness?: number; seconds?: number; fadeOut?: number } = {},
): Float32Array {
  const parts = voices.map((voice) => ({
    start: samples(voice.at ?? 0) - 1,
    gain: voice.gain ?? 1,
    data: voice.render(),
  }));
  const length = more.seconds
    ? samples(more.seconds)
    : Math.max(...parts.map(({ start, data }) => start + data.length));
  const out = new Float32Array(length);
  for (const { start, gain, data } of parts) {
    for (let i = 0; i < data.length; i++) {
      if (start + i < length) out[start + i] += data[i] * gain;
    }
  }
  const fading = samples(more.fadeOut ?? 0);
  for (let i = 1; i <= Math.min(fading, length); i++) out[length - i] *= i / fading;
  const peak = out.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-6);
  const scale = (more.loudness ?? 0.7) / peak;
  return out.map((value) => value * scale);
}
