import type { Container } from '../../engine/display/Container.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import { isSame } from '../../core/isSame.ts';
import { debug } from '../../core/debug.ts';
import { lateScreens } from '../../core/lateScreens.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { attempt } from '../../engine/faults.ts';
import { Box } from '../../engine/kit/Box.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { classByName, early, lumo } from '../../lumo.ts';
import type { CCButton } from '../controls/CCButton.ts';
import { destroyPanel } from './destroyPanel.ts';
import type { GPanel } from './GPanel.ts';
import { type DialogAnswer, newDialog } from './newDialog.ts';
import type { PopTabView } from './PopTabView.ts';
import { PopUpComponent } from './PopUpComponent.ts';
import { TabbedPopups } from './TabbedPopups.ts';
import { restCity } from './restCity.ts';
import { TransparentMask } from './TransparentMask.ts';
import type { UncheckedView, ViewData, ViewName, WithData } from './viewNames.ts';

type PanelClass = new (viewData?: unknown) => GPanel;

const MASK_ALPHA = 0.5;
/** Milliseconds without a touch. By then the models have heard of the new day, too. */
const REST = 10_000;

/** A tap that was meant for a celebration may come so many milliseconds after its end. */
const LATE_TAP = 400;

/**
 * The windows of the game: one is current, the others lie covered below it. Everything that opens, goes back or closes
 * passes here. A window that throws on its way is taken away, and the others stay as they were.
 */
export class UpManager extends TabbedPopups {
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
  /** Caller's key → the panel whose red dots it drives. */
  static m_pTagTipsObj: Record<string, GPanel> = Object.create(null);
  /** What still ends after the session, like a journey through clouds, would close it with all others. */
  static m_pLastWord: GPanel | null = null;
  static m_pMask: Box | null = null;
  static m_pTransMask: TransparentMask | null = null;
  /** When the last celebration over the panels has ended. */
  static celebratedAt = -Infinity;
  /** Whether the map's buildings are to be seen was last asked with this. */
  private static mapWish = {};

  /** Panels that a tap beside them does not close. */
  private static readonly firm = new WeakSet<GPanel>();
  /** Panels whose closing animation runs: still to be seen, but done with. */
  private static readonly closing = new WeakSet<GPanel>();
  /** Small popups keep their size on every screen. */
  private static readonly small = new WeakSet<GPanel>();
  private static readonly masks = new WeakSet<DisplayObject>();

  static {
    atMidnight(() => UpManager.beginDay(UpManager.stack));
  }

  /** Each as soon as it is on view and the player rests: he may be in the middle of a draw or a dance. */
  private static beginDay(panels: readonly GPanel[]): void {
    const open = panels.filter((panel) => UpManager.stack.includes(panel));
    const { stage } = UpManager.layer;
    if (!open.length || !stage) return;
    let isBusy = false;
    const touched = (): void => void (isBusy = true);
    stage.on(TouchEvent.BEGIN, touched, undefined, true);
    clock.after(REST, () => {
      stage.off(TouchEvent.BEGIN, touched, undefined, true);
      const rested = isBusy ? undefined : open.find((panel) => panel === UpManager.m_pCurrentPanal);
      if (rested) attempt(rested, () => rested.beginDay());
      UpManager.beginDay(open.filter((panel) => panel !== rested));
    });
  }

  // ── What is open ───────────────────────────────────────────────────────────────────────────────────────────────

  static get CurrentPanel(): GPanel | null {
    return UpManager.m_pCurrentPanal;
  }

  static get CurrentTagPanel(): GPanel | null {
    return UpManager.m_pCurrentPanal;
  }

  static get currentTagPanal(): PopTabView | null {
    return UpManager.m_pCurrentTagPanal;
  }

  static get panelSize(): number {
    return UpManager.m_pPanels.length;
  }

  /** Every open panel, the current one last. */
  private static get stack(): GPanel[] {
    const current = UpManager.m_pCurrentPanal;
    return current ? [...UpManager.m_pPanels, current] : [...UpManager.m_pPanels];
  }

