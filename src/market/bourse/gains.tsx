/*
 * Lays out five tiles in rows of two, two and one, and fills them with pictures and lines of text.
 * The names "picture" and "line" tie both halves together: showGains looks the parts up by them,
 * so they must be changed in both places.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { type Part, piece } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

export type Gain = readonly [picture: string, line: string];

/** Side by side; the last one alone has the whole width. */
const ROWS = [2, 2, 1];

/** What a step brings, each with its figure in large letters. */
export const gainTiles = <Host,>() =>
  piece<{ part: Part<Host, Group> }, Host>(({ part }, { Column, Row, Group, Image, Icon, Rich }) => (
    <Column part={part} gap={8}>
      {ROWS.map((count) => (
        <Row gap={8}>
          {Array.from({ length: count }, () => (
            <Group height={88} grow>
              <Image source="FCommon_ListItemBg_png" {...fill} />
              <Icon name="picture" size={66} x={10} verticalCenter={-2} />
              <Rich name="line" size={22} fit="shrink" left={86} right={6} verticalCenter={-2} lineSpacing={0} />
            </Group>
          ))}
        </Row>
      ))}
    </Column>
  ));

/**
 * Fills the tiles in reading order. Gains beyond the fifth are not shown, and an empty list hides
 * everything.
 */
export function showGains(tiles: Group, gains: readonly Gain[]): void {
  const rows = tiles.children as Group[];
  const places = rows.flatMap((row) => row.children as Group[]);
  places.forEach((tile, n) => {
    const gain = gains[n];
    // Set both ways, so a tile hidden by one call comes back when a later one has more gains.
    tile.visible = gain !== undefined;
    if (!gain) return;
    (tile.getChildByName('picture') as Image).source = gain[0];
    (tile.getChildByName('line') as Rich).text = gain[1];
  });
  // With three gains the second row keeps one tile and the third row disappears.
  for (const row of rows) row.visible = row.children.some(({ visible }) => visible);
}
