import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { TeamAthleticeItem } from './TeamAthleticeItem.ts';
import type { TeamAthleticeNpcPanel } from './TeamAthleticeNpcPanel.ts';
import type { TeamAthleticeWay } from './TeamAthleticeWay.ts';
import type { TeamAthleticsSubView } from './TeamAthleticsSubView.ts';
import type { TeamNpcItem } from './TeamNpcItem.ts';

const SIDE = { width: 658, height: 864 };
const FACE = { width: 139, height: 170, bottom: 6 };
const caption = { ...outlined, stroke: 2, size: 21, bold: false };
const figure = { ...outlined, stroke: 2, size: 22, textColor: 0xffe27a };

export const TeamAthleticsSubSkin = skin<TeamAthleticsSubView>(({ Page, Group, Column, Ground }) => (
  <Page>
    <Group part="m_pContain" grow />
    <Group part="grpStage" grow visible={false}>
      {/* On a high screen, below the board. */}
      <Column {...fill} top={SIDE.height + 12}>
        <Ground />
      </Column>
    </Group>
  </Page>
));

export const TeamAthleticeWayItemSkin = skin<TeamAthleticeWay>(({ Group, Column, Body, ListBox }, { text }) => (
  <Group {...fill} bottom={12}>
    <Column {...fill} gap={12}>
      <Body text={text('teamAthletics.intro')} size={22} textAlign="center" />
      <ListBox part="list" />
    </Column>
  </Group>
));

export const TeamAthleticeItemSkin = skin<TeamAthleticeItem>(({ Group, Image, Column, Row, Icon, Title, Body }) => (
  <Group height={190}>
    <Image part="Bg" {...fill} touchEnabled />
    <Image part="StaffImgRight" {...FACE} right={8} />
    <Image part="StaffImgLeft" {...FACE} right={104} />
    <Column left={24} width={390} verticalCenter={-2} gap={6}>
      <Title part="NameLbl" {...outlined} />
      <Row gap={8}>
        <Body part="MarkText" {...caption} />
        <Body part="MarkContent" {...figure} />
      </Row>
      <Row gap={8}>
        <Body part="RewardText" {...caption} />
        <Body part="RewardContent" {...figure} fit="shrink" grow />
      </Row>
      <Row gap={8}>
        <Body part="StateText" {...caption} />
        <Body part="StateContent" {...figure} />
      </Row>
    </Column>
    <Icon part="WinImage" source="FClan_status4_png" size={64} right={94} bottom={12} />
  </Group>
));

export const TeamAthleticsNpcSkin = skin<TeamAthleticeNpcPanel>(
  ({ Group, Image, Column, Row, Tiles, Icon, Title, Heading, Rich, ComButton }) => (
    <Group {...SIDE}>
      <Image source="FClanTeam_Board_png" {...fill} />
      <Column left={16} right={16} top={14} bottom={16} gap={12}>
        <Row gap={12}>
          <Icon part="m_pBackBtn" source="FClanTeam_Back_png" size={64} />
          <Title part="lblStage" {...outlined} grow />
          <Heading part="ProgressLab" {...figure} size={26} />
        </Row>
        <Rich part="ShowMsg" size={22} textColor={colours.white} textAlign="center" />
        <Tiles part="m_pGroup" gap={10} grow />
        <Row gap={12}>
          <Rich part="AlterMsg" size={24} textColor={colours.white} grow />
          <ComButton part="ChallengeBtn" currentState="Yellow" />
        </Row>
      </Column>
    </Group>
  ),
);

export const TeamNpcItemSkin = skin<TeamNpcItem>(({ Group, Image, CCImage, Icon, Body }) => (
  <Group width={202} height={188}>
    <Image part="Bg" {...fill} touchEnabled />
    <Icon part="HeadBg" size={120} horizontalCenter={0} y={14} />
    <CCImage part="HeadImg" width={108} height={108} horizontalCenter={0} y={20} />
    <Body part="Name" bold size={21} left={8} right={8} y={144} textAlign="center" fit="shrink" />
    <Icon part="WarImg" source="FClanTeam_War_png" size={48} right={12} y={88} />
    <Icon part="Stste" size={56} right={8} y={82} />
    <Image part="m_pSelectBg" source="FClanTeam_Select_png" {...fill} />
  </Group>
));
