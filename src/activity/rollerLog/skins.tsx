import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { LuckyRollerLog } from './LuckyRollerLog.ts';
import type { LuckyRollerLogItem } from './LuckyRollerLogItem.ts';

export const LuckyRollerLogSkin = skin<LuckyRollerLog>(
  ({ Popup, Group, Image, Banner, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Popup height={1010}>
      <Image part="imgScene" width={572} height={287} visible={false} />
      <Banner part="grpWinners" scene="Stage" presenter="Champion" picture="FWheels_Winner_png" pictureSize={96}>
        <Heading text={text('rollerLog.intro')} />
      </Banner>
      <Group grow>
        <Image source="FWheels_Cabinet_png" {...fill} />
        <Image source="FWheels_Showroom_png" left={14} right={14} top={11} bottom={13} />
        <ListBox
          part="list"
          parts={{ line: 'NoRewardTips' }}
          tiles={2}
          rowSpacing={0}
          inRoom="dark"
          left={14}
          right={14}
          top={11}
          bottom={13}
          empty={text('rollerLog.empty')}
          emptyPicture="FCat_Cup_png"
        />
      </Group>
      <Actions>
        <ComButton part="ConfirmButton" currentState="Yellow" text={text(744110)} />
      </Actions>
    </Popup>
  ),
);

const line = { size: 21, lineSpacing: 0, textAlign: 'center' } as const;

/** What was won on its shelf, and on the tag who won it. */
export const LuckyRollerLogItemSkin = skin<LuckyRollerLogItem>(
  ({ Group, Image, ItemIcon, Column, Row, Heading, Body, Small, Rich }, { text }) => (
    <Group width={270} height={262}>
      <Image source="FWheels_Bay_png" />
      <ItemIcon part="icon" scaleX={1.2} scaleY={1.2} horizontalCenter={0} y={1} />
      <Column part="RoleCard" left={18} right={18} top={157} height={94} gap={0} touchEnabled>
        <Heading part="NickLabel" size={24} underline textAlign="center" fit="shrink" />
        <Body part="RewardLabel" {...line} bold textColor={colours.gold} fit="shrink" />
        <Rich part="lbl_record" {...line} visible={false} />
        <Row gap={5} horizontalAlign="center">
          <Small part="Info" text={text(744109)} size={20} />
          <Small part="TimeLabel" size={20} fit="shrink" />
        </Row>
      </Column>
    </Group>
  ),
);
