import { lumo } from '../../lumo.ts';
import type { GPanel } from './GPanel.ts';

/** Closes this very window, or the tabbed one whose page it is: by the time an answer comes, another may lie on top. */
export function closeWindow(panel: GPanel, animate = true): void {
  const { UpManager } = lumo;
  if (UpManager.CurrentPanel?.contains(panel)) UpManager.history(animate);
  else UpManager.dismiss(UpManager.panels.find((covered) => covered.contains(panel)) ?? panel);
}

/** For what ends on the map: all that lies below goes too. False if the player is busy in a window on top, and stays. */
export function returnToMap(panel: GPanel, animate = true): boolean {
  const { UpManager } = lumo;
  const isOnTop = UpManager.CurrentPanel?.contains(panel) ?? false;
  if (isOnTop) UpManager.close(animate);
  else closeWindow(panel);
  return isOnTop;
}
