import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, fillTab } from '../../ui/skins/look.ts';
import type { EmailView } from './EmailView.ts';
import type { RemindView } from './RemindView.ts';
import type { SecretaryEmailItem } from './SecretaryEmailItem.ts';
import type { SecretaryReceiveView } from './SecretaryReceiveView.ts';
import type { SecretaryRemindItem } from './SecretaryRemindItem.ts';

const page = { width: 690, height: 900 };
const NEW = 10000017;
const INK = 0x6a5a4d;

export const SecretaryContentSkin = skin<EmailView>(
  ({ Group, Column, Room, ListBox, Actions, ComButton }, { text }) => (
    <Group {...page}>
      <Room name="room" source="FRoom_Desk_png" {...fillTab} />
      <Group part="Main" width={page.width} top={0} bottom={0}>
        <Column part="grpList" gap={12} left={16} right={16} top={16} bottom={8}>
          <ListBox
            inRoom="light"
            part="contentList"
            parts={{ scroller: 'scroller' }}
            empty={text(10000019)}
            emptyPicture="FCat_Mailbox_png"
          />
          <Actions>
            <ComButton part="AllDeleteBtn" currentState="Blue" text={text('mail.deleteRead')} />
            <ComButton part="AllGetBtn" currentState="Yellow" text={text('mail.claimAll')} />
          </Actions>
        </Column>
      </Group>
    </Group>
  ),
);

/** An envelope; who wrote it looks out of the stamp. */
export const SecretaryEmailItemSkin = skin<SecretaryEmailItem>(
  ({ Group, Image, RoleHead, Column, Row, Heading, Small, Rich, Tag, Icon }, { text }) => (
    <Group height={180}>
      <Group part="ContentGroup" {...fill}>
        <Image part="envelope" source="FSecretary_Envelope_png" {...fill} />
        <Row left={26} right={152} top={12} bottom={20} gap={14}>
          <Icon part="imgParcel" source="FSecretary_Parcel_png" size={84} />
          <Column grow gap={2}>
            <Row gap={10}>
              <Heading part="MessageTitle" size={26} textColor={INK} maxLines={2} />
              <Tag part="NewImg" colour="red" text={text(NEW)} />
            </Row>
            <Rich part="Message" touchChildren={false} size={23} />
            <Small part="MessageTime" size={20} textColor={INK} />
          </Column>
        </Row>
        <RoleHead
          part="IconGroup"
          parts={{ RoleHeadBg: 'MessageIconBG' }}
          scaleX={0.78}
          scaleY={0.78}
          right={27}
          y={34}
        />
      </Group>
    </Group>
  ),
);

const arrow = { width: 44, height: 44, y: 44, visible: false };

export const SecretaryReceiveSkin = skin<SecretaryReceiveView>((tags, { text }) => {
  const { Page, Group, Image, Column, Row, RoleHead, Title, Heading, Small, Rich, Scroll, Scroller } = tags;
  const { Section, Actions, ComButton, Icon, Line } = tags;
  return (
    <Page>
      <Group grow>
        <Image source="FSecretary_Paper_png" {...fill} />
        <Image source="FSecretary_Airmail_png" left={14} right={14} top={12} height={12} />
        <Column gap={14} left={30} right={30} top={40} bottom={26}>
          <Row gap={18}>
            <RoleHead part="roleHead" scaleX={0.8} scaleY={0.8} />
            <Title part="MessageTitle" textColor={INK} grow />
            <Icon source="FSecretary_Postage_png" size={104} />
          </Row>
          <Line />
          <Scroll>
            <Rich part="Message" size={28} lineSpacing={12} textColor={INK} />
          </Scroll>
          <Image part="scene" width={598} height={195} />
          <Row>
            <Small part="MessageTime" textColor={colours.onTip} grow />
            <Heading part="MessageName" textColor={INK} textAlign="right" />
          </Row>
        </Column>
      </Group>
      <Section part="RewardGroup" parts={{ title: 'RewardTitle' }}>
        <Group height={134}>
          <Scroller part="scroller" {...fill} verticalPolicy="off">
            <Group part="contentList" layout="row" gap={12} height={134} />
          </Scroller>
          <Image part="leftArrow" source="FMainUI_LeftArrow_png" left={-12} {...arrow} />
          <Image part="rightArrow" source="FMainUI_RightArrow_png" right={-12} {...arrow} />
        </Group>
      </Section>
      <Actions>
        <ComButton part="ReturnClose" currentState="Yellow" />
        <Row part="BtnGroup" visible={false}>
          <ComButton part="RefuseBtn" currentState="Blue" text={text('mail.refuse')} />
          <ComButton part="AgreeBtn" currentState="Yellow" text={text('mail.agree')} />
        </Row>
      </Actions>
    </Page>
  );
});

export const SecretaryRemindSkin = skin<RemindView>(({ Page, ListBox }, { text }) => (
  <Page room="FRoom_Desk_png">
    <ListBox
      goesBelow={false}
      inRoom="light"
      part="contentList"
      empty={text(10000018)}
      emptyPicture="FCat_Mailbox_png"
    />
  </Page>
));

/** A sheet of the secretary's pad. */
export const SecretaryRemindItemSkin = skin<SecretaryRemindItem>(
  ({ Group, Image, Column, Row, Icon, Heading, Small, Rich, Tag }, { text }) => (
    <Group>
      <Image source="FSecretary_Memo_png" {...fill} />
      <Image source="FSecretary_Clip_png" left={20} top={-2} />
      <Row gap={14} left={22} right={18} top={26} bottom={16}>
        <Icon part="imgTopic" size={104} />
        <Column grow gap={4}>
          <Row gap={10}>
            <Heading part="MessageTitle" size={26} textColor={INK} />
            <Tag part="NewImg" colour="red" text={text(NEW)} />
          </Row>
          <Rich part="Message" />
          <Small part="MessageTime" size={20} textColor={INK} />
        </Column>
      </Row>
    </Group>
  ),
);
