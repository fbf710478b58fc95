import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

/** The president's mansion: the only one that takes visits. */
export const PALACE = 5010;
const CELLS_PER_BLOCK = 12;

/** Fills four labels, by four texts in a row: size, people a block, reach, and all the people. */
export function showAdditions(labels: Group, type: number, firstText: number): void {
  const { PopulationPerLand: people, RadiationSize: reach } = Config.OfficialPrivilegeBuilding[type];
  const [{ SizeWidth, SizeHeight }] = lumo.ConfigBuildingSize.GetConfigByShopId(type);
  const size = [SizeWidth / CELLS_PER_BLOCK, SizeHeight / CELLS_PER_BLOCK];
  [size, [people], [reach, reach], [lumo.Utils.ConvertNumberCommon(people * reach * reach)]].forEach((values, n) => {
    (labels.children[n] as Label).text = text(firstText + n, ...values);
  });
}
