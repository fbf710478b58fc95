/*
 * Drives a minimap of one district on one server and turns a place on it into a journey.
 * UpdateInfo is the hub: the first opening, an ordinary refresh and a choice of map or server lead
 * there, and it sets size, centre and input fields before MiniMapReq asks for the part or draws
 * it. Touches, typing and arrows then change the fields or the centre, and jump takes its place
 * from the fields. They share isFirst: while it is true, a touch writes nothing and an arrow moves
 * nothing.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type ItemTapEvent, List } from '../../engine/kit/List.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import type { Timer } from '../../engine/time/Timer.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { MapMoveType, ThumbnailFilterType } from '../../ui/sharedEnums.ts';
import { isDistrict, type TileGID } from '../../core/TileGID.ts';
import { text } from '../../core/words.ts';
import type { FilterChoice } from '../SceneData.ts';
import type { MinimapTexture } from './MinimapTexture.ts';

interface Arrow {
  name: 'btn_addX' | 'btn_addY' | 'btn_decX' | 'btn_decY';
  opposite: MapMoveType;
  picture: string;
  /** Where the drawing moves, in steps of a column and of a row. */
  shift: readonly [columns: number, rows: number];
}

/**
 * Shift says where the drawing goes, and the part in view goes the other way. With addY the
 * drawing moves left, so higher columns appear and InputX rises, from 31 to 33 in one press. With
 * addX it moves down and InputY rises, because row 0 lies at the bottom. The opposites have to
 * pair up, since updateDirState finds through them the arrow to show as usable again.
 */
const arrows: Record<MapMoveType, Arrow> = {
  [MapMoveType.addX]: { name: 'btn_addX', opposite: MapMoveType.decX, picture: 'FMap_Move2_png', shift: [0, 1] },
  [MapMoveType.addY]: { name: 'btn_addY', opposite: MapMoveType.decY, picture: 'FMap_Move1_png', shift: [-1, 0] },
  [MapMoveType.decX]: { name: 'btn_decX', opposite: MapMoveType.addX, picture: 'FMap_Move1_png', shift: [0, -1] },
  [MapMoveType.decY]: { name: 'btn_decY', opposite: MapMoveType.addY, picture: 'FMap_Move2_png', shift: [1, 0] },
};

/** A held arrow goes on after a second, five steps a second. */
const [STEP, WAIT] = [0.2, 1];
/**
 * A list of servers grows up to five rows and then keeps its height.
 */
const [ROW_HEIGHT, MOST_HEIGHT] = [60, 300];
/** The last row and column of the town that can be jumped to, and those without a block. */
const TOWN_EDGE = 6;
/**
 * These are columns, and they count in row 0 only, where jump moves on to row 1: column 3, row 0
 * becomes column 3, row 1.
 */
const TOWN_GAPS = [3, 5, 6];

/** A map from above: shows whose the land is, and takes the player to any block of it. */
export class ThumbnailView extends BasePanel {
  static readonly THUMBNAIL_SIZE = 370;
  /** How many blocks an arrow goes. */
  static readonly OFFSET_SIZE = 2;

  declare InputX: TextInput;
  declare InputY: TextInput;
  declare JumpToBtn: ComButton;
  declare btn_addX: Image;
  declare btn_addY: Image;
  declare btn_decX: Image;
  declare btn_decY: Image;
  declare GroupSelectMap: Group;
  declare GroupArea: Group;
  declare ListArea: List;
  declare GroupSelectServer: Group;
  declare GroupServer: Group;
  declare ListServer: List;
  declare ServerNameLabel: Label;
  declare AreaNameLabel: Label;
  declare grpMinimap: Group;
  declare minimapBg: Image;
  declare rectMask: DisplayObject;

  /**
   * Starts with the district the player is in and then holds the chosen one. A renewal keeps it,
   * an ordinary refresh sets it back.
   */
  cur_map_type = lumo.SceneData.MapType;
  cur_server_id = lumo.SceneData.serverId;
  map_width = 0;
  map_height = 0;
  /** The next drawing is of another map. */
  isFirst = true;
  /**
   * Seconds an arrow has been held, added up tick by tick; stopMoving sets it back to 0.
   */
  timeSum = 0;
  /**
   * Keeps its value after a stop, so that clickEnd still finds the button to restore when the
   * border has already ended the movement.
   */
  curMoveType = MapMoveType.addX;
  private timer: Timer | null = null;
  /**
   * Null before onCreate and after onDestroy. The methods that draw or ask check for it, so an
   * answer that comes late finds nothing to draw on.
   */
  private minimap: MinimapTexture | null = null;

