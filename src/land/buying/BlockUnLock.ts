/*
 * Shows a locked block on a picture of its surroundings and opens it for silver. The server's
 * answer gives the population and the later cash price, and unlockPrice derives the silver from
 * it. Unlocking checks the purse, takes the silver off, sends the request and then leads on to the
 * purchase window. The window also closes when a refresh shows that the block is open already.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { Config } from '../../core/tables/Config.ts';
import type { TileGID } from '../../core/TileGID.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResLandBuyInfo } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { returnToMap } from '../../ui/panel/closeWindow.ts';
import { LandPanel } from '../block/LandPanel.ts';
import { type LandPrice, unlockPrice } from './prices.ts';

/**
 * Shared with the skin: the map is drawn at this size and shown in an image of the same size, so
 * both change together and the picture is not stretched.
 */
export const SNAPSHOT = { width: 654, height: 654 };
const TEXT = { people: 599017, price: 599024 };

/** Opens up the tapped block for silver, so that it can be bought. */
export class BlockUnLock extends LandPanel<TileGID> {
  declare imgMap: Image;
  declare imgShape: Image;
  declare lblAreaName: Label;
  declare lblAreaPeo: Label;
  /** What the block will cost in cash once it is open. */
  declare BlockCost: Group;
  declare lblCash: Label;
  declare lblCost: Rich;
  declare BtnSilver: ComButton;

  /**
   * Null before the answer and also where no price applies; the unlock button then asks the server
   * again.
   */
  private price: LandPrice | null = null;

  constructor(protected readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/BlockUnLockSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.BtnSilver, this.unlock);
    this.hear(lumo.SceneOperCommand.BLOCK_LAND_REFRESH, this.closeIfOpen);
    this.showSurroundings();
    this.askPrice();
    this.onrefresh();
  }

  override onrefresh(): void {
    const { RoleData, SceneData } = lumo;
    const map = SceneData.MapType;
    // A company level missing from the table gives a limit of 0 rather than an error.
    const limit = Config.CompanyLevel[RoleData.CompanyLevel]?.Land ?? 0;
    this.showQuota(this.CompanyNumCount, { count: SceneData.GetUserBlockCount(), limit });
    this.showQuota(this.AreaNumCount, {
      count: SceneData.GetBlockCountWithMap(map),
      limit: SceneData.GetLandLimit(map),
    });
    this.showGuideWithType(lumo.GuideUI.BlockUnLock);
  }

  /** Somebody else was quicker, or the answer was lost. */
  private closeIfOpen(): void {
    const { BlockData, SceneOperModel } = lumo;
    // Data for the block means that it is open. While UnLockBlockLock is set the window stays,
    // because closing here would skip offerToBuy, which closes it and goes on to the purchase.
    if (BlockData.getBlockData(this.tile) && !SceneOperModel.UnLockBlockLock) returnToMap(this);
  }

  private showSurroundings(): void {
    const vertex = lumo.SceneOperModel.currentTileVertex;
    const picture = vertex && lumo.Utils.drawToMapTexture(SNAPSHOT.width, SNAPSHOT.height, vertex);
    // Without a vertex or a texture the window simply keeps its frame and no map.
    if (!picture) return;
    this.imgMap.source = picture;
    this.imgMap.mask = this.imgShape;
    // The texture was drawn for this window alone, so it is freed with it. The image lets go of it
    // first; otherwise it would still point to a destroyed texture.
    this.atEnd(() => {
      this.imgMap.source = null;
      picture.source.destroy();
    });
  }

  private askPrice(): void {
    lumo.SceneOperModel.getLandBuyInfo(this.tile).for(this, { shows: (info) => this.showInfo(info) });
  }

  private showInfo({ basic_population, buy_land_cost }: GResLandBuyInfo): void {
    const { AppConfig, SceneData, Utils } = lumo;
    this.lblAreaName.text = Utils.getMapName();
    this.lblAreaPeo.text = text(TEXT.people, Utils.ConvertNumberCommon(basic_population));
    this.lblCash.text = Utils.ConvertNumberCommon(buy_land_cost);
    // The cash line is left out in the town, where the price may turn out to be silver and go by
    // the number of blocks bought.
    this.BlockCost.visible = SceneData.MapType !== AppConfig.MAP_TOWN;
    this.price = unlockPrice(SceneData.MapType, buy_land_cost);
    this.BtnSilver.whyNot = this.price ? null : text('refused.noLand');
    // The reason is on the button by now; there is no amount to write.
    if (!this.price) return;
    this.lblCost.text = rich(TEXT.price, markup(Utils.getRichSilver()), Utils.ConvertNumberCommon(this.price.amount));
  }

  private unlock(): void {
    const { MessageTip, MoneyManager, SceneOperModel } = lumo;
    if (!this.price) return this.askPrice();
    if (this.visitRefusal) return MessageTip.AddMessageError(this.visitRefusal);
    // Taken out once, so that the check, the deduction and the request agree even if showInfo
    // replaces the price meanwhile.
    const { money, amount } = this.price;
    MoneyManager.MoneyCheck(money, amount, MoneyEvent.LandBuy, () => {
      MoneyManager.MoneySub(money, amount, MoneyEvent.LandBuy);
      // The player may have closed the window before the answer came; then nothing more is opened.
      SceneOperModel.UnLockBlockReq(this.tile, money, () => this.m_bIsClose || this.offerToBuy());
    });
  }

  /** Nobody unlocks a block for anything else. */
  private offerToBuy(): void {
    // The purchase window is called for just when returnToMap reports success, so it does not open
    // on top of a window that stayed.
    if (returnToMap(this, false)) notify(lumo.SceneOperCommand.BLOCK_BUY, this.tile);
  }
}
