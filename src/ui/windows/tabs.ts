/*
 * Opens popups made of tabs, and reads or marks those that are open. The three shorthand openers
 * end in tabView, which drops a locked tab, takes up an open popup with the same pages or else
 * shows a new one, and then fills it and selects a tab. What the functions share lies in windows:
 * the current panel, the tabbed popup last made current, and the panel behind each red-dot key.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { attempt } from '../../engine/faults.ts';
import { early, lumo } from '../../lumo.ts';
import type { GPanel } from '../panel/GPanel.ts';
import type { PopTabView } from '../panel/PopTabView.ts';
import { PopUpComponent } from '../panel/PopUpComponent.ts';
import type { UncheckedView, ViewData, ViewName, WithData } from '../panel/viewNames.ts';
import { resize } from './appearance.ts';
import { hiddenMapObject, mask } from './masks.ts';
import { addPanel, setViewTop, show } from './stack.ts';
import { windows } from './windows.ts';

/** The chosen tab and the data of all pages: both may be left out only where the pages can do without data. */
type TabAndData<Name extends ViewName, Rest extends unknown[] = []> =
  undefined extends ViewData<Name>
    ? [index?: number, viewData?: ViewData<Name>, ...Partial<Rest>]
    : [index: number | undefined, viewData: ViewData<Name>, ...Partial<Rest>];

/**
 * Both go to addPanel, so they have no effect when a popup that is already open is taken up again.
 */
type Covering = [closeOthers: boolean, keepVisible: boolean];

/** Null when nothing was opened, as for a player who has gone elsewhere since he asked. */
export function tabView<Name extends ViewName>(
  title: string,
  tabs: readonly string[],
  views: readonly Name[],
  ...rest: TabAndData<Name, [...Covering, style: number, fitTabs: boolean]>
): PopTabView | null;
export function tabView(
  title: string,
  tabs: readonly string[],
  views: readonly UncheckedView[],
  index = 0,
  viewData: unknown = null,
  closeOthers = false,
  keepVisible = false,
  style = windows.STYLE_UP,
  fitTabs = false,
): PopTabView | null {
  // Tab and page belong together by their index, so lists of unequal length open nothing.
  if (tabs.length !== views.length) {
    console.error('tabs.length != views.length');
    return null;
  }
  if (whereabouts.hasMovedOn) {
    windows.m_pCurrentPanal?.selectAgain();
    return null;
  }
  whereabouts.move();
  // The caller may keep its lists: a tab that the company's level locks is left out of copies.
  const locked = lumo.ConfigFunctionLimit.GetTabLimitIndex(lumo.AppFacade.ACTION_NAME);
  // The index counts in the caller's lists. Both are filtered by it, so each tab keeps its page; a
  // locked index outside the lists drops nothing.
  const open = (_: string, i: number): boolean => i !== locked;
  const [openTabs, openViews] = [tabs.filter(open), views.filter(open)];
  if (!openTabs.length) return null;
  // Turns the caller's index into one among the open tabs by counting the open ones before it.
  // With four tabs, index 2 and tab 1 locked, one open tab comes before, so 1 is selected, which
  // is the caller's tab 2. If the last tab is both asked for and locked, the limit falls back to
  // the last open one.
  const selected = Math.min(tabs.slice(0, index || 0).filter(open).length, openTabs.length - 1);

  lumo.EffectManager.m_bIsLock = false;
  const guide = early.TaskGuide;
  if (guide) guide.IsPopUp = true;
  guide?.hideArrow();
  const name = openViews.join('_');
  // The joined page names are the popup's identity: the same open pages in the same order find the
  // popup again, whatever its title. One that is fading is passed over, and a new one is built.
  const standing = windows.openPanel(name) as PopTabView | null;
  const view = standing ?? new lumo.PopTabView();
  // Undefined for a new popup, so onBack below is reached only by one that was already open.
  const keepsPages = standing?.turnTo(viewData);
  view._popType = style;
  if (standing) {
    setViewTop(view);
  } else {
    addPanel(closeOthers, keepVisible);
    view.name = name;
    // The frame asks them for its tone.
    view.viewStrs = [...openViews];
    if (show(view, resize)) mask();
  }
  // Bringing the popup up may already have closed it; then it must not become the current tabbed
  // one.
  if (view.m_bIsClose) return null;
  windows.m_pCurrentTagPanal = view;
  attempt(view, () => {
    view.validateNow();
    view.isFitView(fitTabs);
    view.setData(openTabs, openViews, viewData);
    view.selectTab(selected);
    // Selecting a tab can close the popup, and then title, size and tab position are left alone.
    if (view.m_bIsClose) return;
    if (keepsPages) view.onBack();
    view.setTitle(title);
    resize(view);
    view.locationTag2Index();
    hiddenMapObject();
  });
  return view.m_bIsClose ? null : view;
}

