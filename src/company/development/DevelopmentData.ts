/*
 * Sends the requests for research, composing and raising the rate, and applies their answers.
 * Pieces are counted in the bag each time they are asked for, so the list of raised rates is the
 * only state kept here. Research and composing hold new items back while their celebration is to
 * come. An empty list in their answers means failure, which is celebrated too, so that the hold
 * comes to its end. A rate starts as the table's, is replaced by what gold has raised, and falls
 * back to the table's when a drawing succeeds.
 */
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import type { GResChipResearch, GResDrawingSynthesis, SynthesisRate } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';
import { PublicPressure } from '../pressure/PublicPressure.ts';

const RATE_ROSE = 721284;

/** Research of a public building's pieces, and composing them to its drawing. Team and campaigns are in the base class. */
export class DevelopmentData extends PublicPressure {
  /** The rates that gold has raised, per mille. */
  static SynthesisRateList: SynthesisRate[] = [];

  /**
   * Static members are set up in order, so SynthesisRateList already has its empty start value
   * when the class is handed over.
   */
  static {
    freshAtLogout(this);
  }

  // ── Pieces ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static GetPartItemCount(itemId: number): number {
    return lumo.BagData.GetNum(itemId);
  }

  /**
   * Counts kinds, not pieces: five of one piece and none of the other six give [1, 7].
   */
  static GetBuildingPartCount(type: number): [held: number, kinds: number] {
    const parts = lumo.ConfigBuildingPublic.GetPartTypeWithPublicType(type);
    return [parts.filter((part) => this.GetPartItemCount(part) > 0).length, parts.length];
  }

  /** One at a time: what is won stays out of the bag until its celebration has shown it. */
  static DevelopmentResearchBuildingReq(building_type: number, money_type: number): void {
    if (lumo.PushNotify.IsStopPlayItem) return;
    request(
      ConfigProto.GReqChipResearch,
      { building_type, money_type },
      {
        hold: ['items'],
        // A failed research answers with an empty list that names no building, so the type asked
        // for is passed along.
        answered: (answer, isKnown) => this.DevelopmentResearchBuildingResp(answer, building_type, isKnown),
        addsTo: () => lumo.LanternAndLoverData.getOtherDataByType(lumo.ActivityTyps.TotalChipResearch)?.total,
        reads: () => lumo.GameData.reload(ConfigProto.PRO_REQ_DEPARTMENTLIST),
      },
    );
  }

  /** With `isKnown` the activity has counted it. */
  static DevelopmentResearchBuildingResp({ list }: GResChipResearch, type: number, isKnown = false): void {
    const { ConfigBuildingPublic, EffectManager } = lumo;
    const reveal = (item_id: number, is_success: boolean, building_type: number) =>
      EffectManager.startupEffect(IEffectType.DevelopmentResearch, { item_id, is_success, building_type });

    // Done for a failure as well, since a failed research also uses up a try.
    lumo.DepartmentData.setDepartmentNum(DepartmentType.Development);
    if (!isKnown) lumo.LanternAndLoverData.updateActComDataOfNum(lumo.ActivityTyps.TotalChipResearch);
    for (const { item_id } of list) {
      lumo.MainTaskModule.CurrCheckKeyType('researchCount');
      reveal(item_id, true, ConfigBuildingPublic.GetPublicTypeWithChipType(item_id));
    }
    if (!list.length) {
      // A failure has no piece of its own to show, so the building's first one stands in its
      // celebration.
      const [first] = ConfigBuildingPublic.GetPartTypeWithPublicType(type);
      // If there is no piece to show, no celebration starts that could end the hold. It is then
      // let go here, because otherwise the items would stay held.
      if (first) reveal(first, false, type);
      else letGo('items');
    }
    notify(lumo.DevelopmentCommand.Refresh_DevelopmentCompositePanel);
  }

  // ── Rates ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static getSynthesisRateList(): void {
    query(ConfigProto.PRO_REQ_SYNTHESISRATELIST, {}, ({ list }) => {
      // Replaces the whole list, so an entry taken from rateEntry earlier is no longer the one in
      // use.
      this.SynthesisRateList = list;
      notify(lumo.DevelopmentCommand.Refresh_DevelopmentCompositePanel);
    });
  }

  /**
   * Returns the stored entry itself. Callers change the rate through it.
   */
  private static rateEntry(type: number): SynthesisRate | undefined {
    return this.SynthesisRateList.find(({ building_type }) => building_type === type);
  }

  /** 0 for a building whose rate is still the table's. */
  static GetBuildingCompositeRateWithType(type: number): number {
    return this.rateEntry(type)?.synthesis_rate ?? 0;
  }

  /**
   * The request is returned so that the panel can attach its free callback to it.
   */
  static DevelopmentCompositeRateAddReq(building_type: number) {
    return request(
      ConfigProto.GReqSynthesisRateAdd,
      { building_type },
      { again: true, answered: (raised) => this.takeRate(raised), reads: () => this.getSynthesisRateList() },
    );
  }

  /**
   * The answer carries the new rate, not the rise. From 760 to 810 the message says 50 / 10 = 5.
   * The first raise of a building finds no entry and adds one without a message.
   */
  private static takeRate({ building_type, synthesis_rate }: SynthesisRate): void {
    const entry = this.rateEntry(building_type);
    if (entry) {
      // After a drawing was made the entry is 0, and the rate that rose was the table's.
      const before = entry.synthesis_rate || (Config.BuildingPublic[building_type]?.ComposeClientRate ?? 0);
      if (synthesis_rate > before) lumo.MessageTip.AddMessageInfo(rich(RATE_ROSE, (synthesis_rate - before) / 10));
      entry.synthesis_rate = synthesis_rate;
    } else {
      this.SynthesisRateList.push({ building_type, synthesis_rate });
    }
    notify(lumo.DevelopmentCommand.Refresh_DevelopmentCompositePanel);
  }

  // ── Drawings ───────────────────────────────────────────────────────────────────────────────────────────────────

  static DevelopmentCompositeBuildingReq(building_type: number): void {
    // Counted again at sending, because pieces may have gone since the tap, and because callers
    // other than the panel come straight here.
    const [held, kinds] = this.GetBuildingPartCount(building_type);
    if (held < kinds) return;
    request(
      ConfigProto.GReqDrawingSynthesis,
      { building_type },
      {
        pays: true,
        hold: ['items'],
        // The type is kept with each request, so that with two under way a failure is still told
        // of the right building.
        answered: (answer) => this.DevelopmentCompositeBuildingResp(answer, building_type),
        reads: () => this.getSynthesisRateList(),
      },
    );
  }

  static DevelopmentCompositeBuildingResp({ list }: GResDrawingSynthesis, building_type: number): void {
    const effects = lumo.EffectsNotify.getInstance();
    for (const { item_id } of list) {
      const type = lumo.ConfigBuildingPublic.GetPublicTypeWithItemType(item_id);
      const entry = this.rateEntry(type);
      // 0 makes GetBuildingCompositeRateWithType report no raised rate. The failure branch below
      // leaves the entry alone, so a bought rate survives it.
      if (entry) entry.synthesis_rate = 0;
      lumo.MainTaskModule.CurrCheckKeyType('chipCount');
      effects.StartEffectComposite(item_id, true, type);
    }
    if (!list.length) {
      const tried = Config.BuildingPublic[building_type];
      // A failure shows the drawing that was tried for. Without a table row there is nothing to
      // show, and the hold is let go directly.
      if (tried) effects.StartEffectComposite(tried.NeedDrawing, false, tried.PublicType);
      else letGo('items');
    }
    notify(lumo.DevelopmentCommand.Refresh_DevelopmentResearchPanel);
    notify(lumo.DevelopmentCommand.Refresh_DevelopmentCompositePanel);
  }
}
