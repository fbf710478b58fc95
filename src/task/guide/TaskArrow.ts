import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import type { Container } from '../../engine/display/Container.ts';
import { DisplayObject, type TouchTarget } from '../../engine/display/DisplayObject.ts';
import { Group } from '../../engine/display/Group.ts';
import { type Point, Rect } from '../../engine/geometry.ts';
import { Image } from '../../engine/kit/Image.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Ease, Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { TaskData } from '../TaskData.ts';
import { SIDES, sideFor } from './arrowSides.ts';
import { shownMap } from './GuidePlaces.ts';
import { ArrowPos, GuideType, GuideUI, SpecialGuide } from './guideTypes.ts';
import type { GuideRow } from './table/rows.ts';
import { TaskFoceMove } from './TaskFoceMove.ts';

const PICTURE = { source: 'FTask_GuidanceArraw_png', width: 97, height: 116, anchorX: 48.5, anchorY: 106 };
const LIGHT = { anchorX: 61, anchorY: 63 };
/** How far the light reaches. */
const RING = 60;
/** Units a millisecond. */
const FLIGHT_SPEED = 2.5;
const BOB = { distance: 25, time: 400 };
/** What a forced step leaves open round a control without a size, and round a place on the map. */
const OPENING = { control: 100, map: 300 };
/** An arrow that stays hidden so long has been left by the player. */
const PATIENCE = 2000;

function isSeen({ visible, parent, stage }: DisplayObject): boolean {
  return visible && stage !== null && (parent === null || isSeen(parent));
}

/** The tutorial's one arrow. In a forced step it takes every touch but those on its target. */
export class TaskArrow extends CComponent {
  readonly m_pArrowImg = Object.assign(new Image(), PICTURE, { inLayout: false });
  readonly m_pLightGroup = Object.assign(new Group(), { width: 0, height: 0, touchChildren: false, inLayout: false });
  readonly m_pTaskFoceMove = new TaskFoceMove();
  m_pLightEffect: EImageSprite | null = null;
  /** On the stage. */
  m_pForeRect: Rect | null = null;
  /** Where the arrow last came to rest, on the stage: its next flight begins there. */
  m_iPreX = 0;
  m_iPreY = 0;
  m_iPreRotation = 0;
  m_iArrowPos = ArrowPos.TOP;
  m_pCurrentShowConfig: GuideRow | null = null;
  /** A control, or a point of the map. */
  m_pCurrentNode: DisplayObject | Point | null = null;
  m_pLastConfig: GuideRow | null = null;
  /** Points where it did when a celebration began. */
  comeBack: (() => void) | null = null;
  private stopWatching: (() => void) | null = null;
  /** Cancels the check whether the player has wandered off. */
  private m_iTimeOutId: (() => void) | null = null;

  constructor() {
    super();
    const { stageWidth: width, stageHeight: height } = lumo.ApplicationMediator.app();
    Object.assign(this, { width, height, touchEnabled: true, visible: false });
    this.addChild(this.m_pArrowImg);
  }

  get m_bIsForeGuide(): boolean {
    return Boolean(this.m_pCurrentShowConfig?.GuideForce);
  }

  isForeGuide(): boolean {
    return this.m_bIsForeGuide;
  }

  /** It shows the way out, or to the next task, and stays when the guide stops. */
  get outlastsGuide(): boolean {
    const row = this.m_pCurrentShowConfig;
    return row?.Type === GuideType.PopClose || row?.Id === SpecialGuide.TaskBtn;
  }

  // ── Pointing ───────────────────────────────────────────────────────────────────────────────────────────────────

