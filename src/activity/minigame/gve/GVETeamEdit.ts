/*
 * Lets the leader reorder the team and save the result. The rows move members within GVEData's
 * list and ask for a redraw; the server hears of it when the save button is tapped.
 */
import { text } from '../../../core/words.ts';
import { CrossWarTeamEdit } from '../../../crosswar/team/home/CrossWarTeamEdit.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { GVEData } from './GVEData.ts';
import { GVETeamEditItem } from './GVETeamEditItem.ts';

const SAVE = 723633;

/** The order in which the five fight. It moves the model's own list, until the next record of the team. */
export class GVETeamEdit extends CrossWarTeamEdit {
  override initView(): void {
    this.list_team.rowClass = GVETeamEditItem;
    this.btn_save.text = text(SAVE);
    this.tap(this.btn_save, this.clickSave);
  }

  /**
   * Left empty because the list is GVEData's own and needs no preparation.
   */
  override initTeam(): void {}

  override getList(): readonly object[] {
    // Hands out the list itself, not a copy: the rows reorder this same array, and clickSave takes
    // its rids from GVEData.
    return GVEData.TeamMebmerList;
  }

  override clickSave(): void {
    lumo.GVEModule.GReqGveEditTeam(GVEData.getRids());
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'GVETeamEdit');
  }

  override regNotification(): string[] {
    return [lumo.GVECommand.refresh_GVETeamEdit];
  }
}
