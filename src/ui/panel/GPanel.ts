import { selection } from '../../core/selection.ts';
import { actFor } from '../../engine/faults.ts';
import type { Rect } from '../../engine/geometry.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Mediator, Notification } from '../../engine/notify.ts';
import { MOMENT, showWhenWhole } from '../../engine/resource/showWhenWhole.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from './CComponent.ts';
import { holdsAmount } from './holdsAmount.ts';
import { holdsText } from './holdsText.ts';
import type { WithData } from './viewNames.ts';

/** Every window of the game, and every page of a tabbed one. Feature panels extend `BasePanel`. */
export class GPanel<Data = unknown> extends CComponent {
  /** Whatever the opener passes on. */
  viewData: Data;
  /** Set when the panel was destroyed: answers that still come in for it are dropped. */
  m_bIsClose = false;
  m_pHeight = 0;
  /** The style in which the popup stack shows the panel. */
  _popType = 1;
  /** A page whose tab is not the chosen one. */
  isTabbedAway = false;
  /** Back to what the window is about: what was selected when it was made. */
  selectAgain = selection();
  /** Tells how something has ended: it opens wherever the player is by then. */
  readonly bringsNews: boolean = false;
  /** It covers the screen, or is about what lies below it: no dark lies between the two. */
  readonly leavesDaylight: boolean = false;
  /** Called when it begins to wait for its pictures, and when it can be seen. */
  onVeil: (() => void) | null = null;

  constructor(...[viewData]: WithData<Data>) {
    super();
    this.viewData = (viewData ?? null) as Data;
    this.name = `View${this.hashCode}`;
    showWhenWhole(this, this.patience, () => this.onVeil?.());
  }

  /** Milliseconds that the player may wait for its pictures. */
  protected get patience(): number {
    return MOMENT;
  }

  /** Names a skin of the "app" folder. */
  initApp(path = ''): void {
    this.init(`app/${path}`);
  }

  /** Names a skin of the "components" folder. */
  initCom(path = ''): void {
    this.init(`components/${path}`);
  }

  init(path = ''): void {
    this.init2(lumo.SourceUtils.themeBase() + path);
  }

  init2(skinName = ''): void {
    this.skinName = skinName;
    this.on(Component.CREATION_COMPLETE, this.createCompleteEvent, this);
  }

  onLoaded(skinName?: string): void {
    if (skinName) this.skinName = skinName;
    this.onCreate();
  }

  createCompleteEvent(): void {
    this.off(Component.CREATION_COMPLETE, this.createCompleteEvent, this);
    actFor(this, () => this.onCreate());
  }

  /** The parts stand and the panel is on the stage: fill them. */
  onCreate(): void {}

  /** Two frames after `onCreate`, when the panel has been laid out and painted. */
  childrenCompleted(): void {}

  onrefresh(_force = false): void {}

  /** What the player sees of it: a window with tabs shows one of its pages. */
  get pageOnView(): GPanel {
    return this;
  }

  /** Where it hides what lies below, and may cut a name in half. A scene lies beneath all that is shown with it. */
  get covered(): Rect | null {
    return lumo.PopUpComponent.topOf(this) < Infinity ? this.globalBounds : null;
  }

  /** Whether `onrefresh` would take away what the player has written or ticked, and not sent off yet. */
  get losesWhenRedrawn(): boolean {
    return holdsText(this);
  }

  /** Whether a new page in its place would: it also lacks an amount that he has set, or another draft. */
  get losesWhenRemade(): boolean {
    return this.losesWhenRedrawn || this.children.some(holdsAmount);
  }

  /** Midnight has passed while this window was open, and now it is on view. */
  beginDay(): void {
    this.onrefresh();
  }

  /** What covered the panel has gone. */
  onBack(): void {}

  /** Another tab was chosen. */
  onGotoOther(): void {}

  /** The panel is the one on view again: uncovered, or chosen by its tab. */
  comeIntoView(): void {}

  onDestroy(_mediatorName?: string): void {}

  /** A window that fails is closed; a page or a panel inside another leaves that to its window. */
  takeAway(): boolean {
    return lumo.UpManager.dismiss(this);
  }

  mediator(): Mediator<unknown> | null {
    return null;
  }

  /** The notifications that the panel wants to hear. */
  regNotification(): string[] {
    return [];
  }

  refreshPanel(_body?: unknown): void {
    this.onrefresh();
  }

  handleNotification(notification: Notification): void {
    this.refreshPanel(notification.body);
  }

  resize(): void {}

  get FullScreenScale(): number {
    return lumo.ApplicationMediator.app().stageHeight / this.m_pHeight;
  }

  onStageClick(_event: unknown): void {}

  onViewDataLoaded(): void {}
}
