/*
 * Shows the head, name and server of an island's owner. setPos merely stores where the island
 * lies, while updateIslandData fills the parts that come with the skin.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { IslandOwner } from '../../net/messages.ts';
import { IBoardItem } from './IBoardItem.ts';

/** An island's place among the others. */
export interface IslandLocation {
  islandX: number;
  islandY: number;
}

/** Names longer than this are written smaller, so that they keep the same room. */
const LONGEST = 8;
const SIZE = 28;

/** Who an island belongs to. */
export class IslandBoardItem extends IBoardItem {
  declare head: Image;
  declare headMask: DisplayObject;
  declare nick: Label;
  declare server: Label;
  islandX = 0;
  islandY = 0;

  constructor() {
    super();
    this.className = 'lumo.IslandBoardItem';
    this.skinName = lumo.Utils.getAppSkin('common', 'IslandBoardItem');
    // Head and mask are parts of the skin, so this has to follow skinName.
    this.head.mask = this.headMask;
  }

  setPos({ islandX, islandY }: IslandLocation): void {
    this.islandX = islandX;
    this.islandY = islandY;
  }

  updateIslandData({ owner_nick, server_name, head }: Pick<IslandOwner, 'owner_nick' | 'server_name' | 'head'>): void {
    const length = lumo.Utils.getStringLength(owner_nick ?? '');
    this.nick.text = owner_nick ?? '';
    // A name of length 16 gets 8 * 28 / 16 = 14. An empty one takes the first branch, so there is
    // no division by 0.
    this.nick.size = length <= LONGEST ? SIZE : (LONGEST * SIZE) / length;
    this.server.text = server_name ?? '';
    // Without a head the picture is cleared, and the last owner's does not linger.
    this.head.source = head ? lumo.IconHelper.getRoleHead(head) : null;
  }
}
