import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { PurchaseRank } from '../../net/messages.ts';
import { cupOf, PlacedRow } from './PlacedRow.ts';
import { showClan } from './wording.ts';

const NAME = 330301;

export type ClanPowerRow = ReturnType<typeof clanPowerRow>;

export const clanPowerRow = ({ clan_id, rank, clan_icon, clan_name, clan_level, stock_per_mille }: PurchaseRank) => ({
  clanId: clan_id,
  rank,
  rankBg: cupOf(rank),
  icon: lumo.IconHelper.getClanIcon(clan_icon),
  name: text(NAME, clan_name ?? '', clan_level),
  power: `${lumo.Utils.toFixedNumber(stock_per_mille / 10)}%`,
});

/** A clan and its share of a centre. */
export class PurchaseClanPowerItem extends PlacedRow<ClanPowerRow> {
  declare imgEmblem: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Purchase', 'PurchaseClanPowerItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.imgEmblem, () => this.data && showClan(this.data.clanId));
  }

  protected override dataChanged(): void {
    if (this.data) this.showRank(this.data.rank, this.data.rankBg);
  }
}