  showArrow(target: DisplayObject | Point | null, row: GuideRow): void {
    if (row.Hidden || !target) return;
    // The editor moves its controls about.
    const isShown = row === this.m_pCurrentShowConfig && target === this.m_pCurrentNode;
    if (isShown && row.GuideUI !== GuideUI.BlockLayout) return;
    // A window over the map could not be closed in a forced step. The guide comes back when it has gone.
    const map = row.Type === GuideType.Map && !lumo.UpManager.havePanel ? shownMap() : null;
    const control = target instanceof DisplayObject && isSeen(target) ? target : null;
    if (!map && !control) return;

    this.m_pCurrentShowConfig = this.m_pLastConfig = row;
    this.m_pCurrentNode = target;
    this.m_iArrowPos = sideFor(target, row);
    this.comeBack = null;
    this.clearTimeout();
    this.m_pTaskFoceMove.removeFromParent();
    this.visible = true;
    if (map) this.pointOnMap(map, target, row);
    else if (control) this.pointAtControl(control, row);
  }

  private pointAtControl(control: DisplayObject, row: GuideRow): void {
    const { width, height, scaleY } = control;
    const middle = control.localToGlobal(width / 2, height / 2);
    this.stopWatching?.();
    this.stopWatching = this.listen(control, DisplayObject.REMOVED_FROM_STAGE, () => this.later(this.letGo));
    const [across, down] = [width || OPENING.control, height || OPENING.control];
    this.m_pForeRect = new Rect(middle.x - across / 2, middle.y - down / 2, across, down);
    const size = { width, height: this.m_iArrowPos === ArrowPos.TOP ? height * (scaleY || 1) : height };
    this.place(this, this.globalToLocal(middle.x, middle.y), size, row);
  }

  /** The arrow lies in the map then, and moves with it. */
  private pointOnMap(map: Container, point: Point, row: GuideRow): void {
    this.place(map, point, { width: 0, height: 0 }, row);
    const side = this.m_iArrowPos;
    const left = side === ArrowPos.TOP ? OPENING.map / 2 : 0;
    const up = side === ArrowPos.TOP || side === ArrowPos.RIGHT ? OPENING.map / 2 : 0;
    this.m_pForeRect = new Rect(this.m_iPreX - left, this.m_iPreY - up, OPENING.map, OPENING.map);
    if (this.m_bIsForeGuide) map.addChild(this.m_pTaskFoceMove);
  }

  /**
   * The place on the map that a tap is for, on the stage: its own, or within the light what the arrow means. That may stand
   * a little beside it, such as a shop below its money bag.
   */
  meantBy(x: number, y: number): Point {
    const { m_pCurrentNode: target, m_pLightGroup: light } = this;
    const map = light.parent;
    if (!this.visible || !map || !target || target instanceof DisplayObject) return { x, y };
    const middle = light.localToGlobal(0, 0);
    return Math.hypot(x - middle.x, y - middle.y) > RING ? { x, y } : map.localToGlobal(target.x, target.y);
  }

  /** A list may only have moved the row; whoever has closed the page leaves nothing to point at. */
  private letGo(): void {
    const target = this.m_pCurrentNode;
    if (target instanceof DisplayObject && !target.stage) this.stopAnimation();
  }

  private place(ground: Container, middle: Point, size: { width: number; height: number }, row: GuideRow): void {
    const side = SIDES[this.m_iArrowPos];
    const [x, y] = [middle.x + (row.offsetX ?? 0), middle.y + (row.offsetY ?? 0)];
    const lightDrop = size.width ? -4 : this.m_iArrowPos === ArrowPos.TOP ? 30 : -30;
    Object.assign(ground.addChild(this.m_pLightGroup), { x, y: y + lightDrop, visible: false });
    ground.addChild(this.m_pArrowImg);
    this.flyTo(ground, { x: x + (side.x * size.width) / 2, y: y + (side.y * size.height) / 2 });
  }

  private flyTo(ground: Container, rest: Point): void {
    const image = this.m_pArrowImg;
    const { rotation } = SIDES[this.m_iArrowPos];
    const start = ground.globalToLocal(this.m_iPreX, this.m_iPreY);
    Tween.removeTweens(image);
    Object.assign(image, { x: start.x, y: start.y, rotation: this.m_iPreRotation });
    ({ x: this.m_iPreX, y: this.m_iPreY } = ground.localToGlobal(rest.x, rest.y));
    this.m_iPreRotation = rotation;
    Tween.get(image)
      .to({ ...rest, rotation }, Math.hypot(rest.x - start.x, rest.y - start.y) / FLIGHT_SPEED)
      .call(() => this.land(rest));
  }

