import type { Label } from '../../engine/kit/Label.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { PlotView } from '../block/pieces.tsx';
import type { BlockCompetition } from './BlockCompetition.ts';
import type { BlockCompetitionExplain } from './BlockCompetitionExplain.ts';
import type { BlockCompetitionItem } from './BlockCompetitionItem.ts';
import type { BlockCompetitionShop } from './BlockCompetitionShop.ts';
import type { BlockRecommendItem } from './BlockRecommendItem.ts';
import type { CompetitionItem } from './CompetitionItem.ts';

export const CompeteViewSkin = skin<BlockCompetition>(({ Page, Banner, Body, ListBox }) => (
  <Page>
    <Banner scene="Town" presenter="Scout" picture="FLand_Scout_png" pictureSize={88}>
      <Body part="lblAbout" />
    </Banner>
    <ListBox part="ListView" parts={{ line: 'lblListTip' }} emptyPicture="FCat_Shop_png" />
  </Page>
));

export const BlockCompetitionShopSkin = skin<BlockCompetitionShop>(({ Page, Banner, Body, ListBox }, { text }) => (
  <Page>
    <Banner scene="Stalls" presenter="Shopkeeper" picture="FLand_Rivalry_png" pictureSize={88}>
      <Body text={text('land.aboutRivalry')} size={28} />
    </Banner>
    <ListBox part="m_pListView" parts={{ line: 'NoMsg' }} empty={text('land.noRivalry')} emptyPicture="FCat_Shop_png" />
  </Page>
));

/** Seven blocks across and fourteen deep: the first one stands right of the middle. */
export const BlockCompetitionExplainSkin = skin<BlockCompetitionExplain>(({ Page, Card, Group, Image, Rich }) => (
  <Page>
    <Group grow>
      <Image source="FLand_Scene_png" {...fill} />
      <Group width={0} height={400} horizontalCenter={76} verticalCenter={75}>
        <Group part="m_gpGrid" scaleX={0.9} scaleY={0.9} />
      </Group>
    </Group>
    <Card column>
      <Rich part="m_lblDesc" size={25} />
    </Card>
  </Page>
));

type ShopRow = Pick<
  CompetitionItem,
  'grpHead' | 'imgIcon' | 'lblName' | 'lblLevel' | 'lblPlace' | 'lblStrength' | 'lblShare'
>;

/** A figure that is read from afar, over what it counts. */
const Count = piece<{ part: Part<ShopRow, Label>; icon: string; caption: number; textColor?: number }, ShopRow>(
  ({ part, icon, caption, textColor }, { Column, Row, Icon, Heading, Small }, { text }) => (
    <Column grow gap={0}>
      <Row gap={8}>
        <Icon source={icon} size={42} />
        <Heading part={part} size={38} textColor={textColor} fit="shrink" />
      </Row>
      <Small text={text(caption)} size={22} fit="shrink" />
    </Column>
  ),
);

/** A competing shop rises from its lawn beside its figures; what it is given lies on the lawn. */
const Shop = piece<{ children?: Children }, ShopRow>(({ children }, { Group, Image, Row, Heading, Small, Tag }) => (
  <Group height={168}>
    <Group part="grpHead" width={214} height={168}>
      <Image source="FLand_Lawn_png" {...fill} />
      <Image part="imgIcon" width={158} height={181} horizontalCenter={0} y={-14} />
      {children}
    </Group>
    <Row left={232} right={0} y={0}>
      <Heading part="lblName" size={30} fit="shrink" />
      <Tag colour="blue" parts={{ label: 'lblLevel' }} />
    </Row>
    <Small part="lblPlace" size={22} x={232} y={30} height={54} verticalAlign="middle" />
    <Row gap={10} left={232} right={0} y={84}>
      <Count part="lblStrength" icon="FLand_Rivalry_png" caption={599064} />
      <Count part="lblShare" icon="FLand_People_png" caption={599065} textColor={colours.gold} />
    </Row>
  </Group>
));

export const CompetitionItemSkin = skin<CompetitionItem>(({ Card }) => (
  <Card column>
    <Shop />
  </Card>
));

export const BlockCompetitionItemSkin = skin<BlockCompetitionItem>(
  ({ Card, Row, Column, Line, Icon, Rich, ComButton }, { text }) => (
    <Card column>
      <Shop>
        <Icon part="imgRobbed" source="FLand_Flag_png" visible={false} />
      </Shop>
      <Rich part="lblRobbing" textColor={colours.met} visible={false} />
      <Column part="grpOwner">
        <Line />
        <Row>
          <Column grow gap={4}>
            <Rich part="lblCompany" bold />
            <Rich part="lblClan" size={sizes.small} textColor={colours.soft} />
          </Column>
          <Row part="grpFight" gap={8}>
            <ComButton part="btnStrike" currentState="SRed" text={text(598540)} />
            <ComButton part="btnRob" currentState="SYellow" />
          </Row>
        </Row>
      </Column>
    </Card>
  ),
);

export const BlockRecommendItemSkin = skin<BlockRecommendItem>(
  ({ Card, Image, Row, Column, Heading, Small, Tag, Stat, ComButton }, { text }) => (
    <Card>
      <PlotView height={176}>
        <Image part="imgIcon" width={172} height={197} horizontalCenter={0} bottom={2} />
      </PlotView>
      <Column grow gap={8}>
        <Row>
          <Heading part="lblName" size={30} grow />
          <Tag colour="violet" parts={{ label: 'lblIndustry' }} />
        </Row>
        <Row>
          <Column grow gap={0}>
            <Heading part="lblAddition" size={42} textColor={colours.met} />
            <Small text={text(599067)} size={22} />
          </Column>
          <ComButton part="btnCreate" currentState="SYellow" text={text(599070)} />
        </Row>
        <Stat bare part="lblShops" caption={text(599066)} />
      </Column>
    </Card>
  ),
);
