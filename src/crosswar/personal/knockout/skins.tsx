/*
 * Lays out the screens of the knockout: the bracket page with its heads and rings, the list of
 * candidates with its card and popup, and the page where the champion is honoured. Each skin is a
 * function that gets the controls, and sometimes the texts, and returns a tree; its type argument
 * names the view that the tree is for. A part name is the handle by which a view's field is
 * reached, so renaming one here breaks whoever reads that field. The bracket takes its measures
 * from board.ts, so heads, rings and lines move together when one changes there.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { centred, link, oneLine, onNight, pageHeight, scaled } from '../look.ts';
import { RINGS } from '../stages.ts';
import { BOARD, HEAD, heads, lines, RING, rings, SCENE } from './board.ts';
import type { KnockoutHeadIcon } from './KnockoutHeadIcon.ts';
import type { KnockoutRing } from './KnockoutRing.ts';
import type { PCWBetItem } from './PCWBetItem.ts';
import type { PCWBetSubView } from './PCWBetSubView.ts';
import type { PCWBetView } from './PCWBetView.ts';
import type { PCWKnockoutView } from './PCWKnockoutView.ts';
import type { WorshipChampionView } from './WorshipChampionView.ts';

/**
 * Turns the middle of a thing into its top left corner, in whole pixels. Ring 7 has its middle at
 * 329, 406 and measures 136 by 60, so it goes to 261, 376. The first head has its middle at 82.25,
 * 80, and 2.25 is rounded, which puts it at 2, 0.
 */
const around = ([x, y]: readonly [number, number], { width, height }: typeof RING) => ({
  x: Math.round(x - width / 2),
  y: Math.round(y - height / 2),
});

/**
 * A layer that covers the board exactly, from 92 downwards, so that its children can use the
 * coordinates of board.ts unchanged. Three such layers lie over one another in the bracket, so the
 * upper ones must let touches through where they are empty.
 */
const onBoard = { x: 0, y: BOARD.top, width: BOARD.width, height: BOARD.height, touchThrough: true } as const;
/** The champion's band lies across the final, and grows from its middle. */
const BAND = { width: BOARD.width, height: 170, anchorX: BOARD.width / 2, anchorY: 85 };

/** Where the finalists sit, either side of the cup. */
const SEATS = [
  { side: 'top', x: 109 },
  { side: 'bottom', x: 549 },
] as const;

/**
 * The champion's band and the final share one place: their anchor 329, 85 is put at 329, 498, so
 * both span the full width from 413 to 583, and the band starts hidden. Each line starts with its
 * Lose picture as the first child of its path group; the season test looks there for the Win
 * picture, so nothing may come before it. The heads have no part names and stand in the order of
 * the slots. Each id in RINGS needs an entry in rings, or around gets no point to work with.
 */