  static get havePanel(): boolean {
    return UpManager.m_pCurrentPanal !== null;
  }

  static get panels(): GPanel[] {
    return UpManager.m_pPanels;
  }

  /** Whether a tap beside the current panel goes back. What a panel switches off holds for that panel alone. */
  static get IsClickBackClose(): boolean {
    const panel = UpManager.m_pCurrentPanal;
    return !panel || (!UpManager.firm.has(panel) && !UpManager.closing.has(panel));
  }

  static set IsClickBackClose(closes: boolean) {
    const panel = UpManager.m_pCurrentPanal;
    if (!panel) return;
    if (closes) UpManager.firm.delete(panel);
    else UpManager.firm.add(panel);
  }

  /** The open panel of that name; one that is fading away does not count. */
  static openPanel(name: string): GPanel | null {
    const panel = UpManager.layer.children.find(
      (child) => child.name === name && !UpManager.closing.has(child as GPanel),
    );
    return (panel as GPanel | undefined) ?? null;
  }

  // ── Opening ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Covers the current panel, or closes everything. */
  static addPanel(closeOthers = false, keepVisible = false): void {
    if (closeOthers) {
      UpManager.close(false);
      return;
    }
    const current = UpManager.m_pCurrentPanal;
    if (!current) return;
    if (current._popType !== UpManager.STYLE_MAIN_FULL) current.visible = keepVisible;
    setTouch(current, false);
    UpManager.m_pPanels.push(current);
    UpManager.m_pCurrentPanal = null;
  }

  static popView(view: GPanel, title = '', style = UpManager.STYLE_UP, closeOthers = false, keepVisible = false): void {
    if (UpManager.comesTooLate(view)) return;
    early.TaskGuide?.hideArrow();
    lumo.EffectManager.m_bIsLock = false;
    UpManager.addPanel(closeOthers, keepVisible);
    UpManager.m_pCurrentPanal = view;
    const stands = UpManager.show(view, () => {
      if (title) PopUpComponent.setTitle(view, title);
      view._popType = style;
      view.validateNow();
      UpManager.resize(view);
    });
    if (!stands) return;
    UpManager.mask();
    UpManager.hiddenMapObject();
    if (UpManager.panelSize === 0) UpManager.popUpShow(view);
  }

  /** A small popup over the panel that opened it: its close button goes one step back. */
  static popSmallView(view: GPanel, title = '', closeOthers = false): void {
    if (UpManager.comesTooLate(view)) return;
    early.TaskGuide?.hideArrow();
    UpManager.addPanel(closeOthers, true);
    UpManager.m_pCurrentPanal = view;
    UpManager.small.add(view);
    const stands = UpManager.show(view, () => {
      PopUpComponent.setTitle(view, title, false);
      UpManager.setPanelPosition(view);
      view.validateNow();
    });
    if (stands) UpManager.mask();
  }

  /** Whether the view answers a player who has gone elsewhere. One that brings news finds him wherever he is. */
  private static comesTooLate(view: GPanel): boolean {
    if (!whereabouts.hasMovedOn || view.bringsNews) {
      whereabouts.move();
      return false;
    }
    destroyPanel(view);
    UpManager.m_pCurrentPanal?.selectAgain();
    return true;
  }

  /** Puts the current panel on the layer and has it set up. False if it failed, or closed itself meanwhile. */
  private static show(view: GPanel, setUp: () => void): boolean {
    attempt(view, () => {
      UpManager.layer.addChild(view);
      if (view.parent) setUp();
    });
    return view.parent !== null;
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
    const open = UpManager.openPanel(name);
    if (open && (viewData === null || isSame(open.viewData, viewData))) {
      UpManager.setViewTop(open);
    } else {
      if (open) UpManager.replace(open);
      const view = UpManager.newView(className, viewData);
      if (!view) return;
      view.name = name;
      UpManager.popView(view, title, UpManager.STYLE_MAIN_FULL);
      const bar = PopUpComponent.getPopUpComponent(view);
      if (bar) bar.isSuper = true;
    }
    if (UpManager.havePanel) UpManager.hiddenMapObject();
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
    UpManager.removePanelData(panel);
    if (panel === UpManager.m_pCurrentPanal) UpManager.m_pCurrentPanal = null;
    UpManager.removePanel(panel, true);
  }

