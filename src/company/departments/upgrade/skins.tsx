/*
 * Lays out the views of the department's upgrade popup and the smaller pieces they are built from.
 * Each skin is typed by the component it dresses, and its part names match the fields which that
 * component declares; renaming one means renaming the other. Fixed words, sizes and pictures are
 * settled here, while the components fill in what depends on data. Where a piece has several
 * looks, the states entries override single properties for the component's current state.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, fillTab, outlined } from '../../../ui/skins/look.ts';
import { PostRows } from '../../../ui/skins/postRows.tsx';
import type { DepartmentJobItem } from './DepartmentJobItem.ts';
import type { DepartmentPosIntro } from './DepartmentPosIntro.ts';
import type { DepartmentUpgradeJobPanel } from './DepartmentUpgradeJobPanel.ts';
import type { DepartmentUpgradePanel } from './DepartmentUpgradePanel.ts';
import type { DepartmentUpgradeView } from './DepartmentUpgradeView.ts';
import type { PostHolder } from './PostHolder.ts';
import type { SkillStrip } from './SkillStrip.ts';
import { staffSkillItem } from './staffSkillItem.ts';

const smallStars = { scaleX: 0.75, scaleY: 0.75 } as const;
/**
 * No height is given here, because DepartmentUpgradeView sets it on both texts: 50 and 78 when the
 * cards are bare, otherwise the 112 of a strip.
 */
const inPlaceOfStrip = { textAlign: 'center', verticalAlign: 'middle', textColor: colours.soft } as const;

/**
 * The column grpBelowRoom grows into the height that the cards leave, and the view pads its top by
 * 206 when the whole office is shown, since that picture reaches down past its group of 234. The
 * hunt's price, the cost row and the words for the top stand one after another, but the view shows
 * just one of them. The free mark shares a group with the hunt button, so hiding the group hides
 * both, and it takes no touches itself, so that it does not cover the button's corner.
 */
export const DepartmentUpgradeViewSkin = skin<DepartmentUpgradeView>((tags, { text }) => {
  const { Page, Card, Group, Ground, Row, Column, Actions, Image, Icon, Title, Heading, Body } = tags;
  const { Tag, Rich, Star, PostHolder, SkillStrip, ComButton } = tags;
  return (
    <Page gap={10} room="FRoom_OfficeWalls_png">
      {/* The cards below may leave room for the whole office. */}
      <Group height={234}>
        <Image part="imgRoom" />
        <Group left={314} right={12} top={14} height={196}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Column left={22} right={18} top={8} bottom={12} gap={0} verticalAlign="middle">
            <Row gap={8}>
              <Icon part="imgDepartment" size={70} />
              <Title part="lblDepartmentLevel" size={46} fit="shrink" grow />
            </Row>
            <Row>
              <Heading part="lblYieldName" size={23} textColor={colours.heading} fit="auto" grow />
              <Title part="lblYield" size={42} textColor={colours.gold} />
            </Row>
            <Heading part="lblCount" size={23} height={44} verticalAlign="middle" underline />
          </Column>
        </Group>
      </Group>
      <Column part="grpBelowRoom" grow>
        <Ground />
      </Column>
      <Card column>
        <Row>
          <Heading text={text('department.asks')} textColor={colours.heading} grow />
          <Star part="needStars" {...smallStars} />
          <Tag colour="blue" parts={{ label: 'lblNeedLevel' }} />
        </Row>
        <SkillStrip part="needSkills" />
        <Body part="lblNoSkills" text={text('department.noSkills')} {...inPlaceOfStrip} />
      </Card>
      <Card look="gold" column>
        <PostHolder part="grpHolder" />
        <SkillStrip part="holderSkills" />
        <Body part="lblVacantTip" text={text('department.vacantTip')} {...inPlaceOfStrip} />
      </Card>
      <Rich part="huntPrice" textAlign="center" />
      <Row part="grpCost" gap={8} horizontalAlign="center">
        <Body text={text('department.upgradeCost')} />
        <Icon source="FCommon_Cash_png" size={34} />
        <Heading part="lblCost" />
      </Row>
      <Heading part="lblAtTop" text={text(602005)} textColor={colours.gold} textAlign="center" />
      <Actions paddingTop={0}>
        <Group part="grpHunt">
          <ComButton part="btnHunt" currentState="Blue" text={text('department.hunt')} />
          <Tag part="freeMark" colour="green" text={text(593155)} right={-6} top={-16} touchEnabled={false} />
        </Group>
        <ComButton part="btnUpgrade" currentState="Yellow" />
      </Actions>
    </Page>
  );
});

/**
 * Of the width of 622 the head takes 130, the arrow 44 and the two gaps 20 each, which leaves 408
 * for the words. The stars and the level sit in one row so that PostHolder can hide them together.
 * The width equals that of SkillStripSkin, so the two line up in the card.
 */
export const PostHolderSkin = skin<PostHolder>(
  ({ Row, Group, Image, StaffHeadIcon, Column, Small, Title, Star, Tag, Icon }) => (
    <Row gap={20} width={622}>
      <Group width={130} height={130}>
        <Image part="imgHeadBg" {...fill} />
        <StaffHeadIcon part="head" horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Column grow gap={6}>
        <Small part="lblPost" size={22} textColor={colours.gold} bold />
        <Title part="lblHolder" />
        <Row part="grpRank">
          <Star part="holderStars" {...smallStars} />
          <Tag colour="blue" parts={{ label: 'lblHolderLevel' }} />
        </Row>
      </Column>
      <Icon source="FCommon_Go_png" size={44} />
    </Row>
  ),
);

