import { debug } from '../../core/debug.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Container } from '../../engine/display/Container.ts';
import { Group } from '../../engine/display/Group.ts';
import { TouchEvent, type EngineEvent } from '../../engine/events.ts';
import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import { Cost, type Offer, type Price } from '../pieces/Cost.tsx';
import { colours } from '../skins/look.ts';

interface Look {
  textColor: number;
  strokeColor: number;
  stroke: number;
  source: ImageSource;
}

/** Room on either side of the caption of a button that has grown for it. */
const MARGIN = 22;

/** Over its corner, clear of the caption. */
const TICK = { width: 34, height: 34, right: -11, top: -14 };

/** The game's text button. Its states are size and colour: "Blue", "MBlue", "SBlue", "SYellow" and so on. */
export class ComButton extends CComponent {
  static readonly ST_SRED = 1;
  static readonly ST_BLUE = 2;

  declare ylb_text: Label;
  declare yimg_BtnBg: Image;
  declare img_redPoint: Image;

  m_iLanIndex = 0;
  m_bIsGary = false;
  /** The look that comes back when the button is no longer grey. */
  yOld_text_style: Look | null = null;
  /** What leaving the stage lets go: the skin, and everything else. */
  isClear = true;
  isRemove = true;
  effectArray: EImageSprite[] = [];
  eff_ButtonBlock: EImageSprite | null = null;
  eff_LightSweep: EImageSprite | null = null;
  /** Whatever the caller wants to find again at a tap. */
  sdata: unknown = null;

  private _whyNot: string | null = null;
  private tick: Image | null = null;
  /** Caption and price side by side; made for the first price. */
  private priced: { row: Group; cost: Cost } | null = null;

  static getButton(width: number, text = '', state: number = lumo.BtnState.Blue): ComButton {
    const button = new ComButton();
    button.initView(state, width);
    button.setText(text);
    return button;
  }

  /** The colour is chosen by `currentState`; the first argument is kept for callers that still name one. */
  initView(_state: number, width: number): void {
    this.width = width;
    debug('ComButton -> initView');
    this.skinName = lumo.Utils.getComSkin('button', 'ComButtonSkin');
    this.horizontalCenter = 0;
    this.verticalCenter = 0;
  }

  protected override usualSkin(): AnySkin {
    return lumo.ComButtonSkin;
  }

  protected override skinBuilt(): void {
    super.skinBuilt();
    if (this.m_iLanIndex > 0) this.text = lumo.Language.getLanguageNum(this.m_iLanIndex);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.EventManager.addScaleListener(this, 0.95);
  }

  // ── Caption and colours ────────────────────────────────────────────────────────────────────────────────────────

  /** The caption by its key in the text table. */
  set alan(key: number) {
    this.m_iLanIndex = key;
    if (key > 0) this.text = lumo.Language.getLanguageNum(key);
  }

  get text(): string | undefined {
    return this.ylb_text?.text;
  }

  set text(text: string | undefined) {
    if (this.ylb_text) this.ylb_text.text = text;
  }

  setText(text: string): void {
    this.text = text;
  }

  setFontSize(size: number): void {
    this.ylb_text.size = size;
  }

  setColor(colour: number): void {
    this.ylb_text.textColor = colour;
  }

  setStrokeColor(colour: number): void {
    this.ylb_text.strokeColor = colour;
  }

  setStyle(style: number): void {
    if (style === ComButton.ST_SRED) this.setImages('FCommon_ButtonSRed_png');
    else if (style === ComButton.ST_BLUE) this.setImages('FCommon_ButtonBlue_png');
  }

  setImages(source: ImageSource): void {
    this.yimg_BtnBg.source = source;
  }

  showRedPoint(show: boolean): void {
    this.img_redPoint.visible = show;
  }

  /** Of several settings the one that holds has a tick, whatever its colour says elsewhere. */
  set ticked(ticked: boolean) {
    if (ticked) this.tick ??= this.addChild(Object.assign(new Image('FCommon_Met_png'), TICK));
    if (this.tick) this.tick.visible = ticked;
  }

  changeCurrentState(state: string): void {
    if (state === this.currentState) return;
    this.gray = false;
    this.currentState = state;
  }

  // ── Price and width ────────────────────────────────────────────────────────────────────────────────────────────

  /** What a tap costs, shown behind the caption; null for nothing. */
  get price(): Price | null {
    return this.priced?.cost.price ?? null;
  }

  set price(price: Offer) {
    if (price && this.ylb_text?.parent === this) this.priced = this.makeRoomForPrice();
    if (this.priced) this.priced.cost.price = price;
  }

  /** The price's figure, once there is a price. */
  get priceLabel(): Label | undefined {
    return this.priced?.cost.figure;
  }

