/*
 * Lays out the store popup, its shelf cell, the page of exchange records and the row of that page.
 * In the cell's skin the `part` names are the fields that `BmStoreCell` declares, and through them
 * `show` sets texts, pictures and visibility. A part renamed here must therefore be renamed in its
 * class too.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { BLACK_COIN } from '../pictures.ts';
import type { BmExchange } from './BmExchange.ts';
import { BmExchangeRecordItem } from './BmExchangeRecordItem.ts';
import type { BmStore } from './BmStore.ts';
import type { BmStoreCell } from './BmStoreCell.ts';

/**
 * The skin builds this many cells however many slots there are to show, which is why a cell can
 * also be shown empty. Three cells of 202 with two gaps of 10 take 626 of the popup's 700; a
 * fourth would not fit.
 */
const SHELVES = 9;

export const BmStoreSkin = skin<BmStore>((tags, { text }) => {
  const { Popup, Group, Image, Row, Column, Tiles, Scroll, Icon, Title, Small, BmStoreCell, Actions, ComButton } = tags;
  return (
    <Popup width={700}>
      <Group height={140}>
        <Image source="FBlackMarket_Counter_png" {...fill} />
        <Column gap={2} left={190} right={130} verticalCenter={0}>
          <Row gap={8}>
            <Icon source={BLACK_COIN} />
            <Title part="m_pBlackMoney" size={38} textColor={0xffd867} />
          </Row>
          <Small part="m_pRefreshTime" textColor={colours.title} />
        </Column>
      </Group>
      <Scroll>
        <Tiles part="m_ItemGroup" gap={10}>
          {Array.from({ length: SHELVES }, () => (
            <BmStoreCell />
          ))}
        </Tiles>
      </Scroll>
      <Actions>
        <ComButton part="m_pRecordBtn" currentState="Blue" text={text(690651)} />
        <ComButton part="m_pRefreshBtn" currentState="Yellow" text={text(690602)} />
      </Actions>
    </Popup>
  );
});

/**
 * Icon and coin start hidden, so a cell that has not been given a slot shows neither. The heights
 * are tight: the name ends at 116 + 46 = 162, and the price's face begins at 222 - 12 - 46 = 164.
 * The face comes before the price row because it lies behind it.
 */
export const BmStoreCellSkin = skin<BmStoreCell>(({ Group, Image, Label, Row, Icon, Heading, ItemIcon }) => (
  <Group width={202} height={222}>
    <Image source="FBlackMarket_Goods_png" {...fill} touchEnabled />
    <ItemIcon part="icon" scaleX={0.94} scaleY={0.94} horizontalCenter={0} y={-2} visible={false} />
    <Label part="label_count" {...outlined} stroke={4} size={27} right={14} y={80} />
    <Heading
      part="label_name"
      size={20}
      textAlign="center"
      verticalAlign="middle"
      left={8}
      right={8}
      y={116}
      height={46}
    />
    <Image part="face" left={14} right={14} bottom={12} height={46} />
    <Row gap={6} horizontalCenter={0} bottom={16} height={42}>
      <Icon part="img_coin" source={BLACK_COIN} size={32} visible={false} />
      <Heading part="label_price" size={24} />
    </Row>
  </Group>
));

/** The smugglers' own book, below the shelf. */
export const BmExchangeSkin = skin<BmExchange>(({ Page, Group, Image, ListBox }, { text }) => (
  <Page>
    <Image source="FBlackMarket_Records_png" height={150} />
    <Group grow>
      <Image source="FBlackMarket_Log_png" {...fill} />
      <ListBox
        part="records"
        rowClass={BmExchangeRecordItem}
        rowSpacing={0}
        empty={text(690653)}
        emptyPicture="FCat_Box_png"
        left={12}
        right={12}
        top={9}
        bottom={18}
      />
    </Group>
  </Page>
));

/**
 * A minimum height, not a fixed one, leaves room for a long description. The dividing line starts
 * at 100, close to where the text begins: 6 + 76 for the icon + 22 of gap = 104.
 */
export const BmExchangeRecordItemSkin = skin<BmExchangeRecordItem>(({ Group, Box, Row, Icon, Rich, Small }) => (
  <Group minHeight={96}>
    <Row left={6} right={14} top={4} bottom={6} gap={22}>
      <Icon part="img_item" size={76} />
      <Rich part="label_desc" grow />
      <Small part="label_time" />
    </Row>
    <Box color={0xd9c49a} left={100} right={14} bottom={0} height={2} />
  </Group>
));
