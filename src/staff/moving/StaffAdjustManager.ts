/*
 * Names a keeper for a shop that has none. A refresh fetches those shops, lets the strip settle
 * which is chosen, lists that shop's clerks from best to worst and redraws the rows; the button
 * then asks the server to promote the selected clerk. Picking a shop and both staff commands lead
 * back to the same refresh.
 */
import { RoleDot } from '../../core/RoleDot.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { isWaiting } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { StaffPost } from '../model/posts.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import type { StaffShopStrip } from './StaffShopStrip.ts';

const CHOOSE_SOMEBODY = 508792;

/** The shops that have staff but no keeper, and whom each could have. */
export class StaffAdjustManager extends BasePanel {
  declare m_pShops: StaffShopStrip;
  declare m_pList: ListBox<StaffModel>;
  declare Btn_Com: ComButton;

  /**
   * In the order of the rows on screen, so that m_iSelectIndex serves for both.
   */
  private clerks: StaffModel[] = [];
  private m_iSelectIndex = 0;

  constructor() {
    super();
    this.initApp('staff/staffAdjust/StaffAdjustManagerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pList.rowClass = lumo.ShopStaffItem;
    this.m_pList.onItemTap((_, index) => this.select(index));
    this.m_pShops.onPick = () => this.onrefresh();
    this.tap(this.Btn_Com, this.ShopkeeperBtnClick);
    this.hear(lumo.StaffCommand.RefreshStaffAdjustManager, () => this.onrefresh());
    this.hear(lumo.StaffCommand.RefreshStaffInfo, () => this.onrefresh());
    this.onrefresh();
  }

  override onrefresh(): void {
    this.m_pShops.setShops(lumo.ShopData.getNoLeaderShop());
    const shop = this.m_pShops.chosen;
    // Read before the list is replaced: the same index may mean somebody else after sorting, so
    // the selection is followed by id.
    const chosenId = this.clerks[this.m_iSelectIndex]?.staff_id;
    const clerks = shop ? lumo.StaffData.GetBuildStaffList(shop.building_id, false) : [];
    // Score decides and savvy breaks ties: 80 with savvy 5 comes before 80 with savvy 3, and both
    // before 75 with savvy 9.
    this.clerks = clerks.sort((a, b) => b.score - a.score || b.savvy - a.savvy);
    this.Btn_Com.whyNot = shop ? null : text('staff.move.allKept');
    // If the former choice is not among these clerks, findIndex gives -1 and the first row is
    // selected. With no clerks the index is still 0, and ShopkeeperBtnClick catches the missing
    // clerk.
    this.select(
      Math.max(
        0,
        this.clerks.findIndex(({ staff_id }) => staff_id === chosenId),
      ),
    );
  }

  private select(index: number): void {
    this.m_iSelectIndex = index;
    // All rows are made anew, so that the tick leaves the old row as it reaches the new one.
    this.m_pList.items = this.clerks.map((clerk, n) => Object.assign(clerk.copyData(), { isCheck: n === index }));
  }

  ShopkeeperBtnClick(): void {
    const [shop, clerk] = [this.m_pShops.chosen, this.clerks[this.m_iSelectIndex]];
    if (!shop || !clerk) return lumo.MessageTip.AddMessageInfo2Tag(CHOOSE_SOMEBODY);
    // The next shop is chosen by now: a double tap must not name its keeper too.
    if (isWaiting(lumo.ConfigProto.PRO_REQ_STAFFSETPOSITION)) return;
    lumo.DotUtils.sendTPPromoteDot(RoleDot.D_BTN_PROMOTE);
    lumo.StaffData.StaffSetPositionReq(clerk, shop, StaffPost.KEEPER);
    // After the request, so that the server counts the new keeper.
    lumo.MainTaskModule.CurrCheckKeyType('shopManagerLevel');
  }
}
