import { type Children, piece } from '../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../ui/skins/look.ts';

/** The hall with a seat or its holder in the light, and beside them what the office is. */
export const SeatHall = piece<{ seat: Children; children: Children }, object>(
  ({ seat, children }, { Group, Image, Column }) => (
    <Group minHeight={316}>
      <Image source="FOfficialSeat_Hall_png" {...fill} />
      {seat}
      <Column left={272} right={18} top={14} bottom={14} gap={8} verticalAlign="middle">
        {children}
      </Column>
    </Group>
  ),
);

/** The buttons at the foot of a page, one above the other between those who wait for how it ends. */
export const AmongVoters = piece<{ children: Children }, object>(({ children }, { Group, Image, Column }) => (
  <Group grow>
    <Image source="FOfficialSeat_Voters_png" left={-16} right={-16} bottom={-19} height={196} />
    <Column horizontalCenter={0} bottom={0} gap={6}>
      {children}
    </Column>
  </Group>
));

/** Below the seat: who holds it, or that it is free. */
export const seatPlate = { left: 14, right: 14, bottom: 0, height: 46 } as const;
export const onSeatPlate = {
  bold: true,
  size: 23,
  textColor: colours.onYellow,
  fit: 'shrink',
  ...onPlate(18),
} as const;