export const KnockoutSkin = skin<PCWKnockoutView>(
  ({ Page, Group, Image, Label, Icon, RoleHead, KnockoutHeadIcon, KnockoutRing }, { text }) => (
    <Page height={pageHeight}>
      <Group {...SCENE}>
        <Image source="FPersonalCW_Bracket_jpg" {...fill} />
        <Label part="lbl_title" size={38} bold {...onNight.title} {...oneLine} left={170} right={170} top={20} />
        <Label part="label_record" text={text(717151)} {...link} {...onNight.soft} x={22} y={12} />
        <Group part="img_hot" width={136} height={60} right={14} top={14}>
          <Image source="FPersonalCW_Hot_png" {...fill} />
          <Label
            text={text('soloWar.vote')}
            size={24}
            bold
            textColor={colours.onYellow}
            {...oneLine}
            left={52}
            right={12}
            verticalCenter={-2}
          />
        </Group>
        <Label part="lbl_tip" size={21} {...onNight.soft} {...oneLine} left={16} right={16} bottom={22} />

        <Group
          part="group_champion"
          {...BAND}
          x={BAND.anchorX}
          y={BOARD.top + BOARD.height / 2}
          visible={false}
          touchThrough
        >
          <Image source="FPersonalCW_ChampionBand_png" {...fill} />
          <Label text={text(717502)} size={24} bold {...onNight.title} {...oneLine} x={24} width={170} bottom={6} />
          <RoleHead part="championHead" {...scaled(0.7)} x={503} y={36} />
          <Icon source="FPersonalCW_Rule6_png" size={52} x={523} y={-4} />
          <Label part="lbl_champion" size={22} bold {...onNight.title} {...oneLine} x={454} width={190} bottom={8} />
        </Group>
        <Group {...onBoard}>
          {lines.map(({ id, x, y, width, height }) => (
            <Group part={`path_${id}`} x={x} y={y} touchThrough>
              <Image source={`FPersonalCW_Line${id}Lose_png`} width={width} height={height} />
            </Group>
          ))}
        </Group>
        <Group part="group_final" {...BAND} x={BAND.anchorX} y={BOARD.top + BOARD.height / 2} touchThrough>
          <Image part="img_cup" source="FPersonalCW_Cup_png" horizontalCenter={0} verticalCenter={0} />
          {SEATS.map(({ side, x }) => [
            <Image part={`seat_${side}`} source="FPersonalCW_Seat_png" x={x - 66} y={10} />,
            <RoleHead part={`finalist_${side}`} {...scaled(0.8)} x={x - 52} y={16} />,
            <Label
              part={`lbl_finalist_${side}`}
              size={22}
              bold
              {...onNight.title}
              {...oneLine}
              x={x - 95}
              width={190}
              bottom={8}
            />,
          ])}
        </Group>
        <Group part="group_headIcon" {...onBoard}>
          {heads.map((middle) => (
            <KnockoutHeadIcon {...around(middle, HEAD)} />
          ))}
        </Group>
        <Group part="group_ring" {...onBoard}>
          {RINGS.map((id) => (
            <KnockoutRing part={`ring_${id}`} name={String(id)} {...around(rings[id], RING)} />
          ))}
        </Group>
      </Group>
    </Page>
  ),
);

/**
 * Fills the 160 by 160 that the board keeps for a head. Both names stay on one line and shrink to
 * fit, the player's into 150 and the server's into 140. The rank's mark reaches from 104 to 158,
 * just inside the right edge.
 */
export const KnockoutHeadIconSkin = skin<KnockoutHeadIcon>(({ Group, Image, Label, RoleHead }) => (
  <Group {...HEAD}>
    <Image part="img_bg" {...fill} />
    <RoleHead part="head" {...scaled(0.66)} x={37} y={12} />
    <Label part="lbl_name" size={20} bold {...onNight.plain} {...oneLine} left={5} right={5} top={102} />
    <Label part="lbl_serverName" size={20} {...onNight.soft} {...oneLine} left={10} right={10} top={127} />
    <Image part="img_mine" source="FPersonalCW_Mine_png" x={8} y={8} />
    <Image part="img_rank" width={54} height={54} x={104} y={0} />
  </Group>
));

/**
 * The anchor is the digit's middle, so the x added below is a centre, and a digit that is scaled
 * stays in its place. With y at 29 and a height of 44 it reaches from 7 to 51 within the ring's
 * 60.
 */
const digit = { width: 33, height: 44, anchorX: 16, anchorY: 22, y: RING.height / 2 - 1 };

/**
 * The digits are centred at 25 and 110, about equally far from the ring's middle at 68. m_pRecord
 * comes last and is as large as the ring, so it lies over the digits and takes a tap on any part
 * of the ring. m_pBg starts hidden, and the test of the replays expects it hidden again once the
 * menu of rounds is gone.
 */
export const KnockoutRingSkin = skin<KnockoutRing>(({ Group, Image }) => (
  <Group {...RING}>
    <Image part="m_pBg" source="FPersonalCW_Dim_png" visible={false} />
    <Image source="FPersonalCW_Ring_png" {...RING} />
    <Image part="m_pLeftNum" {...digit} x={25} />
    <Image part="m_pRightNum" {...digit} x={RING.width - 26} />
    <Image part="m_pRecord" source="FPersonalCW_Replay_png" {...RING} />
  </Group>
));

/**
 * A card of list_bet is 324 wide, so two side by side take 648 of the page's 658. A wider card or
 * a third tile would no longer fit.
 */
export const PCWBetViewSkin = skin<PCWBetView>(({ Page, Banner, Heading, Body, ListBox }, { text }) => (
  <Page height={pageHeight}>
    <Banner scene="Clan" presenter="Showman" picture="FPersonalCW_Rule5_png" pictureSize={88}>
      <Heading part="lbl_title" size={28} />
      <Body text={text('soloWar.voteHint')} size={21} textColor={colours.soft} />
    </Banner>
    <ListBox isShort part="list_bet" tiles={2} rowSpacing={8} />
  </Page>
));

