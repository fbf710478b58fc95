/*
 * Describes how the department pages and their rows look, while the panel and row classes fill in
 * the content. A part name ties an element to the field of the same name that the class declares,
 * so the two must be renamed together; data binds an element to a field of the row's own entry
 * instead. In the page heads the elements overlap on purpose, written from back to front: room,
 * desk, then tiles or figures. DepartmentInfoSkin names DutySkin above its declaration, which
 * holds as long as skin runs its function after the module has loaded.
 */
import type { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { type Children, type Part, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { CompanyDepartmentItem } from './CompanyDepartmentItem.ts';
import type { CompanyDepartmentPanel } from './CompanyDepartmentPanel.ts';
import type { DepartmentInfoPanel, Duty } from './DepartmentInfoPanel.ts';
import { DepartmentListItem } from './DepartmentListItem.ts';
import type { DepartmentListPanel } from './DepartmentListPanel.ts';

/**
 * For what the next level adds. The colour is the one that a met condition gets in
 * CompanyDepartmentPanel, so a gain and a fulfilled demand look alike.
 */
const gain = { size: 23, textColor: colours.met } as const;
/**
 * For the sentence at the start of a row. It grows, so the mark or the gain after it sits at the
 * far end; as const keeps 'auto' a literal type where it would otherwise widen to string. Of the
 * four rows that use it, the one around lblCompany has no part, because it stays to say that the
 * top level is reached.
 */
const line = { size: 22, fit: 'auto', grow: true } as const;
/**
 * Shared by the figures on the desk and their captions. DeskFigure gives size, stroke and text
 * colour after the spread, so they win over whatever outlined sets for them.
 */
const onDesk = { ...outlined, textAlign: 'center', fit: 'shrink' } as const;

/** The chosen department's head behind the desk that all departments lie on; below it, what the next level takes and brings. */
export const DepartmentViewSkin = skin<CompanyDepartmentPanel>(
  (
    {
      Page,
      Group,
      Row,
      Column,
      Card,
      Section,
      Space,
      ListBox,
      Image,
      Icon,
      Title,
      Heading,
      Body,
      Small,
      Tag,
      ComButton,
    },
    { text },
  ) => (
    <Page gap={8} room="FRoom_OfficeWalls_png">
      <Group height={534}>
        <Image part="imgRoom" width={658} height={450} />
        <Row gap={10} left={318} right={12} top={10} height={70}>
          <Icon part="imgIcon" size={70} />
          <Title part="lblName" {...outlined} stroke={6} size={36} fit="auto" grow />
          <Tag parts={{ label: 'lblLevel' }} />
        </Row>
        <Group left={318} right={12} top={84} minHeight={128}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Image source="FCommon_BubbleTail_png" x={2} verticalCenter={0} rotation={90} />
          <Body
            part="lblIntro"
            size={23}
            lineSpacing={2}
            left={20}
            right={12}
            top={5}
            bottom={5}
            verticalAlign="middle"
          />
        </Group>
        <Image part="imgDesk" source="FDepartment_Counter_png" width={658} height={218} bottom={0} />
        <ListBox
          part="departments"
          tiles={4}
          rowClass={CompanyDepartmentItem}
          rowSpacing={6}
          goesBelow={false}
          left={8}
          right={8}
          top={334}
          height={190}
        />
      </Group>
      <Row gap={8} verticalAlign="justify">
        <Section title={text('department.conditions')} width={284}>
          <Card column gap={12}>
            <Row>
              <Body part="lblCompany" {...line} />
              <Heading part="lblCompanyMark" size={22} />
            </Row>
            <Row part="grpPosts">
              <Body part="lblPosts" {...line} />
              <Heading part="lblPostsMark" size={22} />
            </Row>
          </Card>
        </Section>
        <Section title={text('department.gains')} width={366}>
          <Card column gap={12}>
            <Row part="grpYield">
              <Body part="lblYield" {...line} />
              <Heading part="lblYieldGain" {...gain} />
            </Row>
            <Row part="grpShops">
              <Body part="lblShops" {...line} />
              <Heading part="lblShopsGain" {...gain} />
            </Row>
          </Card>
        </Section>
      </Row>
      <Space />
      <Row gap={8}>
        {([0, 1, 2] as const).map((index) => (
          <ComButton part={`btnFeature${index}`} currentState="SBlue" grow />
        ))}
      </Row>
      <Row gap={8}>
        <Column part="grpOverview" width={120} gap={0} horizontalAlign="center">
          <Icon source="FDepartment_Overview_png" size={52} />
          <Small text={text(400267)} size={20} bold textAlign="center" fit="shrink" />
        </Column>
        <ComButton part="btnUpgrade" currentState="Yellow" grow />
      </Row>
    </Page>
  ),
);

/**
 * For names on tiles of fixed width: with 6 kept free at either side a name has 144 of the 156,
 * and a longer one shrinks.
 */
const nameOnDesk = { size: 20, bold: true, textColor: colours.text, textAlign: 'center', fit: 'shrink' } as const;

/**
 * One department's tile on the desk. Four of 156 with three gaps of 6 take 642, which is the 658
 * of the desk less 8 at each side, and two rows of 92 with one gap take the list's height of 190.
 * A change of size here has to go with the numbers in DepartmentViewSkin. The select state swaps
 * the background and shows the picture over it. imgIcon is a part as well as bound to data,
 * because the guide in CompanyDepartmentPanel points at it.
 */
export const DepartmentItemSkin = skin<CompanyDepartmentItem>(
  ({ Group, Image, FrameImage, Icon, Label, Heading }, { data }) => (
    <Group width={156} height={92}>
      <FrameImage
        source="FCommon_ListItemBg_png"
        {...fill}
        states={{ select: { source: 'FCommon_ListItemBg2_png' } }}
      />
      <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ select: { visible: true } }} />
      <Icon part="imgIcon" source={data((entry) => entry.icon)} size={54} x={16} y={3} />
      <Heading text={data((entry) => entry.level)} size={24} x={76} y={16} />
      <Label text={data((entry) => entry.name)} {...nameOnDesk} left={6} right={6} bottom={9} />
      <Image part="imgRedDot" source="FCommon_RedDot_png" right={-4} top={-6} />
    </Group>
  ),
);

