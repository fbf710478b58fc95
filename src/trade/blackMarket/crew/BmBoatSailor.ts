/*
 * Draws the boat's crew and lets the player fill it by hand or with the strongest idle staff. The
 * server's strengths arrive through REFRESH_SAILOR, and showCrew redraws the panel from them and
 * from StaffData. Rows and picker do not call this panel: they send REFRESH_EDITSAILORTEAM, with a
 * slot number to open the picker or 'se' to close it.
 */
import { TeamEditor } from '../../../contest/team/TeamEditor.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { explainRoom } from '../tour.ts';
import { CREW_SLOTS } from '../voyage.ts';
import { BmSelectSailorItem, type CrewSlot } from './BmSelectSailorItem.ts';
import { BmSelectSailorSubView } from './BmSelectSailorSubView.ts';
import { BmUtils, crewPost } from './BmUtils.ts';

const TEXT = { nobodyIdle: 308207, strength: 690703, aboard: 690781 };

/** The boat's crew: the boss, and six slots to fill. */
export class BmBoatSailor extends TeamEditor<CrewSlot> {
  picker: BmSelectSailorSubView | null = null;
  /** The server's strengths by staff id; the slots are not shown before it has been heard. */
  private capabilities: Map<number, number> | null = null;

  constructor() {
    super();
    this.initApp('BlackMarket/BmBoatSailorSkin');
    this.currentState = 'BlackMarket';
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.list.rowClass = BmSelectSailorItem;
    this.m_pUpBtn.visible = false;
    this.tap(this.AppointBtn, this.appoint);
    this.tap(this.TrainBtn, this.train);
    this.hear(BlackMarketCommand.REFRESH_SAILOR, ({ staffCpaInfos }) => {
      this.capabilities = new Map(staffCpaInfos.map(({ staffId, capability }) => [staffId, capability]));
      this.showCrew();
    });
    // A slot number must not be 0, since a falsy value counts as a plain request to redraw.
    this.hear(BlackMarketCommand.REFRESH_EDITSAILORTEAM, (slot) => {
      if (slot === 'se') this.closePicker();
      else if (slot) this.pick(slot);
      else this.showCrew();
    });
    // The field is static and would outlive the panel, leaving an old sailor's cards to be asked
    // about at a later signing on.
    this.atEnd(() => (BmUtils.EditTeamTempData = null));
    this.onrefresh();
    explainRoom();
  }

  override onrefresh(): void {
    BlackMarketModel.GReqBlackTradeStaffCapability().for(this, {
      // The client's own reckoning serves then, and the crew can still be changed.
      failed: () => {
        // Strengths heard earlier are kept. Otherwise the empty map lets the list past the check
        // in showCrew, and GetStaffScore supplies the scores.
        this.capabilities ??= new Map();
        this.showCrew();
      },
    });
    this.showCrew();
  }

  private showCrew(): void {
    const { StaffData } = lumo;
    const { capabilities } = this;
    const count = BlackMarketData.getTeamsNum();
    this.showBoss(TEXT.strength);
    this.AppointBtn.visible = count < 2;
    this.TrainBtn.visible = count >= 2;
    this.NumsLab.text = text('blackMarket.crewCount', count);
    if (this.picker?.visible) this.picker.onSortStaffList();
    // Boss, buttons and count are drawn even while the strengths are awaited; the list and the
    // total wait for them.
    if (!capabilities) return;
    const crew = StaffData.getPirates();
    let total = lumo.ClanUtil.GetHeroScore();
    this.m_pListView.items = CREW_SLOTS.map((pos_id): CrewSlot => {
      const sailor = crew[pos_id];
      if (!sailor) return { pos_id };
      // A server strength of 0 stands, as ?? falls back only where the id is absent.
      const score = capabilities.get(sailor.staff_id) ?? StaffData.GetStaffScore(sailor.staff_id);
      total += score;
      return Object.assign(sailor, { pos_id, edit_view: true as const, score });
    });
    this.GradeLab.text = lumo.Utils.ConvertNumberCommon(total);
  }

  private pick(slot: number): void {
    this.picker ??= this.addChild(new BmSelectSailorSubView());
    this.showPicker(true);
    this.picker.setPosition(slot);
  }

  private closePicker(): void {
    BmUtils.EditTeamTempData = null;
    // Hidden before the redraw, so that showCrew does not sort a picker that is going away.
    this.showPicker(false);
    this.showCrew();
  }

  private showPicker(shows: boolean): void {
    if (this.picker) this.picker.visible = shows;
    this.m_pGroup.visible = !shows;
  }

  private appoint(): void {
    const { MessageTip, StaffData } = lumo;
    const best = StaffData.GetIdleStaffList().sort((a, b) => b.score - a.score);
    if (!best.length) return MessageTip.AddMessageInfo2Tag(TEXT.nobodyIdle);
    // Three idle staff with scores 50, 90 and 70 make three requests: 90 goes to slot 1, 70 to
    // slot 2 and 50 to slot 3.
    const asked = CREW_SLOTS.slice(0, best.length).map((slot) =>
      BlackMarketModel.GReqStaffSetPosition(best[slot - 1].staff_id, crewPost(slot)),
    );
    // Tied to the last request alone, so the message comes once and not for each sailor.
    asked.at(-1)?.for(this, () => MessageTip.AddMessageInfo2Tag(TEXT.aboard));
    this.showCrew();
  }

  private train(): void {
    const list = lumo.StaffData.getPirates();
    notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list, filter: { position: lumo.StaffPositionFilter.Team } });
  }
}
