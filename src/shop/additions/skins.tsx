import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../ui/skins/look.ts';
import type { AdditionGroup, AdditionRow, SalesAdditionPanel } from './SalesAdditionPanel.ts';
import type { ShopAddDescItem } from './ShopAddDescItem.ts';
import type { ShopAddDescription } from './ShopAddDescription.ts';

const CELL = 64;
/** The arrows lie on the outer ring, and point to where the reach ends. */
const ARROW = { size: 32, inset: 16 };

export const SalesAdditionSkin = skin<SalesAdditionPanel>(({ Page, Banner, Meter, Small, Scroll }, { text }) => (
  <Page>
    <Banner picture="FShop_Growth_png" pictureSize={84}>
      <Meter bare part="totalAddPro" caption={text('shop.addition')} colour="yellow" />
      <Small text={text('shop.additionNote')} />
    </Banner>
    <Scroll parts={{ content: 'm_pGroup' }} />
  </Page>
));

export const AdditionItemViewSkin = skin<AdditionGroup>(({ Column, Row, Image, Heading }) => (
  <Column paddingTop={4}>
    <Row gap={10} paddingLeft={4}>
      <Image source="FCommon_SectionMark_png" width={8} height={26} />
      <Heading part="TitleLabel" textColor={colours.heading} />
      <Heading part="TotalValueLabel" size={23} textColor={colours.gold} />
      <Image source="FCommon_Split1_png" height={2} grow />
    </Row>
    <Column part="contentGroup" />
  </Column>
));

export const AdditionItemSkin = skin<AdditionRow>(({ Card, Group, Image, Meter }) => (
  <Card>
    <Meter
      bare
      grow
      part="ItemPro"
      parts={{ captionLabel: 'ItemTitleLabel', figure: 'ItemValueLabel', picture: 'ItemIcon' }}
      icon="FShop_Addition_png"
    />
    <Group width={60} height={60}>
      <Group part="ItemUpBtn" {...fill}>
        <Image part="buttonImage" width={52} height={52} horizontalCenter={0} verticalCenter={0} />
      </Group>
    </Group>
  </Card>
));

export const ShopAddDescriptionSkin = skin<ShopAddDescription>(({ Popup, Group, Tiles, Icon, Card, Rich }) => (
  <Popup width={9 * CELL + 68}>
    <Group height={9 * CELL}>
      <Tiles part="m_gpGrid" gap={0} width={9 * CELL} />
      <Group part="m_gpArrow" {...fill}>
        <Icon source="FShop_ArrowDown_png" size={ARROW.size} horizontalCenter={-CELL} bottom={ARROW.inset} />
        <Icon source="FShop_ArrowLeft_png" size={ARROW.size} verticalCenter={-CELL} left={ARROW.inset} />
        <Icon source="FShop_ArrowUp_png" size={ARROW.size} horizontalCenter={CELL} top={ARROW.inset} />
        <Icon source="FShop_ArrowRight_png" size={ARROW.size} verticalCenter={CELL} right={ARROW.inset} />
      </Group>
    </Group>
    <Card column look="inset">
      <Rich part="m_lblDesc" />
    </Card>
  </Popup>
));

export const ShopAddDescItemSkin = skin<ShopAddDescItem>(({ Group, Image, Label }) => (
  <Group width={CELL} height={CELL}>
    <Image part="m_imgBg" width={CELL} height={CELL} anchorX={CELL / 2} anchorY={CELL / 2} x={CELL / 2} y={CELL / 2} />
    <Label part="m_lblDesc" size={20} bold textColor={colours.onYellow} {...onPlate(2)} fit="shrink" />
  </Group>
));
