/*
 * Draws one title entry as a row of the title list and lets the player act on it. `dataChanged`
 * finds the entry's kind in `titleKinds` by its `TitleType` and takes icon, name and condition
 * from there. `remainTime` then decides the right-hand side: the time left for a held title, a
 * button for one that is not. A tap on that button hands the entry to the same kind's `earn`.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import type { TitleEntry } from './titleEntries.ts';
import { canActivate, titleKinds } from './titleKinds.ts';
import { TitleType } from './TitleType.ts';

const TEXT = { permanent: 118305, addition: 118503, get: 118508 };

export class RoleTitleListItem extends ListItemRenderer<TitleEntry> {
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblAddition: Rich;
  declare lblCondition: Rich;
  declare markHeld: Group;
  declare lblTime: Countdown;
  declare lblLook: Label;
  declare btnGet: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'RoleTitleListItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Bound once, so the entry is read at the moment of the tap; without an entry or a known kind
    // the tap does nothing.
    this.tap(this.btnGet, () => this.data && titleKinds[this.data.TitleType]?.earn(this.data));
    for (const link of [this.lblTime, this.lblLook])
      this.tap(link, () => notify(lumo.ActivityCommand.ConstellationRoleTitleView, undefined));
  }

  protected override dataChanged(): void {
    const entry = this.data;
    const kind = entry && titleKinds[entry.TitleType];
    if (!entry || !kind) return;
    const { Utils, NumberUtil } = lumo;
    // `Addition` is in thousandths: 15 goes in as 1.5 per cent.
    const percent = Utils.getColorStr(NumberUtil.ConvertNumberPrecent(entry.Addition / 10), '#E77F3B');
    this.imgIcon.source = kind.icon(entry.Index);
    this.lblName.text = kind.name(entry.Index);
    this.lblAddition.text = `(${percent}${text(TEXT.addition)})`;
    this.lblCondition.text = kind.condition(entry);

    const isHeld = entry.remainTime > 0;
    const isConstellation = entry.TitleType === TitleType.Constellation;
    this.markHeld.visible = this.lblTime.visible = isHeld;
    this.lblTime.touchEnabled = isConstellation;
    this.lblTime.format = Utils.formatTime;
    // A title held for good has no end to count to, so `until` is 0 and the permanent wording is
    // shown instead.
    this.lblTime.ended = entry.remainTime === lumo.AppConfig.TIME_FOREVER ? text(TEXT.permanent) : '';
    this.lblTime.until = entry.remainTime === lumo.AppConfig.TIME_FOREVER ? 0 : entry.end;
    // A constellation title opens its view by this link while it is not held, and by the countdown
    // once it is.
    this.lblLook.visible = isConstellation && !isHeld;
    this.btnGet.visible = !isHeld;
    this.btnGet.currentState = canActivate(entry) ? 'SYellow' : 'SBlue';
    this.btnGet.text = text(canActivate(entry) ? 'titles.activate' : TEXT.get);
  }
}
