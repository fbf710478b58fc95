/*
 * Lays out the stage of a replay, its result, and the card and row that these repeat. Each `part`
 * names the field of the class that the element is bound to, so a renamed part must be renamed in
 * the class too. Whatever exists twice is written once and mirrored by arithmetic: on the stage
 * and in the result across a width of 750, in the row across 678. `centred` and `standing` also
 * set the anchor, which decides the point about which the tweens scale a part.
 */
import { skin } from '../../engine/skin/skin.ts';
import { CloseBtnSkin } from '../../ui/panel/popSkins.tsx';
import { behindNotch } from '../../ui/skins/aboveFoot.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { AthleticeVSDetail } from './AthleticeVSDetail.ts';
import type { AthleticeVsView } from './AthleticeVsView.ts';
import { SEATS } from './battle.ts';
import type { DuelCard } from './DuelCard.ts';
import type { StaffVsData } from './StaffVsData.ts';

const WIDTH = 750;
/**
 * Seven cards fit the width: the last starts at 10 + 105 × 6 = 640 and ends at 740, leaving the
 * same margin of 10 as on the left.
 */
const CARD = { width: 100, height: 166, step: 105, first: 10 };
const GOLD = 0xffe9a0;
const NIGHT = 0x14263f;

/** A box by its middle, about which it grows. */
const centred = (x: number, y: number, width: number, height = width) =>
  ({ x, y, width, height, anchorX: width / 2, anchorY: height / 2 }) as const;

/** A figure from the waist up, by the middle of its lower edge. */
const standing = (x: number, y: number, width: number) => {
  // Keeps the proportions 360 to 440: a width of 180 gives a height of 220. With the anchor on the
  // lower edge, a figure that grows or shrinks keeps its footing.
  const height = (width * 440) / 360;
  return { x, y, width, height, anchorX: width / 2, anchorY: height };
};

/**
 * Spread into labels; a property written after the spread wins, as `fit="wrap"` does on the card.
 */
