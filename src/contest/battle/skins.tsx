/*
 * Lays out the clan battle's pages, popups and list rows as skins. Each skin is typed with the
 * view or row it serves, and the part names are those through which that class reaches its labels,
 * pictures and buttons. The class fills in text and state, while the layout and the starting look
 * stay here. A part renamed here must be renamed in its class too.
 */
import { skin } from '../../engine/skin/skin.ts';
import { comButton } from '../../ui/controls/buttonSkins.tsx';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ClanBattle_ChallengeView } from './ClanBattle_ChallengeView.ts';
import type { ClanBattle_MemberItem, ClanBattle_MemberView } from './ClanBattle_MemberView.ts';
import type { ClanBattle_OpponentItem, ClanBattle_OpponentView } from './ClanBattle_OpponentView.ts';
import type { ClanBattle_ShopExchangeView } from './ClanBattle_ShopExchangeView.ts';
import type { ClanBattle_ShopItem, ClanBattle_ShopView } from './ClanBattle_ShopView.ts';

/**
 * One picture stands for the battle's score beside totals, prices and rewards.
 */
const SCORE = 'FClanArena_Score_png';
/** The first of the other clan stands in the middle, a step higher; he is drawn last. */
const PODIUM = [
  { place: 1, x: 16, y: 176 },
  { place: 2, x: 438, y: 176 },
  { place: 0, x: 227, y: 140 },
] as const;

/**
 * The stage is 500 high and holds three figures 204 wide at x 16, 227 and 438, so 7 stays free
 * between neighbours; the side ones end at 176 + 312 = 488. PODIUM's place goes into the part
 * names, giving imgRole0 to imgRole2 and lblRole0 to lblRole2. lblHint lies on the strip where the
 * clan's name stands, so the two would overlap if both carried text. grpInfo and grpPeriod both
 * start hidden and wait for the view to show them.
 */
export const ClanBattle_ChallengeSkin = skin<ClanBattle_ChallengeView>(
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
      Rich,
      Meter,
      Countdown,
      Space,
      Actions,
      ComButton,
    },
    { text },
  ) => (
    <Page>
      <Group height={500}>
        <Image source="FClanBattle_Stage_png" {...fill} />
        <Column left={24} right={24} top={34} gap={6}>
          <Title part="lblClan" {...outlined} size={38} textAlign="center" />
          <Body part="lblServer" textColor={0xffe27a} textAlign="center" />
        </Column>
        <Title part="lblHint" {...outlined} size={30} left={60} right={60} top={50} textAlign="center" />
        {PODIUM.map(({ place, x, y }) => (
          <Group x={x} y={y} width={204} height={312}>
            <Group width={204} height={249}>
              <Image part={`imgRole${place}`} left={0} right={0} top={0} bottom={0} />
            </Group>
            <Heading
              part={`lblRole${place}`}
              {...outlined}
              size={22}
              left={4}
              right={4}
              y={256}
              height={54}
              textAlign="center"
              verticalAlign="middle"
            />
          </Group>
        ))}
      </Group>
      <Card gap={10}>
        <Icon source={SCORE} size={40} />
        <Body part="lblScore" bold textColor={colours.gold} fit="auto" grow />
        <Icon source="FCommon_TimeSign_png" size={30} />
        <Countdown part="lblEnd" />
      </Card>
      <Card part="grpInfo" look="inset" column gap={6} visible={false}>
        <Row>
          <Rich part="lblWins" bold grow />
          <Body part="lblChallenges" bold />
        </Row>
        <Meter part="goal" bare slim colour="yellow" />
        <Rich part="lblReward" size={21} />
      </Card>
      <Card part="grpPeriod" look="gold" gap={24} minHeight={186} visible={false}>
        <Icon source="FClanBattle_Clock_png" size={150} />
        <Title part="lblPeriod" size={36} textColor={colours.onYellow} grow />
      </Card>
      <Space />
      <Actions paddingTop={0}>
        <ComButton part="btnChallenge" currentState="Yellow" text={text(732451)} />
      </Actions>
    </Page>
  ),
);

/**
 * The empty text and picture belong to the list box, for a clan battle without members to list.
 */
export const ClanBattle_MemberSkin = skin<ClanBattle_MemberView>(({ Page, Banner, Rich, ListBox }, { text }) => (
  <Page>
    <Banner board backdrop="FCounter_Praise_png">
      <Rich part="lblWhoIsLiked" size={22} />
      <Rich part="lblRewards" size={22} />
    </Banner>
    <ListBox part="members" empty={text('clanBattle.noMembers')} emptyPicture="FCat_Flag_png" />
  </Page>
));

/**
 * PlayerRow gets the part names for the head and the name through parts; the wins go into its
 * below slot, and the likes and the button follow as its children. btnLike is a plain icon that is
 * tapped like a button.
 */
export const ClanBattle_ClanBattle_MemberItem = skin<ClanBattle_MemberItem>(({ PlayerRow, Body, Heading, Icon }) => (
  <PlayerRow parts={{ head: 'head', name: 'lblName' }} below={<Body part="lblWins" textColor={colours.gold} bold />}>
    <Heading part="lblLikes" />
    <Icon part="btnLike" size={76} />
  </PlayerRow>
));

/**
 * The banner's two labels are filled by showCounts() in the view. The list's empty text is for a
 * day without opponents, as in the Thursday sample.
 */
