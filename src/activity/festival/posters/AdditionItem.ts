/*
 * Draws one row of the income list and leads to the place that earns it. The record's type picks
 * an entry of a table, which holds the picture, both texts and the command to send. dataChanged
 * shows the entry and a tap looks it up again, so the row keeps no state of its own.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { GResActivity } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';

interface Look {
  picture: string;
  tip: number;
  button: number;
  go: () => void;
}

/**
 * A type without an entry here leaves the row as it was and makes its taps do nothing.
 */
const LOOKS: Record<number, Look | undefined> = {
  [ActivityTyps.StockAddition]: {
    picture: 'FActivity_StockBg_png',
    tip: 713005,
    button: 713006,
    go: () => notify(lumo.StockCommand.StockListAll),
  },
  [ActivityTyps.TradeAddition]: {
    picture: 'FActivity_TradeBg_png',
    tip: 713003,
    button: 713004,
    go: () => notify(lumo.TradeCommand.TRADE_MAP),
  },
  [ActivityTyps.ClanAreanAddition]: {
    picture: 'FActivity_ClanAreanBg_png',
    tip: 713007,
    button: 713008,
    go: () => notify(lumo.ClanCommand.ClanArenaView),
  },
};

/** One kind of income that is multiplied, and the way to it. */
export class AdditionItem extends ListItemRenderer<GResActivity> {
  declare imgBg: Image;
  declare lblTip: Rich;
  declare btnGo: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'LanternAndLover/AdditionItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnGo, this.go);
    // The picture answers too, so a tap beside the button leads the same way.
    this.tap(this.imgBg, this.go);
  }

  private go(): void {
    LOOKS[this.data!.type]?.go();
  }

  protected override dataChanged(): void {
    const look = this.data && LOOKS[this.data.type];
    if (!look) return;
    this.imgBg.source = look.picture;
    // The configured factor is in thousandths: 1500 is written as 1.5. The three kinds of income
    // share this one setting.
    this.lblTip.text = rich(look.tip, Number(Config.System.Trade_Stock_ClanBattle_Income_Times?.Value) / 1000);
    this.btnGo.text = text(look.button);
    this.btnGo.setFontSize(27);
  }
}
