/*
 * Builds the role card from small pieces: the person at the top, captioned figures, tiles of
 * parked cars and a row of actions. The pieces take part names typed to RoleCardInfo, which finds
 * its controls under these names, fills them and decides which are visible. Fixed captions are set
 * here, while the values and the text of the visit button come from the panel. Everything lies
 * inside grpCard, so the panel can hide the whole card until its data has come.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Bound, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { RoleCardCarItem } from './RoleCardCarItem.ts';
import type { RoleCardInfo } from './RoleCardInfo.ts';

/**
 * Keeps the layers of the head on one middle, also when the panel changes the head from 120 to
 * 130.
 */
const centred = { horizontalCenter: 0, verticalCenter: 0 } as const;
/**
 * Turns a short name into a picture's full one: Clan becomes FMainRole_RoleCard_Clan_png.
 */
const pictureOf = (name: string): string => `FMainRole_RoleCard_${name}_png`;

/**
 * The width is fixed and the caption shrinks to fit, so a long word cannot widen the row. With all
 * its buttons visible the row takes 4 × 92 + 230 and four gaps of 8, which is 630.
 */
const Action = piece<{ part: Part<RoleCardInfo, Group>; icon: string; caption: Bound<string> }, RoleCardInfo>(
  ({ part, icon, caption }, { Group, Icon, Small }) => (
    <Group part={part} width={92} height={106}>
      <Icon source={pictureOf(icon)} size={78} horizontalCenter={0} />
      <Small
        text={caption}
        bold
        textColor={colours.text}
        left={0}
        right={0}
        bottom={0}
        textAlign="center"
        fit="shrink"
      />
    </Group>
  ),
);

/**
 * The part is the whole group, so the alpha that the panel sets for a missing tie dims the icon
 * and the caption together.
 */
const Relation = piece<{ part: Part<RoleCardInfo, Group>; icon: string; caption: Bound<string> }, RoleCardInfo>(
  ({ part, icon, caption }, { Group, Icon, Label }) => (
    <Group part={part} width={76} height={88}>
      <Icon source={pictureOf(icon)} size={62} horizontalCenter={0} />
      <Label text={caption} {...outlined} size={20} left={0} right={0} bottom={0} textAlign="center" fit="shrink" />
    </Group>
  ),
);

/** The two that tell how large the company is stand above the others. */
const Figure = piece<
  { part: Part<RoleCardInfo, Label>; icon: string; caption: Bound<string>; isLarge?: boolean },
  RoleCardInfo
>(({ part, icon, caption, isLarge }, { Row, Icon, Column, Small, Heading }) => (
  <Row width={300} height={isLarge ? 112 : 78} gap={14}>
    <Icon source={pictureOf(icon)} size={isLarge ? 88 : 64} />
    <Column grow gap={0}>
      <Small text={caption} size={isLarge ? 24 : 22} fit="shrink" />
      <Heading part={part} size={isLarge ? 48 : 32} textColor={isLarge ? colours.gold : colours.text} fit="shrink" />
    </Column>
  </Row>
));

/**
 * The order of the head's layers is the order of drawing: glow, backing, head, frame and the tag
 * with the level, so the frame lies over the head and the tag over both. The head has no size here
 * because the panel sets it. The privilege icon is made touchable since the panel listens for taps
 * on it; the honour icon beside it has no action.
 */
const Person = piece<object, RoleCardInfo>(
  (_, { Group, Image, CCImage, Row, Column, Icon, Title, Body, Tag }, { text }) => (
    <Group height={240}>
      <Row {...fill} left={20} right={22} bottom={6} gap={36}>
        <Group width={170} height={170} scaleX={1.14} scaleY={1.14}>
          <Image part="imgGlow" source="FCommon_Halo_png" width={184} height={184} {...centred} />
          <Image part="imgHeadBg" width={136} height={136} {...centred} />
          <CCImage part="imgHead" {...centred} />
          <Image part="imgHeadFrame" width={136} height={136} {...centred} />
          <Tag colour="yellow" parts={{ label: 'lblLevel' }} horizontalCenter={0} bottom={0} />
        </Group>
        <Column grow gap={6}>
          <Title part="lblNick" {...outlined} size={36} maxLines={2} />
          <Row gap={6}>
            <Icon part="imgHonor" size={48} />
            <Body part="lblHonor" bold textColor={0xffe9a0} fit="auto" />
            <Tag part="markMaster" colour="red" text="GM" />
            <Icon part="imgPrivilege" size={52} touchEnabled />
          </Row>
          <Row gap={12} paddingLeft={6}>
            <Icon source={pictureOf('Clan')} size={36} />
            <Body part="lblClan" textColor={colours.white} fit="auto" grow />
          </Row>
        </Column>
        <Column gap={8}>
          <Relation part="btnFriend" icon="Friend" caption={text('roleCard.friend')} />
          <Relation part="btnRival" icon="Rival" caption={text('roleCard.rival')} />
        </Column>
      </Row>
    </Group>
  ),
);

/**
 * The upper group has a fixed height, so a new row of figures needs more of it. With the figures
 * two to a row, the person takes 240, the large figures 112 and the three small rows 3 × 78 + 2 ×
 * 4 = 242; with two gaps of 6 that makes 606 of the 632. The cars get the height that is left,
 * four to a row. Actions that the panel hides are still declared here, as it sets each of them by
 * its part name.
 */
export const RoleCardInfoSkin = skin<RoleCardInfo>(
  ({ Page, Group, Image, Column, Tiles, Section, ListBox, Row, ComButton }, { text }) => (
    <Page height={980} room="FRoom_OfficeWalls_png">
      <Column part="grpCard" gap={12} grow>
        <Group height={632}>
          <Image source="FMainRole_RoleCard_Bg_png" {...fill} />
          <Column {...fill} gap={6}>
            <Person />
            <Tiles gap={4} paddingLeft={14}>
              <Figure part="lblIncome" icon="Income" caption={text('roleCard.income')} isLarge />
              <Figure part="lblWorth" icon="Worth" caption={text('roleCard.worth')} isLarge />
            </Tiles>
            <Tiles gap={4} paddingLeft={14}>
              <Figure part="lblRank" icon="Rank" caption={text('roleCard.rank')} />
              <Figure part="lblStaff" icon="Staff" caption={text('roleCard.staff')} />
              <Figure part="lblLand" icon="Land" caption={text('roleCard.land')} />
              <Figure part="lblDreamIncome" icon="Town" caption={text('roleCard.town')} />
              <Figure part="lblVisitors" icon="Visitors" caption={text('roleCard.visitors')} />
              <Figure part="lblPosition" icon="Post" caption={text('roleCard.post')} />
            </Tiles>
          </Column>
        </Group>
        <Section parts={{ title: 'lblCars' }} grow>
          <ListBox
            inRoom="light"
            part="cars"
            rowClass={RoleCardCarItem}
            tiles={4}
            empty={text('roleCard.noCars')}
            emptyPicture="FCat_Car_png"
          />
        </Section>
        <Row horizontalAlign="center" gap={8}>
          <Action part="btnSend" icon="Chat" caption={text(119851)} />
          <Action part="btnCheck" icon="StaffSurvey" caption={text(119852)} />
          <Action part="btnShop" icon="ShopSurvey" caption={text(119854)} />
          <Action part="btnDistribute" icon="Allot" caption={text(119853)} />
          <ComButton part="btnVisit" currentState="Yellow" width={230} />
        </Row>
      </Column>
    </Page>
  ),
);
