/*
 * Plays a small scripted celebration through the game's own effect queue and checks what
 * `Celebration` promises: its tap rules, its scale, a single close and a queue that survives
 * failures. Each test calls `begin` first, which puts `Scene` in the place of one effect and
 * empties the shared `log` and `scenes`. `celebrate` then hands a script to the queue. The scenes
 * report into those two arrays, so a test reads the order of events from `log` and reaches into a
 * scene by its index.
 */
import { expect, test, vi } from 'vitest';
import { play, type Playing } from '../../tests/support/play.ts';
import { standInWhilePlayed } from '../../tests/support/standIn.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { text } from '../core/words.ts';
import { Group } from '../engine/display/Group.ts';
import { lumo } from '../lumo.ts';
import { Celebration, type TapRule } from './Celebration.ts';
import { throwConfetti } from './confetti.ts';

let log: string[];
let scenes: Scene[];

interface Script {
  name: string;
  taps?: TapRule;
  capped?: boolean;
  throwsIn?: string;
}

/**
 * Set by `celebrate` just before a scene is built, as the queue constructs the scene itself and
 * passes the constructor nothing.
 */
let script: Script;

class Scene extends Celebration<Script> {
  /**
   * Copied at construction, so that a scene waiting in the queue keeps its own script when the
   * next `celebrate` replaces the shared one.
   */
  private readonly script = script;

  constructor() {
    super({ skin: 'common/EffectCommonText', taps: script.taps ?? 'any', capped: script.capped });
    // With a height of 1000 the scale can be read off the stage: a stage of 900 gives 0.9.
    this.m_pMainGroup = this.addChild(Object.assign(new Group(), { width: 750, height: 1000 }));
    this.reach('constructor');
    // Comes after the planted fault, so a scene that fails in its constructor takes no index in
    // `scenes`.
    scenes.push(this);
  }

  /**
   * Throws at the one step the script names and does nothing at the others.
   */
  private reach(step: string): void {
    if (this.script.throwsIn === step) throw new Error('planted');
  }

  override SetData(): void {
    this.addSprite(lumo.ImageEffectType.Eff_RedPa, this);
    this.reach('SetData');
  }

  override StartEffect(): void {
    super.StartEffect();
    log.push(`start ${this.script.name}`);
    this.reach('StartEffect');
    this.tween(this)
      .wait(100)
      .call(() => this.reach('script'));
    // Later than any tap that should find the scene still working. A scene closed before then must
    // not log this.
    this.after(3000, () => {
      log.push(`settle ${this.script.name}`);
      this.settle();
    });
  }

  protected override beforeClose(): void {
    this.reach('beforeClose');
  }

  protected override afterClose({ name }: Script): void {
    log.push(`release ${name}`);
  }
}

async function begin(): Promise<Playing> {
  const game = await play();
  standInWhilePlayed({ EffectStaffHire: Scene });
  [log, scenes] = [[], []];
  await game.wait(2000);
  return game;
}

function celebrate(next: Script): void {
  script = next;
  lumo.EffectManager.startupEffect(IEffectType.StaffHire, next as never);
}

/**
 * Each scene takes one such sprite in `SetData`, so the count shows whether closed scenes have
 * given theirs back.
 */
const sprites = (): number => lumo.ImageEffect.isUsedByName(lumo.ImageEffectType.Eff_RedPa) ?? 0;

test.each([
  ['ignored', 25, 'never'],
  ['buttonsOnly', 25, 'never'],
  ['noTouches', 25, 'never'],
  ['fromLevel25', 24, 'never'],
  ['fromLevel25', 25, 'at once'],
  ['any', 1, 'at once'],
  ['onceSettled', 25, 'at rest'],
] as const)('with the rule "%s" at level %d a tap closes it %s', async (taps, level, expected) => {
  const game = await begin();
  lumo.RoleData.CompanyLevel = level;
  lumo.UpManager.dialog('below');
  celebrate({ name: 'a', taps });
  // Taps once and tells whether the queue is empty afterwards, so it must not be asked twice for
  // one tap.
  const closes = async (): Promise<boolean> => {
    await game.tap({ x: 20, y: 200 }, { wait: 100 });
    return !lumo.EffectManager.getIsPlaying();
  };
  const atOnce = await closes();
  await game.wait(3000);
  // The second tap is made only if the first closed nothing. By then 3000 ms have passed and
  // `settle` has run, which is what lets 'onceSettled' close, while 'fromLevel25' no longer would.
  expect(atOnce ? 'at once' : (await closes()) ? 'at rest' : 'never').toBe(expected);
});

