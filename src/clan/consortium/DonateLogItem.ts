/*
 * Turns log entries into coloured lines with a date. lineOf() chooses the wording by the kind of
 * event and puts it together from three small helpers for names, words and amounts. DonateLogItem
 * draws the line, and DonateLogItemLong differs from it in width alone.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { markup, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ConsortiumLog } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { ConsortiumEvent } from './terms.ts';

const [DONATED, GAVE, A_GIFT] = [300804, 331604, 331605];

/**
 * An entry without a name yields an empty coloured piece and not the word "null".
 */
const nick = (name: string | null) => markup`<color=#209D0F>${name ?? ''}</color>`;
const words = (key: number) => markup`<color=#8A7452>${text(key)}</color>`;
const amount = (coin: string, figure: string | number) => markup`${markup(coin)} <color=#CE6C6C>${figure}</color>`;

function lineOf({ event, operator_nick, receiver_nick, silver, cash }: ConsortiumLog): string {
  const { Utils } = lumo;
  if (event === ConsortiumEvent.Donation) {
    // The silver appears as the bare number, so 4500 reads "4500", while the cash of a gift below
    // goes through ConvertNumberCommon().
    return [nick(operator_nick), words(DONATED), amount(Utils.getRichSilver(), silver)].join(' ');
  }
  // An unknown kind of event gives an empty line; the row still shows its date.
  if (event !== ConsortiumEvent.Gift) return '';
  const gift = amount(Utils.getRichPersonCach(), Utils.ConvertNumberCommon(cash));
  return [nick(operator_nick), words(GAVE), nick(receiver_nick), words(A_GIFT), gift].join(' ');
}

/** A donation or a gift in the log. */
export class DonateLogItem extends ListItemRenderer<ConsortiumLog> {
  declare lblContent: Rich;
  declare lblDate: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Consortium', 'DonateLogItemSkin');
    // The rows are for reading, so neither they nor their parts take touches.
    this.touchEnabled = this.touchChildren = false;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.lblContent.text = lineOf(this.data);
    this.lblDate.text = lumo.Utils.dateFormat('yyyy-MM-dd', this.data.time);
  }
}

/** The same, with room for two names. */
export class DonateLogItemLong extends DonateLogItem {
  constructor() {
    super();
    this.maxWidth = 660;
  }
}
