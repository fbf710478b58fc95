/*
 * Lays out the first tab of a public building: a scene with the building and its name, a card of
 * facts, the next post, the partner and the button for seeking one. The part names match the
 * fields of the panel, which fills them and switches them on and off.
 */
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { PostsPage } from '../pieces.tsx';
import type { PublicBuildingInfoPanel as Panel } from './PublicBuildingInfoPanel.ts';

/**
 * One icon with one line of text, 305 wide so that two fit in a row. The optional picture names
 * the icon as a part, which lets the panel change it later; the reach uses this, and the other
 * facts keep a fixed icon.
 */
const Fact = piece<{ part: Part<Panel, Label>; icon: string; picture?: Part<Panel, Image> }, Panel>(
  ({ part, icon, picture }, { Row, Icon, Body }) => (
    <Row gap={10} width={305}>
      <Icon part={picture} source={icon} size={36} />
      <Body part={part} bold fit="shrink" grow />
    </Row>
  ),
);

/**
 * The stand has no size of its own: it marks a point 112 above the bottom edge, and the sprite's
 * position counts from there, enlarged so that an offset of 100 is drawn as 112. The partner card
 * starts hidden, because a partner may become known only after a request. The tags are kept whole
 * as well as taken apart, since two of them are used by their full name.
 */
export const PublicBuildingInfoSkin = skin<Panel>((tags, { text }) => {
  const { Group, Image, Icon, Row, Column, Card, Title, Heading, Body, ComButton, LocationTip } = tags;
  return (
    <PostsPage>
      <Group grow minHeight={320}>
        <Image source="FLand_Scene_png" {...fill} />
        <Group part="grpStand" x={458} bottom={112} width={0} height={0} scaleX={1.12} scaleY={1.12} />
        <Group left={12} top={12} maxWidth={420}>
          <Image source="FCommon_Toast_png" {...fill} />
          <Column left={16} right={16} top={8} bottom={10} gap={6}>
            <Title part="lblName" textColor={colours.white} />
            <Body part="lblOwner" bold textColor={colours.white} maxLines={3} />
            <Row>
              <LocationTip part="locationTip" />
            </Row>
          </Column>
        </Group>
        <Row left={16} bottom={14}>
          <Icon part="btnOwner" source="FPublicView_Owner_png" size={76} />
          <Icon part="btnRemove" source="FLand_Remove_png" size={76} />
        </Row>
      </Group>
      <Card column look="inset">
        <Row>
          <Fact part="lblFloorArea" icon="FPublicView_Ground_png" />
          <Fact part="lblReach" picture="imgReach" icon="FPublicView_Reach_png" />
        </Row>
        <Row part="grpPeople">
          <Fact part="lblPerBlock" icon="FLand_Residents_png" />
          <Fact part="lblInAll" icon="FLand_People_png" />
        </Row>
      </Card>
      <Card part="grpPost">
        <tags.UpgradeLeftPosition part="m_pPosition" />
        <Column grow gap={14}>
          <Row>
            <Heading part="lblDirectors" height={52} verticalAlign="middle" />
          </Row>
          <Row gap={10}>
            <Icon part="imgAddition" source="FLand_People_png" size={48} />
            <Title part="lblAddition" textColor={colours.met} grow />
          </Row>
          <Body part="lblTip" textColor={colours.soft} />
          <tags.SkillStrip part="skills" width={390} />
        </Column>
      </Card>
      <Card part="grpPartner" look="gold" visible={false}>
        <Icon source="FPublicView_Link_png" size={44} />
        <Heading text={text('public.partner')} grow />
        <LocationTip part="partnerTip" />
      </Card>
      <ComButton part="btnAssociate" currentState="Yellow" text={text('public.findPartner')} />
    </PostsPage>
  );
});
