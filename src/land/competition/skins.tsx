import type { Label } from '../../engine/kit/Label.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { PlacePill } from '../../ui/skins/placePill.tsx';
import { PlotView } from '../block/pieces.tsx';
import type { BlockCompetition } from './BlockCompetition.ts';
import type { BlockCompetitionExplain } from './BlockCompetitionExplain.ts';
import type { BlockCompetitionItem } from './BlockCompetitionItem.ts';
import type { BlockCompetitionShop } from './BlockCompetitionShop.ts';
import type { BlockRecommendItem } from './BlockRecommendItem.ts';
import type { CompetitionItem } from './CompetitionItem.ts';

const ICON = { width: 128, height: 146, horizontalCenter: 0, bottom: 2 };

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

/** A competing shop's picture and figures; what it is given lies on the picture. */
const Shop = piece<{ children?: Children }, ShopRow>(
  ({ children }, { Group, Image, Row, Column, Heading, Body, Tag, Stat }, { text }) => (
    <Row gap={16}>
      <Group part="grpHead" width={138} height={130}>
        <PlotView>
          <Image part="imgIcon" {...ICON} />
        </PlotView>
        {children}
      </Group>
      <Column grow gap={6}>
        <Row>
          <Heading part="lblName" />
          <Tag colour="blue" parts={{ label: 'lblLevel' }} />
        </Row>
        <Stat bare part="lblStrength" icon="FLand_Rivalry_png" caption={text(599064)} />
        <Stat bare part="lblShare" icon="FLand_People_png" caption={text(599065)} textColor={colours.gold} />
        <Row>
          <Body part="lblPlace" />
        </Row>
      </Column>
    </Row>
  ),
);

/** A figure that is read from afar, over what it counts. */
const Count = piece<
  { part: Part<CompetitionItem, Label>; icon: string; caption: number; textColor?: number },
  CompetitionItem
>(({ part, icon, caption, textColor }, { Column, Row, Icon, Heading, Small }, { text }) => (
  <Column grow gap={0}>
    <Row gap={6} horizontalAlign="center">
      <Icon source={icon} size={34} />
      <Heading part={part} size={31} textColor={textColor} />
    </Row>
    <Small text={text(caption)} size={20} textAlign="center" fit="shrink" />
  </Column>
));

export const CompetitionItemSkin = skin<CompetitionItem>(({ Group, Image, FrameImage, Row, Small, Heading, Tag }) => (
  <Group width={324} height={324}>
    <FrameImage source="FCommon_ListItemBg_png" {...fill} />
    <Group part="grpHead" x={8} y={8} width={308} height={196}>
      <Image source="FLand_Lawn_png" {...fill} />
      <Image part="imgIcon" width={152} height={174} horizontalCenter={0} y={16} />
    </Group>
    <PlacePill />
    <Tag colour="blue" parts={{ label: 'lblLevel' }} right={16} y={162} touchEnabled={false} />
    <Heading part="lblName" size={25} left={12} right={12} y={208} textAlign="center" fit="shrink" />
    <Row gap={4} left={10} right={10} y={242}>
      <Count part="lblStrength" icon="FLand_Rivalry_png" caption={599064} />
      <Count part="lblShare" icon="FLand_People_png" caption={599065} textColor={colours.gold} />
    </Row>
  </Group>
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
  ({ Card, Image, Row, Column, Heading, Tag, Stat, ComButton }, { text }) => (
    <Card>
      <PlotView>
        <Image part="imgIcon" {...ICON} />
      </PlotView>
      <Column grow gap={6}>
        <Row>
          <Heading part="lblName" />
          <Tag colour="violet" parts={{ label: 'lblIndustry' }} />
        </Row>
        <Stat bare part="lblShops" caption={text(599066)} />
        <Stat bare part="lblAddition" caption={text(599067)} textColor={colours.met} />
      </Column>
      <ComButton part="btnCreate" currentState="SYellow" text={text(599070)} />
    </Card>
  ),
);
