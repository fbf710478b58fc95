/*
 * Adds up the seconds and moves the green from group to group, in the order of the rows.
 * onGenPreData has to come first and with at least one row, as onEnterFrame reads the current
 * group at once.
 */
import type { SceneCarWayBlock } from './SceneCarWayBlock.ts';
import type { ScenePedestrianBlock } from './ScenePedestrianBlock.ts';
import { SceneSemaphoreGroup } from './SceneSemaphoreGroup.ts';
import type { LightRow } from './SceneTrafficConfig.ts';

/** The lights of a junction: one group after the other has green. Until the first change all of them have. */
export class SceneSemaphore {
  private groups: SceneSemaphoreGroup[] = [];
  private index = 0;
  private time = 0;

  onGenPreData(
    rows: readonly LightRow[],
    streets: Record<string, SceneCarWayBlock>,
    pavements: Record<string, ScenePedestrianBlock>,
  ): void {
    this.groups = rows.map((row) => {
      const group = new SceneSemaphoreGroup();
      group.onGenPreData(row, streets, pavements);
      return group;
    });
  }

  onEnterFrame(step: number): void {
    this.time += step;
    const period = this.groups[this.index].SwitchTime;
    if (this.time < period) return;
    // The rest is kept: at 5.02 of 5 seconds the next group starts with 0.02.
    this.time -= period;
    this.index = (this.index + 1) % this.groups.length;
    this.groups.forEach((group, i) => (group.Available = i === this.index));
  }
}
