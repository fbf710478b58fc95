import type { EImageSprite } from '../../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../../anim/sprites/ImageEffectType.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { letGo } from '../../../net/holds.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ITileAction } from '../../../core/shared/mapTypes.ts';
import { TileGID } from '../../../core/TileGID.ts';
import type { FestiveTree, TreeNews } from '../tasks/christmas/ChristmasData.ts';
import { festiveSetting } from './festiveSetting.ts';

const TEXT = {
  filled: 710741,
  chances: 710742,
  about: 710743,
  water: 710744,
  buy: 710745,
  ok: 710651,
  speedUp: 307015,
  isFinished: 710784,
  boughtAll: 44007,
};
const [PALE_GOLD, RED] = ['#F7E08E', '#FF0000'];
const ON_THE_TREE = { x: -325, y: -362, scale: 1.5 };

/** A tree in the city that everybody waters until it shines. */
export class ChristmasWater extends BasePanel<FestiveTree> {
  declare btn_water: ComButton;
  declare img_add: DisplayObject;
  declare lbl_times: Rich;
  declare lbl_maxTimes: Label;
  declare lbl_hasTimes: Label;
  declare group_cd: Group;
  declare cd_time: Label;
  declare Lbl_SpeedCost: Rich;
  declare group_water: Group;
  declare lbl_addTip: Label;
  declare group_lantern: Group;

  /** False while the tree lights up. */
  private can_play = true;
  private light!: EImageSprite;
  private glow!: EImageSprite;
  private readonly tree: FestiveTree;

