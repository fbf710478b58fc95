import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { AwardItemInfo } from './AwardItemInfo.ts';

export const AwardItemInfoSkin = skin<AwardItemInfo>(
  ({ Popup, Group, Image, Icon, ItemIcon, Title, Rich, Body, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={240}>
        <Image source="FCommon_Inset_png" {...fill} />
        <Icon source="FCommon_Halo_png" size={240} horizontalCenter={0} />
        <ItemIcon part="item_icon" scaleX={1.2} scaleY={1.2} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Title part="txt_showName" textAlign="center" />
      <Rich part="text_content" textAlign="center" />
      <Body
        part="lblIntro"
        text={text(509062)}
        underline
        touchEnabled
        height={60}
        textAlign="center"
        verticalAlign="middle"
      />
      <Actions>
        <ComButton part="ConfirmBtn" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);