export const ClanBattle_OpponentSkin = skin<ClanBattle_OpponentView>(
  ({ Popup, Banner, Heading, Body, ListBox }, { text }) => (
    // As large as the window that it lies on.
    <Popup width={720} height={1092}>
      <Banner
        backdrop="FClanRoom_Arena_png"
        presenter="Showman"
        picture="FClanArena_Attack_png"
        pictureSize={92}
        height={152}
      >
        <Heading part="lblWins" />
        <Body part="lblChallenges" />
      </Banner>
      <ListBox part="opponents" empty={text(732681)} emptyPicture="FCat_Shield_png" />
    </Popup>
  ),
);

/** Whatever its state says, each row's button has this size. */
const SIZE = [168, 64, 25] as const;
/**
 * The row switches its button between MBlue and SBlue, and both size prefixes lead to the same
 * SIZE here. Without that, the button could change its size when a row goes from a first fight to
 * another try.
 */
const FightButton = comButton({ '': SIZE, M: SIZE, S: SIZE });

/**
 * btnChallenge and tagDone are stacked in one column, but the row's show() makes exactly one of
 * them visible. The column's 168 equals the button's width in SIZE, so change both together. SBlue
 * is merely the starting state, since show() sets it anew for the player it draws.
 */
export const ClanBattle_ClanBattle_OpponentItem = skin<ClanBattle_OpponentItem>(
  ({ PlayerRow, Column, Row, Icon, Small, Tag, ComButton }, { text }) => (
    <PlayerRow
      parts={{ head: 'head', name: 'lblName', detail: 'lblPost' }}
      below={<Small part="lblStrength" bold textColor={colours.text} />}
    >
      <Column gap={6} width={168}>
        <ComButton part="btnChallenge" skin={FightButton} currentState="SBlue" />
        <Tag part="tagDone" colour="green" text={text('clanBattle.beaten')} height={46} />
        <Row gap={4} horizontalAlign="center">
          <Icon source={SCORE} size={26} />
          <Small part="lblReward" bold textColor={colours.gold} />
        </Row>
      </Column>
    </PlayerRow>
  ),
);

/**
 * lblScore is empty until the score is known, while the hint below it is fixed text. Three tiles
 * stand side by side; at the shop item's 212 each they take 636 before any gap.
 */
export const ClanBattle_ShopSkin = skin<ClanBattle_ShopView>(({ Page, Banner, Title, Body, ListBox }, { text }) => (
  <Page>
    <Banner backdrop="FClanRoom_Arena_png" presenter="Champion" picture={SCORE} pictureSize={104}>
      <Title part="lblScore" textColor={colours.gold} />
      <Body text={text('clanBattle.shopHint')} />
    </Banner>
    <ListBox part="goods" tiles={3} rowSpacing={5} />
  </Page>
));

/** A prize in its lit niche, and what it costs. */
export const ClanBattle_ClanBattle_ShopItem = skin<ClanBattle_ShopItem>(
  ({ Group, Image, Row, ItemIcon, Icon, Heading }) => (
    <Group width={212} height={200}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FClanBattle_Niche_png" {...fill} />
        <ItemIcon part="icon" scaleX={0.84} scaleY={0.84} x={51} y={-2} touchEnabled={false} touchChildren={false} />
        <Heading
          part="lblName"
          {...outlined}
          size={20}
          left={12}
          right={12}
          y={103}
          height={48}
          fit="shrink"
          textAlign="center"
          verticalAlign="middle"
        />
        <Row gap={6} horizontalCenter={0} y={151} height={38}>
          <Icon source={SCORE} size={36} />
          <Heading part="lblPrice" size={30} textColor={colours.onYellow} />
        </Row>
      </Group>
    </Group>
  ),
);

/** Plain red glares on a white plate. */
const softRed = (colour: number): number => (colour === 0xff0000 ? colours.unmet : colour);

/**
 * softRed answers to the exact 0xff0000 that the view sets as TOO_DEAR and lets its white pass
 * unchanged; another red there would no longer be softened. The view also swaps totalPlate's
 * source along with that colour, so the plate given here is merely the first one.
 */
export const ClanBattle_ShopExchangeSkin = skin<ClanBattle_ShopExchangeView>(
  (
    { Popup, Group, Image, Row, ItemIcon, Icon, Title, Heading, Body, SelectProgress, Actions, ComButton },
    { text },
  ) => (
    <Popup>
      <Group height={296}>
        <Image source="FClanRoom_Triumph_png" {...fill} />
        <ItemIcon part="icon" scaleX={1.5} scaleY={1.5} x={199} y={60} />
      </Group>
      <Title part="lblName" textAlign="center" />
      <Body part="lblDescription" textAlign="center" />
      <Group height={124}>
        <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
      </Group>
      <Group height={60}>
        <Image part="totalPlate" source="FCommon_Toast_png" {...fill} />
        <Row gap={8} horizontalCenter={0} verticalCenter={0}>
          <Icon source={SCORE} size={40} />
          <Heading part="lblTotal" size={28} recolour={softRed} />
        </Row>
      </Group>
      <Actions>
        <ComButton part="btnExchange" currentState="Yellow" text={text('clanBattle.exchange')} />
      </Actions>
    </Popup>
  ),
);
