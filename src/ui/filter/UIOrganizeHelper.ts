import { UIOrganizeHelperType } from '../../core/shared/companyTypes.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import { Box } from '../../engine/kit/Box.ts';
import { featureOf, lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { GPanel } from '../panel/GPanel.ts';
import type { ComButton } from '../controls/ComButton.ts';
import type { SelectTag, TagEntry } from './SelectTag.ts';

/** Colours of the chosen entries, one tag after the other. */
export const UIOrganizeColor = [
  0xf7b557, 0xffeb49, 0x0ffde3, 0x45fd79, 0xffbb49, 0x15fff3, 0xe1ff49, 0xfe8954, 0x57d5ff,
] as const;

/** One tag: what it is kept under, its entries, and the one that is chosen at first. */
export interface OrganizeRow {
  /** A tag without a key is shown, but nobody asks for its value. */
  key: string;
  data: TagEntry[];
  index: number;
}

type ByKey<T> = Record<string, T>;

/** The order tags, or the filter tags. */
interface Block {
  prefix: string;
  heading: DisplayObject;
  group: Group;
  tags: SelectTag[];
}

/** Room kept free at the screen's edges. */
const MARGIN = 8;
/** A dozen tags are easier to read, and to hit, at this size. */
const LARGEST = 1.25;

/**
 * Lets the player choose how a list is sorted and filtered. The list's view makes the panel, opens it beside a button,
 * is told when it closes with other values than before, and destroys it with itself.
 */
export class UIOrganizeHelper extends BasePanel {
  /** Tags in a row. */
  static readonly NUM_LINE_SHOW = 3;
  static readonly GAP = 18;
  static readonly SELECTTAG_WIDTH = 163;
  static readonly SELECTTAG_HEIGHT = 62;
  /** Height of a row of tags in its group. */
  static readonly CONTENT_GROUP_LINE_SIZE = 75;
  /** Room above the first and below the last part. */
  static readonly PER_GROUP_HEIGHT = 11;

  declare grpSortText: Group;
  declare grpSortList: Group;
  declare grpSearchText: Group;
  declare grpSearchList: Group;
  declare imgSplit: DisplayObject;
  declare grpButtons: Group;
  declare btnReset: ComButton;
  declare btnSearch: ComButton;

  /** Key → the chosen entry's value. */
  m_pSort: ByKey<unknown> = {};
  m_pFilter: ByKey<unknown> = {};
  /** The same as the owner last knew it. */
  lastOrder: ByKey<unknown> = {};
  lastFilter: ByKey<unknown> = {};
  m_pObj: unknown = null;
  m_pListener: (() => unknown) | null = null;
  m_pIsOpen = false;
  m_pIsShowTag = false;
  m_pMask: Box | null = null;
  m_iColorIndex = 0;

  private readonly order: Block;
  private readonly filter: Block;
  /** The tap that opens the panel may yet be announced as one on the stage. */
  private justOpened = false;

  constructor() {
    super();
    this.initCom('filter/UIOrganizeSkin');
    this.order = { prefix: 'order_', heading: this.grpSortText, group: this.grpSortList, tags: [] };
    this.filter = { prefix: 'filter_', heading: this.grpSearchText, group: this.grpSearchList, tags: [] };
  }

  /** Its frame has the tone of the window that it opens over. */
  get feature(): string {
    const window = lumo.UpManager.CurrentPanel as (GPanel & { feature?: string }) | null;
    return window ? (window.feature ?? featureOf(window)) : '';
  }

  override regNotification(): string[] {
    return [lumo.GameCommand.STAGE_CLICK];
  }

  override onCreate(): void {
    super.onCreate();
    const events = lumo.EventManager;
    events.addTouchTapListener(this, this, this.onThisClick);
    this.btnReset.setText(lumo.Language.getLanguage(202001));
    this.btnSearch.setText(lumo.Language.getLanguage(202002));
    events.addTouchTapListener(this.btnReset, this, this.reset);
    events.addTouchTapListener(this.btnSearch, this, this.hidden);
  }

  // ── Tags ───────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Builds the panel; once. */
  setDatas({ order, filter }: { order: readonly OrganizeRow[]; filter: readonly OrganizeRow[] }): void {
    this.setOrderData(order);
    this.setFilterData(filter);
    this.onChange();
  }

  setOrderData(rows: readonly OrganizeRow[]): void {
    this.build(this.order, rows, this.m_pSort, this.lastOrder);
  }

  setFilterData(rows: readonly OrganizeRow[]): void {
    this.build(this.filter, rows, this.m_pFilter, this.lastFilter);
    // With nothing to reset, a tap beside the panel is enough to close it.
    this.grpButtons.visible = rows.length > 0;
  }

  private build(block: Block, rows: readonly OrganizeRow[], live: ByKey<unknown>, last: ByKey<unknown>): void {
    const { NUM_LINE_SHOW, GAP, SELECTTAG_WIDTH, SELECTTAG_HEIGHT, CONTENT_GROUP_LINE_SIZE } = UIOrganizeHelper;
    for (const [i, { key, data, index }] of rows.entries()) {
      const tag = new lumo.SelectTag(true);
      tag.name = block.prefix + key;
      tag.topTextColor = UIOrganizeColor[this.m_iColorIndex++ % UIOrganizeColor.length];
      tag.dataSource = data;
      tag.selectIndex = index;
      tag.addClickListener(this, this.onTagClick);
      tag.addSelectListener(this, this.onTagSelect);
      tag.x = (i % NUM_LINE_SHOW) * (GAP + SELECTTAG_WIDTH);
      tag.y = Math.floor(i / NUM_LINE_SHOW) * (GAP + SELECTTAG_HEIGHT);
      block.tags.push(block.group.addChild(tag));
      if (key) last[key] = live[key] = tag.selectData?.value;
    }
    block.group.height = CONTENT_GROUP_LINE_SIZE * Math.ceil(rows.length / NUM_LINE_SHOW);
    block.group.visible = block.heading.visible = rows.length > 0;
    if (rows.length > 0 && rows.length < NUM_LINE_SHOW) {
      block.group.setLayout({ layout: 'row', gap: 30, horizontalAlign: 'center', verticalAlign: 'middle' });
    }
  }

  /** Puts what there is below each other, and makes the panel as high as that. */
  onChange(): void {
    const { grpSortText, grpSortList, imgSplit, grpSearchText, grpSearchList, grpButtons } = this;
    imgSplit.visible = grpSortText.visible && grpSearchText.visible;
    let y = UIOrganizeHelper.PER_GROUP_HEIGHT;
    for (const part of [grpSortText, grpSortList, imgSplit, grpSearchText, grpSearchList, grpButtons]) {
      if (!part.visible) continue;
      part.y = y;
      y += part.height;
    }
    this.height = y + UIOrganizeHelper.PER_GROUP_HEIGHT;
    // Open lists lie over what stands below them.
    this.addChild(grpSearchList);
    this.addChild(grpSortList);
  }

  /** For a wide panel, whose parts the owner has widened before. */
  setGrpSearchListLayout(): void {
    for (const { group, tags } of [this.order, this.filter]) {
      group.setLayout({ layout: 'row', gap: 20, horizontalAlign: 'left', verticalAlign: 'middle' });
      for (const tag of tags) tag.width = 190;
    }
  }

  /** New entries for the tags that stand, in their order. */
  refreshDatas({ order, filter }: { order: readonly OrganizeRow[]; filter: readonly OrganizeRow[] }): void {
    for (const [{ tags }, rows] of [
      [this.order, order],
      [this.filter, filter],
    ] as const) {
      for (const [i, tag] of tags.entries()) {
        tag.dataSource = rows[i].data;
        tag.selectIndex = rows[i].index;
      }
    }
  }

  private onTagClick(clicked: SelectTag): void {
    // Of several rows, the upper one's open list covers the lower.
    const group = clicked.parent!;
    if (group.numChildren > UIOrganizeHelper.NUM_LINE_SHOW) group.addChild(clicked);
    this.hideAllSelectTags(clicked.name);
    this.m_pIsShowTag = true;
    this.showGuideWithType(lumo.GuideUI.UIOrganizeHelper);
  }

  private onTagSelect(tag: SelectTag): void {
    const isFilter = tag.name.startsWith(this.filter.prefix);
    const key = keyOf(tag);
    if (key) (isFilter ? this.m_pFilter : this.m_pSort)[key] = tag.selectData?.value;
    this.m_pIsShowTag = false;
    this.showGuideWithType(lumo.GuideUI.UIOrganizeHelper);
  }

  private get tags(): SelectTag[] {
    return [...this.order.tags, ...this.filter.tags];
  }

  hideAllSelectTags(except = ''): void {
    for (const tag of this.tags) if (tag.name !== except) tag.isShowContent = false;
  }

  onThisClick(): void {
    if (!this.m_pIsShowTag) return;
    this.hideAllSelectTags();
    this.m_pIsShowTag = false;
  }

  // ── Choice ─────────────────────────────────────────────────────────────────────────────────────────────────────

  get Sort(): ByKey<unknown> {
    return this.m_pSort;
  }

  get Filter(): ByKey<unknown> {
    return this.m_pFilter;
  }

  /** Told when the panel closes with other values than before. */
  addSureFilterListener(owner: unknown, callback: () => unknown): void {
    this.m_pObj = owner;
    this.m_pListener = callback;
  }

  /** What code chooses is known to the owner already. */
  setSelectIndex(type: UIOrganizeHelperType, key: string, index: number): void {
    const isFilter = type === UIOrganizeHelperType.FILTER;
    const { prefix, tags } = isFilter ? this.filter : this.order;
    const tag = tags.find(({ name }) => name === prefix + key)!;
    tag.selectIndex = index;
    (isFilter ? this.lastFilter : this.lastOrder)[key] = tag.selectData?.value;
  }

  setDateIndex({ order, filter }: { order: ByKey<number>; filter: ByKey<number> }): void {
    for (const [key, index] of Object.entries(filter)) this.setSelectIndex(UIOrganizeHelperType.FILTER, key, index);
    for (const [key, index] of Object.entries(order)) this.setSelectIndex(UIOrganizeHelperType.ORDER, key, index);
  }

  /** The chosen entries by key. */
  getCurrentFilterData(): { order: ByKey<TagEntry | null>; filter: ByKey<TagEntry | null> } {
    return this.byKey((tag) => lumo.Utils.copyDict(tag.selectData));
  }

  /** The chosen places by key, to be kept and given back to `setDateIndex`. */
  getCurrentFilterIndex(): { order: ByKey<number>; filter: ByKey<number> } {
    return this.byKey((tag) => tag.selectIndex);
  }

  private byKey<T>(read: (tag: SelectTag) => T): { order: ByKey<T>; filter: ByKey<T> } {
    const from = ({ tags }: Block): ByKey<T> => Object.fromEntries(tags.map((tag) => [keyOf(tag), read(tag)]));
    return { order: from(this.order), filter: from(this.filter) };
  }

  reset(): void {
    for (const tag of this.tags) tag.selectIndex = 0;
  }

  // ── Opening and closing ────────────────────────────────────────────────────────────────────────────────────────

  /** The first time it finds its place above or below the control. It stays there, unless the screen changes. */
  OpenView(anchor: DisplayObject, gap = 0, above = true): void {
    this.justOpened = true;
    lumo.Utils.callLater(() => {
      this.justOpened = false;
    });
    this.visible = true;
    if (this.m_pMask) this.m_pMask.visible = true;
    else this.openFirst(anchor, gap, above);
    this.m_pIsOpen = true;
    this.showGuideWithType(lumo.GuideUI.UIOrganizeHelper);
  }

  private openFirst(anchor: DisplayObject, gap: number, above: boolean): void {
    const { topLevel } = lumo.ApplicationMediator.app();
    const mask = (this.m_pMask = topLevel.addChild(new Box(0x000000)));
    mask.alpha = 0.5;
    lumo.EventManager.addTouchTapListener(mask, this, this.hidden);
    topLevel.addChild(this);
    const place = (): void => this.placeBeside(anchor, gap, above);
    place();
    this.listen(this.stage!, DisplayObject.RESIZE, () => this.later(place));
  }

  private placeBeside(anchor: DisplayObject, gap: number, above: boolean): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    Object.assign(this.m_pMask!, { width: stageWidth, height: stageHeight });
    const [roomX, roomY] = [stageWidth - 2 * MARGIN, stageHeight - 2 * MARGIN];
    this.scaleX = this.scaleY = Math.min(LARGEST, roomX / this.width, roomY / this.height);
    const [width, height] = [this.width * this.scaleX, this.height * this.scaleY];
    const { x, y } = anchor.localToGlobal();
    const left = above ? x : x + anchor.width - width;
    const top = above ? y - height - 20 - gap : y + anchor.height + gap;
    this.x = Math.max(MARGIN, Math.min(left, stageWidth - MARGIN - width));
    this.y = Math.max(MARGIN, Math.min(top, stageHeight - MARGIN - height));
  }

  hidden(): void {
    this.onThisClick();
    if (this.takeChanges()) this.m_pListener?.call(this.m_pObj);
    this.visible = false;
    if (this.m_pMask) this.m_pMask.visible = false;
  }

  /** Whether anything differs from what the owner knows; from now on it knows all. */
  private takeChanges(): boolean {
    let changed = false;
    for (const [live, last] of [
      [this.m_pSort, this.lastOrder],
      [this.m_pFilter, this.lastFilter],
    ]) {
      for (const key of Object.keys(live)) {
        if (live[key] === last[key]) continue;
        last[key] = live[key];
        changed = true;
      }
    }
    return changed;
  }

  /** A tap somewhere on the stage. */
  override refreshPanel(event: TouchEvent): void {
    if (!this.visible || this.justOpened || this.globalBounds.contains(event.stageX, event.stageY)) return;
    if (this.m_pIsShowTag) this.onThisClick();
    else this.hidden();
  }

  /** For the owner: no stack of popups closes this panel. */
  override onDestroy(): void {
    for (const tag of this.tags) tag.onDestroy();
    this.order.tags = [];
    this.filter.tags = [];
    this.m_pSort = {};
    this.m_pFilter = {};
    this.m_pObj = null;
    this.m_pListener = null;
    this.m_pMask?.removeFromParent();
    this.m_pMask = null;
    super.onDestroy();
    this.removeChildren();
    this.removeFromParent();
  }
}

function keyOf(tag: SelectTag): string {
  return tag.name.slice(tag.name.indexOf('_') + 1);
}
