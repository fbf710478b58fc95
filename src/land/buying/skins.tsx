/*
 * Lays out the three windows of this folder: buying a block, unlocking one and adding cash to one.
 * Each skin is typed by its view and hands it controls through `part` and `parts`, so those names
 * must match the view's members. Texts that never change are set here, while prices, names and
 * figures are left to the view, which fills them after the server has answered or on opening.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { LandQuotas, LandScene } from '../block/pieces.tsx';
import type { BlockAddPriceView } from './BlockAddPriceView.ts';
import type { BlockBuy } from './BlockBuy.ts';
import { type BlockUnLock, SNAPSHOT } from './BlockUnLock.ts';

/**
 * The preview has no `part`, since the view never touches it: a block for sale has nothing built
 * to show. `mapBlockLbl` starts hidden and appears when showCounts finds that the clan's land is
 * barred. The price line has no placeholder and stays empty until the price is known.
 */
export const BlockBuySkin = skin<BlockBuy>(
  ({ Page, Card, Row, Stat, Heading, Body, Rich, Tag, ComButton, LocationTip, BlockPreview }, { text }) => (
    <Page>
      <LandScene>
        <BlockPreview ground="wild" horizontalCenter={0} bottom={12} scaleX={1.5} scaleY={1.5} />
        <LocationTip part="locationTip" left={14} top={14} />
        <Tag text={text('land.forSale')} right={16} top={20} />
      </LandScene>
      <LandQuotas />
      <Card column gap={12}>
        <Row>
          <Heading part="lblMapName" grow />
          <Tag colour="blue" parts={{ label: 'lblAreaName' }} />
        </Row>
        <Stat bare part="lblAreaPeo" icon="FLand_Residents_png" caption={text('land.residents')} text="–" />
        <Stat bare part="lblTweenPeo" icon="FLand_People_png" caption={text('land.people')} text="–" />
      </Card>
      <Body part="mapBlockLbl" textColor={colours.unmet} textAlign="center" visible={false} />
      <Card look="gold">
        <Rich part="lblCost" size={sizes.title} bold grow />
        <ComButton part="BtnBuy" currentState="Yellow" text={text(599031)} />
      </Card>
    </Page>
  ),
);

/**
 * Order matters within the square, as later children lie over earlier ones: the map, then its
 * outline, the lock, and the labels and card on top. `imgShape` serves as the mask that the view
 * puts on `imgMap`, so the two must cover the same square. The outer group fills the row, so that
 * the fixed square can be centred in it.
 */
export const BlockUnLockSkin = skin<BlockUnLock>(
  ({ Page, Group, Image, Icon, Card, Stat, Rich, Tag, ComButton, LocationTip }, { text }) => (
    <Page>
      <Group height={SNAPSHOT.height}>
        <Group {...SNAPSHOT} horizontalCenter={0}>
          <Image part="imgShape" source="FLand_Shape_png" {...fill} />
          <Image part="imgMap" {...SNAPSHOT} />
          <Image source="FLand_Outline_png" horizontalCenter={0} verticalCenter={0} />
          <Icon source="FLand_Lock_png" size={110} horizontalCenter={0} verticalCenter={-40} />
          <LocationTip part="locationTip" left={14} top={14} />
          <Tag colour="blue" parts={{ label: 'lblAreaName' }} right={16} top={20} />
          <Card column left={14} right={14} bottom={14}>
            <Stat bare part="lblAreaPeo" icon="FLand_Residents_png" caption={text('land.residents')} text="–" />
            <Stat
              bare
              part="lblCash"
              parts={{ row: 'BlockCost' }}
              icon="FCommon_Cash_png"
              caption={text('land.priceOnceOpen')}
              text="–"
            />
          </Card>
        </Group>
      </Group>
      <LandQuotas />
      <Card look="gold">
        <Rich part="lblCost" size={sizes.title} bold grow />
        <ComButton part="BtnSilver" currentState="Yellow" text={text(599003)} />
      </Card>
    </Page>
  ),
);

/**
 * The slider is hidden until offerAmounts knows its range. The group around it has a fixed height,
 * so the button below does not jump when the slider appears.
 */
export const BlockAddPriceSkin = skin<BlockAddPriceView>(
  ({ Page, Group, Card, Stat, Small, ComButton, LocationTip, BlockPreview, SelectProgress }, { text }) => (
    <Page>
      <LandScene>
        <BlockPreview part="preview" horizontalCenter={0} bottom={10} scaleX={1.2} scaleY={1.2} />
        <LocationTip part="locationTip" left={14} top={14} />
      </LandScene>
      <Card column gap={12}>
        <Stat bare part="BlockWorth" icon="FCommon_Cash_png" caption={text('land.worth')} text="–" />
        <Stat bare part="TotalPrice" icon="FLand_Shield_png" caption={text('land.takeoverPrice')} text="–" />
        <Small text={text('land.whyCapital')} />
      </Card>
      <Card column look="gold">
        <Group height={124}>
          <SelectProgress part="SltProgress" horizontalCenter={0} bottom={0} visible={false} />
        </Group>
        <ComButton part="ConfirmBtn" currentState="Yellow" text={text(599053)} />
      </Card>
    </Page>
  ),
);
