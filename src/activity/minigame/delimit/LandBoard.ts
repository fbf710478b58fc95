import type {
  DelimitPoint,
  DelimitPrize,
  GResActivityDelimitOtherDrawLine,
} from '../../../../data/schema/messages.d.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { Shape } from '../../../engine/kit/Shape.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { isWaiting } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { MatchView } from '../match/MatchView.ts';
import { COLUMNS, cutOf, divides, type LandPoint, ROWS } from './land.ts';

/** How far a finger's stroke has come. */
export enum CutCakeState_Enum {
  Error = 0,
  Begin = 1,
  Cutting = 2,
  End = 3,
}

const TEXT = { letGoOutside: 718676, badLine: 718679 };
/** A golden rope: its dark edge, the gold, and the light on it. */
const ROPE = [
  { width: 17, colour: 0x6b3a08 },
  { width: 11, colour: 0xffcf2e },
  { width: 3.5, colour: 0xfff8c8 },
];
/** From the corner of the touch area to that of the land. */
const MARGIN = { x: 85, y: 67 };
const ITEM_MIDDLE = { x: 58, y: 57 };

/** The land itself: a stroke of the finger becomes a cut from border to border. */
export abstract class LandBoard extends MatchView {
  /** Takes the strokes; the land lies in its middle. */
  declare group_cake: Group;
  declare group_draw: Group;
  declare img_cake: Image;
  declare group_cake_items: Group;
  declare reDelimit_btn: ComButton;
  declare sure_btn: ComButton;

  private cakeState = CutCakeState_Enum.Error;
  private start: LandPoint = { x: 0, y: 0 };
  /** Whether a cut was sent, and neither taken back nor refused. */
  protected is_ok = false;
  private begin_x = 0;
  private begin_y = 0;
  private end_x = 0;
  private end_y = 0;
  /** The last line that was sent. */
  private sent: ReturnType<typeof lumo.DelimitLandData.GReqActivityDelimitDrawLine> | null = null;
  /** The board has dealt with this touch, which the whole screen hears of next. */
  private is_begin_check = false;
  private is_end_check = false;
  private cellWidth = 0;
  private cellHeight = 0;
  private readonly preview = new Shape();
  private readonly cutLine = new Shape();

  protected abstract prizes(): readonly DelimitPrize[];
  /** Whether a player of the own team has that seat. */
  protected abstract is_my_team(seat: number): boolean;
  protected abstract readonly step: number;

  protected setUpBoard(): void {
    this.cellWidth = this.group_draw.width / COLUMNS;
    this.cellHeight = this.group_draw.height / ROWS;
    this.preview.touchEnabled = this.cutLine.touchEnabled = false;
    this.group_cake.name = 'group_cake';
    this.group_cake.addChild(this.preview);
    this.group_draw.addChild(this.cutLine);
    this.listen(this.group_cake, TouchEvent.BEGIN, this.onTouchCakeBegin);
    this.listen(this.group_cake, TouchEvent.MOVE, this.onTouchCakeMove);
    this.listen(this.group_cake, TouchEvent.END, this.onTouchCakeEnd);
    this.listen(this, TouchEvent.BEGIN, this.onTouchBegin);
    this.listen(this, TouchEvent.END, this.onTouchEnd);
    // A finger that is lifted beside the whole panel is heard of only here.
    this.listen(this, TouchEvent.RELEASE_OUTSIDE, this.onTouchEnd);
    this.tap(this.reDelimit_btn, this.onReDelimitClick);
    this.tap(this.sure_btn, this.onSureClick);
  }

  lockDecodeLock(lock: boolean): void {
    this.is_my_turn = !lock;
    this.reDelimit_btn.visible = this.sure_btn.visible = !lock;
    if (lock) this.clearPreview();
  }

  // ── Strokes ────────────────────────────────────────────────────────────────────────────────────────────────────

  private onTouchCakeBegin(event: TouchEvent): void {
    if (!this.is_my_turn) return;
    this.touchBeginCheck(event);
    if (this.cakeState !== CutCakeState_Enum.Begin) return;
    this.start = this.placeOf(event);
    this.is_begin_check = true;
  }

  private onTouchCakeMove(event: TouchEvent): void {
    if (!this.is_my_turn || this.is_ok || this.cakeState === CutCakeState_Enum.Error) return;
    if (this.cakeState === CutCakeState_Enum.End) return;
    this.cakeState = CutCakeState_Enum.Cutting;
    const to = this.placeOf(event);
    this.drawLine(this.preview, this.start, to);
  }

  private onTouchCakeEnd(event: TouchEvent): void {
    if (!this.is_my_turn) return;
    this.is_end_check = true;
    if (this.touchEndCheck(event) && !this.is_ok) this.cutAlong(this.start, this.placeOf(event));
  }

  private onTouchBegin(event: TouchEvent): void {
    if (!this.is_my_turn) return;
    if (this.is_begin_check) this.is_begin_check = false;
    else this.touchBeginCheck(event);
  }

