import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import type { AdditionGroup, AdditionRow, SalesAdditionPanel } from './SalesAdditionPanel.ts';
import type { ShopAddDescItem } from './ShopAddDescItem.ts';
import type { ShopAddDescription } from './ShopAddDescription.ts';

const BLOCK = { width: 68, height: 39 };
const SLOPE = BLOCK.height / BLOCK.width;
const REACH = 9 * BLOCK.width;
/** What the blocks' pictures have below the ground, and what the hindmost trees need above it. */
const KERB = 4;
const HEADROOM = 16;

export const SalesAdditionSkin = skin<SalesAdditionPanel>(({ Page, Banner, Meter, Small, Scroll }, { text }) => (
  <Page>
    <Banner scene="Stalls" presenter="Grocer" picture="FShop_Growth_png" pictureSize={84} height={196}>
      <Meter bare part="totalAddPro" caption={text('shop.addition')} colour="yellow" />
      <Small text={text('shop.additionNote')} />
    </Banner>
    <Scroll parts={{ content: 'm_pGroup' }} />
  </Page>
));

export const AdditionItemViewSkin = skin<AdditionGroup>(({ Column, Tiles, Row, Image, Heading }) => (
  <Column paddingTop={4}>
    <Row gap={10} paddingLeft={4}>
      <Image source="FCommon_SectionMark_png" width={8} height={26} />
      <Heading part="TitleLabel" textColor={colours.heading} />
      <Heading part="TotalValueLabel" size={23} textColor={colours.gold} />
      <Image source="FCommon_Split1_png" height={2} grow />
    </Row>
    <Tiles part="contentGroup" gap={8} horizontalAlign="left" />
  </Column>
));

/**
 * Three stand side by side: what the source is and what it brings are read from afar. They are so high that the page
 * opens on two whole lines of them.
 */
export const AdditionItemSkin = skin<AdditionRow>(({ Group, Image, Icon, Heading, Label, Meter }) => (
  <Group width={212} height={278}>
    <Image part="plate" {...fill} />
    <Icon part="ItemIcon" size={144} horizontalCenter={0} y={12} />
    <Heading
      part="ItemTitleLabel"
      size={22}
      textColor={colours.white}
      textAlign="center"
      fit="shrink"
      left={10}
      right={10}
      y={167}
    />
    <Label
      part="ItemValueLabel"
      size={30}
      {...cast()}
      textColor={0xffe27a}
      textAlign="center"
      fit="shrink"
      left={10}
      right={10}
      y={196}
    />
    <Meter bare slim part="ItemPro" left={16} right={16} y={239} height={20} />
    <Group part="ItemUpBtn" width={60} height={60} right={2} y={2}>
      <Image part="buttonImage" width={50} height={50} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Group>
));

export const ShopAddDescriptionSkin = skin<ShopAddDescription>(({ Popup, Group, Image, Card, Rich }) => {
  /** Outside the middle of each side; the picture points to the upper right. */
  const onwards = (right: 1 | -1, down: 1 | -1) => (
    <Image
      source="FShopDesc_Onwards_png"
      anchorX={26}
      anchorY={18}
      x={REACH / 2 + right * (REACH / 4 + 34)}
      y={HEADROOM + (REACH / 2) * SLOPE + down * ((REACH / 4) * SLOPE + 26)}
      scaleX={right}
      scaleY={-down}
    />
  );
  return (
    <Popup width={REACH + 68}>
      <Group height={REACH * SLOPE + HEADROOM}>
        <Group part="m_gpGrid" x={(REACH - BLOCK.width) / 2} y={HEADROOM} />
        <Group part="m_gpArrow" {...fill}>
          {onwards(-1, 1)}
          {onwards(-1, -1)}
          {onwards(1, -1)}
          {onwards(1, 1)}
        </Group>
      </Group>
      <Card column look="inset">
        <Rich part="m_lblDesc" />
      </Card>
    </Popup>
  );
});

export const ShopAddDescItemSkin = skin<ShopAddDescItem>(({ Group, Image, Label }) => (
  <Group {...BLOCK}>
    <Image part="m_imgBg" anchorX={BLOCK.width / 2} x={BLOCK.width / 2} bottom={-KERB} />
    {/* Written large, for whoever enlarges the block. */}
    <Group y={16} width={2 * BLOCK.width} height={44} scaleX={0.5} scaleY={0.5}>
      <Label part="m_lblDesc" size={34} bold textColor={colours.onYellow} horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Group>
));
