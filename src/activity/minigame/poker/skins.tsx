/*
 * Lays out the poker table, its big and small cards and the rows that list prizes. A `part`
 * carries the name of the field through which the class in the type argument reaches that element,
 * so renaming one means renaming the other. The table is built from PokerItem, so a change to the
 * big card shows in the player's hand and, at 0.6 of the size, in the best hand. Parts that depend
 * on data start hidden and are switched on by the view.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, fillTab, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { WinnersStep } from '../../awards/skins.tsx';
import { onPoster } from '../../hub/pieces.tsx';
import type { PokerGameRankRewardItem } from './PokerGameRankRewardItem.ts';
import type { PokerGameView } from './PokerGameView.ts';
import type { PokerItem } from './PokerItem.ts';
import type { PokerItemSmall } from './PokerItemSmall.ts';
import type { PokerTypeRewardItem } from './PokerTypeRewardItem.ts';

/**
 * Other measures hang on this size. The anchor is its middle, 59 by 84, so that a change of scaleX
 * turns the card about its own axis instead of its left edge. The lower index is the upper one
 * turned by 180 degrees, hence x 118 - 7 = 111 and y 168 - 8 = 160. In the hand, five cards at
 * steps of 128 end at 4 * 128 + 118 = 630, just the width of pokerGroup.
 */
const card = { width: 118, height: 168 } as const;
/**
 * Counted from 1 because the numbers also build the part names, poker1 to poker5 and bestPoker1 to
 * bestPoker5; positions therefore use n - 1.
 */
const FIVE = [1, 2, 3, 4, 5] as const;
const gold = 0xffe38a;

/** The index in a corner is a rank over its suit; the lower one stands on its head. */
export const PokerItemSkin = skin<PokerItem>(({ Group, Image }) => (
  <Group {...card}>
    <Group
      part="card"
      {...card}
      anchorX={card.width / 2}
      anchorY={card.height / 2}
      x={card.width / 2}
      y={card.height / 2}
    >
      <Image part="imageBg" source="poker_face_png" {...fill} />
      <Group part="imageGroup" {...fill}>
        <Image part="num_up" x={7} y={8} width={28} height={34} />
        <Image part="imageType_up" x={9} y={44} width={24} height={24} />
        <Image part="court" x={37} y={9} width={74} height={88} visible={false} />
        <Image part="imageType_center" width={66} height={66} horizontalCenter={0} verticalCenter={0} />
        <Image part="num_down" x={111} y={160} width={28} height={34} rotation={180} />
        <Image part="imageType_down" x={109} y={124} width={24} height={24} rotation={180} />
      </Group>
    </Group>
  </Group>
));

/**
 * The shade comes last, so it covers the face, rank and suit. It is not hidden here: a card stays
 * shaded until showShade is called.
 */
export const PokerItemSmallSkin = skin<PokerItemSmall>(({ Group, Image }) => (
  <Group width={56} height={76}>
    <Image source="poker_face_png" {...fill} />
    <Image part="imageNum" horizontalCenter={0} y={8} width={27} height={33} />
    <Image part="imageType" horizontalCenter={0} y={43} width={24} height={24} />
    <Image part="shade" source="FPoker_Shade_png" {...fill} />
  </Group>
));

/**
 * Some parts share a place and rely on the view to show one at a time. pokerGroup and lbl_noTip2
 * both lie at 30, 262, and the button and lbl_noTip3 meet near y 790. The backs start visible and
 * the hand hidden, so the table looks empty until cards have come. The best cards are 70.8 wide at
 * steps of 76 and end at 374.8, which leaves img_pokerType its place from 396.
 */
