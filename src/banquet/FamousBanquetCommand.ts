/*
 * Names the messages of the famous banquets and says what opens for some of them. One half are
 * commands that open a view or start an effect when they are sent; the other half are plain notes
 * that carry news to views which are already open. FamousBanquetData sends many of both through
 * notify. What is imported from the data and view files is types only, so at run time the data
 * depends on the commands and not the other way round.
 */
import type {
  BanquetFortune,
  GResBanquetBlessingMain,
  GResBanquetDanceMain,
  GResBanquetPointPush,
  GResBanquetRedPacketLog,
  GResBanquetTop,
} from '../../data/schema/messages.d.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { DanceResult } from './dance/FamousBanquetDanceResultView.ts';
import type { BanquetLink } from './FamousBanquetData.ts';
import type { PacketLink } from './packets/FamousBanquetRedPacketResultView.ts';

/**
 * Keys for text(), which also takes names such as 'banquet.hold'. Some titles serve two windows:
 * redPacket heads both the sending view and an opened packet.
 */
const TITLE = {
  banquets: 725100,
  list: 725101,
  shop: 725102,
  fortune: 725201,
  dance: 725221,
  fireworks: 725222,
  redPacket: 725223,
  bless: 725224,
  ranking: 725230,
  goal: 725245,
  feast: 725250,
  feastRules: 725269,
};

/**
 * View classes are looked up on lumo inside the handlers, when a command is sent, so they need not
 * exist yet when this class is set up.
 */
export class FamousBanquetCommand extends FeatureCommand {
  // ── Getting in ─────────────────────────────────────────────────────────────────────────────────────────────────

  static readonly FamousBanquetInviteView = this.answers('FamousBanquetInviteView', (tab: number | undefined) =>
    lumo.UpManager.tabView(
      text(TITLE.banquets),
      [text(TITLE.list), text(TITLE.shop)],
      ['FamousBanquetInviteView', 'FamousBanquetExchangeView'],
      tab ?? 0,
    ),
  );
  /**
   * One tab and one view, so 0 is the only index that leads anywhere. Titles and view names are
   * matched by position, here and in the invite view.
   */
  static readonly FamousBanquetCreateView = this.answers('FamousBanquetCreateView', (tab: number | undefined) =>
    lumo.UpManager.tabView(text('banquet.hold'), [text('banquet.set')], ['FamousBanquetCreateView'], tab ?? 0),
  );
  /**
   * Needs the id and type of the banquet. A followed link sends the invite view first and then
   * this, so the window comes up over the list.
   */
  static readonly FamousBanquetJoinView = this.answers('FamousBanquetJoinView', (banquet: BanquetLink) =>
    lumo.UpManager.popSmallView(new lumo.FamousBanquetJoinView(banquet), text('banquet.attend')),
  );
  static readonly FamousBanquetPartyTipsView = this.answers('FamousBanquetPartyTipsView', (type: number) =>
    lumo.UpManager.popSmallView(new lumo.FamousBanquetPartyTipsView(type), text(TITLE.goal)),
  );
  /**
   * Sent once join_id is set; the answer that fills the hall is dropped if its id differs from
   * that.
   */
  static readonly FamousBanquetMainView = this.answers('FamousBanquetMainView', () =>
    lumo.UpManager.popFullMainView('FamousBanquetMainView', text('banquet.title')),
  );

  // ── What guests do ─────────────────────────────────────────────────────────────────────────────────────────────

