/*
 * Shows the hall of a running banquet and keeps it in step with FamousBanquetData. On creation the
 * view wires its buttons, subscribes to the refresh command and then asks for the banquet;
 * showBanquet redraws the screen from the shared data when that command comes. A repeating timer
 * moves the clocks, lets the welfare page look for fortunes that have passed, and leaves for the
 * activity list once end_time is over. News and welfare share one table picture, so a change of
 * tab, contents or height has to end in showTable.
 */
import { heightBelowNotch } from '../../core/platform/stageRoom.ts';
import type { BanquetBroadcast } from '../../../data/schema/messages.d.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { markup, type Note, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { RadioButton } from '../../engine/kit/RadioButton.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { spareWhatIsCovered } from '../../ui/panel/spareWhatIsCovered.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { BanquetBroadcastType, FBWelfareType } from '../banquetTypes.ts';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { figuresOf } from '../party.ts';
import { payAsTold } from '../prices.ts';
import { keyOf, kindOf, packetOf, partsOf } from '../welfare.ts';
import type { BanquetHall } from './BanquetHall.ts';
import { FBMainEventView } from './FBMainEventView.ts';

const TEXT = { name: 725140, call: 725225, clearCooldown: 725226, cooldown: 725227 };
const [USUAL, PRESSED] = ['FB_Main_BtnState_Normal_jpg', 'FB_Main_BtnState_Select_jpg'];
/** Hall, atmosphere, buttons and tabs, with the margin below. */
const ABOVE_WELFARE = 823;
const ALL_NEWS = 20;
/** What the table with the gifts takes of an empty page, and how high that must be for both it and the notice. */
const [TABLE, ROOM_FOR_TABLE] = [240, 480];
/** On a lower screen the pages rise over the hall's front tables. */
const [USUAL_HEIGHT, FRONT_TABLES] = [1200, 118];

/** The hall of the banquet at which the player is, until it ends. */
export class FamousBanquetMainView extends BasePanel {
  declare hall: BanquetHall;
  declare label_title: Label;
  declare lbl_peopleNum: Label;
  declare lbl_time: Label;
  declare m_progress: Meter;
  declare lbl_atmosphere: Label;
  /** All below the hall. */
  declare lower: Group;
  declare btn_rank: Group;
  declare btn_call: Group;
  declare lbl_call: Label;
  declare btn_feast: Group;
  declare btn_dance: Group;
  declare btn_fireworks: Group;
  declare btn_redpacket: Group;
  declare btn_bless: Group;
  declare radio_tab0: RadioButton;
  declare radio_tab1: RadioButton;
  declare img_dot: Image;
  declare viewstack: Group;
  /** Stands below the gifts, and where there is no news yet. */
  declare img_table: Image;
  declare list_broadcasts: ListBox<BanquetBroadcast>;
  declare btn_close: Image;
  declare btn_back: Image;

