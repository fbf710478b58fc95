import type { Container } from '../../engine/display/Container.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { isSame } from '../../core/isSame.ts';
import { debug } from '../../core/debug.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { attempt } from '../../engine/faults.ts';
import type { Box } from '../../engine/kit/Box.ts';
import { classByName, early, lumo } from '../../lumo.ts';
import * as appearance from './appearance.ts';
import { destroyPanel } from '../panel/destroyPanel.ts';
import * as dialogs from './dialogs.ts';
import type { GPanel } from '../panel/GPanel.ts';
import * as masks from './masks.ts';
import type { PopTabView } from '../panel/PopTabView.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import * as tabs from './tabs.ts';
import * as titleBar from './titleBar.ts';
import type { TransparentMask } from './TransparentMask.ts';
import type { UncheckedView, ViewData, ViewName, WithData } from '../panel/viewNames.ts';

type PanelClass = new (viewData?: unknown) => GPanel;

/** Panels that a tap beside them does not close. */
const firm = new WeakSet<GPanel>();

/** One window is current, the others lie covered below it. One that throws on its way is taken away, and they stay. */
class Stack {
  /** An ordinary popup, scaled to the screen and centred. */
  static readonly STYLE_UP = 1;
  /** Full size: building layout, battle and talk screens. */
  static readonly STYLE_FULL = 2;
  /** A full-screen main view: stays visible when covered, and stays when popups are closed. */
  static readonly STYLE_MAIN_FULL = 3;

  /** The covered panels, oldest first. */
  static m_pPanels: GPanel[] = [];
  static m_pCurrentPanal: GPanel | null = null;
  /** The tabbed popup that was last made current. */
  static m_pCurrentTagPanal: PopTabView | null = null;
  /** What still ends after the session, like a journey through clouds, would close it with all others. */
  static m_pLastWord: GPanel | null = null;
  static m_pMask: Box | null = null;
  static m_pTransMask: TransparentMask | null = null;

  // ── What is open ───────────────────────────────────────────────────────────────────────────────────────────────

  static get CurrentPanel(): GPanel | null {
    return Stack.m_pCurrentPanal;
  }

  static get CurrentTagPanel(): GPanel | null {
    return Stack.m_pCurrentPanal;
  }

  static get currentTagPanal(): PopTabView | null {
    return Stack.m_pCurrentTagPanal;
  }

  static get panels(): GPanel[] {
    return Stack.m_pPanels;
  }

  static get panelSize(): number {
    return Stack.m_pPanels.length;
  }

  static get havePanel(): boolean {
    return Stack.m_pCurrentPanal !== null;
  }

  /** Covered or not, the current one last. */
  static get allPanels(): GPanel[] {
    return [...Stack.m_pPanels, ...(Stack.m_pCurrentPanal ? [Stack.m_pCurrentPanal] : [])];
  }

  /** Whether a tap beside the current panel goes back. What a panel switches off holds for that panel alone. */
  static get IsClickBackClose(): boolean {
    const panel = Stack.m_pCurrentPanal;
    return !firm.has(panel!) && !appearance.isFading(panel);
  }

  static set IsClickBackClose(closes: boolean) {
    const panel = Stack.m_pCurrentPanal;
    if (!panel) return;
    if (closes) firm.delete(panel);
    else firm.add(panel);
  }

  private static get layer(): Container {
    return lumo.ApplicationMediator.app().popUpLevel;
  }

  /** The open panel of that name; one that is fading away does not count. */
  static openPanel(name: string): GPanel | null {
    const panel = Stack.layer.children.find((child) => child.name === name && !appearance.isFading(child));
    return (panel as GPanel | undefined) ?? null;
  }

  // ── Opening ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Covers the current panel, or closes everything. */
  static addPanel(closeOthers = false, keepVisible = false): void {
    if (closeOthers) {
      Stack.close(false);
      return;
    }
    const current = Stack.m_pCurrentPanal;
    if (!current) return;
    if (current._popType !== Stack.STYLE_MAIN_FULL) current.visible = keepVisible;
    current.touchEnabled = current.touchChildren = false;
    Stack.m_pPanels.push(current);
    Stack.m_pCurrentPanal = null;
  }

