import { skin } from '../../engine/skin/skin.ts';
import type { BlockSearchView } from '../BlockSearchView.ts';

export const BlockSearchViewSkin = skin<BlockSearchView>(
  ({ Popup, Banner, Body, Rich, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Survey_png">
        <Body part="m_pContent" textAlign="center" />
      </Banner>
      <Rich part="m_pPrice" size={40} bold textAlign="center" />
      <Actions>
        <ComButton part="m_pSearchBtn" currentState="Yellow" text={text('searchBtn')} />
      </Actions>
    </Popup>
  ),
);