/**
 * The scroller is 622 - 2 * 21 = 580 wide, exactly five cells of 116. SkillStrip counts on five
 * cells in view when it decides whether there is more to scroll to, so the insets, the cell's
 * width and that count have to change together. Both arrows start hidden, and stay so until the
 * strip has been given its skills.
 */
export const SkillStripSkin = skin<SkillStrip>(({ Group, Scroller, List, Icon }) => (
  <Group width={622} height={112}>
    <Scroller part="scroller" left={21} right={21} top={0} bottom={0} verticalPolicy="off">
      <List part="list" rowClass={staffSkillItem} layout="row" gap={0} />
    </Scroller>
    <Icon part="imgLeft" source="FDepartment_Previous_png" size={32} left={-10} top={26} visible={false} />
    <Icon part="imgRight" source="FDepartment_Next_png" size={32} right={-10} top={26} visible={false} />
  </Group>
));

/**
 * Only the inner box shrinks in the small state, from 84 to 76; the cell keeps its 116 by 112, so
 * the strip holds five cells in either state. Moved down by 6, the small box ends at 82, close to
 * the 84 of the big one, and the name below needs no shift.
 */
export const Department_StaffSkillItem = skin<staffSkillItem>(({ Group, Image, Label, Small }) => (
  <Group width={116} height={112}>
    <Group width={84} height={84} horizontalCenter={0} states={{ small: { width: 76, height: 76, y: 6 } }}>
      <Image part="imgBack" {...fill} />
      <Image part="imgIcon" {...fill} />
      <Label part="lblLevel" size={22} {...outlined} right={2} bottom={0} />
    </Group>
    <Small part="lblName" size={20} left={2} right={2} bottom={0} textAlign="center" fit="shrink" />
  </Group>
));

/** The posts are the windows of a house, with the words on its roof and the number of the page in its street. */
export const DepartmentUpgradeSkin = skin<DepartmentUpgradePanel>(
  ({ Group, Image, Icon, Heading, UIPage }, { text }) => (
    <Group width={690} height={900}>
      <Image source="FPostHouse_Office_png" {...fillTab} states={{ Shop: { source: 'FPostHouse_Shop_png' } }} />
      <Icon part="imgDepartment" size={112} x={46} y={26} />
      <Heading
        part="lblTip"
        text={text('department.postsTip')}
        size={26}
        textAlign="center"
        verticalAlign="middle"
        x={220}
        y={36}
        width={424}
        height={84}
      />
      <UIPage part="pages" width={658} height={624} x={16} bottom={86} />
      <Group height={60} left={16} right={16} bottom={4}>
        <Image part="btnLeft" source="FDepartment_Previous_png" horizontalCenter={-100} />
        <Heading part="lblPage" {...outlined} horizontalCenter={0} verticalCenter={0} />
        <Image part="btnRight" source="FDepartment_Next_png" horizontalCenter={100} />
      </Group>
    </Group>
  ),
);

/**
 * The size repeats that of the pages part in DepartmentUpgradeSkin. The panel finds its items as
 * the children of the children of grpRows, so the rows must hold the items directly, and their
 * number has to agree with POSTS_A_PAGE, or slots would be skipped or shown twice.
 */
export const DepartmentUpgradeJobSkin = skin<DepartmentUpgradeJobPanel>(({ Group, DepartmentJobItem }) => (
  <Group width={658} height={624}>
    <PostRows post={<DepartmentJobItem />} />
  </Group>
));

/**
 * The open state changes both the window and the colour of the words, the locked state only the
 * words. The picture of 130 in a width of 154 leaves 12 at each side, the same as above it.
 */
export const DepartmentJobItemSkin = skin<DepartmentJobItem>(({ Group, Image, Heading, StaffHeadIcon }) => (
  <Group width={154} height={188}>
    <Image source="FPostHouse_Window_png" {...fill} states={{ open: { source: 'FPostHouse_WindowOpen_png' } }} />
    <Group width={130} height={130} horizontalCenter={0} top={12}>
      <Image part="imgBack" {...fill} />
      <StaffHeadIcon part="head" horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Heading
      part="lblJob"
      size={21}
      left={14}
      right={14}
      bottom={14}
      textAlign="center"
      fit="shrink"
      states={{ open: { textColor: colours.gold }, locked: { textColor: colours.quiet } }}
    />
  </Group>
));

/**
 * The head is set in by 6 on every side, so it measures 102 within the 114 of its background and
 * leaves a rim of it in view.
 */
export const DepartmentPosIntroSkin = skin<DepartmentPosIntro>(({ ListRow, Group, Column, Image, Heading, Small }) => (
  <ListRow well>
    <Group width={114} height={114}>
      <Image part="imgBack" {...fill} />
      <Image part="imgHead" left={6} right={6} top={6} bottom={6} />
    </Group>
    <Column grow gap={4}>
      <Heading part="lblPost" />
      <Small part="lblName" />
    </Column>
  </ListRow>
));
