import { freshAtLogout } from '../../../core/atLogout.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type {
  GPlantHelpInfo,
  GPlantTreeHelpInfo,
  GPlantTreeInfo,
  GPlantTreeRewardInfo,
} from '../../../net/messages.ts';
import { query, request } from '../../../net/request.ts';
import { isCurrent, usesUp } from '../../data/prices.ts';

export enum RichForestTreeType {
  TreeOne = 1,
  TreeTwo = 2,
  TreeThree = 3,
}

const { TreeOne, TreeTwo, TreeThree } = RichForestTreeType;
const COLOURS: Record<number, number | undefined> = { [TreeOne]: 0x2b74ad, [TreeTwo]: 0x169605, [TreeThree]: 0x902bad };
const HELPS_SHOWN = 4;
const TEXT = { isOver: 744199, names: 717806 };

const askDetails = (): void => void lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.RichForest]);

const isDue = ({ growth }: GPlantTreeInfo) => {
  return ({ limit, rewarded }: GPlantTreeRewardInfo): boolean => !rewarded && growth >= limit;
};

/** The player's three trees, who has watered them, and whose trees can be watered. */
export class RichForestData {
  /** From here on lost charges come back; 0 before the first watering. */
  static operate_time = 0;
  /** Charges that were left then. */
  static watering_times = 0;
  static treeList: GPlantTreeInfo[] = [];
  static helpList: GPlantHelpInfo[] = [];
  static plantWaterList: GPlantTreeHelpInfo[] = [];
  static selectTreeType: number = TreeOne;
  static searchText = '';

  static readonly clear = freshAtLogout(this);

  static setting(key: string): number {
    return Number(lumo.Config.ActivitySystem[`Plant_Tree_${key}`]?.Value ?? 0);
  }

  /** False once the event is over: then whatever is open closes, and the player is told. */
  static stillRuns(): boolean {
    const { LanternAndLoverData, UpManager, MenuBtnData, MessageTip } = lumo;
    const isHubOpen = LanternAndLoverData.checkOpen();
    if (isHubOpen && LanternAndLoverData.checkFestivalDataActivityOpen(ActivityTyps.RichForest)) return true;
    UpManager.close();
    if (!isHubOpen) MenuBtnData.RemoveBtn('LanternAndLoverBtn');
    MessageTip.AddMessageInfo2Tag(TEXT.isOver);
    return false;
  }

  // ── The trees ──

  static getTreeInfo(type: number): GPlantTreeInfo | null {
    return this.treeList.find((tree) => tree.type === type) ?? null;
  }

  static treeName(type: number): string {
    return text(TEXT.names + type);
  }

  static getTextColor(type: number): number {
    return COLOURS[type] ?? 0;
  }

  /** The latest first. */
  static getHelpInfo(type: number): GPlantHelpInfo[] {
    const own = this.helpList.filter((help) => help.type === type);
    return own.toSorted((a, b) => b.time - a.time).slice(0, HELPS_SHOWN);
  }

  static updatePlantTreeInfo(type: number, growth: number): void {
    const tree = this.getTreeInfo(type);
    if (tree) tree.growth = growth;
  }

  static updatePlantHelpInfo(help: GPlantHelpInfo | null): void {
    // The details may have told of it before.
    const isKnown = this.helpList.some(({ nick, time }) => nick === help?.nick && time === help.time);
    if (help && !isKnown) this.helpList.push(help);
  }

  // ── What waits for the player ──

  static selectTabRedSpotTip(type: number): boolean {
    const tree = this.getTreeInfo(type);
    return tree !== null && tree.reward.some(isDue(tree));
  }

  static canPlant(): boolean {
    return this.treeList.some(({ is_bought }) => !is_bought);
  }

  static hasRedSpotTip(): boolean {
    const { left } = this.charges();
    return this.treeList.some((tree) => tree.reward.some(isDue(tree)) || (tree.is_bought && left > 0));
  }

  /** The waterings that are left, and the seconds until the next one comes back: none while all are there. */
  static charges(): { left: number; most: number; next: number | null } {
    const [most, cd] = [this.setting('Water_Max_Times'), this.setting('Water_Recover_Cd')];
    // The server's clock may be a little ahead.
    const now = Math.max(lumo.Utils.getServerTime(), this.operate_time);
    const regained = Math.floor((now - this.operate_time) / cd);
    const sum = this.watering_times + regained;
    const isFull = this.operate_time === 0 || sum >= most;
    return { left: Math.min(sum, most), most, next: isFull ? null : this.operate_time + (regained + 1) * cd - now };
  }

  // ── What the player does ──

  /** A sapling is on its way. */
  static get isTreeBuy(): boolean {
    return this.treeList.some((tree) => !tree.is_bought && !isCurrent(tree));
  }

  static GReqPlantTreeBuy(type: number) {
    const terms = usesUp(() => this.getTreeInfo(type), askDetails);
    return request(ConfigProto.GReqPlantTreeBuy, { type }, terms);
  }

  static GReqPlantTreeFertilizer(type: number) {
    const answered = (): void => {
      askDetails();
      lumo.EffectManager.startupEffect(lumo.IEffectType.FertilizeTree);
    };
    const terms = usesUp(() => this.getTreeInfo(type), askDetails);
    return request(ConfigProto.GReqPlantTreeFertilizer, { type }, { ...terms, answered });
  }

  /** `type` is the player's own tree, which grows a little with each watering. */
  static GReqPlantTreeWatering(type: number, target_rid: number, target_type: number) {
    return request(
      ConfigProto.GReqPlantTreeWatering,
      { type, target_rid, target_type },
      {
        answered: ({ operate_time, watering_times }) => {
          Object.assign(this, { operate_time, watering_times });
          notify(lumo.ActivityCommand.RichForestWaterView_Watered);
          lumo.EffectManager.startupEffect(lumo.IEffectType.WaterTree);
        },
        // Others may have watered it until it was fully grown.
        reads: () => {
          askDetails();
          this.GReqPlantTreeHelpList(this.searchText);
        },
      },
    );
  }

  static GReqPlantTreeHelpList(name: string) {
    return query(ConfigProto.GReqPlantTreeHelpList, { name }, ({ infos }) => {
      this.plantWaterList = infos;
      notify(lumo.ActivityCommand.RichForestWaterView_Refresh);
    });
  }

  static GReqPlantTreeReward(type: number, limit: number) {
    return request(ConfigProto.GReqPlantTreeReward, { type, limit }, { reads: askDetails });
  }
}
