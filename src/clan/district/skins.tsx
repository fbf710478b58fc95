import type { Label } from '../../engine/kit/Label.ts';
import { type Part, skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { ClanAreaMemListItem, ClanAreaMemView } from './ClanAreaMemView.ts';
import type { ClanAreaRankView, ClanAreaRankViewItem } from './ClanAreaRankView.ts';
import type { ClanAreaView } from './ClanAreaView.ts';

const HEIGHT = 980;
/** The small map stands on a corner, and so takes this much. */
const DIAMOND = 560;

export const ClanAreaSkin = skin<ClanAreaView>(
  (
    { Page, Group, Image, Card, Column, Row, Icon, Title, Heading, Small, Rich, Stat, Space, Actions, ComButton },
    { text },
  ) => {
    const count = (part: Part<ClanAreaView, Label>, colour: string, caption: string, place: object) => (
      <Column gap={0} width={170} {...place}>
        <Row gap={8}>
          <Icon source={`Minimap_vivid_${colour}_png`} size={20} />
          <Heading part={part} />
        </Row>
        <Small text={text(caption)} fit="shrink" />
      </Column>
    );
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
        <Space />
        <Group height={DIAMOND + 44}>
          <Image source="FClanEconomy_Ground_png" width={DIAMOND} height={DIAMOND + 14} horizontalCenter={0} />
          <Group part="mapStand" width={0} height={0} horizontalCenter={0} y={DIAMOND / 2} touchChildren={false} />
          {count('lblOwnLands', 'yellow', 'clanArea.ownLands', { left: 8, top: 8 })}
          {count('lblOwnBuildings', 'purple', 'clanArea.ownBuildings', { left: 8, top: 76 })}
          {count('lblOtherLands', 'green', 'clanArea.otherLands', { right: 0, top: 8 })}
          {count('lblOtherBuildings', 'red', 'clanArea.otherBuildings', { right: 0, top: 76 })}
          {count('lblFree', 'gray', 'clanArea.free', { left: 8, bottom: 50 })}
        </Group>
        <Space />
        <Actions paddingTop={0}>
          <ComButton part="btnUpgrade" currentState="Blue" text={text(321451)} />
          <ComButton part="btnGo" currentState="Yellow" text={text('clanArea.go')} />
        </Actions>
      </Page>
    );
  },
);

export const ClanAreaRankSkin = skin<ClanAreaRankView>(({ Page, ListBox, Small }, { text }) => (
  <Page height={HEIGHT}>
    <ListBox part="clans" empty={text('clanArea.noClans')} emptyPicture="Prefecture_png" />
    <Small text={text(322309)} textAlign="center" />
  </Page>
));

export const ClanAreaRankItemSkin = skin<ClanAreaRankViewItem>(
  ({ ListRow, RankBadge, Icon, Column, Heading, Body, Image }) => (
    <ListRow gap={12} parts={{ plate: 'imgPlate' }}>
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

export const ClanAreaMemSkin = skin<ClanAreaMemView>(({ Page, ListBox }) => (
  <Page height={HEIGHT}>
    <ListBox part="members" />
  </Page>
));

export const ClanAreaMemItemSkin = skin<ClanAreaMemListItem>(
  ({ ListRow, RankBadge, RoleHead, Column, Row, Icon, Heading, Body, Small, Tag }, { text }) => (
    <ListRow gap={12} parts={{ plate: 'imgPlate' }}>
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
