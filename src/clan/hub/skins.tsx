/*
 * Lays out the clan's screens and the small pieces they are built from. Each skin is typed by the
 * view it serves, and its part names are the fields through which that view reaches the pieces, so
 * the two are renamed together. Views ask for a skin by a string that matches the export's name.
 * The hub and the management page share one village, which takes its houses in grpIcons and sets
 * their size by a prop or by the state of the skin.
 */
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { ClanHeadView } from './ClanHeadView.ts';
import type { ClanInfoSubView } from './ClanInfoSubView.ts';
import type { ClanManagerSkill } from './ClanManagerSkill.ts';
import type { ClanManagerSubView } from './ClanManagerSubView.ts';
import type { ClanProgress } from './ClanProgress.ts';

/**
 * Spread into a text tag as its props, so a textColor written after the spread would win over this
 * one.
 */
const onBlue = { textColor: colours.white } as const;
const paleOnBlue = { textColor: 0xd6e9fb } as const;
const POST_COLOUR = 0xffd84f;
/**
 * The three screens that open with the hall's picture share this height. Their emblems are placed
 * by hand to fit it: 192 from y 2 ends at 194.
 */
const HALL = 204;
/** The scene on which the village begins. */
const SQUARE = 150;

/**
 * The callback must run only after the module has loaded, since Village is a const declared
 * further down. In the hall the cash box is 84 high and 12 from the bottom, so it begins at 108
 * and the two rows above it have to end before that. The tip's card starts hidden and comes later
 * in the same group at nearly the same place, so it covers the cash once it is shown.
 */
export const ClanInfoSubViewSkin = skin<ClanInfoSubView>((tags, { text }) => {
  const { Page, Group, Image, FrameImage, Row, Column, Card, Scroll, Space, Icon, Tag, Title, Heading, Body, Small } =
    tags;
  const { Field, ComButton } = tags;
  // Only a figure with a box gives its column a part name, by which the whole column can be
  // tapped, and it is wider for that. With the post's 150 the row needs 150 + 172 + 138 + 138 and
  // three gaps of 6, which is 616.
  const Figure = ({ part, caption, box }: { part: FigurePart; caption: string; box?: 'grpPostAddition' }) => (
    <Column part={box} width={box ? 172 : 138} gap={0}>
      <Heading part={part} size={34} textAlign="center" textColor={POST_COLOUR} fit="shrink" />
      <Small text={text(caption)} size={23} textAlign="center" {...paleOnBlue} fit="shrink" />
    </Column>
  );
  // Contribution, notice and village scroll together, while the hall, the bar of figures and the
  // bottom row stay in place. The notice scrolls by itself inside its bubble: 126 at most, with 4
  // above and 4 below, fill the 134 exactly, so a long notice does not push the houses down. The
  // square and the village stand in a column without a gap, so that the two pictures meet.
  return (
    <Page gap={6}>
      <Group height={HALL}>
        <Image source="FClan_Hall_png" {...fill} />
        <Icon part="imgEmblem" size={192} x={4} y={2} />
        <Icon part="imgEditEmblem" source="FClan_Edit_png" size={48} x={142} y={146} touchEnabled={false} />
        <Column left={204} right={16} top={12} gap={4}>
          <Row gap={10}>
            <Title part="lblName" size={38} {...onBlue} fit="shrink" />
            <Tag parts={{ label: 'lblLevel' }} />
          </Row>
          <Row gap={8}>
            <Icon source="FClan_Position1_png" size={34} />
            <Body part="lblPresident" {...onBlue} fit="shrink" grow />
            <Icon source="FClan_Members_png" size={34} />
            <Body part="lblMembers" bold {...onBlue} />
          </Row>
        </Column>
        <Group part="grpCash" left={204} right={12} bottom={12} height={84}>
          <FrameImage source="FCommon_ListItemBg_png" {...fill} />
          <Row left={8} right={16} verticalCenter={-2} gap={8}>
            <Icon source="FMainUI_ClanCash_png" size={62} />
            <Heading part="lblCash" size={38} underline fit="shrink" grow />
            <Column width={150} gap={0}>
              <Small text={text(300503)} size={23} textAlign="right" fit="shrink" />
              <Small part="lblUpkeep" size={28} bold textAlign="right" fit="shrink" />
            </Column>
          </Row>
        </Group>
        <Card part="grpTip" look="gold" column left={204} right={12} bottom={10} visible={false}>
          <Small part="lblTip" size={22} textColor={colours.onYellow} fit="auto" height={58} verticalAlign="middle" />
        </Card>
      </Group>
      <Group>
        <FrameImage source="FCommon_TitleBar_png" {...fill} />
        <Row gap={6} left={18} right={18} top={8} bottom={10}>
          <Group width={150} height={74}>
            <Icon part="imgTitle" size={78} horizontalCenter={0} y={-26} />
            <Heading
              part="lblPost"
              size={25}
              textColor={POST_COLOUR}
              left={0}
              right={0}
              bottom={-4}
              textAlign="center"
              fit="shrink"
            />
          </Group>
          <Figure part="lblPostAddition" box="grpPostAddition" caption="clan.postAddition" />
          <Figure part="lblTitleAddition" caption="clan.titleAddition" />
          <Figure part="lblLandmarkAddition" caption="clan.landmarkAddition" />
        </Row>
      </Group>
      <Scroll gap={6}>
        <Row gap={8} paddingLeft={12} paddingRight={12}>
          <Icon source="GoldDonate_png" size={34} />
          <Body text={text('clan.contribution')} size={23} fit="shrink" />
          <Heading part="lblContribution" size={26} textColor={colours.gold} />
          <Space />
          <Icon source="Warehouse_png" size={34} />
          <Body text={text('clan.points')} size={23} fit="shrink" maxLines={1} />
          <Heading part="lblPoints" size={26} textColor={colours.gold} />
        </Row>
        <Column gap={0}>
          <Group height={SQUARE}>
            <Image source="FClan_Square_png" x={0} y={0} />
            <Group part="grpNotice" left={160} width={372} top={6} height={134}>
              <Image source="FCommon_Bubble_png" {...fill} />
              <Image source="FCommon_BubbleTail_png" x={2} verticalCenter={0} rotation={90} />
              <Row left={18} right={14} top={4} bottom={4}>
                <Scroll maxHeight={126}>
                  <Body part="lblNotice" size={23} lineSpacing={1} />
                </Scroll>
              </Row>
              <Icon part="imgEditNotice" source="FClan_Edit_png" size={42} right={-18} bottom={-10} />
            </Group>
          </Group>
          <Village />
        </Column>
      </Scroll>
      <Row gap={10}>
        <Field part="inputQQ" kind="number" maxChars={12} height={60} left={null} right={null} grow />
        <Body part="lblQQ" grow />
        <ComButton part="btnRules" currentState="SBlue" text={text(301101)} />
        <ComButton part="btnLeave" currentState="SRed" text={text(300519)} />
      </Row>
    </Page>
  );
});