const middled = { textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' } as const;

/**
 * The boss's head and its mask share one box, and a radius of 42, half of 84, makes the mask a
 * circle. The mask stays hidden until a boss is shown. The selection frame reaches 10 beyond the
 * card on each side.
 */
export const DuelCardSkin = skin<DuelCard>(({ Group, Image, CCImage, Box, Label }) => (
  <Group width={CARD.width} height={CARD.height}>
    <Image part="Bg" {...fill} />
    <Image part="StaffHead" {...standing(50, 120, 94)} />
    <CCImage part="BossHead" x={8} y={20} width={84} height={84} />
    <Box part="maskImg" x={8} y={20} width={84} height={84} radius={42} visible={false} />
    <Label
      part="StaffName"
      bold
      size={19}
      lineSpacing={-4}
      textColor={colours.white}
      x={4}
      y={118}
      width={92}
      height={46}
      {...middled}
      fit="wrap"
    />
    <Image part="m_pSelectBg" source="FAthletice_Turn_png" x={-10} y={-10} width={120} height={186} visible={false} />
  </Group>
));

export const AthleticeVsSkin = skin<AthleticeVsView>(({ Group, Image, Label, Row, DuelCard, ComButton }, { text }) => {
  // A function, because the rows above and below each need seven elements of their own.
  const cards = () => SEATS.map((seat) => <DuelCard x={CARD.first + CARD.step * seat} />);

  /** Those above stand on the right; those below are their mirror image. */
  const fighter = (letter: 'A' | 'B') => {
    const isAbove = letter === 'A';
    const place = isAbove ? 'Above' : 'Below';
    // Mirrors an x about the middle of the stage: 570 stays 570 above and becomes 180 below.
    const at = (x: number): number => (isAbove ? x : WIDTH - x);
    // Hero and staff figures stand in the same spot, as one of them at a time is visible. The
    // bubble is anchored at the edge nearest its fighter: above, its right edge is at 420 and it
    // spans 50 to 420; below, its left edge is at 330 and it spans 330 to 700. When `speak` widens
    // it, it therefore grows away from the speaker.
    return (
      <Group part={`${place}Hreo`} x={0} y={isAbove ? 0 : 520} width={WIDTH} height={380} visible={false}>
        <Image source={`FAthletice_${place}Band_png`} x={0} y={220} width={WIDTH} height={160} />
        <Image part={`${letter}HeroImg`} {...standing(at(570), 374, 300)} />
        <Image part={`${letter}StaffImg`} {...standing(at(570), 374, 300)} />
        <Label
          part={`${letter}PeoName`}
          {...outlined}
          strokeColor={NIGHT}
          size={32}
          {...centred(at(235), 260, 350, 46)}
          {...middled}
        />
        <Image
          part={`${letter}Scorebg`}
          source="FAthletice_ScoreGlow_png"
          {...centred(at(235), 325, 380, 80)}
          visible={false}
        />
        <Row gap={8} horizontalAlign="center" {...centred(at(235), 325, 350, 70)}>
          <Label part={`${letter}FightingLbl`} {...outlined} strokeColor={NIGHT} size={24} />
          <Label part={`${letter}Fighting`} bold size={52} textColor={GOLD} stroke={5} strokeColor={NIGHT} />
        </Row>
        <Group
          part={`${letter}Talk`}
          x={at(420)}
          y={56}
          width={370}
          height={132}
          anchorX={isAbove ? 370 : 0}
          visible={false}
        >
          <Image source={`FAthletice_${place}Bubble_png`} {...fill} />
          <Label
            part={`${letter}TalkMessage`}
            bold
            size={25}
            lineSpacing={4}
            textColor={colours.frame}
            textAlign="center"
            left={isAbove ? 18 : 42}
            right={isAbove ? 42 : 18}
            verticalCenter={-2}
          />
        </Group>
        <Image part={`${place}WinBg`} source="FAthletice_DuelWon_png" {...centred(at(665), 300, 150)} visible={false} />
      </Group>
    );
  };

  // The ground comes before the label so that the number is drawn on top of it. The two x values
  // used below, 165 and 585, add up to 750 and so mirror each other.
  const tally = (letter: 'A' | 'B', x: number) => [
    <Image source={`FAthletice_${letter === 'A' ? 'Above' : 'Below'}Tally_png`} {...centred(x, 450, 170, 76)} />,
    <Label
      part={`${letter}Score`}
      {...outlined}
      strokeColor={NIGHT}
      size={32}
      {...centred(x, 450, 140, 60)}
      {...middled}
    />,
  ];

  // The arena is 900 high: one fighter's band takes 0 to 380, the other's 520 to 900, and the
  // tallies sit between them at 450. Clash and VS come last in it, so they cover the fighters. The
  // card rows lie outside the arena and cling to the screen's top and bottom. The skip button at
  // 204 clears the upper row, which ends at 24 + 166 = 190.
  return (
    <Group width={WIDTH} height={1334}>
      <Image source="FAthletice_Stage_jpg" {...fill} top={behindNotch} touchEnabled />
      <Group part="m_pShow" {...fill}>
        <Group part="m_pArena" width={WIDTH} height={900} horizontalCenter={0} verticalCenter={0} touchThrough>
          {[fighter('A'), fighter('B')]}
          {[...tally('B', 165), ...tally('A', 585)]}
          <Image part="m_pClash" source="FAthletice_Clash_png" {...centred(375, 450, 320)} alpha={0} />
          <Image part="VS" source="FAthletice_VS_png" {...centred(375, 450, 230, 190)} visible={false} />
        </Group>
        <Group part="m_pAboveCards" width={WIDTH} height={CARD.height} top={24} children={cards()} />
        <Group part="m_pBelowCards" width={WIDTH} height={CARD.height} bottom={24} children={cards()} />
        <ComButton part="JumpBtn" currentState="SYellow" text={text(119010)} left={12} top={204} visible={false} />
      </Group>
    </Group>
  );
});

/**
 * Both heroes stand 112 from their edge, and the two numbers 65 from the middle. The board ends at
 * 366 + 734 = 1100, just above the line of text at 1110 and the buttons at 1140. Its column is 678
 * wide, the width of a `StaffVsDataSkin` row, so the two must change together. The `lost` state
 * recolours the title. `EnterBtn` gets no text here, because its wording depends on the outcome.
 */
export const AthleticeVSDetailSkin = skin<AthleticeVSDetail>(
  ({ Group, Image, Box, Label, Column, Rich, Actions, ComButton, CCButton }, { text }) => (
    <Group width={WIDTH} height={1334}>
      <Box {...fill} top={behindNotch} color={NIGHT} alpha={0.55} />
      <Group part="m_pBoard" width={WIDTH} height={1240} horizontalCenter={0} verticalCenter={0}>
        <Image part="LeftHero" {...standing(112, 372, 200)} />
        <Image part="RightHero" {...standing(638, 372, 200)} />
        <Group part="m_pBanner" {...centred(375, 110, 400, 200)}>
          <Image part="m_pRstImg" {...fill} />
          <Label
            part="m_pRstLab"
            bold
            size={44}
            stroke={5}
            textColor={GOLD}
            strokeColor={0x8a2a1c}
            x={50}
            y={119}
            width={300}
            height={64}
            {...middled}
            states={{ lost: { textColor: 0xeef3f6, strokeColor: 0x38454f } }}
          />
        </Group>
        <Image part="m_pLeftNum" {...centred(310, 298, 90, 120)} />
        <Image source="FAthletice_Colon_png" {...centred(375, 298, 30, 120)} />
        <Image part="m_pRightNum" {...centred(440, 298, 90, 120)} />
        <Image source="FAthletice_Board_png" x={16} y={366} width={718} height={734} />
        <Column part="m_pGroup" gap={6} x={36} y={386} width={678} />
        <Rich part="m_vipJump" size={21} textColor={0xd5ecfa} textAlign="center" x={30} y={1110} width={690} />
        <Actions gap={28} x={0} y={1140} width={WIDTH} height={92}>
          <ComButton part="FosterBtn" text={text(308227)} minWidth={205} />
          <ComButton part="EnterBtn" minWidth={205} />
        </Actions>
        <CCButton part="CloseBtn" skin={CloseBtnSkin} right={12} y={12} visible={false} />
      </Group>
    </Group>
  ),
);

export const StaffVsDataSkin = skin<StaffVsData>(({ Group, Image, CCImage, Label, StaffHeadIcon, LProgressBar }) => {
  const ROW = 678;
  const half = (side: 'L' | 'R') => {
    const isLeft = side === 'L';
    // Mirrors a box by its left edge and width: 8 and 80 stay at 8 on the left and start at 678 −
    // 8 − 80 = 590 on the right.
    const from = (x: number, width: number) => ({ x: isLeft ? x : ROW - x - width, width });
    // The staff icon takes only the x from `from`, since its size comes from its scale. The right
    // bar starts at 578 and is flipped by a negative `scaleX`, so its 156 run leftwards to 422,
    // mirroring 100 to 256.
    return [
      <Image part={`${side}facebg`} {...from(8, 80)} y={7} height={80} />,
      <StaffHeadIcon part={`${side}face`} x={from(12, 72).x} y={11} scaleX={0.62} scaleY={0.62} />,
      <CCImage part={`${side}boss`} {...from(13, 70)} y={11} height={70} />,
      <Label
        part={`${side}Score`}
        bold
        size={26}
        {...from(100, 150)}
        y={15}
        textAlign={isLeft ? 'left' : 'right'}
        fit="shrink"
      />,
      // The right one fills from the right.
      <LProgressBar
        part={`${side}Progress`}
        x={isLeft ? 100 : ROW - 100}
        y={55}
        width={156}
        scaleX={isLeft ? 1 : -1}
      />,
      <Image part={`${side}Result`} {...from(264, 72)} y={11} height={72} />,
      <Label part={`${side}ResultLab`} bold size={20} {...from(270, 60)} y={29} height={36} {...middled} />,
    ];
  };
  // The ground comes first, beneath both halves. The result marks end at 336 on the left and begin
  // at 342 on the right, so they do not touch.
  return (
    <Group width={ROW} height={94}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      {[...half('L'), ...half('R')]}
    </Group>
  );
});