  static setViewTop(panel: GPanel): void {
    if (whereabouts.hasMovedOn) return;
    UpManager.removePanelData(panel);
    if (panel !== UpManager.m_pCurrentPanal) {
      UpManager.addPanel();
      UpManager.uncover(panel);
    } else panel.selectAgain();
    UpManager.layer.addChild(panel);
    UpManager.mask();
    attempt(panel, () => panel.onrefresh());
  }

  // ── Closing ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** One level back. */
  static history(animate = true, refresh = true): void {
    whereabouts.move();
    const panel = UpManager.m_pCurrentPanal;
    if (panel && UpManager.closing.has(panel)) return;
    early.TaskGuide?.hideArrow();
    const back = (): void => UpManager.stepBack(panel, refresh);
    if (UpManager.panelSize === 0 && animate) {
      UpManager.hiddenMapObject(false);
      UpManager.popUpClose(panel, back);
    } else back();
  }

  /** Closes one panel at once, wherever in the stack it lies. False if it is not in the stack. */
  static dismiss(panel: GPanel): boolean {
    if (!UpManager.stack.includes(panel)) return false;
    UpManager.stepBack(panel, true);
    return true;
  }

  private static stepBack(panel: GPanel | null, refresh: boolean): void {
    UpManager.removePanel(panel, true);
    if (panel !== UpManager.m_pCurrentPanal) {
      // It lies covered by now, and just goes.
      if (panel) UpManager.removePanelData(panel);
      UpManager.m_pCurrentPanal?.selectAgain();
      return;
    }
    UpManager.m_pCurrentPanal = null;
    const below = UpManager.m_pPanels.pop();
    if (below) {
      UpManager.uncover(below);
      UpManager.mask();
      attempt(below, () => {
        if (refresh) below.onrefresh();
        below.onBack();
      });
      return;
    }
    UpManager.mask(false);
    lumo.ApplicationMediator.app().isClickListerner = false;
    UpManager.hiddenMapObject(false);
    early.TaskGuide?.HandleAllUIClosed();
  }

  /** Everything down to the uppermost full-screen main view. */
  static close(animate = true, removeMainFull = false, cleanImages = true, refresh = true): void {
    const goes = (panel: GPanel, isCurrent: boolean): boolean =>
      panel._popType !== UpManager.STYLE_MAIN_FULL || (isCurrent && removeMainFull);
    UpManager.closeDown(goes, animate, cleanImages, refresh);
  }

  static closeAll(animate = true): void {
    UpManager.closeDown(() => true, animate, true, false);
  }

  /** For a new login: nothing stays open, covered or dimmed. */
  static clear(): void {
    UpManager.m_pLastWord = null;
    UpManager.closeAll(false);
    UpManager.m_pMask = null;
  }

  private static closeDown(
    goes: (panel: GPanel, isCurrent: boolean) => boolean,
    animate: boolean,
    cleanImages: boolean,
    refresh: boolean,
  ): void {
    if (UpManager.m_pLastWord?.parent) return;
    whereabouts.move();
    const current = UpManager.m_pCurrentPanal;
    if (animate && current && UpManager.closing.has(current)) return;
    const open = new Set(UpManager.stack);
    const isMeant = (panel: GPanel): boolean => open.has(panel) && goes(panel, panel === current);
    // Panels that are opened while the current one fades are not meant, and keep the map hidden.
    lumo.Utils.callLater(() => {
      if (UpManager.stack.every(isMeant)) UpManager.hiddenMapObject(false);
    });
    const step = (): void => {
      const top = UpManager.m_pCurrentPanal;
      const left: GPanel[] = [];
      for (const panel of UpManager.stack) {
        if (isMeant(panel)) UpManager.removePanel(panel, true);
        else left.push(panel);
      }
      const next = left.pop() ?? null;
      UpManager.m_pPanels = left;
      UpManager.m_pCurrentPanal = next;
      if (!next || open.has(next)) UpManager.m_pCurrentTagPanal = null;
      UpManager.mask(next !== null && !open.has(next));
      lumo.ApplicationMediator.app().isClickListerner = false;
      if (next && next !== top) {
        UpManager.uncover(next);
        if (refresh) attempt(next, () => next.onrefresh());
      } else next?.selectAgain();
      if (!next && animate) {
        // What opened and went again in the meantime has hidden it.
        UpManager.hiddenMapObject(false);
        early.TaskGuide?.HandleAllUIClosed();
      }
    };
    if (animate) {
      UpManager.popUpClose(current && isMeant(current) ? current : null, step);
      return;
    }
    step();
    if (cleanImages) lumo.ImageManager.cleanUI();
  }

