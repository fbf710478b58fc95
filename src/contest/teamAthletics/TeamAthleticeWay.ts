import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanGveProgress } from '../../net/messages.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { TeamAthleticeItem } from './TeamAthleticeItem.ts';

/** The list of stages. */
export class TeamAthleticeWay extends CComponent {
  declare list: ListBox<ClanGveProgress>;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'Athletice/TeamAthleticeWayItemSkin');
    this.list.rowClass = TeamAthleticeItem;
    this.list.onItemTap(({ stage }) => notify(lumo.ClanCommand.TeamAthleticsChallengeView, stage));
  }

  showStages(told: readonly ClanGveProgress[]): void {
    const wins = new Map(told.map(({ stage, progress }) => [stage, progress]));
    this.list.items = Object.values(Config.ClanGveMission).map(({ Level }) => ({
      stage: Level,
      progress: wins.get(Level) ?? 0,
    }));
  }
}
