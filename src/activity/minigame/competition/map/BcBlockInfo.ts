/*
 * Shows what stands on a block and how many people it draws, and offers building, competitors and
 * removal. The panel draws itself from BlockData at once; if the block is not there yet, it is
 * requested and drawn when the answer comes. The two counts of people take another way, through
 * BcBlockInfoRefresh. The getters block and house look the data up afresh on each use, so drawing
 * and taps work with the current state.
 */
import { Config } from '../../../../core/tables/Config.ts';
import { notify, text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import type { BlockPreview } from '../../../../land/block/BlockPreview.tsx';
import { lumo } from '../../../../lumo.ts';
import type { MapBuilding } from '../../../../map/blocks/MapBuilding.ts';
import type { MapListsInfo } from '../../../../map/blocks/MapListsInfo.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import type { LocationTip } from '../../../../ui/icons/LocationTip.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import { BuildingType } from '../../../../ui/sharedEnums.ts';

const TEXT = {
  people: 599017,
  decorate: 599030,
  build: 599032,
  competition: 599035,
  publicStands: 599999,
  fixed: 370381,
};
/** A shop of this size leaves no room around it. */
const LARGEST_SHOP = 3;
const REMOVE = { open: 'FLand_Remove_png', forbidden: 'FActivity_BcForbid_png' };

/** A block of the competition's map: its people, and what can be done with it. */
export class BcBlockInfo extends BasePanel {
  declare preview: BlockPreview;
  declare m_pLocationTip: LocationTip;
  declare lblAreaPeo: Label;
  declare lblExtendPeo: Label;
  declare BtnBuild: ComButton;
  /** Its competitors. */
  declare BtnDiscard: ComButton;
  declare GroupRemoveBtn: Group;
  declare img_remove: Image;

  /**
   * Read once, when the panel is made: assigning another tile to the model later does not move
   * this panel.
   */
  private readonly tile = lumo.SceneOperModel.tileGid;

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcBlockInfoSkin');
  }

  private get block(): MapListsInfo | null {
    return lumo.BlockData.getBlockData(this.tile);
  }

  /** The first shop or public building on the block. */
  private get house(): MapBuilding | undefined {
    return this.block?.buildings.find((one) => isPublic(one) || isShop(one));
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityBcCommand, ActivityBcModule, SceneData, SceneOperModel } = lumo;
    const { mapType, col, row } = this.tile;
    this.tap(this.BtnBuild, this.build);
    this.tap(this.BtnDiscard, () => notify(ActivityBcCommand.BC_CREATE_COMPETITION_LIST, this.tile));
    this.tap(this.GroupRemoveBtn, this.remove, { spring: true });
    this.hear(ActivityBcCommand.BcBlockInfoRefresh, ({ basic_population, total_population }) => {
      this.lblAreaPeo.text = people(basic_population);
      this.lblExtendPeo.text = people(total_population);
    });
    this.atEnd(() => (SceneData.isClickBlock = false));
    this.m_pLocationTip.setTip(mapType, col, row, 0);
    // Draws whatever is known already. Without a block this returns early and the buttons stay
    // hidden, as the skin starts them.
    this.show();
    if (!this.block) {
      SceneOperModel.getLandRefresh(this.tile).for(this, {
        shows: (refresh) => {
          // Has to come before show, which takes no argument and reads the block back from
          // BlockData.
          SceneData.BlockDataRefresh(refresh, false);
          this.show();
        },
      });
    }
    // Asked even when the block is known, because show does not fill in the counts of people.
    ActivityBcModule.getLandInfo(col, row);
  }

  override onrefresh(): void {
    this.show();
  }

  private show(): void {
    const { block, house } = this;
    if (!block) return;
    const { buildings } = block;
    const isCivic = house !== undefined && isPublic(house);
    this.preview.show(buildings, true);
    this.img_remove.source = house && isFixed(house) ? REMOVE.forbidden : REMOVE.open;
    this.GroupRemoveBtn.visible = buildings.length > 0;
    // Offered on an empty block as well as beside a shop, but not for a public building.
    this.BtnDiscard.visible = !isCivic;
    // The editor draws the block's surroundings, so these must be in view.
    const isInView = lumo.MapModel.getTileVertex(this.tile.col, this.tile.row) !== null;
    // An empty block in view gets the button with the build text, since a missing house has no
    // size to compare. A shop of size 2 gets it with the decorate text, and one of size 3 gets
    // none.
    this.BtnBuild.visible = isInView && !isCivic && house?.scale_size !== LARGEST_SHOP;
    this.BtnBuild.text = text(house ? TEXT.decorate : TEXT.build);
  }

  private build(): void {
    if (!this.block) return;
    // Still needed although show hides the button for a public house: house is only the first
    // match, so a public building listed after a shop is caught here.
    if (this.block.buildings.some(isPublic)) lumo.MessageTip.AddMessageError2Tag(TEXT.publicStands);
    else notify(lumo.SceneOperCommand.BLOCK_BUILD, this.tile);
  }

  private remove(): void {
    // May be something that is neither shop nor public building, which house skips. Whether
    // removal is forbidden therefore goes by house, while the notice carries the first building of
    // the block. An empty block does nothing.
    const first = this.block?.buildings[0];
    if (this.house && isFixed(this.house)) lumo.MessageTip.AddMessageInfo2Tag(TEXT.fixed);
    else if (first) notify(lumo.SceneOperCommand.REMOVE_ALL_BUILDING, { tile: this.tile, first });
  }
}

const people = (count: number): string => text(TEXT.people, lumo.Utils.ConvertNumberCommon(count));

const isShop = ({ building_type }: MapBuilding): boolean => Config.BuildingShop[building_type] !== undefined;
const isPublic = ({ building_type }: MapBuilding): boolean =>
  lumo.ConfigBuildingShop.GetShopClassify(building_type) === BuildingType.Public;

/**
 * An id is tried as a shop first and as a public building only if no shop has it. One unknown to
 * both counts as not fixed.
 */
function isFixed({ building_id }: MapBuilding): boolean {
  const { ActivityBcData } = lumo;
  return Boolean((ActivityBcData.GetShopData(building_id) ?? ActivityBcData.GetBuildingData(building_id))?.is_config);
}
