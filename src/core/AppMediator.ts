import { Container } from '../engine/display/Container.ts';
import { TouchEvent } from '../engine/events.ts';
import { Rect } from '../engine/geometry.ts';
import { Mediator } from '../engine/notify.ts';
import { Screen } from '../engine/platform/Screen.ts';
import { lumo } from '../lumo.ts';

/** The entry class as the root mediator needs it: on the stage, and holding the layers. */
export type RootView = Container;

const DESIGN_ASPECT = 1334 / 750;

/** Owns the eight layers on which everything is drawn, and knows how large the screen is. */
export class AppMediator extends Mediator<RootView> {
  static readonly NAME = 'AppMediator';

  /** The city, town and island maps. */
  readonly mapLevel: Container;
  /** The main screen's bars. */
  readonly menuLevel: Container;
  /** Panels, dialogs and the loading screen. */
  readonly popUpLevel: Container;
  /** Broadcasts that roll over whatever panel is open. */
  readonly tickerLevel: Container;
  /** Toasts, menus and animations above the panels. */
  readonly topLevel: Container;
  /** The guide's arrow and highlight. */
  readonly guideLevel: Container;
  /** Full-screen celebrations. */
  readonly effectLevel: Container;
  /** Notices of gained items and money. */
  readonly coinLevel: Container;

  private listensToClicks = false;

  constructor(root: RootView) {
    super(AppMediator.NAME, root);
    const layer = (name: string): Container => {
      const container = new Container();
      container.name = name;
      return root.addChild(container);
    };
    this.mapLevel = layer('map');
    this.menuLevel = layer('menu');
    this.menuLevel.height = this.stageHeight;
    this.popUpLevel = layer('popup');
    this.tickerLevel = layer('ticker');
    this.topLevel = layer('top');
    this.guideLevel = layer('guide');
    this.effectLevel = layer('effect');
    this.coinLevel = layer('coin');
    // Ground, moving things and menus are painted apart: a change in one leaves the others as they are.
    for (const container of this.layers) container.node.isolate();
  }

  static app(): AppMediator {
    return lumo.AppFacade.getInstance().retrieveMediator(AppMediator.NAME) as AppMediator;
  }

  get root(): RootView {
    return this.viewComponent;
  }

  private get layers(): Container[] {
    return [
      this.mapLevel,
      this.menuLevel,
      this.popUpLevel,
      this.tickerLevel,
      this.topLevel,
      this.guideLevel,
      this.effectLevel,
      this.coinLevel,
    ];
  }

  get frameRate(): number {
    return this.root.stage?.frameRate ?? 60;
  }

  get stageWidth(): number {
    return this.root.stage?.width ?? lumo.AppConfig.CONTENT_WIDTH;
  }

  get stageHeight(): number {
    return this.root.stage?.height ?? lumo.AppConfig.CONTENT_HEIGHT;
  }

  get screenWidth(): number {
    return Screen.current?.width || this.stageWidth;
  }

  get screenHeight(): number {
    return Screen.current?.height || this.stageHeight;
  }

  /** Small popups shrink a little on screens that are wide for their height. */
  get screenScale(): number {
    const scale = this.screenHeight / this.screenWidth / DESIGN_ASPECT + 0.1;
    return scale > 0.95 && scale < 1 ? 0.95 : Math.min(1, scale);
  }

  /** Forgets the player's data and empties the layers; commands, mediators and the layers themselves stay. */
  restart(): void {
    lumo.GameMain.clearClientData();
    for (const layer of this.layers) layer.removeChildren();
    this.mapLevel.node.rest(false);
  }

  /** Whether taps inside the current panel are announced to everybody ("stage_click"). */
  get isClickListerner(): boolean {
    return this.listensToClicks;
  }

  set isClickListerner(on: boolean) {
    if (on === this.listensToClicks) return;
    this.listensToClicks = on;
    if (!on) {
      this.popUpLevel.off(TouchEvent.TAP, this.onStageTap, this);
      return;
    }
    // Later, so that the tap that switched it on is not itself announced.
    lumo.Utils.callLater(() => {
      if (this.listensToClicks) this.popUpLevel.on(TouchEvent.TAP, this.onStageTap, this);
    });
  }

  private onStageTap(event: TouchEvent): void {
    event.stopImmediatePropagation();
    const panel = lumo.UpManager.CurrentPanel;
    if (!panel) return;
    const width = panel.width * this.screenScale;
    const height = panel.height * this.screenScale;
    const box = new Rect(panel.x - width / 2, panel.y - panel.raisedBy - height / 2, width, height);
    if (box.contains(event.stageX, event.stageY)) lumo.AppFacade.sendNotification(lumo.GameCommand.STAGE_CLICK, event);
  }
}
