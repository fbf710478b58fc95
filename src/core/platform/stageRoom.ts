import { lumo } from '../../lumo.ts';

export function heightBelowNotch(): number {
  return lumo.ApplicationMediator.app().stageHeight - lumo.AppConfig.notch;
}

/** What that is more than on the screen that windows are composed on. */
export const heightToSpare = (): number => Math.max(0, heightBelowNotch() - lumo.AppConfig.CONTENT_HEIGHT);
