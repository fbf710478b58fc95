/*
 * Lays out the association tab, the list of candidates and a single row of that list. The part
 * names are the link to the panel classes: each names a field that the class declares and fills,
 * so a rename has to be made on both sides. The skins set sizes, places and fixed words, while
 * changing texts, pictures and visibility come from the classes.
 */
import type { Label } from '../../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../../engine/skin/skin.ts';
import { colours } from '../../../ui/skins/look.ts';
import { LandScene, PlotView } from '../../block/pieces.tsx';
import type { PublicBuildingAssocateList } from './PublicBuildingAssocateList.ts';
import type { PublicBuildingAssocateListItem } from './PublicBuildingAssocateListItem.ts';
import type { PublicBuildingAssociate as Tab } from './PublicBuildingAssociate.ts';

/**
 * Takes the names of its three labels as properties, so that one card serves both the own building
 * and the partner. Two cards of 323 stand side by side in the justified row below.
 */
const Side = piece<Record<'owner' | 'place' | 'directors', Part<Tab, Label>>, Tab>(
  ({ owner, place, directors }, { Card, Heading, Body }) => (
    <Card column width={323} minHeight={136}>
      <Heading part={owner} textAlign="center" maxLines={3} />
      <Body part={place} textAlign="center" fit="shrink" />
      <Body part={directors} textAlign="center" textColor={colours.soft} />
    </Card>
  ),
);

/**
 * Shared by both buildings and the vacancy, so that they keep one scale; the 316 by 210 vacancy is
 * drawn about 379 by 252.
 */
const larger = { scaleX: 1.2, scaleY: 1.2 } as const;

/**
 * The partner's block and the vacancy have the same right and bottom edge, because the panel shows
 * one or the other and never both. The own block follows them and so lies on top where they
 * overlap.
 */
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

/**
 * The button starts hidden and without a caption, so the class has to supply both before it can be
 * used.
 */
export const PublicBuildingAssocateListSkin = skin<PublicBuildingAssocateList>(
  ({ Page, Banner, Body, ListBox, ComButton }, { text }) => (
    <Page>
      <Banner scene="Park" presenter="Architect" picture="FPublicView_Handshake_png" pictureSize={88}>
        <Body text={text(610104)} />
      </Banner>
      <ListBox part="candidates" emptyPicture="FCat_Chair_png" />
      <ComButton part="btnAct" currentState="Yellow" visible={false} />
    </Page>
  ),
);

/**
 * The name grows, which pushes the status to the right end of its line. The place label is not
 * declared in the item class itself but belongs to the PlaceRow it extends.
 */
export const PublicBuildingAssocateListItemSkin = skin<PublicBuildingAssocateListItem>(
  ({ ListRow, Image, Column, Row, Heading, Body, Small }) => (
    <ListRow selectable>
      <PlotView>
        <Image part="imgBuilding" width={150} height={172} horizontalCenter={0} bottom={2} />
      </PlotView>
      <Column grow gap={4}>
        <Row>
          <Heading part="lblName" size={30} grow />
          <Body part="lblStatus" bold />
        </Row>
        <Small part="lblOwner" />
        <Small part="lblDirectors" />
        <Row>
          <Body part="lblPlace" height={40} verticalAlign="middle" />
        </Row>
      </Column>
    </ListRow>
  ),
);
