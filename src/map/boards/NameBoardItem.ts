import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, NpcBuildType } from '../../ui/sharedEnums.ts';
import { type BoardBuilding, IBoardItem } from './IBoardItem.ts';

/** Buildings of the city itself, which have no level. */
const OWNERLESS: readonly BuildingType[] = [BuildingType.Npc, BuildingType.Official, BuildingType.Activity];
/** The board's width, and the longest name that fits beside the level. */
const [WIDTH, NAME_ROOM] = [130, 88];

/** A building's name and level. */
export class NameBoardItem extends IBoardItem {
  declare lblName: Label;
  declare lblLevel: Label;

  constructor() {
    super();
    this.className = 'lumo.NameBoardItem';
    this.skinName = lumo.Utils.getAppSkin('common', 'BuildingNBTextSkin');
  }

  override setInfo(building: BoardBuilding): void {
    const isOwnerless = OWNERLESS.includes(building.createBuildType);
    this.currentState = isOwnerless ? 'npc' : 'shop';
    this.lblName.text = nameOf(building);
    this.width = isOwnerless ? NaN : WIDTH + Math.max(0, this.lblName.width - NAME_ROOM);
    this.refresh(building.createBuildType, building.level);
  }

  override refresh(kind: BuildingType, level: number): void {
    if (kind === BuildingType.Shop || kind === BuildingType.Public) this.lblLevel.text = level;
  }
}

/** The company's own building is named after the player whose map it is. */
function nameOf({ createBuildType, buildType }: BoardBuilding): string {
  if (buildType !== NpcBuildType.CompanyBuilding) {
    return lumo.ConfigBuildingShop.getTypeLan(createBuildType, buildType);
  }
  const { isOnlyLook, visitData } = lumo.SceneData;
  return isOnlyLook ? (visitData?.nick ?? '') : lumo.RoleData.Nick;
}
