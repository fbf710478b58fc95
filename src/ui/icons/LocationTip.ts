import type { Group } from '../../engine/display/Group.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** Ids come as numbers and as their texts. */
type Id = number | string | null;
const isSame = (one: Id, other: Id): boolean => Number(one) === Number(other);

/** What the background leaves free beside the text: the pin and the round ends. */
const MARGIN = 55;

/** Tells where something lies; a tap takes the player there. */
export class LocationTip extends CComponent {
  declare m_pGroup: Group;
  declare m_pLocationLbl: Label;
  declare m_pBg: DisplayObject;

  m_iMapType = 0;
  m_iX = 0;
  m_iY = 0;
  m_serverId = 0;
  m_rid: Id = 0;
  m_clanId = 0;
  m_clanLevel = 0;
  /** A jump has begun: this tip has done its work. */
  isLoadingArea = false;
  private clickable = true;

  protected override usualSkin(): AnySkin {
    return lumo.LocationTipSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    if (this.clickable) lumo.EventManager.addTouchScaleListener(this.m_pGroup, this, this.onTap);
  }

  protected override onLeaveStage(): void {
    lumo.EventManager.removeEventListener(this.m_pGroup);
    super.onLeaveStage();
  }

  setTip(
    mapType: number,
    x: number,
    y: number,
    serverId = 0,
    rid: Id = lumo.RoleData.RoleID,
    clanId: number = lumo.ClanInfo.ClanId,
    clanLevel: number = lumo.ClanInfo.ClanLevel,
    clickable = true,
  ): void {
    this.m_iMapType = mapType;
    this.m_iX = x;
    this.m_iY = y;
    this.m_serverId = serverId;
    this.m_rid = rid;
    this.m_clanId = clanId;
    this.m_clanLevel = clanLevel;

    this.takeUsualSkin();
    const area = lumo.IconHelper.getAreaName(mapType, serverId);
    this.m_pLocationLbl.text = lumo.Language.getInstance().getLanguageFormat(508703, area, x, y);
    const width = this.m_pLocationLbl.width + MARGIN;
    for (const part of [this, this.m_pGroup, this.m_pBg]) part.width = width;

    if (clickable) return;
    this.clickable = false;
    lumo.EventManager.removeEventListener(this.m_pGroup);
  }

  private onTap(): void {
    if (this.isLoadingArea) return;
    const { MAP_CITY_E, MAP_TOWN } = lumo.AppConfig;
    const isOwn = isSame(this.m_rid, lumo.RoleData.RoleID);
    if (!isOwn && this.m_iMapType === MAP_TOWN) this.goToTown();
    else if (!isOwn && this.m_iMapType === MAP_CITY_E) this.goToClanCity();
    else this.goWithLevel();
  }

  private goWithLevel(): void {
    const level = lumo.SceneData.levelMissingFor(this.m_iMapType);
    if (level) {
      lumo.MessageTip.AddMessageInfo(lumo.Language.getInstance().getLanguageFormat(598908, level));
      return;
    }
    this.isLoadingArea = true;
    lumo.Utils.jumpArea(this.m_iMapType, this.m_iY, this.m_iX, this.m_serverId);
  }

  private goToTown(): void {
    const { MAP_TOWN } = lumo.AppConfig;
    if (isSame(this.m_rid, lumo.SceneData.visitId)) {
      lumo.Utils.jumpArea(MAP_TOWN, this.m_iY, this.m_iX, 0, { animate: false });
      return;
    }
    this.isLoadingArea = true;
    lumo.RoleModule.GReqDreamVisit(Number(this.m_rid));
  }

  private goToClanCity(): void {
    this.isLoadingArea = true;
    lumo.MapModel.visitOtherClanMap(this.m_clanId, this.m_clanLevel, this.m_iX, this.m_iY);
  }
}
