import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarRecord } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { outcomePlate } from '../../../ui/skins/look.ts';

const TEXT = { watch: 714954, raceWon: 714952, raceLost: 714953, boutWon: 714956, boutLost: 714957 };
const DUELS_TO_WIN = 3;

/** One battle of the team. A row for other records replaces `dataChanged` and `clickFind`. */
export class CrossWarRecordItem<Entry = WarRecord> extends ListItemRenderer<Entry> {
  declare btn_find: ComButton;
  declare label_des: Rich;
  declare label_time: Label;
  declare img_outcome: Image;
  declare plate: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarRecordItemSkin');
  }

  private get record(): WarRecord | null {
    return this.data as WarRecord | null;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btn_find.text = text(TEXT.watch);
    this.tap(this.btn_find, this.clickFind);
  }

  clickFind(): void {
    const { type, recordId } = this.record!;
    lumo.CrossWarModule.reqCSWTeamMemberBattleDetail(type, recordId);
  }

  protected override dataChanged(): void {
    if (!this.record) return;
    const { type, point, round, battle_time } = this.record;
    const [server_name, accepter_name] = [this.record.server_name ?? '', this.record.accepter_name ?? ''];
    const [stage, isWon] = [lumo.CrossWarData.getNameByType(type), point >= DUELS_TO_WIN];
    const line = lumo.CrossWarData.isWeedOutFromStage(type)
      ? rich(isWon ? TEXT.boutWon : TEXT.boutLost, stage, accepter_name, round)
      : rich(isWon ? TEXT.raceWon : TEXT.raceLost, stage, server_name, accepter_name, point);
    this.showBattle(line, battle_time, isWon);
  }

  /** `line` is mark-up. */
  protected showBattle(line: string, time: number, isWon: boolean): void {
    this.label_des.text = line;
    this.label_time.text = lumo.Utils.shortDate('MM-dd hh:mm:ss', time);
    this.plate.source = outcomePlate(isWon);
    this.img_outcome.source = isWon ? 'FCrossWar_Won_png' : 'FCrossWar_Lost_png';
  }
}
