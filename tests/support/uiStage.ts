import { readdirSync, readFileSync } from 'node:fs';
import './features.ts';
import { AppFacade } from '../../src/core/AppFacade.ts';
import { AppMediator } from '../../src/core/AppMediator.ts';
import { Container } from '../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Stage } from '../../src/engine/display/Stage.ts';
import { TouchInput } from '../../src/engine/display/TouchInput.ts';
import { ManualTime } from '../../src/engine/time/ManualTime.ts';
import { Tween } from '../../src/engine/time/Tween.ts';
import { lumo } from '../../src/lumo.ts';
import { useTheme } from '../../src/ui/theme.ts';

const modules = import.meta.glob(['../../src/{core,ui,anim}/**/*.{ts,tsx}', '!**/*.test.*'], { eager: true });
for (const [name, value] of Object.values(modules).flatMap((module) => Object.entries(module as object))) {
  if (/^[A-Z]/.test(name)) (lumo as unknown as Record<string, unknown>)[name] = value;
}

/** The framework's own classes on a stage without a screen: time stands still until a test moves it. */
export class UiStage {
  readonly time: ManualTime;
  readonly stage = new Stage();
  readonly touch = new TouchInput(this.stage);

  constructor() {
    Tween.removeAllTweens();
    this.time = ManualTime.install();
    this.stage.start();
    useTheme();
    const facade = AppFacade.getInstance();
    facade.removeMediator(AppMediator.NAME);
    facade.startUp(this.stage.addChild(new Container()));
    Object.assign(lumo, { Sound: { play: () => {}, fetch: () => {}, loadSound: () => {} } });
    lumo.UpManager.m_pMask = null;
    lumo.UpManager.m_pPanels = [];
    lumo.UpManager.m_pCurrentPanal = null;
  }

  /** Presses the middle of an object long enough to be felt, and lifts the finger. */
  tap(target: DisplayObject): void {
    this.hold(target, () => {});
  }

  /** Does something else while the finger is down. */
  hold(target: DisplayObject, meanwhile: () => void): void {
    const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
    this.tapAt(x, y, meanwhile);
  }

  tapAt(x: number, y: number, meanwhile = (): void => {}): void {
    this.touch.begin(1, x, y);
    this.time.advance(150);
    meanwhile();
    this.touch.end(1, x, y);
    this.time.frames(1);
  }
}

/** The texts that players read, in Chinese. */
export function loadTexts(): void {
  const table = lumo.Language.getInstance().getObject() as Record<string, string>;
  for (const file of readdirSync('content/texts')) {
    for (const line of readFileSync(`content/texts/${file}`, 'utf8').split('\n').slice(1)) {
      const [key, chinese] = line.split('\t');
      if (key) table[key] = chinese;
    }
  }
}
