/*
 * Looks up a consortium by id, shows its card and president, and lets the player ask to join. The
 * lookup's answer does not come back to the caller: JOIN_REFRESH announces it, and onrefresh reads
 * it from ConsortiumModule.looked_up.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { ConsortiumCard } from './ConsortiumCard.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { levelRow } from './records.ts';

/** Another's consortium, found by its id, and the way in. */
export class ConsortiumJoinView extends ConsortiumCard {
  declare lblPresident: Label;
  declare btnJoin: ComButton;

  constructor(private consortium_id: number) {
    super();
    this.initApp('Consortium/ConsortiumJionSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnJoin, () => ConsortiumModule.GReqJoin(this.consortium_id));
    // Heard before the lookup is sent, so that its answer is not missed.
    this.hear(lumo.ConsortiumCommand.JOIN_REFRESH, this.onrefresh);
    ConsortiumModule.GReqConsortiumInfoByID(this.consortium_id);
  }

  override onrefresh(): void {
    const record = ConsortiumModule.looked_up;
    const row = record && levelRow(record.level);
    // Until a record with a known level is there, the card stays unfilled.
    if (!row) return;
    // From here on the join button asks for the consortium on display.
    this.consortium_id = record.consortium_id;
    this.showCard(record, row, record.member_count);
    this.lblPresident.text = record.nick;
  }
}
