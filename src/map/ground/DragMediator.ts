import type { Container } from '../../engine/display/Container.ts';
import { Stage } from '../../engine/display/Stage.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import { Mediator } from '../../engine/notify.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { type CCTouchEventData, cloneTouchEvent, setTouchProperties } from '../../ui/controls/CCTouchEventData.ts';
import { MapAcceAction } from './MapAcceAction.ts';

/** Any map, as the finger moves it. */
interface DraggedMap extends Container {
  getPosition(): Point;
  showObjects(visible?: boolean): void;
}

/** A finger that moved no further taps. */
const TAP_RANGE = 20;
/** Let go within that time after the last move, the map glides on. */
const GLIDE_TIME = 250;
/** A window that is being pulled changes in every frame; the server is asked when it has rested that long. */
const RESIZE_REST = 200;

/** Moves a map under the finger and tells a tap from a drag. The mediator of the map on show bears one name for all. */
export abstract class DragMediator<View extends DraggedMap> extends Mediator<View> {
  static readonly NAME: string = 'MapMediator';
  /** Two fingers that part by so many pixels change a map's scale by one. */
  static readonly MAP_SCALE_SPEED = 900;

  /** The fingers of this gesture, in the order in which they came. */
  m_pTouches: CCTouchEventData[] = [];
  m_pIsMove = false;
  m_pIsDoubleTap = false;
  /** From the map's place to the finger. */
  offsetX = 0;
  offsetY = 0;
  m_pStartPos: Point = { x: 0, y: 0 };
  readonly m_pMoveAction = new MapAcceAction();
  private stage: Stage | null = null;
  private fittedHeight = lumo.ApplicationMediator.app().stageHeight;
  private cancelRefresh: (() => void) | null = null;

  constructor(map: View) {
    super(DragMediator.NAME, map);
    map.touchEnabled = true;
    map.on(TouchEvent.BEGIN, this.touchedHandler, this);
  }

  get map(): View {
    return this.viewComponent;
  }

  get isMoving(): boolean {
    return this.m_pIsMove || this.m_pMoveAction.isLife;
  }

  /** Whether the map takes no touches for now. */
  protected get isHeld(): boolean {
    return false;
  }

  /** Puts the map there, as far as it may go, and lays its ground. */
  protected abstract dragTo(x: number, y: number): void;

  /** The map has come to rest: now what stands on it is asked for. */
  abstract refresh(): void;

  protected abstract onTap(stageX: number, stageY: number): void;

  override onRegister(): void {
    super.onRegister();
    lumo.ApplicationMediator.app().root.stage?.on(Stage.RESIZE, this.fit, this);
  }

  override onRemove(): void {
    lumo.ApplicationMediator.app().root.stage?.off(Stage.RESIZE, this.fit, this);
    this.cancelRefresh?.();
    super.onRemove();
  }

  /** A higher window may reach past the map's edge, and shows land that nobody has asked for yet. */
  private fit(): void {
    const { stageHeight } = lumo.ApplicationMediator.app();
    if (stageHeight === this.fittedHeight) return;
    this.fittedHeight = stageHeight;
    this.keepInView();
    this.cancelRefresh?.();
    this.cancelRefresh = clock.after(RESIZE_REST, () => this.refresh());
  }

  protected keepInView(): void {
    const { x, y } = this.map.getPosition();
    this.dragTo(x, y);
  }

  touchedHandler(event: TouchEvent): void {
    if (this.isHeld || this.m_pMoveAction.isLife) {
      // The gesture ends all the same, or its finger would count at the next one.
      if (event.type === TouchEvent.END || event.type === TouchEvent.RELEASE_OUTSIDE) this.endGesture();
      return;
    }
    if (event.type === TouchEvent.BEGIN) this.listen();
    let touch = this.m_pTouches.find(({ touchPointID }) => touchPointID === event.touchId);
    if (touch) setTouchProperties(event, touch);
    else this.m_pTouches.push((touch = cloneTouchEvent(event)));
    this.onTouchs(this.m_pTouches);
    if (event.type === TouchEvent.END) {
      this.m_pIsDoubleTap = this.m_pTouches.length > 1 || !event.isMeant;
      this.onTouchEventEnd(touch);
    } else if (event.type === TouchEvent.RELEASE_OUTSIDE) {
      // The platform took the finger away: that is no tap, and the map stays where it is.
      const hasMoved = this.m_pIsMove;
      this.endGesture();
      if (hasMoved) this.rest();
    }
  }

  private listen(): void {
    this.unlisten();
    const { stage } = this.map;
    this.stage = stage;
    stage?.on(TouchEvent.END, this.touchedHandler, this);
    stage?.on(TouchEvent.RELEASE_OUTSIDE, this.touchedHandler, this);
    // A step that the player has to take keeps the map in its place.
    if (!lumo.TaskGuide.isForeGuide()) stage?.on(TouchEvent.MOVE, this.touchedHandler, this);
  }

  private unlisten(): void {
    this.stopFollowing();
    this.stage?.off(TouchEvent.END, this.touchedHandler, this);
    this.stage?.off(TouchEvent.RELEASE_OUTSIDE, this.touchedHandler, this);
    this.stage = null;
  }

  /** Until it is lifted, the finger moves the map no more. */
  protected stopFollowing(): void {
    this.stage?.off(TouchEvent.MOVE, this.touchedHandler, this);
  }

  protected endGesture(): void {
    this.unlisten();
    this.m_pIsMove = false;
    this.m_pTouches = [];
  }

  onTouchs(touches: readonly CCTouchEventData[]): void {
    if (touches.length === 1) this.onTouchHandle(touches[0]);
  }

  onTouchHandle({ type, stageX, stageY, at }: CCTouchEventData): void {
    const { map } = this;
    if (type === TouchEvent.BEGIN) {
      this.offsetX = stageX - map.x;
      this.offsetY = stageY - map.y;
      this.m_pStartPos = { x: stageX, y: stageY };
      this.m_pMoveAction.lastActionTime = at;
    } else if (type === TouchEvent.MOVE) {
      if (Math.hypot(stageX - this.m_pStartPos.x, stageY - this.m_pStartPos.y) > TAP_RANGE) this.m_pIsMove = true;
      this.m_pMoveAction.follow(map.getPosition(), at);
      this.dragTo(stageX - this.offsetX, stageY - this.offsetY);
    }
  }

  onTouchEventEnd({ stageX, stageY, at }: CCTouchEventData): void {
    const { m_pMoveAction: glide, map } = this;
    const [hasMoved, isSingle] = [this.m_pIsMove, !this.m_pIsDoubleTap];
    this.endGesture();
    if (hasMoved && at - glide.lastActionTime < GLIDE_TIME) glide.onAccelerMove(this, map.getPosition(), at);
    if (glide.isLife) return;
    if (hasMoved) this.rest();
    // After a visit the land on show is no map any more, until the way home has been answered.
    else if (isSingle && lumo.SceneData.MapType !== -1) this.onTap(stageX, stageY);
  }

  private rest(): void {
    this.refresh();
    this.map.showObjects(true);
  }

  onMoveTo({ x, y }: Point): void {
    this.dragTo(Math.trunc(x), Math.trunc(y));
    if (!this.m_pMoveAction.isLife) this.rest();
  }

  destory(): void {
    this.map.off(TouchEvent.BEGIN, this.touchedHandler, this);
    this.endGesture();
    this.m_pMoveAction.onDestroy();
    lumo.ApplicationFacade.getInstance().removeMediator(DragMediator.NAME);
  }
}
