/*
 * Plays the game's sounds on a hand-driven clock and checks which channels sound, and how loud.
 * Loading is faked and `sounds.play` is wrapped, so that every channel it opens lands in `heard`;
 * `volumes` then shows those still playing. Sound keeps its state in static fields, so the setup
 * has to undo what the test before left there. Most tests go through Sound and SettingData, the
 * last two through SoundFactory.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '../register.ts';
import { resources } from '../engine/resource/Resources.ts';
import { type SoundChannel, sounds } from '../engine/sound/Sounds.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import { SettingData } from './SettingData.ts';
import { Sound } from './Sound.ts';
import { SoundFactory } from './SoundFactory.ts';

let time: ManualTime;
/** What plays now. */
let heard: SoundChannel[];
/**
 * Stopped channels stay in `heard` and are filtered out here. One decimal hides the dust that
 * repeated steps of 0.1 leave.
 */
const volumes = (): string[] =>
  heard.filter((channel) => channel.playing).map((channel) => `${channel.key} ${channel.volume.toFixed(1)}`);

/**
 * Settles only for sounds whose kind is switched on, because `loadSound` calls nobody back for the
 * others.
 */
const load = (...names: string[]) =>
  Promise.all(names.map((name) => new Promise<void>((done) => Sound.loadSound(name, false, 0, 0, done))));

beforeEach(async () => {
  time = ManualTime.install();
  // `lastClickTime` is set back to 0 below, and a first tap within 500 ms of that would be
  // swallowed.
  time.advance(1000);
  // Must come before `sounds.play` is bound below: bound to the wrapper of the test before, one
  // play would be written to `heard` twice.
  vi.restoreAllMocks();
  vi.spyOn(resources, 'loadItem').mockImplementation((_key, done) => done?.(new ArrayBuffer(1)));
  // The folder in the url decides whether a sound counts as effect or music.
  resources.addList({
    groups: { Sound: ['BtnClick_mp3', 'CollectCash_mp3', 'Music1_mp3', 'Trade_mp3', 'Login_mp3'] },
    resources: {
      BtnClick_mp3: { type: 'sound', url: 'sound/Effect/1.mp3' },
      CollectCash_mp3: { type: 'sound', url: 'sound/Effect/2.mp3' },
      Music1_mp3: { type: 'sound', url: 'sound/Music/3.mp3' },
      Trade_mp3: { type: 'sound', url: 'sound/Music/4.mp3' },
      Login_mp3: { type: 'sound', url: 'sound/Music/5.mp3' },
    },
  });
  heard = [];
  const play = sounds.play.bind(sounds);
  vi.spyOn(sounds, 'play').mockImplementation((...request) => {
    const channel = play(...request);
    if (channel) heard.push(channel);
    return channel;
  });
  // The switches have to be on before the loading at the end, or its promises would never settle.
  Object.assign(SettingData, { MusicIsPlay: true, EffectIsPlay: true, IsCloseEffect: false });
  Sound.initSoundList();
  // `initSoundList` skips names it already knows, so their entries live on from test to test.
  // Removing a loaded sound stops it and makes it count as never played.
  for (const name of ['BtnClick', 'CollectCash', 'Music1', 'Trade', 'Login']) Sound.removeSound(name);
  Object.assign(Sound, { curMusic: '', lastClickTime: 0 });
  // CollectCash is left out, as a later test needs it not loaded.
  await load('BtnClick', 'Music1', 'Trade', 'Login');
});

test('of two quick taps one is heard, also when effects come on in between', () => {
  SettingData.EffectIsPlay = false;
  // A tap sets `lastClickTime` even with effects off. The one at 300 ms is therefore too early,
  // and the one at 600 ms is measured from the first, since a swallowed tap does not move the
  // time.
  Sound.play('BtnClick');
  SettingData.EffectIsPlay = true;
  time.advance(300);
  Sound.play('BtnClick');
  expect(heard).toEqual([]);
  time.advance(300);
  Sound.play('BtnClick');
  expect(heard).toHaveLength(1);
});

test('the first tap brings the sound that the next ones make', async () => {
  Sound.removeSound('BtnClick');
  Sound.play('BtnClick');
  await vi.waitFor(() => expect(sounds.isLoaded('BtnClick_mp3')).toBe(true));
  // No time has to pass here: the tap that only fetched the sound returned before it set
  // `lastClickTime`.
  Sound.play('BtnClick');
  expect(heard).toHaveLength(1);
});

test.each([{ EffectIsPlay: false }, { IsCloseEffect: true }])(
  'with %o an effect is not even loaded',
  async (setting) => {
    const before = { ...SettingData };
    Object.assign(SettingData, setting);
    const done = vi.fn();
    Sound.loadSound('CollectCash', true, 0, 1, done);
    await Promise.resolve();
    expect(sounds.isLoaded('CollectCash_mp3')).toBe(false);
    expect(done).not.toHaveBeenCalled();
    Object.assign(SettingData, before);
    // Without a loop count an effect plays once.
    await new Promise<void>((arrived) => Sound.loadSound('CollectCash', true, 0, undefined, arrived));
    expect(volumes()).toEqual(['CollectCash_mp3 1.0']);
  },
);

test('one music fades out in steps before the next one begins', () => {
  Sound.play('Music1');
  Sound.play('Trade');
  // The volume falls by 0.1 every 100 ms, so five steps have passed at 550 ms. After ten steps
  // rounding leaves a tiny rest above zero, and Music1 still counts as playing; the eleventh step,
  // at 1100 ms, ends it and starts Trade.
  time.advance(550);
  expect(volumes()).toEqual(['Music1_mp3 0.5']);
  time.advance(500);
  expect(volumes()).toEqual(['Music1_mp3 0.0']);
  time.advance(100);
  expect(volumes()).toEqual(['Trade_mp3 1.0']);
});

