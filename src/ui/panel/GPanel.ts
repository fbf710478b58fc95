import { Component } from '../../engine/kit/Component.ts';
import type { Notification } from '../../engine/notify.ts';
import { showWhenWhole } from '../../engine/resource/showWhenWhole.ts';
import { lumo } from '../../lumo.ts';
import type { BaseMediator } from './BaseMediator.ts';
import { CComponent } from './CComponent.ts';

/** Every window of the game, and every page of a tabbed one. Feature panels extend `BasePanel`. */
export class GPanel extends CComponent {
  /** Whatever the opener passes on. */
  // oxlint-disable-next-line no-explicit-any -- each panel knows what its own openers hand over.
  viewData: any;
  /** Set when the panel was destroyed: answers that still come in for it are dropped. */
  m_bIsClose = false;
  m_pHeight = 0;
  /** The style in which the popup stack shows the panel. */
  _popType = 1;

  constructor(viewData: unknown = null) {
    super();
    this.viewData = viewData;
    this.name = `View${this.hashCode}`;
    showWhenWhole(this);
  }

  /** Names a skin of the "app" folder. */
  initApp(path = '', _flag = false): void {
    this.init(`app/${path}`);
  }

  /** Names a skin of the "components" folder. */
  initCom(path = '', _flag = false): void {
    this.init(`components/${path}`);
  }

  init(path = '', _flag = false): void {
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
    this.onCreate();
  }

  /** The parts stand and the panel is on the stage: fill them. */
  onCreate(): void {}

  /** Two frames after `onCreate`, when the panel has been laid out and painted. */
  childrenCompleted(): void {}

  onrefresh(_force = false): void {}

  /** What covered the panel has gone. */
  onBack(): void {}

  /** Another tab was chosen. */
  onGotoOther(): void {}

  onDestroy(_mediatorName?: string): void {}

  mediator(): BaseMediator | null {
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
