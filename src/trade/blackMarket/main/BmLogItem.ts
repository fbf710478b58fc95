/*
 * Turns an entry of the ship's log into an icon, a colour and a line of rich text. KINDS gives all
 * three for an event type, the line as a function that writes it. Some of these functions need
 * only the entry, while others also read the current voyage in BlackMarketData.mainData, such as
 * its port and its takings. A tapped link in a pirate or robbery line asks the server for the log
 * of that fight.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../../ui/text/RichTextEvent.ts';
import { BlackMarketData, type LogEntry } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { EventType, FightKind, VoyageLeg, PirateResult } from '../voyage.ts';

/**
 * Some of these begin a run of texts: a digit or a lucky_status is added to calm, unlucky, lucky,
 * start, luckyStart and luckNames to choose the line.
 */
const TEXT = {
  atTheQuay: 690110,
  luckNames: 690440,
  calm: 690901,
  unlucky: 690921,
  lucky: 690941,
  start: 690960,
  luckyStart: 690970,
  piratesBeaten: 690981,
  escaped: 690982,
  goodsLost: 690983,
  dumped: 690984,
  coinsLost: 690985,
  turned: 690991,
  home: 690992,
  assisted: 690993,
  robbed: 690994,
  robberBeaten: 690995,
};
/**
 * The order matters: findOf tries the kinds from left to right and stops at the first with an
 * amount.
 */
const MONEY_NAMES = { cash: 710011, silver: 710012, personalCash: 710015, bindingGold: 710014 };

const [BOAT, LUCK, PIRATE] = ['FBlackMarket_TipBoat_jpg', 'FBlackMarket_TipLucky_jpg', 'FBlackMarket_TipPirate_jpg'];
const [PLAIN, NOTABLE, DANGER] = [0x375e86, 0x008ab2, 0xb20000];

const destination = (): string => BlackMarketData.getPortName(BlackMarketData.mainData.destination_id);
const figure = (amount: number | string): string => lumo.Utils.ConvertNumberCommon(amount);
const takings = (): string => figure(BlackMarketData.mainData.black_money);

function valuesOf({ value }: LogEntry, count: number): string[] {
  // A value of 'true+x' with a count of 4 gives 'true', 'x', '' and '', so callers get strings
  // even when the entry is short or has no value.
  const values = (value ?? '').split('+');
  return Array.from({ length: count }, (_, index) => values[index] ?? '');
}

/**
 * For lucky and unlucky events the last digit of event_id picks the text: an unlucky event 23
 * gives 690921 + 3 = 690924.
 */
const KINDS: Record<number, [icon: string, colour: number, line: (entry: LogEntry) => string] | undefined> = {
  [EventType.normal]: [BOAT, PLAIN, calmLine],
  [EventType.nolucky]: [BOAT, NOTABLE, ({ event_id }) => rich(TEXT.unlucky + (event_id % 10))],
  [EventType.lucky]: [LUCK, NOTABLE, ({ event_id }) => rich(TEXT.lucky + (event_id % 10), findOf(event_id))],
  [EventType.pirate]: [PIRATE, DANGER, pirateLine],
  [EventType.start]: [LUCK, NOTABLE, startLine],
  [EventType.fill]: [BOAT, PLAIN, () => rich(TEXT.atTheQuay)],
  [EventType.end]: [BOAT, PLAIN, () => rich(TEXT.home, takings())],
  [EventType.ret]: [BOAT, PLAIN, () => rich(TEXT.turned, destination(), takings())],
  [EventType.assist]: ['', PLAIN, escortLine],
  [EventType.loot]: ['', DANGER, robberyLine],
};

/** A line of the ship's log. Those that tell of a fight lead to its replay. */
export class BmLogItem extends ListItemRenderer<LogEntry> {
  declare img_icon: Image;
  declare rich_des: Rich;
  declare label_des: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmLogItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.rich_des, RichTextEvent.Link, this.replay);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // An event type that is not listed gets no icon, the plain colour and an empty line.
    const [icon = '', colour = PLAIN, line] = KINDS[this.data.event_type] ?? [];
    this.img_icon.source = icon || null;
    this.label_des.textColor = colour;
    this.rich_des.text = line?.(this.data) ?? '';
  }

  private replay(): void {
    if (!this.data) return;
    const { event_type, event_time } = this.data;
    // The fight is named to the server by its time and its kind. A link in a line of another type
    // does nothing.
    if (event_type === EventType.pirate) BlackMarketModel.GReqBtBattleLog(event_time, FightKind.Pirates);
    else if (event_type === EventType.loot) BlackMarketModel.GReqBtBattleLog(event_time, FightKind.Robbery);
  }
}

/** Chosen by the entry's time, so that it reads the same whenever the log is made anew. */
function calmLine({ event_time }: LogEntry): string {
  const digits = event_time % 100;
  // A time ending in 47 gives ceil(4.7) + 7 = 12, then 12 % 10 = 2, and so text 690903. The result
  // stays between 0 and 9, which keeps to ten texts.
  return rich(TEXT.calm + ((Math.ceil(digits / 10) + (digits % 10)) % 10));
}

function startLine(): string {
  const { have_lucky_status, lucky_status } = BlackMarketData.mainData;
  if (!have_lucky_status) return rich(TEXT.start + lucky_status, destination());
  // A Value of 15000 reads as 15%; a status without a config entry reads as 0%.
  const percent = (lumo.Config.NavigationLuckyState[lucky_status]?.Value ?? 0) / 1000;
  return rich(TEXT.luckyStart + lucky_status, destination(), `${text(TEXT.luckNames + lucky_status)}${percent}%`);
}

function pirateLine({ result, value, trave_state }: LogEntry): string {
  switch (result) {
    case PirateResult.Won:
      return rich(TEXT.piratesBeaten);
    case PirateResult.Dumped:
      // A value of 12.3 is shown as 13, and a missing or unreadable one as 0.
      return rich(TEXT.dumped, Math.ceil(Number(value)) || 0);
    case PirateResult.Lost:
      // On the way out the pirates take goods, on any other leg coins.
      return rich(trave_state === VoyageLeg.Out ? TEXT.goodsLost : TEXT.coinsLost, figure(value ?? 0));
    case PirateResult.Escaped:
      return rich(TEXT.escaped);
    default:
      return '';
  }
}

function escortLine(entry: LogEntry): string {
  const [nick, coins] = valuesOf(entry, 2);
  return rich(TEXT.assisted, nick, figure(coins));
}

function robberyLine(entry: LogEntry): string {
  const [succeeded, nick, server, coins] = valuesOf(entry, 4);
  // Only the exact word 'false' tells of a beaten robber; anything else reads as a robbery.
  return rich(succeeded === 'false' ? TEXT.robberBeaten : TEXT.robbed, nick, server, figure(coins));
}

/** Only the first thing of a lucky event's reward is named. */
function findOf(eventId: number): string {
  const reward = lumo.Config.NavigationLuckyEvent[eventId]?.Reward ?? {};
  for (const [kind, name] of Object.entries(MONEY_NAMES)) {
    // A missing kind becomes NaN here and is passed over just like 0.
    const amount = Number(reward[kind as keyof typeof MONEY_NAMES]);
    if (amount) return text('blackMarket.amount', lumo.Utils.ConvertNumberCommon(amount), text(name));
  }
  // Items are looked at only when no money was found; with neither, the text is empty.
  const item = reward.item?.[0];
  return item ? text('blackMarket.items', lumo.IconHelper.getItemName(item.id), item.num) : '';
}
