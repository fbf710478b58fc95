import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { GoalStop, onFoot, poster, type RoadPlace } from '../../../hub/pieces.tsx';
import type { EventTaskItem } from './EventTaskItem.ts';
import type { RepeatableTaskItem } from './RepeatableTaskItem.ts';

/** As wide as a poster lies in it. */
export const eventPopup = { width: 726, height: 1120 } as const;

/** Four of these stand side by side above the tasks. */
const tabSize = { width: 158, height: 70 } as const;
export const tabBar = { layout: 'row', gap: 8, virtual: false, height: tabSize.height } as const;

/** The head of an event: its picture, with words at the left. What else it holds is placed by its own edges. */
export const EventHead = piece<{ source: string; words: Children; children?: Children }, object>(
  ({ source, words, children }, { Group, Image, Column }) => (
    <Group {...poster}>
      <Image source={source} {...onFoot} />
      <Column left={24} width={410} verticalCenter={0} gap={8}>
        {words}
      </Column>
      {children}
    </Group>
  ),
);

/** The head of a festival with a scene of its own, which leaves the left to the words and a button below them. */
export const FestivalHead = piece<{ source: string; words: Children; button?: Children }, object>(
  ({ source, words, button }, { Group, Image, Column, Row }) => (
    <Group width={poster.width} height={250}>
      <Image source={source} {...fill} />
      <Column left={24} width={344} verticalCenter={0} gap={10}>
        {words}
        <Row>{button}</Row>
      </Column>
    </Group>
  ),
);

/** What a task is, and how far it has come. */
const TaskWords = piece<object, { lbl_text: Rich; bar: Meter }>((_, { Column, Rich, Meter }) => (
  <Column gap={8}>
    <Rich part="lbl_text" size={22} lineSpacing={1} bold textColor={colours.heading} />
    <Meter part="bar" bare slim height={20} />
  </Column>
));

export const taskSkin = (place: RoadPlace) =>
  skin<EventTaskItem>(() => (
    <GoalStop place={place}>
      <TaskWords />
    </GoalStop>
  ));

const note = { size: 20, lineSpacing: 0, visible: false } as const;

export const repeatableTaskSkin = (place: RoadPlace) =>
  skin<RepeatableTaskItem>(({ Small }) => (
    <GoalStop place={place}>
      <TaskWords />
      <Small part="lbl_textRepeat" {...note} textColor={colours.gold} />
      <Small part="lbl_textCansee" {...note} />
    </GoalStop>
  ));

interface TabParts {
  selectGroup: DisplayObject;
  redSpot: DisplayObject;
  lbl_select: Label;
  lbl_normal: Label;
}

/** A tab in the colours of its event. */
export const ColouredTab = piece<{ chosen: string; plain: string; width?: number }, TabParts>(
  ({ chosen, plain, width = tabSize.width }, { Group, Image, Label }) => {
    const words = { size: 25, bold: true, left: 8, right: 8, verticalCenter: -2, textAlign: 'center', fit: 'shrink' };
    return (
      <Group {...tabSize} width={width}>
        <Image source={plain} {...fill} />
        <Label part="lbl_normal" {...(words as object)} textColor={colours.text} />
        <Group part="selectGroup" {...fill} visible={false}>
          <Image source={chosen} {...fill} />
          <Label part="lbl_select" {...(words as object)} textColor={colours.white} />
        </Group>
        <Image part="redSpot" source="FCommon_RedDot_png" right={2} top={-2} visible={false} />
      </Group>
    );
  },
);
