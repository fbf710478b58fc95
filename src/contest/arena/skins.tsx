import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ClanArenaLevelList as Hall, ClanArenaLevelListItem } from './ClanArenaLevelList.ts';
import type { ClanArenalRecord, ClanArenalRecordItem } from './ClanArenalRecord.ts';
import type { ClanArenaMaching } from './ClanArenaMaching.ts';
import type { ClanScoreListItem, ClanScoreListView } from './ClanScoreListView.ts';

/** The middle of the plot in the plaza's picture. */
const PLOT = { x: 329, y: 400 };
const HOUSE_SCALE = 1.7;

export const ClanAreanLevelList = skin<Hall>(({ Page, Body, ListBox }, { text }) => (
  <Page>
    <Body text={text('arena.intro')} size={22} textAlign="center" />
    <ListBox isShort part="levels" empty={text('arena.noLevels')} emptyPicture="FCat_Flag_png" />
  </Page>
));

export const ClanAreanLevelListItem = skin<ClanArenaLevelListItem>(
  ({ Group, Image, Column, Row, Icon, Title, Body, Tag }, { text }) => (
    <Group height={190}>
      <Group part="ContentGroup" {...fill}>
        <Image part="imgBanner" {...fill} />
        <Column left={22} width={334} verticalCenter={-4} gap={4}>
          <Title part="lblName" size={36} fit="shrink" />
          <Body part="lblPosts" size={23} />
          <Body part="lblDefenders" size={23} fit="shrink" />
          <Row gap={6}>
            <Icon source="FCommon_Silver_png" size={34} />
            <Body part="lblReward" bold fit="shrink" grow />
          </Row>
        </Column>
        <Tag part="tagHolding" text={text('arena.holding')} right={14} top={12} />
      </Group>
    </Group>
  ),
);

export const ClanArena_ClanArenaMaching = skin<ClanArenaMaching>(
  (
    {
      Page,
      Group,
      Image,
      Column,
      Row,
      Card,
      Icon,
      Title,
      Heading,
      Body,
      Small,
      Tag,
      RoleHead,
      Space,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page>
      <Group height={580}>
        <Image part="imgScene" left={0} right={0} top={0} height={560} />
        <Title part="lblLevel" {...outlined} size={36} left={22} top={16} width={330} />
        <Tag colour="blue" parts={{ label: 'lblTime' }} right={16} top={20} />
        <Group x={PLOT.x} y={PLOT.y - 30 * HOUSE_SCALE - 30} scaleX={HOUSE_SCALE} scaleY={HOUSE_SCALE}>
          <Group part="grpBuilding" />
        </Group>
        <Group part="grpHead" horizontalCenter={0} top={78} width={120} height={132}>
          <Image source="FClanArena_Pin_png" />
          <RoleHead part="head" scaleX={0.74} scaleY={0.74} horizontalCenter={0} verticalCenter={-8} />
        </Group>
        <Group part="grpVacant" {...fill}>
          <Image source="FClanArena_Seat_png" horizontalCenter={0} y={PLOT.y - 262} />
          <Tag colour="blue" text={text('arena.vacant')} horizontalCenter={0} bottom={0} minHeight={44} />
        </Group>
        <Tag part="grpHolding" parts={{ label: 'lblHolding' }} horizontalCenter={0} bottom={0} minHeight={44} />
      </Group>
      <Row gap={12}>
        <Card grow gap={10}>
          <Icon source="FClanArena_Score_png" size={40} />
          <Body part="lblScore" bold textColor={colours.gold} fit="auto" grow />
        </Card>
        <Card grow gap={10}>
          <Icon source="FClanArena_Flag_png" size={40} />
          <Body part="lblPosts" bold fit="auto" grow />
        </Card>
      </Row>
      <Card look="inset" gap={10}>
        <Icon source="FClanArena_Seek_png" size={56} />
        <Column grow gap={2}>
          <Heading part="lblSearches" />
          <Small part="lblPrice" />
        </Column>
        <ComButton part="btnBuy" currentState="SBlue" text={text('arena.buy')} />
      </Card>
      <Space />
      <Actions>
        <ComButton part="btnCall" currentState="Blue" text={text(321682)} />
        <ComButton part="btnSearch" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);

export const ClanArenalRecordSkin = skin<ClanArenalRecord>(({ Page, Image, ListBox }, { text }) => (
  <Page>
    <Image source="FSearch_Clash_png" />
    <ListBox part="records" empty={text(322456)} emptyPicture="FCat_Shield_png" />
  </Page>
));

export const ClanArenalRecordItemSkin = skin<ClanArenalRecordItem>(
  ({ ListRow, Icon, Column, Rich, Small, ComButton }, { text }) => (
    <ListRow well parts={{ plate: 'imgPlate' }}>
      <Icon part="imgKind" size={98} />
      <Column grow gap={6}>
        <Rich part="lblStory" size={22} />
        <Small part="lblTime" />
      </Column>
      <ComButton part="btnReplay" currentState="SBlue" text={text(322455)} />
    </ListRow>
  ),
);

export const ClanScoreListSkin = skin<ClanScoreListView>(({ Page, Podium, ListBox }, { text }) => (
  <Page>
    <Podium part="podium" scene="Stadium" />
    <ListBox part="clans" empty={text('arena.noClans')} emptyPicture="FCat_Flag_png" />
  </Page>
));

export const ClanScoreListItemSkin = skin<ClanScoreListItem>(({ ListRow, RankBadge, Icon, Heading }) => (
  <ListRow well gap={12}>
    <RankBadge part="badge" />
    <Icon part="imgEmblem" size={80} />
    <Heading part="lblName" size={24} grow />
    <Heading part="lblScore" size={24} textColor={colours.gold} />
  </ListRow>
));
