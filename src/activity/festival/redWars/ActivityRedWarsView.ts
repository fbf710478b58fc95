/*
 * Draws one red packet in its two states and leads it from shut to opened. The panel first shows
 * it shut, then asks the server, and build() redraws it from the answer. A tap on the button sends
 * the opening request; when that succeeds, open() plays the burst, calls build() for the opened
 * state and hands over to reveal(), which fades the parts in on one count of frames. isOpened
 * decides what the button does, and isOpening holds off taps and late answers while the animation
 * runs.
 */
import { heightBelowNotch } from '../../../core/platform/stageRoom.ts';
import type { EImageSprite } from '../../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResRedPackCase } from '../../../net/messages.ts';
import { isWaiting, request } from '../../../net/request.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { RedWarsData } from './RedWarsData.ts';

const TEXT = {
  about: 760001,
  shut: [760002, 760003, 760004, 760005],
  open: 760006,
  won: 760007,
  code: 760008,
  close: 760009,
  tooSmall: 760010,
  openedBefore: 760013,
  yuan: 'redWars.yuan',
};
const IS_OPENED = 1;
const OPENED_BEFORE = 2;
/**
 * Milliseconds of one frame at 60 a second. The reveal is timed in such frames, so frame 33 falls
 * at 550 ms.
 */
const FRAME = 1000 / 60;
const HIGH = 1334;
/**
 * From the right edge in view to the left side of the close button. At the full width of 750 this
 * gives 660, the place it has in the skin.
 */
const FROM_EDGE = 90;

/** One packet for each company: shut, or opened with its sum and its code. */
export class ActivityRedWarsView extends BasePanel {
  declare imgClose: Image;
  declare imgBtn: Image;
  declare labelBtn: Label;
  declare bg: Image;
  declare bg1: Image;
  declare group1: Group;
  declare group1Label0: Label;
  declare group1Label1: Label;
  declare group1Label2: Label;
  declare group1Label3: Label;
  declare group2: Group;
  declare group2Label1: Label;
  declare group2Label2: Label;
  declare descLabel: Rich;
  declare moneyLabel: Label;
  declare stateLabel: Label;
  declare imgMoney: Image;
  declare imgStar: Image;
  declare effBaoGroup: Group;

