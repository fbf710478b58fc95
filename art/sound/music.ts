import { bell, mallet, mixDown, rush, thump, tone, type Voice } from './synth.ts';

/** A loop of music: chords, one a bar, and a melody over them in eighths. */
export interface Score {
  beatsPerMinute: number;
  /** Roots as half tones above the key, with the third that makes them glad (4) or grave (3). */
  chords: readonly (readonly [root: number, third: 3 | 4])[];
  /** Half tones above the key by eighth; null is a rest. One line a bar; played over again while chords are left. */
  melody: readonly (readonly (number | null)[])[];
  key: number;
  lead?: 'mallet' | 'bell' | 'reed';
  /** How busy the rhythm is, 0 to 2. */
  drive?: 0 | 1 | 2;
  loudness?: number;
}

export function play({
  beatsPerMinute,
  chords,
  melody,
  key,
  lead = 'mallet',
  drive = 1,
  loudness = 0.5,
}: Score): Float32Array {
  const eighth = 30 / beatsPerMinute;
  const bar = eighth * 8;
  const voices: Voice[] = [];
  for (const [index, [root, third]] of chords.entries()) {
    const start = index * bar;
    for (const up of [0, third, 7]) {
      voices.push({
        at: start,
        gain: 0.16,
        render: tone(key + root + up - 12, bar * 1.15, { attack: 0.35, fade: 1, wave: 'soft' }),
      });
    }
    for (const beat of drive ? [0, 3, 4, 6] : [0, 4]) {
      voices.push({
        at: start + beat * eighth,
        gain: 0.5,
        render: tone(key + root - 24 + (beat === 6 ? 7 : 0), eighth * 1.7, { fade: 1.6 }),
      });
    }
    for (let step = 0; step < 8; step++) {
      const arpeggio = [0, 7, 12, 7, 12 + third, 12, 7, 12][step];
      if (drive) voices.push({ at: start + step * eighth, gain: 0.2, render: mallet(key + root + arpeggio, 0.35) });
      if (drive && step % 2)
        voices.push({
          at: start + step * eighth,
          gain: 0.1,
          render: rush(0.05, 120, 120, { swell: 0.05, seed: step }),
        });
      if (drive === 2 && step % 4 === 0) voices.push({ at: start + step * eighth, gain: 0.5, render: thump(40, 0.2) });
      const up = melody[index % melody.length][step] ?? null;
      if (up === null) continue;
      const pitch = key + 12 + up;
      const sound = {
        mallet: () => mallet(pitch, 0.7),
        bell: () => bell(pitch, 1),
        reed: () => tone(pitch, eighth * 1.9, { wave: 'reed', attack: 0.03, fade: 1, shake: 0.1 }),
      }[lead]();
      voices.push({ at: start + step * eighth, gain: lead === 'reed' ? 0.25 : 0.55, render: sound });
    }
  }
  // The file format adds a moment of silence at both ends, so the end comes to rest before it starts again.
  return mixDown(voices, { loudness, seconds: chords.length * bar, fadeOut: 0.5 });
}

const _ = null;

export const scores: Record<string, Score> = {
  /** The city by day: easy-going, never in the way. */
  Music1: {
    beatsPerMinute: 96,
    key: 60,
    chords: [
      [0, 4],
      [9, 3],
      [5, 4],
      [7, 4],
      [0, 4],
      [4, 3],
      [5, 4],
      [7, 4],
      [9, 3],
      [5, 4],
      [0, 4],
      [7, 4],
    ],
    melody: [
      [4, _, 7, _, 9, 7, 4, _],
      [4, _, 2, 0, _, _, 0, 2],
      [5, _, 9, _, 7, 5, 4, _],
      [2, _, _, 4, 2, _, -1, _],
    ],
  },
  MusicLogin: {
    beatsPerMinute: 84,
    key: 62,
    lead: 'bell',
    drive: 0,
    chords: [
      [0, 4],
      [5, 4],
      [9, 3],
      [7, 4],
      [0, 4],
      [5, 4],
      [2, 3],
      [7, 4],
    ],
    melody: [
      [7, _, _, 4, _, _, 7, _],
      [9, _, _, 5, _, _, _, _],
      [12, _, _, 9, _, 7, _, _],
      [7, _, 5, _, 2, _, _, _],
    ],
  },
  BeginMusic: {
    beatsPerMinute: 100,
    key: 60,
    lead: 'reed',
    drive: 2,
    chords: [
      [0, 4],
      [5, 4],
      [7, 4],
      [0, 4],
    ],
    melody: [
      [0, _, 4, _, 7, _, 7, 9],
      [9, _, 5, _, 9, _, _, _],
      [7, _, 11, _, 14, _, 11, _],
      [12, _, _, _, _, _, _, _],
    ],
  },
  /** Out at sea, in three quarters of a hurry. */
  TradeBackgroundMusic: {
    beatsPerMinute: 108,
    key: 57,
    lead: 'reed',
    chords: [
      [0, 3],
      [10, 4],
      [8, 4],
      [7, 4],
      [0, 3],
      [10, 4],
      [5, 3],
      [7, 4],
    ],
    melody: [
      [0, _, 3, 7, _, 7, 8, 7],
      [5, _, 2, _, 5, _, _, _],
      [3, _, 0, 3, _, 8, 7, 5],
      [7, _, _, 2, -1, _, _, _],
    ],
  },
  Auction: {
    beatsPerMinute: 118,
    key: 58,
    drive: 2,
    chords: [
      [0, 3],
      [0, 3],
      [5, 3],
      [7, 4],
      [0, 3],
      [8, 4],
      [5, 3],
      [7, 4],
    ],
    melody: [
      [12, _, _, 12, _, 10, 7, _],
      [_, _, 7, _, 10, _, 12, _],
      [8, _, _, 8, _, 5, 8, _],
      [11, _, _, _, 7, _, _, _],
    ],
  },
  Official: {
    beatsPerMinute: 80,
    key: 55,
    lead: 'reed',
    drive: 0,
    chords: [
      [0, 4],
      [7, 4],
      [9, 3],
      [5, 4],
      [0, 4],
      [5, 4],
      [7, 4],
      [0, 4],
    ],
    melody: [
      [0, _, _, 4, 7, _, _, _],
      [7, _, _, 5, 2, _, _, _],
      [4, _, _, 0, 4, _, 7, _],
      [9, _, 7, _, 5, _, _, _],
    ],
  },
  HallowmasBg: {
    beatsPerMinute: 92,
    key: 57,
    lead: 'bell',
    chords: [
      [0, 3],
      [1, 4],
      [0, 3],
      [7, 4],
      [5, 3],
      [0, 3],
      [8, 4],
      [7, 4],
    ],
    melody: [
      [0, 3, 7, _, 6, _, 3, _],
      [1, 5, 8, _, 7, _, _, _],
      [0, 3, 7, 12, _, 11, _, _],
      [7, _, 6, _, 5, _, _, _],
    ],
  },
};