  private onTouchEnd(event: TouchEvent): void {
    if (!this.is_my_turn) return;
    if (this.is_end_check) this.is_begin_check = this.is_end_check = false;
    else this.touchEndCheck(event);
  }

  private isOnBoard({ target, type }: TouchEvent): boolean {
    return target === this.group_cake && type !== TouchEvent.RELEASE_OUTSIDE;
  }

  private touchBeginCheck(event: TouchEvent): void {
    if (this.is_ok) return;
    this.cakeState = this.isOnBoard(event) ? CutCakeState_Enum.Begin : CutCakeState_Enum.Error;
    if (this.cakeState === CutCakeState_Enum.Error) this.clearPreview();
  }

  /** Whether the stroke may become a cut. */
  private touchEndCheck(event: TouchEvent): boolean {
    const wasCutting = this.cakeState === CutCakeState_Enum.Cutting;
    const isCut = wasCutting && this.isOnBoard(event);
    this.cakeState = isCut ? CutCakeState_Enum.End : CutCakeState_Enum.Error;
    if (wasCutting && !isCut) {
      this.clearPreview();
      lumo.MessageTip.AddMessageInfo(text(TEXT.letGoOutside));
    }
    return isCut;
  }

  private placeOf({ stageX, stageY }: TouchEvent): LandPoint {
    const { x, y } = this.group_cake.globalToLocal(stageX, stageY);
    return { x, y };
  }

  private cutAlong(start: LandPoint, end: LandPoint): void {
    this.clearPreview();
    const inCells = ({ x, y }: LandPoint): LandPoint => ({
      x: (x - MARGIN.x) / this.cellWidth,
      y: (y - MARGIN.y) / this.cellHeight,
    });
    const cut = cutOf(inCells(start), inCells(end));
    if (!divides(cut)) return this.refuseCut();
    const [a, b] = cut;
    [this.begin_x, this.begin_y, this.end_x, this.end_y] = [a.x, a.y, b.x, b.y];
    this.updateOtherPlayerDelimitLandLine(a.x, a.y, b.x, b.y);
    this.is_ok = true;
    const { DelimitLandData } = lumo;
    this.sent = DelimitLandData.GReqActivityDelimitDrawLine(this.begin_x, this.begin_y, this.end_x, this.end_y);
    this.sent.for(this, { failed: () => this.is_my_turn && this.onReDelimitClick() });
  }

  private refuseCut(): void {
    this.onReDelimitClick();
    lumo.MessageTip.AddMessageInfo(text(TEXT.badLine));
  }

  protected onCutAnswer(result: number): void {
    // The turn may have ended before the answer, or another line be on show.
    const isOnShow = this.is_my_turn && !isWaiting(ConfigProto.GReqActivityDelimitDrawLine);
    if (result !== 0 && isOnShow) this.refuseCut();
  }

  onReDelimitClick(): void {
    this.is_ok = false;
    this.cakeState = CutCakeState_Enum.Begin;
    this.clearCut();
  }

  onSureClick(): void {
    if (!this.is_ok) return lumo.MessageTip.AddMessageInfo(text('delimit.noLine'));
    // Until it has the answer, the server may know only the line before.
    this.sent?.for({}, ({ result }) => result === 0 && lumo.DelimitLandData.GReqActivityDelimitConfirm());
  }

  // ── What lies on the land ──────────────────────────────────────────────────────────────────────────────────────

  private drawLine(shape: Shape, from: LandPoint, to: LandPoint): void {
    shape.clear();
    for (const { width, colour } of ROPE) shape.moveTo(from.x, from.y).lineTo(to.x, to.y).stroke(width, colour);
  }

  protected clearPreview(): void {
    this.preview.clear();
  }

  protected clearCut(): void {
    this.cutLine.clear();
  }

  /** The cut from one point of the grid to another, whoever makes it. */
  updateOtherPlayerDelimitLandLine(ax: number, ay: number, bx: number, by: number): void {
    const place = (x: number, y: number): LandPoint => ({ x: x * this.cellWidth, y: y * this.cellHeight });
    this.drawLine(this.cutLine, place(ax, ay), place(bx, by));
  }

  protected showCut(a: DelimitPoint | null, b: DelimitPoint | null): void {
    if (a && b) this.updateOtherPlayerDelimitLandLine(a.x, a.y, b.x, b.y);
  }

  protected onOtherDrawLine({ draw_seat, cut_a, cut_b }: GResActivityDelimitOtherDrawLine): void {
    if (this.is_my_team(draw_seat) && this.step > 0) this.showCut(cut_a, cut_b);
  }

  generateMap(): void {
    this.group_cake_items.removeChildren();
    for (const prize of this.prizes()) {
      const item = this.group_cake_items.addChild(new lumo.DelimitLandItem(prize));
      item.x = (prize.point?.x ?? 0) * this.cellWidth - ITEM_MIDDLE.x;
      item.y = (prize.point?.y ?? 0) * this.cellHeight - ITEM_MIDDLE.y;
    }
  }
}
