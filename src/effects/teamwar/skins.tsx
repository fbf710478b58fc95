/*
 * Lays out the team battle's panel, its cards, its summary rows and the search scene. The panel
 * builds five cards and five rows a side from the same list of indices, and its code reads them
 * back as the children of `item_group`, `group_blue` and `group_red`. Those groups must therefore
 * hold nothing else, and their order is the order of the pairs. Cards and rows draw the second
 * side as a mirror of the first: the card by a number, the row by its state.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import { Scenery } from '../scenery.tsx';
import { around, scenePicture, SEEKER } from '../sceneLook.ts';
import type { DuellistRow } from './DuellistRow.ts';
import type { EffectBattleHeadItem } from './EffectBattleHeadItem.ts';
import type { EffectBattleResultPanel } from './EffectBattleResultPanel.ts';
import type { EffectCrossWarSearch } from './EffectCrossWarSearch.ts';

const GOLD = 0xffd86b;
const PALE = 0xdbe9fb;
/**
 * The panel's timing depends on this length too: a sixth card would start at frame 111 and its
 * bubble would rest at 180, one frame after the summary has replaced the cards.
 */
const FIVE = [0, 1, 2, 3, 4];
/** A high stage crops the sides, so everything keeps to the middle. */
const [LEFT, WIDTH, LANE] = [72, 606, 296];

/**
 * Cards and summary share the same space, so `Content2` starts hidden until its script brings it
 * in. Cards are 188 high and 204 apart, which leaves gaps of 16; the fifth ends at 160 + 816 + 188
 * = 1164. The two lanes of the summary start at 72 and at 72 + 606 - 296 = 382, with 14 between
 * them.
 */
export const EffectBattleResultSkin = skin<EffectBattleResultPanel>((tags, { text }) => {
  const { Group, Image, Label, Title, Body, ComButton, EffectBattleHeadItem, DuellistRow } = tags;
  // The side becomes the row's state, which picks its colours and its mirrored places. Rows are
  // 112 high and 124 apart, so the fifth ends 608 below the group's top, at 1092, just above the
  // line of text at 1108.
  const team = (side: string) => FIVE.map((n) => <DuellistRow currentState={side} y={n * 124} />);
  return (
    <Group width={750} height={1334}>
      <Scenery place="arena" touchEnabled />
      <Group part="m_pMainGroup" {...scenePicture}>
        <Group part="titleGroup" {...around(375, 84, 500, 72)}>
          <Image source="FCrossWar_Ribbon_png" {...fill} />
          <Title
            part="titleName"
            textColor={colours.white}
            left={60}
            right={60}
            verticalCenter={-6}
            textAlign="center"
          />
        </Group>
        <Group part="btnGroup" {...around(375, 1236, 280, 80)}>
          <ComButton part="EnterBtn" currentState="Yellow" width={280} text={text('teamWar.done')} />
        </Group>
        <Group part="Content1" {...fill} touchThrough>
          <Group part="item_group" x={LEFT} y={160}>
            {FIVE.map((n) => (
              <EffectBattleHeadItem y={n * 204} />
            ))}
          </Group>
        </Group>
        <Group part="Content2" {...fill} touchThrough visible={false}>
          <Image
            part="contentBg"
            source="FTeamBattle_Board_png"
            x={LEFT - 14}
            y={466}
            width={WIDTH + 28}
            height={686}
          />
          <Image source="FTeamBattle_Score_png" x={215} y={334} />
          <Group part="group_result" {...around(375, 246, 440, 220)} touchEnabled={false} touchChildren={false}>
            <Image part="img_result" left={-50} right={-50} top={-36} bottom={-14} />
            <Image part="img_versus" source="FAthletice_VS_png" width={266} height={220} horizontalCenter={0} />
            <Title
              part="label_outcome"
              size={58}
              textColor={colours.white}
              left={40}
              right={40}
              y={136}
              textAlign="center"
            />
          </Group>
          <Label
            part="label_result"
            size={88}
            {...outlined}
            stroke={6}
            textColor={GOLD}
            left={0}
            right={0}
            y={346}
            textAlign="center"
          />
          <Group part="group_blue" x={LEFT} y={484} children={team('blue')} />
          <Group part="group_red" x={LEFT + WIDTH - LANE} y={484} children={team('red')} />
          <Body text={text('teamWar.watchDuel')} textColor={PALE} left={0} right={0} y={1108} textAlign="center" />
        </Group>
      </Group>
    </Group>
  );
});

/**
 * Part names are put together from the side's number and have to match the fields that `setData`
 * reaches in the same way, such as `roleHead1` and `label_talk2`. The ground reaches 8 beyond the
 * card at the top and at both sides.
 */