  /**
   * Set by build() alone. It turns the button from opening the packet to leaving the panel.
   */
  private isOpened = false;
  /**
   * True from the server's yes until the last parts have faded in.
   */
  private isOpening = false;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/RedWars/ActivityRedWarsSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.imgClose, () => lumo.UpManager.history(), { spring: true });
    this.tap(this.imgBtn, this.act, { spring: true });
    // The answer takes a while, so the panel starts out as shut and is drawn again if the packet
    // turns out to be open.
    this.build(false, null);
    this.askPacket();
    RedWarsData.PlayEffect = false;
    notify(lumo.ActivityCommand.RedWarsBtnEffect);
  }

  override resize(): void {
    const { stageWidth } = lumo.ApplicationMediator.app();
    const scale = heightBelowNotch() / HIGH;
    this.scaleX = this.scaleY = scale;
    // On a high screen the sides lie beyond its edges, but the way out may not.
    const inView = Math.min(this.width, stageWidth / scale);
    // With the panel in the middle of the stage, half the sum of both widths is the right edge in
    // view. At width 750, scale 1.25 and a stage 750 wide, 600 units are in view, so x is (750 +
    // 600) / 2 - 90 = 585.
    this.imgClose.x = (this.width + inView) / 2 - FROM_EDGE;
  }

  private askPacket(): void {
    const shows = (packet: GResRedPackCase): void => {
      // A code in the packet means that it was opened. During the animation the answer is dropped,
      // because build() would show parts that open() has just hidden.
      if (!this.isOpening) this.build(Boolean(packet.redPackCode), packet);
    };
    request(lumo.ConfigProto.GReqRedPackCase).for(this, { shows });
  }

  /**
   * Draws either state, whatever stood there before. Without a packet the sum and the code become
   * empty strings; a sum of '12.50' is cut to '12'.
   */
  private build(isOpened: boolean, packet: GResRedPackCase | null): void {
    this.isOpened = isOpened;
    this.bg.visible = true;
    this.group1.visible = !isOpened;
    this.group2.visible = this.bg1.visible = isOpened;
    for (const part of [this.moneyLabel, this.imgMoney, this.imgStar]) part.visible = isOpened;
    this.labelBtn.text = text(isOpened ? TEXT.close : TEXT.open);
    this.imgBtn.source = isOpened ? 'FActivity_red_btn2_png' : 'FActivity_red_btn1_png';
    this.stateLabel.text = '';
    if (!isOpened) {
      const end = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm:ss', RedWarsData.endTime);
      this.descLabel.text = text(TEXT.about, RedWarsData.neededLevel);
      const lines = [this.group1Label0, this.group1Label1, this.group1Label2, this.group1Label3];
      for (const [place, line] of lines.entries()) line.text = text(TEXT.shut[place], end);
      return;
    }
    // Whole yuan: what lies behind the point is dropped.
    const [money] = (packet?.money ?? '').split('.');
    this.descLabel.text = text(TEXT.won, money);
    this.group2Label1.text = packet?.redPackCode ?? '';
    this.group2Label2.text = text(TEXT.code);
    this.moneyLabel.text = money + text(TEXT.yuan);
    if (packet?.errorCode === OPENED_BEFORE) this.stateLabel.text = text(TEXT.openedBefore);
  }

  private act(): void {
    const { MessageTip, RoleData, UpManager } = lumo;
    const { neededLevel } = RedWarsData;
    if (RoleData.CompanyLevel < neededLevel) return MessageTip.AddMessageError(text(TEXT.tooSmall, neededLevel));
    // Until the server has told, nobody knows whether it is opened.
    if (this.isOpening || isWaiting(lumo.ConfigProto.GReqRedPackCase)) return;
    if (this.isOpened) return UpManager.history();
    // It may lie open though no answer has come.
    const reads = (): void => this.askPacket();
    // The answer to a successful opening already holds the sum and the code. After any other code
    // the message is shown and the packet is read again, so the panel ends up with what the server
    // knows.
    request(lumo.ConfigProto.GReqRedPack, {}, { answered() {}, reads }).for(this, (packet) => {
      if (packet.errorCode === IS_OPENED) return this.open(packet);
      MessageTip.AddMessageError2Tag(packet.errorCode);
      this.askPacket();
    });
  }

  // ── The packet opens ──

  private open(packet: GResRedPackCase): void {
    this.isOpening = true;
    const bao = this.addSprite(ImageEffectType.Eff_RedBao, this.effBaoGroup, { x: -375, y: -510, scale: 5 });
    const coins = this.addSprite(ImageEffectType.Eff_RedMoney, this, { y: -50, scale: 5 });
    // The coins are added to the panel itself, so they must not catch taps that are meant for the
    // button.
    coins.touchEnabled = false;
    this.bg1.source = 'FActivity_red_bg2_png';
    for (const part of this.revealed) part.visible = false;
    this.group1.visible = false;
    ImageEffect.runAction(bao, () => {
      bao.visible = false;
      this.build(true, packet);
      // build() does not touch the visibility of the button, its label, the text labels and the
      // two code labels, so what was hidden above has to be shown again here.
      for (const part of this.revealed) part.visible = true;
      this.reveal(coins);
    });
  }

  /**
   * The parts hidden during the burst. imgStar is not among them, because reveal() brings it in
   * later, after the money picture.
   */
  private get revealed(): DisplayObject[] {
    const { bg1, group2Label1, group2Label2, imgBtn, labelBtn, moneyLabel, descLabel, stateLabel, imgMoney } = this;
    return [bg1, group2Label1, group2Label2, imgBtn, labelBtn, moneyLabel, descLabel, stateLabel, imgMoney];
  }

  private reveal(coins: EImageSprite): void {
    lumo.Sound.loadSound('Eff_OpenRed', true);
    this.imgStar.visible = false;
    this.appear(this.bg1, 8, 10);
    this.appear(this.imgMoney, 20, 22, () => (this.imgStar.visible = true));
    this.appear(this.descLabel, 31, 33);
    const rest = [this.group2Label1, this.group2Label2, this.imgBtn, this.labelBtn, this.stateLabel];
    // These five end together at frame 38, about 633 ms after the burst, and only then does the
    // button react again.
    for (const part of rest) this.appear(part, 33, 38, () => (this.isOpening = false));
    // Stays tiny until frame 21, shoots up to 0.732, then settles at 0.6, the scale that the skin
    // gives this label. The coins start at frame 28, when it has sunk to 0.648.
    this.swell(this.moneyLabel, 0.01, [
      [21, 0.01],
      [25, 0.732],
      [28, 0.648, () => ImageEffect.runAction(coins)],
      [33, 0.6],
    ]);
    // Runs beside the fade of the same label: this changes its scale, the fade its alpha.
    this.swell(this.descLabel, 1.26, [
      [29, 1.26],
      [32, 0.79],
      [34, 1],
    ]);
  }

  /**
   * Both frames count from the call: 8 and 10 mean a wait of about 133 ms and a fade of about 33
   * ms. Only alpha changes, so the part must have been made visible before.
   */
  private appear(part: DisplayObject, from: number, to: number, then: () => unknown = () => {}): void {
    part.alpha = 0;
    this.tween(part)
      .wait(from * FRAME)
      .to({ alpha: 1 }, (to - from) * FRAME)
      .call(then);
  }

  /**
   * The frames in steps count from the start and must rise, since each tween lasts the difference
   * to the step before: from 25 to 28 is 3 frames, or 50 ms.
   */
  private swell(
    part: DisplayObject,
    first: number,
    steps: [frame: number, scale: number, then?: () => unknown][],
  ): void {
    part.scaleX = part.scaleY = first;
    const tween = this.tween(part);
    let last = 0;
    for (const [frame, scale, then] of steps) {
      tween.to({ scaleX: scale, scaleY: scale }, (frame - last) * FRAME);
      if (then) tween.call(then);
      last = frame;
    }
  }
}