  /** 0 until the banquet is known. */
  end_time = 0;
  readonly fBMainEventView = new FBMainEventView();
  /** What the hall has already shown. */
  private readonly seen = new Set<string>();

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetMainViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    spareWhatIsCovered(this, () => true);
    this.viewstack.addChild(this.fBMainEventView).x = 20;
    this.resize();
    // Stays hidden until showBanquet has compared the host with the player.
    this.btn_call.visible = false;
    this.img_dot.visible = false;
    this.wireButtons();
    // resize has already laid the table once, but before a page was chosen; this call settles it
    // for the news page.
    this.selectTab(0);
    this.hear(Command.FamousBanquetMain_Refresh, this.showBanquet);
    this.hear(Command.FamousBanquetPointPush, ({ add_atmosphere, add_social }) => {
      const gains = lumo.GainEffectManager.getInstance();
      if (add_atmosphere > 0) gains.AddMessage(null, add_atmosphere, null, 'FB_Atmosphere_png');
      if (add_social > 0) gains.AddMessage(null, add_social, null, 'FB_SocialPoint_png');
    });
    this.every(1000, this.updateTimer);
    this.atEnd(() => Data.clearBanquetData());
    // Comes last, so that the handler for the refresh command is in place before the data is asked
    // for.
    this.onrefresh();
  }

  override onrefresh(): void {
    Data.GReqBanquetMain(Data.join_id);
  }

  /**
   * Between 1082 and 1200 high, the rise makes up for exactly what the screen lacks, so the
   * welfare page keeps 377 less the gesture bar. At 1140, for example, the rise is 60 and 1140 -
   * 823 + 60 = 377. Below 1082 the rise stops at 118 and the page shrinks. Without a gesture bar
   * the table needs a height of 1303, since 1303 - 823 = 480.
   */
  override resize(): void {
    this.height = heightBelowNotch();
    const rise = Math.max(0, Math.min(FRONT_TABLES, USUAL_HEIGHT - this.height));
    this.lower.top = -rise;
    this.fBMainEventView.height = this.height - ABOVE_WELFARE - lumo.AppConfig.gestureBar + rise;
    this.showTable();
  }

  // ── Buttons ────────────────────────────────────────────────────────────────────────────────────────────────────

  private wireButtons(): void {
    this.wireActivity(this.btn_feast, Command.FamousBanquetFeastView);
    this.wireActivity(this.btn_dance, Command.FamousBanquetDanceView);
    this.wireActivity(this.btn_fireworks, Command.FamousBanquetFireworksView);
    this.wireActivity(this.btn_redpacket, Command.FamousBanquetRedPacketView);
    this.wireActivity(this.btn_bless, Command.FamousBanquetBlessView);
    const spring = { spring: true };
    this.tap(this.btn_rank, () => Data.banquet && notify(Command.FamousBanquetRankView), spring);
    this.tap(this.btn_call, this.onCallClick, spring);
    // The skin gives the two radios the values 0 and 1, which selectTab takes as the index of the
    // page.
    for (const radio of [this.radio_tab0, this.radio_tab1]) this.tap(radio, () => this.selectTab(Number(radio.value)));
    this.list_broadcasts.onItemTap((broadcast) => this.openPacket(broadcast));
    this.tap(this.btn_close, () => lumo.UpManager.close(true, true), spring);
    this.tap(
      this.btn_back,
      () => {
        lumo.UpManager.close(false, true);
        notify(lumo.ActivityCommand.DailyActivityList);
      },
      spring,
    );
  }

  /** Before the banquet is known there is nothing to take part in. */
  private wireActivity(button: Group, opens: Note): void {
    // The plate has to remain the first child in the skin's Activity piece, or the pressed look
    // would go to another part.
    const plate = button.children[0] as Image;
    this.listen(button, TouchEvent.BEGIN, () => (plate.source = PRESSED));
    // A press can also end off the button or be cancelled; without all three events the plate
    // could stay in its pressed look.
    for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL]) {
      this.listen(button, type, () => (plate.source = USUAL));
    }
    this.tap(button, () => Data.banquet && notify(opens));
  }

  private selectTab(index: number): void {
    // Marks the radio as well, because the call from onCreate comes without a tap.
    (index === 1 ? this.radio_tab1 : this.radio_tab0).selected = true;
    this.list_broadcasts.visible = index === 0;
    this.fBMainEventView.visible = index === 1;
    this.showTable();
  }

  /**
   * The welfare page has the table whether or not it holds gifts, the news page only while it has
   * no news. With no news and a page height of 511, the news list ends 240 above the bottom; at
   * 377 there is no table and the list reaches down to 0.
   */
  private showTable(): void {
    // Gifts are counted from the page's own list, so updateWelfareList must run first if the
    // welfare data has changed.
    const [news, gifts] = [Data.broadcasts.length, this.fBMainEventView.welfare.length];
    const hasRoom = this.fBMainEventView.height >= ROOM_FOR_TABLE;
    this.img_table.visible = hasRoom && (this.fBMainEventView.visible || !news);
    // The notice of an empty page stands above it.
    this.list_broadcasts.bottom = news || !hasRoom ? 0 : TABLE;
    this.fBMainEventView.event_list.bottom = gifts || !hasRoom ? 0 : TABLE;
    // Where the table is laid, no far town shows through it.
    this.list_broadcasts.horizon.visible = this.fBMainEventView.event_list.horizon.visible = !this.img_table.visible;
  }

  /** One that still waits is taken; one that was taken shows who has had what. */
  private openPacket(broadcast: BanquetBroadcast): void {
    if (kindOf(broadcast) !== BanquetBroadcastType.RedPacket) return;
    const [red_packet_id] = packetOf(broadcast);
    // Looks a packet up by its id among the welfare entries; a broadcast whose packet is in
    // neither list does nothing when tapped.
    const isMeant = ({ type, info }: (typeof Data.collect_welfare)[number]): boolean =>
      type === FBWelfareType.RedPack && info.red_packet_id === red_packet_id;
    const id = Data.join_id;
    if (Data.uncollect_welfare.some(isMeant)) Data.GReqBanquetReceiveRedPacket(id, red_packet_id);
    else if (Data.collect_welfare.some(isMeant)) notify(Command.FamousBanquetRedPacket_Open, { id, red_packet_id });
  }

  // ── The banquet ────────────────────────────────────────────────────────────────────────────────────────────────

  private showBanquet(): void {
    const { banquet } = Data;
    const row = banquet && lumo.Config.PartyType[banquet.type];
    // Without a banquet, or a row for its type, the screen stays as it was. While end_time is
    // still 0, updateTimer does nothing either.
    if (!row) return;
    // Compared with the server time later, so TimeLimit must be in the same unit: created at 1000
    // with a limit of 600, the banquet ends at 1600.
    this.end_time = banquet.create_time + row.TimeLimit;
    // Titles are numbered onward from the base by type, so type 2 reads text 725142.
    this.label_title.text = text(TEXT.name + banquet.type);
    this.lbl_peopleNum.text = `${banquet.member_num}/${row.PeopleLimit}`;
    this.m_progress.progress = [banquet.atmosphere, row.AtmosphereTarget];
    this.lbl_atmosphere.text = figuresOf(banquet.atmosphere, row.AtmosphereTarget);
    this.btn_call.visible = banquet.host_rid === lumo.RoleData.RoleID;
    this.list_broadcasts.items = [...Data.broadcasts];
    this.img_dot.visible = Data.uncollect_welfare.length > 0;
    this.fBMainEventView.updateWelfareList();
    this.showTable();
    this.hall.fill(banquet.member_num, banquet.host_rid);
    this.showNews();
    this.showClocks();
  }

  /** What happened before the player came in is only told in the list. */
  private showNews(): void {
    const isFirst = !this.seen.size;
    // Added even when there are no broadcasts yet, so that the set is no longer empty and the next
    // call counts as a later one.
    this.seen.add('');
    // Goes through the first 20 from the back, so the broadcast at index 0 is the last to be
    // played.
    for (const broadcast of Data.broadcasts.slice(0, ALL_NEWS).reverse()) {
      const key = keyOf(broadcast);
      if (this.seen.has(key)) continue;
      this.seen.add(key);
      if (!isFirst) this.hall.react(kindOf(broadcast), partsOf(broadcast)[0]);
    }
  }

  // ── Time ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private updateTimer(): void {
    if (!this.end_time) return;
    // At the exact end the view stays and the clock shows zero; it leaves only when the server
    // time is past it.
    if (this.end_time < lumo.Utils.getServerTime()) {
      lumo.UpManager.closeAll(false);
      notify(lumo.ActivityCommand.DailyActivityList);
      return;
    }
    this.showClocks();
    this.fBMainEventView.updateTimer();
  }

  private showClocks(): void {
    const { formatTime, getServerTime } = lumo.Utils;
    // Held at zero because showBanquet calls this directly, possibly for a banquet whose end has
    // just passed.
    this.lbl_time.text = formatTime(Math.max(0, this.end_time - getServerTime()));
    const wait = this.cooldown;
    this.lbl_call.text = wait > 0 ? text(TEXT.cooldown) + formatTime(wait) : text(TEXT.call);
  }

  /**
   * What is left of PushCd since the last call: with a PushCd of 300 and a call 100 ago, 200
   * remain. Zero or less means that calling is free again.
   */
  private get cooldown(): number {
    const { banquet } = Data;
    if (!banquet) return 0;
    return (lumo.Config.PartyType[banquet.type]?.PushCd ?? 0) - (lumo.Utils.getServerTime() - banquet.push_time);
  }

  private onCallClick(): void {
    const { banquet } = Data;
    if (!banquet) return;
    if (this.cooldown <= 0) {
      // Set here at once, so that the label counts down and a second tap meets the cooldown before
      // fresh data arrives.
      banquet.push_time = lumo.Utils.getServerTime();
      this.showClocks();
      Data.GReqBanquetConvenor();
      return;
    }
    const price = lumo.Config.PartyType[banquet.type]?.PushNeedGold ?? 0;
    const question = rich(TEXT.clearCooldown, markup(lumo.Utils.getRichGold()), price);
    // The dialog is opened from the callback given to payAsTold, and the request to clear the
    // cooldown goes out only if the player agrees there.
    payAsTold(price, MoneyEvent.BanquetPush, () =>
      lumo.UpManager.dialog(question, (agreed) => agreed && Data.GReqBanquetConvenorClearCd()),
    );
  }
}
