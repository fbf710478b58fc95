import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import type { ClanLandmarkItem } from './ClanLandmarkItem.ts';
import type { ClanLandmarkMainView } from './ClanLandmarkMainView.ts';
import type { ClanLandmarkPanel } from './ClanLandmarkPanel.ts';
import type { LandmarkRoleItem } from './LandmarkRoleItem.ts';

const BANNER_HEIGHT = 224;
const CONTROLLED = 312258;
/** The calm ground of a banner, beside the landmark. */
const words = { left: 24, width: 386, verticalCenter: -4 } as const;

export const ClanLandmarkSkin = skin<ClanLandmarkPanel>(({ Page, Rich, ListBox }) => (
  <Page>
    <Rich part="lblAbout" size={22} textAlign="center" />
    <ListBox part="landmarks" />
  </Page>
));

export const ClanLandmardkItemSkin = skin<ClanLandmarkItem>(
  ({ Group, Image, Column, Row, Icon, Title, Heading, Body, Rich, Tag }, { text }) => (
    <Group height={BANNER_HEIGHT}>
      <Image part="imgLandmark" {...fill} touchEnabled />
      <Image part="imgVeil" source="FClanLandmark_Veil_png" {...fill} />
      <Column {...words} gap={8}>
        <Row gap={10}>
          <Title part="lblName" size={30} textColor={colours.text} />
          <Group minHeight={34}>
            <Image source="FCommon_Pill_png" tint={colours.frame} {...fill} />
            <Rich part="lblBonus" size={20} bold textColor={colours.white} {...onPlate(12)} />
          </Group>
        </Row>
        <Body part="lblNeeds" size={22} />
        <Column part="grpOccupation" gap={8}>
          <Body part="lblClan" size={22} bold textColor={colours.gold} fit="shrink" />
          <Row gap={8}>
            <Row part="grpSeats" gap={2} />
            <Heading part="lblSeated" size={26} />
            <Row part="grpHeld" gap={6} paddingLeft={12}>
              <Icon source="FCommon_TimeSign_png" size={28} />
              <Body part="lblHeld" size={22} bold />
            </Row>
          </Row>
        </Column>
        <Row part="grpOpens" gap={8}>
          <Icon source="FClanActivity_Lock_png" size={36} />
          <Body part="lblOpens" size={22} bold textColor={colours.gold} />
        </Row>
      </Column>
      <Tag part="tagControl" text={text(CONTROLLED)} right={14} top={12} />
    </Group>
  ),
);

export const ClanLandmarkMainSkin = skin<ClanLandmarkMainView>(
  (
    {
      Page,
      Group,
      Image,
      Scroller,
      Column,
      Row,
      Card,
      Stat,
      Title,
      Heading,
      Body,
      Rich,
      Tag,
      Space,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page gap={10}>
      <Group height={BANNER_HEIGHT}>
        <Image part="imgLandmark" {...fill} />
        <Column {...words} gap={12}>
          <Title part="lblName" size={38} textColor={colours.text} />
          <Body part="lblBonus" size={26} bold textColor={colours.met} fit="shrink" />
          <Body part="lblNeeds" />
        </Column>
        <Tag part="tagControl" text={text(CONTROLLED)} right={14} top={12} visible={false} />
      </Group>
      <Card gap={8} padding={10}>
        <Body part="lblHeldBy" />
        <Heading part="lblClan" fit="shrink" grow />
        <ComButton part="btnClan" currentState="SBlue" text={text('landmark.seeClan')} />
      </Card>
      <Row gap={10}>
        <Column grow>
          <Stat part="lblSeated" icon="FClanLandmark_Seat_png" caption={text('landmark.seated')} />
        </Column>
        <Column part="grpOwnTime" grow visible={false}>
          <Stat part="lblOwnTime" icon="FCommon_TimeSign_png" caption={text('landmark.ownTime')} />
        </Column>
      </Row>
      <Group height={338}>
        <Image source="FClanLandmark_Hall_png" {...fill} />
        <Scroller part="scroller" x={12} width={646} height={214} y={118} verticalPolicy="off">
          <Row part="grpSeats" gap={6} />
        </Scroller>
        <Group part="grpTip" width={330} height={84} y={18} visible={false} touchThrough>
          <Image source="FClanLandmark_Tip_png" {...fill} />
          <Rich part="lblTip" size={22} textColor={colours.white} {...onPlate(10)} />
        </Group>
        <Image part="imgTipArrow" source="FClanLandmark_TipArrow_png" width={28} height={16} y={101} visible={false} />
      </Group>
      <Space />
      <Body part="lblTimes" textAlign="center" />
      <Actions paddingTop={0}>
        <ComButton part="btnCall" currentState="MBlue" text={text(312221)} />
        <ComButton part="btnAction" currentState="MYellow" />
      </Actions>
    </Page>
  ),
);

export const LandmarkRoleItemSkin = skin<LandmarkRoleItem>(
  ({ Group, Image, FrameImage, RoleHead, Icon, Body, Small }) => {
    const centred = { left: 6, right: 6, textAlign: 'center', fit: 'shrink' } as const;
    return (
      <Group width={198} height={214}>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} touchEnabled />
        <Image part="imgSelect" source="FClanTeam_Select_png" {...fill} />
        <RoleHead part="head" scaleX={0.75} scaleY={0.75} horizontalCenter={0} verticalCenter={-44} />
        <Icon part="imgShield" source="FClanLandmark_Shield_png" size={44} right={10} y={10} />
        <Small part="lblLevel" {...centred} y={120} size={20} />
        <Body part="lblName" {...centred} left={3} right={3} y={144} bold size={21} />
        <Small part="lblClan" {...centred} left={16} right={16} y={174} size={20} />
      </Group>
    );
  },
);
