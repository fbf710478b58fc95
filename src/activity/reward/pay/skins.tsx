import { skin } from '../../../engine/skin/skin.ts';
import type { PaymentPanel } from './PaymentPanel.ts';

export const PaymentPanelSkin = skin<PaymentPanel>(({ Popup, Card, Icon, Heading }, { text }) => (
  <Popup>
    <Card part="m_gpWechat">
      <Icon source="FPay_Phone_png" size={96} />
      <Heading grow text={text('pay.chatApp')} />
    </Card>
    <Card part="m_gpAlipay">
      <Icon source="FPay_Card_png" size={96} />
      <Heading grow text={text('pay.walletApp')} />
    </Card>
  </Popup>
));
