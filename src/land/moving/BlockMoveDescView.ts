import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { OwnLand } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { BlockPreview } from '../block/BlockPreview.tsx';
import { buildingName, placeName } from '../block/places.ts';
import { contractsFor, contractsOwned, MOVE_CONTRACT } from './contracts.ts';

const TEXT = { tooFew: 598852, title: 720153, go: 720255 };
const COLOUR = { enough: '#79FAFF', tooFew: '#FF1C1C' };
/** The mall's shelf that has the contracts. */
const SHELF = 2;

/** A building's block beside the one that it is to move to, and what that costs. */
export class BlockMoveDescView extends BasePanel<OwnLand> {
  declare lblName: Label;
  declare oldBlock: BlockPreview;
  declare lblOldPlace: Label;
  declare lblOldCaption: Label;
  declare lblOldPeople: Label;
  declare newBlock: BlockPreview;
  declare lblNewPlace: Label;
  declare lblNewPeople: Label;
  declare imgContract: Image;
  declare lblContracts: Rich;
  declare BtnAdd: Image;
  declare BtnMove: ComButton;

  private readonly current = lumo.BlockData.getCurrentBuildingData();

  constructor(site: OwnLand) {
    super(site);
    this.initApp('sceneOper/BlockMoveDescSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const [building, kind] = this.current ?? [];
    if (!building) return;
    this.lblName.text = buildingName(building);
    this.oldBlock.show(lumo.BlockData.getBlockData()?.buildings ?? [], true);
    this.lblOldPlace.text = placeName(building);
    // A shop's figure counts all whom it draws, and not the people of its block.
    if (kind === BuildingType.Shop) this.lblOldCaption.text = text('land.customers');
    this.lblOldPeople.text = lumo.Utils.ConvertNumberCommon(building.total_population);
    this.imgContract.source = lumo.IconHelper.getItemIcon(MOVE_CONTRACT);
    this.tap(this.BtnAdd, buyContracts, { spring: true });
    this.tap(this.BtnMove, this.move);
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const site = this.viewData;
    const [owned, needed] = [contractsOwned(), this.needed];
    this.newBlock.ground = lumo.BlockData.getIsBigPublic() ? 'plot' : 'block';
    this.newBlock.show([], true);
    this.lblNewPlace.text = placeName(site);
    this.lblNewPeople.text = lumo.Utils.ConvertNumberCommon(site.total_population);
    this.lblContracts.text = `${owned} / <color=${owned >= needed ? COLOUR.enough : COLOUR.tooFew}>${needed}</color>`;
  }

  private get needed(): number {
    if (!this.current) return 0;
    const [building, kind] = this.current;
    if (kind !== BuildingType.Public) return contractsFor(building);
    return lumo.ConfigBuildingSize.GetConfigByShopId(building.building_type)[0]?.MoveContract ?? 0;
  }

  private move(): void {
    const { SceneOperModel, UpManager } = lumo;
    if (!this.current) return;
    if (contractsOwned() < this.needed) {
      return UpManager.offer(text(TEXT.tooFew), text(TEXT.go), buyContracts, text(TEXT.title));
    }
    const [building, kind] = this.current;
    const { x, y } = this.viewData;
    const asked =
      kind === BuildingType.Shop
        ? SceneOperModel.GReqShopRelocate(building, x, y)
        : SceneOperModel.GReqPublicRelocate(building, x, y);
    const showThere = (): void => {
      const { map_type, server_id } = building;
      const isShown = lumo.BlockData.isOnShownMap(lumo.TileGID.at({ map_type, server_id, x, y }));
      // Otherwise he would look at the block that has just become empty.
      if (!returnToMap(this) || !isShown) return;
      lumo.Utils.jumpArea(map_type, y, x, server_id, { closePopups: false, animate: false });
    };
    asked.for(this, { done: showThere });
  }
}

function buyContracts(): void {
  notify(lumo.MallCommand.MALL_BUYTOOL, { id: MOVE_CONTRACT, type: SHELF });
}
