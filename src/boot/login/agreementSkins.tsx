import { skin } from '../../engine/skin/skin.ts';
import { popupFrame } from '../../ui/skins/look.ts';
import type { UserProtoItem, UserProtoView } from './UserProtoView.ts';

export const UserProtoViewSkin = skin<UserProtoView>(({ Group, Image, List, Scroller, ComButton, PopUpComponent }) => (
  <Group width={680} height={920}>
    <Image {...popupFrame} />
    <Scroller left={44} right={44} top={112} bottom={140} horizontalPolicy="off">
      <List part="list_m_userProto" gap={14} />
    </Scroller>
    <ComButton part="m_pBtn" horizontalCenter={0} bottom={42} />
    <PopUpComponent left={0} right={0} top={0} />
  </Group>
));

export const Setting_UserProtoItem = skin<UserProtoItem>(({ Group, Label }) => (
  <Group>
    <Label part="m_userProtoTxt" size={25} lineSpacing={8} left={0} right={0} top={0} />
  </Group>
));
