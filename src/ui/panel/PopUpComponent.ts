import { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { early, lumo } from '../../lumo.ts';
import type { CCButton } from '../controls/CCButton.ts';
import { type FrameImage, toneAround } from '../pieces/FrameImage.ts';
import { CROWN_FITS } from '../skins/tones.ts';
import { CComponent } from './CComponent.ts';

type Handler = (() => void) | null;

/** Of the letters on a sign of full size. */
const TITLE_SIZE = 40;
/** Below the bar's top, on a sign of full size. */
const SIGN_MIDDLE = 30;

/** The title bar of nearly every popup: title, close, back and help. */
export class PopUpComponent extends CComponent {
  static readonly NAME = 'PopUpComponent';

  declare m_pCloseBtn: CCButton;
  declare m_pBackBtn: CCButton;
  declare m_pHelpBtn: CCButton;
  declare m_pTitleLbl: Label;
  declare m_pTitleGroup: Group;
  declare crown: FrameImage;

  /** 2 when the bar belongs to a tabbed popup. */
  popType = 0;
  /** No back button is shown: closing means one step back. */
  m_pOnlyClose = false;
  /** The bar of a full-screen main view: closing removes that view as well. */
  isSuper = false;
  private m_pIsRefresh = true;
  private closeObj: unknown = null;
  private closeSelect: Handler = null;
  private funcObj: unknown = null;
  private funcSelect: Handler = null;

  constructor() {
    super();
    this.name = PopUpComponent.NAME;
  }

  static getPopUpComponent(panel: Container | null): PopUpComponent | null {
    return (panel?.getChildByName(PopUpComponent.NAME) ?? null) as PopUpComponent | null;
  }

  static setTitle(panel: Container | null, text: string, showBack = true): void {
    const bar = PopUpComponent.getPopUpComponent(panel);
    if (!bar) return;
    bar.setTitle(text);
    bar.historyShow = showBack;
  }

  static setTitleIcon(panel: Container | null, icon: string): void {
    PopUpComponent.getPopUpComponent(panel)?.setTitleIcon(icon);
  }

  static setCloseVisible(panel: Container, visible: boolean): void {
    PopUpComponent.getPopUpComponent(panel)!.setCloseVisible(visible);
  }

  static getCloseBtn(panel: Container | null): CCButton | null {
    return PopUpComponent.getPopUpComponent(panel)?.closeBtn ?? null;
  }

  static getBackBtn(panel: Container | null): CCButton | null {
    return PopUpComponent.getPopUpComponent(panel)?.backBtn ?? null;
  }

  /** Where on the screen a popup's crown begins. A full screen has none, and covers what lies below. */
  static topOf(panel: DisplayObject): number {
    const bar = panel instanceof Container ? PopUpComponent.getPopUpComponent(panel) : null;
    return bar?.crown.visible ? bar.crown.globalBounds.y : Infinity;
  }

  static closePanel(panel: Container | null): void {
    panel?.removeFromParent();
  }

  get closeBtn(): CCButton {
    return this.m_pCloseBtn;
  }

  get backBtn(): CCButton {
    return this.m_pBackBtn;
  }

  set isRefresh(refresh: boolean) {
    this.m_pIsRefresh = refresh;
  }

  set historyShow(visible: boolean) {
    this.m_pBackBtn.visible = visible;
    this.m_pOnlyClose = !visible;
  }

  setTitle(text: string): void {
    if (!text) return;
    this.m_pTitleLbl.text = text;
    this.m_pTitleGroup.width = this.m_pTitleLbl.width + 2 * this.m_pHelpBtn.width;
  }

  setCloseVisible(visible: boolean): void {
    this.m_pCloseBtn.visible = visible;
  }

  /** The bars carry no icons; callers name them all the same. */
  setTitleIcon(_icon: string): void {}

  setTitleBgShow(_show: boolean): void {}

  addBackListener(receiver: unknown, handler: Handler): void {
    this.funcObj = receiver || null;
    this.funcSelect = handler;
  }

  addCloseListener(receiver: unknown, handler: Handler): void {
    this.closeObj = receiver || null;
    this.closeSelect = handler;
  }

  protected override usualSkin(): AnySkin {
    return lumo.PopUpComponentSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const events = lumo.EventManager;
    events.removeEventListeners(this);
    events.addTouchScaleListener(this.m_pCloseBtn, this, this.onCloseClick);
    events.addTouchScaleListener(this.m_pBackBtn, this, this.onBackClick);
    events.addTouchTapListener(this.m_pHelpBtn, this, this.onHelpClick);
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.m_pTitleLbl.strokeColor = toneAround(this).edge;
  }

  protected override applyBox(width: number, height: number): void {
    super.applyBox(width, height);
    const scale = width / CROWN_FITS;
    this.crown.scaleX = this.crown.scaleY = scale;
    this.m_pTitleLbl.size = Math.round(TITLE_SIZE * scale);
    if (this.crown.visible) this.m_pTitleLbl.verticalCenter = SIGN_MIDDLE * scale - height / 2;
  }

  private onCloseClick(event: TouchEvent): void {
    event.stopImmediatePropagation();
    // Popups of the login screen come before any guide.
    if (early.TaskData?.IsAfterGuide) lumo.TaskGuide.endGuide(true);
    if (this.m_pOnlyClose) this.goBack();
    else if (this.closeSelect) this.closeSelect.call(this.closeObj);
    else lumo.UpManager.close(true, this.isSuper, true, this.m_pIsRefresh);
  }

  private onBackClick(event: TouchEvent): void {
    event.stopImmediatePropagation();
    this.goBack();
  }

  private goBack(): void {
    if (this.funcSelect) this.funcSelect.call(this.funcObj);
    else lumo.UpManager.history(true, this.m_pIsRefresh);
  }

  private onHelpClick(event: TouchEvent): void {
    event.stopImmediatePropagation();
    console.log('onHelpClick');
  }

  protected override onLeaveStage(): void {
    lumo.EventManager.removeEventListeners(this);
    super.onLeaveStage();
  }
}
