/*
 * Shows how much cash the clan has and lists the entries of its log. Opening and refreshing share
 * onrefresh, which takes the balance from ClanInfo but asks for the log anew. Each entry then goes
 * to a ClanCashLogItem, which builds its sentence from the event type and a comma-separated string
 * of values.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { ClanCashEvent } from '../../core/shared/clanTypes.ts';
import { figure, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanCashEntry } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';

const TEXT = { solvent: 320732, broke: 320733, beforeLines: 320710, beforeSkills: 304100 };

/** What went into the clan's cash, and out of it. */
export class ClanCashLogView extends BasePanel {
  declare lblCash: Label;
  declare btnTips: Image;
  declare grpTips: Group;
  declare lblTips: Label;
  declare btnDonate: ComButton;
  declare log: ListBox<ClanCashEntry>;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanCashLogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnDonate, () => notify(lumo.ClanCommand.ClanGoldDonationView));
    // Listens on the whole view, so that a tap anywhere else closes the tips, while a tap on the
    // button opens or closes them.
    this.listen(
      this,
      TouchEvent.TAP,
      ({ target }) => (this.grpTips.visible = target === this.btnTips && !this.grpTips.visible),
    );
    this.onrefresh();
  }

  override onrefresh(): void {
    const { CashStorage } = lumo.ClanInfo;
    this.lblCash.text = figure(CashStorage);
    // A balance of exactly 0 already counts as broke, here and in the tips.
    this.lblCash.textColor = CashStorage > 0 ? 0x209d0f : 0xfe0000;
    this.lblTips.text = text(CashStorage > 0 ? TEXT.solvent : TEXT.broke);
    lumo.ClanMudule.GReqClanConsumeLog().for(this, { shows: ({ list }) => (this.log.items = list) });
  }
}

export class ClanCashLogItem extends ListItemRenderer<ClanCashEntry> {
  declare lblLine: Rich;
  declare lblDate: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanCashLogItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, param, time } = this.data;
    const values = (param ?? '').split(',');
    // The second value is the number of a skill and is swapped for its name: 3 becomes text
    // 304103. This relies on the amount coming later in the list.
    if (type === ClanCashEvent.Skill) values[1] = text(TEXT.beforeSkills + Number(values[1]));
    // The last value is the amount. From "Ann,3,5000" the 5000 is taken off, formatted and put
    // back, so the order of the values stays the same. Without any param the amount is 0.
    values.push(figure(Number(values.pop())));
    this.lblLine.text = rich(TEXT.beforeLines + type, ...values);
    this.lblDate.text = lumo.Utils.dateFormat('yyyy-MM-dd', time);
  }
}
