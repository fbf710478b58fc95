/*
 * Shows one contest as a banner, with its title, state, counts, notices and the time left, and
 * opens it on a tap. What stays the same about a contest comes from its entry in ENTRIES, and what
 * changes comes from the entry's standing(), which is asked again whenever the row gets data. That
 * answer also decides isEnable, which the tap handler reads later.
 */
import { note, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ENTRIES } from './entries.ts';

const [CLOSED, ENDS_IN] = [320481, 322503];
const TIP_STATE = 6;

/** The banner of one contest. */
export class ClanActivityItem extends ListItemRenderer<{ id: number }> {
  declare grpBanner: Group;
  declare imgBanner: Image;
  declare imgVeil: Image;
  declare imgDot: Image;
  declare btnTip: Image;
  declare tagHolding: Group;
  declare lblTitle: Label;
  declare lblState: Label;
  declare lblInfo: Rich;
  declare lblCount: Rich;
  declare grpTime: Group;
  declare lblTime: Label;
  declare grpNotice: Group;
  declare lblPrompt: Label;
  declare lblOpens: Label;

  isEnable = true;
  diffTime = 0;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanActivityItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.grpBanner, this.open);
    this.tap(this.btnTip, this.showTip, { spring: true });
  }

  /**
   * Ids count from 1 and the entries from 0, so id 1 is ENTRIES[0]; the order of that table must
   * follow the ids.
   */
  private get entry() {
    return ENTRIES[this.data!.id - 1];
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { title, state, tip, standing } = this.entry;
    const { info, count, closed, refuses, endsAt, isHolding, hasDot } = standing();
    // Refusing a tap and looking closed are separate: refuses stops the opening, while closed
    // brings the veil and its words. A contest can have one without the other.
    this.isEnable = !refuses;
    this.imgBanner.source = `ClanAtivity${this.data.id}_png`;
    this.lblTitle.text = text(title);
    show(this.lblState, state ? text(state) : '');
    show(this.lblInfo, info);
    show(this.lblCount, count);
    show(this.lblPrompt, closed?.prompt);
    show(this.lblOpens, closed?.opens);
    this.imgVeil.visible = Boolean(closed);
    this.grpNotice.visible = Boolean(closed?.opens);
    this.btnTip.visible = Boolean(tip);
    this.tagHolding.visible = Boolean(isHolding);
    this.imgDot.visible = Boolean(hasDot);
    // Hidden first, so a contest without an end shows no time; countDown brings it back if any is
    // left.
    this.grpTime.visible = false;
    if (endsAt) this.countDown(endsAt);
  }

  private countDown(endsAt: number): void {
    const tick = (): void => {
      this.diffTime = Math.max(0, Math.floor(endsAt - lumo.Utils.getServerTime()));
      this.grpTime.visible = this.diffTime > 0;
      this.lblTime.text = text(ENDS_IN) + lumo.Utils.diffTimeFormat('hh:mm:ss', this.diffTime);
      if (!this.diffTime) stop();
    };
    // The timer is made before the first tick, since a tick that finds no time left calls stop,
    // which cannot be used before this line has run. The tick below then fills the label at once
    // instead of a second later.
    const stop = this.every(1000, tick);
    tick();
  }

  private open(): void {
    const { opens } = this.entry;
    // The refusal is checked first, so a closed contest gives its message even if it has nothing
    // to open.
    if (!this.isEnable) return lumo.MessageTip.AddMessageInfo2Tag(CLOSED);
    if (!opens) return;
    // Set before the notification, so that whoever answers it can already read which contest was
    // chosen.
    lumo.ClanData.curr_activity = lumo.ClanCommand[opens];
    notify(note<number>(lumo.ClanCommand[opens]), 0);
  }

  private showTip(): void {
    const bubble = lumo.PurchaseTipsView.instance;
    bubble.resetState(TIP_STATE);
    bubble.showTips(`<size=26><color=#6A5A4D>${text(this.entry.tip!)}</color></size>`, this.btnTip);
  }
}

/**
 * An absent or empty line hides the label and also clears it, so no words of an earlier contest
 * stay behind in a row.
 */
function show(label: Label | Rich, line = ''): void {
  label.visible = Boolean(line);
  label.text = line;
}
