import { skin } from '../../../engine/skin/skin.ts';
import type { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { CompanyDepartmentItem } from './CompanyDepartmentItem.ts';
import type { CompanyDepartmentPanel } from './CompanyDepartmentPanel.ts';
import type { DepartmentInfoPanel, Duty } from './DepartmentInfoPanel.ts';
import { DepartmentListItem } from './DepartmentListItem.ts';
import type { DepartmentListPanel } from './DepartmentListPanel.ts';

const gain = { size: 23, textColor: colours.met } as const;
const line = { size: 22, grow: true } as const;
const figure = { size: 38, textColor: colours.gold, textAlign: 'center', fit: 'shrink' } as const;
const caption = { size: 22, textAlign: 'center', fit: 'shrink' } as const;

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
      FrameImage,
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
    <Page room="FRoom_OfficeWalls_png">
      <Row grow verticalAlign="justify">
        <ListBox
          inRoom="light"
          part="departments"
          rowClass={CompanyDepartmentItem}
          rowSpacing={6}
          width={226}
          grow={false}
        />
        <Column grow gap={10}>
          <Group>
            <FrameImage source="FCommon_Inset_png" {...fill} />
            <Column left={0} right={0} top={0} bottom={14}>
              <Group height={204}>
                <Image source="FHead_OfficeRoom_png" {...fill} />
                <Image source="FHead_Shine_png" width={250} height={250} horizontalCenter={0} y={-23} />
                <Icon part="imgIcon" size={176} horizontalCenter={0} y={14} />
                <Column part="grpOverview" width={104} right={4} y={10} gap={0} horizontalAlign="center">
                  <Icon source="FDepartment_Overview_png" size={64} />
                  <Small text={text(400267)} {...outlined} textAlign="center" fit="shrink" />
                </Column>
              </Group>
              <Row horizontalAlign="center">
                <Title part="lblName" />
                <Tag parts={{ label: 'lblLevel' }} />
              </Row>
              <Small part="lblIntro" lineSpacing={4} textAlign="center" left={16} right={16} />
            </Column>
          </Group>
          <Section title={text('department.conditions')}>
            <Card column gap={16}>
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
          <Section title={text('department.gains')}>
            <Card column gap={16}>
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
          <Space />
          <Row gap={6} horizontalAlign="center">
            {([0, 1, 2] as const).map((index) => (
              <ComButton part={`btnFeature${index}`} currentState="SBlue" grow />
            ))}
          </Row>
          <ComButton part="btnUpgrade" currentState="Yellow" width={420} />
        </Column>
      </Row>
    </Page>
  ),
);

export const DepartmentItemSkin = skin<CompanyDepartmentItem>(
  ({ Group, Image, Row, Column, Icon, Heading, Small }, { data }) => (
    <Group height={104}>
      <Image source="FCommon_ListItemBg_png" {...fill} states={{ select: { source: 'FCommon_ListItemBg2_png' } }} />
      <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ select: { visible: true } }} />
      <Row gap={6} left={8} right={8} top={0} bottom={0}>
        <Icon part="imgIcon" source={data((entry) => entry.icon)} size={62} />
        <Column grow gap={2}>
          <Heading text={data((entry) => entry.name)} size={22} />
          <Small text={data((entry) => entry.level)} />
        </Column>
      </Row>
      <Image part="imgRedDot" source="FCommon_RedDot_png" right={4} top={4} />
    </Group>
  ),
);

export const DepartmentListSkin = skin<DepartmentListPanel>(({ Page, ListBox }) => (
  <Page room="FRoom_OfficeWalls_png">
    <ListBox inRoom="light" part="departments" rowClass={DepartmentListItem} rowSpacing={4} />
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

export const DepartmentInfoSkin = skin<DepartmentInfoPanel>(
  ({ Page, Group, Image, Row, Column, Section, Card, Icon, Title, Body, Small, ListBox }, { text }) => (
    <Page room="FRoom_Office_png">
      <Group height={236}>
        <Image part="imgScene" {...fill} />
        <Image part="imgHost" width={236} height={249} left={6} bottom={4} />
        <Column left={254} right={20} verticalCenter={0} gap={4}>
          <Row gap={10}>
            <Icon part="imgIcon" size={84} />
            <Title part="lblName" textColor={colours.white} grow />
          </Row>
          <Body part="lblIntro" textColor={colours.white} />
        </Column>
      </Group>
      <Section title={text('department.yield')}>
        <Row verticalAlign="justify">
          <Card well column grow gap={0}>
            <Icon source="FDepartment_Level_png" size={60} />
            <Title part="lblLevel" {...figure} />
            <Small text={text('department.level')} {...caption} />
          </Card>
          <Card well column grow gap={0}>
            <Icon source="FDepartment_Posts_png" size={60} />
            <Title part="lblPosts" {...figure} />
            <Small text={text('department.held')} {...caption} />
          </Card>
          <Card well column grow gap={0}>
            <Icon source="FDepartment_Yield_png" size={60} />
            <Title part="lblYield" {...figure} />
            <Small part="lblYieldName" {...caption} />
          </Card>
        </Row>
      </Section>
      <Section title={text('department.duties')} grow>
        <ListBox inRoom="light" part="duties" rowSkin={DutySkin} rowSpacing={6} />
      </Section>
    </Page>
  ),
);

const DutySkin = skin<ListItemRenderer<Duty>>(({ ListRow, Column, Heading, Small, Icon }, { data }) => (
  <ListRow well>
    <Icon source={data((duty) => duty.icon)} size={72} />
    <Column grow gap={0}>
      <Heading text={data((duty) => duty.name)} size={26} />
      <Small text={data((duty) => duty.about)} size={22} lineSpacing={0} />
    </Column>
    <Icon source="FCommon_Go_png" size={40} />
  </ListRow>
));
