import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { toggleMenu } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import type { Medallist } from '../../ui/pieces/PodiumPlace.tsx';
import type { PodiumScene } from '../../ui/pieces/podiumSteps.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

const TEXT = { myRank: 340205, unranked: 340206 };

/** From one row to the next: a row's skin is 154 high, and the list leaves 10 between them. */
export const rowPitch = 164;
/** So many rows are in view at the list's end. */
export const lastRows = 4;

export interface Ranked {
  rid?: number | string | null;
  /** From 1; a row without one is given its place in the list. */
  rank?: number | null;
}

/**
 * What all rankings have: the list, a line that leads to the player's own row, and a menu on the rows of others. A
 * ranking calls `initRank`, writes `refreshTime_label`, hands each list to `setData`, and names its menu in `menuOf`.
 */
export class RankBase<Row extends Ranked = Ranked, Data = unknown> extends BasePanel<Data> {
  declare box: ListBox<Row>;
  declare contentGroup: List;
  declare scroller: Scroller;
  declare NoticeLabel: Label;
  declare refreshTime_label: Label;
  /** The plate of the line with the player's place. */
  declare rank_label: DisplayObject;
  declare rank_richLab: Rich;
  declare podium: Podium;
  /** Above the list: the podium, or what a page without one puts there. */
  declare headGroup: Group;

  /** Where the first three are honoured. */
  protected readonly scene: PodiumScene = 'Gala';
  /** Without it the rows still give under the finger, but open nothing. */
  needMenu = true;
  /** The player's place in the list, from 1, whatever his row says; 0 when he is not in it. */
  myRank = 0;
  rank_list: Row[] = [];

  constructor(data?: Data) {
    super(...([data] as ConstructorParameters<typeof BasePanel<Data>>));
    this.initApp('rank/RankBaseSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Until the list has come, nobody knows whether the player is in it.
    this.rank_richLab.text = myRankLine('');
    this.atEnd(() => this.scroller?.stopRolling());
  }

  initRank(notice: string, rowClass: new () => ItemRenderer<Row>, withMenu: boolean): void {
    this.NoticeLabel.text = notice;
    this.box.rowClass = rowClass;
    show(this.podium, this.medallist !== undefined);
    this.podium.scene = this.scene;
    this.tap(this.rank_label, this.jumpToMyRank);
    if (!withMenu) return;
    this.box.onItemTap((_row, itemIndex) => this.sureSelect({ itemIndex }));
    this.podium.onPlaceTap((itemIndex, place) => this.sureSelect({ itemIndex }, place));
  }

  /** How one of the first three stands on the podium. What ranks no players or clans has neither. */
  protected medallist?(row: Row): Medallist;

  setData(list: Row[]): void {
    this.myRank = 0;
    this.setMyRankInfo(list);
    this.box.items = this.rank_list = list;
    if (this.medallist) this.podium.honour(this.box, (row) => this.medallist!(row));
  }

  // ── The player's place ─────────────────────────────────────────────────────────────────────────────────────────

  /** A ranking of teams or clans knows the player's row by another key. */
  protected isMine(row: Row): boolean {
    return Number(row.rid) === lumo.RoleData.RoleID;
  }

  setMyRankInfo(list: Row[]): void {
    this.myRank = list.findIndex((row) => this.isMine(row)) + 1;
    for (const [index, row] of list.entries()) row.rank ||= index + 1;
    this.showMyRank();
  }

  protected showMyRank(place = this.myRank, words = TEXT): void {
    // Larger than the words above it.
    this.rank_richLab.text = myRankLine(
      place ? `<font u=true size=34>${place}</font>` : text(words.unranked),
      words.myRank,
    );
  }

  setRichVisible(visible: boolean): void {
    show(this.rank_label, visible);
  }

  /** The row above the player's comes to the top. */
  jumpToMyRank(): void {
    const { myRank, rank_list } = this;
    if (!myRank || rank_list.length <= lastRows) return;
    // Below a podium fewer rows are in view, and at the end of the list the player's own may lie above them.
    const isAmongLast = myRank > rank_list.length - lastRows;
    this.scrollTo(rowPitch * (myRank - (isAmongLast ? 1 : 2)));
  }

  protected scrollTo(wanted: number): void {
    const { scroller } = this;
    scroller.stopRolling();
    scroller.scrollY = Math.max(0, Math.min(wanted, scroller.maxScrollY));
  }

  // ── The menu ───────────────────────────────────────────────────────────────────────────────────────────────────

  sureSelect(
    { itemIndex }: { itemIndex: number },
    renderer: DisplayObject | null = this.contentGroup.rowAt(itemIndex),
  ): void {
    const row = this.box.items[itemIndex];
    if (Number(row.rid) === lumo.RoleData.RoleID) return;
    if (this.needMenu && renderer) this.showMenu(renderer, this.menuOf(row));
  }

  /** What a tap on another's row offers; with no entries nothing opens. */
  protected menuOf(_row: Row): MenuEntry[] {
    return [];
  }

  showMenu(row: DisplayObject, entries: readonly MenuEntry[]): void {
    toggleMenu(row, entries, { x: row.width / 2 - 70 });
  }
}

function myRankLine(place: string, caption = TEXT.myRank): string {
  return `<color=#ffd95c>${text(caption)}</color><br>${place}`;
}

/** They stand one upon the other: what is hidden must not keep their room. */
function show(object: DisplayObject, visible: boolean): void {
  object.visible = object.inLayout = visible;
}
