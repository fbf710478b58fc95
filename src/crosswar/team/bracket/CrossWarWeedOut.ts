import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { UIPage } from '../../../ui/controls/UIPage.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarData } from '../CrossWarData.ts';
import { showArrows } from '../pages.ts';
import { TIE_BOUTS, ProgressState, toServer } from '../stages.ts';
import type { BracketTree } from './BracketTree.ts';
import { CrossWarContent } from './CrossWarContent.ts';

const { WeedOut_8, WeedOut_2 } = ProgressState;
const TEXT = { firstRound: 714821, over: 714902 };

/** Pages count from the quarter-finals. */
const typeOf = (page: number): number => toServer(WeedOut_8 + page);
const lastPage = (): number => Math.max(0, Math.min(CrossWarData.titleState, WeedOut_2) - WeedOut_8);

/** The knock-out: the whole tree above, and below it a page of ties for each round that has been reached. */
export class CrossWarWeedOut extends BasePanel {
  declare tree: BracketTree;
  declare pageview: UIPage;
  declare btn_left: Image;
  declare btn_right: Image;
  declare label_title: Label;
  declare label_des: Label;
  declare notice: Label;

  /** 0 until the first ties have come. */
  pageNum = 0;
  currentPage = 0;
  /** The last page there was at the last look; none after a visit to another tab. */
  private knownLast: number | null = null;
  /** Rounds that the tree still lacks. */
  private lacking: number[] = [];
  private ticks = 0;
  /** Ends the countdown, or the wait for the last look after it. */
  private stopTimer: (() => void) | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarWeedOutSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.pageview.pageRender = CrossWarContent;
    this.pageview.verticalPolicy = 'off';
    this.pageview.scrollEnable = false;
    this.pageview.addChangeListener(this.onPageChange, this);
    this.tap(this.btn_left, this.clickLeft, { spring: true });
    this.tap(this.btn_right, this.clickRight, { spring: true });
    this.initView();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarWeedOutMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.WEED_OUT_REFRESH, lumo.CrossWarCommand.SEND_WEEDOUT_TIMER_STOP];
  }

  override handleNotification({ name }: { name: string }): void {
    if (name === lumo.CrossWarCommand.WEED_OUT_REFRESH) this.onrefresh();
    else this.clearTimer();
  }

  override onrefresh(): void {
    this.initView();
    this.updateData();
  }

  override onGotoOther(): void {
    this.clearTimer();
    this.knownLast = null;
  }

  private initView(): void {
    const last = lastPage();
    // Who comes back from a bout finds its round as he left it.
    if (last === this.knownLast) return this.onPageChange(this.currentPage);
    this.knownLast = last;
    // The tree shows the earlier rounds too.
    this.lacking = Array.from({ length: last + 1 }, (_, page) => page);
    this.turnTo(last);
    this.fetch(0);
  }

  onPageChange(page: number): void {
    this.turnTo(page);
    this.fetch(page);
  }

  private turnTo(page: number): void {
    this.currentPage = page;
    this.clearTimer();
    if (CrossWarData.titleState === WeedOut_8 + page) this.startTime();
    else this.label_des.text = text(TEXT.over);
    this.updatePageState();
    this.label_title.text = text(TEXT.firstRound + page);
  }

  /** One round after the other, for a window knows only of its newest question that it has failed. */
  private fetch(page: number): void {
    const shows = (): void => {
      this.updateData();
      this.lacking = this.lacking.filter((one) => one !== page);
    };
    const answered = (): void => {
      if (this.lacking.length) this.fetch(this.lacking[0]);
    };
    lumo.CrossWarModule.reqKnockOutRecord(typeOf(page)).for(this, { shows, answered });
  }

  updateData(): void {
    this.initData();
    this.updatePageState();
  }

  private initData(): void {
    const stored = [...CrossWarData.weeOutInfo.values()].flat();
    const count = CrossWarData.titleState < WeedOut_8 ? 0 : lastPage() + 1;
    const pages = Array.from({ length: count }, (_, page) => stored.filter(({ type }) => type === typeOf(page)));
    this.tree.show(pages, this.currentPage);
    this.notice.visible = CrossWarData.weeOutInfo.has(typeOf(this.currentPage)) && !pages[this.currentPage]?.length;
    this.pageview.visible = count > 0;
    // Pages are made anew only with a new round: a look every few seconds must not take a row from under the finger.
    if (count) this.pageview.setDataPrivider(pages, this.currentPage, count, count !== this.pageNum);
    this.pageNum = count;
  }

  private updatePageState(): void {
    showArrows(this);
  }

  private clickLeft(): void {
    this.turnBy(-1);
  }

  private clickRight(): void {
    this.turnBy(1);
  }

  private turnBy(step: number): void {
    this.pageview.switchPage(this.pageview.nowPage + step);
    this.currentPage = this.pageview.nowPage;
    this.updatePageState();
  }

  // ── The running round ──────────────────────────────────────────────────────────────────────────────────────────

  private startTime(): void {
    this.clearTimer();
    this.stopTimer = this.every(1000, this.updateTime);
    this.updateTime();
  }

  private updateTime(): void {
    const left = Math.ceil(CrossWarData.getNextTime() - lumo.Utils.getServerTimeMill() / 1000);
    this.ticks++;
    if (CrossWarData.getTitleChapter() >= TIE_BOUTS || left < 0) {
      this.label_des.text = text(TEXT.over);
      this.clearTimer();
      this.stopTimer = this.after(CrossWarData.REFRESH_INVAL * 1000, () => this.fetch(this.currentPage));
      return;
    }
    if (this.ticks >= CrossWarData.REFRESH_INVAL) {
      this.ticks = 0;
      this.fetch(this.currentPage);
    }
    this.label_des.text = CrossWarData.getBoutCaption('').trimStart() + lumo.Utils.formatTime(left);
  }

  clearTimer(): void {
    this.stopTimer?.();
    this.stopTimer = null;
  }
}