  private static uncover(panel: GPanel): void {
    UpManager.m_pCurrentPanal = panel;
    // Its pages turn to one another through this, and must not reach the popup that has just closed.
    if ('selectTab' in panel) UpManager.m_pCurrentTagPanal = panel as PopTabView;
    panel.visible = true;
    setTouch(panel, true);
    panel.selectAgain();
    panel.comeIntoView();
  }

  /** Destroys one panel. A full-screen main view only when forced. */
  static removePanel(panel: GPanel | null = UpManager.m_pCurrentPanal, force = false): void {
    if (!panel || (!force && panel._popType === UpManager.STYLE_MAIN_FULL)) return;
    destroyPanel(panel);
    if (!panel.parent) return;
    UpManager.removeTagTips(panel);
    panel.removeFromParent();
  }

  static removePanelData(panel: GPanel): void {
    UpManager.m_pPanels = UpManager.m_pPanels.filter((covered) => covered.hashCode !== panel.hashCode);
  }

  // ── Mask and animations ────────────────────────────────────────────────────────────────────────────────────────

  private static get layer(): Container {
    return lumo.ApplicationMediator.app().popUpLevel;
  }

  private static newMask(colour: number): Box {
    const mask = new Box(colour);
    coverScreen(mask);
    UpManager.masks.add(mask);
    UpManager.layer.stage?.on(DisplayObject.RESIZE, UpManager.fitAll);
    mask.alpha = MASK_ALPHA;
    // It lies over everything below, whether or not somebody listens.
    mask.touchEnabled = true;
    return mask;
  }

  /** The dimming between the uppermost panel and what it covers. */
  static mask(visible = true): void {
    if (!UpManager.m_pMask) {
      UpManager.m_pMask = UpManager.newMask(0x000000);
      UpManager.m_pMask.on(TouchEvent.TAP, () => {
        const isLate = clock.now() - UpManager.celebratedAt < LATE_TAP;
        if (UpManager.IsClickBackClose && !isLate) UpManager.history();
      });
    }
    const mask = UpManager.m_pMask;
    const { layer } = UpManager;
    Tween.removeTweens(mask);
    mask.alpha = MASK_ALPHA;
    if (mask.parent !== layer) layer.addChild(mask);
    // The layer holds more than panels.
    const panelAt = layer.children.filter((child) => child !== mask).indexOf(UpManager.m_pCurrentPanal!);
    layer.setChildIndex(mask, Math.max(0, panelAt));
    mask.visible = visible;
    restCity();
  }

  static playMaskAlpha(fadeIn: boolean, milliseconds: number): void {
    const mask = UpManager.m_pMask;
    if (!mask) return;
    mask.alpha = fadeIn ? 0 : MASK_ALPHA;
    Tween.get(mask).to({ alpha: fadeIn ? MASK_ALPHA : 0 }, milliseconds);
  }

  static showMaskByName(name: string, visible: boolean, colour = 0): void {
    let mask = UpManager.layer.getChildByName(name);
    if (!mask) {
      mask = UpManager.layer.addChild(UpManager.newMask(colour));
      mask.name = name;
    }
    mask.visible = visible;
  }

