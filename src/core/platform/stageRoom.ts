import { lumo } from '../../lumo.ts';

export function heightBelowNotch(): number {
  const { isPHX, BangHeight } = lumo.AppConfig;
  return lumo.ApplicationMediator.app().stageHeight - (isPHX ? BangHeight : 0);
}

/** What that is more than on the screen that windows are composed on. */
export const heightToSpare = (): number => Math.max(0, heightBelowNotch() - lumo.AppConfig.CONTENT_HEIGHT);