/**
 * Keeps a figure to the three fields that exist for it; a misspelt part fails to compile.
 */
type FigurePart = 'lblPostAddition' | 'lblTitleAddition' | 'lblLandmarkAddition';

/** A house of the clan's village, on its plot by the path. */
export const ClanManagerSkillSkin = skin<ClanManagerSkill>(({ Group, Image, Icon, Heading }) => (
  <Group width={128} height={134}>
    <Image part="imgPlate" source="FClan_Plate_png" horizontalCenter={0} y={54} />
    <Icon part="imgIcon" size={86} horizontalCenter={0} y={0} />
    <Image source="FCommon_Pill_png" tint={0xfffbe6} left={1} right={1} bottom={0} height={36} />
    <Heading
      part="lblName"
      size={24}
      textColor={0x2f5d2a}
      left={4}
      right={4}
      bottom={3}
      textAlign="center"
      fit="shrink"
    />
    <Image part="imgDot" source="FCommon_RedDot_png" right={-2} top={-4} visible={false} />
  </Group>
));

/** Houses are so much larger where there are few of them, and in rows of three. */
const [LARGE, LARGEST] = [1.04, 1.29];
/**
 * Places the path of one row of houses. The 12 is the distance of the tiles from the top and stays
 * outside the scale, as the tiles grow from their own corner. Row 1 at scale 1 lies at 12 + 143 =
 * 155 and is 104 high; at 1.04 it lies at 160.72 and is 108.16 high. If a house's height or the
 * gap between tiles changes, the step of 139 has to follow.
 */
const onPath = (row: number, scale = 1) => ({ y: 12 + (4 + row * 139) * scale, height: 104 * scale });
/**
 * Width and margins of the tiles count before scaling. Three houses of 128 with two gaps of 6 take
 * 396 of the 400 given, and at 1.29 those 400 cover 516 on the page.
 */
const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });

/**
 * The village with a house for each of the clan's functions: five in a row, or four large ones in the state "few" and
 * three in "least", or always three.
 */
const Village = piece<{ grow?: boolean; threes?: boolean }, { grpIcons: Group }>(
  ({ threes, ...props }, { Group, Image, Tiles }) => (
    <Group {...props}>
      <Image source="FClan_Green_png" {...fill} />
      {(threes ? [0, 1, 2] : [0, 1]).map((row) => (
        <Image
          source="FClan_Path_png"
          left={0}
          right={0}
          {...onPath(row, threes ? LARGEST : 1)}
          states={{ few: onPath(row, LARGE), least: onPath(row, LARGE) }}
        />
      ))}
      {!threes && (
        <Group {...fill} visible={false} states={{ least: { visible: true } }}>
          <Image source="FClan_Strollers_png" x={2} y={172} />
          <Image source="FClan_Family_png" right={2} y={26} />
        </Group>
      )}
      {threes ? (
        <Tiles part="grpIcons" gap={6} width={400} x={72} y={12} {...scaled(LARGEST)} />
      ) : (
        <Tiles
          part="grpIcons"
          gap={3}
          left={3}
          right={3}
          top={12}
          bottom={16}
          states={{
            few: { ...scaled(LARGE), left: 46, right: 46 },
            least: { ...scaled(LARGE), left: 118, right: 118 },
          }}
        />
      )}
    </Group>
  ),
);

