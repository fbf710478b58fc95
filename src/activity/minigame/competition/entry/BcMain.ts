/*
 * Shows the saved games with the income target and the time to play, and leads into the chosen
 * one. Opening the panel requests the main info; its event calls `show`, which rebuilds `games`,
 * and the choice is kept in that array alone. Both buttons work on the chosen game and first ask
 * `refusesNow`. Entering sets a game up on the server before its data is fetched, unless that has
 * been done already.
 */
import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResBcOpenGame } from '../../../../net/messages.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { competitionSetting } from '../ActivityBcData.ts';
import { BcMainItem, type ListedGame } from './BcMainItem.ts';

const TEXT = { title: 370002, target: 370005, missed: 370006, reached: 370007, over: 370011, clear: 370053 };

/** The player's saved games: choose one, enter it, or begin it anew. */
export class BcMain extends BasePanel {
  declare label_title: Label;
  declare label_time: Label;
  declare label_target: Rich;
  declare list_item: ListBox<ListedGame>;
  /** How to play. */
  declare lblHowTo: Label;
  declare btn_enter: ComButton;
  declare btn_clear: ComButton;

  private games: ListedGame[] = [];

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcMainSkin');
  }

  private get chosen(): ListedGame | undefined {
    return this.games.find(({ isSelect }) => isSelect);
  }

  override onCreate(): void {
    super.onCreate();
    this.label_title.text = text(TEXT.title);
    this.list_item.rowClass = BcMainItem;
    this.list_item.onItemTap((game) => this.choose(game));
    this.tap(this.btn_enter, this.enter);
    this.tap(this.btn_clear, this.askToClear);
    this.hear(lumo.ActivityBcCommand.BC_REFRESH_MAIN_VIEW, this.show);
    this.every(1000, this.showPeriod);
    this.showPeriod();
    // No game has arrived yet, so both buttons start with a reason not to work.
    this.showButtons();
    lumo.ActivityBcModule.getBcMainInfo();
  }

  /** Choosing the tab again changes nothing. */
  override onrefresh(): void {}

  private show({ games, target_income: target }: GResBcOpenGame): void {
    // The 0 covers an empty list, for which `Math.max` alone would give -Infinity.
    const best = Math.max(0, ...games.map(({ incomme }) => incomme));
    const isReached = best >= target;
    // The rows are made anew below, so the choice is carried over by type; the first game stands
    // in when nothing was chosen.
    const chosen = this.chosen?.type ?? games.at(0)?.type;
    this.games = games.map((game) => ({ ...game, target, isSelect: game.type === chosen }));
    const state = rich(isReached ? TEXT.reached : TEXT.missed);
    const colour = isReached ? '65F70E' : 'CE6C6C';
    const amount = lumo.Utils.ConvertNumberCommon(target);
    this.label_target.text = `${rich(TEXT.target, amount)}<color=${colour}>(${state})</color>`;
    this.list_item.items = this.games;
    this.showButtons();
  }

  private choose(chosen: ListedGame): void {
    // Compares the objects themselves, so `chosen` must be a row of the present `games`; a stale
    // one would leave nothing chosen.
    for (const game of this.games) game.isSelect = game === chosen;
    this.list_item.items = this.games;
  }

  private showButtons(): void {
    this.lblHowTo.visible = this.games.length > 0;
    this.btn_enter.whyNot = this.btn_clear.whyNot = this.games.length ? null : text('competition.noGames');
  }

  // ── Time to play ───────────────────────────────────────────────────────────────────────────────────────────────

  private get playEnd(): number {
    return lumo.ActivityBcData.start_time + competitionSetting('Activity_Time');
  }

  private get isOver(): boolean {
    // The end second itself counts as over.
    return lumo.Utils.getServerTime() >= this.playEnd;
  }

  private showPeriod(): void {
    const dates = lumo.Utils.dateSpan('yyyy/MM/dd hh:mm:ss', lumo.ActivityBcData.start_time, this.playEnd);
    this.label_time.text = this.isOver ? text(TEXT.over) : dates.join(' -');
  }

  /** Tells the player when it is. */
  private refusesNow(): boolean {
    // Checked again at the tap, as the time may run out while the panel is open.
    if (this.isOver) lumo.MessageTip.AddMessageInfo2Tag(TEXT.over);
    return this.isOver;
  }

  // ── Buttons ────────────────────────────────────────────────────────────────────────────────────────────────────

  private enter(): void {
    const { ActivityBcModule } = lumo;
    const { chosen } = this;
    if (!chosen || this.refusesNow()) return;
    const { type } = chosen;
    if (chosen.is_init === 1) {
      ActivityBcModule.getFileData(type);
      return;
    }
    ActivityBcModule.GReqBcInitConfigBuilding(type).for(this, () => {
      // Marked here as well, so that the next tap on this row goes straight to its data.
      chosen.is_init = 1;
      ActivityBcModule.getFileData(type);
    });
  }

  private askToClear(): void {
    const { chosen } = this;
    if (!chosen || this.refusesNow()) return;
    // Sends nothing unless the player agrees; the type is that of the game chosen when the
    // question was put.
    const clear = (agreed: boolean): unknown => agreed && lumo.ActivityBcModule.GReqClearFileData(chosen.type);
    lumo.UpManager.dialog(rich(TEXT.clear), clear);
  }
}