  constructor() {
    super();
    this.initApp('maparea/ThumbnailViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { EventManager, MiniMapModel, MinimapTexture, SceneData, ThumbAreaItem } = lumo;
    const { THUMBNAIL_SIZE } = ThumbnailView;
    const minimap = this.grpMinimap.addChild(new MinimapTexture(THUMBNAIL_SIZE, THUMBNAIL_SIZE, true));
    this.minimap = minimap;
    // Turned by 45 the square stands on its corner, and the mask hides what reaches beyond the
    // window when a side is longer than the view.
    Object.assign(minimap, { x: this.minimapBg.x, y: this.minimapBg.y + 5, rotation: 45, mask: this.rectMask });
    minimap.registerEvent(this.clickMiniMap, this);
    for (const input of [this.InputX, this.InputY]) {
      this.listen(input, TextInput.CHANGE, () => this.onChang(input));
      this.listen(input, TextInput.FOCUS_OUT, this.showPlace);
    }
    this.tap(this.JumpToBtn, this.jump);
    for (const type of [MapMoveType.addX, MapMoveType.addY, MapMoveType.decX, MapMoveType.decY]) {
      const button = this[arrows[type].name];
      this.listen(button, TouchEvent.BEGIN, () => this.press(type));
      this.listen(button, TouchEvent.END, this.clickEnd);
      // A finger lifted beside the button has to end the hold too, or the timer would go on moving
      // the map.
      this.listen(button, TouchEvent.RELEASE_OUTSIDE, this.clickEnd);
    }
    this.ListArea.rowClass = this.ListServer.rowClass = ThumbAreaItem;
    const maps = SceneData.GetThumbnailFilterData(ThumbnailFilterType.AFT_AREA_TYPE);
    this.ListArea.dataSource = new Collection(maps);
    this.GroupArea.height = ROW_HEIGHT * maps.length;
    this.listen(this.ListArea, List.ITEM_TAP, this.onMapFilterUpdate);
    this.listen(this.ListServer, List.ITEM_TAP, this.onServer);
    EventManager.addScaleListener(this.GroupSelectMap, 0.95, this, this.onSelectMapShow);
    EventManager.addScaleListener(this.GroupSelectServer, 0.95, this, () => toggle(this.GroupServer));
    this.GroupArea.visible = this.GroupServer.visible = false;
    // The player's own land is gathered first, because UpdateInfo may lead to a drawing at once.
    MiniMapModel.MiniBlockList();
    this.UpdateInfo();
  }

  override onrefresh(): void {
    // He has chosen a map, and a place on it; but land may be his by now, or no longer.
    if (whereabouts.isRenewing) {
      lumo.MiniMapModel.MiniBlockList();
      if (!this.isFirst) this.redraw();
      return;
    }
    this.cur_map_type = lumo.SceneData.MapType;
    this.UpdateInfo();
  }

  // ── Which map ──────────────────────────────────────────────────────────────────────────────────────────────────

  UpdateInfo(): void {
    const { MapModel, SceneData, Utils } = lumo;
    const { cur_map_type: map } = this;
    const servers = SceneData.GetCurMapServerFilterData(map);
    const isOfSeveral = isDistrict(map) && servers.length > 1;
    // A server chosen for the former map may be missing from this one's list. Then the first of
    // the list is taken, or 0 when the list is empty.
    if (!servers.some(({ server_id }) => server_id === this.cur_server_id)) {
      this.cur_server_id = servers[0]?.server_id ?? 0;
    }
    if (isOfSeveral) {
      this.ServerNameLabel.text = text(718100 + map, this.cur_server_id);
      this.ListServer.dataSource = new Collection(servers);
      // Three servers give 180 pixels; seven would give 420 and are held to 300.
      this.GroupServer.height = Math.min(ROW_HEIGHT * servers.length, MOST_HEIGHT);
    } else {
      this.ServerNameLabel.text = text(500100 + map);
      this.GroupServer.visible = false;
    }
    this.GroupSelectServer.visible = isOfSeveral;
    this.AreaNameLabel.text = Utils.getMapName(map);
    const { row, col } = MapModel.getMapTileMaxGid(this.cur_server_id, map);
    this.map_width = col;
    this.map_height = row;
    this.isFirst = true;
    // A border reached on the former map must not leave its arrow grey on this one.
    for (const { name, picture } of Object.values(arrows)) this[name].source = picture;
    const isShown = map === SceneData.MapType && this.cur_server_id === SceneData.serverId;
    // Away from the player's own map and server the view opens in the middle: 60 by 60 blocks give
    // 30 and 30.
    const [x, y] = isShown ? [SceneData.PosX, SceneData.PosY] : [col, row].map((size) => Math.floor(size / 2));
    // Centre and fields come before the request: MiniMapReq builds its key from the centre, and
    // drawMiniMap, which it may call at once, reads the fields.
    this.getMapCenterXY(x, y);
    this.write(x, y);
    this.MiniMapReq();
  }

  private write(x: number, y: number): void {
    this.InputX.text = String(x);
    this.InputY.text = String(y);
  }

  private onSelectMapShow(): void {
    // While clanId is above 0 the list of maps stays as it is, and the player gets a message
    // instead.
    if (lumo.SceneData.clanId > 0) lumo.MessageTip.AddMessageError2Tag(321415);
    else toggle(this.GroupArea);
  }

  private onMapFilterUpdate({ item }: ItemTapEvent): void {
    const { Config, GameData, MessageTip } = lumo;
    const map = (item as FilterChoice).value;
    toggle(this.GroupArea);
    // A district without a configured level gives NaN here, and a comparison with NaN is false, so
    // it can be chosen. The list has been closed by now, on a refusal as well.
    if (GameData.Role_Company_Level < Number(Config.District[map]?.CompanyNeedLevel)) {
      MessageTip.AddMessageError2Tag(16004);
      return;
    }
    this.cur_map_type = map;
    this.UpdateInfo();
  }

  private onServer({ item }: ItemTapEvent): void {
    toggle(this.GroupServer);
    this.cur_server_id = (item as { server_id: number }).server_id;
    this.UpdateInfo();
  }

  // ── Which part of it ───────────────────────────────────────────────────────────────────────────────────────────

  private get limit(): number {
    return Number(lumo.Config.System.Small_Map_Max_Block?.Value);
  }

  /** The length of a whole side in pixels: the view's, or more where not all blocks fit into it. */
  private sideOf(blocks: number): number {
    const { THUMBNAIL_SIZE } = ThumbnailView;
    // With a limit of 30, 60 blocks give 370 / 30 * 60 = 740, twice the view, while 20 blocks are
    // stretched over the whole 370.
    return blocks > this.limit ? Math.floor((THUMBNAIL_SIZE / this.limit) * blocks) : THUMBNAIL_SIZE;
  }

  /**
   * Here centerX and centerY are the first column and row of the part, not its middle. With 60
   * blocks a side and a limit of 30, column 31 gives 31 - 15 = 16, row 3 gives -12 and is held to
   * 0, and column 58 gives 43 and is held to 30, so that the part does not reach past the map.
   */
  private getMapCenterXY(x: number, y: number): void {
    const { minimap } = this;
    if (!minimap) return;
    const size = Math.min(this.map_width, this.limit);
    const hold = (first: number, blocks: number): number => Math.max(0, Math.min(blocks - size, Math.floor(first)));
    minimap.centerX = hold(x - size / 2, this.map_width);
    minimap.centerY = hold(y - size / 2, this.map_height);
  }

  /** Each part is asked for once. */
  private MiniMapReq(): void {
    const { minimap } = this;
    if (!minimap) return;
    const { MiniMapModel } = lumo;
    const { cur_map_type: map, cur_server_id: server } = this;
    const asked = (MiniMapModel.centerCache[`${map}_${server}`] ??= {});
    // Chosen when asking, not when the answer comes: another map has to be laid out anew, while a
    // further part of the same map is only painted again.
    const draw = this.isFirst ? this.drawMiniMap : this.redraw;
    const key = `${minimap.centerY}_${minimap.centerX}`;
    if (asked[key]) {
      draw.call(this);
      return;
    }
    asked[key] = true;
    const [rows, columns] = [this.map_height, this.map_width].map((blocks) => Math.min(blocks, this.limit));
    MiniMapModel.MiniMapReq(map, server, minimap.centerX, minimap.centerY, rows, columns, draw, this).for(this, {
      // A lost answer takes its mark away. Otherwise the part would count as asked for and no
      // later call would request it.
      failed: () => delete asked[key],
    });
  }

  private redraw(): void {
    this.minimap?.drawTexture();
  }

  /**
   * Sets size and map anew, then takes the marked place from the fields, which UpdateInfo has
   * filled. Dropping isFirst at the end lets touches and arrows work.
   */
  private drawMiniMap(): void {
    const { cur_map_type, cur_server_id, map_height, map_width, minimap } = this;
    if (!minimap) return;
    minimap.setSize(this.sideOf(map_width), this.sideOf(map_height));
    minimap.create(cur_server_id, cur_map_type, map_width, map_height);
    minimap.setXYCenter(this.InputX.text, this.InputY.text);
    this.isFirst = false;
  }

  clickMiniMap({ col, row }: TileGID): void {
    // Until the map has come, a touch means a place on the one before.
    if (!this.isFirst) this.write(col, row);
  }

  /**
   * An emptied field is left alone so that a new number can be typed. Other text becomes a whole
   * number from 0 to the size of the map: with 60 columns 200 gives 60, 7.9 gives 7 and abc an
   * empty field. The place is marked only when both fields are filled.
   */
  onChang(input: TextInput): void {
    if (!input.text) return;
    const number = Math.trunc(Number(input.text));
    const most = input === this.InputX ? this.map_width : this.map_height;
    input.text = Number.isNaN(number) ? '' : String(Math.max(0, Math.min(most, number)));
    if (this.InputX.text && this.InputY.text) this.minimap?.setXYCenter(this.InputX.text, this.InputY.text);
  }

  /** What was written may lie beyond the part that is drawn. */
  private showPlace(): void {
    if (!this.InputX.text || !this.InputY.text) return;
    this.getMapCenterXY(Number(this.InputX.text), Number(this.InputY.text));
    this.MiniMapReq();
  }

  // ── Arrows ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private press(type: MapMoveType): void {
    // Ends an earlier hold, so that two timers never move the map together.
    this.stopMoving();
    const button = this[arrows[type].name];
    button.scaleX = button.scaleY = 0.9;
    this.curMoveType = type;
    this.timer = lumo.Utils.createTimer(this.continueClick, this, STEP);
    // Runs before the first move, because a move that meets the border calls stopMoving, which
    // could not end a timer started afterwards.
    this.timer.start();
    this.move();
  }