/**
 * In the bottom row the name takes whatever width the ticket caption and its number leave over,
 * and may break into two lines within the 46 of height. The column on the right starts at 150,
 * clear of the head and the rank's mark.
 */
export const PCWBetItemSkin = skin<PCWBetItem>(
  ({ Group, Image, RoleHead, Column, Row, Icon, Label, Tag }, { text }) => (
    <Group width={324} height={190}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FPersonalCW_Bill_png" {...fill} />
        <RoleHead part="head" {...scaled(0.92)} x={18} y={8} />
        <Icon part="img_rank" size={52} x={104} y={6} />
        <Column left={150} right={12} top={12} gap={0}>
          <Label part="lbl_rewardTip" text={text(717304)} size={22} {...outlined} {...centred} />
          <Row gap={4} horizontalAlign="center">
            <Icon source="FPersonalCW_Gold_png" size={46} />
            <Label part="lbl_reward" size={40} bold {...onNight.title} />
          </Row>
          <Tag part="tag_mine" text={text('soloWar.myVote')} colour="green" />
        </Column>
        <Row left={14} right={14} bottom={12} height={46} gap={6}>
          <Label part="lbl_name" size={22} bold {...onNight.plain} fit="auto" lineSpacing={0} maxLines={2} grow />
          <Label part="lbl_ticketTip" text={text(717305)} size={20} {...onNight.soft} />
          <Label part="lbl_ticket" size={26} bold textColor={0xffe28a} />
        </Row>
      </Group>
    </Group>
  ),
);

/**
 * The captions 717304 and 717305 are the same ones that the card uses for reward and tickets, so
 * card and popup name these figures alike. lbl_hot has its caption apart from its figure, and the
 * season test relies on that: it reads the text of lbl_hot as a number.
 */
export const PCWBetSubViewSkin = skin<PCWBetSubView>(
  ({ Popup, Banner, Row, RoleHead, Title, Body, Stat, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner board="popup" backdrop="FCounter_Prizes_png">
        <Row horizontalAlign="center">
          <RoleHead part="m_pHeadView" />
        </Row>
      </Banner>
      <Title part="lbl_name" textAlign="center" />
      <Body part="lbl_server" textColor={colours.soft} textAlign="center" />
      <Stat part="lbl_point" icon="FPersonalCW_Strength_png" caption={text('soloWar.strength')} />
      <Stat part="lbl_hot" icon="FPersonalCW_Rule5_png" caption={text(717305)} />
      <Stat part="lbl_reward" icon="FPersonalCW_Gold_png" caption={text(717304)} textColor={colours.gold} />
      <Actions>
        <ComButton part="btn_bet" currentState="Yellow" width={280} text={text('soloWar.back')} />
      </Actions>
    </Popup>
  ),
);

/**
 * The figure comes before the rostrum in the group, so the rostrum lies over it where the two
 * meet. m_comBtn and lbl_describe get no words here and depend on the view for them.
 */
export const PersonalCrossWar_WorshipChampionView = skin<WorshipChampionView>(
  ({ Page, Group, Image, Label, Row, Column, RoleHead, Title, Body, Heading, ComButton }, { text }) => (
    <Page height={pageHeight} gap={14}>
      <Group height={740}>
        <Image source="FPersonalCW_Stage_jpg" {...fill} />
        <Image part="m_imgRole" width={360} height={440} horizontalCenter={0} top={150} />
        <Image source="FPersonalCW_Rostrum_png" horizontalCenter={0} bottom={0} />
        <Label
          part="label_title"
          text={text(717261)}
          size={48}
          bold
          {...onNight.title}
          {...oneLine}
          left={30}
          right={30}
          top={34}
        />
        <Row left={110} right={100} bottom={34} gap={18}>
          <RoleHead part="roleHead" {...scaled(0.76)} />
          <Column grow gap={4}>
            <Title part="label_info" textColor={colours.onYellow} maxLines={2} />
            <Body part="label_server" textColor={colours.onYellow} />
          </Column>
        </Row>
      </Group>
      <Heading part="lbl_describe" size={23} {...centred} />
      <ComButton part="m_comBtn" currentState="Yellow" width={320} />
      <Row horizontalAlign="center">
        <Label part="lbl_goto" text={text(717267)} {...link} bold />
      </Row>
    </Page>
  ),
);
