import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { Stop } from '../../core/chores.ts';
import { RoleDot } from '../../core/RoleDot.ts';
import { Config } from '../../core/tables/Config.ts';
import { rich } from '../../core/words.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { BlockLayout } from './BlockLayout.ts';
import { lockOf } from './catalogue.ts';
import { maxAddition, neededBy, trafficOf } from './greenery.ts';
import { environmentTotal } from './prices.ts';

const TEXT = { illegalSpot: 599998, overLimit: 599949, removeAll: 599921 } as const;
/** Milliseconds between two items of the fill, and until its button begins to glow. */
const FILL_STEP = 50;
const GLOW_AFTER = 5000;
/** Frames and degrees. */
const WOBBLE = [
  [6, 20],
  [12, -15],
  [18, 10],
  [24, -8],
  [30, 5],
  [36, -3],
  [42, 2],
  [46, -1],
  [56, 0],
  [80, 0],
];

const isItem = (type: number): boolean => lumo.ConfigBuildingShop.GetShopType(type) === BuildingType.Environment;

/** The editor's work on a block that is built on: environment items wait in a queue, and go to the server together. */
export class Decorator {
  /** The addition of the block's shop with the queue counted in, per mille; unset until something has been counted. */
  effect_value?: number;
  isOneKeyBuilding = false;
  isHightClassEnv = false;
  private stopGlowing: Stop = () => {};

  constructor(private readonly editor: BlockLayout) {
    const { imgConfirm, OneKeyEnvEff } = editor;
    editor.atEnd(() => [imgConfirm, OneKeyEnvEff].forEach((part) => Tween.removeTweens(part)));
    editor.hear(lumo.MenuCommand.UPDATEINFO, () => this.RefreshEnvironmentBuildCost());
  }

  private get queue() {
    return this.editor.board.m_pCreateEnvItes;
  }

  /** Counts what stands on the block. */
  handleEnvAddItem(): void {
    const { editor } = this;
    if (editor.m_pBuildShopType) this.effect_value = editor.envItem.setInfo(editor.m_pBuildShopType, editor);
    for (const type of editor.standingTypes) if (trafficOf(type) > 0) editor.envItem.addHightClassEffectValue(type);
  }

  showTab(kind: BuildingType): void {
    const { envItem } = this.editor;
    this.isHightClassEnv = kind === BuildingType.HightClassEnvironment;
    envItem.setType(kind);
    envItem.resetAdditionValue();
    if (this.effect_value !== undefined) this.recount();
    this.RefreshEnvironmentBuildCost();
    this.offerTools();
  }

  /** While nothing waits, the tools that work on the whole block stand in the place of confirm and cancel. */
  offerTools(): void {
    const { editor } = this;
    const isIdle = !this.queue.length && !editor.board.m_pCreateBuilds;
    const canGain = this.effect_value !== undefined && this.effect_value < maxAddition();
    editor.grpSize.visible = !isIdle;
    editor.imgRemove.visible = isIdle && this.hasItems;
    this.offerOneKey(isIdle && editor.m_pisSpecialBuilded && canGain && !this.isHightClassEnv);
  }

  get hasItems(): boolean {
    return this.editor.standingTypes.some(isItem);
  }

  private offerOneKey(offered: boolean): void {
    const { editor } = this;
    const glow = editor.OneKeyEnvEff;
    this.stopGlowing();
    Tween.removeTweens(glow);
    glow.alpha = 0;
    editor.grpOneKey.visible = editor.OneKeyEnv.visible = offered;
    if (!offered) return;
    this.stopGlowing = editor.after(GLOW_AFTER, () => {
      glow.alpha = 1;
      NTweenAction.create(glow, 0, 0, true).next(80).alphaTo(0.2).next(140).alphaTo(1).loop(true).play();
    });
  }

  // ── The queue ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** The item that has just been placed joins the queue, if it found a spot. */
  enqueue(): void {
    this.editor.board.enqueue();
    this.showQueue();
  }

  /** The item that found no spot goes, or else the last one of the queue. */
  takeBack(): void {
    const { board } = this.editor;
    if (board.m_pCreateBuilds) board.discard();
    else board.takeBack(1);
    this.showQueue();
  }

