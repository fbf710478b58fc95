/*
 * Lists the arena's levels and opens the one that is tapped. The panel asks for the levels through
 * ClanMudule, and fills its list from ClanArenaData when the refresh notice comes. Each row
 * combines the level from the server with the fixed figures that the ClanBattleType table holds
 * for its type.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanArenaLevel } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { levelName } from './levelName.ts';

const TEXT = { posts: 322406, defenders: 322407, reward: 322408 };
/**
 * Types count from 1, so type 3 takes the third colour; a type past the fourth falls back to the
 * first.
 */
const REWARD_COLOURS = [0x4a689b, 0x3d7559, 0x8f4c99, 0xce6c6c];

/** The arena's hall: a banner for each level. */
export class ClanArenaLevelList extends BasePanel {
  declare levels: ListBox<ClanArenaLevel>;

  constructor() {
    super();
    this.initApp('clan/ClanArena/ClanAreanLevelList');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanArenaData, ClanCommand } = lumo;
    this.levels.rowClass = ClanArenaLevelListItem;
    this.levels.onItemTap((level) => {
      // The chosen type is stored before the notice goes out, so whatever opens on the notice
      // already finds it in ClanArenaData.
      ClanArenaData.currClanLevel = level.type;
      notify(ClanCommand.ClanArenaMaching, level);
    });
    this.hear(ClanCommand.refresh_ClanAreanLevelList, () => (this.levels.items = ClanArenaData.ClanArenaInfo));
    this.onrefresh();
  }

  override onrefresh(): void {
    lumo.ClanMudule.GReqClanArenaView();
  }
}

export class ClanArenaLevelListItem extends ListItemRenderer<ClanArenaLevel> {
  declare imgBanner: Image;
  declare lblName: Label;
  declare lblPosts: Label;
  declare lblDefenders: Label;
  declare lblReward: Label;
  declare tagHolding: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanArena/ClanAreanLevelListItem');
  }

  protected override dataChanged(): void {
    const row = this.data && Config.ClanBattleType[this.data.type];
    // Without data, or for a type that the table does not know, the row keeps what it last showed.
    if (!this.data || !row) return;
    const { type, position, occupy_num } = this.data;
    const strengths = [row.NpcScoreMin, row.NpcScoreMax];
    this.imgBanner.source = `ClanArenaList_BG${type}_png_png`;
    this.lblName.text = levelName(type);
    this.lblPosts.text = `${text(TEXT.posts)}${occupy_num}/${row.PostNum}`;
    this.lblDefenders.text = text(TEXT.defenders) + strengths.map(figure).join('-');
    this.lblReward.text = text(TEXT.reward, row.UnitScore, row.SilverPerUnitScore);
    this.lblReward.textColor = REWARD_COLOURS[type - 1] ?? REWARD_COLOURS[0];
    // A position above 0 means that the player holds a post on this level; 0 means none.
    this.tagHolding.visible = position > 0;
  }
}
