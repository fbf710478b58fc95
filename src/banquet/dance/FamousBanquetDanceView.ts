import type { BanquetDance, GResBanquetDanceMain } from '../../../data/schema/messages.d.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import type { Row } from '../../core/tables/Config.ts';
import { markup, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { countOnce } from '../../engine/display/TouchInput.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { List } from '../../engine/kit/List.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { isWaiting } from '../../net/request.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { PopUpComponent } from '../../ui/panel/PopUpComponent.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { party } from '../party.ts';
import { payAsTold } from '../prices.ts';
import { Combos, isHit, markerAt, REST } from './steps.ts';

const TEXT = { left: 725193, name: 725300, start: 725311, step: 725312, buyTickets: 725314, hireTeacher: 725315 };
const DIGIT_WIDTH = 40;
const WAITED_FOR = [
  ConfigProto.GReqBanquetDance,
  ConfigProto.GReqBanquetDanceMain,
  ConfigProto.GReqBanquetDanceBuyTimes,
] as const;

export enum FamousBanqueDanceState {
  START,
  /** Dancing: the button takes the steps. */
  STEP,
}

/** A marker sweeps over the floor, and each step must fall into the light. */
export class FamousBanquetDanceView extends BasePanel {
  declare bar: PopUpComponent;
  declare list_dance: ListBox<BanquetDance>;
  declare grp_heart: Group;
  declare lbl_time: Label;
  declare img_step_area: Image;
  declare img_dance_area: Image;
  declare grp_dance_step: Group;
  declare img_step_left: Image;
  declare img_step_right: Image;
  declare grp_combo: Group;
  declare btn_dance: ComButton;
  declare check_teaching: CheckBox;
  declare lbl_teaching: Label;

  private state = FamousBanqueDanceState.START;
  private isDancing = false;
  private hasTeacher = false;
  /** What the player has paid for in this window. */
  private entry: { place: number; hasTeacher: boolean } | null = null;
  private hearts = 3;
  private combos = new Combos();
  /** Where the light begins, and how wide it is. */
  private area = { x: 0, width: 0 };
  private startedAt = 0;
  private pressedAt = 0;
  private endTime = 0;
  private stopClock: (() => void) | null = null;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetDanceViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.initView();
    this.hear(Command.FamousBanquetDanceStart, this.gameStart);
    this.hear(Command.FamousBanquetDanceView_Refresh, ({ info }: GResBanquetDanceMain) => {
      this.updateDanceList(info);
      this.previewDanceArea();
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.UpManager.IsClickBackClose = false;
    this.settle(Data.GReqBanquetDanceMain(Data.join_id));
  }

  private initView(): void {
    this.bar.addBackListener(this, this.onBackBtn);
    this.bar.addCloseListener(this, this.onBackBtn);
    this.img_step_left.alpha = this.img_step_right.alpha = 0;
    this.check_teaching.setSelect(false);
    this.check_teaching.addOnClickListener(this, this.teachingClick);
    this.listen(this.btn_dance, TouchEvent.BEGIN, ({ at }) => (this.pressedAt = at));
    this.tap(this.btn_dance, this.onBtnClick, { spring: true });
    this.listen(this.list_dance.list, List.CHANGE, this.previewDanceArea);
    this.updateBtnState(FamousBanqueDanceState.START);
  }

  // ── Which dance ────────────────────────────────────────────────────────────────────────────────────────────────

  /** The choice stays when the list comes anew. */
  updateDanceList(info: readonly BanquetDance[]): void {
    const { list } = this.list_dance;
    const isFirst = list.selectedIndex < 0;
    this.list_dance.items = info.toSorted((a, b) => a.type - b.type);
    if (isFirst) list.selectedIndex = 0;
  }

  private get dance(): BanquetDance | null {
    return this.list_dance.list.selectedItem as BanquetDance | null;
  }

  private get row(): Row<'PartyDance'> | undefined {
    return this.dance ? lumo.Config.PartyDance[this.dance.type] : undefined;
  }

  private get areaWidth(): number {
    const { row } = this;
    const share = (this.hasTeacher ? row?.TeachingLength : row?.SuccessLength) ?? 0;
    return (this.img_step_area.width * share) / 1000;
  }

  previewDanceArea(): void {
    const { row, areaWidth } = this;
    if (this.isDancing || !row) return;
    this.placeArea(this.img_step_area.width / 2, areaWidth);
    this.lbl_teaching.text = row.TeachingGold;
    this.lbl_time.text = text(TEXT.left, row.DacnceTime / 1000);
    this.hearts = row.FailNum;
    this.showHearts(row.FailNum);
  }

  private placeArea(centre: number, width: number): void {
    this.area = { x: centre - width / 2, width };
    Object.assign(this.img_dance_area, this.area);
  }

  private teachingClick(isChosen: boolean): void {
    this.hasTeacher = isChosen;
    this.previewDanceArea();
  }

  // ── What it costs ──────────────────────────────────────────────────────────────────────────────────────────────

  /** Tickets that the player lacks for this dance. */
  getBuyTicketNumber(): number {
    const { dance, row } = this;
    if (!dance || !row || dance.join_times < row.FreeNum) return 0;
    const needed = row.NeedTicket + (dance.join_times - row.FreeNum) * row.AddTicket;
    return Math.max(0, needed - lumo.BagData.GetNum(party('Party_Dance_Need_Item')));
  }

  /** A step that came too late begins no other dance, and what that one costs is known only with the new list. */
  private settle(asked: ReturnType<typeof Data.GReqBanquetDanceMain | typeof Data.GReqBanquetDance>): void {
    this.showButton();
    asked.for(this, { free: () => this.showButton() });
  }

  private onBtnClick(): void {
    if (this.state === FamousBanqueDanceState.STEP) {
      this.checkDanceStep();
      this.generateDanceArea();
      return;
    }
    // The second half of a double tap is no step yet.
    countOnce();
    const { dance } = this;
    if (!dance) return;
    const missing = this.getBuyTicketNumber();
    if (!missing) return this.teachingCheck();
    const gold = missing * party('Party_Dance_Item_Price');
    const mark = markup(lumo.Utils.getRichGold());
    const question = rich(TEXT.buyTickets, mark, gold, missing, text(TEXT.name + dance.type - 1));
    payAsTold(gold, MoneyEvent.BanquetDanceTimes, () =>
      lumo.UpManager.dialog(question, (agreed) => agreed && this.teachingCheck()),
    );
  }

  private teachingCheck(): void {
    if (!this.hasTeacher) return this.buyTimes();
    const gold = this.row?.TeachingGold ?? 0;
    const question = rich(TEXT.hireTeacher, markup(lumo.Utils.getRichGold()), gold);
    payAsTold(gold, MoneyEvent.BanquetDanceTeacher, () =>
      lumo.UpManager.dialog(question, (agreed) => agreed && this.buyTimes()),
    );
  }

  private buyTimes(): void {
    this.entry = { place: this.list_dance.list.selectedIndex, hasTeacher: this.hasTeacher };
    if (this.getBuyTicketNumber() > 0) this.settle(Data.GReqBanquetDanceBuyTimes(this.dance!.type));
    else this.gameStart();
  }

  // ── The dance ──────────────────────────────────────────────────────────────────────────────────────────────────

  private gameStart(): void {
    if (this.isDancing || !this.entry) return;
    // Another dance may have been looked at while the tickets were on their way.
    this.list_dance.list.selectedIndex = this.entry.place;
    this.check_teaching.setSelect((this.hasTeacher = this.entry.hasTeacher));
    const { row } = this;
    if (!row) return;
    this.isDancing = true;
    this.combos = new Combos();
    this.hearts = row.FailNum;
    this.showHearts(row.FailNum);
    this.area.width = this.areaWidth;
    this.generateDanceArea();
    this.startDance(row.Velocity);
    this.endTime = lumo.Utils.getServerTime() + row.DacnceTime / 1000;
    this.showTime();
    this.stopClock ??= this.every(1000, this.onTimer);
    this.updateBtnState(FamousBanqueDanceState.STEP);
  }

  private startDance(sweep: number): void {
    this.startedAt = clock.now();
    const marker = this.grp_dance_step;
    this.tween(marker, { loop: true }).follow(1000, () => (marker.x = markerAt(clock.now() - this.startedAt, sweep)));
  }

  private stopDance(): void {
    Tween.removeTweens(this.grp_dance_step);
    this.grp_dance_step.x = REST;
  }

  /** The light jumps to another place after each step. */
  private generateDanceArea(): void {
    if (!this.isDancing) return;
    const { width } = this.area;
    this.placeArea(lumo.Utils.GetRandomNum(width / 2, this.img_step_area.width - width / 2), width);
  }

  /** What counts is when the finger came down. */
  private checkDanceStep(): void {
    const marker = markerAt(this.pressedAt - this.startedAt, this.row!.Velocity);
    if (isHit(marker, this.area.x, this.area.width)) {
      this.popText(this.combos.hit());
      this.playHitEffect();
      return;
    }
    this.combos.miss();
    this.popText(0);
    this.hearts--;
    this.updateHP();
  }

  private updateHP(): void {
    this.showHearts(this.row?.FailNum ?? 0);
    if (this.hearts <= 0) this.gameOver();
  }

  private showHearts(count: number): void {
    this.grp_heart.removeChildren();
    for (let n = 0; n < count; n++) {
      const heart = new Image(n < this.hearts ? 'FB_Dance_Heart_png' : 'FB_Dance_HeartGray_png');
      this.grp_heart.addChild(Object.assign(heart, { width: 42, height: 42 }));
    }
  }

  private onTimer(): void {
    if (this.showTime() > 0) return;
    this.gameOver();
  }

  private showTime(): number {
    const seconds = Math.max(0, Math.ceil(this.endTime - lumo.Utils.getServerTime()));
    this.lbl_time.text = text(TEXT.left, seconds);
    return seconds;
  }

  private gameOver(): void {
    if (!this.isDancing || !this.dance) return;
    this.isDancing = false;
    this.settle(Data.GReqBanquetDance(Data.join_id, this.dance.type, this.combos.count(), this.hasTeacher));
    this.resetGame();
  }

  private resetGame(): void {
    this.removeTimer();
    this.stopDance();
    this.updateBtnState(FamousBanqueDanceState.START);
    this.combos = new Combos();
    this.previewDanceArea();
  }

  private removeTimer(): void {
    this.stopClock?.();
    this.stopClock = null;
  }

  /** While the music plays, neither dance nor teacher can be changed. */
  private updateBtnState(state: FamousBanqueDanceState): void {
    const isDancing = state === FamousBanqueDanceState.STEP;
    this.state = state;
    this.showButton();
    this.check_teaching.setEnable(!isDancing);
    this.list_dance.touchChildren = !isDancing;
    this.list_dance.alpha = isDancing ? 0.55 : 1;
  }

  private showButton(): void {
    const isDancing = this.state === FamousBanqueDanceState.STEP;
    this.btn_dance.text = text(isDancing ? TEXT.step : TEXT.start);
    this.btn_dance.enabled = isDancing || !WAITED_FOR.some((id) => isWaiting(id));
  }

  private onBackBtn(): void {
    if (this.state !== FamousBanqueDanceState.STEP) lumo.UpManager.close();
  }

  // ── What is seen of a step ─────────────────────────────────────────────────────────────────────────────────────

  /** The combo, or the mark of a miss. A new one takes the place of the last. */
  private popText(combo: number): void {
    const group = this.grp_combo;
    Tween.removeTweens(group);
    group.removeChildren();
    const keys = combo
      ? [...[...String(combo)].map((digit) => `FB_Dance_Number_${digit}_png`), 'FB_Dance_Combo_png']
      : ['FB_Dance_Miss_png'];
    for (const key of keys) group.addChild(new Image(key)).x = DIGIT_WIDTH * (group.numChildren - 1);
    const last = group.children.at(-1)!;
    group.width = last.x + last.width;
    group.alpha = 1;
    this.tween(group)
      .to({ alpha: 0 }, 1000)
      .call(() => group.removeChildren());
  }

  private playHitEffect(): void {
    for (const flash of [this.img_step_left, this.img_step_right]) {
      Tween.removeTweens(flash);
      Object.assign(flash, { scaleX: 1, scaleY: 1, alpha: 1 });
      this.tween(flash).to({ scaleX: 2, scaleY: 2, alpha: 0 }, 250);
    }
  }
}
