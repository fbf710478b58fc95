import type { TileGID } from '../../core/TileGID.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LocationTip } from '../../ui/icons/LocationTip.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { isFull, type Quota, raiseAreaLimit } from './limits.ts';

const COUNT = 599019;
const VISITING = { clan: 321414, town: 731499 };
const COLOUR = { full: 0xff0000, room: 0x8ce0ff };

/** A tab about one block: where it lies, and how much land the company may hold. */
export abstract class LandPanel<Data = unknown> extends BasePanel<Data> {
  declare locationTip: LocationTip;
  declare grpCompanyCount: Group;
  declare lblComByName: Label;
  declare CompanyNumCount: Label;
  declare BtnCompanyUp: Image;
  declare grpAreaCount: Group;
  declare AreaNumCount: Label;
  declare BtnBlockNumUp: Image;

  protected abstract readonly tile: TileGID;

  override onCreate(): void {
    super.onCreate();
    const { mapType, col, row, serverId, host } = this.tile;
    const owner = host.clan_id || host.other_rid ? host.other_rid : undefined;
    this.locationTip.setTip(mapType, col, row, serverId, owner, host.clan_id || undefined);
    this.tap(this.BtnCompanyUp, () => notify(lumo.CompanyCommand.COMPANY), { spring: true });
    // No permit raises the town's limit.
    this.BtnBlockNumUp.visible = mapType !== lumo.AppConfig.MAP_TOWN;
    this.tap(this.BtnBlockNumUp, () => raiseAreaLimit(mapType), { spring: true });
  }

  /** Land in somebody else's town or clan district is only to be looked at. */
  protected get visitRefusal(): string | null {
    const { clanId, isOnlyLook } = lumo.SceneData;
    return isOnlyLook ? text(clanId > 0 ? VISITING.clan : VISITING.town) : null;
  }

  protected showQuota(label: Label, quota: Quota): void {
    label.text = text(COUNT, quota.count, quota.limit);
    label.textColor = isFull(quota) ? COLOUR.full : COLOUR.room;
  }
}
