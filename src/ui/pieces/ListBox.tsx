import { pageOf } from '../../core/pageOf.ts';
import type { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { isAsking } from '../../net/request.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import { colours, fill } from '../skins/look.ts';
import { AskAgain } from './AskAgain.tsx';
import { FrameImage } from './FrameImage.ts';
import { ROOM, TO_FRAME } from './frames.tsx';
import { skylineFor } from './Ground.ts';
import { PagedList } from './PagedList.ts';
import type { Room } from './Room.ts';

/** How far the counter of a page's buttons reaches over the list, and what the sign of an empty one keeps clear of it. */
const COUNTER = { shadow: 12, clear: 20 };
/** What a light room's things need below the last row, over the page's buttons and where the list reaches to its foot. */
const FURNITURE = { overButtons: 150, atFoot: 250 };
/** How high they stand, which an empty list keeps clear of. */
const WHOLE_FURNITURE = { light: 280, dark: 330, trading: 244 };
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
 * A list as it stands in a page: over the far town or in a room, above the counter with the page's buttons, and with a cat
 * that says so when it is empty. Until it is given items it shows nothing: a list that waits for its answer is not empty.
 */
export class ListBox<T = unknown> extends PagedList<T> {
  /** Fills the page below a short list, or an empty one's line. */
  declare horizon: Image;
  /** Picture and line of the empty list. */
  declare notice: Group;
  declare picture: Image;
  declare line: Label;

  /** False on a blue ground, and where the page's own words stand above the skyline. */
  hasSky = true;

  /** False where the room has a frame of its own, above which a long list ends. */
  goesBelow = true;

  private counter: FrameImage | undefined;
  private furniture = 0;
  /** It is fetched only for a list that is empty. */
  private scene: ImageSource = 'FCat_Box_png';
  /** Stands in the empty list when nothing of it has come. */
  offer: AskAgain | undefined;
  private askPage: (() => void) | null = null;

  protected override usualSkin(): AnySkin {
    return look;
  }

  /**
   * The page looks into a room, a light one, a dark one or the trading floor, and needs no skyline. Where the list
   * reaches down to what stands in the room, only the room's walls are seen.
   */
  set inRoom(light: keyof typeof WHOLE_FURNITURE) {
    this.furniture = WHOLE_FURNITURE[light];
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

  protected override commitProperties(): void {
    super.commitProperties();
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
    this.reach(later.length ? 0 : (frame?.below ?? 0));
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
    const said = offer ? offer.height * offer.scaleY : notice.height;
    const filled = isEmpty ? said : this.filled;
    const left = isEmpty || this.items.length ? height - filled : 0;
    const room = this.hasSky ? left : Math.min(left, 190);
    const { source, ...town } = skylineFor(width, room);
    Object.assign(horizon, { ...town, alpha: source && !furniture ? 1 : 0 });
    const isFurnished = furniture > 0 && this.furnish(left >= (isEmpty ? furniture : this.leastFurniture()));
    horizon.source = horizon.alpha ? source : null;
    const below = furniture ? (isFurnished ? furniture : 0) : Math.max(town.height, covered);
    (offer ?? notice).verticalCenter = -Math.min(left, below) / 2;
    super.applyBox(width, height);
  }

  private leastFurniture(): number {
    const isLast = this.parent?.getChildAt(this.parent.numChildren - 1) === this;
    return (isLast ? FURNITURE.atFoot : FURNITURE.overButtons) + this.furniture - WHOLE_FURNITURE.light;
  }

  private furnish(hasPlace: boolean): boolean {
    let page = this.parent;
    while (page && !page.getChildByName(ROOM)) page = page.parent;
    return (page?.getChildByName(ROOM) as Room | null | undefined)?.furnish(hasPlace) ?? false;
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