  private move(): void {
    if (this.isFirst) return;
    const [columns, rows] = arrows[this.curMoveType].shift;
    const { OFFSET_SIZE } = ThumbnailView;
    // Turns blocks into pixels of the drawing: at 60 columns and a side of 740, two columns are 2
    // * 740 / 60, about 24.7 pixels.
    const dx = (columns * OFFSET_SIZE * this.sideOf(this.map_width)) / this.map_width;
    const dy = (rows * OFFSET_SIZE * this.sideOf(this.map_height)) / this.map_height;
    this.minimap?.moveMap(dx, dy, this.updateDirState, this);
  }

  private updateDirState(isAtBorder: boolean): void {
    const arrow = arrows[this.curMoveType];
    const back = arrows[arrow.opposite];
    // A step this way leads away from the opposite border, so that arrow gets its normal picture
    // back.
    this[back.name].source = back.picture;
    this[arrow.name].source = isAtBorder ? `gray_${arrow.picture}` : arrow.picture;
    if (!isAtBorder) return;
    lumo.MessageTip.AddMessageError2Tag(598915);
    this.stopMoving();
  }

  private continueClick(): void {
    this.timeSum += STEP;
    // Half a step of slack keeps rounding in the sum from costing a tick: the fourth gives 0.8 and
    // waits, the fifth gives about 1 and moves.
    if (this.timeSum >= WAIT - STEP / 2) this.move();
  }

