const steps: (() => void)[] = [];

/** What `GameMain` runs once nothing shows the models any more. */
export const logoutSteps: readonly (() => void)[] = steps;

/** Has a model emptied whenever the player leaves: `static readonly clear = atLogout(() => { … });` */
export function atLogout(clear: () => void): () => void {
  steps.push(clear);
  return clear;
}