  private makeRoomForPrice(): { row: Group; cost: Cost } {
    const row = this.addChildAt(new Group(), this.getChildIndex(this.ylb_text));
    row.setLayout({ layout: 'row', snug: true, gap: 10, horizontalAlign: 'center', verticalAlign: 'middle' });
    row.left = row.right = this.ylb_text.left;
    row.verticalCenter = this.ylb_text.verticalCenter;
    row.addChild(this.ylb_text).verticalCenter = null;
    const cost = row.addChild(new Cost());
    cost.currentState = 'onButton';
    return { row, cost };
  }

  override get givesWay(): boolean {
    return true;
  }

  /** Where the neighbours move aside, a long caption widens the button before it shrinks. */
  protected override measureWidth(): number {
    const usual = super.measureWidth();
    const face = this.priced?.row ?? this.ylb_text;
    return face && this.parent?.snug ? Math.max(usual, Math.ceil(face.preferredWidth) + 2 * MARGIN) : usual;
  }

  override attach(parent: Container | null): void {
    super.attach(parent);
    this.validateSize();
  }

  // ── Grey ───────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Grey and without taps. */
  get disabled(): boolean {
    return !this.enabled;
  }

  set disabled(disabled: boolean) {
    this.enabled = !disabled;
    this.gray = disabled;
  }

  /** Only looks so: taps still count. With a `whyNot` it is grey whatever is said here. */
  get gray(): boolean {
    return this.m_bIsGary;
  }

  set gray(wanted: boolean) {
    const gray = wanted || this._whyNot !== null;
    if (gray === this.m_bIsGary || !this.yimg_BtnBg) return;
    this.m_bIsGary = gray;
    if (gray) this.turnGray();
    else this.turnBack();
  }

  /**
   * Why the button cannot act now: it is grey, and a tap says this and does nothing else. Null when it can; a reason
   * without words holds it back too.
   */
  get whyNot(): string | null {
    return this._whyNot;
  }

  set whyNot(reason: string | null) {
    if (reason === this._whyNot) return;
    this._whyNot = reason;
    this.gray = false;
    // Listeners with a press animation act on the lifted finger, not on the tap: they must not hear of the press.
    for (const type of [TouchEvent.BEGIN, TouchEvent.TAP]) {
      if (reason === null) this.off(type, this.refuse, this, true);
      else this.on(type, this.refuse, this, true);
    }
  }

  private refuse(event: EngineEvent): void {
    event.stopImmediatePropagation();
    if (event.type === TouchEvent.TAP && this._whyNot) lumo.MessageTip.AddMessageError(this._whyNot);
  }

  private turnGray(): void {
    const { textColor, strokeColor, stroke } = this.ylb_text;
    this.yOld_text_style = { textColor, strokeColor, stroke, source: this.yimg_BtnBg.source };
    this.yimg_BtnBg.source = 'Gray_FCommon_Button_png';
    this.ylb_text.strokeColor = 0x505050;
    this.ylb_text.textColor = colours.white;
  }

  private turnBack(): void {
    if (!this.yOld_text_style) return;
    const { source, ...text } = this.yOld_text_style;
    this.yimg_BtnBg.source = source;
    Object.assign(this.ylb_text, text);
  }

  /** A new state brings its colours; a grey button stays grey, and remembers them for later. */
  protected override applyState(): void {
    if (this.m_bIsGary) this.turnBack();
    super.applyState();
    if (this.m_bIsGary) this.turnGray();
  }

  // ── Effects ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Blinks once, after so many frames. */
  playFlash(delay = 0): void {
    lumo.TweenAction.create(this, delay).next(3).alphaTo(0.92, 0).scaleTo(0.94, 1).next(2).alphaTo(1).scaleTo(1).play();
  }

  /** A running frame and a sweep of light draw the eye to the button. */
  playEffect(): void {
    this.eff_ButtonBlock = this.runEffect(this.eff_ButtonBlock, 'Eff_ButtonBlock', -20, -62, 1);
    this.eff_LightSweep = this.runEffect(this.eff_LightSweep, 'Eff_LightSweep', 0, -35, 0.75);
  }

  private runEffect(running: EImageSprite | null, name: string, x: number, y: number, scale: number): EImageSprite {
    const effects = lumo.ImageEffect;
    const effect: EImageSprite = running ?? effects.loadSpriteAnimation(name, () => effects.runAction(effect));
    if (running) effects.runAction(running);
    effect.scaleX = effect.scaleY = scale;
    effect.x = x;
    effect.y = y;
    this.effectArray.push(this.addChild(effect));
    return effect;
  }

  removeEffect(): void {
    lumo.ImageEffect.removeActionList(this.effectArray);
    this.effectArray = [];
    // A removed effect has let its pictures go: the next one is made anew.
    this.eff_ButtonBlock = null;
    this.eff_LightSweep = null;
  }

  protected override cleanUp(): void {
    if (this.isRemove) {
      lumo.EventManager.removeEventListener(this);
      this.removeEffect();
      this.yOld_text_style = null;
      this.sdata = null;
      Tween.removeTweens(this);
    }
    super.cleanUp(this.isRemove && this.isClear);
  }
}