test('a third music silences the first, which was still fading', () => {
  Sound.play('Music1');
  Sound.play('Trade');
  time.advance(300);
  // Music1 is removed at once and Trade becomes the one to fade. Trade never got a channel, so its
  // volume reads 0 and the first step already hands over to Login.
  Sound.play('Login');
  time.advance(100);
  expect(volumes()).toEqual(['Login_mp3 1.0']);
});

test('a current music that was never loaded does not hold up the next one', () => {
  Sound.removeSound('Music1');
  Sound.curMusic = 'Music1';
  Sound.play('Trade');
  // The first step finds nothing loaded to fade and goes straight on to Trade.
  time.advance(100);
  expect(volumes()).toEqual(['Trade_mp3 1.0']);
});

test('music that arrives when another has been asked for since is not played', async () => {
  Sound.loadSound('Music1', true);
  Sound.removeSound('Trade');
  Sound.loadSound('Trade', true);
  // Asking for Music1 again makes it the wanted one, so Trade finds another name there when it
  // arrives.
  Sound.loadSound('Music1', true);
  await vi.waitFor(() => expect(sounds.isLoaded('Trade_mp3')).toBe(true));
  // Longer than a whole fade, so a change begun by mistake would show.
  time.advance(2000);
  expect(volumes()).toEqual(['Music1_mp3 1.0']);
});

test('music that is switched off goes on where it stopped', () => {
  // There is no current music yet, so it starts without a fade.
  Sound.play('Music1', 0);
  time.advance(400);
  SettingData.setMusicIsPlay(false);
  expect(volumes()).toEqual([]);
  time.advance(5000);
  SettingData.setMusicIsPlay(true);
  expect(volumes()).toEqual(['Music1_mp3 1.0']);
  // The pause kept 0.4 seconds, and the 5 seconds of silence do not count.
  expect(Sound.position('Music1')).toBeCloseTo(0.4);
});

test('music that is switched off in the middle of a change is silent; switched on, the new one plays', () => {
  Sound.play('Music1');
  Sound.play('Trade');
  time.advance(300);
  // Pausing cuts the fade off: Music1 is removed, and Trade, not yet begun, is marked as paused at
  // 0 so that resuming starts it.
  SettingData.setMusicIsPlay(false);
  time.advance(3000);
  expect(volumes()).toEqual([]);
  SettingData.setMusicIsPlay(true);
  expect(volumes()).toEqual(['Trade_mp3 1.0']);
});

test('staff answer by sex and occasion', () => {
  Object.assign(lumo.Config, { Staff: { 7: { Sex: 2 } }, StaffActivity: { 20001: { Sex: 1 } } });
  const random = vi.spyOn(Math, 'random');
  // The first draw chooses between own and common clips, the second the clip's number.
  const drawn = (share: number, clip: number) => random.mockReturnValueOnce(share).mockReturnValueOnce(clip);
  // For a woman being hired, 9 stands against 12 common, so a share up to 9 / 21 takes her own
  // group, 3. With 0.5 it is the common group, 1, whose last number is 12.
  drawn(9 / 21, 0.999);
  expect(Sound.getStaffHire(7)).toBe('StaffFemale_3_9');
  drawn(0.5, 0.999);
  expect(Sound.getStaffHire(7)).toBe('StaffFemale_1_12');
  drawn(0, 0);
  // Numbers from 20000 up are looked up in StaffActivity, and a missing record gives an empty
  // name.
  expect(Sound.getStaffSetPosition(20001)).toBe('StaffMale_2_0');
  expect(Sound.getStaffHire(20002)).toBe('');
});

test('a sound that cannot be had is asked for once', async () => {
  // The setup has loaded sounds too; clearing drops those calls from the count.
  vi.mocked(resources.loadItem)
    .mockClear()
    .mockImplementation((_key, done) => done?.(null));
  for (let i = 0; i < 2; i++) {
    SoundFactory.load('broken');
    // Lets the first request fail completely, so that the second does not merely meet one still
    // under way.
    await new Promise(setImmediate);
  }
  expect(resources.loadItem).toHaveBeenCalledOnce();
});

test('the factory counts plays, mutes music that it keeps, and remembers what was asked while music was off', async () => {
  const ready = (key: string) => new Promise<void>((done) => SoundFactory.load(key, done, {}));
  await Promise.all(['click', 'music_a', 'music_b'].map(ready));
  SoundFactory.play('click', 0, 2);
  time.advance(2500);
  // Two plays show up as two channels, both finished after 2.5 seconds.
  expect(heard).toHaveLength(2);
  expect(volumes()).toEqual([]);

  SoundFactory.play('music_a');
  time.advance(500);
  SoundFactory.play('music_b');
  time.advance(500);
  // The silenced music_a keeps its channel while music_b comes up from nothing.
  expect(volumes().sort()).toEqual(['music_a 0.0', 'music_b 0.1']);
  SoundFactory.musicSwitch = false;
  // Makes no sound now, but it is music_a and not music_b that comes up once the switch is on
  // again.
  SoundFactory.play('music_a');
  expect(volumes()).toEqual([]);
  SoundFactory.musicSwitch = true;
  time.advance(400);
  expect(volumes()).toEqual(['music_a 0.1']);
  SoundFactory.stopAll();
  expect(volumes()).toEqual([]);
});
