import { isSame } from '../../core/isSame.ts';
import { debug } from '../../core/debug.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { attempt } from '../../engine/faults.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { clock } from '../../engine/time/Clock.ts';
import { classByName, early, lumo } from '../../lumo.ts';
import { destroyPanel } from '../panel/destroyPanel.ts';
import type { GPanel } from '../panel/GPanel.ts';
import type { PopTabView } from '../panel/PopTabView.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import type { UncheckedView, ViewData, ViewName, WithData } from '../panel/viewNames.ts';
import { placeSmall, popUpClose, popUpShow, resize } from './appearance.ts';
import { clearBars } from './bars.ts';
import { tellWhatIsMissing } from './missing.tsx';
import { fitMasks, hiddenMapObject, mask } from './masks.ts';
import { isAwaited, isFading, popUpLayer, windows } from './windows.ts';

type PanelClass = new (viewData?: unknown) => GPanel;

// One window is current, the others lie covered below it. One that throws on its way is taken away, and they stay.

// ── Opening ──────────────────────────────────────────────────────────────────────────────────────────────────────

/** Covers the current panel, or closes everything. */
export function addPanel(closeOthers = false, keepVisible = false): void {
  if (closeOthers) {
    close(false);
    return;
  }
  const current = windows.m_pCurrentPanal;
  if (!current) return;
  if (current._popType !== windows.STYLE_MAIN_FULL) current.visible = keepVisible;
  current.touchEnabled = current.touchChildren = false;
  windows.m_pPanels.push(current);
  windows.m_pCurrentPanal = null;
}

export function popView(
  view: GPanel,
  title = '',
  style = windows.STYLE_UP,
  closeOthers = false,
  keepVisible = false,
): void {
  if (comesTooLate(view)) return;
  early.TaskGuide?.hideArrow();
  lumo.EffectManager.m_bIsLock = false;
  addPanel(closeOthers, keepVisible);
  const stands = show(view, resize, () => {
    if (title) PopUpComponent.setTitle(view, title);
    view._popType = style;
    view.validateNow();
  });
  if (!stands) return;
  mask();
  hiddenMapObject();
  if (windows.panelSize === 0) popUpShow(view);
}

/** A small popup over the panel that opened it: its close button goes one step back. */
export function popSmallView(view: GPanel, title = '', closeOthers = false): void {
  if (comesTooLate(view)) return;
  early.TaskGuide?.hideArrow();
  addPanel(closeOthers, true);
  const stands = show(view, placeSmall, () => {
    PopUpComponent.setTitle(view, title, false);
    view.validateNow();
  });
  if (stands) mask();
}

/** Whether the view answers a player who has gone elsewhere. One that brings news finds him wherever he is. */
function comesTooLate(view: GPanel): boolean {
  if (!whereabouts.hasMovedOn || view.bringsNews) {
    whereabouts.move();
    return false;
  }
  destroyPanel(view);
  windows.m_pCurrentPanal?.selectAgain();
  return true;
}

/** Makes the view the current one, set up and in its place. False if it failed, or closed itself meanwhile. */
export function show(view: GPanel, place: (view: GPanel) => void, setUp = (): void => {}): boolean {
  windows.m_pCurrentPanal = view;
  attempt(view, () => {
    popUpLayer().addChild(view);
    if (!view.parent) return;
    setUp();
    place(view);
  });
  if (!view.stage) return false;
  bridge(view);
  tellWhatIsMissing();
  view.listen(view.stage, DisplayObject.RESIZE, () => {
    place(view);
    fitMasks();
  });
  return true;
}

/**
 * While a window waits for its pictures, the player sees what it covers: the window below, or the city with its buildings.
 * Behind a screen that may wait longer than a moment lies one that tells so.
 */
