import { MoneyRadioBtn } from '../../../company/money/MoneyRadioBtn.ts';
import { text } from '../../../core/words.ts';

const OUTCOMES = 9999310;

/** One of the assistant's choices. Until it is given another title, it is the outcome that its name numbers. */
export class AuctionItemRadioBtn extends MoneyRadioBtn {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.setTitle(text(OUTCOMES + Number(this.name)));
  }
}
