import { notify, text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { GResCrossWarTeams } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarTeamListItem } from './CrossWarTeamListItem.ts';

const FOUND_A_TEAM = 723624;

/** The teams that one can ask to join. They are fetched once for each opening. */
export class CrossWarTeamList extends BasePanel {
  declare CreateTeam: ComButton;
  declare ListView: List;
  declare lblEmpty: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarTeamListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.CreateTeam.text = text(FOUND_A_TEAM);
    this.tap(this.CreateTeam, () => {
      if (lumo.CrossWarData.isCanJoinTeam()) notify(lumo.CrossWarCommand.CROSSWAR_CREATE_TEAM);
    });
    this.ListView.rowClass = CrossWarTeamListItem;
    lumo.CrossWarModule.GReqCrossWarTeams().for(this, { shows: (answer) => this.initListData(answer) });
  }

  private initListData({ teams }: GResCrossWarTeams): void {
    this.ListView.dataSource = new Collection(teams);
    this.lblEmpty.visible = teams.length === 0;
  }
}
