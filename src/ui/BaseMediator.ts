import { Mediator, type Notification } from '../engine/notify.ts';
import type { GPanel } from './GPanel.ts';

/** Hands the notifications that a panel listed on to the panel. */
export class BaseMediator extends Mediator<GPanel> {
  /** The panel remembers under this name which mediator is its own. */
  static readonly VIEW_COMPONENT_NAME_KEY = 'BaseMediatorName';

  constructor(view: GPanel, name: string) {
    super(name, view);
    (view as unknown as Record<string, unknown>)[BaseMediator.VIEW_COMPONENT_NAME_KEY] = name;
  }

  override listNotificationInterests(): string[] {
    return this.viewComponent.regNotification();
  }

  override handleNotification(notification: Notification): void {
    this.viewComponent.handleNotification(notification);
  }
}
