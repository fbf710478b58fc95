import * as appearance from './appearance.ts';
import * as dialogs from './dialogs.ts';
import * as masks from './masks.ts';
import * as missing from './missing.tsx';
import * as renewal from './renewal.ts';
import * as stack from './stack.ts';
import * as tabs from './tabs.ts';
import * as titleBar from './titleBar.ts';
import { windows } from './windows.ts';

/** The windows of the game: everything that opens, goes back or closes passes here. */
export const UpManager = Object.assign(windows, {
  ...appearance,
  ...masks,
  ...stack,
  ...tabs,
  ...dialogs,
  ...titleBar,
  ...renewal,
  ...missing,
});
