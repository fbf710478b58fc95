import { TouchEvent } from '../../engine/events.ts';
import { Box } from '../../engine/kit/Box.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { early, lumo } from '../../lumo.ts';
import { clearBars } from './bars.ts';
import { TransparentMask } from './TransparentMask.ts';
import { popUpLayer, windows } from './windows.ts';

const DARKNESS = 0.5;
/** A tap that was meant for a celebration may come so many milliseconds after its end. */
const LATE_TAP = 400;

/** Dims all that lies below it, and lets no touch through. */
class Shade extends Box {
  constructor(colour = 0x000000) {
    super(colour);
    this.alpha = DARKNESS;
    // Whether or not somebody listens.
    this.touchEnabled = true;
  }
}

/** The screen may have another size than when they were last seen. */
export function fitMasks(): void {
  const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  const { isPHX, BangHeight } = lumo.AppConfig;
  for (const child of popUpLayer().children) {
    if (!(child instanceof Shade)) continue;
    child.width = stageWidth;
    child.height = stageHeight + (isPHX ? BangHeight : 0);
  }
  windows.m_pTransMask?.resize();
}

/** The dark between the uppermost panel and what it covers. A tap on it goes back. */
export function mask(visible = true): void {
  if (!windows.m_pMask) {
    windows.m_pMask = new Shade();
    windows.m_pMask.on(TouchEvent.TAP, ({ at }) => {
      const isLate = at - lumo.EffectManager.endedAt < LATE_TAP || popUpLayer().stage!.isNewAt(at);
      if (windows.IsClickBackClose && !isLate) lumo.UpManager.history();
    });
  }
  const shade = windows.m_pMask;
  Tween.removeTweens(shade);
  shade.alpha = windows.m_pCurrentPanal?.leavesDaylight ? 0 : DARKNESS;
  // The layer holds more than panels.
  const others = popUpLayer().children.filter((child) => child !== shade);
  popUpLayer().addChildAt(shade, others.indexOf(windows.m_pCurrentPanal!));
  shade.visible = visible;
  fitMasks();
  clearBars();
  restCity();
}

export function playMaskAlpha(fadeIn: boolean, milliseconds: number): void {
  const shade = windows.m_pMask;
  if (!shade) return;
  shade.alpha = fadeIn ? 0 : DARKNESS;
  Tween.get(shade).to({ alpha: fadeIn ? DARKNESS : 0 }, milliseconds);
}

export function showMaskByName(name: string, visible: boolean, colour = 0): void {
  // Windows may have opened since it was last seen.
  const shade = popUpLayer().addChild(popUpLayer().getChildByName(name) ?? new Shade(colour));
  shade.name = name;
  shade.visible = visible;
  fitMasks();
}

/**
 * Beneath a popup or a celebration the city holds still, and so do the glowing buttons of its menu. They would cost more than
 * what the player looks at, and draw the eye away from it.
 */
export function isCityResting(): boolean {
  const { m_pMask } = windows;
  if (m_pMask?.visible && m_pMask.parent) return true;
  const isCelebrating = lumo.ApplicationMediator.app().effectLevel.children.some(({ visible }) => visible);
  // The fireworks over a new building are seen through the celebration of its task.
  return isCelebrating && !early.BuildingEffect?.isAnyOn;
}

export function restCity(): void {
  const { mapLevel, menuLevel } = lumo.ApplicationMediator.app();
  for (const layer of [mapLevel, menuLevel]) layer.node.rest(isCityResting());
}

/** What `hiddenMapObject` was last asked for. */
let mapWish = {};

/** Popups cover the map: its buildings and people go meanwhile, from when there is a popup to be seen. */
export function hiddenMapObject(hide = true): void {
  const wish = (mapWish = {});
  const obey = (frames: number): void => {
    if (wish !== mapWish) return;
    // It may still be waiting for its pictures, and lists ask for theirs in its first frame.
    if (frames > 0 || (hide && windows.m_pCurrentPanal?.veiled)) clock.callLater(obey, undefined, frames - 1);
    else lumo.Utils.getMapObject()?.showObjects(!hide);
  };
  obey(hide ? 2 : 0);
}

/** Cannot be seen, and holds all touches back while an animation runs. */
export function showTransMask(delay = 0, callback: (() => void) | null = null): void {
  const mask = (windows.m_pTransMask ??= new TransparentMask());
  lumo.ApplicationMediator.app().topLevel.addChild(mask);
  mask.visible = true;
  fitMasks();
  if (delay > 0) mask.setDelayHide(delay, callback);
}

/** Whoever still taps on is not to press what has just come under his finger. */
export function holdLateTaps(): void {
  showTransMask(700);
}

export function hideTransMask(): void {
  const { m_pTransMask } = windows;
  if (m_pTransMask) m_pTransMask.visible = false;
}
