import type { Stage } from '../../engine/display/Stage.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import { type CCTouchEventData, cloneTouchEvent, setTouchProperties } from '../../ui/controls/CCTouchEventData.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import { Direction } from '../../ui/sharedEnums.ts';
import { TradeModule } from '../TradeModule.ts';
import { TradeMapState } from '../tradeTypes.ts';
import type { SeaView } from './SeaView.ts';

/** A finger that moved no further still taps. */
const TAP_RANGE = 12;
/** Let go within that time after the last move, the map glides on. */
const GLIDE_TIME = 250;
/** Heard on the stage, so that a finger is followed wherever it goes. */
const FOLLOWED = [TouchEvent.MOVE, TouchEvent.END, TouchEvent.RELEASE_OUTSIDE] as const;

const spread = ([one, other]: readonly CCTouchEventData[]): number =>
  Math.hypot(one.stageX - other.stageX, one.stageY - other.stageY);

/** Drags, glides and zooms a sea map, and hands it its notifications. */
export class SeaMediator<View extends SeaView = SeaView> extends BaseMediator<View> {
  /** The fingers of this gesture, in the order in which they came. */
  m_pTouches: CCTouchEventData[] = [];
  readonly m_pMoveAction = new lumo.MapAcceAction();
  /** From the map's place to the finger. */
  offsetX = 0;
  offsetY = 0;
  /** How far apart two fingers began, and the point of the map between them. */
  m_pScaleStartLen = 0;
  m_pScaleTouchPoint: Point = { x: 0, y: 0 };
  /** Where the finger took hold; none for one that came down while the map glided. */
  private grip: Point | null = null;
  private hasMoved = false;
  private stage: Stage | null = null;

  constructor(view: View, name: string) {
    super(view, name);
    view.on(TouchEvent.BEGIN, this.onTouch, this);
  }

  override onRemove(): void {
    this.endGesture();
    this.m_pMoveAction.onDestroy();
    this.viewComponent.off(TouchEvent.BEGIN, this.onTouch, this);
    super.onRemove();
  }

  onMoveTo({ x, y }: Point): void {
    this.viewComponent.setMapPosition(Math.trunc(x), Math.trunc(y));
  }

  private onTouch(event: TouchEvent): void {
    const known = this.m_pTouches.find(({ touchPointID }) => touchPointID === event.touchId);
    if (known) setTouchProperties(event, known);
    else if (event.type === TouchEvent.BEGIN) this.m_pTouches.push(cloneTouchEvent(event));
    else return;
    if (event.type === TouchEvent.BEGIN) this.follow(this.viewComponent.stage);
    if (event.type === TouchEvent.END) this.letGo(event);
    else if (event.type === TouchEvent.RELEASE_OUTSIDE) this.endGesture();
    else if (this.m_pMoveAction.isLife) return;
    else if (this.m_pTouches.length > 1) this.pinch(event);
    else if (event.type === TouchEvent.BEGIN || !this.grip) this.takeHold(event);
    else this.drag(event, this.grip);
  }

  protected takeHold({ stageX, stageY, at }: TouchEvent): void {
    const { x, y } = this.viewComponent.getMapPosition();
    this.grip = { x: stageX, y: stageY };
    this.offsetX = stageX - x;
    this.offsetY = stageY - y;
    this.m_pMoveAction.lastActionTime = at;
  }

  private drag(event: TouchEvent, grip: Point): void {
    const { viewComponent: view, m_pMoveAction: glide } = this;
    const isFree = view.map_state === TradeMapState.COMMON || view.map_state === TradeMapState.TRAVEL;
    if (!isFree || !TradeModule.m_bCanMoveMap) return;
    if (Math.hypot(event.stageX - grip.x, event.stageY - grip.y) > TAP_RANGE) this.takeOver(event);
    const position = view.getMapPosition();
    view.m_iMoveDirection = position.x < glide.lastPosition.x ? Direction.DIRECTION_LEFT : Direction.DIRECTION_RIGHT;
    glide.follow(position, event.at);
    view.setMapPosition(event.stageX - this.offsetX, event.stageY - this.offsetY);
  }

  /** Each move adds the whole spread since the second finger came: the zoom speeds up. */
  private pinch(event: TouchEvent): void {
    const { viewComponent: view, m_pTouches: touches } = this;
    // The picker hangs over its harbour.
    if (view.map_state === TradeMapState.SELECT_BOAT) return;
    this.takeOver(event);
    if (event.type === TouchEvent.BEGIN || !this.m_pScaleStartLen) {
      const [one, other] = touches;
      this.m_pScaleStartLen = spread(touches);
      this.m_pScaleTouchPoint = view.convertToNodeSpace(
        (one.stageX + other.stageX) / 2,
        (one.stageY + other.stageY) / 2,
      );
    } else {
      const change = (spread(touches) - this.m_pScaleStartLen) / lumo.MapMediator.MAP_SCALE_SPEED;
      view.mapScaleTo(view.scale + change, this.m_pScaleTouchPoint);
    }
  }

  /** The gesture is no tap. */
  private takeOver(event: TouchEvent): void {
    event.claim();
    if (this.hasMoved) return;
    this.hasMoved = true;
    this.viewComponent.touchChildren = false;
    lumo.TaskGuide.stopGuide(true);
  }

  private letGo({ at }: TouchEvent): void {
    const glide = this.m_pMoveAction;
    const wasDrag = this.hasMoved && this.m_pTouches.length === 1;
    if (wasDrag && !glide.isLife && at - glide.lastActionTime < GLIDE_TIME) {
      glide.onAccelerMove(this, this.viewComponent.getMapPosition(), at);
    }
    this.endGesture();
  }

  private endGesture(): void {
    this.follow(null);
    if (this.hasMoved) this.viewComponent.touchChildren = true;
    this.hasMoved = false;
    this.grip = null;
    this.m_pScaleStartLen = 0;
    this.m_pTouches = [];
  }

  private follow(stage: Stage | null): void {
    for (const type of FOLLOWED) this.stage?.off(type, this.onTouch, this);
    this.stage = stage;
    for (const type of FOLLOWED) stage?.on(type, this.onTouch, this);
  }
}
