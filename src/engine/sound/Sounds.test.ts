import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { resources } from '../resource/Resources.ts';
import { clock } from '../time/Clock.ts';
import { ManualTime } from '../time/ManualTime.ts';
import { SoundChannel, Sounds, type AudioOutput } from './Sounds.ts';

/** An output that notes what would be heard; every sound lasts two seconds. */
class Ear implements AudioOutput {
  audible = false;
  heard: string[] = [];
  private touched = () => {};

  whenAudible(call: () => void): void {
    this.touched = call;
  }

  touch(): void {
    this.audible = true;
    this.touched();
  }

  open = async () => ({
    duration: 2,
    free: () => this.heard.push('free'),
    start: (position: number, plays: number, volume: number) => {
      this.heard.push(`from ${position}, ${plays || 'endless'}, at ${volume}`);
      return { setVolume: (next: number) => this.heard.push(`at ${next}`), stop: () => this.heard.push('stop') };
    },
  });
}

let time: ManualTime;
let ear: Ear;
let sounds: Sounds;

beforeEach(async () => {
  time = ManualTime.install();
  ear = new Ear();
  sounds = new Sounds();
  sounds.useOutput(ear);
  vi.spyOn(resources, 'loadItem').mockImplementation((_key, done) => done?.(new ArrayBuffer(1)));
  await new Promise<boolean>((done) => sounds.load('Music1_mp3', done));
});

afterEach(() => {
  vi.restoreAllMocks();
  clock.use();
});

test('sounds run silently until the first touch, and are then heard from where they are', () => {
  const music = sounds.play('Music1_mp3', 0.5, 0)!;
  const click = sounds.play('Music1_mp3', 0, 1)!;
  const twice = sounds.play('Music1_mp3', 0, 2)!;
  let completed = 0;
  click.on(SoundChannel.COMPLETE, () => completed++);
  music.volume = 0.25;
  time.advance(2500);
  expect([completed, click.playing, music.position]).toEqual([1, false, 1]);
  ear.touch();
  expect(ear.heard).toEqual(['from 1, endless, at 0.25', 'from 0.5, 1, at 1']);
  time.advance(10_000);
  expect([completed, twice.playing, music.playing]).toEqual([1, false, true]);
});

test('a stopped sound is not complete', () => {
  ear.touch();
  const channel = sounds.play('Music1_mp3', 0, 1)!;
  const complete = vi.fn();
  channel.on(SoundChannel.COMPLETE, complete);
  channel.stop();
  channel.stop();
  time.advance(5000);
  expect(complete).not.toHaveBeenCalled();
  expect(ear.heard).toEqual(['from 0, 1, at 1', 'stop']);
});

test('a released sound stops and has to be loaded again', () => {
  ear.touch();
  sounds.play('Music1_mp3');
  sounds.release('Music1_mp3');
  expect(ear.heard).toEqual(['from 0, endless, at 1', 'stop', 'free']);
  expect(sounds.play('Music1_mp3')).toBeNull();
});

test('a missing sound is only told', async () => {
  vi.mocked(resources.loadItem).mockImplementation((_key, done) => done?.(null));
  expect(await new Promise((done) => sounds.load('None_mp3', done))).toBe(false);
  expect(sounds.isLoaded('None_mp3')).toBe(false);
});
