import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined, sizes } from '../../ui/skins/look.ts';
import { LandScene, PlotView } from '../block/pieces.tsx';
import { IDLE_LAND_ICON } from '../block/places.ts';
import type { BlockMoveDescView } from './BlockMoveDescView.ts';
import type { BlockMoveItem } from './BlockMoveItem.ts';
import type { BlockMoveView } from './BlockMoveView.ts';
import type { RemoveView } from './RemoveView.ts';

export const BlockMoveSkin = skin<BlockMoveView>(({ Page, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
  <Page>
    <Banner board backdrop="FCounter_Removal_png">
      <Body text={text('land.chooseSite')} size={26} textAlign="center" />
    </Banner>
    <ListBox part="sites" />
    <Actions>
      <ComButton part="BtnBuild" currentState="Yellow" text={text('land.moveHere')} />
    </Actions>
  </Page>
));

export const BlockMoveItemSkin = skin<BlockMoveItem>(({ ListRow, Image, Icon, Column, Row, Heading, Body }) => (
  <ListRow selectable>
    {/* So low that three sites are in view. */}
    <PlotView height={126}>
      <Image source={IDLE_LAND_ICON} width={126} height={144} horizontalCenter={0} bottom={-4} />
    </PlotView>
    <Column grow gap={20}>
      <Row>
        <Heading part="lblPlace" />
      </Row>
      <Body part="lblPeople" size={28} />
    </Column>
    <Icon source="FCommon_RadioOff_png" states={{ selected: { source: 'FCommon_RadioOn_png' } }} />
  </ListRow>
));

type DescLabel = Part<BlockMoveDescView, Label>;

const Site = piece<
  { title: string | number; place: DescLabel; people: DescLabel; caption?: DescLabel },
  BlockMoveDescView
>(({ title, place, people, caption }, { Card, Small, Heading, Stat }, { text }) => (
  <Card column width={323}>
    <Small text={text(title)} />
    <Heading part={place} fit="shrink" />
    <Stat bare part={people} parts={{ caption }} icon="FLand_People_png" caption={text('land.peopleShort')} />
  </Card>
));

export const BlockMoveDescSkin = skin<BlockMoveDescView>(
  ({ Page, Group, Image, Icon, Row, Title, Body, Rich, Actions, ComButton, BlockPreview }, { text }) => (
    <Page>
      <LandScene>
        <Title part="lblName" {...outlined} stroke={4} left={20} right={20} top={16} maxLines={2} />
        <BlockPreview part="oldBlock" left={4} bottom={16} />
        <BlockPreview part="newBlock" right={4} bottom={16} />
        <Icon source="FLand_Truck_png" size={96} horizontalCenter={0} bottom={14} />
      </LandScene>
      <Row>
        <Site title={598823} place="lblOldPlace" people="lblOldPeople" caption="lblOldCaption" />
        <Site title="land.newSite" place="lblNewPlace" people="lblNewPeople" />
      </Row>
      <Group height={88}>
        <Image source="FLand_Plate_png" {...fill} />
        <Row {...fill} left={16} right={12}>
          <Icon part="imgContract" size={64} />
          <Body text={text(599095)} textColor={colours.white} grow />
          <Rich part="lblContracts" size={sizes.heading} bold textColor={colours.white} textAlign="right" width={200} />
          <Icon part="BtnAdd" source="FLand_More_png" size={60} />
        </Row>
      </Group>
      <Actions>
        <ComButton part="BtnMove" currentState="Yellow" text={text('land.move')} />
      </Actions>
    </Page>
  ),
);

export const RemoveViewSkin = skin<RemoveView>(
  ({ Popup, Image, Card, Column, Row, Icon, Title, Heading, Body, Small, Actions, ComButton, CheckBox }, { text }) => (
    <Popup>
      <Image source="FNoticeScene_Demolition_png" width={572} height={300} />
      <Title part="lblSubject" fit="wrap" textAlign="center" />
      <Body part="lblNotice" size={27} textAlign="center" />
      <Card part="grpCost" column>
        <Row>
          <CheckBox part="boxPay" />
          <Body part="lblCost" grow />
        </Row>
        <Row>
          <Icon part="imgContract" size={64} />
          <Column grow gap={2}>
            <Heading text={text(599095)} />
            <Small part="lblCount" />
          </Column>
          <Heading part="lblBuy" textColor={colours.met} height={60} verticalAlign="middle" />
        </Row>
      </Card>
      <Actions>
        <ComButton part="btnCancel" currentState="Blue" text={text(720252)} />
        <ComButton part="btnConfirm" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);
