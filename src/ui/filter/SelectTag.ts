/*
 * Shows one chosen entry in a header row and drops down a list of all entries. Assigning
 * dataSource fills gaps in the entries, hands them to the list and chooses the first; from then on
 * both taps and code go through onChosen, which redraws the header and tells the select listener.
 * The list's group is taken off the display while closed and put back when opened. An index set
 * before the skin exists is kept in m_pTempIndex and applied when the children have been created.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { debug } from '../../core/debug.ts';
import type { Group } from '../../engine/display/Group.ts';
import { type EventOf, TouchEvent } from '../../engine/events.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import { List } from '../../engine/kit/List.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import { ArraySort } from '../sharedEnums.ts';

export const SelectTagStyle = { style1: 'Style1', style2: 'Style2' } as const;
export const SelectTagDirection = { up: 'Up', down: 'Down' } as const;

/** One choice. What the caller leaves out is filled in; fields of the caller's own pass through. */
export interface TagEntry {
  title: string;
  value?: unknown;
  /** Direction of the arrow beside the title. */
  sort?: number;
  time?: string;
  timeVisible?: boolean;
  _textColor?: number;
  _img?: string;
  _isLine?: string;
  [own: string]: unknown;
}

type TagListener = (tag: SelectTag) => unknown;

interface Told {
  receiver: unknown;
  callback: TagListener;
}

/**
 * A sort value that is not listed here, such as an unknown number, leaves the entry without an
 * arrow image.
 */
const ARROWS: Record<number, string> = {
  [ArraySort.UPPER]: 'FCommon_ArrowUp_png',
  [ArraySort.LOWER]: 'FCommon_ArrowDown_png',
};

/** A row that shows the chosen entry, and opens a list of all when it is tapped. */
export class SelectTag extends CComponent {
  declare group_Content: Group;
  declare list_SelecTags: List;

  /** The row of the chosen entry. */
  _item: ListItemRenderer<TagEntry> | null = null;
  datas: TagEntry[] = [];
  /**
   * The index last asked for from code. A tap on an entry does not update it, so read selectIndex
   * for the current choice.
   */
  m_pTempIndex = 0;
  /** A tap opens and closes the list; else its owner does. */
  isAutoShow = true;
  m_pContentIsShow = false;
  /**
   * The limit on the open list's height. Four entries need 75 + 4 * 52 = 283 and fit; a fifth
   * would make 335 and is cut to 305.
   */
  m_pMaxHeight = 305;
  topTextColor = 0xffffff;
  m_pStyle: string = SelectTagStyle.style1;
  m_pDirection: string = SelectTagDirection.down;

  private clicked: Told | null = null;
  private chosen: Told | null = null;

  constructor(isNew = false) {
    super();
    // Without the flag no skin name is set here, and the skin comes from usualSkin.
    if (!isNew) return;
    debug('SelectTag -> constructor');
    this.skinName = lumo.Utils.getComSkin('SelectTag', 'SelectTagSkin');
  }

  protected override usualSkin(): AnySkin {
    return lumo.SelectTagSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    this.createItem();
    this.isShowContent = false;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.on(TouchEvent.TAP, this.onTap, this);
    this.list_SelecTags.on(List.ITEM_TAP, this.onChosen, this);
    // Applies an index that was set before the list existed. If the list already stands there,
    // onChosen is not run and the select listener stays silent.
    if (this.list_SelecTags.selectedIndex !== this.m_pTempIndex) this.selectIndex = this.m_pTempIndex;
  }

  private createItem(): void {
    debug('SelectTag -> SelectTagItemSkin -> createItem');
    // The old header goes first, so that calling this again does not stack a second row on top of
    // it.
    this._item?.removeFromParent();
    const item = new ListItemRenderer<TagEntry>();
    item.skinName = lumo.Utils.getComSkin('SelectTag', 'SelectTagItemSkin');
    item.currentState = 'header';
    item.left = item.right = item.top = item.bottom = 0;
    this._item = this.addChild(item);
  }

  // ── Entries ────────────────────────────────────────────────────────────────────────────────────────────────────

  set dataSource(entries: TagEntry[]) {
    this.datas = entries;
    this.refreshDataSource(entries);
    this.selectIndex = 0;
  }

