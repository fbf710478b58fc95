import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { DifferentTreatment } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { centreName, percentOf, showClan } from './wording.ts';

const [OF_ANOTHER, OF_OURS] = [350144, 350145];
const LINK = { role: 'IndustryNews0', centre: 'IndustryNews1', clan: 'IndustryNews2' };

export interface NewsRow extends DifferentTreatment {
  /** It was the player's clan. */
  isMine: boolean;
}

/** Who switched on different treatment, and where. */
export class PurchaseIndustryNewsItem extends ListItemRenderer<NewsRow> {
  declare lblNews: Rich;
  declare lblTime: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Purchase', 'PurchaseIndustryNewsItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.lblNews, RichTextEvent.Link, (event: RichTextEvent) => this.follow(event.text));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { isMine, clan_name, name, center_id, time } = this.data;
    const named = [LINK.clan, clan_name ?? '', LINK.role, name ?? '', LINK.centre, centreName(center_id)];
    const change = percentOf(isMine ? 'Difference_Power_Price_Decrease' : 'Difference_Power_Price_Increase');
    this.lblNews.text = rich(isMine ? OF_OURS : OF_ANOTHER, ...named, change);
    this.lblTime.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm:ss', time);
  }

  private follow(link: string): void {
    if (!this.data) return;
    const { rid, center_id, clan_id } = this.data;
    if (link === LINK.role && rid) notify(lumo.RoleCommand.ROLE_CARDINFO, rid);
    if (link === LINK.centre) notify(lumo.PurchaseCommand.PurchaseShopView, center_id);
    if (link === LINK.clan) showClan(clan_id);
  }
}
