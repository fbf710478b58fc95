/*
 * Shows the open teams of one chapter and lets the player found another. The list is asked for
 * once, as the window is created; coming back redraws just the number of paid fights left. That
 * number's drawing is shared with the team window.
 */
import { UIColorType } from '../../../core/shared/uiStyles.ts';
import { text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import type { GResGveTeams } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { GVEData } from './GVEData.ts';
import { GVETeamListItem } from './GVETeamListItem.ts';

const CREATE = 723624;

/** Yellow while fights still pay, red after the last. */
export function showFightsLeft(label: Label): void {
  const left = GVEData.RewardReaminTime;
  label.text = String(left);
  // With 1 left the number is yellow, with 0 it is red.
  label.textColor = left > 0 ? UIColorType.CYellow : UIColorType.Red;
}

/** The teams that have chosen this chapter. */
export class GVETeamList extends BasePanel<number> {
  declare RestAward: Label;
  declare CreateTeam: ComButton;
  declare ListView: List;
  declare lblEmpty: Label;

  readonly Type: number;

  constructor(chapter: number) {
    super(chapter);
    this.Type = chapter;
    this.initApp('activity/GVE/GVETeamListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.onrefresh();
    this.CreateTeam.text = text(CREATE);
    this.ListView.rowClass = GVETeamListItem;
    this.tap(this.CreateTeam, () => {
      // An incomplete company sends nothing. Otherwise the window waits for the new team's record,
      // which GResGveMyTeam handles.
      if (lumo.CrossWarData.isCanJoinTeam()) lumo.GVEModule.GReqGveCreateTeam(this.Type);
    });
    const shows = ({ list }: GResGveTeams): void => {
      this.ListView.dataSource = new Collection(list);
      // Set with each answer, so the notice also goes away when there are teams.
      this.lblEmpty.visible = list.length === 0;
    };
    lumo.GVEModule.GReqGveTeams(this.Type).for(this, { shows });
  }

  override onrefresh(): void {
    showFightsLeft(this.RestAward);
  }
}
