/*
 * Draws the tabs of a popup and keeps their widths and letter sizes in step. The bar hands its row
 * class to the base TabBar, forces a width on the rows if one was set, and fits all titles
 * together during layout. A row repaints itself from its data and selection through one shared
 * method, and swallows presses while its entry is disabled.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { TabBar } from '../../engine/kit/TabBar.ts';
import { lumo } from '../../lumo.ts';
import type { TabData } from '../panel/PopTabView.ts';
import { toneAround } from '../pieces/FrameImage.ts';
import { colours } from '../skins/look.ts';
import { tones } from '../skins/tones.ts';

/** The tab bar of the tabbed popups. */
export class YTabBar extends TabBar {
  /**
   * NaN means that no width was asked for; commitProperties then leaves the rows as the base class
   * made them.
   */
  private _tabWidth = NaN;

  /** Tabs share the bar's width evenly. */
  get tabWidth(): number {
    return this._tabWidth;
  }

  set tabWidth(width: number) {
    this._tabWidth = width;
    for (const row of this.visibleRows) row.width = width;
  }

  protected override commitProperties(): void {
    super.commitProperties();
    // Applied again here because the setter reaches just the rows that are visible when it runs.
    if (!Number.isNaN(this._tabWidth)) for (const row of this.visibleRows) row.width = this._tabWidth;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rowClass = lumo.YTabBarItem;
  }

  protected override applyBox(width: number, height: number): void {
    // The titles are fitted as a group before the base layout runs, so one long name shrinks its
    // neighbours too.
    fitAlike(this.visibleRows.filter((row) => row instanceof YTabBarItem).map((tab) => tab.Lbl_Title));
    super.applyBox(width, height);
  }
}

/** One tab; one that cannot be chosen yet says why. */
export class YTabBarItem extends ListItemRenderer<TabData> {
  declare Img_Bg: Image;
  declare Lbl_Title: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getComSkin('pop', 'PopTabSkin');
  }

  protected override dataChanged(): void {
    this.show();
  }

  protected override selectionChanged(): void {
    this.show();
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    // The tone comes from what surrounds the tab, so it is looked up on entering the stage. The
    // recolouring swaps the common letter colour and passes other colours through, which leaves
    // show() free of tones.
    const { letters } = toneAround(this);
    this.Lbl_Title.recolour = (colour) => (colour === tones.Common.letters ? letters : colour);
  }

  private show(): void {
    // onLeaveStage clears the data; without this check a repaint after that would fail on reading
    // enabled.
    if (!this.data) return;
    const { enabled } = this.data;
    const normal = lumo.SourceUtils.isSuper() ? 'FCommon_TabDown_png' : 'FCommon_TabNormal_png';
    const chosen = this.selected && enabled;
    this.Img_Bg.source = !enabled ? 'Gray_FCommon_TabSelMid_png' : chosen ? 'FCommon_TabSelect_png' : normal;
    this.Lbl_Title.textColor = !enabled ? 0xc3c3c3 : chosen ? colours.text : tones.Common.letters;
    this.Lbl_Title.strokeColor = enabled ? 0x000000 : 0x364552;
    this.Lbl_Title.stroke = 0;
  }

  protected override onPress(event: TouchEvent): void {
    // An explicit false blocks the press; a row that has no data yet falls through to the base
    // class.
    if (this.data?.enabled !== false) {
      super.onPress(event);
      return;
    }
    event.stopImmediatePropagation();
    event.claim();
    if (this.data.enabledTips) lumo.MessageTip.AddMessageError(this.data.enabledTips);
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.data = null;
  }
}
