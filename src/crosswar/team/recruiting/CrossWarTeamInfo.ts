import { known, text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { GResApplyTeamInfo } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarTeamInfoItem } from './CrossWarTeamInfoItem.ts';

const TEXT = { team: 714752, score: 714753 };

/** Any team's members, the leader first. */
export class CrossWarTeamInfo extends BasePanel<GResApplyTeamInfo> {
  declare label_team: Label;
  declare label_score: Label;
  declare list: List;

  constructor(team: GResApplyTeamInfo) {
    super(team);
    this.initApp('CrossWar/CrossWarTeamInfo');
  }

  override onCreate(): void {
    super.onCreate();
    this.list.rowClass = CrossWarTeamInfoItem;
    this.initView();
  }

  private initView(): void {
    const { team_name, server_name, score, captain_rid, members } = this.viewData;
    this.label_team.text = known`${text(TEXT.team)}${team_name}(${server_name})`;
    this.label_score.text = `${text(TEXT.score)}${score}`;
    this.list.dataSource = new Collection(members.map((member) => ({ ...member, captain_rid })));
  }
}
