/*
 * Draws the seven districts of the travel picker, each as open, locked or locked with a hint, and
 * turns taps into journeys, questions or messages. A refresh sends each district through
 * showGroup, which works out the level needed, picks one of two ways to draw it and then wires its
 * taps. The first drawing doesn't wait for the districts' wealth; the answer fills a cache and
 * causes another refresh. Two tips share one rule: a tap while either is open closes it and starts
 * no journey.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResDistrictInfo } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { RichText } from '../../ui/text/RichText.ts';
import { isDistrict } from '../../core/TileGID.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { MapDistrict } from './MapDistrict.ts';

/** What the island's right of entry is proven by. */
const PERMIT = 9100;

const TIP_BORDER = 16;
/**
 * These names are also the fields that hold the districts, so onrefresh can reach each one as
 * this[name].
 */
const ORDER = [
  ...(['BusinessArea', 'CBDArea', 'DevelopmentArea', 'DreamIsland'] as const),
  ...(['ClanArea', 'EmpolderArea', 'IslandArea'] as const),
];

/** The world's seven districts, to travel to. */
export class MapArea extends BasePanel {
  /**
   * Nothing in this class assigns the parts below. With "declare" they get no initial value here
   * that could overwrite them.
   */
  declare AreaMapBg: Image;
  declare AreaMask: DisplayObject;
  declare DreamIsland: MapDistrict;
  declare EmpolderArea: MapDistrict;
  declare DevelopmentArea: MapDistrict;
  declare BusinessArea: MapDistrict;
  declare CBDArea: MapDistrict;
  declare ClanArea: MapDistrict;
  declare IslandArea: MapDistrict;
  declare MapInfoTips: Group;
  declare lblInfo: Label;
  declare MapInfoAptitude: Group;
  declare AptitudeLabel: Label;

  /** A journey has begun from here. */
  m_bIsJumpArea = false;
  /**
   * Both texts are null before onCreate and after onDestroy, which is why the tip handlers check
   * them first.
   */
  private info: RichText | null = null;
  private aptitude: RichText | null = null;

  constructor() {
    super();
    this.initApp('maparea/mapareaSkin');
  }

  /** Permits are bought and spent, and a clan takes the player in, while the picker is open. */
  override onrefresh(): void {
    for (const name of ORDER) this.showGroup(this[name]);
  }

  override onCreate(): void {
    super.onCreate();
    const { ConfigProto, EventManager, RichText } = lumo;
    for (const news of [lumo.MapCommand.MAP_AREA_REFRESH, lumo.BagCommand.REFRESH_LIST]) {
      this.hear(news, this.onrefresh);
    }
    this.refreshOnChange(() => lumo.ClanInfo.ClanId);
    this.AreaMapBg.mask = this.AreaMask;
    this.info = this.MapInfoTips.addChild(new RichText(this.lblInfo));
    this.aptitude = this.MapInfoAptitude.addChild(new RichText(this.AptitudeLabel));
    request(ConfigProto.PRO_REQ_DISTRICTINFO).for(this, {
      shows: (answer) => this.GResDistrictInfo(answer),
      // One can travel without knowing how rich the districts are.
      failed: () => this.showGuideWithType(lumo.GuideUI.MapArea),
    });
    // Draws at once with what is known; the answer to the request brings the wealth later.
    this.onrefresh();
    EventManager.addEventListener(this, TouchEvent.TAP, this, this.hideTips);
  }

  /**
   * The wealth has to be in the cache before the refresh, since showGroupDetail reads it from
   * there. The guide comes last here, and also after a failure, so it doesn't depend on the
   * answer.
   */
  GResDistrictInfo({ list }: GResDistrictInfo): void {
    lumo.WorldWealthCache.take(list);
    this.onrefresh();
    this.showGuideWithType(lumo.GuideUI.MapArea);
  }

  // ── One district ───────────────────────────────────────────────────────────────────────────────────────────────

