import { text } from '../../core/words.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

const TEXT = { claim: 742234, go: 742236 };

/** The button of a row in the task centre: it takes the reward, leads to where it is earned, or is not there. */
export function showOffer(button: ComButton, offer: 'claim' | 'go' | null): void {
  button.visible = offer !== null;
  if (!offer) return;
  button.text = text(TEXT[offer]);
  button.changeCurrentState(offer === 'claim' ? 'SYellow' : 'SBlue');
}
