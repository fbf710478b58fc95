import { lumo } from '../lumo.ts';
import { AppFacade } from './AppFacade.ts';
import { debug } from './debug.ts';

/** Through this the game's features notify each other; what the company's level has not opened yet is held back. */
export class ApplicationFacade {
  static getInstance(): AppFacade {
    return AppFacade.getInstance();
  }

  static get ACTION_NAME(): string {
    return AppFacade.ACTION_NAME;
  }

  static sendNotification(name: string, body?: unknown, type?: string): void {
    debug(`Notification:${name}`);
    // Briefcases are opened from where they were won, whatever the level.
    const isOpen = name === 'OpenBriefcase' || lumo.ConfigFunctionLimit.FunctionIsOpen(name);
    if (isOpen) AppFacade.sendNotification(name, body, type);
  }
}
