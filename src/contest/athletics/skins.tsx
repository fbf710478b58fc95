import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { AthleticeWayItem } from './AthleticeWayItem.ts';
import type { AthleticeWayItemSub } from './AthleticeWayItemSub.ts';
import type { AthleticsSubView } from './AthleticsSubView.ts';
import { ROAD } from './road.ts';

const PAGE = { width: ROAD.width, height: 760 };

export const AthleticsSubSkin = skin<AthleticsSubView>(({ Page, UIPage, Row, Space, Body, Title, ComButton }) => (
  <Page gap={10}>
    <UIPage part="m_pPageView" {...PAGE} />
    <Row gap={10}>
      <Body part="AlterLbl" />
      <Title part="AlterNum" textColor={colours.gold} />
      <Space />
      <ComButton part="Challenge" currentState="Yellow" />
    </Row>
  </Page>
));

export const AthleticeWayItemSkin = skin<AthleticeWayItem>(
  ({ Group, Image, Column, Row, Card, Icon, Title, Heading, Body }, { text }) => (
    <Group {...PAGE}>
      <Column {...fill} gap={8}>
        <Row gap={8} height={46}>
          <Body part="TitleLab" />
          <Title part="HeadLab" grow />
          <Heading part="lblPage" textColor={colours.soft} />
        </Row>
        <Group part="m_pGroup" {...ROAD}>
          <Image source="FClanWay_Road_png" {...fill} />
          <Group part="m_pSelectImg" width={226} height={222} horizontalCenter={0} y={-16} touchThrough>
            <Image part="blueImg" source="FClanWay_Glow_png" horizontalCenter={0} y={108} />
            <Image part="arrowImg" source="FClanWay_Arrow_png" horizontalCenter={0} y={0} />
          </Group>
        </Group>
        <Card part="m_pWinGroup" look="gold" gap={10} padding={12}>
          <Icon source="FClanWay_Prize_png" size={44} />
          <Body text={text('athletics.prize')} />
          <Heading part="CashNum" textColor={colours.gold} fit="shrink" grow />
        </Card>
      </Column>
    </Group>
  ),
);

export const AthleticeWayItemSubSkin = skin<AthleticeWayItemSub>(({ Group, Image, Label, Icon }) => (
  <Group width={208} height={232} touchThrough>
    <Group part="grpPlot" {...fill} touchThrough>
      <Image source="FClanWay_Plot_png" horizontalCenter={0} y={104} />
      <Image part="imgIcon" width={172} height={197} x={18} y={0} />
      <Image source="FClanWay_Name_png" left={0} right={0} height={40} bottom={0} />
      <Label
        part="NameLbl"
        {...outlined}
        stroke={0}
        size={23}
        left={10}
        right={10}
        bottom={7}
        textAlign="center"
        fit="shrink"
      />
      <Icon part="imgMark" size={60} right={0} y={124} />
    </Group>
  </Group>
));
