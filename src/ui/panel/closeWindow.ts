import { lumo } from '../../lumo.ts';
import type { GPanel } from './GPanel.ts';

/** Closes this very window, or the tabbed one whose page it is: by the time an answer comes, another may lie on top. */
export function closeWindow(panel: GPanel): void {
  const { UpManager } = lumo;
  if (UpManager.CurrentPanel?.contains(panel)) UpManager.history();
  else UpManager.dismiss(UpManager.panels.find((covered) => covered.contains(panel)) ?? panel);
}