  showGroup(group: MapDistrict): void {
    const level = this.neededLevel(group.mapType);
    const isOpen = this.isMapOpen(group.mapType, level);
    // Only showLocked sets the hint. Without this reset, an island that has been opened since the
    // last refresh would keep it.
    group.hasHint = false;
    if (isOpen) this.showGroupDetail(group);
    else this.showLocked(group, level);
    // A locked island with a hint counts as reachable: it keeps its coloured picture and its
    // travel taps, and onClickMap then asks for permits instead of travelling.
    const isReachable = isOpen || group.hasHint;
    setShown(group.imgBlock, group.hasHint);
    setShown(group.grp_blockInfo, isReachable);
    group.show(isReachable ? '' : 'Gray_');
    if (isReachable) this.listenTo(group);
    else for (const part of [group.imgArea, group.touchArea]) this.tap(part, () => tellLock(group));
  }

  /**
   * Gives NaN where the table has no such entry. No level is at or above NaN, so isMapOpen then
   * keeps a district that depends on the level closed.
   */
  private neededLevel(mapType: number): number {
    const { AppConfig, Config } = lumo;
    if (mapType === AppConfig.MAP_ISLAND) return Number(Config.System.Map_Dubai_Open_Level?.Value);
    return Number(Config.District[mapType]?.CompanyNeedLevel);
  }

  /**
   * The clan's district needs a clan, by either of two ids, and the level as well. The island
   * ignores the level and asks only its own model.
   */
  isMapOpen(mapType: number, level: number): boolean {
    const { AppConfig, GameData, SceneData } = lumo;
    if (mapType === AppConfig.MAP_CITY_E && !(SceneData.clanId > 0 || lumo.ClanInfo.ClanId > 0)) return false;
    if (mapType === AppConfig.MAP_ISLAND) return lumo.IslandsModel.isOpenDubaiHotel();
    return GameData.Role_Company_Level >= level;
  }

  showGroupDetail(group: MapDistrict): void {
    const { SceneData, Utils, WorldWealthCache } = lumo;
    const { mapType } = group;
    group.currentState = mapType === SceneData.MapType ? 'selected' : 'default';
    group.lblName.text = Utils.getMapName(mapType);
    const servers = SceneData.GetCurMapServerFilterData(mapType);
    // With several servers there is no single wealth to show, so the figure is hidden; it is then
    // listed by server in the next panel.
    const isOfSeveral = isDistrict(mapType) && servers.length > 1;
    group.wealth = WorldWealthCache.getWealth(`${servers[0]?.server_id ?? 0}_${mapType}`);
    group.labelWealth.text = group.wealth;
    // A wealth of 0 is shown only once the cache is known. Before that, 0 may just mean that no
    // answer has come.
    setShown(group.grpWealth, !isOfSeveral && (WorldWealthCache.isKnown || group.wealth > 0));
    group.lblBlock.text = text(598905, Utils.ConvertNumberCommon(populationOf(mapType)));
  }

  private showLocked(group: MapDistrict, level: number): void {
    const { AppConfig, Config, GameConfig, GameData, Utils } = lumo;
    const { mapType } = group;
    group.currentState = 'locked';
    // Kept on the district because tellLock reads it when the locked picture is tapped.
    group.companyNeedLevel = level;
    setShown(group.grpWealth, false);
    const isClan = mapType === AppConfig.MAP_CITY_E;
    group.lblName.text = isClan ? text(500200) : `${Utils.getMapName(mapType)}\n${text(100021, level).trim()}`;
    group.lblBlock.text = '';
    // From here on only the island is left; other locked districts end without a line below the
    // name.
    if (mapType !== AppConfig.MAP_ISLAND) return;
    const own = GameData.Role_Company_Level;
    const district = GameConfig.selectOne('District', { MapType: mapType });
    // Below the level of the island's own District row there is no hint, so the island stays grey
    // and a tap only tells the level.
    if (!district || own < Number(district.CompanyNeedLevel)) return;
    // Whoever is large enough can prove to be worthy of an island.
    const needed = Number(Config.MapDubaiAptitude[own]?.NeedNum ?? 0);
    // Permits held against permits needed at the player's level: with 3 held and a NeedNum of 5
    // the line ends in "3/5".
    group.lblBlock.text = `${text(726061)}${lumo.BagData.GetNum(PERMIT)}/${needed}`;
    group.hasHint = true;
  }