  static popUpShow(panel: GPanel, callback?: () => void): void {
    early.TaskGuide?.hideArrow();
    panel.alpha = 0.01;
    Tween.get(panel)
      .to({ alpha: 1 }, 75)
      .call(() => callback?.());
  }

  /** Lets a panel swell a little and fade, then does what closing means. */
  static popUpClose(panel: GPanel | null, done: () => void): void {
    if (!panel) {
      done();
      UpManager.cleanPopUI();
      return;
    }
    UpManager.closing.add(panel);
    setTouch(panel, false);
    const { scaleX, scaleY } = panel;
    lumo.TweenAnim.get(panel)
      .to({ scaleX: scaleX * 1.05, scaleY: scaleY * 1.05 }, 60)
      .to({ scaleX, scaleY, alpha: 0.01 }, 180)
      .call(() => {
        UpManager.closing.delete(panel);
        done();
        Tween.removeTweens(panel);
        UpManager.cleanPopUI();
      });
  }

  static canCleanUI(): boolean {
    return UpManager.panelSize === 0 && !UpManager.havePanel && !lumo.EffectManager.getIsPlaying();
  }

  static cleanPopUI(): void {
    if (UpManager.canCleanUI()) lumo.ImageManager.cleanUI();
  }

  /** Popups cover the map: its buildings and people rest meanwhile, from when there is a popup to be seen. */
  static hiddenMapObject(hide = true): void {
    const panel = UpManager.m_pCurrentPanal;
    const wish = (UpManager.mapWish = {});
    const obey = (frames: number): void => {
      if (wish !== UpManager.mapWish) return;
      // It may still be waiting for its pictures, and lists ask for theirs in its first frame.
      if (frames > 0 || (hide && panel?.veiled)) clock.callLater(obey, undefined, frames - 1);
      else lumo.Utils.getMapObject()?.showObjects(!hide);
    };
    obey(hide ? 2 : 0);
  }

