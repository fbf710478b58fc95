import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';

export interface MoneyKind {
  money: number;
  /** Where its family of texts begins. */
  texts: number;
  /** How many lines tell how it is gained. */
  ways: number;
  /** The colour that it lies on. */
  ground: number;
  /** Where the link of a line leads, by the line's text. */
  links?: Record<number, () => void>;
}

/** Two ways stand side by side. */
const WAY_WIDTH = 300;

/** The places of the texts in a family. */
const TEXT = { holding: 101, usage: 201, waysCaption: 301, firstWay: 401 };

export class RoleMoneyInfoItem extends ListItemRenderer<MoneyKind> {
  declare imgMoney: Image;
  declare lblHolding: Label;
  declare lblAmount: Label;
  declare lblUsage: Label;
  declare lblWays: Label;
  declare grpWays: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'MoneyInfoItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.hear(lumo.MenuCommand.UPDATEINFO, this.showAmount);
  }

  private showAmount(): void {
    if (this.data) this.lblAmount.text = lumo.Utils.ConvertNumberCommon(lumo.MoneyManager.getMoney(this.data.money));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { money, texts, ways, links } = this.data;
    this.imgMoney.source = lumo.Utils.getCoinIconSrc(money);
    this.lblHolding.text = text(texts + TEXT.holding);
    this.showAmount();
    this.lblUsage.text = text(texts + TEXT.usage);
    this.lblWays.text = text(texts + TEXT.waysCaption);
    this.grpWays.removeChildren();
    for (let way = 0; way < ways; way++) {
      const key = texts + TEXT.firstWay + way;
      const line = this.grpWays.addChild(new Rich());
      line.width = WAY_WIDTH;
      line.text = `·  ${rich(key)}`;
      const follow = links?.[key];
      if (follow) this.listen(line, RichTextEvent.Link, follow);
    }
  }
}
