import { piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, fillTab, outlined } from '../../../ui/skins/look.ts';
import { PostRows } from '../../../ui/skins/postRows.tsx';
import { PostsPage } from '../pieces.tsx';
import type { CompanyBuildingJobItem } from './CompanyBuildingJobItem.ts';
import type { CompanyBuildingOfficer } from './CompanyBuildingOfficer.ts';
import type { CompanyOfficerPage } from './CompanyOfficerPage.ts';
import type { OfficerJobItem } from './OfficerJobItem.ts';
import type { OfficerTab } from './OfficerTab.ts';
import type { PublicAddPositionPanel } from './PublicAddPositionPanel.ts';
import type { PublicOfficerPage } from './PublicOfficerPage.ts';

const WIDTH = 658;
const TWO_POSTS = { width: WIDTH, height: 640 };
const TEN_POSTS = { width: WIDTH, height: 624 };

const Board = piece<{ about: string | number }, OfficerTab>(({ about }, { Banner, Title, Body }, { text }) => (
  <Banner scene="Park" parts={{ picture: 'imgBuilding' }} pictureSize={164}>
    <Title text={text('public.board')} />
    <Body text={text(about)} />
  </Banner>
));

export const PublicBuildingOfficerSkin = skin<OfficerTab>(({ UIPage }) => (
  <PostsPage>
    <Board about="public.boardAbout" />
    <UIPage part="pages" {...TWO_POSTS} />
  </PostsPage>
));

export const PublicOfficerPageSkin = skin<PublicOfficerPage>(({ Group, Column, Row, Body, OfficerJobItem }) => (
  <Group {...TWO_POSTS}>
    <Column {...fill} gap={18}>
      <Row horizontalAlign="center">
        <OfficerJobItem part="Job1" />
        <OfficerJobItem part="Job2" />
      </Row>
      <Body part="lblTip" textAlign="center" textColor={colours.soft} />
    </Column>
  </Group>
));

export const OfficerJobItemSkin = skin<OfficerJobItem>(({ Group, Card, Image, Icon, Row, Title, Heading }) => (
  <Group width={322} height={548}>
    <Card column {...fill}>
      <Heading part="lblJob" textAlign="center" textColor={colours.heading} />
      <Group height={340}>
        <Image part="imgBack" {...fill} />
        <Image part="imgBody" width={268} height={328} horizontalCenter={0} bottom={5} />
        <Image part="imgVacant" source="FPublic_defaultMan_png" left={7} right={7} top={7} bottom={7} />
        <Image part="imgCurtain" source="FPublicView_Curtain_png" left={7} right={7} top={7} bottom={7} />
        <Group part="grpHalo" x={143} y={170} width={0} height={0} />
        <Image part="imgLock" source="FOtherView_LockIcon_png" anchorX={55} anchorY={55} x={143} y={170} />
      </Group>
      <Row horizontalAlign="center" height={48}>
        <Heading part="lblName" />
        <Row part="grpPrice" gap={4}>
          <Icon source="FCommon_Silver_png" size={34} />
          <Heading part="lblPrice" textColor={colours.gold} />
        </Row>
      </Row>
      <Row horizontalAlign="center" gap={8}>
        <Icon part="imgAddition" source="FLand_People_png" size={48} />
        <Title part="lblAddition" textColor={colours.met} />
      </Row>
    </Card>
  </Group>
));

/** The directors look out of the windows of a house, with the words on its roof and the number of the page in its street. */
export const CompanyBuildingOfficerSkin = skin<CompanyBuildingOfficer>(
  ({ UIPage, UnlockBanner, Group, Image, Icon, Heading }, { text }) => (
    <Group width={690} height={900}>
      <Image source="FPostHouse_Office_png" {...fillTab} />
      <Image part="imgBuilding" width={112} height={112} x={46} y={22} />
      <Heading
        text={text(599435)}
        size={26}
        textAlign="center"
        verticalAlign="middle"
        x={220}
        y={36}
        width={424}
        height={84}
      />
      <UIPage part="pages" {...TEN_POSTS} x={16} bottom={86} />
      <Group height={60} left={16} right={16} bottom={4}>
        <Icon part="btnLeft" source="FPublicView_Left_png" size={56} horizontalCenter={-110} />
        <Heading part="lblPage" {...outlined} horizontalCenter={0} verticalCenter={0} />
        <Icon part="btnRight" source="FPublicView_Right_png" size={56} horizontalCenter={110} />
      </Group>
      <UnlockBanner part="banner" horizontalCenter={0} verticalCenter={-40} />
    </Group>
  ),
);

export const CompanyBuildingOfficerPageSkin = skin<CompanyOfficerPage>(({ Group, CompanyBuildingJobItem }) => (
  <Group {...TEN_POSTS}>
    <PostRows post={<CompanyBuildingJobItem />} />
  </Group>
));

export const CompanyBuildingJobItemSkin = skin<CompanyBuildingJobItem>(
  ({ Group, Image, Icon, Row, Heading, StaffHeadIcon }) => (
    <Group width={154} height={188}>
      <Image source="FPostHouse_Window_png" {...fill} />
      <Image part="imgBack" x={12} y={12} width={130} height={130} />
      <StaffHeadIcon part="head" x={19} y={19} />
      <Row gap={6} horizontalCenter={0} bottom={9}>
        <Icon source="FStaff_StaffIcon_png" size={32} />
        <Heading part="lblAddition" textColor={colours.met} />
      </Row>
    </Group>
  ),
);

export const PublicAddPositionSkin = skin<PublicAddPositionPanel>(
  ({ Popup, Banner, Heading, Rich, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Post_png">
        <Heading part="lblBuilding" fit="wrap" textAlign="center" />
        <Rich part="lblPrice" textAlign="center" />
      </Banner>
      <Actions>
        <ComButton part="ConfirmBtn" currentState="Yellow" text={text(599503)} />
      </Actions>
    </Popup>
  ),
);
