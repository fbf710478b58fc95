import { skin } from '../../engine/skin/skin.ts';
import { popupFrame } from '../../ui/skins/look.ts';
import { InputSkin } from '../../ui/skins/widgets.tsx';
import type { AgeTipsView } from '../login/AgeTipsView.ts';
import type { ExchangeCodeView } from './ExchangeCodeView.ts';
import type { GoodsGetView } from './GoodsGetView.ts';
import type { GoodsItem } from './GoodsItem.ts';
import type { SystemAnnouncement } from '../login/SystemAnnouncement.ts';
import type { SystemAnnouncementItem } from '../login/SystemAnnouncementItem.ts';
import type { VersionUpdateView } from '../login/VersionUpdateView.ts';

/** A text to read, and a button that says so. */
const notice = skin<AgeTipsView | VersionUpdateView>(({ Popup, Scroll, Body, Actions, ComButton }) => (
  <Popup>
    <Scroll minHeight={120} maxHeight={700}>
      <Body part="lbl_tip" size={24} lineSpacing={10} left={10} right={10} />
    </Scroll>
    <Actions>
      <ComButton part="btn" currentState="Yellow" />
    </Actions>
  </Popup>
));
export const Setting_AgeTipsView = notice;
export const VersionUpdateViewSkin = notice;

export const Setting_ExchangeCodeView = skin<ExchangeCodeView>(
  ({ Group, Image, TextInput, ComButton, PopUpComponent }, { text }) => (
    <Group width={620} height={370}>
      <Image {...popupFrame} />
      <TextInput
        part="label_code"
        skin={InputSkin}
        prompt={text(353)}
        maxChars={40}
        left={48}
        right={48}
        height={76}
        y={136}
      />
      <ComButton
        part="cb_exchange_btn"
        currentState="Yellow"
        text={text('redeemBtn')}
        horizontalCenter={0}
        bottom={40}
      />
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);

export const Setting_GoodsItem = skin<GoodsItem>(({ Group, ItemIcon }) => (
  <Group width={130} height={130}>
    <ItemIcon part="icon" />
  </Group>
));

export const Setting_GoodsGetView = skin<GoodsGetView>(({ Popup, Body, Card, Scroller, List, Actions, ComButton }) => (
  <Popup width={660}>
    <Body part="lbl_get_tip" textAlign="center" />
    <Card look="inset" column>
      <Scroller maxHeight={480} horizontalPolicy="off">
        <List part="list_goods" layout="tile" columns={4} gap={10} horizontalAlign="center" top={0} />
      </Scroller>
    </Card>
    <Actions>
      <ComButton part="cb_goto_btn" currentState="Yellow" />
    </Actions>
  </Popup>
));

export const SystemAnnouncementSkin = skin<SystemAnnouncement>(
  ({ Popup, Column, Image, ListBox, Actions, ComButton }) => (
    <Popup width={660} height={940} parts={{ bar: 'PopUp' }}>
      <Column part="m_pImageGroup" gap={12} height={688}>
        <Image part="m_pImage" width={592} height={268} />
        <ListBox parts={{ scroller: 'm_pScroller', list: 'm_pContent' }} />
      </Column>
      <Actions paddingTop={0}>
        <ComButton part="m_pConfirmBtn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);

export const AnnouncementItemSkin = skin<SystemAnnouncementItem>(({ Card, Column, Heading, Body }) => (
  <Card column>
    <Heading part="Title" fit="wrap" />
    {/* Every notice ends in an empty line, which is margin enough. */}
    <Column paddingBottom={-28}>
      <Body part="Content" />
    </Column>
  </Card>
));