  private clickEnd(): void {
    const button = this[arrows[this.curMoveType].name];
    button.scaleX = button.scaleY = 1;
    this.stopMoving();
    // Asks once for the part where the drawing has come to rest, not at each step of a long hold.
    this.MiniMapReq();
  }

  private stopMoving(): void {
    this.timeSum = 0;
    this.timer?.stop();
    this.timer = null;
  }

  // ── Journey ────────────────────────────────────────────────────────────────────────────────────────────────────

  jump(): void {
    const { AppConfig, MessageTip, SceneData, Utils } = lumo;
    if (!this.InputX.text || !this.InputY.text) {
      MessageTip.AddMessageError2Tag(16005);
      return;
    }
    const inTown = this.cur_map_type === AppConfig.MAP_TOWN;
    // The fields accept the size of the map itself, one more than its last index: 60 on a map of
    // 60 columns leads to column 59.
    const col = Math.min(Number(this.InputX.text), inTown ? TOWN_EDGE : this.map_width - 1);
    let row = Math.min(Number(this.InputY.text), inTown ? TOWN_EDGE : this.map_height - 1);
    if (inTown && row === 0 && TOWN_GAPS.includes(col)) row = 1;
    // Somebody who is only looking, and stays on the same map, is moved without the animation.
    const isVisit = SceneData.isOnlyLook && this.cur_map_type === SceneData.MapType;
    Utils.jumpArea(this.cur_map_type, row, col, this.cur_server_id, { animate: !isVisit });
  }

  override onDestroy(): void {
    super.onDestroy();
    // A panel closed under a held arrow would otherwise leave the timer running.
    this.stopMoving();
    this.minimap?.onDestroy();
    this.minimap = null;
    lumo.MiniMapModel.clearData();
    this.removeChildren();
  }
}

function toggle(group: Group): void {
  group.visible = !group.visible;
}
