import { lumo } from '../../lumo.ts';

/** What the app shell and the platform tell the entry class. */
export interface Entry {
  onGetConfig(): void;
  onLoginSuccess(): void;
  reloadGame(switchAccount?: boolean): void;
  isLogout(): boolean;
  showLoginView(): void;
  setLoadTip(text: string): void;
  showProgress(show: boolean): void;
  hideProgress(): void;
  login_img_vis(visible: boolean): void;
}

export function entry(): Entry {
  return lumo.ApplicationMediator.app().root as unknown as Entry;
}
