import { AppConfig } from './platform/AppConfig.ts';

/** The debug log: silent until the shell's or the page's settings switch it on. Never pass secrets. */
export function debug(message: unknown, ...values: unknown[]): void {
  if (AppConfig.LOG_DEBUG) console.log(AppConfig.IS_BROWSER ? message : `nav-sdk-lumo:${message}`, ...values);
}

/** Kept for callers that report a fault nobody acts on; it says nothing. */
export function sayError(_message?: unknown, ..._values: unknown[]): void {}
