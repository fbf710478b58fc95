import { atLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { TileGID } from '../../core/TileGID.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { OwnBuilding } from '../model/BlockData.ts';
import { RemoveType } from '../RemoveType.ts';
import { contractsFor, contractsOwned, MOVE_CONTRACT } from './contracts.ts';
import { clearBlock, giveUpBlock, removeBuilding, resetClanBlock } from './removals.ts';

const TEXT = {
  shop: 508724,
  building: 599506,
  all: 599092,
  block: 599093,
  others: 720207,
  needed: 599094,
  owned: 599096,
  buy: 599097,
  tooFew: 599098,
};
const LAST_SHOP_TYPE = 1999;

/** Asks before a building is pulled down or a block given up, and offers to pay for that with contracts. */
export class RemoveView extends BasePanel {
  static readonly NEED_PROP_ID = MOVE_CONTRACT;
  /** Its height when there is nothing to pay. */
  static readonly WND_HEIGHT_S = 469;
  static remove_type = RemoveType.REMOVE_NONE;
  /** The building, the first one of the block, or the owner's name. */
  static user_data: OwnBuilding | MapBuilding | string | null = null;

  static {
    atLogout(() => (this.user_data = null));
  }

  declare lblNotice: Label;
  declare grpCost: Group;
  declare boxPay: CheckBox;
  declare imgContract: Image;
  declare lblCost: Label;
  declare lblCount: Label;
  declare lblBuy: Label;
  declare btnCancel: ComButton;
  declare btnConfirm: ComButton;

  private readonly tile =
    RemoveView.remove_type === RemoveType.REMOVE_BUILDING
      ? TileGID.at(RemoveView.user_data as OwnBuilding)
      : lumo.SceneOperModel.tileGid;
  private needed = 0;

  constructor() {
    super();
    this.initApp('sceneOper/RemoveViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { IconHelper, MallCommand, UpManager, Utils } = lumo;
    this.boxPay.setSelect(false);
    this.boxPay.addOnClickListener(this, this.checkContracts);
    this.imgContract.source = IconHelper.getItemIcon(MOVE_CONTRACT);
    Utils.setLineLabel(this.lblBuy, text(TEXT.buy));
    this.tap(this.lblBuy, () =>
      notify(MallCommand.MALL_BUYTOOL, { id: MOVE_CONTRACT, callback: () => UpManager.history() }),
    );
    this.tap(this.btnCancel, () => UpManager.history());
    this.tap(this.btnConfirm, this.confirm);
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.SceneOperModel.tileGid = this.tile;
    const [notice, contracts] = terms(this.tile);
    this.lblNotice.text = notice;
    // The company's contracts do not count in the business competition.
    this.needed = lumo.SceneData.inBcMap ? 0 : contracts;
    this.grpCost.visible = this.needed > 0;
    this.lblCost.text = text(TEXT.needed, this.needed);
    this.lblCount.text = text(TEXT.owned, contractsOwned());
    if (!this.needed) this.minHeight = RemoveView.WND_HEIGHT_S;
  }

  private checkContracts(isTicked: boolean): void {
    if (!isTicked || contractsOwned() >= this.needed) return;
    lumo.MessageTip.AddMessageError2Tag(TEXT.tooFew);
    this.boxPay.setSelect(false);
  }

  private confirm(): void {
    const { SceneOperCommand } = lumo;
    const { tile } = this;
    const { remove_type, user_data } = RemoveView;
    const item = this.boxPay.isSelect() ? MOVE_CONTRACT : 0;
    const closeAll = (): void => void returnToMap(this);
    switch (remove_type) {
      case RemoveType.REMOVE_BUILDING:
        return removeBuilding(tile, user_data as OwnBuilding, item).for(this, closeAll);
      case RemoveType.REMOVE_ALL_BUILDING:
        return clearBlock(tile, user_data as MapBuilding, item).for(this, closeAll);
      case RemoveType.REMOVE_OTHER:
        return resetClanBlock(tile).for(this, closeAll);
      case RemoveType.REMOVE_BLOCK:
        return giveUpBlock(tile, item).for(this, () => {
          // The block's information, which lies below, is no longer true.
          if (returnToMap(this, false)) notify(SceneOperCommand.BLOCK_BUY, tile);
        });
    }
  }
}

/** What the player is asked, and how many contracts would pay for it. */
function terms(tile: TileGID): [notice: string, contracts: number] {
  const { remove_type, user_data } = RemoveView;
  switch (remove_type) {
    case RemoveType.REMOVE_BUILDING: {
      const building = user_data as OwnBuilding;
      return [text(building.building_type <= LAST_SHOP_TYPE ? TEXT.shop : TEXT.building), contractsFor(building)];
    }
    case RemoveType.REMOVE_ALL_BUILDING: {
      const { buildings = [] } = lumo.BlockData.getBlockData(tile) ?? {};
      return [text(TEXT.all), buildings.reduce((sum, building) => sum + contractsFor(building), 0)];
    }
    case RemoveType.REMOVE_BLOCK:
      return [text(TEXT.block), Config.District[tile.mapType]?.MoveContract ?? 0];
    case RemoveType.REMOVE_OTHER:
      return [text(TEXT.others, user_data as string), 0];
    default:
      return ['', 0];
  }
}