  /** Shows entries that have changed, and leaves the choice as it is. */
  refreshDataSource(entries: TagEntry[]): void {
    // Before the skin is built there is no list, and the entries are left untouched.
    const list = this.list_SelecTags;
    if (!list) return;
    this.currentState = `${this.m_pStyle}_${this.m_pDirection}`;
    // Writes into the caller's objects. The ??= lines respect values such as 0 or false, while the
    // arrow and the dividing line are worked out anew each time: an entry that was last loses that
    // place when another is added behind it.
    entries.forEach((entry, i) => {
      entry.value ??= i;
      entry.sort ??= 0;
      entry.timeVisible ??= false;
      entry._textColor ??= 0xffffff;
      entry._img = ARROWS[entry.sort];
      entry._isLine = i < entries.length - 1 ? 'FCommon_Split1_png' : undefined;
    });
    this.group_Content.height = Math.min(75 + 52 * entries.length, this.m_pMaxHeight);
    list.rowSkin = lumo.SelectTagItemSkin;
    // An existing Collection is kept and just given the new array, so the list goes on with the
    // same data source.
    if (list.dataSource) list.dataSource.source = entries;
    else list.dataSource = new Collection(entries);
  }

  onTimerUpdate(entries: TagEntry[]): void {
    this.refreshDataSource(entries);
  }

  set style(style: string) {
    // Changes nothing on screen yet: refreshDataSource joins style and direction into a state such
    // as "Style1_Down", so set both before giving the entries.
    this.m_pStyle = style;
  }

  set direction(direction: string) {
    this.m_pDirection = direction;
  }

  /** Makes the chosen entry's row anew; its look is always the same. */
  set itemRendererSkinName(_name: string) {
    this.createItem();
  }

  // ── Choice ─────────────────────────────────────────────────────────────────────────────────────────────────────

  get selectIndex(): number {
    return this.list_SelecTags?.selectedIndex ?? 0;
  }

  set selectIndex(index: number) {
    this.m_pTempIndex = index;
    if (!this.list_SelecTags) return;
    this.list_SelecTags.selectedIndex = index;
    // The list runs onChosen by itself only for ITEM_TAP, so a choice made from code has to call
    // it here. There is no check for an unchanged index; the listener is told again.
    this.onChosen();
  }

  get selectData(): TagEntry | null {
    return (this.list_SelecTags?.selectedItem as TagEntry | null | undefined) ?? null;
  }

  getElementAt(index: number): ItemRenderer | null {
    // Rows exist while the list is open, so open it before asking for one.
    return this.list_SelecTags.rowAt(index);
  }

  get item(): ListItemRenderer<TagEntry> | null {
    return this._item;
  }

  private onChosen(): void {
    const entry = this.selectData;
    // With nothing chosen, as after an index outside the entries, the header keeps its last
    // content and the listener is not told.
    if (!entry || !this._item) return;
    // The header gets a copy, because its text colour differs from the one in the list; writing to
    // the entry itself would recolour its row below.
    this._item.data = { ...lumo.Utils.copyDict(entry), _textColor: this.topTextColor };
    this.chosen?.callback.call(this.chosen.receiver, this);
  }

  get isShowContent(): boolean {
    return this.m_pContentIsShow;
  }

  set isShowContent(show: boolean) {
    // The flag is recorded even when the group is not there yet. On opening, the group goes in at
    // position 0, behind the header row.
    this.m_pContentIsShow = show;
    // A closed list has no rows: a panel may have a dozen of them.
    if (!show) this.group_Content?.removeFromParent();
    else if (this.group_Content) this.addChildAt(this.group_Content, 0);
  }

  /** Told at every tap on the tag, its open list included. */
  addClickListener(receiver: unknown, callback: TagListener): void {
    this.clicked = { receiver, callback };
  }

  addSelectListener(receiver: unknown, callback: TagListener): void {
    this.chosen = { receiver, callback };
  }

  private onTap(event: EventOf<'touchTap'>): void {
    // Keeps the tap from reaching the handlers of the parents. A tap on an entry of the open list
    // also arrives here, and the toggle below is what closes the list after a choice.
    event.stopPropagation();
    this.clicked?.callback.call(this.clicked.receiver, this);
    if (this.isAutoShow) this.isShowContent = !this.isShowContent;
  }

  /**
   * May run twice, once from an owner such as FilterBox and once from cleanUp; the cleared fields
   * and the optional calls make the second run harmless. Afterwards onChosen does nothing, as
   * there is no header row left.
   */
  onDestroy(): void {
    lumo.EventManager.removeEventListeners(this);
    this.off(TouchEvent.TAP, this.onTap, this);
    this.clicked = null;
    this.chosen = null;
    this._item?.removeFromParent();
    this._item = null;
  }

  protected override cleanUp(): void {
    this.onDestroy();
    super.cleanUp();
  }
}
