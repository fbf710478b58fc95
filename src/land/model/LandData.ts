import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { query } from '../../net/request.ts';

const OWN_LANDS = 1106009;

export class LandData {
  /** Asks for the player's lands anew. */
  static refreshLists() {
    return query(OWN_LANDS, {}, (answer) => {
      lumo.GameData.create(answer, OWN_LANDS);
      notify(lumo.BuildingCommand.LandView_REFRESH);
    });
  }
}
