import { report } from '../engine/report.ts';

/** Takes every step, in order; one that fails is reported and keeps none of the others back. */
export function runEach(task: string, steps: readonly (() => unknown)[]): void {
  steps.forEach((step, index) => {
    try {
      step();
    } catch (error) {
      report(`${task}: step ${index + 1} failed`, error);
    }
  });
}