function bridge(view: GPanel): void {
  const below = windows.m_pPanels.at(-1);
  const isHidden = below?.visible === false;
  const keepInSight = (isWaiting: boolean): void => {
    if (!below) {
      if (isWaiting) lumo.Utils.getMapObject()?.showObjects(true);
    } else if (isHidden && windows.m_pPanels.includes(below)) below.visible = isWaiting;
    clearBars();
  };
  const { stage } = view;
  view.onVeil = () => {
    stage!.renewedAt = clock.now() + (view.veiled ? MOMENT : 0);
    keepInSight(isAwaited(view));
  };
  view.onVeil();
  if (view.veiled) view.after(MOMENT, () => isAwaited(view) && keepInSight(false));
}

/** A full-screen main view by class name; one that is open already comes to the top, unless another thing is wanted. */
export function popFullMainView<Name extends ViewName>(
  className: Name,
  title: string,
  ...data: WithData<ViewData<Name>>
): void;
export function popFullMainView<Name extends ViewName>(
  className: undefined extends ViewData<Name> ? Name : never,
): void;
export function popFullMainView(className: UncheckedView, title = '', viewData: unknown = null): void {
  early.TaskGuide?.hideArrow();
  const name = `view_${className}`;
  const open = windows.openPanel(name);
  if (open && (viewData === null || isSame(open.viewData, viewData))) return setViewTop(open);
  if (open) replace(open);
  const view = newView(className, viewData);
  if (!view) return;
  view.name = name;
  popView(view, title, windows.STYLE_MAIN_FULL);
  const bar = PopUpComponent.getPopUpComponent(view);
  if (bar) bar.isSuper = true;
}

/** A panel by its registered class name. One that is missing is told, and nothing opens. */
export function newView<Name extends ViewName>(className: Name, ...data: WithData<ViewData<Name>>): GPanel | null;
export function newView(className: string, viewData: unknown = null): GPanel | null {
  const View = classByName(className) as PanelClass | undefined;
  if (typeof View === 'function') {
    const view = new View(viewData ?? undefined);
    view.viewData ??= viewData;
    return view;
  }
  debug(`no view answers to the name ${className}`);
  lumo.MessageTip.AddMessageInfo2Tag('viewMissing');
  return null;
}

/** Takes a panel away for one that comes in its place: nothing below it is uncovered. */
function replace(panel: GPanel): void {
  removePanelData(panel);
  if (panel === windows.m_pCurrentPanal) windows.m_pCurrentPanal = null;
  removePanel(panel, true);
}

export function setViewTop(panel: GPanel): void {
  if (whereabouts.hasMovedOn) return;
  removePanelData(panel);
  if (panel !== windows.m_pCurrentPanal) {
    addPanel();
    uncover(panel);
  } else panel.selectAgain();
  popUpLayer().addChild(panel);
  mask();
  hiddenMapObject();
  attempt(panel, () => panel.onrefresh());
}

// ── Closing ──────────────────────────────────────────────────────────────────────────────────────────────────────

/** One level back. */
export function history(animate = true, refresh = true): void {
  whereabouts.close();
  const panel = windows.m_pCurrentPanal;
  if (isFading(panel)) return;
  const leadOn = early.TaskGuide?.stepBack();
  const back = (): void => stepBack(panel, refresh);
  if (windows.panelSize === 0 && animate) {
    hiddenMapObject(false);
    popUpClose(panel, back);
  } else {
    back();
    leadOn?.();
  }
}

/** Closes one panel at once, wherever in the stack it lies. False if it is not in the stack. */
export function dismiss(panel: GPanel): boolean {
  if (!windows.allPanels.includes(panel)) return false;
  stepBack(panel, true);
  return true;
}

function stepBack(panel: GPanel | null, refresh: boolean): void {
  removePanel(panel, true);
  if (panel !== windows.m_pCurrentPanal) {
    // It lies covered by now, and just goes.
    if (panel) removePanelData(panel);
    clearBars();
    windows.m_pCurrentPanal?.selectAgain();
    return;
  }
  windows.m_pCurrentPanal = null;
  const below = windows.m_pPanels.pop();
  if (below) {
    uncover(below);
    mask();
    attempt(below, () => {
      if (refresh) below.onrefresh();
      below.onBack();
    });
    return;
  }
  mask(false);
  lumo.ApplicationMediator.app().isClickListerner = false;
  hiddenMapObject(false);
  early.TaskGuide?.HandleAllUIClosed();
}

