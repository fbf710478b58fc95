/*
 * Lays out the seat cards, the pyramid they stand in, the scrolling page around it and the list
 * row of an election group. One face serves all the cards, and sizes passed to it make the narrow,
 * wide and compact forms; the full card puts tier, hints and mark on top. Part names tie the
 * pieces to the members of the classes, which fill and move them at run time.
 */
import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, fillTab, onPlate, outlined } from '../../ui/skins/look.ts';
import type { OfficialElectionCard } from './OfficialElectionCard.ts';
import type { OfficialElectionCardN } from './OfficialElectionCardN.ts';
import type { OfficialElectionItem } from './OfficialElectionItem.ts';
import type { OfficialMainTreeView } from './OfficialMainTreeView.ts';
import type { OfficialTreeCardPanel } from './OfficialTreeCardPanel.ts';
import type { SeatCard } from './SeatCard.ts';

const centred = { textAlign: 'center', verticalAlign: 'middle' } as const;

/**
 * `head` is the side of the square portrait; `letters` and `foot` are the text sizes of the name
 * and of the line below it.
 */
interface Look {
  head: number;
  letters: number;
  foot: number;
  /** The portrait stands at the left, over the bands, and the letters beside it. */
  wide?: boolean;
}

/** Letters stand in the middle of the card, or of what the portrait leaves. */
const lettersOf = ({ head, wide }: Look, margin = 10) => ({ left: wide ? head + 17 + margin : margin, right: margin });

/** Measured from the foot, as the bands of the card's ground are. */
const Face = piece<Look, SeatCard>((look, { Group, Image, CCImage, Label, Rich }) => (
  <Group {...fill}>
    <Image part="Bg" {...fill} touchEnabled />
    <Group
      width={look.head}
      height={look.head}
      {...(look.wide ? { left: 14, bottom: 16 } : { horizontalCenter: 0, bottom: 132 })}
    >
      <Image part="HeadBg" {...fill} />
      <CCImage part="head_img" left={5} right={5} top={4} bottom={6} />
      <Label part="level_label" size={22} {...outlined} left={2} bottom={1} />
      <Image part="image_delate" source="FOfficial_tanhezhong_png" width={54} height={54} right={-14} y={-4} />
    </Group>
    <Label
      part="state_rich_txt"
      size={look.letters}
      bold
      fit="auto"
      lineSpacing={-2}
      {...centred}
      {...lettersOf(look, 13)}
      bottom={74}
      height={56}
    />
    <Group {...lettersOf(look, 5)} bottom={10} height={64}>
      <Rich part="time_label" size={look.foot} lineSpacing={0} bold fit="auto" {...onPlate(0)} />
    </Group>
  </Group>
));

/**
 * The tier label follows the portrait: on a wide card with a head of 150 it starts at 150 + 17 +
 * 10 = 177, on a narrow one at 10.
 */
const FullCard = piece<Look, OfficialElectionCard>((look, { Group, Image, Label }) => {
  // The anchor is half of 42, so an icon swells about its centre, and y places that centre. The
  // group around the icons has no width, which lines up their centres 20 from the right edge. They
  // stay hidden until the card decides which to show.
  const hint = { width: 42, height: 42, anchorX: 21, anchorY: 21, y: 45, visible: false };
  return (
    <Group {...fill}>
      <Face {...look} />
      <Label
        part="election_sub_type_label"
        size={look.wide ? 29 : 25}
        bold
        fit="shrink"
        {...centred}
        {...lettersOf(look)}
        y={5}
        height={33}
      />
      <Group width={0} right={20} top={12}>
        <Image part="image_add" source="FOfficial_HintCapital_png" {...hint} />
        <Image part="image_election" source="FOfficial_HintStand_png" {...hint} />
        <Image part="image_vote" source="FOfficial_HintVote_png" {...hint} />
      </Group>
      <Image part="isMark" source="FOfficial_Mine_png" width={30} height={35} x={4} y={38} />
    </Group>
  );
});

