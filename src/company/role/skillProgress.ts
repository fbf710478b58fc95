/**
 * Pours progress into a skill, which rises through every level that it covers. `needed` gives what a level takes, and
 * nothing above the top one, where whatever is left over is lost.
 */
export function pourProgress(
  skill: { level: number; progress: number },
  amount: number,
  needed: (level: number) => number | undefined,
): void {
  skill.progress += amount;
  for (let next = needed(skill.level + 1); next !== undefined; next = needed(skill.level + 1)) {
    if (skill.progress < next) return;
    skill.progress -= next;
    skill.level++;
  }
  skill.progress = 0;
}
