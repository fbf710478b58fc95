import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { CarMainView } from './CarMainView.ts';
import { CarRankLogItem, type CarRecordView } from './CarRecordView.ts';
import { RoleCarItem } from './RoleCarItem.ts';
import type { RoleCarView } from './RoleCarView.ts';

const onDark = { textColor: 0xcfe6f5 } as const;

export const CarAuctionSkin = skin<CarMainView>((tags, { text }) => {
  const { Page, Group, Image, Row, Column, Card, Title, Heading, Body, Small, Tag, Rich, Icon, Space } = tags;
  const { Bidders, SelectProgress, ComButton } = tags;
  return (
    <Page height={980} gap={10}>
      <Row height={52} paddingLeft={4} paddingRight={4}>
        <Icon source="FAuction_Gavel_png" size={44} />
        <Heading part="innerFrame" size={28} text={text(722004)} />
        <Space />
        <Heading part="lost_time_label" size={32} textColor={colours.gold} />
      </Row>
      <Group width={658} height={470}>
        <Image source="FCar_Showroom_png" />
        <Image part="auction_item_icon" y={92} width={450} height={260} />
        <Column left={16} right={16} top={16} gap={10}>
          <Title part="CarName" {...outlined} size={38} stroke={4} strokeColor={colours.edge} textAlign="center" />
          <Row gap={8} horizontalAlign="center">
            <Tag colour="green" parts={{ label: 'Adds' }} />
            <Tag colour="blue" parts={{ label: 'TimeLimit' }} />
            <Tag parts={{ label: 'Price' }} />
          </Row>
        </Column>
        <Bidders part="bidders" bottom={0} />
      </Group>
      <Card part="logCard" column look="inset" gap={3} grow minHeight={190} touchEnabled>
        <Row part="HasPer" gap={8} visible={false}>
          <Tag text={text('car.leader')} />
          <Heading part="Name" grow />
          <Icon source="FCommon_PersonalCash_png" size={36} />
          <Heading part="MaxCash" textColor={colours.gold} />
        </Row>
        <Column part="preview" grow verticalAlign="middle" horizontalAlign="center">
          <Icon part="imgPreview" source="FAuction_Gavel_png" size={84} />
          <Rich part="NoPer" size={30} bold textAlign="center" left={0} right={0} />
        </Column>
        <Rich part="DetailTip1" size={21} />
        <Rich part="DetailTip2" size={21} alpha={0.9} />
        <Rich part="DetailTip3" size={21} alpha={0.8} />
        <Rich part="DetailTip4" size={21} alpha={0.7} />
      </Card>
      <Group height={118}>
        <SelectProgress part="SliderBuy" horizontalCenter={0} bottom={0} visible={false} />
        <Group part="StageGroup" width={420} height={76} horizontalCenter={0} verticalCenter={0}>
          <Image source="FAuction_Plate_png" {...fill} />
          <Row left={22} right={22} top={0} bottom={0} gap={8}>
            <Body text={text('car.opening')} {...onDark} grow />
            <Icon source="FCommon_PersonalCash_png" size={40} />
            <Heading part="PersonCash" size={30} />
          </Row>
        </Group>
      </Group>
      <Row gap={16}>
        <Column grow gap={2} paddingLeft={16}>
          <Small text={text('car.purse')} />
          <Row gap={8}>
            <Icon source="FCommon_PersonalCash_png" size={40} />
            <Heading part="lblPurse" size={30} />
          </Row>
        </Column>
        <ComButton part="ToPrice" currentState="Yellow" width={280} />
      </Row>
    </Page>
  );
});

export const AuctionDetailSkin = skin<CarRecordView>(({ Popup, Image, ListBox }, { text }) => (
  <Popup>
    <Image source="FCar_Calling_png" />
    <ListBox part="contentList" rowClass={CarRankLogItem} empty={text('car.noRecord')} emptyPicture="FCat_Car_png" />
  </Popup>
));

export const AuctionDetailItemSkin = skin<CarRankLogItem>(({ Card, Rich, Small }) => (
  <Card>
    <Rich part="Content" grow />
    <Small part="End" size={22} width={112} textAlign="right" />
  </Card>
));

export const RoleCarViewSkin = skin<RoleCarView>((tags, { text }) => {
  const { Group, Page, Column, Card, Image, Icon, Heading, Body, Small, Stat, Rich, ListBox, Actions, ComButton } =
    tags;
  return (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} gap={10}>
        <Card look="gold" gap={10}>
          <Image part="imgLuckyCar" width={125} height={72} />
          <Column grow gap={2}>
            <Small part="LuckyCarInfo" text={text(118306)} />
            <Heading part="LuckyCarName" />
          </Column>
          <Body part="HasLuckyCar" size={22} bold height={60} verticalAlign="middle" />
          <Icon part="TipsButton" source="FCommon_Help_png" size={52} touchEnabled />
        </Card>
        <Card look="inset" gap={36}>
          <Column grow>
            <Stat bare part="AdditionLabel" size={24} textColor={colours.met} parts={{ caption: 'AdditionLabel0' }} />
          </Column>
          <Column grow>
            <Stat bare part="lbl_bestAddition" size={24} textColor={colours.gold} parts={{ caption: 'lbl_bestText' }} />
          </Column>
        </Card>
        <ListBox part="CarGroup" rowClass={RoleCarItem} tiles={2} />
        <Rich part="CapacityLabel" textAlign="center" />
        <Actions paddingTop={0}>
          <ComButton part="SilverBtn" currentState="Yellow" text={text('carport.extend')} />
          <ComButton part="GoldBtn" currentState="Blue" text={text('carport.extend')} />
        </Actions>
      </Page>
      <Card part="LuckyCarTips" column left={120} right={16} top={112} visible={false}>
        <Body text={text('carport.luckyTip')} />
      </Card>
    </Group>
  );
});

export const RoleCarItemSkin = skin<RoleCarItem>(({ Group, Image, Icon, Column, Heading, Small }, { text }) => {
  const line = { textAlign: 'center', fit: 'shrink' } as const;
  return (
    <Group width={322} height={276}>
      <Image part="Bg" {...fill} />
      <Image part="CarImg" width={260} height={150} horizontalCenter={0} y={56} />
      <Heading part="NameLabel" {...line} {...outlined} left={66} right={54} y={14} />
      <Small
        part="BroadcastLabel"
        text={text(119583)}
        {...line}
        {...outlined}
        size={20}
        textColor={0xf7e08e}
        left={70}
        right={70}
        y={48}
      />
      <Column left={12} right={12} bottom={12} gap={2} touchEnabled={false} touchChildren={false}>
        <Heading part="AdditionLabel" {...line} size={22} textColor={0x9df0b4} />
        <Small part="TimeLabel" {...line} {...onDark} />
      </Column>
      <Icon part="AddBtn" source="FCommon_Add_png" size={72} horizontalCenter={0} y={92} touchEnabled />
      <Group part="CloseBtn" width={60} height={60} right={0} top={0} touchEnabled>
        <Icon source="FCommon_Close_png" size={40} x={10} y={10} />
      </Group>
      <Group part="SpecialCarButton" x={4} y={4} width={64} height={72} touchEnabled>
        <Icon part="imgSpecial" size={52} x={6} y={2} />
        <Small
          part="lblSpecial"
          text={text('carport.signature')}
          {...outlined}
          size={20}
          horizontalCenter={0}
          bottom={0}
        />
      </Group>
    </Group>
  );
});
