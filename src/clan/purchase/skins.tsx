import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ClanPurchaseMessageSub } from './ClanPurchaseMessageSub.ts';
import type { ClanPurchasePanel, ClanPurchaseScreenItem } from './ClanPurchasePanel.ts';
import type { ClanPurchaseRoleItem } from './ClanPurchaseRoleItem.ts';
import type { ClanPurchaseRankItem, ClanPurchaseRankRoleItem, ClanPurchaseRankSub } from './rankings.ts';

const BANNER_HEIGHT = 190;
const middle = { horizontalCenter: 0, verticalCenter: 0 };

export const ClanPurchaseSkin = skin<ClanPurchasePanel>(({ Page, Body, ListBox }, { text }) => (
  <Page>
    <Body text={text('clanPurchase.intro')} size={22} textColor={colours.edge} textAlign="center" />
    <ListBox isShort part="types" />
  </Page>
));

export const ClanPurchaseScreenItemSkin = skin<ClanPurchaseScreenItem>(
  ({ Group, Image, Column, Row, Title, Heading, Tag }, { text }) => (
    <Group height={BANNER_HEIGHT}>
      <Group part="ContentGroup" {...fill}>
        <Image part="imgBanner" {...fill} />
        <Column left={24} width={380} verticalCenter={0} gap={10}>
          <Title part="lblTitle" {...outlined} size={36} />
          <Row gap={8}>
            <Tag colour="blue" parts={{ label: 'lblLevels' }} />
            <Tag colour="violet" parts={{ label: 'lblIndex' }} />
          </Row>
          <Heading part="lblShare" {...outlined} />
        </Column>
        <Tag part="tagHolding" text={text('clanPurchase.holding')} right={14} top={12} />
      </Group>
    </Group>
  ),
);

export const ClanPurchaseMessageSkin = skin<ClanPurchaseMessageSub>(
  ({ Page, Group, Image, Column, Row, Title, Heading, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={BANNER_HEIGHT}>
        <Image part="imgBanner" {...fill} />
        <Column left={24} width={380} verticalCenter={0} gap={10}>
          <Title part="lblTitle" {...outlined} size={36} />
          <Row gap={8}>
            <Heading text={text('clanPurchase.score')} {...outlined} />
            <Title part="lblScore" {...outlined} textColor={0xffe27a} />
          </Row>
          <Heading part="lblCountdown" {...outlined} size={24} />
        </Column>
      </Group>
      <ListBox part="seats" />
      <Actions paddingTop={0}>
        <ComButton part="btnCall" currentState="MBlue" text={text(307352)} />
      </Actions>
    </Page>
  ),
);

export const ClanPurchaseRoleItemSkin = skin<ClanPurchaseRoleItem>(
  ({ ListRow, Group, Icon, RoleHead, Column, Row, Heading, Body, Small, ComButton }) => (
    // Held or free, all are of one height: the list looks the same whoever has just taken one.
    <ListRow well minHeight={180} parts={{ plate: 'imgPlate' }}>
      <Group width={116} height={116}>
        <Icon part="imgFrame" size={116} />
        <Icon part="imgEmpty" source="FClan_ActivityHeadIcon_png" size={72} {...middle} />
        <RoleHead part="head" scaleX={0.6} scaleY={0.6} {...middle} />
      </Group>
      <Column grow gap={2}>
        <Heading part="lblName" touchEnabled />
        <Row part="grpClan" gap={6}>
          <Icon part="imgClan" size={28} />
          <Small part="lblClan" />
        </Row>
        <Row gap={6}>
          <Icon part="imgHeart" source="FClanEconomy_Heart_png" size={40} />
          <Body part="lblPoints" bold textColor={colours.gold} />
        </Row>
        <Small part="lblPost" fit="shrink" />
      </Column>
      <Column gap={6}>
        <ComButton part="btnAction" currentState="SYellow" />
        <Row part="grpClock" gap={4} horizontalAlign="center">
          <Icon source="FCommon_TimeSign_png" size={26} />
          <Small part="lblClock" />
        </Row>
      </Column>
    </ListRow>
  ),
);

export const ClanPurchaseRankSkin = skin<ClanPurchaseRankSub>(({ Page, Podium, ListBox }, { text }) => (
  <Page>
    <Podium part="podium" scene="Exchange" />
    <ListBox part="ranking" empty={text('clanPurchase.noClans')} emptyPicture="FCat_Cup_png" />
  </Page>
));

export const ClanPurchaseRankItemSkin = skin<ClanPurchaseRankItem>(
  ({ ListRow, RankBadge, Icon, Column, Row, Heading, Meter }) => (
    <ListRow well gap={12} parts={{ plate: 'imgPlate' }}>
      <RankBadge part="badge" />
      <Icon part="imgEmblem" size={88} />
      <Column grow gap={4}>
        <Row>
          <Heading part="lblName" grow />
          <Heading part="lblScore" textColor={colours.gold} />
        </Row>
        <Meter part="share" bare colour="blue" />
      </Column>
    </ListRow>
  ),
);

export const ClanPurchaseRankRoleItemSkin = skin<ClanPurchaseRankRoleItem>(({ RankRow, Row, Icon, Small }) => (
  <RankRow
    parts={{ rank: 'badge', head: 'head', name: 'lblName', score: 'lblScore' }}
    below={
      <Row gap={6}>
        <Icon part="imgPost" size={30} />
        <Small part="lblPost" />
      </Row>
    }
  />
));
