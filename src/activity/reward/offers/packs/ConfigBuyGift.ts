import { freshAtLogout } from '../../../../core/atLogout.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { IGoldType } from '../../../../core/shared/paidGoods.ts';
import { Config, type Row } from '../../../../core/tables/Config.ts';
import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResActivity, GResGiftView } from '../../../../net/messages.ts';
import { query } from '../../../../net/request.ts';
import { sellsLess } from '../../../data/sellsLess.ts';
import type { ActivityTab } from '../../../notice/ActivityItem.ts';
import { PackState } from './PackState.ts';

const NOVICE_PACK = 731700;

export interface StageTab extends ActivityTab {
  stage: number;
  state: number;
}

/** The ladder of packs for money: stage 0 is the novice pack, the others are the super-value packs. */
export class ConfigBuyGift {
  /** The pack that the player has come to; equal to the number of stages when all are received. */
  static m_packStage = 0;
  /** 1 when it is bought and waits to be received. */
  static m_packState = 0;
  /** By stage. */
  static m_giftStates: PackState[] = [];
  /** How long the novice pack's extra reward lasted when the server was asked, and when that was. */
  static oneYuanLeftTime = 0;
  static oneYuanResTime = 0;
  /** The new server's hub shows its super-value packs. */
  static isShowingSuperValue = false;
  /** Without it the packs begin at stage 1. */
  static OneRechargeData: GResActivity | null = null;

  static readonly claerPack = freshAtLogout(this);

  static getGiftById(stage: number): Row<'BuyGift'> | undefined {
    return Config.BuyGift[stage];
  }

  static getGiftNumber(): number {
    return Object.keys(Config.BuyGift).length;
  }

  // ── What is sold ──

  /** On this platform. */
  static getBuyGoldConfig(Type: IGoldType, SubType: number): Row<'BuyGold'>[] {
    const rows = lumo.GameConfig.select('BuyGold', { Platform: lumo.BuyGoldData.OSType(), Type, SubType });
    return Object.values(rows ?? []).sort((a, b) => a.Idx - b.Idx);
  }

  static getBuySecConfig(type: IGoldType, subType: number): Row<'BuyGold'> | undefined {
    return this.getBuyGoldConfig(type, subType).at(0);
  }

  /** What `recharge` of `BuyGoldData` asks for; 0 where it is not sold. */
  static getGiftIndex(type: IGoldType, subType: number): number {
    return this.getBuySecConfig(type, subType)?.Idx ?? 0;
  }

  // ── The player's way up ──

  static requestGifList(): void {
    if (this.hasGift()) query(ConfigProto.GReqGiftView, {}, (answer) => this.onRequestGiftList(answer));
  }

  static onRequestGiftList({ list, left_time }: GResGiftView): void {
    const { ActivityCommand, MenuBtnData, Utils } = lumo;
    this.oneYuanLeftTime = left_time;
    this.oneYuanResTime = Utils.getServerTime();
    const states = Array.from({ length: this.getGiftNumber() }, () => PackState.open);
    // The first word about a stage counts.
    for (const { sub_type, state } of list) if (states[sub_type] === PackState.open) states[sub_type] = state;
    this.m_giftStates = states;
    this.m_packStage = this.OneRechargeData ? 0 : 1;
    this.skipReceived();
    notify(ActivityCommand.RefreshNovicePackPanel);
    MenuBtnData.RefreshBtn('NoticeBtn');
    this.addButton();
  }

  private static skipReceived(): void {
    while (this.m_giftStates[this.m_packStage] === PackState.received) this.m_packStage++;
    this.m_packStage = Math.min(this.m_packStage, this.getGiftNumber());
    this.m_packState = Number(this.m_giftStates[this.m_packStage] === PackState.bought);
  }

  static enterNextStage(): void {
    this.m_giftStates[this.m_packStage] = PackState.received;
    this.skipReceived();
  }

  static hasGift(): boolean {
    return this.m_packStage < this.getGiftNumber();
  }

  static HasSuperValuePack(): boolean {
    return this.m_giftStates.slice(1).includes(PackState.bought);
  }

  static isShowSuperValuRedPot(): boolean {
    return this.HasSuperValuePack();
  }

  static getStateByStage(stage: number): PackState {
    return this.m_giftStates[stage] ?? PackState.open;
  }

  static ChangeStateByStage(stage: number, state: PackState): void {
    this.m_giftStates[stage] = state;
    lumo.MenuBtnData.RefreshBtn('NoticeBtn');
  }

  /** Stage 0 is the novice pack, which has a button of its own. */
  static GetSuperValueCenterActList(): StageTab[] {
    return this.m_giftStates.slice(1, sellsLess() ? 3 : undefined).map((state, place) => {
      const type = ActivityTyps.ActivitySuperValuePack;
      return { type, stage: place + 1, state, needNotice: state === PackState.bought };
    });
  }

  // ── The novice pack's button ──

  static isShowOneIcon(): boolean {
    const isHeld = this.m_giftStates[0] === PackState.held;
    return (this.m_packStage === 0 || isHeld) && !lumo.SourceUtils.isWechatLimit();
  }

  static isShowOneRedPot(): boolean {
    return this.m_packStage === 0 && this.m_packState === 1;
  }

  private static addButton(): void {
    const { ActivityCommand, AppConfig, MenuBtnData } = lumo;
    const name = 'BuyGift';
    const button = {
      name,
      icon: AppConfig.IsChecking ? 'FActivity1_Gift_icon_png' : 'FActivity_Gift_icon_png',
      lan: NOVICE_PACK,
      visible: () => this.isShowOneIcon(),
      point: (first: boolean) => first || this.isShowOneRedPot(),
      effct: (first: boolean) => first,
      command() {
        MenuBtnData.RefreshBtn(name, 2);
        notify(ActivityCommand.NovicePackPanel);
      },
    };
    MenuBtnData.AddBtn(button, true);
  }
}