  private showQueue(): void {
    this.recount();
    this.RefreshEnvironmentBuildCost();
    this.offerTools();
  }

  private recount(): void {
    const { editor } = this;
    this.effect_value = editor.envItem.updateInfo(this.queue, editor.buildings, editor);
  }

  private RefreshEnvironmentBuildCost(): void {
    const { envItem, m_pBuildMoneyType: money } = this.editor;
    envItem.setBuildCost(
      money,
      environmentTotal(
        this.queue.map((item) => item.buildType),
        money,
      ),
    );
  }

  confirm(): void {
    const { editor, queue } = this;
    // An item that found no spot of its own may have been dragged to one since.
    if (editor.board.enqueue()) this.showQueue();
    if (!queue.length) return;
    const standing = editor.buildings.length - (editor.m_pBuildShopType ? 1 : 0);
    if (queue.some((item) => !item.isRight)) {
      lumo.MessageTip.AddMessageError2Tag(TEXT.illegalSpot);
    } else if (queue.length + standing > Number(Config.BuildingSystem.Land_Environment_Limit?.Value)) {
      lumo.MessageTip.AddMessageError2Tag(TEXT.overLimit);
    } else {
      lumo.DotUtils.sendTPBuildEnvDot(RoleDot.D_BTN_BUILD_ENV);
      lumo.SceneOperModel.EnvItemAddReq(editor.tile, queue, editor.m_pBuildMoneyType, () => this.EnvsAddRes());
    }
  }

  private EnvsAddRes(): void {
    if (this.editor.m_pIsClosed) return;
    this.editor.Layout_Return();
    lumo.UpManager.close(false);
    lumo.TaskGuide.hideArrow();
  }

  removeAll(): void {
    const { editor } = this;
    const cleared = (): void => {
      if (editor.m_pBuildShopType) lumo.ShopData.BuildingInfoDetailsReq();
      editor.showBuilds();
      editor.envItem.resetAdditionValue(0);
      this.showQueue();
    };
    lumo.UpManager.dialog(
      rich(TEXT.removeAll),
      (ok) => ok && lumo.SceneOperModel.BlockClearEnvReq(editor.tile).for(editor, cleared),
    );
  }

  // ── One key ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Plants what the shop needs, one type after the other, until it has all that it can gain. */
  oneKeyEnvClick(): void {
    if (this.isOneKeyBuilding) return;
    const { editor } = this;
    const types = neededBy(editor.m_pBuildShopType)
      .filter((type) => trafficOf(type) <= 0)
      .sort()
      .reverse();
    const step = (): void => {
      if (!this.plant(types[0])) types.shift();
    };
    this.isOneKeyBuilding = true;
    lumo.TaskGuide.hideArrow();
    step();
    const stop = editor.every(FILL_STEP, () => {
      if (types.length && (this.effect_value ?? 0) < maxAddition()) {
        step();
        return;
      }
      stop();
      this.isOneKeyBuilding = false;
      if (this.queue.length) this.showImgConfirmEffect();
      editor.showGuide();
    });
    lumo.DotUtils.sendTPBuildEnvDot(RoleDot.D_BTN_QUICK);
    this.showImgConfirmEffect();
  }

  /** Whether one more item of the type has joined the queue. */
  private plant(type: number | undefined): boolean {
    const { editor } = this;
    const offer = editor.shelf.offers.find((one) => one.type === type);
    if (!offer || lockOf(offer)) return false;
    const before = this.queue.length;
    editor.listViewClick(offer);
    if (editor.board.m_pCreateBuilds) editor.cancelBuild();
    return this.queue.length > before;
  }

  private showImgConfirmEffect(): void {
    this.stopWobble();
    const wobble = NTweenAction.create(this.editor.imgConfirm, 0, 0, true);
    for (const [frame, degrees] of WOBBLE) wobble.next(frame).rotateTo(degrees);
    wobble.loop(true).play();
  }

  stopWobble(): void {
    Tween.removeTweens(this.editor.imgConfirm);
    this.editor.imgConfirm.rotation = 0;
  }
}
