import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, outlined, sizes } from '../../ui/skins/look.ts';
import { PlacePill } from '../../ui/skins/placePill.tsx';
import { LandScene } from '../block/pieces.tsx';
import { IDLE_LAND_ICON } from '../block/places.ts';
import type { BlockMoveDescView } from './BlockMoveDescView.ts';
import type { BlockMoveItem } from './BlockMoveItem.ts';
import type { BlockMoveView } from './BlockMoveView.ts';
import type { RemoveView } from './RemoveView.ts';

export const BlockMoveSkin = skin<BlockMoveView>(
  ({ Page, Group, Image, Icon, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={124}>
        <Image source="FLand_Plate_png" {...fill} top={22} />
        <Icon source="FLand_Truck_png" size={132} x={12} y={-6} />
        <Heading
          text={text('land.chooseSite')}
          {...cast()}
          size={26}
          left={164}
          right={20}
          top={22}
          bottom={4}
          verticalAlign="middle"
        />
      </Group>
      <ListBox part="sites" tiles={2} />
      <Actions>
        <ComButton part="BtnBuild" currentState="Yellow" text={text('land.moveHere')} />
      </Actions>
    </Page>
  ),
);

export const BlockMoveItemSkin = skin<BlockMoveItem>(({ Group, Image, FrameImage, Icon, Row, Heading }) => (
  <Group width={324} height={262}>
    <Group part="ContentGroup" {...fill}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Group x={8} y={8} width={308} height={196}>
        <Image source="FLand_Lawn_png" {...fill} />
        <Image source={IDLE_LAND_ICON} width={138} height={158} horizontalCenter={0} y={36} />
      </Group>
      <Row gap={8} horizontalCenter={0} y={210}>
        <Icon source="FLand_People_png" size={34} />
        <Heading part="lblPeople" size={25} />
      </Row>
      <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
      <Icon
        source="FCommon_RadioOff_png"
        states={{ selected: { source: 'FCommon_RadioOn_png' } }}
        size={52}
        right={14}
        y={14}
      />
      <PlacePill />
    </Group>
  </Group>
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
