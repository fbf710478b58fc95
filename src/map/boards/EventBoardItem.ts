import type { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Timer } from '../../engine/time/Timer.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { ShopRecord } from '../../shop/model/records.ts';
import { type BoardBuilding, IBoardItem } from './IBoardItem.ts';

/** The key of a sentence, "" for none. */
type Sentence = string;

/** Seconds between two letters, and milliseconds in which the bubble comes and goes. */
const LETTER = 0.05;
const FADE = 500;

/** What sentences are about, as the tables number it; each further number has a method below. */
const CROWDED = 101;
const FEW_CUSTOMERS = 102;
const GENERAL = 199;
const PUBLIC_BUILDING = 201;

/** The largest kind of shop leaves no room for greenery. */
const LARGEST = 3;
/** Weaker than that beside its rivals, a shop complains. */
const WEAK = 0.8;

/** A speech bubble that types out how things stand at a building, and then makes room again. */
export class EventBoardItem extends IBoardItem {
  declare eventText: Label;
  word = '';
  /** Letters typed so far. */
  m_iWordIndex = 0;
  m_pTimer: Timer | null = null;
  private callOff = (): void => {};
  private building: BoardBuilding | null = null;
  /** A page lies over the bubble. */
  private isCovered = false;

  constructor() {
    super();
    this.className = 'lumo.EventBoardItem';
    this.skinName = lumo.Utils.getAppSkin('common', 'EventBoardItemSkin');
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  override setInfo(building: BoardBuilding): void {
    const { createBuildType, buildType } = building;
    this.building = building;
    this.isCovered = false;
    const isPublic = createBuildType === BuildingType.Public;
    const sentences = (isPublic ? [this.setBuildEvent(buildType)] : this.shopEvents()).filter(Boolean);
    this.alpha = 0;
    if (sentences.length) this.setEventTip(pick(sentences));
    // Nothing to say: the block gets its board back as soon as it has hung this one up.
    else this.callOff = clock.after(0, () => this.handBack());
  }

  // ── Typing ─────────────────────────────────────────────────────────────────────────────────────────────────────

  setEventTip(key: Sentence): void {
    this.stopTimer();
    this.word = lumo.Language.getLanguageNum(Number(key));
    Object.assign(this.eventText, { text: this.word, typed: 0 });
    this.alpha = 0;
    Tween.get(this).to({ alpha: 1 }, FADE).call(this.WordLabelAnim, this);
  }

  WordLabelAnim(): void {
    this.m_iWordIndex = 0;
    this.m_pTimer = lumo.Utils.createTimer(this.onTimer, this, LETTER);
    this.m_pTimer.start();
  }

  onTimer(): void {
    // Behind the page that the same tap has opened, nobody would hear it.
    if (lumo.UpManager.havePanel) {
      this.isCovered = true;
      return;
    }
    // What was missing may have been seen to on that page.
    if (this.isCovered) {
      this.setInfo(this.building!);
      return;
    }
    this.m_iWordIndex++;
    if (this.m_iWordIndex > this.word.length) this.onWordComplete();
    else this.eventText.typed = this.m_iWordIndex;
  }

  onWordComplete(): void {
    this.stopTimer();
    this.eventText.typed = Infinity;
    const seconds = Number(lumo.Config.BuildingSystem.Status_Show_Time?.Value ?? 0);
    Tween.get(this)
      .wait(seconds * 1000)
      .to({ alpha: 0 }, FADE)
      .call(this.handBack, this);
  }

  /** Lets the block hang up its usual board. */
  private handBack(): void {
    const block = this.parent?.parent;
    if (block instanceof lumo.MapBlock) block.refreshBoardEvent();
  }

  stopTimer(): void {
    this.m_pTimer?.stop();
    this.m_pTimer = null;
  }

  protected override onLeaveStage(): void {
    this.stopTimer();
    this.callOff();
    Tween.removeTweens(this);
    super.onLeaveStage();
  }

  // ── What there is to say ───────────────────────────────────────────────────────────────────────────────────────

  /** All that is true of the shop; the general remark only when nothing before it in the table is. */
  private shopEvents(): Sentence[] {
    const shop = lumo.ShopData.GetShopData(this.buildingId);
    if (!shop) return [];
    const found = [this.getShopEvent_Pop(shop)];
    const choosers = this as unknown as Record<string, ((shop: ShopRecord) => Sentence) | undefined>;
    for (const { Type } of Object.values(lumo.Config.BuildingStatus ?? [])) {
      if (Number(Type) === GENERAL && found.some(Boolean)) break;
      found.push(choosers[`getShopEvent_${Type}`]?.(shop) ?? '');
    }
    return found;
  }

  /** Buildings with sentences of their own say one of those. */
  setBuildEvent(type: number): Sentence {
    const { BuildingStatus, BuildingStatusLanguage } = lumo.Config;
    if (BuildingStatusLanguage?.[type]) return this.getLandId(type, PUBLIC_BUILDING);
    const row = Object.values(BuildingStatus ?? []).find(({ Type }) => Number(Type) === PUBLIC_BUILDING);
    return row ? oneOf({ id: row.LangueId, num: row.Num }) : '';
  }

  /** One of the sentences that a kind of building has on a subject. */
  getLandId(type: number, subject: number): Sentence {
    const sentences = lumo.Config.BuildingStatusLanguage?.[type]?.LangueId;
    const ranges = sentences?.[subject];
    return ranges?.length ? oneOf(pick(ranges)) : '';
  }

  private say(isTrue: boolean, { building_type }: ShopRecord, subject: number): Sentence {
    return isTrue ? this.getLandId(building_type, subject) : '';
  }

  getShopEvent_Pop(shop: ShopRecord): Sentence {
    const shops = lumo.ShopData;
    const { building_id: id, level } = shop;
    const room =
      shops.GetBaseReceivePopulation(id) +
      shops.GetShopSizePopulation(id) +
      shops.GetSkillAddPopulation(id) +
      shops.GetShopLevelPop(id, level);
    const filled = shop.population / room;
    if (filled > share('Shop_High_Population_Rate')) return this.getLandId(shop.building_type, CROWDED);
    return this.say(filled < share('Shop_Low_Population_Rate'), shop, FEW_CUSTOMERS);
  }

  /** The surroundings are bare. */
  getShopEvent_103(shop: ShopRecord): Sentence {
    const record = lumo.SceneData.GetBlockData(shop.x, shop.y);
    if (!record || shop.scale_size === LARGEST) return '';
    const { BuildingEnvironment, BuildingShopAddition } = lumo.Config;
    let beauty = 0;
    for (const { building_type } of record.buildings) beauty += BuildingEnvironment[building_type]?.Addition ?? 0;
    return this.say(beauty < Number(BuildingShopAddition?.[101]?.Max), shop, 103);
  }

  /** The district is too poor for what it sells. */
  getShopEvent_104(shop: ShopRecord): Sentence {
    const wealth = lumo.WorldWealthCache.getWealth(`${shop.server_id}_${shop.map_type}`);
    return this.say(wealth > 0 && wealth < Number(lumo.Config.BuildingShop[shop.building_type]?.Cpi), shop, 104);
  }

  /** Its rivals are stronger. */
  getShopEvent_105(shop: ShopRecord): Sentence {
    const shops = lumo.ShopData;
    const own = shops.isRunningByShop(shop) ? shops.CalculateCompetition(shop.building_id) : 0;
    return this.say(own / Math.max(own, shop.total_competiveness ?? 0) < WEAK, shop, 105);
  }

  getShopEvent_106(shop: ShopRecord): Sentence {
    const staff = lumo.StaffData.GetBuildStaffList(shop.building_id);
    const limit = lumo.ConfigBuildingShop.GetShopStaffUpperLimit(shop.building_id);
    return this.say(staff.length < limit, shop, 106);
  }

  getShopEvent_107(shop: ShopRecord): Sentence {
    return this.say(!lumo.StaffData.GetShopkeeperData(shop.building_id), shop, 107);
  }

  getShopEvent_108(shop: ShopRecord): Sentence {
    const best = Number(lumo.Config.BuildingShop[shop.building_type]?.SatisfactionMax);
    return this.say(shop.satisfaction / best < share('Low_Satisfaction_Rate'), shop, 108);
  }

  getShopEvent_199(shop: ShopRecord): Sentence {
    return this.say(true, shop, GENERAL);
  }
}

/** Texts that follow one key. */
interface Range {
  id: number;
  num: number;
}

function pick<T>(list: readonly T[]): T {
  return list[lumo.Utils.random(0, list.length - 1)];
}

function oneOf({ id, num }: Range): Sentence {
  return String(Number(id) + lumo.Utils.random(1, Number(num)));
}

function share(key: string): number {
  return Number(lumo.Config.BuildingSystem[key]?.Value ?? 0) / 1000;
}
