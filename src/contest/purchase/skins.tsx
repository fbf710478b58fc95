import { skin } from '../../engine/skin/skin.ts';
import type { PurchaseTipsView } from './PurchaseTipsView.ts';

export const PurchaseTipsSkin = skin<PurchaseTipsView>(({ Group, ProgressTip }) => (
  <Group>
    <ProgressTip part="m_pTips" currentState="st5" />
  </Group>
));