test('the city holds still until the last celebration has gone, however it goes', async () => {
  const game = await begin();
  const rest = vi.spyOn(lumo.ApplicationMediator.app().mapLevel.node, 'rest');
  // Reads the latest order given to the map, whoever gave it.
  const isResting = (): boolean => rest.mock.lastCall![0];
  celebrate({ name: 'a' });
  celebrate({ name: 'b' });
  const seen = [isResting()];
  // The second celebration takes over here, so the map must stay at rest; only the close of
  // `scenes[1]` may wake it.
  scenes[0].onClose();
  seen.push(isResting());
  scenes[1].onClose();
  seen.push(isResting());
  celebrate({ name: 'c' });
  seen.push(isResting());
  await game.reload();
  expect([...seen, isResting()]).toEqual([true, true, false, true, false]);
});

test('it grows with the stage as far as the sides allow, and where it is capped not at all', async () => {
  const game = await begin();
  celebrate({ name: 'a' });
  celebrate({ name: 'b', capped: true });
  const scales = async (height: number) => {
    await game.resize(height);
    return scenes.map((scene) => scene.m_pMainGroup!.scaleX);
  };
  // At 1750 the height alone would give 1.75, but the sides stop it at 750 / 640, about 1.17. The
  // capped scene follows down to 0.9 and stays at 1 above that.
  expect([await scales(900), await scales(1100), await scales(1750)]).toEqual([
    [0.9, 0.9],
    [1.1, 1],
    [750 / 640, 1],
  ]);
});

test('confetti falls off the stage, however high that is, and nothing of it is left', async () => {
  const game = await begin();
  await game.resize(1624);
  // Capped, the picture keeps its height of 1000 on a stage of 1624, so pieces that stopped at the
  // picture's edge would fail the test.
  celebrate({ name: 'a', capped: true });
  throwConfetti(scenes[0]);
  const pieces = scenes[0].m_pMainGroup!.children[0] as Group;
  const inView = () => pieces.children.filter(({ visible }) => visible);
  let lowest = 0;
  // Looks every 20 ms, since a piece counts only while it is visible and its lowest point would
  // otherwise be missed.
  for (let ms = 0; ms < 4000; ms += 20) {
    await game.wait(20);
    for (const piece of inView()) lowest = Math.max(lowest, piece.globalBounds.y);
  }
  expect(lowest).toBeGreaterThan(1600);
  expect(inView()).toEqual([]);
});

test('a second close releases nothing again, and no timer or sprite outlives the first', async () => {
  const game = await begin();
  celebrate({ name: 'a' });
  celebrate({ name: 'b' });
  scenes[0].onClose();
  scenes[0].onClose();
  expect(sprites()).toBe(1);
  await game.wait(3100);
  // 'start b' precedes 'release a' because `onClose` moves the queue on before it calls
  // `afterClose`. There is no 'settle a': its timer ended with the scene.
  expect(log).toEqual(['start a', 'start b', 'release a', 'settle b']);
});

test.each(['constructor', 'SetData', 'StartEffect', 'script', 'beforeClose'])(
  'one that throws in its %s goes with a notice, in its turn, and the queue goes on',
  async (throwsIn) => {
    const game = await begin();
    celebrate({ name: 'a' });
    celebrate({ name: 'bad', throwsIn });
    celebrate({ name: 'c' });
    expect(log).toEqual(['start a']);
    scenes[0].onClose();
    // This fault shows only on closing, so the scene has to be closed by hand; the others fail by
    // themselves within the 500 ms.
    if (throwsIn === 'beforeClose') scenes[1].onClose();
    await game.wait(500);
    // Without a finished constructor there is no scene whose `afterClose` could run.
    expect(log.includes('release bad')).toBe(throwsIn !== 'constructor');
    expect(lumo.AppMediator.app().effectLevel.children.map((scene) => scene.visible)).toEqual([true]);
    expect([log.includes('start c'), sprites(), game.toasts.at(-1)]).toEqual([true, 1, text('viewFailed')]);
    game.excuse(/failed/);
  },
);

test('a reload in mid-play leaves nothing playing, waiting or hidden', async () => {
  const game = await begin();
  celebrate({ name: 'a' });
  celebrate({ name: 'b' });
  lumo.EffectFunctionUnLock.ButtonList.push('StaffBtn');
  await game.reload();
  expect([sprites(), lumo.EffAddLabel.IsLock, lumo.EffectFunctionUnLock.ButtonList]).toEqual([0, false, []]);
  celebrate({ name: 'c' });
  // No 'start b': the reload dropped the one that waited, and 'c' starts at once instead of
  // queuing behind it.
  expect(log).toEqual(['start a', 'start c']);
});
