/*
 * Lays out the fireworks panel with its night picture, and the tile for a single firework, three
 * of them side by side.
 */
import { skin } from '../../engine/skin/skin.ts';
import { cast } from '../../ui/skins/look.ts';
import { FamousBanquetFireworksItem } from './FamousBanquetFireworksItem.ts';
import type { FamousBanquetFireworksView } from './FamousBanquetFireworksView.ts';

/**
 * Spread before a label's own settings, so that these win, as the hint's stroke of 5 does.
 */
const atNight = { ...cast(0x141b45), textAlign: 'center', fit: 'shrink' } as const;

/** Three rockets on a roof, with their stars above and their prices below. */
export const FamousBanquetFireworksViewSkin = skin<FamousBanquetFireworksView>(
  ({ Popup, Label, ListBox }, { text }) => (
    <Popup height={875} gap={4} room="FB_Night_png">
      <Label text={text('banquet.fireworksHint')} {...atNight} size={26} stroke={5} />
      <ListBox part="list_fireworks" rowClass={FamousBanquetFireworksItem} tiles={3} rowSpacing={6} />
    </Popup>
  ),
);

/**
 * The icon ends at y = 204 and the texts start at 428, which leaves the space between them free
 * for the picture behind. Name and gains have fixed heights, so a text that shrinks to fit does
 * not move what is below it, and prices and buttons stay level across the three tiles. The column
 * is 182 wide, room enough for the button's 166.
 */
export const FamousBanquetFireworksItemSkin = skin<FamousBanquetFireworksItem>(
  ({ Group, Icon, Column, Row, Label, ComButton }) => (
    <Group width={186} height={670}>
      <Icon part="img_icon" size={200} horizontalCenter={0} y={4} />
      <Column left={2} right={2} top={428} gap={9}>
        <Label part="lbl_name" {...atNight} size={27} height={34} verticalAlign="middle" textColor={0xffe27a} />
        <Label part="lbl_atmosphere" {...atNight} size={21} height={26} />
        <Label part="lbl_social" {...atNight} size={21} height={26} textColor={0xa4f291} />
        <Row gap={6} horizontalAlign="center">
          <Icon source="FCommon_Gold_png" size={36} />
          <Label part="lbl_cost" {...atNight} size={30} />
        </Row>
        <ComButton part="btn_buy" currentState="SYellow" width={166} />
      </Column>
    </Group>
  ),
);