/**
 * The rows take their class from here and their skin from the class itself, which looks it up by
 * name. A row is 102 high and 4 apart from the next, so eight of them take 844.
 */
export const DepartmentListSkin = skin<DepartmentListPanel>(({ Page, ListBox }) => (
  <Page room="FRoom_OfficeWalls_png">
    <ListBox isShort inRoom="light" part="departments" rowClass={DepartmentListItem} rowSpacing={4} />
  </Page>
));

/** A storey of the company's house. */
export const DepartmentListItemSkin = skin<DepartmentListItem>(
  ({ Group, Image, Row, Column, Icon, Heading, Small, Tag }) => (
    <Group height={102}>
      <Group part="ContentGroup" {...fill}>
        <Image part="imgStorey" {...fill} />
        <Row gap={12} left={18} right={262} top={0} bottom={8}>
          <Icon part="imgIcon" size={84} />
          <Column grow gap={2}>
            <Row gap={10}>
              <Heading part="lblName" fit="shrink" />
              <Tag parts={{ label: 'lblLevel' }} />
            </Row>
            <Row gap={8}>
              <Small part="lblYieldName" size={22} textColor={colours.edge} />
              <Heading part="lblYield" size={25} textColor={colours.edge} />
            </Row>
          </Column>
        </Row>
        <Group part="grpCooldown" width={156} height={32} right={44} y={66}>
          <Image source="FCommon_Pill_png" tint={colours.frame} {...fill} />
          <Icon source="FCommon_TimeSign_png" size={26} left={8} verticalCenter={0} />
          <Heading part="lblCooldown" size={22} textColor={colours.white} left={44} verticalCenter={0} />
        </Group>
      </Group>
    </Group>
  ),
);

