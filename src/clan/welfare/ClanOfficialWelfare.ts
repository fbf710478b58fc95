/*
 * A window lists clan members with their offices and lets the player claim the silver drawn for
 * them. Each time the list arrives, `fill` redraws the window and starts a ticker, which counts
 * down until the earliest end among the terms and the wait for the next claim. Then the list is
 * asked for again, and its arrival starts the next round. The figures live in the shared
 * `ClanOfficialData`, so a redraw reads them afresh.
 */
import type { Stop } from '../../core/chores.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanOfficialEntry } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';

const TEXT = { nextIn: 322703, noOffice: 322704, cooling: 322781 };
/** Of a member's `state`: from the second on he stands for election. */
const [IMPEACHED, STANDING] = [1, 2];

/**
 * Falls below 0 once the time has passed, so callers compare it with 0 or clamp it.
 */
const secondsUntil = (time: number): number => time - lumo.Utils.getServerTime();

/** The silver that a clan draws for its members in office. */
export class ClanOfficialWelfare extends BasePanel {
  declare lblAward: Rich;
  declare members: ListBox<ClanOfficialEntry>;
  declare btnClaim: ComButton;

  /**
   * Kept so that a new `fill` can stop the ticker of the one before. Otherwise tickers would pile
   * up, each asking for the list.
   */
  private stopTicking?: Stop;

  constructor() {
    super();
    this.initApp('clan/ClanOfficialWelfareSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.members.rowClass = ClanOfficialWelfareItem;
    this.tap(this.btnClaim, this.claim);
    this.hear(lumo.ClanCommand.refresh_ClanOfficialWelfare, this.fill);
    lumo.ClanOfficialData.getClanOfficialList();
  }

  private get hasRedPoint(): boolean {
    return lumo.RedPoint.isLit(lumo.RedPointType.ClanOfficialWelfare);
  }

  private fill(): void {
    const { ClanOfficialList, WelfareCd } = lumo.ClanOfficialData;
    // Only members in office count, since the `end_time` of the others must not set off a reload.
    const ends = ClanOfficialList.filter(({ official_id }) => official_id).map(({ end_time }) => end_time);
    // A wait already over is left out, as it would be the earliest end at once and bring a new
    // request at the first tick.
    if (secondsUntil(WelfareCd) > 0) ends.push(WelfareCd);
    this.show();
    this.btnClaim.showRedPoint(this.hasRedPoint);
    this.stopTicking?.();
    // With nothing to wait for no ticker starts. The least of no numbers is Infinity, so it would
    // never stop by itself.
    if (!ends.length) return;
    this.stopTicking = this.every(1000, () => {
      this.show();
      // With ends 40 and 90 seconds away, the list is asked for at 40, and the next `fill` takes
      // care of the 90. The ticker stops first, so that the request goes out once.
      if (secondsUntil(Math.min(...ends)) > 0) return;
      this.stopTicking?.();
      lumo.ClanOfficialData.getClanOfficialList();
    });
  }

  private show(): void {
    const { Utils } = lumo;
    const { ClanOfficialList, WelfareCd, canGetAward } = lumo.ClanOfficialData;
    const left = secondsUntil(WelfareCd);
    // `claim` goes by this same grey, so the button's look and what it allows agree.
    this.btnClaim.gray = left > 0;
    this.lblAward.text = left > 0 ? rich(TEXT.nextIn, Utils.formatTime(left)) : Utils.getRichSilver() + canGetAward;
    this.members.items = ClanOfficialList;
  }

  private claim(): void {
    if (this.btnClaim.gray) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.cooling);
    // The red point goes out at the tap, without waiting for the answer, both in the shared tool
    // bar and on this button.
    if (this.hasRedPoint) {
      notify(lumo.ToolBarCommand.HideRedPoint, lumo.RedPointType.ClanOfficialWelfare);
      this.btnClaim.showRedPoint(false);
    }
    lumo.ClanOfficialData.getClanOfficialAware();
  }
}

export class ClanOfficialWelfareItem extends ListItemRenderer<ClanOfficialEntry> {
  declare head: RoleHead;
  declare lblCompany: Label;
  declare lblPost: Label;
  declare lblOffice: Label;
  declare imgState: Image;
  declare lblContribution: Label;
  declare lblTerm: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanOfficialWelfareItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.head, this.showElection);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, company_level, clan_position, official_id, state, end_time } = this.data;
    this.head.role = this.data;
    this.lblCompany.text = known`${nick} Lv ${company_level}`;
    this.lblPost.text = lumo.ClanInfo.getPosition(clan_position);
    this.imgState.visible = state > 0;
    // State 1 gets the first picture, and 2 or above the second. At 0 the picture is hidden and
    // its source left alone.
    if (state > 0) this.imgState.source = state === IMPEACHED ? 'FClan_tanhe_png' : 'FClan_canxuan_png';
    this.lblOffice.text = official_id ? lumo.ConfigOfficial.postName(official_id) : text(TEXT.noOffice);
    this.lblOffice.textColor = official_id ? colours.gold : colours.quiet;
    this.lblContribution.text = `X${lumo.ClanOfficialData.contributionOf(this.data)}`;
    this.lblTerm.visible = official_id > 0;
    // Held at 0, because a term can run out before the new list arrives.
    this.lblTerm.text = lumo.Utils.formatTime(Math.max(0, secondsUntil(end_time)));
  }

  private showElection(): void {
    if (!this.data || this.data.state < STANDING) return;
    const id = this.data.election_id;
    // The thousands of the id give the type, so 2003 opens type 2. The election itself follows
    // only if its details are already known.
    notify(lumo.OfficialCommand.OFFICIAL_MAIN, { type: Math.floor(id / 1000) });
    if (lumo.DataUserOfficialInfo.GetElectionInfo(id)) notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id });
  }
}
