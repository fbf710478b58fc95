import { skin } from '../../engine/skin/skin.ts';
import { popupFrame } from '../../ui/skins/look.ts';
import type { UserProtoItem, UserProtoView } from './UserProtoView.ts';

export const UserProtoViewSkin = skin<UserProtoView>(({ Group, Image, List, Scroller, ComButton, PopUpComponent }) => (
  <Group width={680} height={1000}>
    <Image {...popupFrame} />
    <Image part="scene" width={604} height={317} horizontalCenter={0} top={106} />
    <Scroller left={38} right={38} top={434} bottom={132} horizontalPolicy="off">
      <List part="list_m_userProto" gap={8} />
    </Scroller>
    <ComButton part="m_pBtn" horizontalCenter={0} bottom={42} />
    <PopUpComponent left={0} right={0} top={0} />
  </Group>
));

export const Setting_UserProtoItem = skin<UserProtoItem>(({ Card, Body }) => (
  <Card>
    <Body part="m_userProtoTxt" size={24} lineSpacing={6} grow />
  </Card>
));
