import { AppMediator } from './AppMediator.ts';

/** The name by which the game's features ask for the root. */
export class ApplicationMediator {
  static app(): AppMediator {
    return AppMediator.app();
  }
}
