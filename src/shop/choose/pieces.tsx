import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { PlacePill } from '../../ui/skins/placePill.tsx';
import type { TickList } from './TickList.ts';
import type { Ticked, TickRow } from './TickRow.ts';

/** The foot of a list of shops to tick. */
export const TickFoot = piece<{ all: number; next: number }, TickList<Ticked>>(
  ({ all, next }, { Row, CheckBox, Heading, Rich, ComButton }, { text }) => (
    <Row gap={6}>
      <CheckBox part="checkAll" />
      <Heading text={text(all)} size={24} />
      <Rich part="lblSelected" size={24} bold textAlign="center" grow />
      <ComButton part="btnNext" currentState="Yellow" text={text(next)} />
    </Row>
  ),
);

/** The house on its lawn, to be ticked; what its list is about lies on the lawn and below the name. */
export const TickCard = piece<{ gain: string | number; onLawn: Children; children?: Children }, TickRow<Ticked>>(
  ({ gain, onLawn, children }, { Group, Image, Row, Column, Icon, Label, Heading, Small }, { text }) => (
    <Group width={324} height={292}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FCommon_ListItemBg_png" {...fill} />
        <Image source="FShop_Lawn_png" x={8} y={8} height={180} />
        <Image part="imgIcon" width={142} height={162} horizontalCenter={0} y={32} />
        <Image part="imgSealed" source="FShop_Closure_png" width={150} height={102} horizontalCenter={0} y={66} />
        <PlacePill />
        <Icon part="imgTick" size={50} right={14} top={14} />
        {onLawn}
        <Heading part="lblName" size={24} left={12} right={12} y={190} textAlign="center" fit="shrink" />
        <Column left={16} right={16} y={222} gap={3} children={children} />
      </Group>
      <Image part="imgChosen" source="FCommon_Chosen_png" {...fill} />
      <Column part="grpRise" x={82} width={160} gap={0} horizontalAlign="center" visible={false} touchThrough>
        <Label part="lblRiseName" text={text(gain)} size={26} {...outlined} textAlign="center" />
        <Label
          part="lblRise"
          size={44}
          {...outlined}
          stroke={5}
          strokeColor={colours.met}
          textAlign="center"
          fit="shrink"
        />
      </Column>
    </Group>
  ),
);
