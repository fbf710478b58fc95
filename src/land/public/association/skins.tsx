import type { Label } from '../../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { PlacePill } from '../../../ui/skins/placePill.tsx';
import { LandScene } from '../../block/pieces.tsx';
import type { PublicBuildingAssocateList } from './PublicBuildingAssocateList.ts';
import type { PublicBuildingAssocateListItem } from './PublicBuildingAssocateListItem.ts';
import type { PublicBuildingAssociate as Tab } from './PublicBuildingAssociate.ts';

const Side = piece<Record<'owner' | 'place' | 'directors', Part<Tab, Label>>, Tab>(
  ({ owner, place, directors }, { Card, Heading, Body }) => (
    <Card column width={323} minHeight={136}>
      <Heading part={owner} textAlign="center" maxLines={3} />
      <Body part={place} textAlign="center" fit="shrink" />
      <Body part={directors} textAlign="center" textColor={colours.soft} />
    </Card>
  ),
);

const larger = { scaleX: 1.2, scaleY: 1.2 } as const;

export const PublicBuildingAssociateSkin = skin<Tab>(
  ({ Page, Group, Image, Icon, Row, Card, Heading, Body, ComButton, BlockPreview }, { text }) => (
    <Page>
      <LandScene>
        {/* The partner stands further up the street. */}
        <BlockPreview part="partnerBlock" {...larger} right={0} bottom={120} />
        <Group part="grpVacancy" {...larger} right={0} bottom={120} width={316} height={210}>
          <Image part="imgFrame" width={316} height={210} />
          <Icon part="imgInvite" source="FLand_More_png" size={104} horizontalCenter={0} top={52} />
        </Group>
        <BlockPreview part="ownBlock" {...larger} left={0} bottom={0} />
        <Icon part="imgLink" size={84} right={110} bottom={20} />
      </LandScene>
      <Row verticalAlign="justify">
        <Side owner="lblOwner" place="lblPlace" directors="lblDirectors" />
        <Side owner="lblPartnerOwner" place="lblPartnerPlace" directors="lblPartnerDirectors" />
      </Row>
      <Card look="gold">
        <Icon source="FLand_People_png" size={48} />
        <Heading part="lblBonus" textColor={colours.gold} grow />
      </Card>
      <Body part="lblTips" text={text('public.partnerAbout')} textAlign="center" textColor={colours.soft} />
      <ComButton part="btnAssociate" currentState="Yellow" text={text('public.findPartner')} />
    </Page>
  ),
);

export const PublicBuildingAssocateListSkin = skin<PublicBuildingAssocateList>(
  ({ Page, Banner, Body, ListBox, ComButton }, { text }) => (
    <Page>
      <Banner scene="Park" presenter="Architect" picture="FPublicView_Handshake_png" pictureSize={88}>
        <Body text={text(610104)} />
      </Banner>
      <ListBox part="candidates" tiles={2} emptyPicture="FCat_Chair_png" />
      <ComButton part="btnAct" currentState="Yellow" visible={false} />
    </Page>
  ),
);

/** A building on its lawn, and who has asked whom. */
export const PublicBuildingAssocateListItemSkin = skin<PublicBuildingAssocateListItem>(
  ({ Group, Image, FrameImage, Heading, Body, Small }) => (
    <Group width={324} height={308}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} />
        <Image source="FLand_Lawn_png" x={8} y={8} />
        <Image part="imgBuilding" width={160} height={183} horizontalCenter={0} y={26} />
        <PlacePill />
        <Body part="lblStatus" bold size={24} stroke={6} strokeColor={colours.white} right={20} y={168} />
        <Heading part="lblName" size={25} left={12} right={12} y={207} textAlign="center" fit="shrink" />
        <Small part="lblOwner" size={21} left={12} right={12} y={239} textAlign="center" fit="shrink" />
        <Small part="lblDirectors" size={21} left={12} right={12} y={267} textAlign="center" />
        <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
      </Group>
    </Group>
  ),
);
