/*
 * Turns one broadcast into a row of the news list: picture and title follow from its kind, the
 * sentence is put together from its parts, and a red packet adds a card below. Whether that card
 * looks opened is read from the shared welfare data while the row is being filled, so a packet
 * taken later changes its look only when the row is filled again.
 */
import type { BanquetBroadcast } from '../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BanquetBroadcastType, FBWelfareType } from '../banquetTypes.ts';
import { FamousBanquetData } from '../FamousBanquetData.ts';
import { rewardWords } from '../prices.ts';
import { kindOf, packetOf, partsOf } from '../welfare.ts';

const { Join, Dance, RedPacket, Bless, Fireworks, Fortune } = BanquetBroadcastType;
const TITLE = 90050000;
const SENTENCE = 90000000;
const TEXT = { atmosphere: 725491, social: 725492 };
/** Names follow from these by the number that the broadcast gives. */
const NAMES: Partial<Record<BanquetBroadcastType, number>> = { [Dance]: 725299, [Bless]: 725390, [Fireworks]: 725320 };
const PACKET_HEIGHT = 124;

/** One thing that happened at the banquet. */
export class FamousBanquetNoticeItem extends ListItemRenderer<BanquetBroadcast> {
  declare img_line: Image;
  declare img_kind: Image;
  declare lbl_title: Label;
  declare lbl_content: Rich;
  declare grpRedPacket: Group;
  declare grpRedPacketClick: Group;
  declare grpRedPacketnoClick: Group;
  declare lbl_redPacketWord: Label;

  broadcast_type = -1;
  /** A red packet's id, and the words that came with it. */
  other_data: [id: number, words: string] | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetNoticeItemSkin');
  }

  protected override dataChanged(): void {
    // A type of 0 is passed over like missing data, and the row keeps what it held.
    if (!this.data?.type) return;
    const kind = kindOf(this.data);
    this.broadcast_type = kind;
    this.other_data = kind === RedPacket ? packetOf(this.data) : null;
    this.img_kind.source = `FB_News_${kind}_png`;
    // Titles lie 1000 apart by kind, so kind 3 reads 90053000.
    this.lbl_title.text = text(TITLE + 1000 * kind);
    this.lbl_content.text = sentence(this.data);
    this.img_line.visible = this.itemIndex > 0;

    this.grpRedPacket.visible = this.other_data !== null;
    this.grpRedPacket.height = this.other_data ? PACKET_HEIGHT : 0;
    if (!this.other_data) return;
    const [id, words] = this.other_data;
    const waits = FamousBanquetData.uncollect_welfare.some(
      ({ type, info }) => type === FBWelfareType.RedPack && info.red_packet_id === id,
    );
    this.lbl_redPacketWord.text = words;
    // The group called noClick holds the closed packet and shows while it waits. A packet that is
    // not among the waiting ones gets the opened look.
    this.grpRedPacketClick.visible = !waits;
    this.grpRedPacketnoClick.visible = waits;
  }
}

function sentence(broadcast: BanquetBroadcast): string {
  // Sentences are numbered by the broadcast's type, not its kind. For Join the second part picks
  // the variant: 1 gives the key itself, 2 the one after it.
  const [kind, key] = [kindOf(broadcast), SENTENCE + broadcast.type];
  const [who, what, gain] = partsOf(broadcast);
  // Each way of coming in has its own sentence.
  if (kind === Join) return rich(key + Number(what) - 1, who, gain);
  if (kind === Fortune) return rich(key, who, fortuneReward(Number(broadcast.remark)));
  const names = NAMES[kind];
  // For a kind in NAMES the second part is a number, so Dance with 2 reads text 725301; otherwise
  // the part goes in as it stands.
  return rich(key, who, names ? text(names + Number(what)) : what, gain);
}

/**
 * The first that applies wins: listed rewards, then atmosphere, then social points. An unknown id
 * gives an empty string.
 */
function fortuneReward(id: number): string {
  const row = lumo.Config.PartyMysticalReward[id];
  if (!row) return '';
  const rewards = rewardWords(row.Reward);
  if (rewards) return rewards;
  if (row.Atmosphere > 0) return row.Atmosphere + text(TEXT.atmosphere);
  return row.SocialPoint > 0 ? row.SocialPoint + text(TEXT.social) : '';
}