  private listenTo(group: MapDistrict): void {
    const { EventManager } = lumo;
    // The picture and the touch area over the district behave alike, so both get the same four
    // listeners.
    for (const part of [group.imgArea, group.touchArea]) {
      EventManager.addEventListener(part, TouchEvent.BEGIN, this, () => group.show('Light_'));
      EventManager.addEventListener(part, TouchEvent.END, this, () => group.show());
      // A finger that slides off ends outside the part; without this the picture would stay lit.
      EventManager.addEventListener(part, TouchEvent.RELEASE_OUTSIDE, this, () => group.show());
      this.tap(part, () => this.onClickMap(group.mapType));
    }
    this.tap(group.imgInfo, (event) => this.onClickInfo(event, group));
    this.tap(group.grp_blockInfo, (event) => this.onAptitude(event, group));
  }

  // ── Journeys ───────────────────────────────────────────────────────────────────────────────────────────────────

  onClickMap(mapType: number): void {
    // While a tip is open, the tap only closes it, through the picker's own listener. Once a
    // journey has begun, further taps are ignored.
    if (this.MapInfoTips.visible || this.MapInfoAptitude.visible || this.m_bIsJumpArea) return;
    const { AppConfig, MapCommand, MapModel, SceneData, Utils } = lumo;
    const { MAP_CITY_E, MAP_ISLAND, MAP_TOWN } = AppConfig;
    if (mapType === MAP_CITY_E && !lumo.ClanInfo.ClanId) {
      lumo.MessageTip.AddMessageError2Tag(598910);
      return;
    }
    if ((mapType === MAP_TOWN || mapType === MAP_CITY_E) && SceneData.isShown(mapType, 0, {})) {
      lumo.MessageTip.AddMessageError2Tag(598909);
      return;
    }
    if (mapType === MAP_ISLAND && !lumo.IslandsModel.isOpenDubaiHotel()) {
      this.askForIsland();
      return;
    }
    // A district on several servers hands over to the server list. No journey has begun yet, so
    // the flag stays unset and the picker still takes taps.
    const servers = SceneData.GetCurMapServerFilterData(mapType);
    if (isDistrict(mapType) && servers.length > 1) {
      notify(MapCommand.MAP_SERVER_SELECT, mapType);
      return;
    }
    lumo.TaskData.IsChangeMapContinue = true;
    this.m_bIsJumpArea = true;
    if (mapType === MAP_ISLAND) {
      Utils.jumpArea(MAP_ISLAND, 3, 3, 0, { offsetX: 520, offsetY: -85 });
      return;
    }
    MapModel.needClosePop = true;
    // The flag is put back through "free", after which the picker accepts a new journey.
    MapModel.jumpArea(mapType, servers[0]?.server_id ?? 0).for(this, { free: () => (this.m_bIsJumpArea = false) });
  }

  /** An island is opened with permits and gold. */
  private askForIsland(): void {
    const { Config, GameData, MessageTip, UIDialog, UpManager, Utils } = lumo;
    // A level without a row asks for 0 permits and 0 gold.
    const { NeedNum = 0, NeedGold = 0 } = Config.MapDubaiAptitude[GameData.Role_Company_Level] ?? {};
    const dialog = new UIDialog();
    dialog.setText(rich(726059, NeedNum, markup(Utils.getRichGold() + NeedGold)));
    dialog.funcCallBack = (isAgreed) => {
      // Needing 5 and holding 4, a player who agrees gets a message and nothing is sent. Whoever
      // declines gets neither.
      if (isAgreed && lumo.BagData.GetNum(PERMIT) < Number(NeedNum)) {
        MessageTip.AddMessageInfo2Tag(726056);
      } else if (isAgreed) lumo.IslandsModel.GReqIslandUnlock();
    };
    UpManager.dialogShow(dialog);
  }

