import { ActivityDot } from '../../../core/ActivityDot.ts';
import { rich } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { LimitLine } from './MallData.ts';

const OPEN_TIME = 744301;

/** The limited shop: the mall's first tab while it runs, or a popup of its own. */
export class MallLimitTimePanel extends BasePanel {
  declare lblTime: Rich;
  declare goods: ListBox<LimitLine>;

  constructor(data?: unknown, place: 'tab' | 'alone' = 'tab') {
    super(data);
    this.initApp(place === 'alone' ? 'mall/MallLimitTimePopupSkin' : 'mall/MallLimitTimePanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityData, ActivityTyps, DotUtils, MallCommand } = lumo;
    DotUtils.sendActivityDot(ActivityDot.LimitBuyShop, 2);
    this.hear(MallCommand.MALL_GOODS_REFRESH, this.onrefresh);
    ActivityData.getActivityDetailedInfo([ActivityTyps.LimitBuyShop]);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { MallData, Utils } = lumo;
    const { start_time, end_time } = MallData.limitTimeData ?? {};
    const isKnown = start_time && end_time;
    this.lblTime.text = isKnown ? rich(OPEN_TIME, ...Utils.dateSpan('MM.dd hh:mm', start_time, end_time)) : null;
    this.goods.items = MallData.getLimitItemList();
  }
}
