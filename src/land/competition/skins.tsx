import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { PlacePill } from '../../ui/skins/placePill.tsx';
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
    <ListBox
      part="m_pListView"
      parts={{ line: 'NoMsg' }}
      tiles={2}
      empty={text('land.noRivalry')}
      emptyPicture="FCat_Shop_png"
    />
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
      <Row gap={6} horizontalAlign="center">
        <Icon source={icon} size={34} />
        <Heading part={part} size={31} textColor={textColor} />
      </Row>
      <Small text={text(caption)} size={20} textAlign="center" fit="shrink" />
    </Column>
  ),
);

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

/** A rival on his lawn, and what can be done about him. */
export const BlockCompetitionItemSkin = skin<BlockCompetitionItem>(
  ({ Group, Image, Column, Row, Icon, Heading, Tag, Rich, ComButton }, { text }) => (
    <Group width={324}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <Column left={8} right={8} top={8} bottom={16} gap={4}>
        <Group part="grpHead" height={168}>
          <Image source="FLand_Lawn_png" {...fill} />
          <Image part="imgIcon" width={118} height={135} horizontalCenter={0} y={32} />
          <Icon part="imgRobbed" source="FLand_Flag_png" right={8} top={8} visible={false} />
          <Tag colour="blue" parts={{ label: 'lblLevel' }} right={8} bottom={8} touchEnabled={false} />
        </Group>
        <Heading part="lblName" size={25} textAlign="center" fit="shrink" />
        <Row gap={4}>
          <Count part="lblStrength" icon="FLand_Rivalry_png" caption={599064} />
          <Count part="lblShare" icon="FLand_People_png" caption={599065} textColor={colours.gold} />
        </Row>
        <Rich part="lblRobbing" size={20} textAlign="center" textColor={colours.met} visible={false} />
        <Column part="grpOwner" gap={2}>
          <Rich part="lblCompany" size={22} bold textAlign="center" />
          <Rich part="lblClan" size={21} textAlign="center" textColor={colours.soft} />
          <Row part="grpFight" gap={8} horizontalAlign="center" paddingTop={4}>
            <ComButton part="btnStrike" currentState="SRed" text={text(598540)} />
            <ComButton part="btnRob" currentState="SYellow" />
          </Row>
        </Column>
      </Column>
      <PlacePill />
    </Group>
  ),
);

/** A shop that would do well here, on the lawn where it could stand. */
export const BlockRecommendItemSkin = skin<BlockRecommendItem>(
  ({ Group, Image, FrameImage, Row, Heading, Small, Tag, ComButton }, { text }) => (
    <Group width={324} height={286}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Group x={8} y={8} width={308} height={168}>
        <Image source="FLand_Lawn_png" {...fill} />
        <Image part="imgIcon" width={142} height={162} x={62} y={2} />
        <Tag colour="violet" parts={{ label: 'lblIndustry' }} left={8} top={8} />
      </Group>
      <Heading part="lblName" size={26} x={18} y={183} width={150} fit="shrink" />
      <ComButton part="btnCreate" currentState="SYellow" text={text(599070)} right={14} y={142} />
      <Row gap={8} left={18} right={18} y={214}>
        <Small text={text(599067)} size={22} fit="shrink" grow />
        <Heading part="lblAddition" size={28} textColor={colours.met} />
      </Row>
      <Row gap={8} left={18} right={18} y={244}>
        <Small text={text(599066)} size={22} fit="shrink" grow />
        <Heading part="lblShops" size={26} />
      </Row>
    </Group>
  ),
);
