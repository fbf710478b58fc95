/*
 * Lays out the feast panel, its glasses, its guest rows and the dialog with the rules. The names
 * given as part are the fields that the view classes declare, so a part and its field must be
 * renamed together. Positions on the table are plain pixels, and the view's tweens and the wine's
 * mask rely on several of them. FamousBanquetFeastItem is imported as a value because the list
 * needs the class itself as rowClass; the view, the dialog and the glass are imported as types.
 */
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import type { Label as TextLabel } from '../../engine/kit/Label.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FamousBanquetFeastItem } from './FamousBanquetFeastItem.ts';
import type { FamousBanquetFeastView } from './FamousBanquetFeastView.ts';
import type { FamousBanquetlDialog } from './FamousBanquetlDialog.ts';
import type { Glass } from './Glass.ts';

/** Wide enough for the table at its own size. */
export const WIDE = 714;
/**
 * Positions of glasses, bottles and labels count from this box's top left corner. It is mirrored
 * about x = 323: the glasses, 100 wide, start at 166 and 380, which leaves 166 on either side.
 */
const TABLE = { width: 646, height: 316 } as const;

/**
 * Spread first in each label, so that what follows it, such as textAlign in Side, wins.
 */
const onTable = { ...outlined, strokeColor: 0x4a1234, stroke: 4, textAlign: 'center', fit: 'shrink' } as const;

/**
 * The order is the depth: stream at the back, then wine, then the glass over both. The wine
 * group's 100 by 80 must agree with BOWL in Glass, which masks it from below. The stream starts at
 * y = -22, and Glass works out its height from that: at level 30 it is 80 - 30 + 22 = 72, so it
 * ends at y = 50, right on the wine.
 */
export const GlassSkin = skin<Glass>(({ Group, Image, Box }) => (
  <Group width={100} height={128}>
    <Box part="stream" color={0xe0486b} width={5} height={100} x={48} y={-22} visible={false} />
    <Group part="wine" width={100} height={80}>
      <Image source="FB_Wine_png" {...fill} />
    </Group>
    <Image source="FB_Glass_png" {...fill} />
  </Group>
));

/**
 * The labels of one drinker, used for both sides of the table. The part names come in as props,
 * and their type lets through just names that Part allows for the view. The caption ends at 160
 * and the figure beside it starts at 164, so the two read as one line however long the number is.
 * At x = 16 and x = 340, with a width of 290, the sides keep 16 pixels from either edge of the
 * table.
 */
const Side = piece<
  {
    x: number;
    name: Part<FamousBanquetFeastView, TextLabel>;
    cup: Part<FamousBanquetFeastView, TextLabel>;
    rest: Part<FamousBanquetFeastView, TextLabel>;
  },
  FamousBanquetFeastView
>(({ x, name, cup, rest }, { Group, Label }, { text }) => (
  <Group x={x} width={290} height={TABLE.height} touchThrough>
    <Label part={name} {...onTable} size={24} left={0} right={0} y={12} />
    <Label part={cup} {...onTable} size={21} left={0} right={0} y={244} />
    <Label text={text(725277)} {...onTable} size={20} textAlign="right" left={0} width={160} y={276} />
    <Label part={rest} {...onTable} size={22} textColor={0xffe27a} textAlign="left" left={164} right={0} y={274} />
  </Group>
));

/**
 * The bottles' x and y here are the same as their rest places in BOTTLES; if they differed, a
 * bottle would end its first pour somewhere else than it began. grpPartner holds glass, bottle and
 * labels, so that one visible flag hides the whole partner.
 */
