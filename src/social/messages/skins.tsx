import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onColour, outlined } from '../../ui/skins/look.ts';
import { MessageItemView } from './MessageItemView.ts';
import type { MessagePushView, PushOffer } from './MessagePushView.ts';
import type { OnlineMessageMainView } from './OnlineMessageMainView.ts';

export const MessageMainSkin = skin<OnlineMessageMainView>(({ Page, Banner, Title, Body, ListBox }, { text }) => (
  <Page>
    <Banner scene="Studio" presenter="Operator" picture="FMessages_Bell_png" pictureSize={88} gap={4}>
      <Title text={text('messages.heading')} />
      <Body text={text('messages.intro')} />
    </Banner>
    <ListBox
      part="message_list"
      rowClass={MessageItemView}
      empty={text('messages.none')}
      emptyPicture="FCat_Mailbox_png"
    />
  </Page>
));

const onCall = { ...outlined, stroke: 4, strokeColor: 0x3a1a2e } as const;

/** A call in the colour of what it is about. */
export const MessageItemSkin = skin<MessageItemView>(({ Group, Image, Column, Row, Icon, Label, Rich, ComButton }) => (
  <Group>
    <Image part="imgGround" source="FMessages_Call_png" {...fill} />
    <Row left={14} right={18} top={0} bottom={0} gap={18} paddingTop={14} paddingBottom={22}>
      <Group width={122} height={122}>
        <Image source="FCommon_Halo_png" left={-8} right={-8} top={-8} bottom={-8} />
        <Icon part="imgKind" size={122} />
      </Group>
      <Column grow gap={4}>
        <Row>
          <Label part="TipName" {...onCall} size={28} fit="shrink" grow />
          <Label part="TimeLab" {...onCall} stroke={3} size={20} />
        </Row>
        <Rich part="MessageLab" size={22} bold textColor={colours.white} recolour={onColour} />
      </Column>
      <ComButton part="GoBtn" currentState="SYellow" width={122} />
    </Row>
  </Group>
));

const OfferSkin = skin<ListItemRenderer<PushOffer>>(({ Group, Image, Icon, Heading }, { data }) => (
  <Group width={278} height={190}>
    <Group part="ContentGroup" {...fill}>
      <Image source={data(({ target }) => `FMessages_Target${target}_png`)} {...fill} />
      <Heading
        text={data(({ name }) => name)}
        left={14}
        right={14}
        top={134}
        height={42}
        textAlign="center"
        verticalAlign="middle"
        fit="shrink"
      />
      <Group {...fill} visible={false} states={{ selected: { visible: true } }}>
        <Image source="FCommon_Chosen_png" {...fill} />
        <Icon source="FCommon_RadioOn_png" size={50} right={10} top={8} />
      </Group>
    </Group>
  </Group>
));

export const MessagePushSkin = skin<MessagePushView>(
  ({ Popup, Banner, Body, ListBox, Row, Cost, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Sunset" presenter="Herald" picture="FMessages_Horn_png" pictureSize={96}>
        <Body text={text('messages.pushIntro')} />
      </Banner>
      <ListBox part="PushCombo" rowSkin={OfferSkin} tiles={2} height={396} empty={text('messages.notForPlayers')} />
      <Row horizontalAlign="center">
        <Cost part="Goal" />
      </Row>
      <Actions>
        <ComButton part="YesBtn" currentState="Yellow" text={text('messages.push')} />
      </Actions>
    </Popup>
  ),
);