  // ── Tips ───────────────────────────────────────────────────────────────────────────────────────────────────────

  private hideTips(): void {
    this.MapInfoTips.visible = this.MapInfoAptitude.visible = false;
  }

  /** The tap must not reach the picker, which hides the tips again. */
  onClickInfo(event: TouchEvent, { imgInfo, mapType, wealth }: MapDistrict): void {
    event.stopPropagation();
    const { MapInfoTips: tip, info } = this;
    // Read before hideTips clears it, so that a second tap closes the tip instead of opening it
    // anew.
    const isShown = tip.visible;
    this.hideTips();
    if (isShown || !info) return;
    // The text must be set before placeTip, which takes the tip's width from it.
    info.text = rich(598906, lumo.Utils.getMapName(mapType), wealth);
    tip.visible = true;
    const above = this.placeOf(imgInfo);
    // Less its own height, so the tip's lower edge meets the icon's upper edge.
    this.placeTip(tip, info, above.x, above.y - tip.height);
  }

  /** A line without a hint is a part of its plate. */
  onAptitude(event: TouchEvent, { grp_blockInfo, hasHint, mapType }: MapDistrict): void {
    // Returns before the event is stopped, so the tap travels on and can still close an open tip.
    if (!hasHint) return;
    event.stopPropagation();
    const { MapInfoAptitude: tip, aptitude } = this;
    const isShown = tip.visible;
    this.hideTips();
    if (isShown || !aptitude) return;
    if (mapType === lumo.AppConfig.MAP_ISLAND) aptitude.text = text(726058);
    tip.visible = true;
    const below = this.placeOf(grp_blockInfo);
    this.placeTip(tip, aptitude, below.x, below.y);
  }

  /** Over the middle, as far as the picker's edges let it. */
  private placeTip(tip: Group, text: RichText, middle: number, y: number): void {
    tip.width = text.width + 2 * TIP_BORDER;
    // In a picker 600 wide, a tip of 200 around 560 would start at 460 and is held at 400; around
    // 50 it would start at -50 and is held at 0. A tip wider than the picker starts at 0.
    tip.x = Math.max(0, Math.min(this.width - tip.width, middle - tip.width / 2));
    tip.y = y;
  }

  /** The middle of a part's upper edge, in the picker. */
  private placeOf(part: DisplayObject): Point {
    // Going through global coordinates takes account of the containers between the part and the
    // picker.
    const place = part.localToGlobal(part.width / 2, 0);
    return this.globalToLocal(place.x, place.y);
  }

  // ── End ────────────────────────────────────────────────────────────────────────────────────────────────────────

  override onDestroy(): void {
    super.onDestroy();
    this.info = this.aptitude = null;
    this.removeChildren();
  }
}

function setShown(part: DisplayObject, isShown: boolean): void {
  // A hidden part also leaves the layout, so it keeps no empty space.
  part.visible = part.inLayout = isShown;
}

/** What it takes to get there. */
function tellLock({ companyNeedLevel, mapType }: MapDistrict): void {
  const key = mapType === lumo.AppConfig.MAP_CITY_E ? 598910 : 598908;
  lumo.MessageTip.AddMessageInfo(text(key, companyNeedLevel));
}

/** How many people a shop there can count on. */
function populationOf(mapType: number): number {
  const { AppConfig, Config } = lumo;
  const { LandRadiationSize = 0, MinBasePopulation = 0, MaxBasePopulation = 0 } = Config.District[mapType] ?? {};
  // The size is the side of a square: 5 gives 25 blocks. With a base population from 100 to 201,
  // the mean is rounded down to 150, which makes 3750.
  const blocks = Number(LandRadiationSize) ** 2;
  if (mapType !== AppConfig.MAP_ISLAND) {
    return Math.floor((Number(MinBasePopulation) + Number(MaxBasePopulation)) / 2) * blocks;
  }
  return Number(Config.MapDubaiArea[lumo.IslandsModel.dubai_area]?.PopulationAddition ?? 0) * blocks;
}
