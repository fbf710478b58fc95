import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/** The way from a letter or a call to one level of the arena. */
export class ArenaLink {
  /** Levels count from 1. It leads through the hall, and waits there: what is known of the levels is old, or nothing. */
  static follow(number: number): void {
    const { ClanArenaData, ClanCommand, ClanMudule, UpManager } = lumo;
    notify(ClanCommand.ClanArenaView);
    const window = UpManager.CurrentPanel;
    if (!(window instanceof lumo.PopTabView) || window.viewStrs[0] !== 'ClanArenaLevelList') return;
    ClanMudule.GReqClanArenaView().for(window, () => {
      const level = ClanArenaData.ClanArenaInfo?.[number - 1];
      if (!level) return;
      ClanArenaData.currClanLevel = level.type;
      notify(ClanCommand.ClanArenaMaching, level);
    });
  }
}
