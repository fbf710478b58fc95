import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, popupFrame } from '../../ui/skins/look.ts';
import { InputSkin } from '../../ui/skins/widgets.tsx';
import type { AgeTipsView } from '../login/AgeTipsView.ts';
import type { ExchangeCodeView } from './ExchangeCodeView.ts';
import type { GoodsGetView } from './GoodsGetView.ts';
import type { GoodsItem } from './GoodsItem.ts';
import type { SystemAnnouncement } from '../login/SystemAnnouncement.ts';
import type { SystemAnnouncementItem } from '../login/SystemAnnouncementItem.ts';
import type { VersionUpdateView } from '../login/VersionUpdateView.ts';

/** A text to read, and a button that says so. */
const notice = skin<AgeTipsView | VersionUpdateView>(({ Group, Image, Label, Scroller, ComButton, PopUpComponent }) => (
  <Group width={640}>
    <Image {...popupFrame} />
    <Scroller left={44} right={44} top={118} bottom={140} minHeight={140} maxHeight={700} horizontalPolicy="off">
      <Label part="lbl_tip" size={24} textColor={colours.text} width={552} lineSpacing={10} />
    </Scroller>
    <ComButton part="btn" currentState="Yellow" horizontalCenter={0} bottom={36} />
    <PopUpComponent left={0} right={0} top={0} />
  </Group>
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
  <Group width={140} height={140}>
    <ItemIcon part="icon" horizontalCenter={0} verticalCenter={0} />
  </Group>
));

export const Setting_GoodsGetView = skin<GoodsGetView>(
  ({ Group, Image, Label, List, Scroller, ComButton, PopUpComponent }) => (
    <Group width={660} height={600}>
      <Image {...popupFrame} />
      <Label part="lbl_get_tip" size={24} textColor={colours.text} textAlign="center" left={40} right={40} y={116} />
      <Image source="FCommon_Inset_png" left={32} right={32} top={184} bottom={140} />
      <Scroller left={42} right={42} top={194} bottom={150} horizontalPolicy="off">
        <List part="list_goods" layout="tile" columns={4} gap={4} />
      </Scroller>
      <ComButton part="cb_goto_btn" currentState="Yellow" horizontalCenter={0} bottom={38} />
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);

export const SystemAnnouncementSkin = skin<SystemAnnouncement>(
  ({ Group, Image, List, Scroller, ComButton, PopUpComponent }) => (
    <Group width={660} height={940}>
      <Image {...popupFrame} />
      <Group
        part="m_pImageGroup"
        layout="column"
        horizontalAlign="center"
        gap={12}
        x={34}
        y={112}
        width={592}
        height={688}
      >
        <Image part="m_pImage" width={592} height={268} />
        <Scroller part="m_pScroller" width={592} height={408} horizontalPolicy="off">
          <List part="m_pContent" gap={12} />
        </Scroller>
      </Group>
      <ComButton part="m_pConfirmBtn" currentState="Yellow" horizontalCenter={0} bottom={36} />
      <PopUpComponent part="PopUp" left={0} right={0} top={0} />
    </Group>
  ),
);

export const AnnouncementItemSkin = skin<SystemAnnouncementItem>(({ Group, Image, Label }) => (
  <Group>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Group layout="column" gap={8} left={20} right={20} top={16} bottom={4} touchThrough>
      <Label part="Title" size={25} bold textColor={colours.heading} left={0} right={0} />
      <Label part="Content" size={22} textColor={colours.text} left={0} right={0} />
    </Group>
  </Group>
));
