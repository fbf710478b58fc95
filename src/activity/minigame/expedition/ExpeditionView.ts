/*
 * Runs the board's page: it draws cells, marker, chests and dice count from the shared
 * ExpeditionModel and turns taps into requests. A tap on the die sends a roll; the resulting move
 * comes in as RollExpeditionView, the marker walks it, and arrive then settles the find or offers
 * the choice among three chests. Other changes come as RefreshExpeditionView with flags for the
 * parts to redraw. While isMoving is set, redraws that would disturb the walk are put off or cut
 * down. One timer serves all countdowns and stops when none is left.
 */
import type { EImageSprite } from '../../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { Ease } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ChooseBoxView } from './ChooseBoxView.ts';
import type { ExpeditionItem } from './ExpeditionItem.ts';
import { chestPicture, ExpeditionItemType as Kind, isChest } from './ExpeditionItemType.ts';
import { type BoardChange, type Chest, ExpeditionModel, isPending, type Move, secondsLeft } from './ExpeditionModel.ts';
import type { ExpeditionRewardItem } from './ExpeditionRewardItem.ts';

const TEXT = { tip: 724811, dice: 724812, daily: 724815, active: 724816, online: 724817, noDice: 724818 };
/**
 * Must agree with the model's own limit, which adds a pending chest as the third when two are
 * kept.
 */
const PLACES = 2;
/**
 * Each cell on the path costs 200 of movement and 80 of rest. The path includes the starting cell,
 * so a throw of 4 has five legs and takes 1400.
 */
const [STEP, REST] = [200, 80];
const HOP = { height: 20, scale: 1.5, time: 80 };
const [MOST_FLIGHT, PULSE] = [300, 100];

/** The board of 26 cells: throw, move, and keep two chests at the most. */
export class ExpeditionView extends BasePanel {
  declare grp_cells: Group;
  declare box1: ExpeditionRewardItem;
  declare box2: ExpeditionRewardItem;
  declare img_dice: Image;
  declare btn_throw: Image;
  declare img_help: Image;
  declare grp_help: Group;
  declare label_help: Rich;
  declare label_tip: Label;
  declare label_dice: Label;
  declare label_actTime: Label;
  declare img_box: Image;

