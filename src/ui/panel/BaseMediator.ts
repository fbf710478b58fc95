import { attempt } from '../../engine/faults.ts';
import { Mediator, type Notification } from '../../engine/notify.ts';
import type { GPanel } from './GPanel.ts';

interface Listener {
  regNotification(): string[];
  handleNotification(notification: Notification): void;
}

/** Hands the notifications that a panel listed on to the panel. */
export class BaseMediator<View extends Listener = GPanel> extends Mediator<View> {
  /** The panel remembers under this name which mediator is its own. */
  static readonly VIEW_COMPONENT_NAME_KEY = 'BaseMediatorName';

  constructor(view: View, name: string) {
    super(name, view);
    (view as unknown as Record<string, unknown>)[BaseMediator.VIEW_COMPONENT_NAME_KEY] = name;
  }

  override listNotificationInterests(): string[] {
    return this.viewComponent.regNotification();
  }

  override handleNotification(notification: Notification): void {
    attempt(this.viewComponent, () => this.react(notification));
  }

  /** A mediator that knows itself what to do says so here, where a throw is caught. */
  protected react(notification: Notification): void {
    this.viewComponent.handleNotification(notification);
  }
}
