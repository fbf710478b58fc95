/*
 * Shows the super-value pack that its list hands over in `viewData`. At each refresh the stage and
 * state are copied into fields that `PackPanel` reads, and the state in `ConfigBuyGift` goes
 * before the one handed over. Changes go through `put`, which keeps both places alike.
 */
import { notify } from '../../../../core/words.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import { lumo } from '../../../../lumo.ts';
import type { StageTab } from './ConfigBuyGift.ts';
import { PackPanel } from './PackPanel.ts';
import { type PackPrize, prizesOf } from './packPrizes.ts';
import { PackState } from './PackState.ts';

const BUTTON = 'SuperValuBtn';
/** Each stage has its own words for its car. */
const CAR = { title: 731599, content: 731600 };

/** One of the super-value packs, in whatever lists them. */
export class SuperValuePackPanel extends PackPanel<Pick<StageTab, 'stage' | 'state'>> {
  declare Title1: Image;
  declare Title2: Image;
  m_packStage = 0;
  m_packState = PackState.open;

  constructor(pack: Pick<StageTab, 'stage' | 'state'>) {
    super(pack);
    this.initApp('activity/SuperValuePackPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.atEnd(() => lumo.MenuBtnData.RefreshBtn(BUTTON));
  }

  protected get packStage(): number {
    return this.m_packStage;
  }

  protected get packState(): PackState {
    return this.m_packState;
  }

  protected get prizes(): PackPrize[] {
    const { row, packStage: stage } = this;
    // Two word numbers belong to each stage: stage 2 gives 731603 for the title and 731604 for the
    // content.
    return row ? prizesOf(stage, row.Content, { title: CAR.title + 2 * stage, content: CAR.content + 2 * stage }) : [];
  }

  override onrefresh(): void {
    const { stage, state } = this.viewData;
    // Once the server has told of the packs, its word counts.
    Object.assign(this, { m_packStage: stage, m_packState: lumo.ConfigBuyGift.m_giftStates[stage] ?? state });
    // Comes after the fields are set, because the base draws from them.
    super.onrefresh();
    this.Title1.source = `FActivity_SuperValuePack_Title1_${stage}_png`;
    this.Title2.source = `FActivity_SuperValuePack_Title2_${stage}_png`;
  }

  protected markBought(): void {
    if (lumo.ConfigBuyGift.isShowingSuperValue) this.put(this.packStage, PackState.bought);
  }

  protected received(stage: number): void {
    this.put(stage, PackState.received);
    // The answer may come after the window has closed; the shared state is still updated, but
    // nothing is drawn.
    if (!this.m_bIsClose) this.onrefresh();
    lumo.MenuBtnData.RefreshBtn(BUTTON);
    notify(lumo.ActivityCommand.SuperValuePackCenter_Refresh);
  }

  private put(stage: number, state: PackState): void {
    lumo.ConfigBuyGift.ChangeStateByStage(stage, state);
    // The window may show another stage by now, whose state must not be overwritten.
    if (!this.m_bIsClose && this.viewData.stage === stage) this.viewData.state = state;
  }
}
