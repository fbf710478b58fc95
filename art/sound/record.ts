/*
 * Renders scores and effects to samples, encodes them as MP3 and returns the resource entries that
 * point to the saved files. Everything passes through one encoder, one sound at a time, and a
 * failure becomes a line in the caller's list of problems.
 */
import { createMp3Encoder } from 'wasm-media-encoders';
import type { ResourceEntry } from '../../src/engine/resource/format.ts';
import { hashOf, messageOf, type Save } from '../files.ts';
import { effects } from './catalogue.ts';
import { play, scores } from './music.ts';
import { mixDown, RATE } from './synth.ts';

type Encoder = Awaited<ReturnType<typeof createMp3Encoder>>;

function encode(encoder: Encoder, samples: Float32Array): Buffer {
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: 40 });
  // The encoder hands out its own memory, which the next call overwrites.
  const body = Buffer.from(encoder.encode([samples]));
  return Buffer.concat([body, Buffer.from(encoder.finalize())]);
}

/** Plays every score and effect into a file. The folder tells the client which of them is music. */
export async function recordSounds(
  save: Save,
  problems: string[],
  wanted = { music: scores, effects },
): Promise<Record<string, ResourceEntry>> {
  const encoder = await createMp3Encoder();
  const resources: Record<string, ResourceEntry> = {};
  // Keyed by the score or function itself, not by name. It is filled only after a successful save,
  // so a second name for a failed sound tries again.
  const recorded = new Map<unknown, string>();
  const record = async (name: string, folder: string, what: unknown, render: () => Float32Array) => {
    try {
      if (!recorded.has(what)) {
        const bytes = encode(encoder, render());
        recorded.set(what, await save(`sound/${folder}/${hashOf(bytes)}.mp3`, bytes));
      }
      resources[`${name}_mp3`] = { type: 'sound', url: recorded.get(what)! };
    } catch (error) {
      problems.push(`${name}_mp3: ${messageOf(error)}`);
    }
  };
  // Awaiting each in turn lets a later name find the finished address instead of saving the same
  // sound twice.
  for (const [name, score] of Object.entries(wanted.music)) await record(name, 'Music', score, () => play(score));
  for (const [name, voices] of Object.entries(wanted.effects))
    await record(name, 'Effect', voices, () => mixDown(voices()));
  return resources;
}
