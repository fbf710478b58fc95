import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { pageOf } from '../../core/pageOf.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { text } from '../../core/words.ts';
import type { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import type { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Choice, List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { isAsking } from '../../net/request.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import { colours, fill } from '../skins/look.ts';
import { AskAgain } from './AskAgain.tsx';
import { FrameImage } from './FrameImage.ts';
import { ROOM, TO_FRAME } from './frames.tsx';
import { Pager, type LoadPage } from './Pager.ts';

/** What a list takes of a popup that is as high as its content. */
const USUAL_HEIGHT = 480;
/**
 * What fills the room that a list leaves of its page, the highest first. In less room than its land needs it is shown smaller.
 * The empty sky of the first may reach under the list.
 */
const SKYLINES = [
  { least: 300, land: 300, height: 360, source: 'FCommon_HorizonHigh_png' },
  { least: 160, land: 190, height: 190, source: 'FCommon_Horizon_png' },
  { least: 100, land: 124, height: 124, source: 'FCommon_HorizonLow_png' },
];
const SKYLINE_WIDTH = 658;
/** How far the counter of a page's buttons reaches over the list, and what the sign of an empty one keeps clear of it. */
const COUNTER = { shadow: 12, clear: 20 };
/** Between the last row and the highest roof. */
const SPACE_ABOVE = 12;
/** What a light room's things need below the last row, over the page's buttons and where the list reaches to its foot. */
const FURNITURE = { overButtons: 150, atFoot: 250 };
/** How high they stand, which an empty list keeps clear of. */
const WHOLE_FURNITURE = { light: 280, dark: 330, trading: 244 };
/** How the picture of a room without them is called, after the room's own name. */
const WALLS = 'Walls';
const wallsOf = (room: string): string => room.replace(/(?=_png$)/, WALLS);
/** In a box narrower than this it would be too small. */
const TOWN_WIDTH = 320;
/** The picture of an empty list, which stands on the sign with its words, and what these take of a low box. */
const PICTURE = { width: 420, height: 320 };
const WORDS = 80;
/** How small and how large it gets: larger than drawn only where the skyline still has room. */
const [LEAST_PICTURE, MOST_PICTURE] = [0.35, 1.2];
/** It makes room for what stands in a room, unless it got smaller than this. */
const OVER_FURNITURE = 0.7;
/** Milliseconds after which an empty list looks whether its answer has come. */
const LOOK_AGAIN = 100;

/** How far the frame's edge is from the column of a window or page. Hubs hold their pages closer to it than tabs do. */
function frameAround(column: Container | null): { aside: number; below: number } | undefined {
  const usual = TO_FRAME[column?.name ?? ''];
  if (column?.name !== 'inPage') return usual;
  let window = column.parent;
  while (window && !(window instanceof lumo.PopTabView)) window = window.parent;
  return window ? usual : { ...usual!, below: 9 };
}

/** A button, or a row of them with nothing but room between: words are read on lighter ground. */
function holdsButtons(row: DisplayObject): boolean {
  if (row instanceof lumo.ComButton) return true;
  const shown = ((row as Group).children ?? []).filter(({ visible }) => visible);
  const isButton = (child: DisplayObject): boolean => child instanceof lumo.ComButton;
  return shown.some(isButton) && shown.every((child) => isButton(child) || (child as Group).numChildren === 0);
}

/**
 * A scrolling list that takes the room that is left, says so when it is empty, and can fetch its items page by page.
 * Until it is given items it shows nothing: a list that waits for its answer is not empty.
 */
export class ListBox<T = unknown> extends Component {
  declare scroller: Scroller;
  declare list: List;
  /** Fills the page below a short list, or an empty one's line. */
  declare horizon: Image;
  /** Picture and line of the empty list. */
  declare notice: Group;
  declare picture: Image;
  declare line: Label;
  /** Tells of a page that is on its way, or did not come. */
  declare status: Group;
  declare statusLine: Label;

  /** False on a blue ground, and where the page's own words stand above the skyline. */
  hasSky = true;

  /** False where the room has a frame of its own, above which a long list ends. */
  goesBelow = true;

  /** How far the list goes on before the first row that it leads to. */
  private passed = 0;
  /** Room below the last row: for that, and for what the frame would hide. */
  private spare = 0;
  private beyond = 0;
  private counter: FrameImage | undefined;
  private furniture = 0;
  /** It is fetched only for a list that is empty. */
  private scene: ImageSource = 'FCat_Box_png';
  /** The room with all that stands in it, once the list has found it. */
  private furnished: string | undefined;

  private readonly pager = new Pager<T>(() => this.invalidateProperties());
  /** Stands in the empty list when nothing of it has come. */
  offer: AskAgain | undefined;
  private askPage: (() => void) | null = null;

  constructor() {
    super();
    this.takeUsualSkin();
    this.grow = true;
    this.list.rowClass = ListItemRenderer;
    this.scroller.on(Scroller.CHANGE, this.fetchAtEnd, this);
    // After a failure only a deed of the player asks again, not every frame of a bounce.
    this.scroller.on(Scroller.CHANGE_END, () => this.isAtEnd && this.pager.next());
    this.status.on(TouchEvent.TAP, () => this.pager.next());
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  get items(): readonly T[] {
    return (this.list.dataSource?.source ?? []) as readonly T[];
  }

  /** The list stays scrolled to where it is. */
  set items(items: readonly T[] | null) {
    this.pager.stop();
    this.list.dataSource = items && new Collection(items);
  }

  /** Starts from the first page, as after a change of filter; further ones follow when the end comes into view. */
  pages(load: LoadPage<T>): void {
    this.list.dataSource = this.pager.items;
    this.pager.start(load);
    this.scroller.scrollY = 0;
  }

  /** One item is chosen at a time, and stays so. */
  set choice(choice: Choice<T>) {
    this.list.choice = choice;
  }

  get chosen(): T | null {
    return this.list.selectedItem as T | null;
  }

  /** Null begins anew, as for a list about something else. */
  set chosen(item: T | null) {
    this.list.selectedItem = item;
  }

  onItemTap(listener: (item: T, index: number, row: ItemRenderer) => void): void {
    this.list.on(List.ITEM_TAP, ({ item, itemIndex, row }) => listener(item as T, itemIndex, row));
  }

  /** Brings an item to the top, as far as the list can go. */
  scrollToItem(index: number): void {
    if (whereabouts.isRenewing) return;
    this.validateNow();
    this.scroller.scrollY = Math.min(this.list.startOf(index), this.scroller.maxScrollY);
  }

  set rowClass(rowClass: (new () => ItemRenderer<T>) | null) {
    this.list.rowClass = rowClass;
  }

  /** For rows that only show their data, and need no class. */
  set rowSkin(rowSkin: AnySkin | null) {
    this.list.rowSkin = rowSkin;
  }

  set rowSpacing(gap: number) {
    this.list.gap = gap;
  }

  /**
   * The page looks into a room, a light one, a dark one or the trading floor, and needs no skyline. Where the list
   * reaches down to what stands in the room, only the room's walls are seen.
   */
  set inRoom(light: keyof typeof WHOLE_FURNITURE) {
    this.furniture = WHOLE_FURNITURE[light];
  }

  /** Tiles, so many in a line, in place of rows. */
  set tiles(columns: number) {
    this.list.setLayout({ layout: 'tile', columns, horizontalAlign: 'center' });
  }

  /**
   * So many items are also shown above the box, which begins with the next. Where only a few follow, the page ends below
   * them as below a short list.
   */
  set leadIn(count: number) {
    this.validateNow();
    const { list } = this;
    this.passed = count && list.startOf(count);
    const rest = list.height - list.layoutSettings.paddingBottom - this.passed;
    this.spare = count && Math.max(0, Math.round(this.height - rest));
    list.setLayout({ paddingBottom: this.spare + this.beyond });
    this.invalidateBox();
  }

  /** Why there is nothing, and what to do about it. */
  set empty(line: string) {
    this.line.text = line;
  }

  set emptyPicture(source: ImageSource) {
    this.scene = source;
    if (this.notice.visible) this.picture.source = source;
  }

  /** What its page shows has not come: the empty list says so, and asks again at a tap. */
  set askAgain(ask: (() => void) | null) {
    this.askPage = ask;
    this.invalidateProperties();
  }

  private get isAtEnd(): boolean {
    return this.scroller.scrollY >= this.scroller.maxScrollY - 1;
  }

  private fetchAtEnd(): void {
    if (this.stage && this.pager.state === 'ready' && this.isAtEnd) this.pager.next();
  }

  // Views may fill the inner list by hand; its size tells of every change.
  override childResized(): void {
    super.childResized();
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    const { state } = this.pager;
    const count = this.list.dataSource?.length;
    const isEmpty = count === 0 && state === 'complete';
    const isMissing = isEmpty && windowQuestions.isMissingOn(pageOf(this));
    // Pages also show what they knew before they asked.
    const mayFill = isEmpty && (isMissing || (!this.notice.visible && isAsking()));
    if (mayFill) clock.after(LOOK_AGAIN, () => this.stage && this.invalidateProperties());
    if (this.notice.visible !== (isEmpty && !mayFill)) {
      this.notice.visible = !this.notice.visible;
      if (this.notice.visible) this.picture.source = this.scene;
      this.invalidateBox();
    }
    const isOffered = !count && (state === 'failed' || (!!this.askPage && state === 'complete'));
    if (isOffered !== !!this.offer) this.showOffer(isOffered);
    this.status.visible = !isOffered && (state === 'loading' || state === 'failed');
    if (this.status.visible) this.statusLine.text = text(state === 'failed' ? 'listFailed' : 'listLoading');
    this.status.verticalCenter = count ? null : 0;
    // A page that does not fill the box leaves nothing to scroll.
    if (state === 'ready') clock.callLater(this.fetchAtEnd, this);
  }

  private showOffer(isOffered: boolean): void {
    this.offer?.removeFromParent();
    this.offer = undefined;
    this.invalidateBox();
    if (!isOffered) return;
    const offer = (this.offer = this.addChild(new AskAgain()));
    offer.horizontalCenter = 0;
    offer.scaleX = offer.scaleY = Math.min(1, this.height / AskAgain.HEIGHT);
    offer.on(TouchEvent.TAP, () => (this.pager.state === 'failed' ? this.pager.next() : this.askPage?.()));
  }

  /**
   * At the foot of a page its rows go on under the frame, or under the counter that the page's buttons stand on, and are not
   * cut off in the middle of it.
   */
  private reachFrame(): void {
    const { children = [] } = this.parent ?? {};
    const later = children.slice(children.indexOf(this) + 1).filter(({ visible }) => visible);
    const frame = this.goesBelow ? frameAround(this.parent) : undefined;
    const beyond = later.length ? 0 : (frame?.below ?? 0);
    if (beyond !== this.beyond) {
      this.beyond = beyond;
      this.scroller.bottom = -beyond;
      this.list.setLayout({ paddingBottom: this.spare + beyond });
    }
    if (!frame || this.furniture || later.length !== 1 || !holdsButtons(later[0])) {
      this.counter?.removeFromParent();
      this.counter = undefined;
      return;
    }
    this.counter ??= this.addChild(
      Object.assign(new FrameImage(), { source: 'FCommon_Counter_png', touchEnabled: false }),
    );
    const { gap } = (this.parent as Group).layoutSettings;
    const deep = gap + later[0].preferredHeight + frame.below;
    const height = deep + COUNTER.shadow;
    Object.assign(this.counter, { left: -frame.aside, right: -frame.aside, bottom: -deep, height });
  }

  protected override applyBox(width: number, height: number): void {
    this.reachFrame();
    const { picture, notice, offer, horizon, furniture } = this;
    const isEmpty = notice.visible || !!offer;
    const covered = this.counter ? COUNTER.clear : 0;
    if (notice.visible) {
      const [fits, overSkyline] = [covered, 190].map((below) => (height - WORDS - below) / PICTURE.height);
      const overFurniture = (height - this.line.parent!.height - furniture) / PICTURE.height;
      const size = Math.min(
        width / PICTURE.width,
        furniture ? 1 : MOST_PICTURE,
        furniture && overFurniture >= OVER_FURNITURE ? overFurniture : Math.max(overSkyline, Math.min(1, fits)),
      );
      picture.scaleX = picture.scaleY = Math.max(LEAST_PICTURE, size);
    }
    const filled = isEmpty
      ? (offer?.height ?? notice.height)
      : this.list.height - this.list.layoutSettings.paddingBottom - this.passed;
    const left = isEmpty || this.items.length ? height - filled : 0;
    const room = this.hasSky ? left : Math.min(left, 190);
    const skyline = width < TOWN_WIDTH ? undefined : SKYLINES.find(({ least }) => room >= least);
    const scale = skyline ? Math.min(1, width / SKYLINE_WIDTH, (room - SPACE_ABOVE) / skyline.land) : 0;
    const high = scale * (skyline?.height ?? 0);
    Object.assign(horizon, { width: scale * SKYLINE_WIDTH, height: high, alpha: skyline && !furniture ? 1 : 0 });
    const isFurnished = furniture > 0 && this.furnish(left >= (isEmpty ? furniture : this.leastFurniture()));
    horizon.source = (horizon.alpha && skyline?.source) || null;
    const below = furniture ? (isFurnished ? furniture : 0) : Math.max(high, covered);
    (offer ?? notice).verticalCenter = -Math.min(left, below) / 2;
    super.applyBox(width, height);
  }

  private leastFurniture(): number {
    const isLast = this.parent?.getChildAt(this.parent.numChildren - 1) === this;
    return (isLast ? FURNITURE.atFoot : FURNITURE.overButtons) + this.furniture - WHOLE_FURNITURE.light;
  }

  /** Shows the room with its things or without, and tells whether they are there. */
  private furnish(hasPlace: boolean): boolean {
    let page = this.parent;
    while (page && !page.getChildByName(ROOM)) page = page.parent;
    const room = page?.getChildByName(ROOM) as Image | null | undefined;
    if (!room) return false;
    const shown = room.source as string;
    // Its view may have moved into another room since.
    if (!this.furnished || (shown !== this.furnished && shown !== wallsOf(this.furnished))) this.furnished = shown;
    if (this.furnished.includes(WALLS)) return false;
    const source = hasPlace ? this.furnished : wallsOf(this.furnished);
    if (source !== shown) room.source = source;
    return hasPlace;
  }

  protected override measureWidth(): number {
    return 0;
  }

  protected override measureHeight(): number {
    return USUAL_HEIGHT;
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.pager.stop();
  }
}

const look = skin<ListBox>(({ Group, Scroller, List, Column, Image, FrameImage, Sign, Body }, { text }) => (
  <Group>
    <FrameImage part="horizon" horizontalCenter={0} bottom={0} alpha={0} touchEnabled={false} />
    <Scroller part="scroller" {...fill} horizontalPolicy="off">
      <List part="list" gap={10} />
    </Scroller>
    <Column part="notice" left={40} right={40} gap={-14} verticalCenter={0} visible={false} touchThrough>
      <Image part="picture" {...PICTURE} />
      <Sign parts={{ label: 'line' }} text={text('listEmpty')} />
    </Column>
    <Group part="status" height={60} horizontalCenter={0} bottom={4} visible={false}>
      <Image source="FCommon_Toast_png" left={0} right={0} top={6} bottom={6} />
      <Body part="statusLine" textColor={colours.white} left={24} right={24} verticalCenter={0} />
    </Group>
  </Group>
));
