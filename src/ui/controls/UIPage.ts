import { Group } from '../../engine/display/Group.ts';
import { holdFinger } from '../../engine/display/holdFinger.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { clock } from '../../engine/time/Clock.ts';
import { CComponent, CComponent2 } from '../panel/CComponent.ts';

/** Base of the pages. Each stands for many: whenever it comes to stand for another one, it is told which. */
export class UIPageDelegate extends CComponent2 {
  /** Stands for a page of the present data. */
  isUse = false;

  /** Where the owner gave a number of pages there is no entry of its own: the page picks its part of all data. */
  dataChanged(_data: unknown, _index: number, _all: unknown): void {}
}

/** A move of the pages by themselves. Speeds in pixels a second. */
interface Move {
  speed: number;
  acceleration: number;
  from: number;
  to: number;
  /** Where a quick move stops speeding up, and brakes. */
  centre: number;
  quick: boolean;
  at: number;
}

/**
 * Pages of equal width, one of them shown. A finger drags or flicks them sideways, buttons call `switchPage`. Three page
 * views at most stand for all pages.
 */
export class UIPage extends Scroller {
  static readonly DIRECTION_LEFT = 1;
  static readonly DIRECTION_RIGHT = 2;
  /** Start of a snap. */
  static readonly SPEED_SLOW = 2000;
  /** Start of a page change by flick or button, and what it reaches half-way. */
  static readonly SPEED_QUICK = 2500;
  static readonly SPEED_MAX = 3500;
  static readonly SPEED_MIN = 5;
  /** Whoever lets go faster than this flicks. */
  static readonly SPEED_AJUDGE = 500;
  /** Past the first and last page, the way between two steps of resistance. */
  static readonly FORCE_INCR_LIMIT = 60;
  /** So far a finger goes before it is decided what it wants. */
  private static readonly THRESHOLD = 20;

  /** Without, only code turns the pages. */
  scrollEnable = true;
  /** Set before the data. */
  pageRender: (new () => UIPageDelegate) | null = null;
  /** Writing it only changes the number; nothing moves. */
  nowPage = -1;

  private pages = 0;
  private previousPage = -1;
  private pageData: unknown = null;
  /** The owner gave a number of pages, not a list with an entry for each. */
  private limited = false;
  private pageViews: UIPageDelegate[] = [];
  private shownView: UIPageDelegate | null = null;
  private row: CComponent | null = null;
  private changed: { callback: (page: number) => unknown; receiver: unknown } | null = null;

  private undecided: { id: number; x: number; y: number; at: number } | null = null;
  private drag: { from: number; x: number; at: number; speed: number; letGo: () => void } | null = null;
  private move: Move | null = null;

  constructor() {
    super();
    this.horizontalPolicy = 'off';
    this.on(TouchEvent.BEGIN, this.onPageTouch, this);
    this.on(TouchEvent.MOVE, this.onPageMove, this);
    // Something inside or around the pages has taken the finger.
    this.on(TouchEvent.CANCEL, this.forgetTouch, this);
    this.on(TouchEvent.END, this.forgetTouch, this);
    this.on(TouchEvent.RELEASE_OUTSIDE, this.forgetTouch, this);
  }

  get currentPageView(): UIPageDelegate | null {
    return this.shownView;
  }

  get isLastPage(): boolean {
    return this.nowPage === this.pages - 1;
  }

  get pageNum(): number {
    return this.pages;
  }

  addChangeListener(callback: (page: number) => unknown, receiver?: unknown): void {
    this.changed = { callback, receiver };
  }

  // ── Pages ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** With `clear` the page views are made anew; whoever changes the number of pages wants that. */
  setDataPrivider(data: unknown, startPage = 0, pageCount = 0, clear = false): void {
    if (clear) {
      for (const view of this.pageViews) view.removeFromParent();
      this.pageViews = [];
    }
    this.pageData = data;
    this.limited = Boolean(pageCount);
    this.pages = pageCount || (data as readonly unknown[] | null)?.length || 0;
    const goesOn = this.goesOn(startPage);
    if (!goesOn) {
      this.previousPage = -1;
      this.nowPage = startPage;
    }
    while (this.pageViews.length < Math.min(this.pages, 3)) this.pageViews.push(new this.pageRender!());
    for (const view of this.pageViews) view.isUse = false;
    this.showPages();
    if (goesOn) return;
    this.stopMoving();
    this.rowX = this.pageX;
  }

  /** New data do not take the pages from the finger, nor end a turn: the owner names the page before until it is over. */
  private goesOn(page: number): boolean {
    if (this.nowPage >= this.pages) return false;
    return this.drag ? page === this.nowPage : !!this.move && [this.previousPage, this.nowPage].includes(page);
  }

  /** Where the row stands when the present page is shown. */
  private get pageX(): number {
    return -this.nowPage * this.width;
  }

  private get rowX(): number {
    return this.row?.x ?? 0;
  }

  private set rowX(x: number) {
    this.pageRow().x = x;
  }

  private pageRow(): CComponent {
    if (!this.row) {
      const content = new Group();
      content.touchThrough = true;
      this.row = content.addChild(new CComponent());
      this.row.touchThrough = true;
      this.viewport = content;
    }
    return this.row;
  }

  /** The shown page and its neighbours get views; those that stand there already are left alone. */
  private showPages(): void {
    const around = [this.nowPage, this.nowPage - 1, this.nowPage + 1].filter((page) => page >= 0 && page < this.pages);
    const at = (page: number) => this.pageViews.find((view) => view.isUse && view.x === page * this.width);
    const kept = around.map(at);
    for (const [i, page] of around.entries()) {
      if (kept[i]) continue;
      const free = this.pageViews.find((view) => !view.isUse) ?? this.pageViews.find((view) => !kept.includes(view));
      if (!free) continue;
      kept[i] = free;
      this.showPage(free, page);
    }
    this.shownView = at(this.nowPage) ?? null;
  }

