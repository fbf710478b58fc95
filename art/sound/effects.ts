import { bell, mallet, rush, thump, tone, type Voice } from './synth.ts';

/** The house instruments. Every effect of the game is one of these, at a pitch and length of its own. */

const notes = (
  pitches: readonly number[],
  step: number,
  play: (pitch: number, i: number) => () => Float32Array,
  gain = 1,
): Voice[] => pitches.map((pitch, i) => ({ at: i * step, gain, render: play(pitch, i) }));

export const click = (pitch = 84): Voice[] => [
  { render: mallet(pitch, 0.09) },
  { gain: 0.25, render: rush(0.02, 110, 110, { swell: 0 }) },
];

export const pop = (pitch = 72): Voice[] => [{ render: tone(pitch - 7, 0.12, { to: pitch + 9, fade: 1.5 }) }];

/** Coins falling on coins. */
export const coins = (count = 4, pitch = 96): Voice[] =>
  Array.from({ length: count }, (_, i) => ({
    at: i * 0.07,
    gain: 1 - i * 0.08,
    render: bell(pitch + [0, 5, 2, 7, 4, 9][i % 6], 0.4),
  }));

/** Something good, told quietly. */
export const chime = (...pitches: number[]): Voice[] =>
  notes(pitches.length ? pitches : [79, 84, 88], 0.09, (pitch) => bell(pitch, 0.8));

/** Something good, told to everybody. */
export const fanfare = (root = 67, long = 0.9): Voice[] => {
  const brass = (pitch: number, seconds: number) =>
    tone(pitch, seconds, { wave: 'reed', attack: 0.03, fade: 1.2, shake: 0.08 });
  return [
    ...notes([root, root, root + 5], 0.12, (pitch) => brass(pitch, 0.16)),
    ...[root + 9, root + 12, root + 5].map((pitch) => ({ at: 0.38, gain: 0.8, render: brass(pitch, long) })),
    { at: 0.38, gain: 0.5, render: bell(root + 24, 0.9) },
  ];
};

export const whoosh = (seconds = 0.45, rising = true): Voice[] => [
  { render: rush(seconds, rising ? 66 : 100, rising ? 104 : 62) },
];

/** Steps upwards: a level, a bar that fills. */
export const rise = (steps = 5, root = 72, step = 0.07): Voice[] =>
  notes(
    [0, 2, 4, 7, 9, 12, 14, 16].slice(0, steps).map((up) => root + up),
    step,
    (pitch) => mallet(pitch, 0.35),
  );

/** Something did not work; no scolding. */
export const sorry = (root = 67): Voice[] =>
  notes([root, root - 1, root - 5], 0.17, (pitch, i) =>
    tone(pitch, i === 2 ? 0.5 : 0.2, { wave: 'reed', attack: 0.02, fade: 1.6, shake: i === 2 ? 0.3 : 0 }),
  );

export const knock = (times = 1, pitch = 45): Voice[] =>
  Array.from({ length: times }, (_, i) => i * 0.16).flatMap((at) => [
    { at, render: thump(pitch, 0.18) },
    { at, gain: 0.5, render: rush(0.06, 84, 70, { swell: 0 }) },
  ]);

export const water = (seconds = 0.9, seed = 3): Voice[] => [
  { gain: 0.5, render: rush(seconds, 82, 74, { swell: 0.3, narrow: 0.8, seed }) },
  ...[0.12, 0.27, 0.36, 0.55].map((at, i) => ({
    at: at * seconds,
    gain: 0.5,
    render: tone(76 + i * 3, 0.1, { wave: 'sine', to: 88 + i * 2, fade: 1.5 }),
  })),
];

/** The glitter that goes with magic, upgrades and medals. */
export const sparkle = (seconds = 0.8, root = 91): Voice[] =>
  Array.from({ length: Math.round(seconds * 14) }, (_, i) => ({
    at: i / 14,
    gain: 0.7 - (i / 14 / seconds) * 0.4,
    render: bell(root + [0, 4, 7, 12, 9, 5, 14, 2][(i * 3) % 8], 0.35),
  }));

export const rattle = (seconds = 0.7, pitch = 78): Voice[] =>
  Array.from({ length: Math.round(seconds * 16) }, (_, i) => ({
    at: i / 16,
    gain: i % 2 ? 0.7 : 1,
    render: mallet(pitch + ((i * 5) % 4), 0.06),
  }));

/** Somebody says hello: two or three soft notes in the range of a voice, another melody for each number. */
export const greeting = (number: number, woman: boolean): Voice[] => {
  const root = (woman ? 72 : 60) + (number % 5);
  const melodies = [
    [0, 4, 7],
    [4, 7, 5],
    [7, 4, 9],
    [0, 7],
    [5, 9, 12],
    [4, 2, 7],
  ];
  return notes(
    melodies[number % melodies.length].map((up) => root + up),
    0.13,
    (pitch) => tone(pitch, 0.26, { wave: 'soft', attack: 0.03, fade: 1.4, shake: 0.15, to: pitch + 0.4 }),
  );
};

export const gull = (pitch: number): Voice[] => [
  { render: tone(pitch, 0.4, { wave: 'reed', to: pitch - 9, attack: 0.06, fade: 1 }) },
];

/** The bell over a shop's door, and what is sold there by the colour of the ring. */
export const shopDoor = (kind: number): Voice[] => [
  { render: bell(86 + kind, 0.6) },
  { at: 0.14, gain: 0.8, render: bell(82 + kind, 0.9) },
  { gain: 0.4, render: thump(50, 0.12) },
];
