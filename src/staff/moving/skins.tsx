/*
 * Lays out the pages for moving staff, their card and the strip of shops. Each part names a field
 * that the matching class declares, and the class fills it, so the two must be renamed together.
 * Moving in and moving out share one layout, while naming a keeper has its own. The strip's tiles
 * are built from the same shopsInStrip by which the class turns its pages.
 */
import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import { cardFace as CardFace, figureRow, onCard, onSkilledCard, skilledCardSize } from '../widgets/cardPieces.tsx';
import { tickBar as TickBar } from '../widgets/tickPieces.tsx';
import type { StaffAdjustItem } from './StaffAdjustItem.ts';
import type { StaffAdjustManager } from './StaffAdjustManager.ts';
import type { StaffMoveView } from './StaffMoveView.ts';
import { shopsInStrip, type StaffShopStrip } from './StaffShopStrip.ts';

/** Two lines of people are seen whole. */
const HEIGHT = 984;

/**
 * The two pages differ only in the button's caption, given as a text id. The list's empty line is
 * handed out as Lbl_ErrorStaffTips, because the page itself says why nobody is listed.
 */
const movePage = (caption: number) =>
  skin<StaffMoveView>(({ Page, StaffShopStrip, ListBox, Actions, ComButton }, { text }) => (
    <Page height={HEIGHT}>
      <StaffShopStrip part="m_pShops" />
      <TickBar />
      <ListBox part="m_pList" parts={{ line: 'Lbl_ErrorStaffTips' }} tiles={3} emptyPicture="FCat_Chair_png" />
      <Actions paddingTop={0}>
        <ComButton part="Btn_Com" currentState="Yellow" text={text(caption)} />
      </Actions>
    </Page>
  ));

export const StaffAdjustInSkin = movePage(290303);
export const StaffAdjustOutSkin = movePage(290302);

/**
 * Btn_Place starts hidden and is shown by showMore only for somebody with a building. Both buttons
 * are 60 square around an icon of 42, which leaves 9 on every side for the finger. Img_Chosen
 * comes last so that it lies over the rest of the face.
 */
export const StaffAdjustItemSkin = skin<StaffAdjustItem>(({ Group, Row, Image, Icon, Label, StaffSkillBand }) => (
  <Group {...skilledCardSize}>
    <CardFace withSkills>
      <StaffSkillBand part="Group_Skills" {...onSkilledCard.skills} />
      <Label part="Lbl_Post" {...onCard.figure} size={21} />
      <Row {...figureRow} gap={4} left={5} right={5} bottom={10}>
        <Label part="Lbl_Title" size={19} bold textColor={colours.soft} fit="shrink" />
        <Icon source="FStaff_Hobby_png" size={23} />
        <Label part="Lbl_Hobby" size={19} bold fit="shrink" />
      </Row>
      <Group part="Btn_Place" width={60} height={60} x={0} y={36} visible={false}>
        <Icon source="FStaff_Place_png" size={42} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Icon part="Img_Tick" size={46} right={10} y={10} />
      <Group part="Btn_Profile" width={60} height={60} right={3} y={58}>
        <Icon source="FCommon_TextSearchBtn_png" size={42} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Image part="Img_Chosen" {...onCard.chosen} />
    </CardFace>
  </Group>
));

/**
 * Here the empty line is a fixed text, as the page does not write one of its own.
 */
export const StaffAdjustManagerSkin = skin<StaffAdjustManager>(
  ({ Page, StaffShopStrip, ListBox, Actions, ComButton }, { text }) => (
    <Page height={HEIGHT}>
      <StaffShopStrip part="m_pShops" />
      <ListBox part="m_pList" tiles={3} empty={text('staff.move.allKept')} emptyPicture="FCat_Chair_png" />
      <Actions paddingTop={0}>
        <ComButton part="Btn_Com" currentState="Yellow" text={text('staff.move.nameKeeper')} />
      </Actions>
    </Page>
  ),
);

/**
 * The tiles are alike, so their pieces carry a name instead of a part, and the strip finds them
 * with getChildByName. Group_Shops must hold nothing but tiles: the class wires a tap to each
 * child and takes its index as the place on the page.
 */
export const StaffShopStripSkin = skin<StaffShopStrip>((tags) => {
  const { Group, Row, Column, Image, FrameImage, Icon, Title, Small, Meter } = tags;
  // One picture serves both sides. With a scaleX of -1 it is mirrored about its anchor at 18, half
  // of its 36, so it turns on the spot and stays centred at 26 in the width of 52.
  const arrow = (part: 'Btn_Left' | 'Btn_Right', x: number, scaleX: number) => (
    <Group part={part} x={x} y={10} width={52} height={170}>
      <Icon source="FCommon_ArrowRight_png" size={36} x={26} y={67} anchorX={18} scaleX={scaleX} />
    </Group>
  );
  // Four tiles of 134 with three gaps of 6 take 554 of the 558 left between the margins of 50; the
  // right arrow ends at 606 + 52 = 658, the full width. A fifth tile would not fit. Group_Only
  // lies over all this and starts hidden until the strip finds a single shop.
  return (
    <Group width={658} height={190}>
      <FrameImage source="FCommon_Inset_png" {...fill} />
      <Row part="Group_Shops" gap={6} horizontalAlign="center" left={50} right={50} top={10}>
        {Array.from({ length: shopsInStrip }, () => (
          <Group width={134} height={170}>
            <FrameImage source="FCommon_ListItemBg_png" {...fill} touchEnabled />
            <Icon name="picture" size={100} horizontalCenter={0} top={-6} />
            <Small
              name="name"
              size={20}
              bold
              fit="auto"
              textAlign="center"
              verticalAlign="middle"
              lineSpacing={-2}
              left={6}
              right={6}
              top={90}
              height={48}
            />
            <Small name="count" textColor={colours.gold} bold horizontalCenter={0} bottom={8} />
            <Image name="chosen" source="FCommon_Chosen_png" {...fill} />
          </Group>
        ))}
      </Row>
      {arrow('Btn_Left', 0, -1)}
      {arrow('Btn_Right', 606, 1)}
      <Group part="Group_Only" {...fill} visible={false}>
        <Image source="FStaff_Forecourt_png" {...fill} />
        <Icon part="Img_Only" size={168} x={56} y={-14} />
        <Column gap={10} left={282} right={26} verticalCenter={0}>
          <Title part="Lbl_Only" size={36} {...cast()} fit="shrink" />
          <Meter part="only" icon="FStaff_People_png" colour="yellow" />
        </Column>
      </Group>
    </Group>
  );
});
