import { Facade, type CommandClass } from '../engine/notify.ts';
import { AppMediator, type RootView } from './AppMediator.ts';

/** The one hub of the client: every command and mediator is registered here. */
export class AppFacade extends Facade {
  static readonly STARTUP = 'startup';
  /** The notification sent last; a tabbed popup finds its locked tab by it. */
  static ACTION_NAME = '';
  private static instance: AppFacade | null = null;

  private root: RootView | null = null;

  static getInstance(): AppFacade {
    return (AppFacade.instance ??= new AppFacade());
  }

  /** For the client's own frame, whose notifications no company level holds back. */
  static sendNotification(name: string, body?: unknown, type?: string): void {
    AppFacade.ACTION_NAME = name;
    AppFacade.getInstance().sendNotification(name, body, type);
  }

  startUp(root: RootView): void {
    this.root = root;
    this.registerMediator(new AppMediator(root));
  }

  /** Runs the start-up command once, at once. */
  startupCommand(command: CommandClass): void {
    this.registerCommand(AppFacade.STARTUP, command);
    this.sendNotification(AppFacade.STARTUP, this.root);
    this.removeCommand(AppFacade.STARTUP);
  }
}
