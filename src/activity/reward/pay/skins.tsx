/*
 * Lays out the payment chooser as a picture above two cards. Each `part` must bear the name of a
 * field of `PaymentPanel`, which taps the cards and may hide the first.
 */
import { skin } from '../../../engine/skin/skin.ts';
import type { PaymentPanel } from './PaymentPanel.ts';

export const PaymentPanelSkin = skin<PaymentPanel>(({ Popup, Image, Card, Icon, Heading }, { text }) => (
  <Popup>
    <Image source="FCounter_Till_png" width={572} height={261} />
    <Card well part="m_gpWechat">
      <Icon source="FPay_Phone_png" size={118} />
      <Heading grow text={text('pay.chatApp')} />
    </Card>
    <Card well part="m_gpAlipay">
      <Icon source="FPay_Card_png" size={118} />
      <Heading grow text={text('pay.walletApp')} />
    </Card>
  </Popup>
));