  static readonly FamousBanquetFeastView = this.answers('FamousBanquetFeastView', () =>
    lumo.UpManager.popView(new lumo.FamousBanquetFeastView(), text(TITLE.feast)),
  );
  static readonly FamousBanquetlDialog = this.answers('FamousBanquetlDialog', () =>
    lumo.UpManager.popSmallView(new lumo.FamousBanquetlDialog(), text(TITLE.feastRules)),
  );
  static readonly FamousBanquetDanceView = this.answers('FamousBanquetDanceView', () =>
    lumo.UpManager.popView(new lumo.FamousBanquetDanceView(), text(TITLE.dance)),
  );
  /**
   * GReqBanquetDance puts the result together: the type, the atmosphere from the answer, the best
   * combo and the points from the dance's config row.
   */
  static readonly FamousBanquetDanceResultView = this.answers('FamousBanquetDanceResultView', (result: DanceResult) =>
    lumo.UpManager.popSmallView(new lumo.FamousBanquetDanceResultView(result), text('banquet.settlement')),
  );
  static readonly FamousBanquetFireworksView = this.answers('FamousBanquetFireworksView', () =>
    lumo.UpManager.popView(new lumo.FamousBanquetFireworksView(), text(TITLE.fireworks)),
  );
  /**
   * Starts an effect and opens no window. Four names here speak of fireworks: the view, this
   * effect, a note for the player's own ones and a note for those told of in a broadcast.
   */
  static readonly FamousBanquetFireworks = this.answers('FamousBanquetFireworks', (type: number) =>
    lumo.EffectManager.startupEffect(IEffectType.FamousBanquetFireworks, type),
  );
  static readonly FamousBanquetRedPacketView = this.answers('FamousBanquetRedPacketView', () =>
    lumo.UpManager.popView(new lumo.FamousBanquetRedPacketView(), text(TITLE.redPacket)),
  );
  /**
   * The packet's link goes to the result view. Its contents come later, with
   * FamousBanquetRedPacket_Result.
   */
  static readonly FamousBanquetRedPacket_Open = this.answers('FamousBanquetRedPacket_Open', (packet: PacketLink) =>
    lumo.UpManager.popView(new lumo.FamousBanquetRedPacketResultView(packet), text(TITLE.redPacket)),
  );
  static readonly FamousBanquetBlessView = this.answers('FamousBanquetBlessView', () =>
    lumo.UpManager.popView(new lumo.FamousBanquetBlessView(), text(TITLE.bless)),
  );
  static readonly FamousBanquetBless_GetBless = this.answers('FamousBanquetBless_GetBless', (type: number) =>
    lumo.UpManager.popSmallView(new lumo.FamousBanquetBlessBagView(type), text(TITLE.bless)),
  );
  static readonly FamousBanquetRankView = this.answers('FamousBanquetRankView', () =>
    lumo.UpManager.popView(new lumo.FamousBanquetRankView(), text(TITLE.ranking)),
  );
  /**
   * Opens the fortune itself; what it brought is told apart from this by
   * FamousBanquetFortune_Result.
   */
  static readonly FamousBanquetFortune = this.answers('FamousBanquetFortune', (fortune: BanquetFortune) =>
    lumo.UpManager.popView(new lumo.FamousBanquetFortune(fortune), text(TITLE.fortune)),
  );

  // ── What views hear ────────────────────────────────────────────────────────────────────────────────────────────

  static readonly FamousBanquetInviteView_Refresh = note('FamousBanquetInviteView_Refresh');
  /**
   * Sent when the hall has been loaded, and also when a gift has been opened and is no longer
   * waiting.
   */
  static readonly FamousBanquetMain_Refresh = note('FamousBanquetMain_Refresh');
  /**
   * Carries nothing: by then the offers are in FamousBanquetData.exchange_items, already sorted.
   */
  static readonly FamousBanquetExchangeView_Refresh = note('FamousBanquetExchangeView_Refresh');
  static readonly FamousBanquetFeastView_Refresh = note('FamousBanquetFeastView_Refresh');
  /**
   * Hands over the whole answer, because FamousBanquetData keeps none of it. A view that isn't
   * open at that moment has to ask again.
   */
  static readonly FamousBanquetDanceView_Refresh = note<GResBanquetDanceMain>('FamousBanquetDanceView_Refresh');
  /**
   * Sent when buying another dance has been answered.
   */
  static readonly FamousBanquetDanceStart = note('FamousBanquetDanceStart');
  /**
   * The type that the player has just set off, sent only after the server's answer.
   */
  static readonly FamousBanquetFireworksEffect = note<number>('FamousBanquetFireworksEffect');
  /**
   * The type read from a pushed broadcast. A broadcast that is already in the list doesn't send it
   * again.
   */
  static readonly FamousBanquetFireworksBroadcasts = note<number>('FamousBanquetFireworksBroadcasts');
  /**
   * Sent for pushed counts only; counts that come with the hall arrive under
   * FamousBanquetMain_Refresh.
   */
  static readonly FamousBanquetRedPacketView_Refresh = note('FamousBanquetRedPacketView_Refresh');
  /**
   * The packet's log. The gift has been moved to the collected ones before this goes out.
   */
  static readonly FamousBanquetRedPacket_Result = note<GResBanquetRedPacketLog>('FamousBanquetRedPacket_Result');
  /**
   * Carries the blessing_id from the answer, not the type that was asked for.
   */
  static readonly FamousBanquetSendBlessing = note<number>('FamousBanquetSendBlessing');
  /**
   * The answer goes along, though bless_bag has been filled from it as well: the bag has a place
   * for every id, the answer only what the server listed.
   */
  static readonly FamousBanquetBlessView_Refresh = note<GResBanquetBlessingMain>('FamousBanquetBlessView_Refresh');
  static readonly FamousBanquetRankView_Refresh = note<GResBanquetTop>('FamousBanquetRankView_Refresh');
  /**
   * Carries the reward_id of the answer.
   */
  static readonly FamousBanquetFortune_Result = note<number>('FamousBanquetFortune_Result');
  static readonly FamousBanquetPointPush = note<GResBanquetPointPush>('FamousBanquetPointPush');
}
