import { type Children, piece } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { RowHouse, RowName } from '../lists/pieces.tsx';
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

/** With the gap below it a row is 190 high. */
export const TickCard = piece<{ gain: string | number; children?: Children }, TickRow<Ticked>>(
  ({ gain, children }, { Group, Image, ListRow, Row, Column, Icon, Label }, { text }) => (
    <Group height={180}>
      <ListRow well {...fill}>
        <RowHouse />
        <Column grow gap={0}>
          <Row>
            <RowName />
            <Icon part="imgTick" size={48} />
          </Row>
          {children}
        </Column>
      </ListRow>
      <Image part="imgChosen" source="FCommon_Chosen_png" {...fill} />
      <Column part="grpRise" x={18} width={132} gap={0} horizontalAlign="center" visible={false} touchThrough>
        <Label part="lblRiseName" text={text(gain)} size={24} {...outlined} textAlign="center" />
        <Label
          part="lblRise"
          size={36}
          {...outlined}
          stroke={4}
          strokeColor={colours.met}
          textAlign="center"
          fit="shrink"
        />
      </Column>
    </Group>
  ),
);
