import { isSame } from '../../core/isSame.ts';
import { Config } from '../../core/tables/Config.ts';
import type { TileGID } from '../../core/TileGID.ts';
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
import { whichBuilding, placeName } from '../block/places.ts';
import type { OwnBuilding } from '../model/BlockData.ts';
import { placeOf } from '../model/LandRequests.ts';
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

/** What the player is to part with; `first` is one of the buildings on the block. */
export type Removal =
  | { type: RemoveType.REMOVE_BUILDING; building: OwnBuilding }
  | { type: RemoveType.REMOVE_ALL_BUILDING; tile: TileGID; first: MapBuilding }
  | { type: RemoveType.REMOVE_BLOCK; tile: TileGID }
  | { type: RemoveType.REMOVE_OTHER; tile: TileGID; nick: string };

/** Asks before a building is pulled down or a block given up, and offers to pay for that with contracts. */
export class RemoveView extends BasePanel<Removal> {
  static readonly NEED_PROP_ID = MOVE_CONTRACT;
  /** Its height when there is nothing to pay. */
  static readonly WND_HEIGHT_S = 469;

  declare lblSubject: Label;
  declare lblNotice: Label;
  declare grpCost: Group;
  declare boxPay: CheckBox;
  declare imgContract: Image;
  declare lblCost: Label;
  declare lblCount: Label;
  declare lblBuy: Label;
  declare btnCancel: ComButton;
  declare btnConfirm: ComButton;

  /** As the player has read them. */
  private terms!: Terms;

  constructor(removal: Removal) {
    super(removal);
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
    this.terms = termsOf(this.viewData);
    const { subject, notice, contracts } = this.terms;
    this.lblSubject.text = subject;
    this.lblNotice.text = notice;
    this.grpCost.visible = contracts > 0;
    this.lblCost.text = text(TEXT.needed, contracts);
    this.lblCount.text = text(TEXT.owned, contractsOwned());
    if (!contracts) this.minHeight = RemoveView.WND_HEIGHT_S;
  }

  private checkContracts(isTicked: boolean): void {
    if (!isTicked || contractsOwned() >= this.terms.contracts) return;
    lumo.MessageTip.AddMessageError2Tag(TEXT.tooFew);
    this.boxPay.setSelect(false);
  }

  private confirm(): void {
    const removal = this.viewData;
    // The block may have got another owner or another shop meanwhile: nobody has agreed to that yet.
    if (!isSame(this.terms, termsOf(removal))) return this.onrefresh();
    const item = this.boxPay.isSelect() ? MOVE_CONTRACT : 0;
    const closeAll = { done: () => void returnToMap(this) };
    switch (removal.type) {
      case RemoveType.REMOVE_BUILDING:
        return removeBuilding(removal.building, item).for(this, closeAll);
      case RemoveType.REMOVE_ALL_BUILDING:
        return clearBlock(removal.tile, removal.first, item).for(this, closeAll);
      case RemoveType.REMOVE_OTHER:
        return resetClanBlock(removal.tile).for(this, closeAll);
      case RemoveType.REMOVE_BLOCK:
        return giveUpBlock(removal.tile, item).for(this, {
          done: () => {
            // The block's information, which lies below, is no longer true.
            if (returnToMap(this, false)) notify(lumo.SceneOperCommand.BLOCK_BUY, removal.tile);
          },
        });
    }
  }
}

interface Terms {
  /** The building or the block, by its name. */
  subject: string;
  notice: string;
  /** How many would pay for it. */
  contracts: number;
}

function termsOf(removal: Removal): Terms {
  const terms = questionOf(removal);
  // The company's contracts do not count in the business competition.
  return lumo.SceneData.inBcMap ? { ...terms, contracts: 0 } : terms;
}

function questionOf(removal: Removal): Terms {
  const { BlockData, PublicData, ShopData } = lumo;
  if (removal.type === RemoveType.REMOVE_BUILDING) {
    const { building } = removal;
    const notice = text(building.building_type <= LAST_SHOP_TYPE ? TEXT.shop : TEXT.building);
    return { subject: whichBuilding(building), notice, contracts: contractsFor(building) };
  }
  const { tile } = removal;
  const { buildings = [], roleInfo } = BlockData.getBlockData(tile) ?? {};
  const place = placeName(placeOf(tile));
  switch (removal.type) {
    case RemoveType.REMOVE_ALL_BUILDING: {
      const [house] = buildings.flatMap(
        ({ building_id: id }) => ShopData.GetShopData(id) ?? PublicData.GetShopData(id) ?? [],
      );
      const contracts = buildings.reduce((sum, building) => sum + contractsFor(building), 0);
      return { subject: house ? whichBuilding(house) : place, notice: text(TEXT.all), contracts };
    }
    case RemoveType.REMOVE_BLOCK:
      return { subject: place, notice: text(TEXT.block), contracts: Config.District[tile.mapType]?.MoveContract ?? 0 };
    case RemoveType.REMOVE_OTHER:
      return { subject: place, notice: text(TEXT.others, roleInfo?.nick || removal.nick), contracts: 0 };
  }
}
