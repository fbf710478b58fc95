/*
 * Lays out the income page and one row of its list. An element with a part name is the one that
 * the class reaches through its field of the same name; the skins place and style it, and the
 * class fills in texts, visibility and rotation later. The constructors of both classes ask for
 * their skins by name, so a renamed export needs the same change in the string there.
 */
import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import { AddExectedIncomeItem } from './AddExectedIncomeItem.ts';
import type { ExpectedIncome } from './ExpectedIncome.ts';

/**
 * The needle turns about its anchor: the point 24, 156 of its picture is what sits at x 329, y
 * 192, and the panel changes nothing but the rotation. A new needle or gauge picture therefore
 * needs anchor and position adjusted together. The label lbl_jump has to stay touchable, as the
 * panel wires a tap to it.
 */
export const ExpectedIncomeSkin = skin<ExpectedIncome>(
  ({ Page, Group, Image, Row, Column, Label, Heading, Rich, ListBox, Actions, ComButton }, { text }) => (
    <Page height={1000} gap={8} room="FRoom_Office_png">
      <Group minHeight={318}>
        <Image source="FIncomeGuide_Gauge_png" left={-16} right={-16} top={-16} height={326} />
        <Image
          part="needle"
          source="FIncomeGuide_Needle_png"
          x={329}
          y={192}
          anchorX={24}
          anchorY={156}
          scaleX={0.92}
          scaleY={0.92}
        />
        <Group horizontalCenter={0} width={620} minHeight={104} top={214}>
          <Image source="FCompany_Sign_png" {...fill} />
          <Row gap={22} left={22} right={20} top={2} bottom={9}>
            <Label part="lbl_preIncome" {...cast(0x8a4f0c)} size={60} stroke={7} textColor={0xffe27a} />
            <Column gap={4} paddingTop={8} paddingBottom={8} grow>
              <Rich part="lbl_tip" size={23} bold textColor={colours.white} />
              <Heading part="lbl_jump" size={24} textColor={0xa4f291} underline touchEnabled />
            </Column>
          </Row>
        </Group>
      </Group>
      <ListBox
        isShort
        inRoom="light"
        part="m_pList"
        rowClass={AddExectedIncomeItem}
        rowSpacing={6}
        empty={text('company.income.empty')}
        emptyPicture="FCat_Safe_png"
      />
      <Actions>
        <ComButton part="ReturnBtn" currentState="Blue" text={text(402099)} />
      </Actions>
    </Page>
  ),
);

/** Advice of one line each is in view at once, all six; the button reaches into the plate's margin for that. */
export const AddExectedIncomeItemSkin = skin<AddExectedIncomeItem>(({ Card, Column, Icon, Rich, ComButton }) => (
  <Card well minHeight={86} gap={12}>
    <Icon part="img_icon" size={70} />
    <Column gap={0} grow>
      <Rich part="TitleLabel" size={24} bold />
      <Rich part="TipLabel" size={20} textColor={colours.soft} />
    </Column>
    <ComButton part="GoBtn" width={140} top={-12} verticalCenter={0} />
  </Card>
));
