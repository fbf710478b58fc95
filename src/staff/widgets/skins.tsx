/*
 * Lays out the staff heads, portraits, skill cells and cards as trees of pieces. Each `part` name
 * binds a piece to the field of that name on the component the skin is typed for, so a field and
 * its part have to be renamed together. Later siblings lie over earlier ones, which is why marks
 * for a chosen card come last. The upright cards take their sizes and places from
 * `cardPieces.tsx`, so a change there moves them together.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { ShopStaffItem } from '../../shop/staff/ShopStaffItem.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { cardFace as CardFace, cardSize, figureRow, onCard, onSkilledCard, skilledCardSize } from './cardPieces.tsx';
import type { HeadhuntingBaseItem } from './HeadhuntingBaseItem.ts';
import type { StaffHead } from './StaffHead.ts';
import type { StaffPortrait } from './StaffPortrait.ts';
import type { StaffSkillItem } from './StaffSkillItem.ts';
import type { StaffSmallSkillItem } from './StaffSmallSkillItem.ts';
import type { StaffTickCard } from './StaffTickCard.ts';

/**
 * `as const` keeps `textAlign` the literal 'center'; without it the type would widen to string
 * when this is spread into a label.
 */
const figure = { size: 23, bold: true, textColor: colours.white, textAlign: 'center' } as const;

/** As high as its head, and its name where that shows. */
export const StaffHeadSkin = skin<StaffHead>(({ Group, Column, Image, Label, StaffHeadIcon, Star }) => (
  <Group width={130}>
    <Column gap={2} left={0} right={0} top={0}>
      <Group width={130} height={130}>
        <Image part="m_pHeadBg" {...fill} touchEnabled />
        <StaffHeadIcon part="m_pIcon" x={11} y={4} scaleX={0.93} scaleY={0.93} />
        <Image source="FCommon_Pill_png" tint={colours.frame} x={8} y={109} width={114} height={25} />
        <Star part="m_pStar" x={12} y={111} scaleX={0.45} scaleY={0.45} />
        <Group x={-4} y={-2} height={32}>
          <Image source="FCommon_Pill_png" tint={colours.frame} {...fill} />
          <Label part="m_pLevel" {...figure} left={8} right={8} verticalCenter={0} />
        </Group>
      </Group>
      <Label part="m_pName" size={20} bold textAlign="center" fit="auto" />
    </Column>
  </Group>
));

/**
 * Has the size of a card with skills, but takes level and name from `onCard`, since
 * `onSkilledCard` holds only what differs. The foot is 141 high and 5 above the rim, so it begins
 * at 290 - 146 = 144 and covers the lower end of the portrait, which reaches down to 190.
 * `m_pLook` starts unseen, so the whole card is the `opener` until `chooses` is set; that shows
 * the glass and stops the background from taking touches.
 */
export const StaffPortraitSkin = skin<StaffPortrait>(({ Group, Image, Icon, Label, Star }) => (
  <Group {...skilledCardSize} touchThrough>
    <Image part="m_pHeadBg" {...fill} touchEnabled />
    <Image part="m_pBody" {...onSkilledCard.body} />
    <Image {...onSkilledCard.dusk} />
    <Image {...onSkilledCard.foot} />
    <Star part="m_pStar" {...onSkilledCard.stars} />
    <Label part="m_pLevel" {...onCard.level} />
    <Label part="m_pName" {...onCard.name} />
    <Group part="m_pLook" width={60} height={60} x={0} y={36} visible={false}>
      <Icon source="FCommon_TextSearchBtn_png" size={40} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Group>
));

/**
 * The icon fills the cell, so the cell can be given another size, as `StaffSkillBand` does with 42
 * or 27. The level hangs over the lower right corner and stays hidden until `setSkill` gets a
 * level above 0.
 */
export const StaffSkillCellSkin = skin<StaffSkillItem>(({ Group, Image, Label }) => (
  <Group width={48} height={48}>
    <Image part="m_pIcon" source="FStaffSkill_Empty_png" {...fill} />
    <Label part="m_pLevel" size={21} {...outlined} stroke={4} right={-3} bottom={-6} visible={false} />
  </Group>
));

/**
 * The cell is 68 high and its level hangs 6 below it, so the name begins at 74, just clear of the
 * level.
 */
export const StaffSmallSkillItemSkin = skin<StaffSmallSkillItem>(({ Group, Small, StaffSkillItem }) => (
  <Group width={84} height={100}>
    <StaffSkillItem part="m_pSkill" width={68} height={68} horizontalCenter={0} />
    <Small part="m_pName" size={20} left={0} right={0} top={74} textAlign="center" fit="shrink" />
  </Group>
));