export const BattleHeadSkin = skin<EffectBattleHeadItem>(({ Group, Image, RoleHead, Heading, Small, Body }) => {
  const block = (n: 1 | 2) => {
    // The right block mirrors the left one in its lane: 296 - 112 - 150 = 34. Name and level share
    // these values, so they stay in line.
    const words = { x: n === 1 ? 112 : 34, width: 150, textAlign: n === 1 ? 'left' : 'right' } as const;
    return (
      <Group part={`RoleHead${n}`} x={n === 1 ? 0 : WIDTH - LANE} width={LANE} height={112}>
        <Image source={n === 1 ? 'FTeamBattle_Blue_png' : 'FTeamBattle_Red_png'} {...fill} />
        <RoleHead part={`roleHead${n}`} x={n === 1 ? 10 : LANE - 101} y={8} scaleX={0.7} scaleY={0.7} />
        <Heading
          part={`label_name${n}`}
          {...words}
          y={10}
          height={58}
          size={22}
          verticalAlign="middle"
          textColor={colours.white}
        />
        <Small part={`label_lv${n}`} {...words} y={70} textColor={GOLD} bold />
      </Group>
    );
  };
  // Two bubbles of 468 can't stand side by side on a card of 606, so both start hidden and just
  // the winner's is opened.
  const talk = (n: 1 | 2) => (
    <Group part={`talk${n}`} {...around(n === 1 ? 244 : WIDTH - 244, 148, 468, 56)} visible={false}>
      <Image source="FTeamBattle_Talk_png" {...fill} />
      <Body part={`label_talk${n}`} textColor={colours.onTip} {...onPlate(14)} fit="shrink" />
    </Group>
  );
  // Later children are drawn over earlier ones: the bubbles come last so that they cover the heads
  // and the sign between them.
  return (
    <Group width={WIDTH} height={188}>
      <Image part="bg" source="FTeamBattle_Card_png" left={-8} right={-8} top={-8} bottom={0} />
      {block(1)}
      {block(2)}
      <Image source="FAthletice_VS_png" horizontalCenter={0} y={24} width={76} height={63} />
      {talk(1)}
      {talk(2)}
    </Group>
  );
});

/**
 * The plain values are the blue side, and `red` replaces only what differs. Places are mirrored in
 * the lane of 296: the name at 100 with a width of 146 moves to 296 - 100 - 146 = 50, and the
 * crown at 28 with a width of 46 to 222. Whoever moves or widens a blue part must work out its red
 * x again.
 */
export const DuellistRowSkin = skin<DuellistRow>(({ Group, Image, RoleHead, Heading, Small, Label }) => {
  // The comma after `Props` is needed: in a tsx file the parser would take `<Props>` for a tag.
  const red = <Props,>(props: Props) => ({ red: props });
  return (
    <Group width={LANE} height={112}>
      <Image source="FTeamBattle_Blue_png" {...fill} states={red({ source: 'FTeamBattle_Red_png' })} />
      <RoleHead part="roleHead" x={10} y={12} scaleX={0.63} scaleY={0.63} states={red({ x: LANE - 92 })} />
      <Heading
        part="label_name"
        x={100}
        y={10}
        width={146}
        height={58}
        size={21}
        verticalAlign="middle"
        textColor={colours.white}
        states={red({ x: 50, textAlign: 'right' as const })}
      />
      <Small
        part="label_lv"
        x={100}
        y={70}
        width={146}
        textColor={PALE}
        states={red({ x: 50, textAlign: 'right' as const })}
      />
      <Label
        part="label_num"
        x={LANE - 50}
        width={44}
        verticalCenter={-3}
        size={48}
        bold
        textColor={GOLD}
        textAlign="center"
        fit="shrink"
        states={red({ x: 6 })}
      />
      <Image
        part="group_mark"
        source="FCrossWar_Crown_png"
        x={28}
        y={-18}
        width={46}
        height={46}
        states={red({ x: LANE - 74 })}
      />
    </Group>
  );
});

/**
 * The scenery has a part of its own beside `Group_Main`, so that the search can hide it and fade
 * it in while the seeker already shows. The plate and its words take the same `SEEKER.plate`,
 * which keeps the text on the plate when that is moved.
 */
export const EffectWarSearchSkin = skin<EffectCrossWarSearch>(({ Group, Image, Title }, { text }) => (
  <Group width={750}>
    <Group part="effectBackground" {...fill}>
      <Scenery place="arena" />
    </Group>
    <Group part="Group_Main" {...scenePicture}>
      <Image source="FSearch_Rival_png" x={15} y={SEEKER.top} />
      <Image source="FCommon_Toast_png" {...SEEKER.plate} />
      <Title
        text={text('teamWar.searching')}
        {...outlined}
        size={38}
        {...SEEKER.plate}
        textAlign="center"
        verticalAlign="middle"
      />
    </Group>
  </Group>
));