export const PokerGameViewSkin = skin<PokerGameView>(
  ({ Group, Image, Row, Column, Label, Rich, PokerItem, ActivityReItem, ComButton }, { text }) => (
    <Group width={690} height={900}>
      <Image source="FPoker_Table_png" {...fillTab} />
      <Label text={text('poker.best')} {...onPoster} textColor={gold} size={26} x={36} y={24} width={300} />
      <Label part="lbl_time" {...outlined} size={21} x={330} y={28} width={326} textAlign="right" fit="shrink" />
      <Group part="bestGroup" x={36} y={66} width={618} height={108} visible={false}>
        {FIVE.map((n) => (
          <PokerItem part={`bestPoker${n}`} x={(n - 1) * 76} scaleX={0.6} scaleY={0.6} />
        ))}
        <Image part="img_pokerType" x={396} y={4} width={46} height={46} />
        <Label part="lbl_name" {...outlined} size={24} x={396} y={58} width={222} fit="shrink" />
      </Group>
      <Image part="freeCrown" source="FPoker_Free_png" x={145} y={56} visible={false} />
      <Rich
        part="lbl_noTip"
        size={24}
        bold
        textColor={colours.white}
        recolour={inTheEvening}
        x={36}
        y={150}
        width={618}
        textAlign="center"
      />

      <Row x={36} y={204} width={618} gap={12}>
        <Label part="lbl_playNum" {...outlined} size={22} grow fit="shrink" />
        <Label part="lbl_changeNum" {...outlined} size={22} grow textAlign="right" fit="shrink" />
      </Row>
      <Group part="pokerGroup" x={30} y={262} width={630} height={card.height} visible={false}>
        {FIVE.map((n) => (
          <PokerItem part={`poker${n}`} x={(n - 1) * 128} />
        ))}
        <Label text={text('poker.tapToChange')} {...outlined} size={21} left={0} right={0} y={182} textAlign="center" />
      </Group>
      <Group part="lbl_noTip2" x={30} y={262} width={630} height={card.height}>
        {FIVE.map((n) => (
          <Image source="poker_bg_png" x={(n - 1) * 128} {...card} />
        ))}
        <Label text={text('poker.noHand')} {...outlined} size={21} left={0} right={0} y={176} textAlign="center" />
        <Image source="FPoker_Dealer_png" y={206} />
      </Group>

      <Group part="cardRewardGroup" x={30} y={506} width={630} height={216} visible={false}>
        <Image source="FPoker_Plate_png" {...fill} />
        <Row left={24} right={24} top={14}>
          <Label part="lbl_hand" {...onPoster} textColor={gold} size={30} grow fit="shrink" />
          <Label text={text(732801)} {...outlined} size={22} />
          <Label part="lbl_Cardscore" {...onPoster} size={30} textColor={0x9df08a} />
        </Row>
        <Row part="rewardGroup" gap={22} horizontalCenter={0} top={88}>
          <ActivityReItem />
          <ActivityReItem />
          <ActivityReItem />
          <ActivityReItem />
        </Row>
      </Group>
      <Column part="lbl_noTip3" x={60} y={790} width={570} visible={false}>
        <Label text={text('poker.isOver')} {...onPoster} size={28} textAlign="center" maxLines={2} />
      </Column>
      <Label part="lbl_score" {...onPoster} textColor={gold} size={28} x={30} y={738} width={630} textAlign="center" />
      <ComButton part="btn_game" currentState="Yellow" width={300} x={195} y={788} />
    </Group>
  ),
);

/**
 * The five small cards take 5 * 56 + 4 * 4 = 296, and the prizes grow into the rest of the row.
 * pokerGroup must hold only these cards, because the renderer goes through its children by place.
 */
export const PokerTypeRewardItemSkin = skin<PokerTypeRewardItem>(
  ({ Card, Row, Heading, Body, PokerItemSmall, ActivityReItem }, { text }) => (
    <Card column gap={15}>
      <Row>
        <Heading part="lbl_name" grow />
        <Body text={text(732801)} textColor={colours.soft} />
        <Heading part="lbl_score" textColor={colours.gold} />
      </Row>
      <Row gap={16}>
        <Row part="pokerGroup" gap={4}>
          {FIVE.map(() => (
            <PokerItemSmall />
          ))}
        </Row>
        <Row part="rewardGroup" gap={8} grow>
          <ActivityReItem />
          <ActivityReItem />
          <ActivityReItem />
        </Row>
      </Row>
    </Card>
  ),
);

/** Who hands out the prizes says how they come. Below him stand the first three, whole. */
export const PokerPrizesHostSkin = skin(({ Banner, Body }, { text }) => (
  <Banner scene="Hall" presenter="Player" picture="FPoker_Stakes_png" pictureSize={146} height={240} left={0} right={0}>
    <Body text={text(732882)} />
  </Banner>
));

/**
 * The whole look comes from the shared WinnersStep, so a change there alters this row too.
 */
export const PokerGameRankRewardItemSkin = skin<PokerGameRankRewardItem>(() => <WinnersStep />);
