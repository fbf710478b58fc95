import { RoleDot } from '../../core/RoleDot.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel, type GuideStep } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { isKeeper, jobOf, jobs } from '../model/formulas.ts';
import type { ShopStaffItem, ShopStaffRow } from './ShopStaffItem.ts';

const TEXT = { keeperAlready: 508791, chooseFirst: 508792, supervisor: 508793 };

const keeperThenBest = (a: StaffModel, b: StaffModel): number =>
  Number(isKeeper(b)) - Number(isKeeper(a)) || b.score - a.score || b.savvy - a.savvy;

/** The keeper and the clerks of the open shop. */
export class ShopStaffPanel extends BasePanel {
  declare imgShop: Image;
  declare lblShop: Label;
  declare lblCount: Label;
  declare list: ListBox<ShopStaffRow>;
  declare btnDeploy: ComButton;
  declare btnTrain: ComButton;
  declare btnKeeper: ComButton;

  handle_data_list: ShopStaffRow[] = [];
  m_iSelectIndex = 0;

  constructor() {
    super();
    this.initApp('shop/ShopStaffSkin');
  }

  private get staff(): StaffModel[] {
    return lumo.StaffData.GetBuildStaffList(lumo.ShopData.building_id, false);
  }

  override onCreate(): void {
    super.onCreate();
    this.currentState = lumo.SceneData.inBcMap ? 'Bc' : 'normal';
    this.list.onItemTap((_, index) => this.select(index));
    this.tap(this.btnDeploy, this.deploy);
    this.tap(this.btnTrain, () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: this.staff }));
    this.tap(this.btnKeeper, this.ShopkeeperBtnClick);
    this.hear(lumo.ShopCommand.refresh_staff_panel, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { ConfigBuildingShop, DepartmentStaffItem, ShopData, StaffModel: Model } = lumo;
    const shop = ShopData.GetShopData(ShopData.building_id);
    const list_type = DepartmentStaffItem.LIST_TYPE_SHOP_STAFF;
    const rows = this.staff.sort(keeperThenBest).map((record) => Object.assign(Model.loadData(record), { list_type }));
    const limit = ConfigBuildingShop.GetShopStaffUpperLimit(ShopData.building_id);
    if (shop) this.imgShop.source = lumo.IconHelper.getBuildingIcon(shop.building_type);
    this.lblShop.text = ShopData.GetShopNameWithSize(ShopData.building_id);
    this.lblCount.text = text('shopWork.soManyOf', rows.length, limit);
    const chosen = this.handle_data_list[this.m_iSelectIndex]?.staff_id;
    this.handle_data_list = rows;
    const place = whereabouts.isRenewing ? rows.findIndex(({ staff_id }) => staff_id === chosen) : 0;
    this.select(Math.max(0, place));
  }

  override getGuideNode(step: GuideStep): DisplayObject | null {
    const first = this.list.list.rowAt(0) as ShopStaffItem | null;
    if (step.NodeType !== lumo.NodeType.List) return first?.m_pHeadCom.m_pLook ?? null;
    return this.m_iSelectIndex < 0 ? first : this.btnKeeper;
  }

  private select(index: number): void {
    const rows = this.handle_data_list;
    this.m_iSelectIndex = index;
    rows.forEach((row, n) => (row.isCheck = n === index));
    this.list.items = rows;
    this.btnKeeper.gray = !rows[index] || jobOf(rows[index].position) <= jobs.firstSupervisor;
    if (rows.length) this.showGuideWithType(lumo.GuideUI.ShopStaffPanel);
  }

  private deploy(): void {
    const { ShopData, StaffCommand } = lumo;
    const { building_id } = ShopData;
    const wish = { building_id, building_type: ShopData.GetShopData(building_id)?.building_type, isShop: true };
    notify(ShopData.checkEnoughStaff(building_id) ? StaffCommand.STAFF_ADJUST_IN : StaffCommand.STAFF_ADJUST_OUT, wish);
  }

  ShopkeeperBtnClick(): void {
    const { DotUtils, MainTaskModule, MessageTip, ShopData, StaffData } = lumo;
    if (this.m_iSelectIndex < 0) return MessageTip.AddMessageInfo2Tag(TEXT.chooseFirst);
    const row = this.handle_data_list[this.m_iSelectIndex];
    const record = row && StaffData.staff_list[row.staff_id];
    if (!record) return;
    if (isKeeper(record)) return MessageTip.AddMessageError2Tag(TEXT.keeperAlready);
    if (jobOf(record.position) === jobs.firstSupervisor) return MessageTip.AddMessageError2Tag(TEXT.supervisor);
    DotUtils.sendTPPromoteDot(RoleDot.D_BTN_PROMOTE);
    ShopData.StaffSetPositionReq(record, lumo.StaffPost.KEEPER);
    // After the request, so that the server counts the new keeper.
    MainTaskModule.CurrCheckKeyType('shopManagerLevel');
  }
}