export const FamousBanquetFeastViewSkin = skin<FamousBanquetFeastView>((tags, { text }) => {
  const { Popup, Group, Box, Image, Row, Rich, Icon, Body, Heading, ListBox, ComButton, Glass: Cup } = tags;
  // dim and grpDice stay out of the column's layout, since the view places them itself. As dim
  // takes no touches, it is mayThrow and not the darkness that blocks a second throw.
  return (
    <Popup width={WIDE} height={1120} gap={12} parts={{ bar: 'bar' }}>
      <Group {...TABLE}>
        <Image source="FB_Feast_png" {...fill} />
        <Cup part="ownGlass" x={166} y={112} />
        <Image part="ownBottle" source="FB_Bottle_png" x={82} y={55} />
        <Side x={16} name="lblOwnName" cup="lblOwnCup" rest="lblOwnLeft" />
        <Group part="grpPartner" {...fill} touchThrough>
          <Cup part="partnerGlass" x={380} y={112} />
          <Image part="partnerBottle" source="FB_Bottle2_png" x={517} y={55} />
          <Side x={340} name="lblPartnerName" cup="lblPartnerCup" rest="lblPartnerLeft" />
        </Group>
        <Icon source="FB_Dice_png" size={74} x={286} y={152} />
      </Group>
      <Rich part="lblRule" textAlign="center" textColor={colours.text} />
      <Row horizontalAlign="center" minHeight={84} gap={20}>
        <Body part="lblSelectTip" text={text('banquet.pickPartner')} textAlign="center" />
        <Group part="grpMedicine" width={260} height={60}>
          <Row left={0} right={0} verticalCenter={0} gap={8}>
            <Icon source="Item_9881_png" size={52} />
            <Body part="lblMedicine" grow fit="shrink" />
            <Heading part="lblMedicineNum" textColor={colours.unmet} />
          </Row>
        </Group>
        <ComButton part="btnThrow" currentState="Yellow" />
      </Row>
      <ListBox
        part="partners"
        rowClass={FamousBanquetFeastItem}
        empty={text('banquet.noPartner')}
        emptyPicture="FCat_Plate_png"
      />
      <Box part="dim" color={0x000000} alpha={0.5} inLayout={false} visible={false} touchEnabled={false} />
      <Group part="grpDice" inLayout={false} touchThrough>
        <Image part="imgDice0" source="Expedition_Dice1_png" visible={false} />
        <Image part="imgDice1" source="Expedition_Dice1_png" visible={false} />
      </Group>
    </Popup>
  );
});

/**
 * A caption over its figure. Each one grows, so the three in a guest's row share its width.
 */
const Gain = piece<
  { title: Part<FamousBanquetFeastItem, TextLabel>; figure: Part<FamousBanquetFeastItem, TextLabel>; colour: number },
  FamousBanquetFeastItem
>(({ title, figure, colour }, { Column, Small, Heading }) => (
  <Column grow gap={2} horizontalAlign="center">
    <Small part={title} size={20} fit="shrink" />
    <Heading part={figure} size={24} textColor={colour} />
  </Column>
));

/**
 * A guest in the list: head on the left, name and remaining amount above, three gains below. The
 * name grows and shrinks its letters, which leaves the amount its room at the right edge.
 */
export const FamousBanquetFeastItemSkin = skin<FamousBanquetFeastItem>(
  ({ ListRow, RoleHead, Column, Row, Heading, Small, Body }) => (
    <ListRow well height={152} selectable>
      <RoleHead part="roleHead" scaleX={0.9} scaleY={0.9} />
      <Column grow gap={8}>
        <Row>
          <Heading part="lblName" size={24} fit="shrink" grow />
          <Small part="lblLeftTitle" size={20} />
          <Body part="lblLeft" size={22} textColor={colours.text} />
        </Row>
        <Row gap={6}>
          <Gain title="lblSocialTitle" figure="lblSocial" colour={colours.met} />
          <Gain title="lblToastTitle" figure="lblToast" colour={colours.gold} />
          <Gain title="lblDrunkTitle" figure="lblDrunk" colour={colours.gold} />
        </Row>
      </Column>
    </ListRow>
  ),
);

/** What a throw comes to, in a picture above its rule. */
const Throw = piece<{ part: Part<FamousBanquetlDialog, TextLabel>; n: number }, FamousBanquetlDialog>(
  ({ part, n }, { Group, Image, Body }) => (
    <Group width={184} height={282}>
      <Image source={`FB_Throw${n}_png`} {...fill} />
      <Body
        part={part}
        size={21}
        left={12}
        right={12}
        top={142}
        bottom={16}
        textAlign="center"
        verticalAlign="middle"
      />
    </Group>
  ),
);

/**
 * RuleLabel stands in the banner, RuleLabel0 to RuleLabel2 under the pictures of the throws, and
 * the other five in the card. The pictures count from 1 and the labels from 0, so RuleLabel0 goes
 * with FB_Throw1_png.
 */
export const FamousBanquetFeastDialogSkin = skin<FamousBanquetlDialog>(
  ({ Popup, Banner, Row, Body, Card, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Stage" presenter="Showman" picture="FB_Dice_png" pictureSize={94}>
        <Body part="RuleLabel" size={25} bold />
      </Banner>
      <Row gap={10}>
        <Throw part="RuleLabel0" n={1} />
        <Throw part="RuleLabel1" n={2} />
        <Throw part="RuleLabel2" n={3} />
      </Row>
      <Card column gap={8}>
        <Body part="RuleLabel3" />
        <Body part="RuleLabel4" />
        <Body part="RuleLabel5" />
        <Body part="RuleLabel6" />
        <Body part="RuleLabel7" />
      </Card>
      <Actions>
        <ComButton part="btn_create" currentState="Yellow" text={text(741123)} />
      </Actions>
    </Popup>
  ),
);
