/*
 * Opens the payment chooser with both choices in sight.
 */
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

export const samples: Samples = {
  async PaymentPanel(game) {
    const { AppConfig, PayCommand } = lumo;
    const before = AppConfig.isWXAppInstalled;
    AppConfig.isWXAppInstalled = true;
    await game.open(PayCommand.PAYMENT_PANEL);
    // The panel reads the flag in `onCreate`, so it can be put back once open.
    AppConfig.isWXAppInstalled = before;
  },
};
