/*
 * Runs recordSounds on a tiny catalogue, with a save that keeps the bytes in memory for
 * inspection.
 */
import { expect, test } from 'vitest';
import { click } from './effects.ts';
import { scores } from './music.ts';
import { recordSounds } from './record.ts';

test('the folder tells music from effects, names may share a file, and a broken one is told by its key', async () => {
  const files = new Map<string, Buffer>();
  const problems: string[] = [];
  // Tap and Again hold this same function object, which is why they end up with one address.
  const tap = () => click();
  const broken = () => {
    throw new Error('no such instrument');
  };
  const resources = await recordSounds(
    async (address, content) => {
      files.set(address, content as Buffer);
      return address;
    },
    problems,
    { music: { Short: { ...scores.Music1, chords: [[0, 4]] } }, effects: { Tap: tap, Broken: broken, Again: tap } },
  );
  expect(resources.Short_mp3.url).toMatch(/^sound\/Music\//);
  expect(resources.Tap_mp3.url).toMatch(/^sound\/Effect\//);
  expect(resources.Again_mp3.url).toBe(resources.Tap_mp3.url);
  // Broken stands before Again in the catalogue, so this also shows that a failure does not stop
  // later names.
  expect(problems).toEqual(['Broken_mp3: no such instrument']);
  // Every MP3 frame starts with eleven set bits.
  for (const bytes of files.values()) expect(bytes.readUInt16BE(0) >> 5).toBe(0x7ff);
});
