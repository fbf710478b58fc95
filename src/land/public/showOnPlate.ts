import { lumo } from '../../lumo.ts';
import type { BlockPreview } from '../block/BlockPreview.tsx';

/** From its record: it may stand on another map than the one on show. */
export function showOnPlate(
  preview: BlockPreview,
  building_id: number,
  building_type: number,
  is_associated: boolean,
): void {
  preview.ground = lumo.BlockData.checkIsBigPublic(building_type) ? 'plot' : 'block';
  preview.show([{ building_id, building_type, is_associated, level: 1, scale_size: 1, pos_x: 0, pos_y: 0 }], true);
}
