import { markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Cost } from '../../ui/pieces/Cost.tsx';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { PushSelect, type PushTarget, PushTypeGReq } from './OnlineMessageType.ts';

const SPEND_GOLD = 710030;
const NOT_OFFERED = -1;

export interface PushOffer {
  target: number;
  name: string;
  price: number;
}

/** Whom a paid call is to reach, and at what price. */
export class MessagePushView extends BasePanel<{ msg_id: number }> {
  declare PushCombo: ListBox<PushOffer>;
  declare Goal: Cost;
  declare YesBtn: ComButton;

  private chosen: PushOffer | undefined;

  constructor(call: { msg_id: number }) {
    super(call);
    this.initApp('OnlineMessage/MessagePushSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const offers = offersFor(this.viewData.msg_id);
    this.PushCombo.items = offers;
    this.PushCombo.list.selectedIndex = 0;
    this.PushCombo.onItemTap((offer) => this.choose(offer));
    this.tap(this.YesBtn, this.push);
    this.choose(offers[0]);
  }

  private choose(offer: PushOffer | undefined): void {
    this.chosen = offer;
    this.Goal.price = offer ? { money: lumo.MoneyTypeConfig.MTC_GOLD, amount: offer.price } : null;
    this.YesBtn.whyNot = offer ? null : text('messages.notForPlayers');
  }

  private push(): void {
    if (!this.chosen) return;
    const { price, target } = this.chosen;
    const { msg_id } = this.viewData;
    const question = rich(SPEND_GOLD, markup(lumo.Utils.getRichGold()), price);
    const sendIt = () => lumo.OnlineMessageModule.GReqPushingMessageData(msg_id, target, 0);
    lumo.UpManager.history(false);
    lumo.MoneyManager.MoneyCheck(lumo.MoneyTypeConfig.MTC_GOLD, price, lumo.MoneyEvent.ClanBuilding, sendIt, question);
  }
}

function offersFor(kind: number): PushOffer[] {
  const row = lumo.Config.MessagePush[kind];
  if (!row || row.IsSystem !== 0) return [];
  return (Object.keys(PushTypeGReq) as PushTarget[])
    .map((column) => ({ target: PushTypeGReq[column], name: text(PushSelect[column]), price: row[column] }))
    .filter(({ price }) => price !== NOT_OFFERED);
}
