import { debug } from '../../core/debug.ts';
import { lateScreens } from '../../core/lateScreens.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { attempt } from '../../engine/faults.ts';
import { clock } from '../../engine/time/Clock.ts';
import { classByName, lumo } from '../../lumo.ts';
import { restCity } from '../../ui/windows/masks.ts';
import type { EffectBase } from './EffectBase.ts';
import { effectViews, type Given } from './effectViews.ts';
import { IEffectType } from './IEffectType.ts';

/** Full-screen celebrations, one at a time: each waits, hidden, until the one before it has closed. */
export class EffectManager {
  /** Waiting effects, oldest first; the one on the screen is no longer among them. */
  static m_pActionsArr: EffectBase[] = [];
  /** Nothing new starts, while a building is being placed. */
  static m_bIsLock = false;
  private static isPlaying = false;
  static endedAt = -Infinity;
  /** Somebody wants the current panel refreshed when the queue has run dry. */
  static IsRefreshPanel = false;

  static get m_bIsPlaying(): boolean {
    return EffectManager.isPlaying;
  }

  static set m_bIsPlaying(on: boolean) {
    EffectManager.isPlaying = on;
    restCity();
  }

  static getIsPlaying(): boolean {
    return EffectManager.m_bIsPlaying;
  }

  static startupEffect<Kind extends IEffectType>(kind: Kind, ...given: Given<Kind>): void {
    if (!lateScreens.areThere) {
      lateScreens.whenThere(() => EffectManager.startupEffect(kind, ...given));
      return;
    }
    const entry = Object.hasOwn(effectViews, kind) ? effectViews[kind] : undefined;
    if (!entry) return;
    const View = classByName(entry.view) as (new (argument?: unknown) => EffectBase) | undefined;
    if (!View) {
      debug(`${entry.view} is not built yet`);
      return;
    }
    if (entry.once && EffectManager.has(kind)) return;
    if (lumo.TaskData.hideArrowOnEffectStart()) lumo.TaskGuide.isHideArrow();
    const layer = lumo.ApplicationMediator.app().effectLevel;
    const [record = null, layerPosition = 0] = given;
    let effect!: EffectBase;
    const isMade = attempt(null, () => {
      if (entry.adds) Object.assign(record as object, entry.adds);
      effect = new View(entry.argument?.(record));
    });
    if (!isMade) {
      // Its starter may have locked the income labels, and counts on the queue to free them.
      if (EffectManager.isIdle) EffectManager.playFirstEffect(entry.refresh ?? true);
      return;
    }
    attempt(effect, () => {
      if (entry.first) (effect as unknown as Record<string, () => void>)[entry.first]();
      effect.onInitData(record);
      effect.visible = false;
      layer.addChildAt(effect, layerPosition);
    });
    // In its turn it lets go of what it holds back, without a show for somebody who has gone elsewhere since he asked.
    if (whereabouts.isElsewhere && effect.touchEnabled && !entry.bringsNews) effect.takeAway();
    EffectManager.m_pActionsArr.push(effect);
    lumo.EffAddLabel.IsLock = true;
    if (EffectManager.isIdle) EffectManager.playFirstEffect(entry.refresh ?? true);
    else attempt(effect, () => effect.playOn());
  }

  /** Whether a celebration of that kind plays, or waits for its turn. */
  static has(kind?: IEffectType): boolean {
    const entry = kind && effectViews[kind];
    const View = entry && (classByName(entry.view) as (new () => EffectBase) | undefined);
    return !!View && lumo.ApplicationMediator.app().effectLevel.children.some((effect) => effect instanceof View);
  }

  private static get isIdle(): boolean {
    return !EffectManager.m_bIsLock && !EffectManager.m_bIsPlaying;
  }

  static playFirstEffect(refresh = true): void {
    const effect = EffectManager.m_pActionsArr.shift();
    if (effect) {
      effect.visible = true;
      EffectManager.m_bIsPlaying = true;
      effect.PlayEffect(refresh);
      return;
    }
    lumo.EffAddLabel.IsLock = false;
    // The labels may start a celebration of their own at once.
    lumo.EffAddLabel.startEffect();
    const panel = lumo.UpManager.CurrentPanel;
    if (panel && (refresh || EffectManager.IsRefreshPanel)) {
      EffectManager.IsRefreshPanel = false;
      attempt(panel, () => panel.onrefresh());
    }
    // A line that is lost before the login ends effects too; there are no tasks yet.
    if (EffectManager.isIdle) lumo.TaskGuide?.showArrowAgain();
    lumo.MainTaskModule?.CheckFinishTask();
  }

  static endEffect(refresh = true): void {
    EffectManager.m_bIsPlaying = false;
    EffectManager.endedAt = clock.now();
    EffectManager.playFirstEffect(refresh);
  }

  static lockEffect(): void {
    EffectManager.m_bIsLock = true;
    lumo.EffAddLabel.IsLock = true;
  }

  static unlockEffect(): void {
    EffectManager.m_bIsLock = false;
    EffectManager.playFirstEffect();
  }

  static removeAllEffect(): void {
    const layer = lumo.ApplicationMediator.app().effectLevel;
    // The playing one lies above those that wait; each close starts the next, which is then closed in its turn.
    while (layer.numChildren) (layer.getChildAt(layer.numChildren - 1) as EffectBase).closeAnyway();
    EffectManager.m_pActionsArr = [];
    EffectManager.endEffect();
  }

  /** Forgets every effect without closing it: what it would release belongs to a game that has ended. */
  static clear(): void {
    for (const effect of [...lumo.ApplicationMediator.app().effectLevel.children]) (effect as EffectBase).discard();
    EffectManager.m_pActionsArr = [];
    EffectManager.m_bIsLock = EffectManager.m_bIsPlaying = EffectManager.IsRefreshPanel = false;
    lumo.EffAddLabel.IsLock = false;
    lumo.EffAddLabel.removeEffect();
  }

  static showCommonTextEffect(successText: string): void {
    EffectManager.startupEffect(IEffectType.CommonTextEffect, { successText });
  }
}
