import { atMidnight } from '../../core/atMidnight.ts';
import { TouchEvent } from '../../engine/events.ts';
import { attempt } from '../../engine/faults.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { GPanel } from '../panel/GPanel.ts';

/** Milliseconds without a touch. By then the models have heard of the new day, too. */
const REST = 10_000;

atMidnight(() => beginDay(lumo.UpManager.allPanels));

/** Each as soon as it is on view and the player rests: he may be in the middle of a draw or a dance. */
function beginDay(panels: readonly GPanel[]): void {
  const { allPanels } = lumo.UpManager;
  const open = panels.filter((panel) => allPanels.includes(panel));
  const { stage } = lumo.ApplicationMediator.app().root;
  if (!open.length || !stage) return;
  let isBusy = false;
  const touched = (): void => void (isBusy = true);
  stage.on(TouchEvent.BEGIN, touched, undefined, true);
  clock.after(REST, () => {
    stage.off(TouchEvent.BEGIN, touched, undefined, true);
    const rested = isBusy ? undefined : open.find((panel) => panel === lumo.UpManager.CurrentPanel);
    if (rested) attempt(rested, () => rested.beginDay());
    beginDay(open.filter((panel) => panel !== rested));
  });
}