  private showPage(view: UIPageDelegate, page: number): void {
    const row = this.pageRow();
    view.isUse = true;
    if (!view.parent) row.addChild(view);
    view.x = page * this.width;
    for (const holder of [row, row.parent!]) {
      holder.width = view.width;
      holder.height = view.height;
    }
    const entry = this.limited ? null : (this.pageData as readonly unknown[])[page];
    view.dataChanged(entry, page, this.pageData);
  }

  switchPage(page: number): void {
    if (!this.move && page !== this.nowPage) this.changePage(page - this.nowPage, true);
  }

  // ── Fingers ────────────────────────────────────────────────────────────────────────────────────────────────────

  private onPageTouch(event: TouchEvent): void {
    if (!this.scrollEnable || this.drag) return;
    event.stopPropagation();
    this.undecided = { id: event.touchId, at: event.at, ...this.globalToLocal(event.stageX, event.stageY) };
  }

  private forgetTouch(event: TouchEvent): void {
    if (event.touchId === this.undecided?.id) this.undecided = null;
  }

  private onPageMove(event: TouchEvent): void {
    const start = this.undecided;
    if (!start || event.touchId !== start.id) return;
    event.stopPropagation();
    if (this.move) return;
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    if (Math.abs(x - start.x) > UIPage.THRESHOLD) this.startDrag(event, x, start);
    // What goes up or down is for a list inside the page.
    else if (Math.abs(y - start.y) > UIPage.THRESHOLD) this.undecided = null;
  }

  private startDrag(event: TouchEvent, x: number, start: { x: number; at: number }): void {
    const letGo = holdFinger(
      event,
      this.stage!,
      ({ stageX, stageY, at }) => this.dragTo(this.globalToLocal(stageX, stageY).x, at),
      () => this.release(),
    );
    // A busy page may hear of a whole flick as one move. One that went no farther would have no speed yet.
    const way = x - start.x;
    const speed = Math.abs(way) > 2 * UIPage.THRESHOLD ? (way / Math.max(1, event.at - start.at)) * 1000 : 0;
    this.drag = { from: this.rowX, x, at: event.at, speed, letGo };
  }

  private dragTo(x: number, at: number): void {
    const drag = this.drag!;
    const passed = at - drag.at;
    // Two moves at the same moment have no speed; the next one brings the way of both.
    if (passed < 1) return;
    let way = x - drag.x;
    drag.speed = (way / passed) * 1000;
    if ((this.rowX >= 0 && way > 0) || (this.isLastPage && this.rowX <= this.pageX && way < 0)) {
      way /= Math.max(1, Math.ceil(Math.abs(drag.from - this.rowX - way) / UIPage.FORCE_INCR_LIMIT));
    }
    this.rowX += way;
    drag.x = x;
    drag.at = at;
  }

  private release(): void {
    const { speed } = this.drag!;
    this.drag = null;
    if (Math.abs(speed) > UIPage.SPEED_AJUDGE) {
      this.changePage(speed < 0 ? 1 : -1, true);
      return;
    }
    const offset = this.rowX - this.pageX;
    this.changePage(Math.abs(offset) < this.width / 2 ? 0 : offset < 0 ? 1 : -1, false);
  }

  // ── Moving by itself ───────────────────────────────────────────────────────────────────────────────────────────

  private changePage(by: number, quick: boolean): void {
    this.previousPage = this.nowPage;
    this.nowPage = Math.max(0, Math.min(this.pages - 1, this.nowPage + by));
    const [from, to] = [this.rowX, this.pageX];
    if (from === to) {
      this.arrive();
      return;
    }
    const flies = quick && this.nowPage !== this.previousPage;
    const way = Math.abs(to - from);
    const sign = Math.sign(to - from);
    const { SPEED_SLOW, SPEED_QUICK, SPEED_MAX } = UIPage;
    this.move = {
      speed: sign * (flies ? SPEED_QUICK : SPEED_SLOW),
      acceleration: sign * (flies ? (SPEED_MAX ** 2 - SPEED_QUICK ** 2) / way : -(SPEED_SLOW ** 2) / (2 * way)),
      from,
      to,
      centre: (from + to) / 2,
      quick: flies,
      at: clock.now(),
    };
    clock.addFrame(this.moveOn, this);
  }

  private moveOn(): void {
    const move = this.move!;
    const seconds = (clock.now() - move.at) / 1000;
    const sign = Math.sign(move.to - move.from);
    const speed = sign * Math.max(UIPage.SPEED_MIN, sign * (move.speed + move.acceleration * seconds));
    const x = move.from + ((move.speed + speed) * seconds) / 2;
    if (sign * (move.to - x) <= 0) {
      this.rowX = move.to;
      this.arrive();
      return;
    }
    if (move.quick && sign * (x - move.centre) >= 0) {
      move.quick = false;
      move.acceleration = -(speed ** 2) / (2 * (move.to - x));
    }
    this.rowX = x;
    Object.assign(move, { speed, from: x, at: clock.now() });
  }

  private arrive(): void {
    this.stopMoving();
    if (this.nowPage === this.previousPage) return;
    this.showPages();
    this.changed?.callback.call(this.changed.receiver, this.nowPage);
  }

  private stopMoving(): void {
    this.move = null;
    clock.removeFrame(this.moveOn, this);
  }

  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.stopMoving();
    this.drag?.letGo();
    this.drag = null;
    this.undecided = null;
    this.pageData = null;
    this.changed = null;
    this.pageRender = null;
    this.viewport = null;
    this.row = null;
    this.pageViews = [];
    this.shownView = null;
  }
}
