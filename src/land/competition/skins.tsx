import type { Image as Picture } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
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
    <ListBox part="ListView" tiles={2} parts={{ line: 'lblListTip' }} emptyPicture="FCat_Shop_png" />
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

/** Two stand side by side, and two lines of them are seen whole. */
const TILE = { width: 325, height: 336 };
const onTile = { textAlign: 'center', fit: 'shrink', left: 12, right: 12 } as const;

/** The house rises from its lawn over the upper edge of its card. */
const House = piece<{ part: Part<{ imgIcon: Picture }, Picture> }, { imgIcon: Picture }>(
  ({ part }, { Group, Image, FrameImage }) => (
    <Group {...fill}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} top={12} />
      <Image source="FLand_Lawn_png" x={8} y={20} width={309} height={168} />
      <Image part={part} width={172} height={197} horizontalCenter={0} y={-6} />
    </Group>
  ),
);

export const CompetitionItemSkin = skin<CompetitionItem>(({ Group, Row, Heading, Small, Tag }) => (
  <Group {...TILE}>
    <Group part="grpHead" {...fill}>
      <House part="imgIcon" />
    </Group>
    <Row right={16} y={28}>
      <Tag colour="blue" parts={{ label: 'lblLevel' }} />
    </Row>
    <Heading part="lblName" size={28} {...onTile} y={192} />
    <Small part="lblPlace" size={21} {...onTile} y={218} height={44} verticalAlign="middle" />
    <Row gap={6} left={18} right={10} y={254}>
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
  ({ Group, Row, Heading, Small, Tag, ComButton }, { text }) => (
    <Group {...TILE}>
      <Group part="ContentGroup" {...fill}>
        <House part="imgIcon" />
        <Row right={16} y={28}>
          <Tag colour="violet" parts={{ label: 'lblIndustry' }} />
        </Row>
        <Heading part="lblName" size={28} {...onTile} y={192} />
        <Heading part="lblAddition" size={40} textColor={colours.met} x={18} y={224} />
        <Small text={text(599067)} size={20} x={18} y={266} width={150} fit="shrink" />
        <ComButton part="btnCreate" currentState="SYellow" text={text(599070)} right={12} y={226} />
        <Row left={18} right={16} y={292} height={28}>
          <Small text={text(599066)} size={20} grow />
          <Heading part="lblShops" size={23} />
        </Row>
      </Group>
    </Group>
  ),
);
