import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { CompanyPhylogenyDesc } from './CompanyPhylogenyDesc.ts';
import type { CompanyPhylogenyView } from './CompanyPhylogenyView.ts';
import { PhylogenyItemView } from './PhylogenyItemView.ts';
import type { PhylogenySubItem } from './PhylogenySubItem.ts';

const ink = { textColor: 0x6b4a2b } as const;
const RULE = 0xe2cfa4;
const RULED_LINES = 4;

export const CompanyPhylogenySkin = skin<CompanyPhylogenyView>(
  ({ Page, Group, Image, Column, Banner, Icon, Title, Body, ListBox }, { text }) => (
    <Page room="FRoom_OfficeWalls_png">
      <Column part="grpContents" grow>
        <Banner scene="Sunset" presenter="Chronicler" picture="FCompanyHistory_Book_png" pictureSize={90} gap={4}>
          <Title text={text('company.history.title')} />
          <Body text={text('company.history.motto')} />
        </Banner>
        <Group grow>
          <Image source="FCompanyHistory_Paper_png" {...fill} />
          <ListBox
            inRoom="light"
            part="days"
            rowClass={PhylogenyItemView}
            rowSpacing={0}
            empty={text('company.history.empty')}
            emptyPicture="FCat_Paper_png"
            left={20}
            right={24}
            top={24}
            bottom={28}
          />
          <Icon
            part="imgMoreAbove"
            source="FCompanyHistory_Up_png"
            size={22}
            horizontalCenter={0}
            top={3}
            visible={false}
          />
          <Icon
            part="imgMoreBelow"
            source="FCompanyHistory_Down_png"
            size={22}
            horizontalCenter={0}
            bottom={6}
            visible={false}
          />
        </Group>
      </Column>
      <Group part="grpPage" grow visible={false} />
    </Page>
  ),
);

export const PhylogenyItemSkin = skin<PhylogenyItemView>(({ Group, Box, Row, Column, Icon, Heading }) => (
  <Group>
    <Box color={RULE} x={22} width={4} top={48} bottom={0} />
    <Column gap={4} left={0} right={0} top={0} bottom={10}>
      <Row>
        <Group width={48} height={48}>
          <Icon source="FCompanyHistory_Day_png" />
          <Heading part="NumLabel" size={22} textColor={colours.onYellow} horizontalCenter={0} verticalCenter={-1} />
        </Group>
        <Heading part="TimeLabel" size={24} textColor={colours.gold} />
      </Row>
      <Column part="grpMilestones" gap={0} />
    </Column>
  </Group>
));

export const PhylogenySubItemSkin = skin<PhylogenySubItem>(
  ({ Group, Box, Image, Row, Column, Icon, Heading, Body }) => (
    <Group>
      <Box alpha={0} {...fill} touchEnabled />
      <Icon part="PointImg" source="FCompanyHistory_Day_png" size={18} x={15} y={14} />
      <Image part="Photo" width={196} height={141} right={0} top={4} touchEnabled={false} />
      <Column gap={4} left={60} right={212} top={10} bottom={14} minHeight={128}>
        <Row gap={8}>
          <Heading part="NameLabel" {...ink} />
          <Image part="Point" source="FCompanyHistory_Leader_png" width={8} height={4} grow />
          <Body part="Pages" {...ink} />
        </Row>
        <Body part="DiscLabel" size={23} textColor={0x8a6f50} />
      </Column>
    </Group>
  ),
);

export const CompanyPhylogenyDescSkin = skin<CompanyPhylogenyDesc>(
  ({ Group, Box, Image, Column, Ground, Title, Heading, Rich, Actions, ComButton }, { text }) => (
    <Group {...fill}>
      <Image source="FCompanyHistory_Paper_png" {...fill} />
      <Image part="Photo" width={600} height={430} horizontalCenter={0} top={20} />
      <Column gap={8} left={56} right={56} top={458} bottom={26}>
        <Title part="Title" size={42} {...ink} textAlign="center" />
        <Heading part="HappenTime" size={24} textColor={colours.gold} textAlign="center" />
        <Group height={216}>
          <Group part="LineGroup" {...fill} top={10}>
            {Array.from({ length: RULED_LINES }, () => (
              <Box color={RULE} left={0} right={0} height={2} />
            ))}
          </Group>
          <Rich part="ContentLabel" size={28} lineSpacing={20} {...ink} left={0} right={0} top={10} />
        </Group>
        {/* On a high screen. */}
        <Ground />
        <Actions>
          <ComButton part="CloseBtn" currentState="Blue" text={text('company.history.back')} />
          <ComButton part="NextBtn" currentState="Yellow" text={text('company.history.older')} />
        </Actions>
      </Column>
    </Group>
  ),
);
