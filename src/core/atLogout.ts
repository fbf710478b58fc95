const steps: (() => void)[] = [];

/** What `GameMain` runs after the models whose order counts. */
export const logoutSteps: readonly (() => void)[] = steps;

/** Has a model emptied whenever the player leaves: `static { atLogout(() => this.clear()); }` */
export function atLogout(clear: () => void): void {
  steps.push(clear);
}