  static popView(view: GPanel, title = '', style = Stack.STYLE_UP, closeOthers = false, keepVisible = false): void {
    if (Stack.comesTooLate(view)) return;
    early.TaskGuide?.hideArrow();
    lumo.EffectManager.m_bIsLock = false;
    Stack.addPanel(closeOthers, keepVisible);
    const stands = Stack.show(view, appearance.resize, () => {
      if (title) PopUpComponent.setTitle(view, title);
      view._popType = style;
      view.validateNow();
    });
    if (!stands) return;
    masks.mask();
    masks.hiddenMapObject();
    if (Stack.panelSize === 0) appearance.popUpShow(view);
  }

  /** A small popup over the panel that opened it: its close button goes one step back. */
  static popSmallView(view: GPanel, title = '', closeOthers = false): void {
    if (Stack.comesTooLate(view)) return;
    early.TaskGuide?.hideArrow();
    Stack.addPanel(closeOthers, true);
    const stands = Stack.show(view, appearance.placeSmall, () => {
      PopUpComponent.setTitle(view, title, false);
      view.validateNow();
    });
    if (stands) masks.mask();
  }

  /** Whether the view answers a player who has gone elsewhere. One that brings news finds him wherever he is. */
  private static comesTooLate(view: GPanel): boolean {
    if (!whereabouts.hasMovedOn || view.bringsNews) {
      whereabouts.move();
      return false;
    }
    destroyPanel(view);
    Stack.m_pCurrentPanal?.selectAgain();
    return true;
  }

  /** Makes the view the current one, set up and in its place. False if it failed, or closed itself meanwhile. */
  static show(view: GPanel, place: (view: GPanel) => void, setUp = (): void => {}): boolean {
    Stack.m_pCurrentPanal = view;
    attempt(view, () => {
      Stack.layer.addChild(view);
      if (!view.parent) return;
      setUp();
      place(view);
    });
    if (!view.stage) return false;
    view.listen(view.stage, DisplayObject.RESIZE, () => {
      place(view);
      masks.fitMasks();
    });
    return true;
  }

  /** A full-screen main view by class name; one that is open already comes to the top, unless another thing is wanted. */
  static popFullMainView<Name extends ViewName>(
    className: Name,
    title: string,
    ...data: WithData<ViewData<Name>>
  ): void;
  static popFullMainView<Name extends ViewName>(className: undefined extends ViewData<Name> ? Name : never): void;
  static popFullMainView(className: UncheckedView, title = '', viewData: unknown = null): void {
    early.TaskGuide?.hideArrow();
    const name = `view_${className}`;
    const open = Stack.openPanel(name);
    if (open && (viewData === null || isSame(open.viewData, viewData))) return Stack.setViewTop(open);
    if (open) Stack.replace(open);
    const view = Stack.newView(className, viewData);
    if (!view) return;
    view.name = name;
    Stack.popView(view, title, Stack.STYLE_MAIN_FULL);
    const bar = PopUpComponent.getPopUpComponent(view);
    if (bar) bar.isSuper = true;
  }

