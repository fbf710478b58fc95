/*
 * Lays out the two message windows and the rows of their lists. The main list names a row class,
 * `MessageItemView`; the push list names only a row skin, so `OfferSkin` must draw an offer from
 * its data alone. Parts without a text or a source are left for the view classes to fill.
 */
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { MessageItemView } from './MessageItemView.ts';
import type { MessagePushView, PushOffer } from './MessagePushView.ts';
import type { OnlineMessageMainView } from './OnlineMessageMainView.ts';

/**
 * The samples' `allow` table names `message_list`, and `GoBtn` of the row below: a new name for
 * either part must be carried there.
 */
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

export const MessageItemSkin = skin<MessageItemView>(({ Card, Column, Row, Icon, Heading, Small, Rich, ComButton }) => (
  <Card well>
    <Icon part="imgKind" size={102} />
    <Column grow gap={4}>
      <Row>
        <Heading part="TipName" grow />
        <Small part="TimeLab" />
      </Row>
      <Rich part="MessageLab" size={22} />
    </Column>
    <ComButton part="GoBtn" currentState="SBlue" width={128} />
  </Card>
));

/**
 * The name lies on the picture: from 134 and 42 high, it ends at 176 and leaves 14 below it, like
 * the 14 at each side. A target of 2 draws `FMessages_Target2_png`. The chosen mark stays hidden
 * until the row's state is `selected`.
 */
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

/**
 * The list's 396 hold two rows of 190 with 16 over, so a change to the height of `OfferSkin`
 * touches this one too.
 */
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
