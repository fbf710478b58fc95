import type { Container } from '../../engine/display/Container.ts';
import type { Point } from '../../engine/geometry.ts';
import { Rect } from '../../engine/geometry.ts';
import type { Mediator } from '../../engine/notify.ts';
import { painter } from '../../engine/painter.ts';
import { Texture, TextureSource } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import type { MapOwner } from '../TileGID.ts';
import { whereabouts } from '../whereabouts.ts';
import { AppFacade } from '../AppFacade.ts';
import { Language } from '../Language.ts';
import { AppConfig } from '../platform/AppConfig.ts';

/** A land block, by where its middle lies on the map. */
interface PlacedBlock {
  realX: number;
  realY: number;
}

/** What the framework asks of a map. */
interface MapObject extends Container {
  readonly scale: number;
  /** The player drags it, or it rolls on. */
  readonly isMoving: boolean;
  destory(): void;
  showObjects(visible?: boolean): void;
  showBoards(visible?: boolean): void;
  /** Where a cell of a block lies on the map. */
  getTilePos(block: PlacedBlock, column: number, row: number): Point;
}

interface MapMediator extends Mediator {
  map: MapObject;
  refresh(): void;
}

const mapMediator = (): MapMediator | null =>
  AppFacade.getInstance().retrieveMediator('MapMediator') as MapMediator | null;

/** The map on show, or null before the first one. */
export function getMapObject(): MapObject | null {
  return mapMediator()?.map ?? null;
}

/** Asks for what stands on the screen's part of the map, unless that was the last question. */
export function refreshMap(): void {
  mapMediator()?.refresh();
}

export function getMapName(mapType?: number): string {
  return Language.getLanguageNum(500100 + (mapType || lumo.SceneData.MapType));
}

/** A picture of the map around the middle of a block; null without a map. The caller destroys its source. */
export function drawToMapTexture(width: number, height: number, block: PlacedBlock, scale = 1): Texture | null {
  const map = getMapObject();
  if (!map) return null;
  const { x, y } = map.getTilePos(block, 6, 6);
  map.showBoards(false);
  const picture = painter().snapshot(map.node, new Rect(x - width / 2, y - height / 2, width, height), scale);
  map.showBoards(true);
  const pixels = new Rect(0, 0, width * scale, height * scale);
  return new Texture(new TextureSource(picture, pixels.width, pixels.height), pixels, pixels.width, pixels.height);
}

/** Drawing order of the buildings on a block. */
export function GenSortLayerBuilding(x: number, y: number): number {
  return (x - y) * 16;
}

interface Journey {
  closePopups?: boolean;
  animate?: boolean;
  /** How far right of the tile, and below it, the middle of the view lies. */
  offsetX?: number;
  offsetY?: number;
  done?: (() => void) | null;
  cloudStyle?: number;
  /** Whose map it is, if not the player's own. */
  owner?: MapOwner;
}

/**
 * Moves the view to a tile, through clouds when that is on another map. The map on show stays what it is until they have
 * closed. Without an owner the way leads home; only a move without `animate` stays on the map of whoever is visited.
 * Nobody is moved by the answer to a wish that he has turned away from.
 */
export function jumpArea(
  mapType: number,
  row: number,
  col: number,
  serverId: number,
  { closePopups = true, animate = true, offsetX = 0, offsetY = 0, done, cloudStyle, owner }: Journey = {},
): void {
  const scene = lumo.SceneData;
  if (scene.keepsPlayer) return;
  whereabouts.move();
  const competition = lumo.ActivityBcData;
  const isCompetition = mapType === AppConfig.MAP_BC;
  // The competition has several maps of one type.
  const otherVariant = isCompetition && competition.curVisitFile !== competition.lastVisitFile;
  lumo.TaskGuide.hideArrow();
  const host = owner ?? (mapType === scene.MapType && !animate ? scene.owner : {});
  const isOther = otherVariant || !scene.isShown(mapType, serverId, host);
  if (closePopups) lumo.UpManager.closeAll(false);

  const arrive = (): void => {
    try {
      const send = AppFacade.sendNotification;
      const toolBar = lumo.ToolBarCommand;
      const menu = lumo.MenuCommand;
      send(lumo.MapCommand.MAP_CHANGE, { mapType, serverId, row, col, offsetX, offsetY, owner: host, isOther });
      send(toolBar.MapNameChange);
      send(toolBar.RefreshOfficialButton);
      send(toolBar.ResetBtn);
      send(menu.SetMenuToolBarVisible, !isCompetition);
      send(toolBar.ShowChatNotice, !isCompetition);
      send(menu.ChangeBcMap);
    } finally {
      // Left set, it would refuse every later jump.
      scene.IsChanging = false;
    }
    done?.();
  };
  if (!otherVariant && !(animate && isOther)) {
    arrive();
    return;
  }
  if (scene.IsChanging) return;
  scene.IsChanging = true;
  if (!isCompetition) {
    if (competition.curVisitFile) AppFacade.sendNotification(lumo.ToolBarCommand.RemoveNotice);
    competition.curVisitFile = null;
  }
  competition.lastVisitFile = competition.curVisitFile;
  lumo.ImageEffect.playMapChangeCloud(arrive, cloudStyle);
}