  /** A panel by its registered class name. One that is missing is told, and nothing opens. */
  static newView<Name extends ViewName>(className: Name, ...data: WithData<ViewData<Name>>): GPanel | null;
  static newView(className: string, viewData: unknown = null): GPanel | null {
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
  private static replace(panel: GPanel): void {
    Stack.removePanelData(panel);
    if (panel === Stack.m_pCurrentPanal) Stack.m_pCurrentPanal = null;
    Stack.removePanel(panel, true);
  }

  static setViewTop(panel: GPanel): void {
    if (whereabouts.hasMovedOn) return;
    Stack.removePanelData(panel);
    if (panel !== Stack.m_pCurrentPanal) {
      Stack.addPanel();
      Stack.uncover(panel);
    } else panel.selectAgain();
    Stack.layer.addChild(panel);
    masks.mask();
    masks.hiddenMapObject();
    attempt(panel, () => panel.onrefresh());
  }

  // ── Closing ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** One level back. */
  static history(animate = true, refresh = true): void {
    whereabouts.move();
    const panel = Stack.m_pCurrentPanal;
    if (appearance.isFading(panel)) return;
    early.TaskGuide?.hideArrow();
    const back = (): void => Stack.stepBack(panel, refresh);
    if (Stack.panelSize === 0 && animate) {
      masks.hiddenMapObject(false);
      appearance.popUpClose(panel, back);
    } else back();
  }

  /** Closes one panel at once, wherever in the stack it lies. False if it is not in the stack. */
  static dismiss(panel: GPanel): boolean {
    if (!Stack.allPanels.includes(panel)) return false;
    Stack.stepBack(panel, true);
    return true;
  }

  private static stepBack(panel: GPanel | null, refresh: boolean): void {
    Stack.removePanel(panel, true);
    if (panel !== Stack.m_pCurrentPanal) {
      // It lies covered by now, and just goes.
      if (panel) Stack.removePanelData(panel);
      Stack.m_pCurrentPanal?.selectAgain();
      return;
    }
    Stack.m_pCurrentPanal = null;
    const below = Stack.m_pPanels.pop();
    if (below) {
      Stack.uncover(below);
      masks.mask();
      attempt(below, () => {
        if (refresh) below.onrefresh();
        below.onBack();
      });
      return;
    }
    masks.mask(false);
    lumo.ApplicationMediator.app().isClickListerner = false;
    masks.hiddenMapObject(false);
    early.TaskGuide?.HandleAllUIClosed();
  }

  /** Everything down to the uppermost full-screen main view. */
  static close(animate = true, removeMainFull = false, cleanImages = true, refresh = true): void {
    const current = Stack.m_pCurrentPanal;
    const goes = (panel: GPanel): boolean =>
      panel._popType !== Stack.STYLE_MAIN_FULL || (removeMainFull && panel === current);
    Stack.closeDown(goes, animate, cleanImages, refresh);
  }

  static closeAll(animate = true): void {
    Stack.closeDown(() => true, animate);
  }

  /** For a new login: nothing stays open, covered or dimmed. */
  static clear(): void {
    Stack.m_pLastWord = null;
    Stack.closeAll(false);
    Stack.m_pMask = null;
  }

  private static closeDown(
    goes: (panel: GPanel) => boolean,
    animate: boolean,
    cleanImages = true,
    refresh = true,
  ): void {
    if (Stack.m_pLastWord?.parent) return;
    whereabouts.move();
    const current = Stack.m_pCurrentPanal;
    if (animate && appearance.isFading(current)) return;
    const open = new Set(Stack.allPanels);
    const isMeant = (panel: GPanel): boolean => open.has(panel) && goes(panel);
    // Panels that are opened while the current one fades are not meant, and keep the map hidden.
    lumo.Utils.callLater(() => {
      if (Stack.allPanels.every(isMeant)) masks.hiddenMapObject(false);
    });
    const step = (): void => {
      const top = Stack.m_pCurrentPanal;
      const left: GPanel[] = [];
      for (const panel of Stack.allPanels) {
        if (isMeant(panel)) Stack.removePanel(panel, true);
        else left.push(panel);
      }
      const next = left.pop() ?? null;
      Stack.m_pPanels = left;
      Stack.m_pCurrentPanal = next;
      if (!next || open.has(next)) Stack.m_pCurrentTagPanal = null;
      masks.mask(next !== null && !open.has(next));
      lumo.ApplicationMediator.app().isClickListerner = false;
      if (next && next !== top) {
        Stack.uncover(next);
        if (refresh) attempt(next, () => next.onrefresh());
      } else next?.selectAgain();
      if (!next && animate) {
        // What opened and went again in the meantime has hidden it.
        masks.hiddenMapObject(false);
        early.TaskGuide?.HandleAllUIClosed();
      }
    };
    if (animate) {
      appearance.popUpClose(current && isMeant(current) ? current : null, step);
      return;
    }
    step();
    if (cleanImages) lumo.ImageManager.cleanUI();
  }

  private static uncover(panel: GPanel): void {
    Stack.m_pCurrentPanal = panel;
    // Its pages turn to one another through this, and must not reach the popup that has just closed.
    if ('selectTab' in panel) Stack.m_pCurrentTagPanal = panel as PopTabView;
    panel.visible = true;
    panel.touchEnabled = panel.touchChildren = true;
    panel.selectAgain();
    panel.comeIntoView();
  }

  /** Destroys one panel. A full-screen main view only when forced. */
  static removePanel(panel: GPanel | null = Stack.m_pCurrentPanal, force = false): void {
    if (!panel || (!force && panel._popType === Stack.STYLE_MAIN_FULL)) return;
    destroyPanel(panel);
    if (!panel.parent) return;
    tabs.removeTagTips(panel);
    panel.removeFromParent();
  }

  static removePanelData(panel: GPanel): void {
    Stack.m_pPanels = Stack.m_pPanels.filter((covered) => covered !== panel);
  }
}

/** The windows of the game: everything that opens, goes back or closes passes here. */
export const UpManager = Object.assign(Stack, { ...appearance, ...masks, ...tabs, ...dialogs, ...titleBar });
