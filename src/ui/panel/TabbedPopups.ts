import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { attempt } from '../../engine/faults.ts';
import { early, lumo } from '../../lumo.ts';
import type { GPanel } from './GPanel.ts';
import type { PopTabView } from './PopTabView.ts';
import type { UncheckedView, ViewData, ViewName, WithData } from './viewNames.ts';

/** The chosen tab and the data of all pages: both may be left out only where the pages can do without data. */
type TabAndData<Name extends ViewName, Rest extends unknown[] = []> =
  undefined extends ViewData<Name>
    ? [index?: number, viewData?: ViewData<Name>, ...Partial<Rest>]
    : [index: number | undefined, viewData: ViewData<Name>, ...Partial<Rest>];

type Covering = [closeOthers: boolean, keepVisible: boolean];

/** The popup stack's operations for tabbed popups. They are called on `UpManager`, which holds all the state. */
export class TabbedPopups {
  /** Null when nothing was opened, as for a player who has gone elsewhere since he asked. */
  static tabView<Name extends ViewName>(
    title: string,
    tabs: readonly string[],
    views: readonly Name[],
    ...rest: TabAndData<Name, [...Covering, style: number, fitTabs: boolean]>
  ): PopTabView | null;
  static tabView(
    title: string,
    tabs: readonly string[],
    views: readonly UncheckedView[],
    index = 0,
    viewData: unknown = null,
    closeOthers = false,
    keepVisible = false,
    style = lumo.UpManager.STYLE_UP,
    fitTabs = false,
  ): PopTabView | null {
    const { UpManager } = lumo;
    if (tabs.length !== views.length) {
      console.error('tabs.length != views.length');
      return null;
    }
    if (whereabouts.hasMovedOn) {
      UpManager.m_pCurrentPanal?.selectAgain();
      return null;
    }
    whereabouts.move();
    // The caller may keep its lists: a tab that the company's level locks is left out of copies.
    const locked = lumo.ConfigFunctionLimit.GetTabLimitIndex(lumo.AppFacade.ACTION_NAME);
    const open = (_: string, i: number): boolean => i !== locked;
    const [openTabs, openViews] = [tabs.filter(open), views.filter(open)];
    if (!openTabs.length) return null;
    const isCut = openTabs.length < tabs.length;
    const selected = Math.min(isCut && (index || 0) > locked ? index - 1 : index || 0, openTabs.length - 1);

    lumo.EffectManager.m_bIsLock = false;
    const guide = early.TaskGuide;
    if (guide) guide.IsPopUp = true;
    guide?.hideArrow();
    const name = openViews.join('_');
    const standing = UpManager.openPanel(name) as PopTabView | null;
    const view = standing ?? new lumo.PopTabView();
    const keepsPages = standing?.turnTo(viewData);
    if (standing) {
      UpManager.setViewTop(view);
    } else {
      UpManager.addPanel(closeOthers, keepVisible);
      view.name = name;
      UpManager.setPanelPosition(view);
      lumo.ApplicationMediator.app().popUpLevel.addChild(view);
    }
    if (view.m_bIsClose) return null;
    UpManager.m_pCurrentPanal = view;
    UpManager.m_pCurrentTagPanal = view;
    UpManager.mask();
    attempt(view, () => {
      view._popType = style;
      view.validateNow();
      view.isFitView(fitTabs);
      view.setData(openTabs, openViews, viewData);
      view.selectTab(selected);
      if (view.m_bIsClose) return;
      if (keepsPages) view.onBack();
      view.setTitle(title);
      UpManager.resize(view);
      view.locationTag2Index();
      UpManager.hiddenMapObject();
    });
    return view.m_bIsClose ? null : view;
  }

  static tabOneView<Name extends ViewName>(
    title: string,
    tab: string,
    view: Name,
    ...rest: WithData<ViewData<Name>, [closeOthers: boolean]>
  ): void;
  static tabOneView(
    title: string,
    tab: string,
    view: UncheckedView,
    viewData: unknown = null,
    closeOthers = false,
  ): void {
    lumo.UpManager.tabView(title, [tab], [view], 0, viewData, closeOthers);
  }

  static tabViewData<Name extends ViewName>(
    title: string,
    tabs: readonly string[],
    views: readonly Name[],
    ...rest: TabAndData<Name>
  ): void;
  static tabViewData(
    title: string,
    tabs: readonly string[],
    views: readonly UncheckedView[],
    index = 0,
    viewData: unknown = null,
  ): void {
    lumo.UpManager.tabView(title, tabs, views, index, viewData);
  }

  static tabFullView<Name extends ViewName>(
    title: string,
    tabs: readonly string[],
    views: readonly Name[],
    ...rest: TabAndData<Name, Covering>
  ): PopTabView | null;
  static tabFullView(
    title: string,
    tabs: readonly string[],
    views: readonly UncheckedView[],
    index = 0,
    viewData: unknown = null,
    closeOthers = false,
    keepVisible = false,
  ): PopTabView | null {
    early.TaskGuide?.hideArrow();
    const style = lumo.UpManager.STYLE_MAIN_FULL;
    const view = lumo.UpManager.tabView(title, tabs, views, index, viewData, closeOthers, keepVisible, style);
    const bar = lumo.UpManager.getPopUpComponent();
    if (bar && lumo.UpManager.CurrentPanel?._popType === style) bar.currentState = 'FullScreen';
    return view;
  }

  static tabTitles(keys: readonly (string | number)[]): string[] {
    return keys.map((key) => lumo.Language.getLanguage(key));
  }

  static getTabContentView(): GPanel | null {
    return (lumo.UpManager.m_pCurrentPanal as PopTabView).getContentView();
  }

  static getTabViewWithIndex(index: number): DisplayObject | null {
    return (lumo.UpManager.m_pCurrentPanal as PopTabView | null)?.getTabWithIndex(index) ?? null;
  }

  static getTabFullHeight(): number {
    return lumo.ApplicationMediator.app().stageHeight - 194;
  }

  static havePanelInTabView(className: ViewName): boolean {
    const holds = (panel: GPanel | null): boolean =>
      panel instanceof lumo.PopTabView && panel.viewStrs.includes(className);
    const current = lumo.UpManager.m_pCurrentPanal;
    return current instanceof lumo.PopTabView ? holds(current) : lumo.UpManager.m_pPanels.some(holds);
  }

  static showTagTips(panel: PopTabView | null, key: string, indexes: readonly number[]): void {
    if (!panel) return;
    panel.showTagTips(indexes);
    lumo.UpManager.m_pTagTipsObj[key] = panel;
  }

  static hideTagTips(key: string, index: number): void {
    (lumo.UpManager.m_pTagTipsObj[key] as PopTabView | undefined)?.hideTagTips(index);
  }

  static removeTagTips(panel: GPanel): void {
    const key = Object.keys(lumo.UpManager.m_pTagTipsObj).find((k) => lumo.UpManager.m_pTagTipsObj[k] === panel);
    if (key !== undefined) delete lumo.UpManager.m_pTagTipsObj[key];
  }
}
