/*
 * Lists the team fight's chapters and shows either the time left today or the next opening. One
 * timer runs at a time: while closed it waits for the opening, and while open it counts down and
 * finally closes the window. A tapped chapter leads to its teams, to the player's own team or to a
 * refusal, depending on what GVEData holds.
 */
import { notify, rich, text } from '../../../core/words.ts';
import { Collection } from '../../../engine/kit/Collection.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { List } from '../../../engine/kit/List.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../../ui/panel/closeWindow.ts';
import { GVEData, WINDOW } from './GVEData.ts';
import { type Chapter, GVEListItem } from './GVEListItem.ts';
import { chapterName } from './GVEModule.ts';

const TEXT = { opensOn: 723619, closesIn: 723641, on: 720043, sunday: 720044 };
const REFUSAL = { otherTeam: 723789, closed: 723791, tooSmall: 723792 };

const hours = (): string[] => String(lumo.Config.SystemStr[WINDOW[1]].Value).split('*');
/**
 * Weekday words follow one another from Sunday, so day 3 reads word 720047.
 */
const nextDay = (): string => text(TEXT.sunday + lumo.ActivityData.getNextOpenDay(WINDOW[0]));

/**
 * At 20:59:30 with a closing time of 21:00 this gives 30. Missing minutes or seconds count as 0,
 * and after closing the result is negative.
 */
function secondsLeft(): number {
  const now = new Date(lumo.Utils.getServerTime() * 1000);
  const [hour, minute = 0, second = 0] = hours()[1].split(':').map(Number);
  return Math.floor((new Date(now).setHours(hour, minute, second) - +now) / 1000);
}

/** The chapters of the daily team fight, and how long it is open. */
export class GVEList extends BasePanel {
  declare TimeLabel0: Label;
  declare TimeLabel1: Label;
  declare ListView: List;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/GVE/GVEListSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.showWindow();
    this.ListView.rowClass = GVEListItem;
    this.listen(this.ListView, List.ITEM_TAP, ({ item }) => this.choose(item as Chapter));
    this.showChapters();
    // The list is first drawn from what is already known and again when the answer arrives.
    lumo.GVEModule.GReqGveFirstView().for(this, { shows: () => this.showChapters() });
  }

  override onrefresh(): void {
    this.showChapters();
  }

  private showWindow(): void {
    if (GVEData.isOpen()) {
      this.TimeLabel0.text = text(TEXT.closesIn);
      this.showTimeLeft();
      this.every(1000, this.showTimeLeft);
    } else {
      this.TimeLabel0.text = text(TEXT.opensOn);
      this.TimeLabel1.text = `${text(TEXT.on)}${nextDay()} ${hours().join(' - ')}`;
      const stop = this.every(1000, () => {
        if (!GVEData.isOpen()) return;
        // The waiting timer has to end before showWindow starts the countdown, or both would go on
        // running.
        stop();
        this.showWindow();
        this.showChapters();
      });
    }
  }

  private showTimeLeft(): void {
    const left = secondsLeft();
    // The label stops at zero, while the unclamped value below decides whether to close.
    this.TimeLabel1.text = lumo.Utils.formatTime(Math.max(0, left));
    if (left > 0) return;
    // What was opened from here stays.
    if (lumo.UpManager.CurrentPanel?.contains(this)) lumo.UpManager.close();
    else closeWindow(this);
  }

  private showChapters(): void {
    const isOpen = GVEData.isOpen();
    // Sorting and copying leave the configuration's own rows untouched. A chapter counts as held
    // just while the fight is open.
    const chapters = Object.values(lumo.Config.DailyGve)
      .sort((a, b) => a.Type - b.Type)
      .map((row): Chapter => ({ ...row, isHolding: isOpen && row.Type === GVEData.CurTypeId }));
    this.ListView.dataSource = new Collection(chapters);
  }

  private choose({ Type, NeedLevel }: Chapter): void {
    const { MessageTip, GVECommand } = lumo;
    const { CurTypeId } = GVEData;
    // The first reason that applies wins. With chapter 2 chosen, tapping 2 opens the team and
    // tapping 3 is refused with the name of chapter 2.
    if (!GVEData.isOpen()) MessageTip.AddMessageInfo(rich(REFUSAL.closed, nextDay(), ...hours()));
    else if (lumo.RoleData.CompanyLevel < NeedLevel) MessageTip.AddMessageInfo2Tag(REFUSAL.tooSmall);
    else if (!CurTypeId) notify(GVECommand.GVETeamList, Type);
    else if (CurTypeId === Type) notify(GVECommand.GVEMyTeam);
    else MessageTip.AddMessageInfo(rich(REFUSAL.otherTeam, chapterName(CurTypeId)));
  }
}
