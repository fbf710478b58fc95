import { ActivityDot } from '../../../core/ActivityDot.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../../engine/kit/Label.ts';
import { Ease } from '../../../engine/time/Tween.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { PCWCommand } from '../PCWCommand.ts';
import { type Competitor, PCWData } from '../PCWData.ts';
import { PCWModel } from '../PCWModel.ts';
import { PCWStageView } from '../PCWStageView.ts';
import { isKnockout, PCWST, RINGS, stageOfRing } from '../stages.ts';
import { beacon, clockTime } from '../terms.ts';
import { BOARD, SCENE } from './board.ts';
import type { KnockoutHeadIcon } from './KnockoutHeadIcon.ts';
import type { KnockoutRing } from './KnockoutRing.ts';

const TEXT = { rounds: 717118, decided: 717268 };
/** The lines light one level after another, so that the eye follows the winners in. */
const LIGHTING = { perLevel: 220, fade: 320 };

/** Each half of the bracket sends one to the final. */
type Half = 'top' | 'bottom';
const HALF = 4;
const WINS_TO_FINAL = 2;

/** The bracket of the last eight. */
export class PCWKnockoutView extends PCWStageView {
  declare lbl_title: Label;
  declare lbl_tip: Label;
  declare label_record: Label;
  declare img_hot: Group;
  declare group_headIcon: Group;
  declare group_ring: Group;
  declare group_champion: Group;
  declare championHead: RoleHead;
  declare lbl_champion: Label;
  /** What the middle holds until there is a champion. */
  declare group_final: Group;
  declare img_cup: Image;
  declare seat_top: Image;
  declare seat_bottom: Image;
  declare finalist_top: RoleHead;
  declare finalist_bottom: RoleHead;
  declare lbl_finalist_top: Label;
  declare lbl_finalist_bottom: Label;
  [ring: `ring_${number}`]: KnockoutRing;
  [path: `path_${string}`]: Group;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('PersonalCrossWar/KnockoutSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.label_record, () => PCWModel.GReqIndividualCombatRecord());
    this.tap(this.img_hot, () => PCWModel.GReqIndividualCombatHotRank(), { spring: true });
    for (const id of RINGS) this.wire(this[`ring_${id}`]);
    this.hear(PCWCommand.refresh_Knockout, this.initUI);
    this.initUI();
  }

  private wire(ring: KnockoutRing): void {
    Object.assign(ring.m_pBg, { x: -ring.x, y: -ring.y - BOARD.top, ...SCENE });
    const open = (): void => {
      this.group_ring.setChildIndex(ring, this.group_ring.children.length - 1);
      ring.showRound();
    };
    this.tap(ring.m_pRecord, open, { spring: true });
  }

  override onrefresh(): void {
    this.initUI();
  }

  override onBack(): void {
    this.initUI();
  }

  initUI(): void {
    const stage = PCWData.activityStepType;
    this.showHeading(stage);
    for (const [id, state] of PCWData.ringInfo) {
      const ring = this[`ring_${id}`];
      ring.visible = stage >= stageOfRing(id);
      ring.setData(state);
    }
    for (const path of PCWData.winPath) this.light(path);

    const competitors = [...PCWData.competitorsInfo.values()];
    const hasChampion = PCWData.winPath.some((path) => path.startsWith('2_'));
    if (hasChampion && !this.group_champion.visible) this.crown(competitors.find(({ isWin }) => isWin));
    this.group_final.visible = !hasChampion;
    this.img_cup.visible = !this.ring_7.visible;
    const finalists = competitors.filter(({ winCount }) => winCount >= WINS_TO_FINAL);
    this.seat(
      'top',
      finalists.find(({ index }) => index <= HALF),
    );
    this.seat(
      'bottom',
      finalists.find(({ index }) => index > HALF),
    );
    const icons = this.group_headIcon.children as KnockoutHeadIcon[];
    for (const [place, icon] of icons.entries()) {
      const competitor = competitors.find(({ index }) => index === place + 1);
      icon.visible = Boolean(competitor);
      if (!competitor) continue;
      icon.setData(competitor);
      icon.updateWinInfo(competitor, hasChampion);
    }
    fitAlike(icons.map(({ lbl_name }) => lbl_name));
  }

  private showHeading(stage: PCWST): void {
    const name = PCWData.getNameByStepType(Math.min(stage, PCWST.FINAL_RACE_CG));
    const times = [PCWData.first_battle, PCWData.second_battle, PCWData.third_battle].map(clockTime);
    this.lbl_title.text = name;
    this.lbl_tip.text = stage >= PCWST.SHOW_TIME_CG ? text(TEXT.decided) : text(TEXT.rounds, ...times, name);
    if (isKnockout(stage)) beacon.shown(ActivityDot.PCWKnockout_8 + stage - PCWST.QUARTER_RACE_CG);
  }

  private light(path: string): void {
    for (const picture of this[`path_${path}`].children as Image[]) {
      const source = String(picture.source);
      if (!source.includes('Lose')) continue;
      picture.source = source.replace('Lose', 'Win');
      picture.alpha = 0.2;
      this.tween(picture)
        .wait(parseInt(path) * LIGHTING.perLevel)
        .to({ alpha: 1 }, LIGHTING.fade);
    }
  }

  /** His chair waits for a finalist. */
  private seat(half: Half, finalist: Competitor | undefined): void {
    this[`seat_${half}`].visible = !finalist;
    this[`finalist_${half}`].visible = Boolean(finalist);
    this[`finalist_${half}`].role = finalist ?? null;
    this[`lbl_finalist_${half}`].text = finalist?.nick ?? '';
  }

  private crown(champion: Competitor | undefined): void {
    this.championHead.role = champion ?? null;
    this.lbl_champion.text = champion?.nick ?? '';
    Object.assign(this.group_champion, { visible: true, alpha: 0, scaleX: 0.6, scaleY: 0.6 });
    this.tween(this.group_champion)
      .wait(2 * LIGHTING.perLevel)
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, LIGHTING.fade, Ease.backOut);
  }
}