  /** A page may have been laid out only meanwhile, and have its words here now. */
  private land(rest: Point): void {
    const { m_pCurrentNode: target, m_pCurrentShowConfig: row } = this;
    if (target && row && sideFor(target, row) !== this.m_iArrowPos) this.aimAgain();
    else this.bob(rest);
  }

  private bob(rest: Point): void {
    const side = SIDES[this.m_iArrowPos];
    const away = { x: rest.x + side.x * BOB.distance, y: rest.y + side.y * BOB.distance };
    this.m_pLightGroup.visible = true;
    Tween.get(Object.assign(this.m_pArrowImg, away), { loop: true })
      .to(rest, BOB.time, Ease.sineIn)
      .call(() => this.flash())
      .to(away, BOB.time, Ease.sineOut);
  }

  private flash(): void {
    const { ImageEffect, ImageEffectType } = lumo;
    this.m_pLightEffect ??= Object.assign(ImageEffect.loadSpriteAnimation(ImageEffectType.guide_light), LIGHT);
    this.m_pLightGroup.addChild(this.m_pLightEffect);
    ImageEffect.runAction(this.m_pLightEffect);
  }

  // ── Stopping ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Makes room for a celebration. Whoever hides it meanwhile, hides it for good. */
  stepAside(): void {
    const { m_pCurrentNode: target, m_pCurrentShowConfig: row, comeBack } = this;
    this.stopAnimation();
    this.comeBack = row ? () => this.showArrow(target, row) : comeBack;
  }

  stopAnimation(): void {
    this.visible = false;
    this.comeBack = null;
    this.m_pTaskFoceMove.removeFromParent();
    this.m_pLightGroup.removeFromParent();
    this.addChild(this.m_pArrowImg);
    this.m_pCurrentShowConfig = this.m_pCurrentNode = null;
    Tween.removeTweens(this.m_pArrowImg);
    this.clearTimeout();
    if (TaskData.IsGuiding && this.isCanCloseGuide())
      this.m_iTimeOutId = clock.after(PATIENCE, () => this.checkIsCloseGuide());
  }

  isCanCloseGuide(): boolean {
    return !TaskData.IsChangeMapContinue && !TaskData.IsInTaskMainView && !this.m_pLastConfig?.IsKeep;
  }

  checkIsCloseGuide(): void {
    if (this.visible || !this.isCanCloseGuide()) return;
    const task = lumo.ConfigTaskNew.getConfigByTaskId(TaskData.CurrTaskGuidanceId);
    if (Number(task?.GuideContinued) === 0) lumo.TaskGuide.stopGuide(true);
  }

  clearTimeout(): void {
    this.m_iTimeOutId?.();
    this.m_iTimeOutId = null;
  }

  /** Lets the light go. */
  clear(): void {
    if (!this.m_pLightEffect) return;
    lumo.ImageEffect.removeAction(this.m_pLightEffect);
    this.m_pLightEffect.removeFromParent();
    this.m_pLightEffect = null;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.listen(this.stage!, DisplayObject.RESIZE, () => this.later(this.aimAgain));
  }

  /** In a window of another size the target lies elsewhere, and a forced step would shut the player out of it. */
  private aimAgain(): void {
    const { m_pCurrentNode: target, m_pCurrentShowConfig: row } = this;
    this.m_pCurrentNode = null;
    if (row) this.showArrow(target, row);
  }

  protected override onLeaveStage(): void {
    this.m_pTaskFoceMove.removeEvent();
    this.m_pTaskFoceMove.removeFromParent();
    this.m_pForeRect = this.m_pCurrentShowConfig = this.m_pCurrentNode = null;
    super.onLeaveStage();
  }

  protected override touchInside(x: number, y: number): TouchTarget {
    if (!this.m_bIsForeGuide) return null;
    const touch = this.localToGlobal(x, y);
    return this.m_pForeRect?.contains(touch.x, touch.y) ? null : this;
  }
}
