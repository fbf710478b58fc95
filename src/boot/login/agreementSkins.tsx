import { skin } from '../../engine/skin/skin.ts';
import { popupFrame } from '../../ui/skins/look.ts';
import type { UserProtoItem, UserProtoView } from './UserProtoView.ts';

export const UserProtoViewSkin = skin<UserProtoView>(
  ({ Group, Image, FrameImage, List, Scroller, ComButton, PopUpComponent }) => (
    <Group width={680} height={1020}>
      <Image {...popupFrame} />
      <Image part="scene" width={604} height={317} horizontalCenter={0} top={106} />
      <FrameImage source="FCommon_ListItemBg_png" left={38} right={38} top={434} bottom={132} />
      <Scroller left={60} right={56} top={446} bottom={148} horizontalPolicy="off">
        <List part="list_m_userProto" gap={14} />
      </Scroller>
      <ComButton part="m_pBtn" horizontalCenter={0} bottom={42} />
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);

export const Setting_UserProtoItem = skin<UserProtoItem>(({ Column, Body }) => (
  <Column>
    <Body part="m_userProtoTxt" size={24} lineSpacing={6} />
  </Column>
));
