import { exposeGlobals } from '../globals.ts';
import { AppConfig } from './AppConfig.ts';
import { NativeHelper } from './NativeHelper.ts';

/** What the hosting page may set before the game loads: its settings and hooks go into what it is handed. */
interface HostPage {
  lumoSetup?: (settings: typeof AppConfig) => void;
  AppConfig?: typeof AppConfig;
  NativeHelper?: typeof NativeHelper;
}

/** Lets the hosting page fill in the settings. Called once, after the classes stand and before the game starts. */
export function meetHostPage(): void {
  exposeGlobals();
  const page = globalThis as HostPage;
  page.AppConfig = AppConfig;
  page.NativeHelper = NativeHelper;
  page.lumoSetup?.(AppConfig);
}