/** Somebody's particulars on a sheet, his portrait clipped to it. */
export const StaffListItemSelectSkin = skin<HeadhuntingBaseItem>(
  ({ Group, Image, Row, Column, Small, Heading, StaffHead, StaffSkillStrip }) => {
    // One caption with its value; `n` picks both parts, so `pair(4)` binds `m_pItemText4` and
    // `m_pItemValue4`. The value takes the width that the caption leaves, and shrinks its words to
    // fit.
    const pair = (n: 1 | 2 | 3 | 4, width = 222) => (
      <Row gap={8} width={width}>
        <Small part={`m_pItemText${n}`} />
        <Heading part={`m_pItemValue${n}`} size={22} fit="shrink" grow />
      </Row>
    );
    // The head is 130 wide at scale 1.2, so it ends at 16 + 156 = 172, and the column at 192
    // leaves a gap of 20. In the second line pair 4 stands before pair 3, so the numbers do not
    // follow the places. `Group_Select` lies over everything, hidden at first, and has
    // `touchThrough` set.
    return (
      <Group height={194}>
        <Group part="ContentGroup" {...fill}>
          <Image part="plate" source="FHeadhunting_Resume_png" {...fill} />
          <StaffHead part="m_pHeadCom" nameless scaleX={1.2} scaleY={1.2} x={16} y={16} />
          <Image source="FHeadhunting_Clip_png" x={128} y={-6} />
          <Column left={192} right={14} top={16} gap={7}>
            <Heading part="Lbl_Name" size={29} fit="shrink" />
            <Row gap={12}>{[pair(1), pair(2, 204)]}</Row>
            <Row gap={12}>{[pair(4), pair(3, 204)]}</Row>
            <StaffSkillStrip part="Group_Skill" />
          </Column>
        </Group>
        <Group part="Group_Select" {...fill} visible={false} touchThrough>
          <Image source="FCommon_Chosen_png" {...fill} />
        </Group>
      </Group>
    );
  },
);

/**
 * Uses `CardFace` without `withSkills`, so the lower foot applies and starts at 274 - 96 = 178.
 * The tick ends at 60 and the profile button runs from 92 to 152, so the two keep apart and both
 * stay above the foot. `Img_Figure` and `Lbl_Figure` share the row below the name, with the remark
 * under them.
 */
export const StaffTickCardSkin = skin<StaffTickCard>(({ Group, Row, Image, Icon, Label }) => (
  <Group {...cardSize}>
    <CardFace>
      <Row {...figureRow}>
        <Icon part="Img_Figure" size={27} />
        <Label part="Lbl_Figure" size={23} bold textColor={colours.gold} fit="shrink" />
      </Row>
      <Label part="Lbl_Remark" {...onCard.remark} />
      <Icon part="Img_Tick" size={50} right={10} y={10} />
      <Group part="Btn_Profile" width={60} height={60} right={4} y={92}>
        <Icon source="FCommon_TextSearchBtn_png" size={42} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Image part="Img_Chosen" {...onCard.chosen} />
    </CardFace>
  </Group>
));

/** Of somebody who works in a shop. */
export const ShopStaffCardSkin = skin<ShopStaffItem>(
  ({ Group, Row, Image, Label, StaffPortrait, StaffSkillBand }, { text }) => (
    <Group {...skilledCardSize}>
      <StaffPortrait part="m_pHeadCom" {...fill} chooses />
      <StaffSkillBand part="Group_Skill" {...onSkilledCard.skills} />
      <Group right={7} y={10} height={32}>
        <Image source="FCommon_Pill_png" {...fill} />
        <Row gap={3} left={7} right={7} verticalCenter={0}>
          <Label text={text(290216)} size={16} textColor={colours.soft} />
          <Label part="Lbl_Post" size={18} bold />
        </Row>
      </Group>
      <Row {...figureRow}>
        <Label text={text(290217)} size={19} textColor={colours.soft} />
        <Label part="Lbl_Loyalty" size={21} bold textColor={colours.text} fit="shrink" />
      </Row>
      <Row {...figureRow} bottom={10}>
        <Label text={text(290219)} size={19} textColor={colours.soft} />
        <Label part="Lbl_Hobby" size={21} bold textColor={colours.text} fit="shrink" />
      </Row>
      <Image part="Img_Chosen" {...onCard.chosen} />
    </Group>
  ),
);

/** A supervisor has a row to himself, with room for all that he knows. */
export const SupervisorCardSkin = skin<ShopStaffItem>(
  ({ Group, Row, Small, Heading, Tag, TeamFace, StaffSkillStrip }, { text }) => {
    // `part` is limited to the two labels that `ShopStaffItem` fills, and `caption` is the id of
    // the text before the value.
    const fact = (part: 'Lbl_Loyalty' | 'Lbl_Hobby', caption: number) => (
      <Row gap={8}>
        <Small text={text(caption)} />
        <Heading part={part} size={23} />
      </Row>
    );
    // `ShopStaffItem` also runs the upright shop card, so both skins must offer the same parts.
    // Here `parts` renames the inner ones: the face's `m_pChosen` becomes `Img_Chosen`, and the
    // tag's `label` becomes `Lbl_Post`. Seven skills, the most a strip shows, take 7 * 48 + 6 * 6
    // = 372, or about 476 at scale 1.28.
    return (
      <Group height={192}>
        <TeamFace part="m_pHeadCom" parts={{ m_pChosen: 'Img_Chosen' }} {...fill} />
        <Row gap={8} right={14} top={24}>
          <Small text={text(290216)} />
          <Tag parts={{ label: 'Lbl_Post' }} />
        </Row>
        <Row gap={28} left={162} top={62}>
          {[fact('Lbl_Loyalty', 290217), fact('Lbl_Hobby', 290219)]}
        </Row>
        <StaffSkillStrip part="Group_Skill" x={162} y={108} scaleX={1.28} scaleY={1.28} />
      </Group>
    );
  },
);
