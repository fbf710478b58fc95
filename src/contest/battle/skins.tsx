import { skin } from '../../engine/skin/skin.ts';
import { comButton } from '../../ui/controls/buttonSkins.tsx';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { inPortrait, PortraitCard, portraitName, underPortrait } from '../../ui/skins/portraitCard.tsx';
import type { ClanBattle_ChallengeView } from './ClanBattle_ChallengeView.ts';
import type { ClanBattle_MemberItem, ClanBattle_MemberView } from './ClanBattle_MemberView.ts';
import type { ClanBattle_OpponentItem, ClanBattle_OpponentView } from './ClanBattle_OpponentView.ts';
import type { ClanBattle_ShopExchangeView } from './ClanBattle_ShopExchangeView.ts';
import type { ClanBattle_ShopItem, ClanBattle_ShopView } from './ClanBattle_ShopView.ts';

const SCORE = 'FClanArena_Score_png';
/** On either side of the crossed swords. */
const onTally = { ...outlined, size: 26, width: 240, verticalCenter: 0, textAlign: 'center', fit: 'shrink' } as const;
/** The first of the other clan stands in the middle, a step higher; he is drawn last. */
const PODIUM = [
  { place: 1, x: 16, y: 176 },
  { place: 2, x: 438, y: 176 },
  { place: 0, x: 227, y: 140 },
] as const;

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

export const ClanBattle_MemberSkin = skin<ClanBattle_MemberView>(
  ({ Page, Card, Icon, Column, Rich, ListBox }, { text }) => (
    <Page>
      <Card look="gold">
        <Icon source="ClanBattle_Praised_png" size={84} />
        <Column grow>
          <Rich part="lblWhoIsLiked" size={22} />
          <Rich part="lblRewards" size={22} />
        </Column>
      </Card>
      <ListBox part="members" tiles={3} empty={text('clanBattle.noMembers')} emptyPicture="FCat_Flag_png" />
    </Page>
  ),
);

export const ClanBattle_ClanBattle_MemberItem = skin<ClanBattle_MemberItem>(
  ({ RoleHead, Heading, Body, Row, Icon, Title }) => (
    <PortraitCard who="Friend" height={324}>
      <RoleHead part="head" {...inPortrait} />
      <Heading part="lblName" {...portraitName} />
      <Body part="lblWins" textColor={colours.gold} bold {...underPortrait} y={206} />
      <Row gap={10} horizontalCenter={0} y={236}>
        <Icon part="btnLike" size={72} />
        <Title part="lblLikes" size={36} />
      </Row>
    </PortraitCard>
  ),
);

export const ClanBattle_OpponentSkin = skin<ClanBattle_OpponentView>(
  ({ Popup, Group, Image, Heading, Icon, ListBox }, { text }) => (
    // As large as the window that it lies on.
    <Popup width={720} height={1092}>
      <Group height={96}>
        <Image source="FCommon_Toast_png" left={0} right={0} top={14} bottom={14} />
        <Heading part="lblWins" {...onTally} left={16} />
        <Icon source="FClanArena_Attack_png" size={104} horizontalCenter={0} verticalCenter={-2} />
        <Heading part="lblChallenges" {...onTally} right={16} />
      </Group>
      <ListBox part="opponents" tiles={3} empty={text(732681)} emptyPicture="FCat_Shield_png" />
    </Popup>
  ),
);

/** Whatever its state says, each row's button has this size. */
const SIZE = [168, 64, 25] as const;
const FightButton = comButton({ '': SIZE, M: SIZE, S: SIZE });

export const ClanBattle_ClanBattle_OpponentItem = skin<ClanBattle_OpponentItem>(
  ({ RoleHead, Heading, Group, Row, Icon, Small, Tag, ComButton }, { text }) => (
    <PortraitCard who="Rival" height={366}>
      <RoleHead part="head" {...inPortrait} />
      <Heading part="lblName" {...portraitName} />
      <Small part="lblPost" size={21} {...underPortrait} y={204} />
      <Small part="lblStrength" size={21} bold textColor={colours.text} {...underPortrait} y={229} />
      <Row gap={4} horizontalCenter={0} y={254}>
        <Icon source={SCORE} size={28} />
        <Small part="lblReward" bold textColor={colours.gold} />
      </Row>
      <Group x={22} y={284} width={168} height={64}>
        <ComButton part="btnChallenge" skin={FightButton} currentState="SBlue" />
        <Tag part="tagDone" colour="green" text={text('clanBattle.beaten')} {...fill} top={6} bottom={10} />
      </Group>
    </PortraitCard>
  ),
);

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
          size={22}
          lineSpacing={0}
          left={14}
          right={14}
          y={103}
          height={48}
          textAlign="center"
          verticalAlign="middle"
          maxLines={2}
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
