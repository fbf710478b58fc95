import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { leftThisWeek, type MallGoods } from './MallData.ts';

/** Drawings are sold only at the workbench that needs them. */
const isDrawing = ({ tool_id }: MallGoods): boolean => tool_id % 100 === 0;

function isInLimitShop({ tool_id }: MallGoods): boolean {
  const line = lumo.MallData.checkJoinLimitShop(tool_id);
  return line && line.limit_buy_number > 0;
}

/** What is scarce comes first, what is used up last. */
function rank(goods: MallGoods): number {
  if (!goods.tool_buyMax) return 1;
  return leftThisWeek(goods) > 0 ? 0 : 2;
}

/** The mall's shelves. */
export class ItemList extends BasePanel<number | undefined> {
  declare goods: ListBox<MallGoods>;
  /** The item that the player came for. */
  readonly m_toolId?: number;
  /** It has been brought into view. */
  private isOffered = false;

  constructor(toolId?: number) {
    super(toolId);
    this.m_toolId = toolId;
    this.initApp('mall/ItemListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.MallCommand.MALL_GOODS_REFRESH, this.onrefresh);
    if (!lumo.MallData.itemList) lumo.MallData.boughtWeekLimitTimes();
    this.onrefresh();
  }

  override onrefresh(): void {
    const shown = lumo.MallData.getItemList()
      .filter((goods) => !isDrawing(goods) && !isInLimitShop(goods))
      .sort((a, b) => rank(a) - rank(b));
    this.goods.items = shown;
    const wanted = shown.findIndex(({ tool_id }) => tool_id === this.m_toolId);
    if (wanted < 0 || this.isOffered) return;
    this.isOffered = true;
    this.later(() => this.goods.scrollToItem(wanted));
  }
}