/**
 * The row's data is the emblem's number itself. The mark in the corner goes by the emblem in
 * ClanInfo.ClanHead and not by which row is selected. The icon is larger than its group, 152
 * against 135, so it stands out by 8.5 above and below, for which the row's 166 leaves room.
 */
const EmblemSkin = skin<ListItemRenderer<number>>(({ ListRow, Group, Icon }, { data }) => (
  <ListRow selectable width={208} height={166}>
    <Group width={172} height={135}>
      <Icon source={data((id) => lumo.IconHelper.getClanIcon(id))} size={152} horizontalCenter={0} verticalCenter={0} />
      <Icon source="FCommon_CheckOn_png" right={0} bottom={0} visible={data((id) => id === lumo.ClanInfo.ClanHead)} />
    </Group>
  </ListRow>
));

/**
 * Three tiles of 208 need a width of 624. The cost and the button stand outside the list, so they
 * keep their place however many emblems it holds.
 */
export const ClanHeadViewSkin = skin<ClanHeadView>((tags, { text }) => {
  const { Page, Group, Image, Icon, Column, Title, Body, ListBox, Rich, Actions, ComButton } = tags;
  return (
    <Page>
      <Group height={HALL}>
        <Image source="FClan_Hall_png" {...fill} />
        <Icon part="imgEmblem" size={200} x={0} y={-4} />
        <Column left={212} right={20} verticalCenter={0} gap={8}>
          <Title part="lblName" size={40} {...onBlue} fit="shrink" />
          <Body text={text('clan.emblemIntro')} {...onBlue} />
        </Column>
      </Group>
      <ListBox isShort part="emblems" rowSkin={EmblemSkin} tiles={3} />
      <Rich part="lblCost" textAlign="center" />
      <Actions paddingTop={0}>
        <ComButton part="btnSure" currentState="Yellow" text={text(303104)} />
      </Actions>
    </Page>
  );
});

/**
 * The village is asked for rows of three and has three paths, which is room for the nine icons the
 * view can offer; a tenth would stand below the last path. This page must not enter the states
 * "few" or "least": the paths would move to the smaller scale while the houses kept theirs.
 */
export const ClanManagerSubViewSkin = skin<ClanManagerSubView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Card, Icon, Title, Heading, Body, Small } = tags;
  // A plain function that is called in braces, not a tag. Each column grows, so the four share the
  // width of the card.
  const figure = (part: 'lblPost' | 'lblAddition' | 'lblContribution' | 'lblHonor', caption: string) => (
    <Column grow gap={0}>
      <Heading part={part} size={30} textAlign="center" textColor={colours.gold} fit="shrink" />
      <Small text={text(caption)} size={22} textAlign="center" fit="shrink" />
    </Column>
  );
  // The caption keeps its size and the value takes the rest of the row, shrinking when it is too
  // long, as a president's name may be.
  const line = (icon: string, caption: number, part: 'lblPresident' | 'lblMembers' | 'lblUpkeep') => (
    <Row gap={8}>
      <Icon source={icon} size={34} />
      <Small text={text(caption)} size={23} {...paleOnBlue} />
      <Body part={part} bold {...onBlue} fit="shrink" grow />
    </Row>
  );
  return (
    <Page gap={10}>
      <Group height={HALL}>
        <Image source="FClan_Hall_png" {...fill} />
        <Icon part="imgEmblem" size={192} x={4} y={2} />
        <Column left={204} right={16} top={10} gap={2}>
          <Title part="lblName" size={38} {...onBlue} fit="shrink" />
          {line('FClan_Position1_png', 300304, 'lblPresident')}
          {line('FClan_Members_png', 300307, 'lblMembers')}
          {line('FMainUI_ClanCash_png', 300503, 'lblUpkeep')}
          <Small part="lblFounded" size={22} {...paleOnBlue} />
        </Column>
      </Group>
      <Card gap={6} padding={12}>
        {figure('lblPost', 'clan.post')}
        {figure('lblAddition', 'clan.postAddition')}
        {figure('lblContribution', 'clan.contribution')}
        {figure('lblHonor', 'clan.honour')}
      </Card>
      <Village threes grow />
    </Page>
  );
});

/**
 * The part is what setProgress fills: for 40 and 80 the bar gets both numbers, and the meter's own
 * label gets the two percentages.
 */
export const ClanProgressSkin = skin<ClanProgress>(({ Group, Meter }) => (
  <Group width={300}>
    <Meter part="meter" bare {...fill} />
  </Group>
));
