import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { UIPage } from '../../ui/controls/UIPage.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { jobs } from '../model/formulas.ts';
import { SUPERVISORS_DOT, SUPERVISORS_TAB } from '../ShopCommand.ts';
import { followStatus, neglectedJob, openShop } from './posts.ts';
import { JOBS_A_PAGE, type ShopPosts, ShopUpgradeJobPanel } from './ShopUpgradeJobPanel.ts';

const pageOf = (job: number): number => Math.floor((job - jobs.firstSupervisor) / JOBS_A_PAGE);

/** All supervisors' posts of the open shop, ten to a page. */
export class ShopUpgradePanel extends BasePanel {
  declare imgDepartment: Image;
  declare lblTip: Label;
  declare pages: UIPage;
  declare btnLeft: Image;
  declare btnRight: Image;
  declare lblPage: Label;

  constructor() {
    super();
    this.initApp('department/departmentUpgradeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    lumo.UpManager.hideTagTips(SUPERVISORS_DOT, SUPERVISORS_TAB);
    this.currentState = 'Shop';
    this.btnLeft.visible = this.btnRight.visible = false;
    this.lblTip.text = text('shopWork.postsTip');
    this.pages.pageRender = ShopUpgradeJobPanel;
    this.pages.addChangeListener(this.showPageNumber, this);
    this.hear(lumo.ShopCommand.refresh_shop_upgrade_panel, this.onrefresh);
    followStatus(this);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { ShopData } = lumo;
    const shop = openShop();
    if (!shop) return;
    const posts: ShopPosts = {
      shop,
      charge_data_list: ShopData.GetChargeDataList(shop.building_id),
      max_charge_id: ShopData.getLastChargeId(shop),
    };
    const last = pageOf(shop.level + 1);
    const shown = this.pages.nowPage < 0 ? last : Math.min(this.pages.nowPage, last);
    const neglected = neglectedJob(shop);
    this.imgDepartment.source = lumo.IconHelper.getBuildingIcon(shop.building_type);
    this.pages.setDataPrivider(posts, neglected ? pageOf(neglected) : shown, last + 1);
    this.showPageNumber();
    this.showGuideWithType(lumo.GuideUI.ShopUpgradePanel);
  }

  override getGuideNode(): DisplayObject | null {
    const page = this.pages.currentPageView as ShopUpgradeJobPanel | null;
    return page?.appointCell ?? lumo.UpManager.getTabViewWithIndex(0);
  }

  private showPageNumber(): void {
    const { nowPage, pageNum } = this.pages;
    this.lblPage.text = pageNum > 1 ? text('shopWork.soManyOf', nowPage + 1, pageNum) : '';
  }
}
