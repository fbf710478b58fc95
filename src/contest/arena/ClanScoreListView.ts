/*
 * Ranks the clans of a level by score, as a podium and a list. The panel asks for the scores on
 * opening and again every minute, sorts what ClanArenaData then holds, and gives each clan its
 * rank. List and podium are filled from the same sorted rows, and a tap on either opens the clan's
 * panel.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanArenaScore } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Podium } from '../../ui/pieces/Podium.tsx';
import type { RankBadge } from '../../ui/pieces/RankBadge.tsx';

const SCORE = 322602;
/** Posts earn once a minute. */
const ASKS_EVERY = 60_000;

/**
 * The rank is not part of the server's score; it is added here after sorting.
 */
type Placed = ClanArenaScore & { rank: number };

/** The clans' scores on the level that was opened last. */
export class ClanScoreListView extends BasePanel {
  declare podium: Podium;
  declare clans: ListBox<Placed>;

  constructor() {
    super();
    this.initApp('clan/ClanArena/ClanScoreListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.clans.rowClass = ClanScoreListItem;
    const open = ({ clan_id, max_member }: Placed) => {
      const wanted = { clanId: clan_id, max_member };
      notify(lumo.ClanCommand.RoleClanInfoPanel, wanted);
    };
    this.clans.onItemTap(open);
    // The podium gives only a place number, so its places must follow the order of the list: index
    // 0 is the clan with rank 1.
    this.podium.onPlaceTap((index) => open(this.clans.items[index]));
    this.every(ASKS_EVERY, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.ClanMudule.GReqClanArenaRank().for(this, {
      shows: () => {
        // Sorts a copy, so the shared list keeps its order; a missing list counts as empty. Clans
        // with equal scores stay in the order they came in and still get different ranks, such as
        // 3 and 4.
        const best = [...(lumo.ClanArenaData.clanScoreList ?? [])].sort((a, b) => b.score - a.score);
        this.clans.items = best.map((clan, n) => ({ ...clan, rank: n + 1 }));
        this.podium.honour(this.clans, ({ clan_head, clan_name, score }) => ({
          picture: lumo.IconHelper.getClanIcon(clan_head),
          name: clan_name,
          score: String(score),
        }));
      },
    });
  }
}

export class ClanScoreListItem extends ListItemRenderer<Placed> {
  declare badge: RankBadge;
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblScore: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanArena/ClanScoreListItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, clan_name, level, clan_head, score } = this.data;
    this.badge.rank = rank;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan_head);
    this.lblName.text = known`${clan_name}  Lv ${level}`;
    this.lblScore.text = text(SCORE) + score;
  }
}