/** On the front of the desk. */
const DeskFigure = piece<{ part: Part<DepartmentInfoPanel, Label>; children?: Children }, DepartmentInfoPanel>(
  ({ part, children }, { Column, Title }) => (
    <Column width={206} gap={0} paddingLeft={10} paddingRight={10}>
      <Title part={part} {...onDesk} size={42} stroke={5} textColor={0xffe27a} />
      {children}
    </Column>
  ),
);

/** The head of the department behind the desk, whose front tells how the department does. */
export const DepartmentInfoSkin = skin<DepartmentInfoPanel>(
  ({ Page, Group, Image, Row, Section, Icon, Title, Label, Body, ListBox }, { text }) => (
    <Page room="FRoom_OfficeWalls_png">
      <Group height={448}>
        <Image part="imgRoom" width={658} height={450} />
        <Row gap={10} left={324} right={14} top={10} height={70}>
          <Icon part="imgIcon" size={70} />
          <Title part="lblName" {...outlined} stroke={6} size={36} fit="auto" grow />
        </Row>
        <Group left={324} right={14} top={84} minHeight={128}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Image source="FCommon_BubbleTail_png" x={2} verticalCenter={0} rotation={90} />
          <Body
            part="lblIntro"
            size={23}
            lineSpacing={2}
            left={20}
            right={12}
            top={5}
            bottom={5}
            verticalAlign="middle"
          />
        </Group>
        <Image part="imgDesk" source="FDepartment_Desk_png" left={0} right={0} bottom={0} />
        <Row gap={0} left={20} right={20} bottom={12} height={84}>
          <DeskFigure part="lblLevel">
            <Label text={text('department.level')} {...onDesk} size={21} />
          </DeskFigure>
          <DeskFigure part="lblPosts">
            <Label text={text('department.held')} {...onDesk} size={21} />
          </DeskFigure>
          <DeskFigure part="lblYield">
            <Label part="lblYieldName" {...onDesk} size={21} />
          </DeskFigure>
        </Row>
      </Group>
      <Section title={text('department.duties')} grow>
        <ListBox isShort part="duties" rowSkin={DutySkin} rowSpacing={8} />
      </Section>
    </Page>
  ),
);

/**
 * Shared by the single duty and the tiles, so the row is equally high for one, two or three
 * duties. In the single one the picture takes 248, which leaves 114 for the name, the text and any
 * padding; a taller picture has to be paid for there.
 */
const DUTY_HEIGHT = 362;

/** A single one fills the room below the desk with what goes on there. */
const DutySkin = skin<ListItemRenderer<Duty>>(({ ListRow, Image, Row, Column, Heading, Small, Icon }, { data }) => (
  <ListRow column well height={DUTY_HEIGHT}>
    <Image source={data((duty) => duty.picture)} width={632} height={248} />
    <Row paddingLeft={6}>
      <Column grow gap={2}>
        <Heading text={data((duty) => duty.name)} size={34} />
        <Small text={data((duty) => duty.about)} size={24} fit="auto" />
      </Column>
      <Icon source="FCommon_Go_png" size={60} />
    </Row>
  </ListRow>
));

/** Two or three of them share the page's width, and so fill the room below the desk. */
const dutyTile = (width: number) =>
  skin<ListItemRenderer<Duty>>(({ ListRow, Space, Heading, Small, Icon }, { data }) => (
    <ListRow column well width={width} height={DUTY_HEIGHT} gap={8}>
      <Icon source={data((duty) => duty.picture)} size={116} />
      <Heading text={data((duty) => duty.name)} size={31} textAlign="center" fit="shrink" />
      <Small text={data((duty) => duty.about)} size={23} textAlign="center" />
      <Space />
      <Icon source="FCommon_Go_png" size={50} />
    </ListRow>
  ));

/**
 * For two duties side by side: 648 for both, and 656 with a gap of 8, within the 658 that the
 * room's picture spans. DepartmentInfoPanel sets tiles to 2 along with it, and the width and the
 * number of tiles have to agree.
 */
export const DutyHalfSkin = dutyTile(324);
/**
 * For three: 636 for the tiles and 16 for two gaps make 652. DepartmentInfoPanel takes this skin
 * for any count above two, so a department with four features would need a narrower one.
 */
export const DutyThirdSkin = dutyTile(212);
