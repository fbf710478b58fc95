import { Container } from '../../engine/display/Container.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType } from '../../ui/sharedEnums.ts';
import type { BuildingNameBoardState } from '../boards/BuildingNameBoardState.ts';
import { CreateBuildings, type LoadContext } from './CreateBuildings.ts';
import type { IBoardItem } from '../boards/IBoardItem.ts';
import { OfficalHead } from '../boards/OfficalHead.ts';

/** A building on the map, with the plates that name it and the head of the official who holds it. */
export class MapCreateSprite extends CreateBuildings {
  m_pBoardLayer: Container | null = null;
  m_pItems: IBoardItem[] = [];
  /** Added to its depth on the block. */
  sortValue = 0;
  m_pHead: OfficalHead | null = null;

  /** Always above the building's picture. */
  get boardLayer(): Container {
    return this.addChild((this.m_pBoardLayer ??= new Container()));
  }

  override create(...building: Parameters<CreateBuildings['create']>): void {
    super.create(...building);
    if (this.createBuildType !== BuildingType.Official) return;
    this.m_pHead = new OfficalHead();
    this.m_pHead.skinName = lumo.Utils.getAppSkin('common', 'OfficalHead');
    this.m_pHead.visible = false;
    this.addChild(this.m_pHead);
  }

  override onBuildLoaderComplete(texture: Texture, context: LoadContext): void {
    super.onBuildLoaderComplete(texture, context);
    const head = this.m_pHead;
    const holder = lumo.OfficialModule.buildings[this.buildType];
    if (!head || !holder) return;
    head.visible = true;
    head.setHead(holder.head, holder.rid, holder.head_url);
    head.name = holder.nick ?? '';
    head.x = this.buildWidth / 2 - (head.width / 2) * head.scaleX;
    head.y = this.offsetHeight - 0.8 * head.height;
    this.addChild(head);
  }

  // ── Plates ─────────────────────────────────────────────────────────────────────────────────────────────────────

  addItem(state: BuildingNameBoardState): void {
    const board = lumo.BoardItemManager.createItem(state);
    this.boardLayer.addChild(board);
    board.buildingId = this.buildingId;
    board.buildingType = this.buildType;
    board.visible = false;
    this.m_pItems.push(board);
  }

  changeItemPos(mapScale: number): void {
    if (!this.m_pItems.length) return;
    this.addChild(this.boardLayer);
    for (const board of this.m_pItems) this.setItem(board, mapScale);
  }

  /** Hangs a plate so that it looks equally large on every building. */
  setItem(board: IBoardItem, mapScale: number): void {
    const scale = (0.9 * 1.2) / (this.scaleSprite * mapScale);
    board.setScale(scale, scale);
    board.setInfo(this);
    const lift = this.createBuildType === BuildingType.Official ? 1.2 : 1;
    board.x = this.buildWidth / 2 - (board.width / 2) * scale;
    board.y = this.offsetHeight * lift + board.height * scale;
    board.validateNow();
  }

  refresh(visible: boolean): void {
    for (const board of this.m_pItems.toReversed()) {
      board.visible = visible;
      board.refresh(this.createBuildType, this.level);
    }
  }

  removeItems(): void {
    for (const board of this.m_pItems) lumo.BoardItemManager.removeObject(board, true);
    this.m_pItems = [];
  }

  override removeSpirte(): void {
    this.removeItems();
    super.removeSpirte();
    this.sortValue = 0;
    this.m_pBoardLayer = null;
    this.m_pHead = null;
  }
}
