import { Config } from '../../core/tables/Config.ts';
import { notify, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { LandmarkSummary } from '../../net/messages.ts';
import { query } from '../../net/request.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ClanLandmarkItem, type LandmarkEntry } from './ClanLandmarkItem.ts';
import { isOwnClan } from './terms.ts';

const TEXT = { about: 312252, heldBy: 312202, nobody: 312213, levelTooLow: 312003 };

/** All landmarks, and who holds them. */
export class ClanLandmarkPanel extends BasePanel {
  declare lblAbout: Rich;
  declare landmarks: ListBox<LandmarkEntry>;

  constructor() {
    super();
    this.initApp('clan/ClanLandmark/ClanLandmarkSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblAbout.text = rich(TEXT.about);
    this.landmarks.rowClass = ClanLandmarkItem;
    this.landmarks.items = entriesOf();
    this.landmarks.onItemTap(({ type, need_clan_level }) => {
      if (lumo.ClanInfo.ClanLevel < need_clan_level) lumo.MessageTip.AddMessageError2Tag(TEXT.levelTooLow);
      else notify(lumo.ClanCommand.ClanLandmarkMainView, type);
    });
    this.hear(lumo.ClanCommand.refresh_ClanLandmarkPanel, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    query(ConfigProto.GReqClanLandMarkUI, {}, ({ list }) => {
      const held = entriesOf(list).filter(({ clan_id }) => isOwnClan(clan_id));
      lumo.ClanInfo.LandMarkAdd = held.reduce((sum, { addtion }) => sum + addtion, 0);
    }).for(this, { shows: ({ list }) => (this.landmarks.items = entriesOf(list)) });
  }
}

const entriesOf = (told?: readonly LandmarkSummary[]): LandmarkEntry[] =>
  Object.values(Config.ClanLandmark).map(({ Type, NeedClanLevel, Addtion }) => {
    const {
      clan_id = 0,
      clan_name,
      member_num = 0,
      occeuped_time = 0,
    } = told?.find(({ landMark_id }) => landMark_id === Type) ?? {};
    return {
      type: Type,
      type_id: Type,
      isKnown: told !== undefined,
      need_clan_level: NeedClanLevel,
      addtion: Addtion,
      clan_id,
      member_num,
      occeuped_time,
      clan_name: text(TEXT.heldBy) + (clan_name || text(TEXT.nobody)),
    };
  });
