import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../lumo.ts';
import type { WarChartRow } from '../../../net/messages.ts';
import { rowOf } from '../CrossWarSchedule.ts';
import { ProgressState } from '../stages.ts';
import { StandingRow } from './StandingRow.ts';

const KNOCK_OUT_PLACES = 8;

/** A team in the chart of a race. */
export class CrossWarScoreRankItem extends StandingRow<WarChartRow> {
  /** Marks a team that goes through. */
  declare img_up: DisplayObject;
  declare img_item: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarScoreRankItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.img_item, () => lumo.CrossWarModule.GReqApplyTeamInfo(this.data!.tid));
  }

  protected override dataChanged(): void {
    const [row, war] = [this.data, lumo.CrossWarData];
    if (!row) return;
    this.showStanding(row, row.team_name, war.isOwnTeam(row.tid));
    this.img_up.visible =
      row.rank <= placesThrough() && lumo.Utils.getServerTimeMill() / 1000 >= war.getCurrentEndTime();
  }
}

/** How many go on when the running row ends. */
function placesThrough(): number {
  const { stage, stageIdx, titleState } = lumo.CrossWarData;
  if (stage === ProgressState.MatchRace) return KNOCK_OUT_PLACES;
  // In the break after the groups the chart on view is the next race's already.
  const endsGroups = stageIdx === rowOf.secondGroups && titleState === ProgressState.PointRace;
  return endsGroups ? Number(lumo.Config.AllServersSystem.First_Round_Advance_Team.Value) : 0;
}