/** Everything down to the uppermost full-screen main view. */
export function close(animate = true, removeMainFull = false, cleanImages = true, refresh = true): void {
  const current = windows.m_pCurrentPanal;
  const goes = (panel: GPanel): boolean =>
    panel._popType !== windows.STYLE_MAIN_FULL || (removeMainFull && panel === current);
  closeDown(goes, animate, cleanImages, refresh);
}

export function closeAll(animate = true): void {
  closeDown(() => true, animate);
}

/** For a new login: nothing stays open, covered or dimmed. */
export function clear(): void {
  windows.m_pLastWord = null;
  closeAll(false);
  windows.m_pMask = null;
}

function closeDown(goes: (panel: GPanel) => boolean, animate: boolean, cleanImages = true, refresh = true): void {
  if (windows.m_pLastWord?.parent) return;
  whereabouts.close();
  const current = windows.m_pCurrentPanal;
  if (animate && isFading(current)) return;
  const open = new Set(windows.allPanels);
  const isMeant = (panel: GPanel): boolean => open.has(panel) && goes(panel);
  // Panels that are opened at once, or while the current one fades, are not meant, and keep the map hidden.
  clock.callLater(() => {
    if (windows.allPanels.every(isMeant)) hiddenMapObject(false);
  });
  const step = (): void => {
    const top = windows.m_pCurrentPanal;
    const left: GPanel[] = [];
    for (const panel of windows.allPanels) {
      if (isMeant(panel)) removePanel(panel, true);
      else left.push(panel);
    }
    const next = left.pop() ?? null;
    windows.m_pPanels = left;
    windows.m_pCurrentPanal = next;
    if (!next || open.has(next)) windows.m_pCurrentTagPanal = null;
    mask(next !== null && !open.has(next));
    lumo.ApplicationMediator.app().isClickListerner = false;
    if (next && next !== top) {
      uncover(next);
      if (refresh) attempt(next, () => next.onrefresh());
    } else next?.selectAgain();
    if (!next && animate) {
      // What opened and went again in the meantime has hidden it.
      hiddenMapObject(false);
      early.TaskGuide?.HandleAllUIClosed();
    }
  };
  if (animate) {
    popUpClose(current && isMeant(current) ? current : null, step);
    return;
  }
  step();
  if (cleanImages) lumo.ImageManager.cleanUI();
}

function uncover(panel: GPanel): void {
  windows.m_pCurrentPanal = panel;
  // Its pages turn to one another through this, and must not reach the popup that has just closed.
  if ('selectTab' in panel) windows.m_pCurrentTagPanal = panel as PopTabView;
  panel.visible = true;
  panel.touchEnabled = panel.touchChildren = true;
  panel.selectAgain();
  panel.comeIntoView();
  tellWhatIsMissing();
}

/** Destroys one panel. A full-screen main view only when forced. */
export function removePanel(panel: GPanel | null = windows.m_pCurrentPanal, force = false): void {
  if (!panel || (!force && panel._popType === windows.STYLE_MAIN_FULL)) return;
  destroyPanel(panel);
  if (!panel.parent) return;
  removeTagTips(panel);
  panel.removeFromParent();
}

export function removeTagTips(panel: GPanel): void {
  const { m_pTagTipsObj } = windows;
  const key = Object.keys(m_pTagTipsObj).find((k) => m_pTagTipsObj[k] === panel);
  if (key !== undefined) delete m_pTagTipsObj[key];
}

export function removePanelData(panel: GPanel): void {
  windows.m_pPanels = windows.m_pPanels.filter((covered) => covered !== panel);
}
