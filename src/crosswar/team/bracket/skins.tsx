/*
 * Lays out the knock-out page and one row of its list. The page puts titles, arrows and the tree
 * above the pager. The row is drawn from one table of measures per round: `byRound` turns these
 * into base values and states, and `sideOf` works them out for the left side and mirrors them for
 * the right. The row's `currentState` then chooses which set applies, so the state names here and
 * there must agree.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { fill } from '../../../ui/skins/look.ts';
import { onNight, pageHeight, pageWidth, tiesHeight } from '../look.ts';
import type { CrossWarWeedOut } from './CrossWarWeedOut.ts';
import type { CrossWarWeedOutItem } from './CrossWarWeedOutItem.ts';

/**
 * The names in `part` are the fields that the panel declares, so the two change together. Titles
 * keep 100 free at both sides because the arrows reach to 18 + 68 = 86. `notice` starts hidden and
 * shares the pager's place; the panel shows it when a round's answer holds no ties.
 */
export const CrossWarWeedOutSkin = skin<CrossWarWeedOut>(
  ({ Page, Group, Ground, Image, Icon, Title, Body, BracketTree, UIPage }, { text }) => (
    <Page height={pageHeight} gap={10}>
      <Group height={464}>
        <Image source="FCrossWar_Bracket_png" {...fill} />
        <Title
          part="label_title"
          size={38}
          textColor={onNight.gold}
          left={100}
          right={100}
          top={12}
          textAlign="center"
        />
        <Body part="label_des" textColor={onNight.soft} left={100} right={100} top={64} textAlign="center" />
        <Icon source="FCrossWar_Cup_png" size={116} horizontalCenter={0} bottom={16} />
        <BracketTree part="tree" y={114} />
        <Icon part="btn_left" source="FCrossWar_Left_png" size={68} left={18} top={18} />
        <Icon part="btn_right" source="FCrossWar_Right_png" size={68} right={18} top={18} />
      </Group>
      <Group height={tiesHeight}>
        <UIPage part="pageview" width={pageWidth} height={tiesHeight} />
        <Body part="notice" text={text('teamWar.noPairings')} horizontalCenter={0} verticalCenter={0} visible={false} />
      </Group>
      <Ground />
    </Page>
  ),
);

/** For four, two and one tie on a page. `x` and `y` are the left head's, and the right side mirrors it. */
const LOOKS = {
  quarter: {
    height: 118,
    head: 84,
    x: 16,
    y: 17,
    digit: 64,
    name: { x: 108, y: 14, width: 138, height: 90, size: 22 },
  },
  semi: { height: 246, head: 132, x: 60, y: 34, digit: 84, name: { x: 12, y: 184, width: 228, height: 60, size: 26 } },
  final: {
    height: 502,
    head: 200,
    x: 26,
    y: 130,
    digit: 92,
    name: { x: 12, y: 376, width: 228, height: 90, size: 32 },
  },
};
/**
 * All three looks need the same fields, as `byRound` passes each of them to the same function.
 */
type Look = (typeof LOOKS)['quarter'];

/**
 * The quarter-final look gives the base values, and the other two override them as states. An
 * element can take only one such spread: a second would replace the whole `states` object of the
 * first, not merge with it.
 */
const byRound = <Props,>(of: (look: Look) => Props) => ({
  ...of(LOOKS.quarter),
  states: { semi: of(LOOKS.semi), final: of(LOOKS.final) },
});

function sideOf(isRight: boolean) {
  // Mirrors a box by its left edge, so it needs the drawn width. The quarter-final head, 84 wide
  // at x 16, lands at `pageWidth` - 100 on the right, again 16 from the edge.
  const at = (x: number, width: number): number => (isRight ? pageWidth - x - width : x);
  return {
    head: byRound(({ head, x, y }) => ({ x: at(x, head), y, scaleX: head / 130, scaleY: head / 130 })),
    crown: byRound(({ head, x, y }) => ({
      x: at(x + head / 4, head / 2),
      y: y - head * 0.26,
      width: head / 2,
      height: head / 2,
    })),
    name: byRound(({ name }) => ({ ...name, x: at(name.x, name.width) })),
    score: byRound(({ digit }) => {
      const width = digit * 0.75;
      // The digit's inner edge stays 10 from the middle in every round, which leaves 20 for the
      // colon of 16. A digit of 64 is 48 wide: it starts 58 left of the middle, and its mirror
      // image 10 right of it.
      return { x: at(pageWidth / 2 - 10 - width, width), width, height: digit };
    }),
  };
}

export const CrossWarWeedOutItemSkin = skin<CrossWarWeedOutItem>(
  ({ Group, Image, RoleHead, Heading, Small }, { text }) => {
    // Both sides come from the same measures, so a change in `LOOKS` moves left and right
    // together. The digits are centred 12 above the row's middle and the `watch` line `digit / 2 +
    // 6` below it, which keeps that line's centre 18 under the digits' foot whatever their size.
    const [left, right] = [sideOf(false), sideOf(true)];
    const name = { textAlign: 'center', verticalAlign: 'middle' } as const;
    return (
      <Group width={pageWidth} {...byRound(({ height }) => ({ height }))}>
        <Group part="click_item" {...fill}>
          <Image
            source="FCrossWar_Tie_png"
            {...fill}
            states={{ semi: { source: 'FCrossWar_Semi_png' }, final: { source: 'FCrossWar_Final_png' } }}
          />
          <Image
            source="FAthletice_VS_png"
            horizontalCenter={0}
            y={40}
            width={150}
            height={124}
            visible={false}
            states={{ final: { visible: true } }}
          />
          <RoleHead part="role_left" {...left.head} />
          <RoleHead part="role_right" {...right.head} />
          <Image part="grp_winLeft" source="FCrossWar_Crown_png" {...left.crown} />
          <Image part="grp_winRight" source="FCrossWar_Crown_png" {...right.crown} />
          <Heading part="label_leftName" {...name} {...left.name} />
          <Heading part="label_rightName" {...name} {...right.name} />
          <Image part="img_leftScore" verticalCenter={-12} {...left.score} />
          <Image part="img_rightScore" verticalCenter={-12} {...right.score} />
          <Image source="FAthletice_Colon_png" width={16} height={64} horizontalCenter={0} verticalCenter={-12} />
          <Small
            part="watch"
            text={text('teamWar.watchBouts')}
            size={21}
            textColor={onNight.soft}
            horizontalCenter={0}
            {...byRound(({ digit }) => ({ verticalCenter: digit / 2 + 6 }))}
          />
        </Group>
      </Group>
    );
  },
);
