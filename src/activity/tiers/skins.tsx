/*
 * Lays out an event whose tiers lead to a final prize, and draws nothing by itself beyond that
 * layout. The page skin puts its background picture and two lines of words into the shared head,
 * which sets the prize on top, and lists the tiers below. Elements named by `part` are the ones
 * tied to the view class given as the skin's type.
 */
import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { fill, outlined } from '../../ui/skins/look.ts';
import { GoalShelf, onPoster } from '../hub/pieces.tsx';
import type { ActivityBaseItem } from './ActivityBaseItem.ts';
import type { ActivityBaseView } from './ActivityBaseView.ts';
import { type FinalPrize, MOST_STOPS } from './FinalPrize.ts';

/** The scene of a final prize, with a band for words along its upper edge. */
export const prizeScene = { width: 658, height: 360 } as const;
/**
 * Insets of the progress track: on a scene 658 wide they leave 658 - 24 - 34 = 600 for it.
 */
const WAY = { left: 24, right: 34 };

/**
 * The full track is stretched between both edges, while `imgDone` has only a left edge, so its
 * length is not settled here. All MOST_STOPS stops are built up front, without a position. A
 * stop's label reaches 10 beyond its 90 wide group, which gives the text 100.
 */
export const FinalPrizeSkin = skin<FinalPrize>(({ Group, Row, Image, Label, Tag, ActivityReItemUnCommon }) => (
  <Group {...prizeScene} touchThrough>
    <ActivityReItemUnCommon part="prize" scaleX={2.7} scaleY={2.7} x={346} y={62} />
    <Row left={346} width={238} top={242} horizontalAlign="center" touchThrough>
      <Tag part="extent" parts={{ label: 'lblExtent' }} colour="red" />
    </Row>
    <Group part="way" {...WAY} bottom={0} height={62} touchThrough>
      <Image source="FTiers_Way_png" left={0} right={0} top={10} height={16} />
      <Image part="imgDone" source="FTiers_WayDone_png" left={0} top={10} height={16} />
      <Group part="stops" {...fill} touchThrough>
        {Array.from({ length: MOST_STOPS }, () => (
          <Group width={90} height={62}>
            <Image source="FTiers_Stop_png" width={36} height={36} right={-8} top={0} />
            <Label {...outlined} size={22} left={0} right={-10} bottom={2} textAlign="right" fit="shrink" />
          </Group>
        ))}
      </Group>
    </Group>
  </Group>
));

/** The head of an event with a final prize: what it promises stands on the scene's upper edge. */
export const PrizeHead = piece<{ picture: Children; children: Children }, { finalPrize: FinalPrize }>(
  ({ picture, children }, { Group, Column, FinalPrize: Prize }) => (
    <Group {...prizeScene}>
      {picture}
      <Column left={22} right={22} top={0} height={72} gap={0} verticalAlign="middle">
        {children}
      </Column>
      <Prize part="finalPrize" />
    </Group>
  ),
);

/**
 * The background goes in as `picture` because the head draws that first, under the words and the
 * prize.
 */
export const AccRechargeSkin = skin<ActivityBaseView>(({ Page, Image, Label, ListBox }, { text }) => (
  <Page>
    <PrizeHead picture={<Image part="img_bg" {...fill} />}>
      <Label part="headline" {...onPoster} size={28} fit="shrink" />
      <Label part="lbl_time" {...onPoster} size={21} />
    </PrizeHead>
    <ListBox part="itemList" rowSpacing={0} empty={text('activity.noTiers')} />
  </Page>
));

export const AccRechargeItemSkin = skin<ActivityBaseItem>(({ Rich }) => (
  <GoalShelf>
    <Rich part="rechargeNum" size={26} bold />
  </GoalShelf>
));