  // ── Places ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static resize(panel: GPanel | null = UpManager.m_pCurrentPanal): void {
    if (!panel) return;
    panel.resize();
    if (panel._popType === UpManager.STYLE_UP) {
      const { screenScale, stageHeight } = lumo.ApplicationMediator.app();
      // On a low screen a high panel shrinks further: its title bar holds the way out.
      panel.scaleX = panel.scaleY = Math.min(screenScale, stageHeight / panel.height || 1);
    }
    UpManager.setPanelPosition(panel);
  }

  /** The window has another size. */
  private static fitAll(this: void): void {
    for (const child of UpManager.layer.children) if (UpManager.masks.has(child)) coverScreen(child);
    UpManager.m_pTransMask?.resize();
    for (const panel of UpManager.stack) {
      if (UpManager.small.has(panel)) UpManager.setPanelPosition(panel);
      else attempt(panel, () => UpManager.resize(panel));
    }
  }

  static setPanelPosition(panel: GPanel | null = UpManager.m_pCurrentPanal): void {
    if (!panel) return;
    const app = lumo.ApplicationMediator.app();
    const { isPHX, BangHeight } = lumo.AppConfig;
    panel.anchorX = panel.width / 2;
    panel.anchorY = panel.height / 2;
    panel.x = app.stageWidth / 2;
    panel.y = app.stageHeight / 2 + (isPHX ? BangHeight / 2 : 0);
  }

  // ── The current panel's title bar ──────────────────────────────────────────────────────────────────────────────

  static refreshCurrentPanel(): void {
    const panel = UpManager.m_pCurrentPanal;
    if (panel) attempt(panel, () => panel.onrefresh());
  }

  static getCloseBtn(): CCButton | null {
    return PopUpComponent.getCloseBtn(UpManager.m_pCurrentPanal);
  }

  static getBackBtn(): CCButton | null {
    return PopUpComponent.getBackBtn(UpManager.m_pCurrentPanal);
  }

  static getPopUpComponent(): PopUpComponent | null {
    return PopUpComponent.getPopUpComponent(UpManager.m_pCurrentPanal);
  }

  static setTitleIcon(icon: string): void {
    PopUpComponent.setTitleIcon(UpManager.m_pCurrentPanal, icon);
  }

  static setBackVisible(visible: boolean): void {
    UpManager.getBackBtn()!.visible = visible;
  }

  /** Lays an object exactly over the back button. */
  static setBackPosition(node: DisplayObject): void {
    const back = UpManager.getBackBtn()!.localToGlobal();
    const { x, y } = node.parent!.globalToLocal(back.x, back.y);
    node.x = x;
    node.y = y;
  }

  /** Takes an object into the current panel; on the screen it stays where it is. */
  static addToPopView(node: DisplayObject): void {
    const at = node.localToGlobal(node.anchorX, node.anchorY);
    const panel = UpManager.m_pCurrentPanal!;
    panel.addChild(node);
    const { x, y } = panel.globalToLocal(at.x, at.y);
    node.x = x;
    node.y = y;
  }

  /** A handler for taps that must not fall through. */
  static onTouchTap(event: TouchEvent): void {
    event.stopImmediatePropagation();
  }

  // ── Dialogs ────────────────────────────────────────────────────────────────────────────────────────────────────

  static dialog(
    text: string,
    callback: DialogAnswer = null,
    title = '',
    hideCancel = false,
    okText = '',
    showClose = false,
    okState = '',
    cancelText = '',
  ): void {
    const dialog = newDialog({ text, callback, title, okText, cancelText, showClose, okState });
    if (hideCancel) dialog.hideCancel();
    UpManager.dialogShow(dialog);
  }

  /**
   * Says why the game cannot go on: there is no way past its one button. The tweens have ended, so whatever floated over
   * the windows, like a broadcast, a gain or a fade to black, would stay there.
   */
  static lastWord(text: string, callback: DialogAnswer, okText = ''): void {
    lateScreens.forget();
    const { tickerLevel, topLevel, coinLevel } = lumo.ApplicationMediator.app();
    for (const layer of [tickerLevel, topLevel, coinLevel]) layer.removeChildren();
    UpManager.dialog(text, callback, '', true, okText);
    UpManager.m_pLastWord = UpManager.m_pCurrentPanal;
  }

  static dialog2(
    text: string,
    callback: DialogAnswer = null,
    title = '',
    okText = '',
    cancelText = '',
    widenButtons = false,
    showClose = false,
    okState = '',
  ): void {
    const dialog = newDialog({ text, callback, title, okText, cancelText, showClose, okState });
    if (widenButtons) {
      dialog.btnOk.width *= 1.1;
      dialog.btnNo.width *= 1.1;
    }
    UpManager.dialogShow(dialog);
  }

  /** Shows a prepared dialog; what it covers stays visible. */
  static dialogShow(view: GPanel, closeOthers = false): void {
    UpManager.popView(view, '', UpManager.STYLE_UP, closeOthers, true);
  }

  // ── The invisible mask that holds touches back while an animation runs ─────────────────────────────────────────

  static showTransMask(delay = 0, callback: (() => void) | null = null): void {
    UpManager.m_pTransMask ??= new TransparentMask();
    const mask = UpManager.m_pTransMask;
    lumo.ApplicationMediator.app().topLevel.addChild(mask);
    mask.resize();
    mask.visible = true;
    if (delay > 0) mask.setDelayHide(delay, callback);
  }

  /** Whoever still taps on is not to press what has just come under his finger. */
  static holdLateTaps(): void {
    UpManager.showTransMask(700);
  }

  static hideTransMask(): void {
    if (UpManager.m_pTransMask) UpManager.m_pTransMask.visible = false;
  }
}

function coverScreen(mask: DisplayObject): void {
  const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  const { isPHX, BangHeight } = lumo.AppConfig;
  mask.width = stageWidth;
  mask.height = stageHeight + (isPHX ? BangHeight : 0);
}

/** A covered panel takes no touches, nor does anything on it. */
function setTouch(panel: GPanel, on: boolean): void {
  panel.touchEnabled = on;
  panel.touchChildren = on;
}
