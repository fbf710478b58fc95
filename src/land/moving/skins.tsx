import { Rect } from '../../engine/geometry.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined, sizes } from '../../ui/skins/look.ts';
import { LandScene } from '../block/pieces.tsx';
import type { BlockMoveDescView } from './BlockMoveDescView.ts';
import type { BlockMoveItem } from './BlockMoveItem.ts';
import type { BlockMoveView } from './BlockMoveView.ts';
import type { RemoveView } from './RemoveView.ts';

export const BlockMoveSkin = skin<BlockMoveView>(({ Page, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
  <Page>
    <Banner board backdrop="FCounter_Removal_png">
      <Body text={text('land.chooseSite')} size={26} textAlign="center" />
    </Banner>
    <ListBox part="sites" tiles={2} rowSpacing={4} />
    <Actions>
      <ComButton part="BtnBuild" currentState="Yellow" text={text('land.moveHere')} />
    </Actions>
  </Page>
));

/** Above the sign the picture of idle land is empty: taps there are meant for the site before. */
const ON_LAWN = new Rect(0, 52, 192, 164);

/** Two sites stand side by side, and two lines of them are seen whole. */
export const BlockMoveItemSkin = skin<BlockMoveItem>(({ Group, Image, FrameImage, Icon, Heading, Body }) => (
  <Group width={325} height={242}>
    <Group part="ContentGroup" {...fill}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Image source="FLand_Lawn_png" x={8} y={8} width={309} height={156} />
      <Image part="imgIdle" width={192} height={219} x={66} y={-46} mask={ON_LAWN} />
      <Heading part="lblPlace" size={28} left={18} right={66} y={164} height={38} verticalAlign="middle" fit="shrink" />
      <Body part="lblPeople" size={26} left={18} right={66} y={199} fit="shrink" />
      <Icon
        source="FCommon_RadioOff_png"
        size={50}
        right={14}
        bottom={16}
        states={{ selected: { source: 'FCommon_RadioOn_png' } }}
      />
      <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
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
