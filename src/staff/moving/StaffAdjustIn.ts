import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { RequestId } from '../../net/messages.ts';
import { isWaiting } from '../../net/request.ts';
import { StaffPostKind } from '../model/posts.ts';
import { StaffFilterUtil, type StaffPreset } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffSeating } from '../model/StaffSeating.ts';
import type { AdjustWish } from '../StaffCommand.ts';
import { StaffMoveView } from './StaffMoveView.ts';
import type { StripShop } from './StaffShopStrip.ts';

/** The moment at which a platform offers to tell friends of the first shop. */
const FIRST_SHOP = { guide: 0, step: 54, type: 1101, share: 4 };

/** What a new shop needs. */
const CREW = 2;

/**
 * Moves idle staff into a shop. Those who suit it stand first, those who suit another one with room last, and as many
 * as fit are ticked already; but beyond a first crew another one stays free, for the next shop.
 */
export class StaffAdjustIn extends StaffMoveView {
  /** The shop and the list for which the ticks were set; while they stay, the player's own ticks do. */
  private tickedFor = '';
  private hasMoved = false;

  constructor(wish?: AdjustWish) {
    super(wish);
    this.initApp('staff/staffAdjust/StaffAdjustInSkin');
  }

  protected get preset(): StaffPreset {
    return StaffFilterUtil.filterData1;
  }

  protected offers({ building_id }: StripShop): boolean {
    return lumo.StaffData.isShopStaffNotFull(building_id);
  }

  protected override get most(): number {
    return this.shop ? Math.min(super.most, lumo.StaffData.getShopRoom(this.shop.building_id)) : 0;
  }

  protected get whyEmpty(): string {
    if (this.shop) return text('staff.move.nobodyIdle');
    if (this.viewData?.isShop) return text('refused.shopStaffFull');
    return text(Object.keys(lumo.ShopData.ShopDataList).length ? 'staff.move.allFull' : 'staff.move.noShop');
  }

  protected records(): StaffModel[] {
    if (!this.shop) return [];
    const open = Object.values(lumo.ShopData.ShopDataList).filter((shop) => this.offers(shop));
    const wanted = new Set(open.map(({ building_type }) => Number(Config.BuildingShop[building_type]?.NeedInterest)));
    const merit = (staff: StaffModel): number => (this.suitsShop(staff) ? 2 : Number(!wanted.has(staff.interest)));
    return lumo.StaffData.ofKind(StaffPostKind.Idle).sort((a, b) => merit(b) - merit(a) || b.score - a.score);
  }

  protected get keepsSpare(): boolean {
    return true;
  }

  protected override listChanged(): void {
    const now = `${this.shop?.building_id} ${this.listed.length}`;
    if (now !== this.tickedFor) {
      this.tickFromTop();
      const spare = this.keepsSpare ? this.listed.slice(Math.max(CREW, this.listed.length - CREW)) : [];
      for (const { staff_id } of spare) this.ticks.delete(staff_id);
    }
    this.tickedFor = now;
  }

  protected override showTicks(): void {
    super.showTicks();
    this.showGuideWithType(lumo.GuideUI.StaffAdjust);
    this.leadOn();
  }

  /** The secretary's guide ends as she sends the player here to staff a new shop: the arrow goes on to the way out. */
  private leadOn(): void {
    if (this.viewData?.from !== 'guide' || lumo.TaskData.IsGuiding) return;
    lumo.Utils.callLater(() => {
      if (this.stage) lumo.TaskGuide.pointAt(this.hasMoved ? lumo.UpManager.getCloseBtn() : this.Btn_Com);
    });
  }

  override getGuideNode(): DisplayObject | null {
    return this.isAllTicked ? this.Btn_Com : this.m_pCheckAll;
  }

  protected act(ticked: StaffModel[]): void {
    // The next ones are ticked by now: a double tap must not move them too.
    if (!this.shop || isWaiting(this.moveRequest)) return;
    lumo.DotUtils.sendAdjustInBtnDot();
    this.send(ticked, this.shop);
    // The player may be back at the shop before the answer.
    lumo.ShopData.needRefreshDetail = true;
    this.onrefresh();
  }

  protected get moveRequest(): RequestId {
    return lumo.ConfigProto.PRO_REQ_STAFF_ADJUST_IN;
  }

  protected send(staff: StaffModel[], shop: StripShop): void {
    StaffSeating.moveIn(staff, shop).for(this, () => this.callStaffAdjust(shop));
  }

  /** Goes back to the shop's own screen, if it came from there. */
  callStaffAdjust({ building_id, building_type }: StripShop): void {
    this.hasMoved = true;
    this.leadOn();
    if (building_id !== this.returnTo) return;
    const { CurrTaskGuidanceId: guide, CurrTaskGuidanceStep: step } = lumo.TaskData;
    if (guide === FIRST_SHOP.guide && step === FIRST_SHOP.step && building_type === FIRST_SHOP.type) {
      lumo.ActivityData.WanBaShowShare(FIRST_SHOP.share, 0, 0);
    }
    lumo.EffectManager.IsRefreshPanel = true;
    if (lumo.UpManager.CurrentPanel?.contains(this)) lumo.UpManager.history(false);
  }
}
