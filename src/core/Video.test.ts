/*
 * Follows a Video through loading, playing, skipping and ending, with its surface, the sounds and
 * the shell replaced. The replacements write what they are asked into `told`, so one list shows
 * both what happened and in which order. `paused` is the surface's state: playing and resuming
 * clear it, and a test sets it to see whether the video's own watch reacts.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../tests/support/uiStage.ts';
import { standIn } from '../../tests/support/standIn.ts';
import { VideoSurface } from '../engine/platform/VideoSurface.ts';
import { lumo } from '../lumo.ts';
import { Video } from './Video.ts';

let ui: UiStage;
let told: string[];
let paused: boolean;

beforeEach(() => {
  ui = new UiStage();
  told = [];
  paused = true;
  standIn({
    Sound: { play: (name?: string) => void told.push(`sound ${name}`) },
    NativeHelper: { showVideo: () => void told.push('show'), endVideo: () => void told.push('end') },
  });
  vi.restoreAllMocks();
  vi.spyOn(VideoSurface.prototype, 'play').mockImplementation((start, loop) => {
    paused = false;
    told.push(`play ${start} ${loop}`);
  });
  vi.spyOn(VideoSurface.prototype, 'resume').mockImplementation(() => (paused = false));
  vi.spyOn(VideoSurface.prototype, 'paused', 'get').mockImplementation(() => paused);
});

const open = (...options: [autoPlay?: boolean, start?: number, loop?: boolean]) => {
  const video = new Video('opening.mp4', () => told.push('over'), ...options);
  return { video, surface: video.getChildAt(0) as VideoSurface };
};
const layer = () => lumo.ApplicationMediator.app().popUpLevel;

test('the video plays with its sounds, and tells the shell and its owner once when it is over', () => {
  const { video, surface } = open(true, 2);
  surface.emit(VideoSurface.LOADED);
  paused = true;
  ui.time.advance(20);
  expect(paused).toBe(false);
  surface.emit(VideoSurface.ENDED);
  // The video has ended already, so this second call must add neither 'end' nor 'over'.
  video.stop();
  expect(told).toEqual(['show', 'play 2 false', 'sound BeginScene', 'sound BeginMusic', 'end', 'over']);
  expect([layer().numChildren, Video.myVideoView]).toEqual([0, null]);
  // After the end the watch no longer renews itself, so a pause now lasts.
  paused = true;
  ui.time.advance(100);
  expect(paused).toBe(true);
});

test('a skip ends the video without telling the shell, which may have sent it', () => {
  const { surface } = open(true, 0, true);
  surface.emit(VideoSurface.LOADED);
  // A looping video does not listen for this event, so it goes on.
  surface.emit(VideoSurface.ENDED);
  expect(told).not.toContain('over');
  lumo.AppFacade.sendNotification(Video.VideoSkipNotifi);
  lumo.AppFacade.sendNotification(Video.VideoSkipNotifi);
  expect(told.slice(-1)).toEqual(['over']);
  expect(told).not.toContain('end');
});

test('without auto-play the first tap on the loaded video starts it', () => {
  const { surface } = open(false);
  ui.tap(surface);
  surface.emit(VideoSurface.LOADED);
  expect(told).toEqual(['show']);
  ui.tap(surface);
  // The tap before loading left the listener in place; the one after it removed it, so this tap
  // starts nothing.
  ui.tap(surface);
  expect(told).toEqual(['show', 'play 0 false']);
});
