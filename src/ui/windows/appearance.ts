import { heightBelowNotch, heightToSpare } from '../../core/platform/stageRoom.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { early, lumo } from '../../lumo.ts';
import type { GPanel } from '../panel/GPanel.ts';
import { lengthen } from '../panel/lengthen.ts';
import { clearBars } from './bars.ts';
import { fading, windows } from './windows.ts';

/** From the least of these heights on a window is large. */
const LARGE = { least: 940, usual: 1092 };
/** What the usual one leaves of the screen above and below it. */
const LARGE_MARGIN = 121;

export function popUpShow(panel: GPanel, callback?: () => void): void {
  early.TaskGuide?.hideArrow();
  panel.alpha = 0.01;
  Tween.get(panel)
    .to({ alpha: 1 }, 75)
    .call(() => callback?.());
}

/** Lets a panel swell a little and fade, then does what closing means. */
export function popUpClose(panel: GPanel | null, done: () => void): void {
  if (!panel) {
    done();
    cleanPopUI();
    return;
  }
  fading.add(panel);
  clearBars();
  panel.touchEnabled = panel.touchChildren = false;
  const { scaleX, scaleY } = panel;
  lumo.TweenAnim.get(panel)
    .to({ scaleX: scaleX * 1.05, scaleY: scaleY * 1.05 }, 60)
    .to({ scaleX, scaleY, alpha: 0.01 }, 180)
    .call(() => {
      fading.delete(panel);
      done();
      Tween.removeTweens(panel);
      cleanPopUI();
    });
}

export function canCleanUI(): boolean {
  return !windows.havePanel && !lumo.EffectManager.getIsPlaying();
}

export function cleanPopUI(): void {
  if (canCleanUI()) lumo.ImageManager.cleanUI();
}

export function resize(panel: GPanel | null = windows.CurrentPanel): void {
  if (!panel) return;
  panel.resize();
  if (panel._popType === windows.STYLE_UP) {
    fitHeight(panel, lumo.ApplicationMediator.app().screenScale);
    raiseLarge(panel);
  }
  setPanelPosition(panel);
}

/** A small popup keeps its size where the screen is high enough. */
export function placeSmall(panel: GPanel): void {
  fitHeight(panel, 1);
  raiseLarge(panel);
  setPanelPosition(panel);
}

/** On a low screen a high panel shrinks further: its title bar holds the way out. */
function fitHeight(panel: GPanel, scale: number): void {
  // One with tabs is as high as its page.
  if (panel.hasSkinHeight && !(panel instanceof lumo.PopTabView)) lengthen(panel, LARGE);
  panel.scaleX = panel.scaleY = Math.min(scale, lumo.ApplicationMediator.app().stageHeight / panel.height || 1);
}

/**
 * Large popups are all seen to begin at the same height, as on a low screen. What a high one has to spare is below
 * them, and title and tabs keep their places from one window to the next.
 */
function raiseLarge(panel: GPanel): void {
  const below = Math.min(heightToSpare(), heightBelowNotch() - panel.height - 2 * LARGE_MARGIN);
  panel.raisedBy = panel.height < LARGE.least ? 0 : Math.max(0, below) / 2;
}

export function setPanelPosition(panel: GPanel | null = windows.CurrentPanel): void {
  if (!panel) return;
  const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  const { isPHX, BangHeight } = lumo.AppConfig;
  panel.anchorX = panel.width / 2;
  panel.anchorY = panel.height / 2;
  panel.x = stageWidth / 2;
  panel.y = (stageHeight + (isPHX ? BangHeight : 0)) / 2;
  clearBars();
}