  /** From the tap on the die until the marker rests. */
  isMoving = false;
  private readonly marker = new Image('Expedition_Select_png');
  private chooser: ChooseBoxView | null = null;
  /**
   * Made at the first landing of a chest and used again for later ones.
   */
  private light: EImageSprite | null = null;
  /** The record that is on its way says whether there are any. */
  private looksForDice = false;
  /**
   * Null while no countdown runs.
   */
  private stopTimer: (() => void) | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Expedition/ExpeditionSkin');
  }

  private get cells(): ExpeditionItem[] {
    // The marker is a child of the same group, so the list is cut at 26; an index in it is a board
    // location from 0 to 25.
    return this.grp_cells.children.slice(0, ExpeditionModel.ExpedtionLimit) as ExpeditionItem[];
  }

  private get chests(): Chest[] {
    // Read anew on each use, because the model puts a new array in place when a chest is taken.
    return ExpeditionModel.ExpeditionData?.chests ?? [];
  }

  override onCreate(): void {
    super.onCreate();
    // The throw's celebration finds its frames there.
    this.addSprite(ImageEffectType.Eff_Touzi, this).visible = false;
    this.label_tip.text = text(TEXT.tip);
    this.showDates();
    for (const way of [this.img_dice, this.btn_throw]) this.tap(way, this.throwDie, { spring: true });
    this.tap(this.img_help, () => (this.grp_help.visible = true), { spring: true });
    this.listen(lumo.ApplicationMediator.app().popUpLevel, TouchEvent.BEGIN, () => (this.grp_help.visible = false));
    this.marker.touchEnabled = false;
    // Added after the cells, so that they stay the first 26 children and the marker is drawn above
    // them.
    this.grp_cells.addChild(this.marker);
    // A throw whose end nobody sees leaves nothing held.
    this.atEnd(() => ExpeditionModel.freeCoins());
    // Draws what the model already holds, perhaps nothing, before a fresh record is asked for.
    this.initBoard();
    this.askDetails();
  }

  private askDetails() {
    return lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.Expedition]);
  }

  private showDates(): void {
    const record = lumo.LanternAndLoverData.festivalData[ActivityTyps.Expedition];
    if (!record) return;
    const dates = lumo.Utils.dateSpan('MM.dd hh:mm', record.start_time, record.end_time);
    this.label_actTime.text = dates.join('   ~   ');
  }

  /** Until its record has come, the board lies empty and the die does nothing. */
  private initBoard(): void {
    this.marker.visible = ExpeditionModel.ExpeditionData !== null;
    this.placeMarker();
    this.updataDiceNum();
    this.updataEvents();
    this.updataBox();
  }

  private placeMarker(): void {
    const { x, y } = this.cells[ExpeditionModel.ExpeditionData?.location ?? 0];
    Object.assign(this.marker, { x, y });
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'ExpeditionView');
  }

  override regNotification(): string[] {
    return [lumo.ActivityCommand.RefreshExpeditionView, lumo.ActivityCommand.RollExpeditionView];
  }

  override handleNotification({ name, body }: { name: string; body?: unknown }): void {
    if (name === lumo.ActivityCommand.RollExpeditionView) this.showThrow(body as Move);
    else this.showChange(body as BoardChange);
  }

  /** Chosen again, it stays as it is. */
  override onrefresh(): void {}

  private showChange({ isAddBox, isDeleteBox, isDiceNum, isEvents }: BoardChange): void {
    if (isAddBox) this.flyChest();
    if (isDeleteBox) this.updataBox();
    // The new map is requested as soon as a lap's roll is answered, so it often comes during the
    // walk; arrive draws it then. If it comes after the walk, it is drawn here.
    if (isEvents && !this.isMoving) this.updataEvents();
    if (!isDiceNum) return;
    // Speaks up only if the player tapped without dice and the new record has none either.
    if (this.looksForDice && !ExpeditionModel.ExpeditionData?.dice_num) lumo.MessageTip.AddMessageInfo2Tag(TEXT.noDice);
    this.looksForDice = false;
    // With its first record, or a fresh one, the whole board comes.
    if (this.isMoving) this.updataDiceNum();
    else this.initBoard();
  }

  // ── Drawing ────────────────────────────────────────────────────────────────────────────────────────────────────

  updataDiceNum(): void {
    const board = ExpeditionModel.ExpeditionData;
    this.label_dice.text = text(TEXT.dice, board?.dice_num ?? 0);
    if (!board) return;
    const { daily, active, got_active, active_limit, online, got_online, online_limit } = board;
    this.label_help.text = [
      text(TEXT.daily, daily, daily, daily),
      text(TEXT.active, active, 1, got_active, active_limit),
      text(TEXT.online, online, 1, got_online, online_limit),
    ].join('<br>');
  }

  updataEvents(): void {
    const board = ExpeditionModel.ExpeditionData;
    for (const [place, cell] of this.cells.entries()) {
      const kind = board?.map_events[place];
      // A place without a kind keeps what its cell showed before.
      if (board && kind) cell.setData(kind, ExpeditionModel.getEventInfo(kind, board.events));
    }
  }

  updataBox(): void {
    const { chests } = this;
    this.box1.setData(chests[0]);
    this.box2.setData(chests[1]);
    // A pending chest counts as far below zero, so it starts no timer. The old timer is stopped
    // first, or two would run side by side.
    if (chests.some((chest) => secondsLeft(chest) > 0)) {
      this.stopTimer?.();
      this.stopTimer = this.every(1000, this.tellTimes);
    }
    if (chests.length <= PLACES) {
      this.chooser?.removeFromParent();
      this.chooser = null;
    } else if (!this.chooser) this.later(this.showChooser);
    this.label_dice.text = text(TEXT.dice, ExpeditionModel.ExpeditionData?.dice_num ?? 0);
  }

  /** It lies within the page, under the chests' popup and beside the hub's other pages. */
  private showChooser(): void {
    // The call was deferred: by now another may have made the chooser, or a chest may have gone.
    if (this.chooser || this.chests.length <= PLACES) return;
    // A copy, because the model removes chests from its own array while the chooser's labels need
    // all three entries.
    this.chooser = new ChooseBoxView([...this.chests]);
    this.chooser.horizontalCenter = 0;
    // Low enough to cover all of the button below the die.
    this.chooser.verticalCenter = 46;
    this.addChild(this.chooser);
  }

  private tellTimes(): void {
    this.box1.showTime();
    this.box2.showTime();
    this.chooser?.showTimes();
    for (const chest of this.chests) {
      const { type, create_time } = chest;
      // The -1 marks a chest whose countdown has not begun.
      const left_time = isPending(chest) ? -1 : secondsLeft(chest);
      notify(lumo.ActivityCommand.UpdateExpeditionBoxTime, { type, left_time, create_time });
    }
    // Tested after the notifications, so the tick that reaches zero is still told to an open chest
    // window. With 0 left the timer runs on, and it stops once the last running chest is below
    // zero.
    if (this.chests.some((chest) => !isPending(chest) && secondsLeft(chest) >= 0)) return;
    this.stopTimer?.();
    this.stopTimer = null;
  }

  // ── A throw ────────────────────────────────────────────────────────────────────────────────────────────────────

  private throwDie(): void {
    const board = ExpeditionModel.ExpeditionData;
    if (this.isMoving || !board) return;
    if (board.dice_num <= 0) return this.lookForDice();
    // Set before the request, so that a second tap cannot throw again while the answer is on its
    // way. A failure frees the die here; after a success, arrive does.
    this.isMoving = true;
    ExpeditionModel.GReqExplorationRoll().for(this, {
      // Who has left the board sees no contest for it.
      answered: ({ event }) => event === Kind.Sliver && ExpeditionModel.holdCoins(),
      failed: () => (this.isMoving = false),
    });
  }

  /** Time in the game may have brought some since the page was opened. */
  private lookForDice(): void {
    // showChange reads this flag when the record comes, to tell the player if there are still no
    // dice.
    this.looksForDice = true;
    this.askDetails();
  }

  private showThrow({ start, end, roll, event }: Move): void {
    // Set here as well, for a page that shows a move without having sent the throw itself.
    this.isMoving = true;
    this.img_dice.source = `Expedition_Dice${roll}_png`;
    this.updataDiceNum();
    const { cells } = this;
    // The model turns any sum of 26 or more into 0. From 23 a throw of 4 gives end 0 and the path
    // 23, 24, 25, 0; from 5 it gives end 9 and the path 5 to 9.
    const path = end === 0 ? [...cells.slice(start), cells[0]] : cells.slice(start, end + 1);
    const walk = this.tween(this.marker).set({ alpha: 0.5 });
    for (const { x, y } of path) walk.to({ x, y }, STEP).wait(REST);
    walk.set({ alpha: 1 }).call(() => this.arrive(end, event));
  }

  private arrive(end: number, event: number): void {
    // A finished lap brings a new map, whose redraw was held back during the walk.
    if (end === 0) this.updataEvents();
    // The find stays unsettled here, as there is no place for it; the model settles it once a
    // chest has been taken. In other cases a find that is still open is settled on arrival.
    if (this.chests.length > PLACES && isChest(event)) this.updataBox();
    // A fresh record may have had it settled on the way.
    else if (ExpeditionModel.ExpeditionData?.left_event) ExpeditionModel.GReqExplorationHandleEvent();
    this.isMoving = false;
  }

  // ── A chest flies to its place ─────────────────────────────────────────────────────────────────────────────────

  private middleOf(target: DisplayObject): { x: number; y: number } {
    const point = target.localToGlobal(target.width / 2, target.height / 2);
    // Cells and chest places lie in different containers, so the point goes through global
    // coordinates into those of the flying picture's parent.
    return this.img_box.parent!.globalToLocal(point.x, point.y);
  }

  private flyChest(): void {
    const { img_box } = this;
    // The model has already added the chest: one in the list means it is the first and goes to
    // box1, two mean box2. For the same reason the last entry gives the picture.
    const slot = this.chests.length > 1 ? this.box2 : this.box1;
    const from = this.middleOf(this.cells[ExpeditionModel.ExpeditionData!.location]);
    const to = this.middleOf(slot.img_box);
    img_box.source = chestPicture(this.chests.at(-1)!.type);
    Object.assign(img_box, { ...from, scaleX: 1, scaleY: 1, visible: true });
    // The duration equals the distance up to a limit: 150 away takes 150, 500 away takes 300.
    const flight = Math.min(MOST_FLIGHT, Math.hypot(to.x - from.x, to.y - from.y));
    // The place itself is filled by updataBox at the very end, so the chest does not appear there
    // before it has landed.
    this.tween(img_box)
      .to({ y: from.y - HOP.height, scaleX: HOP.scale, scaleY: HOP.scale }, HOP.time)
      .to(to, flight, Ease.quintIn)
      .call(() => this.flash(to))
      .to({ scaleX: 2, scaleY: 2 }, PULSE)
      .to({ scaleX: 1, scaleY: 1 }, PULSE)
      .to({ scaleX: 1.5, scaleY: 1.5 }, PULSE)
      .set({ visible: false })
      .call(() => this.updataBox());
  }

  private flash({ x, y }: { x: number; y: number }): void {
    this.light ??= this.addSprite(ImageEffectType.Eff_BoxBgLight, this, { scale: 2 });
    const { light } = this;
    // At scale 2 the plain width and height are half of what is drawn, so subtracting them centres
    // the light on the point.
    Object.assign(light, { x: x - light.width, y: y - light.height, touchEnabled: false, visible: true });
    // Hidden and not removed, so the next landing can use it again.
    ImageEffect.runAction(light, () => (light.visible = false));
  }
}
