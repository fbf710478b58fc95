import { lumo } from '../lumo.ts';
import type { GPanel } from '../ui/panel/GPanel.ts';

/** Closes this very window: by the time an answer comes, another may lie on top. */
export function closeWindow(panel: GPanel): void {
  if (lumo.UpManager.CurrentPanel === panel) lumo.UpManager.history();
  else lumo.UpManager.dismiss(panel);
}
