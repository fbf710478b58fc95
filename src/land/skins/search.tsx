import { skin } from '../../engine/skin/skin.ts';
import { sizes } from '../../ui/skins/look.ts';
import type { BlockSearchView } from '../BlockSearchView.ts';

export const BlockSearchViewSkin = skin<BlockSearchView>(
  ({ Popup, Banner, Body, Rich, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Town" presenter="Scout" picture="FCommon_Survey_png" pictureSize={96}>
        <Body part="m_pContent" />
        <Rich part="m_pPrice" size={sizes.title} bold />
      </Banner>
      <Actions>
        <ComButton part="m_pSearchBtn" currentState="Yellow" text={text('searchBtn')} />
      </Actions>
    </Popup>
  ),
);
