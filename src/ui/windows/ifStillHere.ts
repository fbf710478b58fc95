import { lumo } from '../../lumo.ts';

/** For a window that opens after a while: not when the player has gone elsewhere before that. On an answer, none does. */
export function ifStillHere<Answer>(show: (answer: Answer) => unknown): (answer: Answer) => void {
  const here = lumo.UpManager.CurrentPanel;
  return (answer) => {
    if (lumo.UpManager.CurrentPanel === here) show(answer);
  };
}