export function tabOneView<Name extends ViewName>(
  title: string,
  tab: string,
  view: Name,
  ...rest: WithData<ViewData<Name>, [closeOthers: boolean]>
): void;
export function tabOneView(
  title: string,
  tab: string,
  view: UncheckedView,
  viewData: unknown = null,
  closeOthers = false,
): void {
  // If the only tab is the locked one, tabView finds no open tab and nothing opens.
  tabView(title, [tab], [view], 0, viewData, closeOthers);
}

export function tabViewData<Name extends ViewName>(
  title: string,
  tabs: readonly string[],
  views: readonly Name[],
  ...rest: TabAndData<Name>
): void;
export function tabViewData(
  title: string,
  tabs: readonly string[],
  views: readonly UncheckedView[],
  index = 0,
  viewData: unknown = null,
): void {
  tabView(title, tabs, views, index, viewData);
}

export function tabFullView<Name extends ViewName>(
  title: string,
  tabs: readonly string[],
  views: readonly Name[],
  ...rest: TabAndData<Name, Covering>
): PopTabView | null;
export function tabFullView(
  title: string,
  tabs: readonly string[],
  views: readonly UncheckedView[],
  index = 0,
  viewData: unknown = null,
  closeOthers = false,
  keepVisible = false,
): PopTabView | null {
  const style = windows.STYLE_MAIN_FULL;
  const view = tabView(title, tabs, views, index, viewData, closeOthers, keepVisible, style);
  // The view may be null here; the state is set only where a component is found.
  const bar = PopUpComponent.getPopUpComponent(view);
  if (bar) bar.currentState = 'FullScreen';
  return view;
}

export function tabTitles(keys: readonly (string | number)[]): string[] {
  return keys.map((key) => lumo.Language.getLanguage(key));
}

export function getTabContentView(): GPanel | null {
  // Needs a tabbed popup as the current panel: the cast checks nothing, and without a panel the
  // call throws.
  return (windows.CurrentPanel as PopTabView).getContentView();
}

export function getTabViewWithIndex(index: number): DisplayObject | null {
  return (windows.CurrentPanel as PopTabView | null)?.getTabWithIndex(index) ?? null;
}

export function getTabFullHeight(): number {
  // Read afresh at each call, so it follows the stage: a height of 1334 gives 1140.
  return lumo.ApplicationMediator.app().stageHeight - 194;
}

export function havePanelInTabView(className: ViewName): boolean {
  const { CurrentPanel, panels } = windows;
  // A tabbed popup in front answers alone, even if a covered one holds the page. Covered panels
  // are asked only when the current panel is missing or has no tabs.
  const asked = CurrentPanel instanceof lumo.PopTabView ? [CurrentPanel] : panels;
  return asked.some((panel) => panel instanceof lumo.PopTabView && panel.viewStrs.includes(className));
}

// ── Red dots ─────────────────────────────────────────────────────────────────────────────────────────────────────

export function showTagTips(panel: PopTabView | null, key: string, indexes: readonly number[]): void {
  if (!panel) return;
  panel.showTagTips(indexes);
  // A key drives one panel at a time: a later call with the same key replaces the earlier panel.
  windows.m_pTagTipsObj[key] = panel;
}

export function hideTagTips(key: string, index: number): void {
  windows.m_pTagTipsObj[key]?.hideTagTips(index);
}
