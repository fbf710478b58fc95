import type { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Box } from '../../engine/kit/Box.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { GPanel } from '../panel/GPanel.ts';
import type { PopTabView } from '../panel/PopTabView.ts';
import type { TransparentMask } from './TransparentMask.ts';

/** Panels that a tap beside them does not close. */
const firm = new WeakSet<GPanel>();
/** Still to be seen, but done with. */
export const fading = new WeakSet<DisplayObject>();

export const isFading = (panel: DisplayObject | null): boolean => fading.has(panel!);

export const popUpLayer = (): Container => lumo.ApplicationMediator.app().popUpLevel;

/** What is open, and what lies between. */
class Windows {
  /** An ordinary popup, scaled to the screen and centred. */
  readonly STYLE_UP = 1;
  /** Full size: building layout, battle and talk screens. */
  readonly STYLE_FULL = 2;
  /** A full-screen main view: stays visible when covered, and stays when popups are closed. */
  readonly STYLE_MAIN_FULL = 3;

  /** The covered panels, oldest first. */
  m_pPanels: GPanel[] = [];
  m_pCurrentPanal: GPanel | null = null;
  /** The tabbed popup that was last made current. */
  m_pCurrentTagPanal: PopTabView | null = null;
  /** What still ends after the session, like a journey through clouds, would close it with all others. */
  m_pLastWord: GPanel | null = null;
  /** Caller's key → the panel whose red dots it drives. */
  readonly m_pTagTipsObj: Record<string, PopTabView> = Object.create(null);
  m_pMask: Box | null = null;
  m_pTransMask: TransparentMask | null = null;

  get CurrentPanel(): GPanel | null {
    return this.m_pCurrentPanal;
  }

  get CurrentTagPanel(): GPanel | null {
    return this.m_pCurrentPanal;
  }

  get currentTagPanal(): PopTabView | null {
    return this.m_pCurrentTagPanal;
  }

  /** The window, dialogue or celebration above all others. */
  get inFront(): DisplayObject | null {
    const { popUpLevel, effectLevel } = lumo.ApplicationMediator.app();
    const views = [...popUpLevel.children, ...effectLevel.children];
    return views.findLast((view) => view.visible && view instanceof CComponent) ?? null;
  }

  get panels(): GPanel[] {
    return this.m_pPanels;
  }

  get panelSize(): number {
    return this.m_pPanels.length;
  }

  get havePanel(): boolean {
    return this.m_pCurrentPanal !== null;
  }

  /** Covered or not, the current one last. */
  get allPanels(): GPanel[] {
    return [...this.m_pPanels, ...(this.m_pCurrentPanal ? [this.m_pCurrentPanal] : [])];
  }

  /** Whether a tap beside the current panel goes back. What a panel switches off holds for that panel alone. */
  get IsClickBackClose(): boolean {
    const panel = this.m_pCurrentPanal;
    return !firm.has(panel!) && !isFading(panel);
  }

  set IsClickBackClose(closes: boolean) {
    const panel = this.m_pCurrentPanal;
    if (!panel) return;
    if (closes) firm.delete(panel);
    else firm.add(panel);
  }

  /** The open panel of that name; one that is fading away does not count. */
  openPanel(name: string): GPanel | null {
    const panel = popUpLayer().children.find((child) => child.name === name && !isFading(child));
    return (panel as GPanel | undefined) ?? null;
  }
}

export const windows = new Windows();

/** Open, but not to be seen yet: until its pictures are there, it covers nothing. */
export const isAwaited = (panel: DisplayObject): boolean => panel === windows.m_pCurrentPanal && panel.veiled;
