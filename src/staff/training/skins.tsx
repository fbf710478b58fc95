/*
 * Lays out the pages for raising levels, raising stars and taking courses, the single course
 * offer, and the view for one member's stars. A skin is typed by its view, and the names given as
 * parts tie its elements to that view's fields. The views are imported as types only, so the skins
 * do not load them at run time. What changes with the staff is left to the named parts; fixed
 * words come from text.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import { offerIn } from './offerPieces.tsx';
import type { StaffCourseOffer } from './StaffCourseOffer.ts';
import type { StaffCoursePage } from './StaffCoursePage.ts';
import type { StaffStarUpgrade } from './StaffStarUpgrade.ts';
import type { StaffTrainUp } from './StaffTrainUp.ts';
import type { StaffTrainUpStar } from './StaffTrainUpStar.ts';

/**
 * Shared by the three pages with a list of tiles, so that they stand equally high.
 */
const PAGE_HEIGHT = 1000;

/**
 * Binding the piece to the view once lets the compiler check that the button and chance names are
 * fitting parts of it. Each view therefore needs an offer of its own.
 */
const LevelOffer = offerIn<StaffTrainUp>();

/**
 * Both offers share one caption pattern but differ in state: the one marked main is drawn in
 * 'Yellow', the other in 'Blue'. Here that is the cash button.
 */
export const StaffTrainUpSkin = skin<StaffTrainUp>(({ Page, Banner, Body, ListBox, Actions }, { text }) => (
  <Page height={PAGE_HEIGHT} gap={14}>
    <Banner scene="School" presenter="Teacher" picture="FStaffTrain_Level_png" pictureSize={86}>
      <Body text={text('staff.train.intro.level')} />
    </Banner>
    <TickBar />
    <ListBox part="m_pList" tiles={3} emptyPicture="FCat_Chair_png" />
    <Actions paddingTop={0}>
      <LevelOffer button="Btn_Gold" chance="Lbl_GoldChance" caption="staff.upLevel.gold" />
      <LevelOffer button="Btn_Cash" chance="Lbl_CashChance" caption="staff.upLevel.cash" main />
    </Actions>
  </Page>
));

const StarsOffer = offerIn<StaffTrainUpStar>();

/**
 * Built like the page for levels, with silver as the main offer. The part names must match the
 * fields that StaffTrainUpStar declares, since it writes price and chance there.
 */
export const StaffTrainUpStarSkin = skin<StaffTrainUpStar>(({ Page, Banner, Body, ListBox, Actions }, { text }) => (
  <Page height={PAGE_HEIGHT} gap={14}>
    <Banner scene="Stage" presenter="Champion" picture="FStaffTrain_Stars_png" pictureSize={86}>
      <Body text={text('staff.stars.hint')} size={28} />
    </Banner>
    <TickBar />
    <ListBox part="m_pList" tiles={3} emptyPicture="FCat_Chair_png" />
    <Actions paddingTop={0}>
      <StarsOffer button="Btn_Gold" chance="Lbl_GoldChance" caption="staff.stars.try" />
      <StarsOffer button="Btn_Silver" chance="Lbl_SilverChance" caption="staff.stars.try" main />
    </Actions>
  </Page>
));

/**
 * Serves several courses, so picture and intro are parts rather than fixed values. Group_Ways has
 * no children here: it is a named row for the page to fill.
 */
export const StaffCourseSkin = skin<StaffCoursePage>(({ Page, Banner, Row, Body, Meter, ListBox }, { text }) => (
  <Page height={PAGE_HEIGHT} gap={4}>
    <Banner scene="School" presenter="Chronicler" parts={{ picture: 'Img_Course' }} pictureSize={86}>
      <Body part="Lbl_Intro" fit="auto" />
      <Meter bare part="m_pLeft" caption={text('staff.train.left')} colour="blue" />
    </Banner>
    <TickBar />
    <ListBox part="m_pList" tiles={3} emptyPicture="FCat_Books_png" />
    <Row part="Group_Ways" gap={8} />
  </Page>
));

/**
 * Only the height is fixed. The texts and the button are held by their left and right margins, so
 * they follow whatever width the offer is given, and a long name shrinks instead of running over.
 */
export const StaffCourseOfferSkin = skin<StaffCourseOffer>(({ Group, FrameImage, Heading, Small, ComButton }) => (
  <Group height={150}>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} />
    <Heading part="Lbl_Name" size={23} fit="shrink" textAlign="center" left={8} right={8} top={8} />
    <Small part="Lbl_Gain" bold textColor={colours.met} textAlign="center" left={8} right={8} top={38} />
    <ComButton part="Btn_Train" left={6} right={6} bottom={10} />
  </Group>
));

const StarOffer = offerIn<StaffStarUpgrade>();

/**
 * Covers both a member who can still rise and one at the top. The next star, the arrow, the hint,
 * the offers and Group_Top are separate parts, so that the view can switch them; the skin itself
 * hides none. The widths are tight: the two cards, the arrow and two gaps take 296 + 8 + 44 + 8 +
 * 296 = 652 of the 658 that the stage is wide. The name plate hangs 14 below the stage, which the
 * paddingTop of 14 on the next row makes up for.
 */
export const StaffStarUpgradeSkin = skin<StaffStarUpgrade>(
  ({ Page, Group, Card, Row, Column, Image, Icon, Title, Heading, Body, Small, Star, Space, Actions }, { text }) => (
    <Page>
      <Group width={658} height={440}>
        <Image source="FStaffTrain_Stage_png" {...fill} />
        <Image part="Img_Icon" width={324} height={396} horizontalCenter={0} bottom={0} />
        <Image source="FStaffEffect_NameBg_png" width={460} height={83} horizontalCenter={0} bottom={-14} />
        <Title
          part="Lbl_Name"
          {...outlined}
          strokeColor={0x9c2740}
          fit="shrink"
          textAlign="center"
          left={170}
          right={170}
          bottom={14}
        />
      </Group>
      <Row gap={8} paddingTop={14} horizontalAlign="center">
        <Card column width={296} gap={8}>
          <Small text={text('staff.stars.now')} textAlign="center" />
          <Star part="m_pStarNow" />
          <Row gap={6} horizontalAlign="center">
            <Icon source="FStaff_Score_png" size={36} />
            <Title part="Lbl_ScoreNow" />
          </Row>
        </Card>
        <Icon part="Img_Arrow" source="FStaffTrain_Arrow_png" size={44} />
        <Card part="Group_Next" column look="gold" width={296} gap={8}>
          <Small text={text('staff.stars.next')} textAlign="center" />
          <Star part="m_pStarNext" />
          <Row gap={6} horizontalAlign="center">
            <Icon source="FStaff_Score_png" size={36} />
            <Title part="Lbl_ScoreNext" textColor={colours.met} />
          </Row>
        </Card>
      </Row>
      <Body part="Lbl_Hint" text={text('staff.stars.hint')} size={21} textColor={colours.soft} textAlign="center" />
      <Column part="Group_Top" gap={10}>
        <Card look="gold">
          <Heading text={text('staff.topStars')} textColor={colours.gold} textAlign="center" grow />
        </Card>
        <Image source="FStaffTrain_Summit_png" />
      </Column>
      <Space />
      <Actions part="Group_Offers" paddingTop={0}>
        <StarOffer button="Btn_GoldUp" chance="Lbl_GoldChance" caption="staff.stars.try" />
        <StarOffer button="Btn_SilverUp" chance="Lbl_SilverChance" caption="staff.stars.try" main />
      </Actions>
    </Page>
  ),
);
