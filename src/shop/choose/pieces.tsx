import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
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

/** The house on its lawn, to be ticked; beside it stands what its list is about. */
export const TickCard = piece<{ gain: string | number; children: Children }, TickRow<Ticked>>(
  ({ gain, children }, { Group, Image, Column, Icon, Label, Heading, Small }, { text }) => (
    <Group width={658} height={194}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FCommon_ListItemBg_png" {...fill} top={10} />
        <Image source="FShop_Lawn_png" x={8} y={18} width={204} height={164} />
        <Image part="imgChosen" source="FCommon_Chosen_png" {...fill} top={10} />
        <Image part="imgIcon" width={156} height={178} x={32} y={2} />
        <Image part="imgSealed" source="FShop_Closure_png" width={150} height={102} x={35} y={70} />
        <Heading part="lblName" size={27} left={230} right={76} y={21} fit="shrink" />
        <Small part="lblPlace" size={22} x={230} y={52} height={32} verticalAlign="middle" />
        <Icon part="imgTick" size={50} right={14} top={22} />
        {children}
      </Group>
      <Column part="grpRise" x={30} width={160} gap={0} horizontalAlign="center" visible={false} touchThrough>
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
