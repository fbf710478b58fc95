/*
 * Turns one combat record into a row of the battle list: a sentence with the outcome, the time of
 * the battle and the caption of the button. clickFind asks for the same battle again, naming it by
 * its time alone.
 */
import { rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { CombatRecord } from '../../../net/messages.ts';
import { CrossWarRecordItem } from '../../team/records/CrossWarRecordItem.ts';
import { PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';

const TEXT = { won: 717702, lost: 717703, replay: 717704 };

export class PCWAthleticRecordItem extends CrossWarRecordItem<CombatRecord> {
  override clickFind(): void {
    if (this.data) PCWModel.GReqIndividualCombatRecall(this.data.time);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { time, step_type, server_name, def_nick, atk_point, def_point } = this.data;
    // Equal points count as lost: 3 against 3 gives false.
    const isWon = atk_point > def_point;
    const facts = [PCWData.getNameByStepType(step_type), server_name ?? '', def_nick ?? '', atk_point, def_point];
    // The won text takes six values, with atk_point once more at the end; the lost text takes only
    // the five facts.
    this.showBattle(isWon ? rich(TEXT.won, ...facts, atk_point) : rich(TEXT.lost, ...facts), time, isWon);
    this.label_time.text = lumo.Utils.dateFormat('yyyy.MM.dd hh:mm:ss', time);
    this.btn_find.text = text(TEXT.replay);
  }
}
