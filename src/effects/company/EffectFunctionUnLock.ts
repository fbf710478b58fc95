/*
 * Presents a newly unlocked function: its icon swells up under a ribbon and title, then shrinks
 * into its place on the tool bar. The name in the data picks picture and caption, and
 * `BtnPosition` gives the target of the flight. Once the scene has closed, the function is taken
 * off the list of buttons to come, and the tool bar is told to set itself anew.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import type { Row } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { addTitleSprites, bounceTitle, dimUntil, openRibbon, uncoverScreen } from '../badge/badgeMoves.ts';
import { Celebration } from '../Celebration.ts';
import { throwConfetti } from '../confetti.ts';
import { spriteOn } from '../spriteOn.ts';

type Unlock = Pick<Row<'FunctionLimit'>, 'FuncName' | 'BtnPosition'>;

const UNLOCKED = 743026;
/** The frames at which things happen. */
const AT = { ribbon: 41, title: 48, flight: 150, titleLeaves: 152, lit: 175 };
/**
 * Handed to the scene's tween, and so not counted in frames as the times in `AT` are.
 */
const FLIGHT = 300;
/** The tool bar's grid, from the stage's lower left corner to a button's upper left one. */
const BAR = { column: 128, bottomRow: 110, upperRows: 173, row: 120, halfButton: 55 };

/** Functions whose pictures go by another name. */
const PICTURE_NAMES: Record<string, string | undefined> = {
  Hunting: 'Hunt',
  Hall: 'Official',
  BusinessBtn: 'BussinessBtn',
  Purchase: 'Shop',
};

const CAPTIONS: Record<string, number | undefined> = {
  StockBtn: 221,
  CompanyBtn: 203,
  ShopBtn: 231,
  StaffBtn: 205,
  ClanBtn: 206,
  TradeBtn: 222,
  AthleticsBtn: 508441,
  NoticeBtn: 202,
  MapBtn: 234,
  ChatBtn: 742001,
  ExpandBtn: 217,
  BussinessBtn: 209,
  TaskBtn: 218,
  Land: 215,
  Consortium: 232,
  Invest: 233,
  SecretaryBtn: 207,
  Friend: 210,
  Mall: 216,
  Rank: 212,
  Achievement: 214,
  Daily: 219,
  FAQ: 10000002,
  Setting: 211,
  Bank: 220,
  Car: 223,
  Hunt: 224,
  Square: 225,
  Financing: 226,
  Auction: 227,
  TradeCenter: 228,
  Official: 229,
  Shop: 231,
};

/** A new function shows its icon, which then flies to its place on the tool bar. */
export class EffectFunctionUnLock extends Celebration<Unlock> {
  /**
   * Asks the notifier anew at each use. `afterClose` takes its entry out of the array that this
   * returns.
   */
  static get ButtonList(): string[] {
    return lumo.EffectsNotify.buttonsToCome;
  }

  declare m_pMainGroup: Group;
  declare effectBackground: Group;
  declare city: Group;
  declare ribbonImg: Image;
  declare successTips: Group;
  declare successText: Label;
  declare noticeGroup: Group;
  declare noticeEffect: Group;
  declare noticeIcon: Image;
  declare labelDisplay: Label;

  private halo!: EImageSprite;
  private titleSprites: EImageSprite[] = [];

  constructor() {
    super({ skin: 'building/EffectFunctionUnLockSkin', taps: 'ignored' });
  }

  override SetData({ FuncName }: Unlock): void {
    // Drops the first "FB" and then applies the other picture names: "HuntingFB" becomes "Hunting"
    // and then "Hunt", which gives `FMainUI_Hunt_png` and caption 224. The captions therefore go
    // by the picture's name.
    const name = this.setFuncName(String(FuncName).replace('FB', ''));
    this.noticeIcon.source = `FMainUI_${name}_png`;
    this.setLabelDisplay(name);
    this.successText.text = text(UNLOCKED);
    this.halo = spriteOn(this, ImageEffectType.Eff_HaloYellow, this.noticeEffect, 0.8);
    this.titleSprites = addTitleSprites(this, this.successTips);
  }

  private setFuncName(name: string): string {
    return PICTURE_NAMES[name] ?? name;
  }

  private setLabelDisplay(name: string): void {
    const caption = CAPTIONS[name];
    // A function without a caption shows an empty label.
    this.labelDisplay.text = caption ? text(caption) : '';
  }

  override StartEffect(): void {
    super.StartEffect();
    // The backdrop's end at 175 closes the scene, as does the end of the flight in `playFly`.
    dimUntil(this.effectBackground, AT.lit, () => this.onClose());
    uncoverScreen(this.city, AT.flight);
    openRibbon(this.ribbonImg, AT.ribbon, AT.titleLeaves);
    bounceTitle(this.successTips, this.titleSprites, AT.title, AT.titleLeaves);
    throwConfetti(this, AT.title);
    ImageEffect.runAction(this.halo);
    lumo.Sound.loadSound('CommonLevelUp2', true);
    // The icon overshoots to 150, settles at 120 and stays so until 150, when the flight begins.
    NTweenAction.create(this.noticeGroup)
      .set()
      .scaleTo(0)
      .next(30)
      .scaleTo(150)
      .next(40)
      .scaleTo(120)
      .wait(AT.flight)
      .play(() => this.playFly());
  }

  private playFly(): void {
    // The position is written as column and row, both counted from 1. Without a bar in it there is
    // no row, and the scene closes with no flight.
    const [column, row] = String(this.m_pViewData.BtnPosition).split('|').map(Number);
    if (row === undefined) return this.onClose();
    // The bottom row has a distance of its own. "2|1" leads to x 183 and 55 above the stage's
    // lower edge; "2|2" has the same x, but lies 293 - 55 = 238 above the edge.
    const fromBottom = row === 1 ? BAR.bottomRow : BAR.upperRows + BAR.row * (row - 1);
    // The grid is measured on the stage, while the icon moves within the scene, which may be
    // shifted or scaled.
    const { x, y } = this.m_pMainGroup.globalToLocal(
      BAR.column * (column - 1) + BAR.halfButton,
      lumo.ApplicationMediator.app().stageHeight - fromBottom + BAR.halfButton,
    );
    this.tween(this.noticeGroup)
      .to({ x, y, scaleX: 0, scaleY: 0 }, FLIGHT)
      .call(() => this.onClose());
  }

  protected override afterClose({ FuncName }: Unlock): void {
    const waiting = EffectFunctionUnLock.ButtonList;
    const place = waiting.indexOf(String(FuncName));
    // The check matters: a place of -1 would make `splice` remove the last entry. The entry goes
    // before the notice is sent, so that whoever answers it finds the list already shortened.
    if (place >= 0) waiting.splice(place, 1);
    notify(lumo.ToolBarCommand.ResetBtn);
  }
}