  constructor(tree: FestiveTree) {
    super(tree);
    this.tree = { ...tree };
    this.initApp('activity/Christmas/ChristmasWater');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand } = lumo;
    this.light = this.addSprite(ImageEffectType.Eff_MA_Lantern_Light, this.group_lantern, ON_THE_TREE);
    this.glow = this.addSprite(ImageEffectType.Eff_MA_Lantern_Loop, this.group_lantern, ON_THE_TREE);
    if (this.secondsLeft > 0) ImageEffect.runAction(this.glow);
    this.lbl_maxTimes.text = `/ ${festiveSetting('Beat_Times_Add_Max')}`;
    this.tap(this.btn_water, this.act);
    this.tap(this.img_add, this.buyChances, { spring: true });
    this.hear(ActivityCommand.ChristmasWater_Refresh, (news) => {
      this.take(news);
      this.showChances(this.tree.role_count);
    });
    this.hear(ActivityCommand.ChristmasWater_ClearCd, this.countUp);
    this.every(1000, this.showWait);
    this.atEnd(() => this.leave());
    this.showChances(this.tree.role_count);
    this.initView();
  }

  /** Others have watered it meanwhile. */
  override onrefresh(): void {
    lumo.ChristmasData.readTree(this.tree);
  }

  private leave(): void {
    const { BlockData, ChristmasData, MapCommand } = lumo;
    // Nobody is left to tell of what a watering brings, though its answer may still be on the way.
    if (!this.can_play || !ChristmasData.can_request) letGo('items');
    ChristmasData.can_request = true;
    // By now the map on show may be another, with a block of its own at that place.
    const tile = this.tree.remainCount === 0 && BlockData.vertexOf(TileGID.at(this.tree));
    if (tile) notify(MapCommand.MAP_TILE_ACTION, { tile, act: ITileAction.BLOCKDISCARD, data: false });
  }

  // ── What is shown ──

  private get secondsLeft(): number {
    return this.tree.cd_time - lumo.Utils.getServerTime();
  }

  /** Of the gold that ends the wait now. */
  private get speedPrice(): number {
    const { Value1, Value2 } = lumo.Config.Exchange.Cd_Gold;
    return Math.ceil((Number(Value2) * this.secondsLeft) / Number(Value1));
  }

  private showChances(count: number): void {
    this.lbl_times.text = `${text(TEXT.chances)}<color=${PALE_GOLD}>${count}</color>`;
  }

  private initView(): void {
    const { remainCount, role_count } = this.tree;
    const whole = festiveSetting('Npc_Hp');
    const waits = this.secondsLeft > 0;
    this.lbl_hasTimes.text = text(TEXT.filled, whole - remainCount, whole);
    this.group_cd.visible = waits;
    this.group_water.visible = !waits;
    this.btn_water.currentState = waits ? 'SYellow' : 'SBlue';
    this.btn_water.text = text(waits ? TEXT.speedUp : TEXT.water);
    this.lbl_addTip.text = text(TEXT.about);
    if (!waits) {
      ImageEffect.stopAction(this.glow);
      this.glow.visible = false;
    }
    this.showWait();
    this.btn_water.gray = remainCount === 0 || role_count === 0;
  }

  private showWait(): void {
    if (!this.group_cd.visible) return;
    const { secondsLeft, speedPrice } = this;
    if (secondsLeft <= 0) return this.initView();
    const two = (count: number): string => String(count).padStart(2, '0');
    this.cd_time.text = `${two(Math.floor(secondsLeft / 60))}:${two(secondsLeft % 60)}`;
    const colour = lumo.MoneyManager.CheckMoney(MoneyTypeConfig.MTC_GOLD, speedPrice) ? PALE_GOLD : RED;
    this.Lbl_SpeedCost.text = `${text(TEXT.speedUp)}${lumo.Utils.getRichGold()}<color=${colour}>${speedPrice}</color>`;
  }

  // ── What the server tells ──

  private take({ cd_time, role_count, day_buy_time, remainCount, changeRemainCount }: TreeNews): void {
    const { tree } = this;
    tree.cd_time = cd_time ?? tree.cd_time;
    tree.role_count = role_count ?? tree.role_count;
    tree.day_buy_time = day_buy_time ?? tree.day_buy_time;
    if (changeRemainCount) {
      tree.role_count = Math.max(0, tree.role_count - 1);
      this.lightUp();
    }
    tree.remainCount = remainCount ?? tree.remainCount;
    this.initView();
  }

  /** What was won flies into the bag when the light has faded. */
  private lightUp(): void {
    this.can_play = false;
    ImageEffect.runAction(this.light, () => {
      this.light.visible = false;
      this.can_play = true;
      letGo('items');
      if (this.secondsLeft > 0) ImageEffect.runAction(this.glow);
    });
  }

  private countUp(news: TreeNews): void {
    const before = this.tree.role_count;
    const gained = festiveSetting('Beat_Times_Buy_Beat_Times');
    this.take(news);
    if (gained <= 1) return this.showChances(this.tree.role_count);
    const roll = { count: 0 };
    this.tween(roll, { onChange: () => this.showChances(before + Math.floor(roll.count)) }).to({ count: gained }, 1000);
  }

  // ── What the player does ──

  private act(): void {
    const { ChristmasData, MessageTip, MoneyManager } = lumo;
    const { remainCount, role_count } = this.tree;
    if (!ChristmasData.can_request || !this.can_play) return;
    if (remainCount === 0) return MessageTip.AddMessageInfo2Tag(TEXT.isFinished);
    if (this.secondsLeft > 0) {
      const pay = (): void => void ChristmasData.cleanWaterTreesCD(this.tree);
      MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, this.speedPrice, undefined, pay);
    } else if (role_count === 0) this.buyChances();
    else ChristmasData.waterChristmasTrees(this.tree);
  }

  private buyChances(): void {
    const { ChristmasData, MessageTip, MoneyManager, UpManager, Utils } = lumo;
    if (this.tree.day_buy_time >= festiveSetting('Beat_Times_Buy_Beat_Limit')) {
      return MessageTip.AddMessageInfo2Tag(TEXT.boughtAll);
    }
    const price = festiveSetting('Beat_Times_Buy_Need_Gold');
    const question = rich(TEXT.buy, markup(Utils.getRichGold()), price, festiveSetting('Beat_Times_Buy_Beat_Times'));
    const pay = (): void => void ChristmasData.buyWaterTreesTimes(this.tree);
    const check = () => MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, price, undefined, pay);
    UpManager.offer(question, text(TEXT.ok), check);
  }
}
