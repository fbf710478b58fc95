import { Config } from '../../../core/tables/Config.ts';
import { markup, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ActivityRushBuy } from '../../reward/offers/rushBuy/ActivityRushBuy.ts';

const TEXT = { left: 732071, own: 732073, yuan: 732074 };
const WAITING = 1;

/** The rush buy as a page of the new server's hub, with all of its packs. */
export class NSActivityRushBuy extends ActivityRushBuy {
  declare lbl_price: Rich;
  declare lbl_text: Rich;
  readonly bgVisible = false;

  constructor() {
    super('activity/NewServerActivity/NSActivityRushBuySkin');
  }

  protected override get levels(): number[] {
    return lumo.RushBuyData.RushBuyList.map(({ level }) => level);
  }

  /** The first that waits to be claimed, or else the first that the player can have more of. */
  protected override firstLevel(): number {
    const { RushBuyList: all } = lumo.RushBuyData;
    const own = (level: number): number => Config.BuyLimitGift[level]?.SelfBuyLimit ?? 0;
    const first =
      all.find(({ state }) => state === WAITING) ??
      all.find(({ level, personal_buy_number }) => personal_buy_number < own(level)) ??
      all.at(0);
    return first?.level ?? 0;
  }

  protected override showPrice(yuan: number | undefined): void {
    this.lbl_price.text = yuan === undefined ? '' : `<color=#f7e08e>${yuan}${text(TEXT.yuan)}</color>`;
  }

  protected override showRest(own: number, ownLimit: number, world: number): void {
    const colour = this.selfLimit ? '#E43571' : '#B06000';
    const inColour = (count: number) => markup(`<color=${colour}>${count}</color>`);
    const left = rich(TEXT.left, markup(`<color=#B06000>${world}</color>`));
    this.lbl_text.text = `${left} (${rich(TEXT.own, inColour(own), inColour(ownLimit))})`;
  }
}
