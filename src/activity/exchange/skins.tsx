/*
 * Lays out an exchange row and the single cells in it. `Stall` puts the two mats on either side of
 * the arrow, with the count and the button beneath; the mats start empty and `ExchangeRow` fills
 * them with cells when its data changes. The `part` names tie each element to the field of that
 * name in the class that uses it.
 */
import type { Group } from '../../engine/display/Group.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined, sizes } from '../../ui/skins/look.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { ExchangeCell } from './ExchangeCell.ts';

/** What an `ExchangeRow` is made of. */
interface ExchangeParts {
  /**
   * The row scales this group to fit its room. One cost and one prize need 2 × 98 + 170 = 366 of
   * 620, so the cap of 1.1 holds; three costs and two prizes need 712 and shrink to about 0.87.
   */
  group_item: Group;
  /**
   * Emptied at each change of data, so anything fixed that is placed inside would be lost.
   */
  costs: Group;
  prizes: Group;
  lbl_exchangeTimes: Rich;
  cb_exchange: ComButton;
}

/** On either side of the arrow. */
const Mat = piece<{ source: string; part: 'costs' | 'prizes' }, ExchangeParts>(
  ({ source, part }, { Group, Image, Row }) => (
    <Group>
      <Image source={source} {...fill} />
      <Row part={part} gap={5} left={13} right={13} top={12} bottom={16} verticalAlign="top" />
    </Group>
  ),
);

/** The whole of an `ExchangeRow`'s skin: a stall, with what is given at the left and what comes for it at the right. */
export const Stall = piece<{ colour: 'Red' | 'Blue' | 'Green' | 'Orange'; height?: number }, ExchangeParts>(
  ({ colour, height = 236 }, { Group, Image, Row, Rich, ComButton }, { text }) => (
    <Group height={height}>
      <Image source={`FEventStall_${colour}_png`} {...fill} />
      <Group left={0} right={0} top={42} bottom={60}>
        <Row part="group_item" gap={6} verticalAlign="middle" horizontalCenter={0} bottom={-4}>
          <Mat source="FEventStall_Give_png" part="costs" />
          <Image source="FActivity_Equal_png" width={70} height={70} />
          <Mat source="FEventStall_Get_png" part="prizes" />
        </Row>
      </Group>
      <Rich
        part="lbl_exchangeTimes"
        {...outlined}
        strokeColor={0x6a3208}
        recolour={inTheEvening}
        size={sizes.heading}
        left={28}
        width={380}
        bottom={12}
        fit="shrink"
      />
      <ComButton part="cb_exchange" currentState="SYellow" text={text(710724)} width={190} right={24} bottom={2} />
    </Group>
  ),
);

/**
 * `ExchangeCell.show` hides the stock line for prizes and the name where none is wanted.
 */
export const ExchangeCellSkin = skin<ExchangeCell>(({ Column, ActivityReItem, Rich, Small }) => (
  <Column width={88} gap={2}>
    <ActivityReItem part="icon" />
    <Rich part="stock" size={20} bold textAlign="center" />
    <Small
      part="lblName"
      size={20}
      textColor={colours.edge}
      lineSpacing={0}
      textAlign="center"
      fit="auto"
      maxLines={3}
    />
  </Column>
));
