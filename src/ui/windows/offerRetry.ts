import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/**
 * Tells why the game cannot go on, with one button to try again. The returned function takes the question back, for when
 * the awaited thing comes after all.
 */
export function offerRetry(why: string, retry: () => void): () => void {
  const { UpManager } = lumo;
  UpManager.tell(why, retry, text('retryBtn'));
  const dialog = UpManager.CurrentPanel;
  return () => void (dialog && UpManager.dismiss(dialog));
}
