/*
 * Sends what the editor wants done on a block: adding a building or environment items, enlarging a
 * shop, moving and clearing. Adding first checks the money and takes it off locally, then sends.
 * Each request except enlarging has two forms, one for the ordinary map and one for the business
 * competition, chosen by inCompetition from the tile. The answers go to arrivals or BlockData,
 * which bring the map up to date, and answers to addings are first matched with the block that was
 * asked about.
 */
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { TileGID } from '../../core/TileGID.ts';
import { markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import type { GResBuildingAdd, GResEnvironmentAdd, Shop } from '../../net/messages.ts';
import { type Asked, isWaiting, request } from '../../net/request.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import { inCompetition, LandRequests, placeInFile, placeOf } from '../model/LandRequests.ts';
import * as arrivals from './arrivals.ts';
import { isCompanyBuilding, permit } from './permits.ts';
import { environmentTotal, isListedPrivilege } from './prices.ts';

const TEXT = { goldPrompt: 599922, companyBonus: 8030004 } as const;
/** The money type by which the business competition knows its points. */
const COMPETITION_POINTS = 4;

/**
 * Holds the ordinary and the competition form of both addings, so one that is under way blocks the
 * others on either map.
 */
const ADDINGS = [
  ConfigProto.PRO_REQ_BUILDING_ADD,
  ConfigProto.GReqBcBuildBuilding,
  ConfigProto.PRO_REQ_ENVITEMADD,
  ConfigProto.GReqBcEnvironmentAdd,
];

/**
 * The sprite must stand on a cell by now, since chunkGid is read without a check; columns become x
 * and rows y.
 */
const cellOf = ({ chunkGid }: CreateBuildings) => ({ pos_x: chunkGid!.col, pos_y: chunkGid!.row });

const planOf = (sprite: CreateBuildings) => ({
  building_type: sprite.buildType,
  scale_size: sprite.sizeId,
  ...cellOf(sprite),
});

/** What the editor asks for on the tapped block. Callers know these as members of `SceneOperModel`. */
export class BuildingRequests extends LandRequests {
  /** The page of shops that the editor showed last. */
  static BlockLayoutShopPage = 0;

  /** A building or a batch of environment items is on its way; no other is sent meanwhile. */
  static get is_req_add_building(): boolean {
    return ADDINGS.some((id) => isWaiting(id));
  }

  static IsEnoughMoney(money: number, amount: number, send: () => void, prompt = ''): void {
    // The amount comes off the player's own count before the request goes out, not when the answer
    // arrives.
    const pay = (): void => {
      lumo.MoneyManager.MoneySub(money, amount);
      send();
    };
    lumo.MoneyManager.MoneyCheck(money, amount, null, pay, prompt);
  }

  // ── Adding ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static BuildingAddReq(tile: TileGID, sprite: CreateBuildings, money: number): void {
    const tapped = lumo.BlockData.vertexOf(tile);
    if (this.is_req_add_building || !tapped) return;
    const { createBuildType: kind, buildType: type } = sprite;
    lumo.TaskData.CreateShopType = type;
    // Without a price the order ends here, before any money is touched.
    const price = permit(kind, type, sprite.sizeId);
    if (!price) return;
    // A big building is anchored at the start of its group of blocks, which may be another block
    // than the tapped one. The request, its answer and the reloading therefore go by the tile at
    // that anchor.
    const { realCol, realRow, mapX, mapY } = sprite.isGroup() ? tapped.groupStartGid() : tapped;
    const at = tile.besides(realRow, realCol);
    // Listed privileges are ordered in the money that permit named, unless they are official
    // buildings; everything else goes by the money of the caller.
    const money_type = kind !== BuildingType.Official && isListedPrivilege(type) ? price.money : money;
    const plan = { ...planOf(sprite), money_type, chunk_x: mapX, chunk_y: mapY };

    this.IsEnoughMoney(price.money, price.amount, () => {
      // Read before sending, because the gain is told as the difference to the value after the
      // answer. If it was 0, nothing is told.
      const bonusBefore = isCompanyBuilding(type) ? lumo.ConfigBuildingPublic.GetCompanyBuildingAddition() : 0;
      const then = {
        hold: ['celebrations'] as const,
        answered: (building: GResBuildingAdd) => {
          this.BuildingAddRes(building, at);
          if (bonusBefore) tellCompanyBonus(bonusBefore);
        },
        reads: () => this.readAnew(at),
        addsTo: () => this.countBuildings(at),
        done: () => arrivals.leaveEditor(at),
      };
      if (!inCompetition(at)) request(ConfigProto.PRO_REQ_BUILDING_ADD, { ...placeOf(at), ...plan }, then);
      else {
        // The last money_type wins over the one in the plan, so the competition gets its points.
        const fields = { ...placeInFile(at), ...plan, money_type: COMPETITION_POINTS };
        request(ConfigProto.GReqBcBuildBuilding, fields, then);
      }
    });
  }

  static BuildingAddRes(building: GResBuildingAdd, asked: TileGID): void {
    // When the answer is about another block the building is not taken over, and the celebrations
    // held for it have to be released here.
    if (isAbout(building, asked)) arrivals.takeBuilding(asked, building);
    else letGo('celebrations');
  }

  /** The items are kept and drawn whether or not anybody still waits for `planted`. */
  static EnvItemAddReq(at: TileGID, items: readonly CreateBuildings[], money: number, planted?: () => void): void {
    const { MTC_GOLD, MTC_SILVER } = MoneyTypeConfig;
    // Items can be paid in gold or silver; with other money the call ends without a message or a
    // request.
    if (this.is_req_add_building || (money !== MTC_GOLD && money !== MTC_SILVER)) return;
    // The plans are made now, so the order keeps the cells as they are at this moment even if the
    // sprites change during the money check.
    const envirs = items.map(planOf);
    const total = environmentTotal(
      items.map((item) => item.buildType),
      money,
    );
    const then = {
      answered(answer: GResEnvironmentAdd) {
        if (!isAbout(answer, at)) return;
        arrivals.takeEnvironments(at, answer.envirs);
        lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.shopEnvirsAddition);
      },
      reads: () => this.readAnew(at),
      addsTo: () => this.countBuildings(at),
      done: planted,
    };
    const send = (): void => {
      // The competition's form carries no money type.
      if (inCompetition(at)) request(ConfigProto.GReqBcEnvironmentAdd, { ...placeInFile(at), envirs }, then);
      else request(ConfigProto.PRO_REQ_ENVITEMADD, { ...placeOf(at), money_type: money, envirs }, then);
    };
    const prompt = money === MTC_GOLD ? rich(TEXT.goldPrompt, markup(lumo.Utils.getRichGold()), total) : '';
    this.IsEnoughMoney(money, total, send, prompt);
  }

  static GReqShopExpand(
    size: number,
    shop: Pick<Shop, 'building_id' | 'map_type' | 'server_id' | 'x' | 'y'>,
    sprite: CreateBuildings,
  ): void {
    const { building_id, map_type, server_id } = shop;
    request(
      ConfigProto.GReqShopExpand,
      { shop_id: building_id, server_id, size, ...cellOf(sprite) },
      {
        hold: ['celebrations'],
        answered({ basic_info, pos_x, pos_y, staff_num }) {
          // Without the shop's data there is nothing to show, so the held celebrations are
          // released at once.
          if (!basic_info) return letGo('celebrations');
          const place = { map_type, server_id, pos_x, pos_y };
          // The answer brings the new cell and staff, while map and server are taken from the shop
          // as it was asked about; together they complete the record.
          arrivals.takeExpansion(Object.assign(basic_info, { ...place, staff_num, is_associated: false }));
        },
        reads: () => this.readAnew(TileGID.at(shop)),
        addsTo: () => lumo.ShopData.GetShopData(building_id)?.scale_size,
        done: () => arrivals.leaveEditor(TileGID.at(shop)),
      },
    );
  }

  // ── Changing what stands ───────────────────────────────────────────────────────────────────────────────────────

  /** To the cell where the sprite stands now. */
  static BuildingMoveReq(at: TileGID, sprite: CreateBuildings): Asked<object> {
    const { buildingId, col, row, chunkGid } = sprite;
    const move_list = [{ building_id: buildingId, building_type: sprite.buildType, ...cellOf(sprite) }];
    // The sprite may be dragged on, or be gone, before the answer.
    const moved = { buildingId, col, row, chunkGid };
    const then = {
      answered() {
        // The player may have gone to another map while waiting, and then neither record nor
        // drawing is touched.
        if (!lumo.BlockData.isOnShownMap(at)) return;
        lumo.BlockData.MoveBlockBuild(moved);
        arrivals.redraw(at);
      },
      reads: () => this.readAnew(at),
    };
    // The request is handed back so that the caller can react to a failure, as the editor does by
    // redrawing the block.
    return inCompetition(at)
      ? request(ConfigProto.GReqBcBuildingMove, { ...placeInFile(at), move_list }, then)
      : request(ConfigProto.PRO_REQ_BUILDMOVE, { ...placeOf(at), move_list }, then);
  }

  static BlockClearEnvReq(at: TileGID): Asked<object> {
    const then = { answered: () => arrivals.dropEnvironments(at), reads: () => this.readAnew(at) };
    return inCompetition(at)
      ? request(ConfigProto.GReqBcLandClearEnvirs, placeInFile(at), then)
      : request(ConfigProto.PRO_REQ_BLOCKCLEARENV, placeOf(at), then);
  }
}

/** Answers in the business competition name no map. */
function isAbout(answer: { map_type: number; x: number; y: number }, at: TileGID): boolean {
  // Column and row have to match in either case; on the ordinary map the map type has to match as
  // well.
  return answer.x === at.col && answer.y === at.row && (inCompetition(at) || answer.map_type === at.mapType);
}

function tellCompanyBonus(before: number): void {
  // Tells the gain alone: a bonus that rose from 10 to 12 is announced as 2. It must run after the
  // new building was taken over.
  lumo.EffAddLabel.AddMessage(text(TEXT.companyBonus, lumo.ConfigBuildingPublic.GetCompanyBuildingAddition() - before));
  lumo.EffAddLabel.startEffect();
}
