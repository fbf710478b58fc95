/*
 * Lays out the new server's goal pages: a poster above a list, and two kinds of row for such
 * lists, a small stop on a road and a big step with prizes. The big row is built from nested
 * pieces: PrizePlaces sets six prizes in a row, PrizeStep puts them on a plate with a second row
 * for its children, and the item's skin supplies those children. A piece's second type argument
 * names the parts that it brings along, so it must change together with the `part` names inside.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Children, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { onPoster, onFoot, poster, besideTray, RoadStop, TakenStamp } from '../hub/pieces.tsx';
import type { NSActivityBase } from './NSActivityBase.ts';
import type { NSActivityBigItem } from './NSActivityBigItem.ts';
import type { NSActivitySmallItem } from './NSActivitySmallItem.ts';

/**
 * The lower group grows into the height that the poster leaves. `space` fills the same area as the
 * list and comes before it, so it lies behind; it starts hidden and shows once code turns it on.
 */
export const Activity_NSActivityBase = skin<NSActivityBase>(
  ({ Page, Group, Image, Column, Label, Rich, Small, ListBox }, { text }) => (
    <Page gap={10}>
      <Group {...poster}>
        <Image part="img_bg" {...onFoot} />
        <Column left={24} width={376} verticalCenter={0} gap={5}>
          <Label part="label_title" {...onPoster} size={34} fit="shrink" />
          <Rich part="label_content" size={22} bold textColor={colours.white} />
          <Small part="label_time" textColor={colours.white} />
        </Column>
      </Group>
      <Group grow>
        <Image part="space" source="FEventRoad_Space_png" {...fill} visible={false} />
        <ListBox part="itemList" empty={text('newServer.nothing')} {...fill} />
      </Group>
    </Page>
  ),
);

/** A rocket's climb from goal to goal. */
export const Activity_NSActivitySmallItem = skin<NSActivitySmallItem>(({ Rich, Small }) => (
  <RoadStop
    way="Trail"
    words={[
      <Rich part="label_condition" bold textColor={colours.heading} textAlign="center" />,
      <Small part="label_time" textAlign="center" />,
    ]}
  >
    <TakenStamp />
  </RoadStop>
));

/** Prizes with a tag for whom they are: six of them fill a row. */
const PrizePlaces = piece<{ count?: number }, { rewardGroup: Group }>(({ count = 6 }, { Row, NSActivityReItem }) => (
  <Row part="rewardGroup" gap={8} height={130} verticalAlign="bottom">
    {Array.from({ length: count }, () => (
      <NSActivityReItem scaleX={0.87} scaleY={0.87} />
    ))}
  </Row>
));

/**
 * The cup and lblFirst share one square of 60 by 60, with the label later and so on top;
 * label_rank stands beside them.
 */
export const PrizePlace = piece<object, { imgCup: Image; lblFirst: Label; label_rank: Label }>(
  (_, { Row, Group, Image, Label }) => (
    <Row gap={8}>
      <Group width={60} height={60}>
        <Image part="imgCup" {...fill} />
        <Label part="lblFirst" size={20} bold textColor={colours.text} horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Label part="label_rank" {...outlined} stroke={5} size={32} />
    </Row>
  ),
);

/** Prizes on a step of the podium and its front, or below the board of a "pack". */
export const PrizeStep = piece<{ children: Children }, { imgPlate: Image; rewardGroup: Group }>(
  ({ children }, { Group, Image, Row }) => (
    <Group height={222}>
      <Image part="imgPlate" {...fill} />
      <Group left={22} right={22} top={16} height={130} states={{ pack: { top: 76 } }}>
        <PrizePlaces />
      </Group>
      <Row
        left={24}
        right={14}
        bottom={8}
        height={60}
        verticalAlign="middle"
        states={{ pack: { top: 4, bottom: null } }}
      >
        {children}
      </Row>
    </Group>
  ),
);

/**
 * The tip and button stand in PrizeStep's lower row, clear of the prizes: these end at 16 + 130 =
 * 146, and the row starts at 222 - 8 - 60 = 154. In the state "pack" the row moves to the top and
 * ends at 64, above prizes that start at 76. Hiding `hasGet` takes away the cup and the rank
 * together.
 */
export const Activity_NSActivityBigItem = skin<NSActivityBigItem>(({ Group, Rich, Space, ComButton }) => (
  <PrizeStep>
    <Group part="hasGet">
      <PrizePlace />
    </Group>
    <Rich part="label_tip" width={410} size={26} bold textColor={colours.heading} />
    <Space />
    <ComButton part="button" currentState="SBlue" width={besideTray} />
  </PrizeStep>
));
