/*
 * Lays out the district's three pages and the rows of their two lists. A part name binds an
 * element to the field of that name in the class given as type argument, and that class fills the
 * element at run time. Renaming a field there means renaming the part here. Fixed captions are set
 * here through text().
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { ClanAreaMemListItem, ClanAreaMemView } from './ClanAreaMemView.ts';
import type { ClanAreaRankView, ClanAreaRankViewItem } from './ClanAreaRankView.ts';
import type { ClanAreaView } from './ClanAreaView.ts';
import { MAP } from './districtMap.ts';

/**
 * Shared by the three pages, so that a change of tab keeps the size.
 */
const HEIGHT = 980;
/** The middle of the district. */
const middle = { width: 0, height: 0, horizontalCenter: 0, y: MAP.headroom + MAP.height / 2 } as const;

export const ClanAreaSkin = skin<ClanAreaView>(
  (
    { Page, Group, Image, Card, Column, Row, Icon, Title, Heading, Small, Rich, Stat, Actions, ComButton },
    { text },
  ) => {
    // One column of the bottom card: picture and number above a caption. The pictures are of the
    // kinds that build puts on the map, so the card also serves as its legend. drawMap fills in
    // the number.
    const count = (part: Part<ClanAreaView, Label>, picture: string, caption: string) => (
      <Column gap={2} width={122}>
        <Row gap={6} horizontalAlign="center">
          <Image source={`FClanEconomy_${picture}_png`} width={48} height={48} />
          <Heading part={part} />
        </Row>
        <Small text={text(caption)} textAlign="center" maxLines={2} />
      </Column>
    );
    // The district's layers go from sea to ground to coloured cells to houses, later ones lying on
    // top. mapStand and houses are both groups without size at y 24 + 184 = 208, so drawMap and
    // build can count from the same middle. The group round them is 24 + 368 + 14 = 406 high and
    // sits 34 above the centre.
    return (
      <Page height={HEIGHT} gap={8}>
        <Card look="inset">
          <Icon source="Prefecture_png" size={110} />
          <Column grow gap={4}>
            <Row gap={2}>
              <Title part="lblLevel" grow />
              <Heading part="lblSize" size={23} />
              <Heading part="lblGrowth" size={23} textColor={colours.met} />
            </Row>
            <Stat bare part="lblIncome" icon="FCommon_PreIncome_png" caption={text('clanArea.income')} />
            <Row>
              <Rich part="lblRequirement" size={20} grow />
              <Heading part="lblVerdict" size={22} />
            </Row>
          </Column>
        </Card>
        <Group grow>
          <Image source="FClanEconomy_Sea_png" {...fill} />
          <Group height={MAP.headroom + MAP.height + MAP.edge} left={0} right={0} verticalCenter={-MAP.lift}>
            <Image source="FClanEconomy_Ground_png" horizontalCenter={0} bottom={0} />
            <Group part="mapStand" {...middle} touchChildren={false} />
            <Group part="houses" {...middle} touchChildren={false} />
          </Group>
        </Group>
        <Card look="inset" gap={4}>
          {count('lblOwnLands', 'OwnHouse', 'clanArea.ownLands')}
          {count('lblOwnBuildings', 'OwnTower', 'clanArea.ownBuildings')}
          {count('lblOtherLands', 'OtherHouse', 'clanArea.otherLands')}
          {count('lblOtherBuildings', 'OtherTower', 'clanArea.otherBuildings')}
          {count('lblFree', 'Park', 'clanArea.free')}
        </Card>
        <Actions paddingTop={0}>
          <ComButton part="btnUpgrade" currentState="Blue" text={text(321451)} />
          <ComButton part="btnGo" currentState="Yellow" text={text('clanArea.go')} />
        </Actions>
      </Page>
    );
  },
);

export const ClanAreaRankSkin = skin<ClanAreaRankView>(({ Page, Podium, ListBox, Small }, { text }) => (
  <Page height={HEIGHT}>
    <Podium part="podium" scene="Clans" />
    <ListBox part="clans" empty={text('clanArea.noClans')} emptyPicture="FCat_Shovel_png" />
    <Small text={text(322309)} textAlign="center" />
  </Page>
));

/**
 * The plate of the list row is exposed as imgPlate, because dataChanged swaps its picture to mark
 * the own clan.
 */
export const ClanAreaRankItemSkin = skin<ClanAreaRankViewItem>(
  ({ ListRow, RankBadge, Icon, Column, Heading, Body, Image }) => (
    <ListRow well gap={12} parts={{ plate: 'imgPlate' }}>
      <RankBadge part="badge" />
      <Icon part="imgEmblem" size={88} />
      <Column grow gap={4}>
        <Heading part="lblName" />
        <Body part="lblIncome" textColor={colours.gold} />
      </Column>
      <Image part="imgTrend" />
    </ListRow>
  ),
);

export const ClanAreaMemSkin = skin<ClanAreaMemView>(({ Page, Podium, ListBox }) => (
  <Page height={HEIGHT}>
    <Podium part="podium" scene="City" />
    <ListBox part="members" />
  </Page>
));

/**
 * ClanAreaMemListItem itself declares badge and lblIncome; the other parts belong to its base
 * class ClanRoleListItem.
 */
export const ClanAreaMemItemSkin = skin<ClanAreaMemListItem>(
  ({ ListRow, RankBadge, RoleHead, Column, Row, Icon, Heading, Body, Small, Tag }, { text }) => (
    <ListRow well gap={12} parts={{ plate: 'imgPlate' }}>
      <RankBadge part="badge" />
      <RoleHead part="head" scaleX={0.72} scaleY={0.72} />
      <Column grow gap={2}>
        <Heading part="lblName" />
        <Row gap={6}>
          <Icon part="imgPost" size={30} />
          <Small part="lblPost" />
        </Row>
        <Body part="lblIncome" textColor={colours.gold} />
      </Column>
      <Tag part="tagImpeached" colour="red" text={text('clan.impeached')} />
    </ListRow>
  ),
);
