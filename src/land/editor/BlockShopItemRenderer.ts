/*
 * Draws one cell of the editor's list from its offer. New data sets the type and its kind, and
 * ItemOnView then draws the rest; the editor calls ItemOnView again when the bag or menu news
 * arrives, and setCompete alone when the competition is known. The lock has to be settled first,
 * because icon, mark and drawings depend on it.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { competes, lockOf, type Offer } from './catalogue.ts';
import { isListedPrivilege } from './prices.ts';

/** From this level on the player needs no word of encouragement. */
const RECOMMEND_BELOW_LEVEL = 10;

/** One building in the editor's list. */
export class BlockShopItemRenderer extends ListItemRenderer<Offer> {
  declare ContentGroup: Group;
  declare imgIcon: Image;
  declare lblName: Label;
  declare imgCompete: Image;
  declare grpDrawings: Group;
  declare lblDrawings: Label;
  declare grpAddTip: Group;
  declare grpLock: Group;
  declare lblLock: Label;

  shopId = 0;
  building_classify = BuildingType.None;
  isLock = false;
  needLevel = 0;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper', 'BlockShopItemSkin');
  }

  /** The list makes cells only for what is in view, so each is drawn at once. */
  protected override dataChanged(): void {
    this.shopId = this.data?.type ?? 0;
    this.building_classify = lumo.ConfigBuildingShop.GetShopType(this.shopId);
    // A cell without an offer has type 0: its content is hidden and it takes no touches.
    this.ContentGroup.visible = this.touchEnabled = this.shopId > 0;
    this.ItemOnView();
  }

  ItemOnView(): void {
    const offer = this.data;
    if (!offer) return;
    const lock = lockOf(offer);
    this.isLock = lock !== null;
    this.needLevel = lock?.needLevel ?? 0;
    this.lblName.text = lumo.ConfigBuildingShop.getTypeLan(this.building_classify, offer.type);
    this.grpLock.visible = this.isLock;
    this.lblLock.text = text('editor.level', this.needLevel);
    this.setGray(offer.isGray);
    this.setAddTipVisible(offer.isNeeded);
    this.setCompete();
    this.showDrawings();
  }

  ItemOutView(): void {}

  setGray(isGray: boolean): void {
    // Both a useless and a locked building get the grey picture, so isLock must be up to date
    // before this is called.
    this.imgIcon.source = (isGray || this.isLock ? 'gray_' : '') + lumo.IconHelper.getBuildingIcon(this.shopId);
  }

  setAddTipVisible(visible: boolean): void {
    this.grpAddTip.visible = visible;
  }

  setCompete(): void {
    const isMarked = this.building_classify === BuildingType.Shop && !this.isLock && !this.data?.isExpand;
    const isContested = competes(this.shopId);
    this.imgCompete.source = isContested ? 'FSceneOper_Tanhao_png' : 'FSceneOper_Recommend_png';
    // A contested type is marked at whatever level. The recommending mark goes to the others up to
    // company level 9 and is gone from 10 on.
    this.imgCompete.visible = isMarked && (isContested || lumo.RoleData.CompanyLevel < RECOMMEND_BELOW_LEVEL);
  }

  private showDrawings(): void {
    const row = Config.BuildingPublic[this.shopId];
    // Needs a row in BuildingPublic, and is left out for locked types, listed privileges and the
    // business competition.
    this.grpDrawings.visible =
      Boolean(row) && !this.isLock && !isListedPrivilege(this.shopId) && !lumo.SceneData.inBcMap;
    // Without a row the label keeps its old number, which does no harm as the group is hidden.
    if (row) this.lblDrawings.text = String(lumo.BagData.GetNum(row.NeedDrawing));
  }
}