/**
 * The portrait leaves 288 - 132 - 116 = 40 at the top, and the tier label ends at 5 + 33 = 38. A
 * bigger head or a lower card would make them meet.
 */
export const OfficialElectionCardSkin = skin<OfficialElectionCard>(({ Group }) => (
  <Group width={140} height={288}>
    <FullCard head={116} letters={28} foot={22} />
  </Group>
));

/**
 * Sets no width, because the two seats that use it are 430 and 490 wide.
 */
const WideCard = skin<OfficialElectionCard>(({ Group }) => (
  <Group height={180}>
    <FullCard head={150} letters={32} foot={28} wide />
  </Group>
));

/**
 * Uses the bare face, as its class declares no tier label, hints or mark. The portrait leaves 232
 * - 132 - 94 = 6 above it.
 */
export const OfficialElectionCardNSkin = skin<OfficialElectionCardN>(({ Group }) => (
  <Group width={128} height={232}>
    <Face head={94} letters={20} foot={21} />
  </Group>
));

/**
 * The rows just fit the width of 720: three cards take 3 * 226 + 2 * 8 = 694, five take 5 * 140 +
 * 4 * 3 = 712. In height, 94 above, cards of 180, 180, 288 and 288 and three gaps of 28 make 1114
 * of 1136. The view centres the tree by this height, so a change here shifts the page.
 */
export const OfficialTreeCardPanelSkin = skin<OfficialTreeCardPanel>(
  ({ Group, Image, Column, Row, OfficialElectionCard: Seat }) => (
    <Group width={720} height={1136}>
      <Image source="FOfficial_Terraces_png" {...fill} top={-200} />
      <Column part="m_pMainGroup" gap={28} horizontalAlign="center" left={0} right={0} top={94}>
        <Seat part="card_0_1" skin={WideCard} width={430} />
        <Seat part="card_1_1" skin={WideCard} width={490} />
        <Row gap={8}>
          <Seat part="card_2_1" width={226} />
          <Seat part="card_2_2" width={226} />
          <Seat part="card_2_3" width={226} />
        </Row>
        <Row gap={3}>
          <Seat part="card_3_1" />
          <Seat part="card_3_2" />
          <Seat part="card_3_3" />
          <Seat part="card_3_4" />
          <Seat part="card_3_5" />
        </Row>
      </Column>
    </Group>
  ),
);

/**
 * The heights are left open: the view sets that of `room` and the top of `group_V` whenever it is
 * resized. The plain group around `group_V` is what the scroller holds, so the tree can be moved
 * down inside it.
 */
export const OfficialElectionMainViewSkin1 = skin<OfficialMainTreeView>(
  ({ Group, Image, Scroller, OfficialTreeCardPanel }) => (
    <Group width={720}>
      <Group part="room" left={0} right={0} top={0}>
        <Image source="FOfficial_Sky_png" {...fillTab} />
        <Scroller part="scroller_V" {...fill} horizontalPolicy="off" bounces={false}>
          <Group>
            <Group part="group_V">
              <OfficialTreeCardPanel part="MainTree" />
            </Group>
          </Group>
        </Scroller>
      </Group>
    </Group>
  ),
);

/**
 * The item switches between `Small` and `Group`. Only `Small` changes anything here: it swaps the
 * icon and hides the heading, so `Group` is the look as written.
 */
export const OfficialElectionItemSkin = skin<OfficialElectionItem>(({ ListRow, Icon, Heading, Body }) => (
  <ListRow well>
    <Icon source="FOfficial_BallotBox_png" size={78} states={{ Small: { source: 'FOfficial_Privilege_png' } }} />
    <Heading part="lblGroup" textColor={colours.heading} width={190} states={{ Small: { visible: false } }} />
    <Body part="lblPosts" grow />
  </ListRow>
));
