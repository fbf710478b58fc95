import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffSeating, type Workplace } from '../model/StaffSeating.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import { type HireWay, priceOf, whyClosed } from './hireWays.ts';

/** A new shop asks for so many who are free, a post for one. */
const isShort = (): boolean => lumo.StaffData.GetIdleStaffNum() < 2;

/** The ways to hire. Opened for a shop, it sends the newcomers there. */
export class StaffHireList extends BasePanel<Workplace | undefined> {
  declare Lbl_Intro: Label;
  declare m_pCount: Meter;
  declare m_pList: ListBox<HireWay>;

  private readonly cameShort = isShort();

  constructor(shop?: Workplace) {
    super(shop);
    this.initApp('staff/StaffHireListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pList.onItemTap((way) => this.hire(way));
    lumo.DotUtils.sendTPHireDot(RoleDot.D_ON_HIRE);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.show();
    if (!this.showGuideWithType(lumo.GuideUI.StaffHire)) this.later(this.leadBack);
  }

  /** A guide to something else had nobody for it, and came here from there: it hires, and goes back. */
  private leadBack(): void {
    const { EffectManager, TaskData, TaskGuide, UpManager } = lumo;
    const back = UpManager.getBackBtn();
    if (!this.cameShort || !TaskData.IsGuiding || EffectManager.getIsPlaying() || !back?.visible) return;
    TaskGuide.pointAt(isShort() ? this.getGuideNode({}) : back);
  }

  private show(): void {
    const [count, limit] = [lumo.StaffData.staff_list_count, lumo.StaffData.GetStaffMaxCount()];
    const shop = this.viewData && lumo.ShopData.GetShopData(this.viewData.building_id);
    this.Lbl_Intro.text = shop ? text('staff.hire.forShop', StaffUtil.shopName(shop)) : text('staff.hire.intro');
    this.m_pCount.progress = [count, limit];
    this.m_pCount.figure.text = `${count} / ${limit}`;
    this.m_pList.items = Object.values(Config.StaffRecruitCost);
  }

  private hire(way: HireWay): void {
    const closed = whyClosed(way);
    if (closed) return lumo.MessageTip.AddMessageError(closed);
    if (lumo.StaffData.GetLoseStaffMaxCount() <= 0) {
      lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.HireLimit);
      return;
    }
    // Those who are paid for are welcomed even if this panel has closed by then.
    const shop = this.viewData;
    const send = (): void => {
      lumo.DotUtils.sendTPHireDot(RoleDot.D_BTN_HIRE_C);
      lumo.StaffModule.ReqStaffHires(way.TypeId, (newcomers) => welcome(newcomers, shop)).for(this, () => this.show());
    };
    const price = priceOf(way);
    if ('money' in price) lumo.MoneyManager.MoneyCheck(price.money, price.amount, price.reason, send);
    else send();
  }

  override getGuideNode({ Param }: GuideStep): DisplayObject | null {
    this.m_pList.validateNow();
    return this.m_pList.list.rowAt(Number(Param ?? 0));
  }
}

function welcome(newcomers: StaffModel[], shop: Workplace | undefined): void {
  if (shop?.building_id) {
    const clerks = newcomers.slice(0, lumo.StaffData.getShopRoom(shop.building_id));
    if (clerks.length) StaffSeating.moveIn(clerks, shop, { areNew: true });
  }
  lumo.MainTaskModule.CurrCheckKeyType('staffIdentity');
  lumo.EffectManager.startupEffect(IEffectType.StaffHire, { staff_list: newcomers });
}
