import type { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { skin } from '../../../engine/skin/skin.ts';
import { comButton } from '../../../ui/controls/buttonSkins.tsx';
import { colours, fill, fillTab, onPlate, outlined } from '../../../ui/skins/look.ts';
import { onPoster, onFoot, poster, besideTray, Shelf } from '../../hub/pieces.tsx';
import type { ActivityFund } from './ActivityFund.ts';
import type { DayCard } from './DayCard.ts';
import type { DayCardItem } from './DayCardItem.ts';
import type { GrowthFund } from './GrowthFund.ts';
import { GrowthFundItem } from './GrowthFundItem.ts';
import { TabTypesItem } from './TabTypesItem.ts';
import type { CardLine, YearOrMonthCard } from './YearOrMonthCard.ts';

/** What the page is for is as large, and as yellow, whether it buys or takes. */
const MAIN = [260, 80, 30] as const;
const MainButton = comButton({ '': MAIN, M: MAIN, S: MAIN }, { main: true });

const white = { textColor: colours.white } as const;

/** Two by two: what a card brings is seen before it is read. */
const LineSkin = skin<ListItemRenderer<CardLine>>(({ Group, Image, Rich }, { data }) => (
  <Group width={324} height={190}>
    <Image source={data(({ icon }) => icon)} {...fill} />
    <Rich
      text={data(({ words }) => words)}
      size={23}
      bold
      textAlign="center"
      lineSpacing={-2}
      left={12}
      right={12}
      verticalCenter={56}
    />
  </Group>
));

export const YearOrMonthCardSkin = skin<YearOrMonthCard>(
  ({ Page, Group, Image, Column, Row, Label, Body, ListBox, Icon, ItemIcon, Actions, ComButton }, { text }) => (
    <Page>
      <Group width={658} height={320}>
        <Image part="img_card_bg" {...fill} />
        <Image part="img_cardType" width={112} height={112} right={14} bottom={14} />
        <Column left={36} top={24} width={380} gap={10}>
          <Label part="lbl_title" {...onPoster} size={34} fit="auto" />
          <Row gap={10}>
            <ItemIcon part="cardIcon" scaleX={0.7} scaleY={0.7} />
            <Body text={text('cards.worth')} {...outlined} grow />
          </Row>
          <Row gap={10}>
            <Icon source="FCommon_Gold_png" size={64} />
            <Row part="group_num" gap={-10} />
          </Row>
        </Column>
        <Group part="grpDayCard" left={36} bottom={4} height={60}>
          <Row gap={8} verticalCenter={0}>
            <Icon source="Item_DayCard_png" size={56} />
            <Label text={text(710401)} {...outlined} size={24} underline />
          </Row>
        </Group>
      </Group>
      <ListBox part="group_describe" tiles={2} rowSkin={LineSkin} />
      <Row gap={8} horizontalAlign="center">
        <Body part="lbl_surplusTip" />
        <Label part="lbl_surplusCount" size={30} bold textColor={colours.gold} />
      </Row>
      <Actions gap={26}>
        <Group part="price" height={92}>
          <Image source="FPrivilege_Price_png" {...fill} />
          <Row left={54} right={22} verticalCenter={-4} gap={4}>
            <Label text="¥" size={42} {...outlined} strokeColor={0x6b0620} />
            <Row part="group_price" gap={-8} />
          </Row>
        </Group>
        <ComButton part="cb_getBtn" skin={MainButton} />
      </Actions>
    </Page>
  ),
);

export const DayCardSkin = skin<DayCard>(
  ({ Popup, Group, Image, Column, ItemIcon, Rich, Tiles, Actions, ComButton }) => (
    <Popup>
      <Group width={580} height={240}>
        <Image source="FPrivilege_Day_png" {...fill} />
        <ItemIcon part="cardIcon" scaleX={1.3} scaleY={1.3} left={14} top={-6} />
        <Column left={24} width={280} top={146} height={80} verticalAlign="middle">
          <Rich part="lbl_title" size={27} bold {...white} />
        </Column>
      </Group>
      <Tiles part="group_describe" gap={12} horizontalAlign="center" />
      <Rich part="lbl_surplusTip" size={27} bold textAlign="center" />
      <Actions>
        <ComButton part="cb_getBtn" currentState="Yellow" width={300} />
      </Actions>
    </Popup>
  ),
);

export const Card_DayCardItem = skin<DayCardItem>(({ Group, Image, Label, Rich }) => (
  <Group width={278} height={158}>
    <Image part="picture" {...fill} />
    <Label part="lbl_value" {...onPoster} size={50} left={116} right={14} top={20} textAlign="center" fit="shrink" />
    <Rich
      part="lbl_describe"
      size={21}
      bold
      textAlign="center"
      lineSpacing={-4}
      left={10}
      right={10}
      verticalCenter={46}
    />
  </Group>
));

export const Activity_ActivityFund = skin<ActivityFund>(
  ({ Group, Image, Column, Row, Rich, Label, Icon, ItemIcon, Space, Body, ComButton }, { text }) => {
    const offer = (card: 'Week' | 'Month' | 'Year') => (
      <Group>
        <Image source="FPrivilege_Plate_png" {...fill} />
        <Row left={16} right={16} top={8} bottom={8}>
          <Icon source={`Item_${card}Card_png`} size={78} />
          <Rich part={`Lbl_${card}Card`} {...white} grow />
          <Group width={124} height={58}>
            <Image source="FPrivilege_Buy_png" {...fill} />
            <Rich
              part={`Lbl_Buy${card}`}
              size={25}
              bold
              textColor={colours.onYellow}
              textAlign="center"
              left={6}
              right={6}
              verticalCenter={-3}
            />
          </Group>
        </Row>
      </Group>
    );
    return (
      <Group width={690} height={900}>
        <Image source="FPrivilege_Fund_png" {...fillTab} />
        <Column left={24} right={24} top={22} bottom={18} gap={12}>
          <Row horizontalAlign="center" gap={10}>
            <Label part="Lbl_Left" {...outlined} size={25} textAlign="center" />
            <Label part="Lbl_Max" {...outlined} size={30} textColor={0xffe08a} />
          </Row>
          <Space />
          <Column part="ready" gap={0}>
            <Body text={text('cards.now')} {...outlined} textAlign="center" />
            <Row horizontalAlign="center" gap={10}>
              <Icon source="FCommon_Cash_png" size={56} />
              <Label part="Lbl_NowRe" {...onPoster} size={54} />
            </Row>
          </Column>
          <Row horizontalAlign="center">
            <ComButton part="Btn_Sure" currentState="Yellow" width={280} />
          </Row>
          <Rich part="m_pTipLbl" {...white} textAlign="center" />
          {offer('Week')}
          {offer('Month')}
          {offer('Year')}
          <Row horizontalAlign="center" gap={40}>
            <Rich part="Lbl_OnLine" size={21} {...white} />
            <Rich part="Lbl_OffLine" size={21} {...white} />
          </Row>
        </Column>
      </Group>
    );
  },
);

export const GrowthFundSkin = skin<GrowthFund>(
  ({ Page, Group, Image, Column, Row, List, ListBox, Label, Rich, ComButton }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source="FGrowthFund_Poster_png" {...onFoot} />
        <Column left={24} width={370} verticalCenter={0} gap={8}>
          <Label text={text('cards.fundTitle')} {...onPoster} size={30} fit="auto" />
          <Row gap={16}>
            <Rich part="lbl_price" size={30} bold {...white} />
            <ComButton part="cb_buy" currentState="SYellow" width={170} />
          </Row>
        </Column>
      </Group>
      <List part="tb_types" layout="row" gap={8} virtual={false} rowClass={TabTypesItem} />
      <ListBox part="list_level" rowSpacing={0} rowClass={GrowthFundItem} />
    </Page>
  ),
);

export const GrowthFund_TabTypesItem = skin<TabTypesItem>(({ Group, Image, Label }) => (
  <Group width={214} height={62}>
    <Image part="img_tab" {...fill} />
    <Label part="lbl_type" size={25} bold {...onPlate(10)} fit="shrink" />
  </Group>
));

export const GrowthFundItemSkin = skin<GrowthFundItem>(({ Body, ComButton }) => (
  <Shelf growing="Plant" rewards="group_item" words={<Body part="lbl_level" size={26} bold fit="shrink" grow />}>
    <ComButton part="cb_get" currentState="SYellow" width={besideTray} />
  </Shelf>
));
