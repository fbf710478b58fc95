/*
 * Answers the command for the payment chooser by popping up a new `PaymentPanel`.
 */
import { FeatureCommand } from '../../../core/FeatureCommand.ts';
import { lumo } from '../../../lumo.ts';

export class PayCommand extends FeatureCommand {
  static readonly PAYMENT_PANEL = this.answers('PaymentPanel', () => lumo.UpManager.popView(new lumo.PaymentPanel()));
}
