/*
 * Shows the player's past arena fights as a list, with a story, a time and a replay for each. The
 * panel asks ClanArenalRecordModel for the records and reads them from there when the refresh
 * notice comes. A row works out from the rid and the win_tag which side the player was on and who
 * won, and chooses plate, picture and wording by that.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResRoleClanArenaRecord } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { outcomePlate } from '../../ui/skins/look.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { ClanArenalRecordModel } from './ClanArenalRecordModel.ts';

const TEXT = { levelNames: 322401, took: 322451, failed: 322452, held: 322453, lost: 322454 };

/** The player's attacks and defences in the arena. */
export class ClanArenalRecord extends BasePanel {
  declare records: ListBox<GResRoleClanArenaRecord>;

  constructor() {
    super();
    this.initApp('clan/ClanArena/ClanArenalRecordSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.records.rowClass = ClanArenalRecordItem;
    this.hear(lumo.ClanCommand.refresh_ClanArenalRecord, () => {
      this.records.items = ClanArenalRecordModel.ArenalRecordList;
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    ClanArenalRecordModel.GReqClanArenaRecordList();
  }
}

export class ClanArenalRecordItem extends ListItemRenderer<GResRoleClanArenaRecord> {
  declare imgPlate: Image;
  declare imgKind: Image;
  declare lblStory: Rich;
  declare lblTime: Label;
  declare btnReplay: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanArena/ClanArenalRecordItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnReplay, this.replay);
    // The rid is the attacker's. The stories of defences are the ones that name a player, so the
    // link opens the card of the rival who attacked.
    this.listen(
      this.lblStory,
      RichTextEvent.Link,
      () => this.data && notify(lumo.RoleCommand.ROLE_CARDINFO, this.data.rid),
    );
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rid, nick, type, win_tag, time } = this.data;
    // The type is added to the base, so type 2 reads text 322403. These texts are a set apart from
    // those of levelName.
    const level = text(TEXT.levelNames + type);
    const hasAttacked = rid === lumo.RoleData.RoleID;
    // The win_tag speaks for the attacker, so the player has won when both values agree: an attack
    // with win_tag 1, or a defence with win_tag 0. A defence with win_tag 1 is a lost post.
    const hasWon = hasAttacked === Boolean(win_tag);
    this.imgPlate.source = outcomePlate(hasWon);
    this.imgKind.source = `${hasWon ? '' : 'gray_'}FClanArena_${hasAttacked ? 'Attack' : 'Defence'}_png`;
    this.lblStory.text = hasAttacked
      ? rich(win_tag ? TEXT.took : TEXT.failed, level)
      : rich(win_tag ? TEXT.lost : TEXT.held, 'Player', nick ?? '', level);
    this.lblTime.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm', time);
  }

  private replay(): void {
    const window = lumo.UpManager.CurrentPanel;
    if (!this.data || !window) return;
    // The answer is awaited for the open window, not for this row, and without a window nothing is
    // asked.
    ClanArenalRecordModel.GReqViewRoleClanArenaRecord(this.data.record_id).for(window, ({ battle }) =>
      notify(lumo.ClanCommand.AthleticeVsView, { battle }),
    );
  }
}
