/*
 * Shows a working copy of the team as rows that move up and down, and hands over to editTeam on
 * save. The rows swap entries in the shared teamEditList and send TEAM_EDIT_REFRESH, upon which
 * the panel rebuilds the list. initTeam must run before initData, which reads that copy.
 */
import { Collection } from '../../../engine/kit/Collection.ts';
import type { List } from '../../../engine/kit/List.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { CrossWarTeamEditItem } from './CrossWarTeamEditItem.ts';

/** The order in which the members fight. Moves count only once they are saved. Each step can be replaced. */
export class CrossWarTeamEdit extends BasePanel {
  declare list_team: List;
  declare btn_save: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('CrossWar/CrossWarTeamEditSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.initView();
    this.initTeam();
    this.initData();
  }

  initView(): void {
    this.list_team.rowClass = CrossWarTeamEditItem;
    this.tap(this.btn_save, this.clickSave);
  }

  initTeam(): void {
    // A new array, so moves leave the team's own order alone; the member objects inside are still
    // shared.
    lumo.CrossWarData.teamEditList = [...lumo.CrossWarData.getTeamList()];
  }

  getList(): readonly object[] {
    return lumo.CrossWarData.teamEditList;
  }

  initData(): void {
    // Writes each entry's present position into it. Rows move by this index, so it must be renewed
    // after every swap.
    this.list_team.dataSource = new Collection(this.getList().map((entry, index) => Object.assign(entry, { index })));
  }

  clickSave(): void {
    lumo.CrossWarModule.editTeam();
  }

  override onrefresh(): void {
    this.initData();
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'CrossWarTeamEditMediator');
  }

  override regNotification(): string[] {
    return [lumo.CrossWarCommand.TEAM_EDIT_REFRESH];
  }
}
