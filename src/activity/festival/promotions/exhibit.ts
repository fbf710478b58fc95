import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import type { BasePanel } from '../../../ui/panel/BasePanel.ts';

const LARGE = { width: 24, scale: 0.49 };

/** Puts a public building on its stand, above whatever lies there; large ones are shown smaller. */
export function exhibit(view: BasePanel, stand: Group, type: number, scale?: number): void {
  const size = lumo.ConfigBuildingSize.GetConfigByKey(type, 1);
  if (!size) return;
  const building = lumo.CreateBuildings.Public(type);
  stand.addChildAt(building, Math.min(1, stand.numChildren));
  const isLarge = Number(size.SizeWidth) === LARGE.width;
  building.setSpriteScale(scale ?? Number(size.ImageScale) * (isLarge ? LARGE.scale : 1));
  view.atEnd(() => building.destroy(true));
}
