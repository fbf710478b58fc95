/*
 * Lets the player choose a block on a small map or by typing its coordinates, and jump there. The
 * two inputs hold the choice: a pick on the map writes into them, typing is corrected and centres
 * the map, and the jump reads them. Opening the panel writes the current position first, then sets
 * up the map, and requests the data last, once the listener that draws it is in place.
 */
import type { TileGID } from '../../../../core/TileGID.ts';
import { AppConfig } from '../../../../core/platform/AppConfig.ts';
import { Config } from '../../../../core/tables/Config.ts';
import { text } from '../../../../core/words.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { TextInput } from '../../../../engine/kit/TextInput.ts';
import { lumo } from '../../../../lumo.ts';
import type { MinimapTexture } from '../../../../map/nav/MinimapTexture.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';

const NO_COORDINATE = 16005;
const { MAP_BC } = AppConfig;

/** The competition's map from above. */
export class BmMiniMap extends BasePanel {
  declare grpMinimap: Group;
  /** Where the map lies. */
  declare minimapBg: DisplayObject;
  declare rectMask: DisplayObject;
  declare AreaNameLabel: Label;
  /** The column. */
  declare InputX: TextInput;
  /** The row. */
  declare InputY: TextInput;
  declare JumpToBtn: ComButton;

  private minimap!: MinimapTexture;
  /**
   * Blocks on each axis, set by drawMap. Until then the last index would be -1 and any number
   * would be corrected to 0.
   */
  private size = { col: 0, row: 0 };

  constructor() {
    super();
    this.initApp('activity/BusinessCompetition/BcMiniMapSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityBcCommand, ActivityBcModule, CompetitionMap, SceneData, ThumbnailView } = lumo;
    const { THUMBNAIL_SIZE } = ThumbnailView;
    this.minimap = this.grpMinimap.addChild(new CompetitionMap(THUMBNAIL_SIZE, THUMBNAIL_SIZE, true));
    const { x, y } = this.minimapBg;
    // The offset and the turn match the skin, where the ground also stands on its corner; rectMask
    // cuts off what reaches beyond it.
    Object.assign(this.minimap, { x, y: y + 5, rotation: 45, mask: this.rectMask });
    this.minimap.registerEvent(({ col, row }: TileGID) => this.write(col, row), this);
    this.atEnd(() => this.minimap.onDestroy());
    for (const input of [this.InputX, this.InputY]) this.listen(input, TextInput.CHANGE, () => this.correct(input));
    this.tap(this.JumpToBtn, this.jump);
    this.hear(ActivityBcCommand.DrawMiniMap, () => this.minimap.drawTexture());
    // Must precede drawMap, whose corrections clamp these numbers and centre the map on them.
    this.write(SceneData.PosX, SceneData.PosY);
    this.drawMap();
    ActivityBcModule.GReqBCMiniMap();
  }

  private write(col: number, row: number): void {
    this.InputX.text = String(col);
    this.InputY.text = String(row);
  }

  private drawMap(): void {
    const { ActivityBcData, MapModel, Utils } = lumo;
    const { col, row } = MapModel.getMapTileMaxGid(0, MAP_BC);
    const [name, variant] = [Utils.getMapName(MAP_BC), ActivityBcData.curVisitFile];
    // Needed before the two corrections below, which take their upper bounds from it.
    this.size = { col, row };
    this.minimap.setSize(lengthOf(col), lengthOf(row));
    // A file number of 0 or none leaves the plain name.
    this.AreaNameLabel.text = variant ? text('map.numbered', name, variant) : name;
    this.minimap.create(0, MAP_BC, col, row);
    this.correct(this.InputX);
    this.correct(this.InputY);
  }

  /** The nearest block that there is. */
  private correct(input: TextInput): void {
    // An emptied field is left alone, so that a new number can be typed.
    if (!input.text) return;
    const number = Math.trunc(Number(input.text));
    const last = this.size[input === this.InputX ? 'col' : 'row'] - 1;
    // On an axis of 100 blocks the last index is 99: 150 becomes 99, -3 becomes 0, 12.7 has
    // already been cut to 12, and text that is no number empties the field.
    input.text = Number.isNaN(number) ? '' : String(Math.max(0, Math.min(last, number)));
    this.minimap.setXYCenter(this.InputX.text || 0, this.InputY.text || 0);
  }

  /**
   * Only empty fields are refused; "0" is a filled string and a valid coordinate. The row is
   * passed before the column, the reverse of the order in which the inputs are shown.
   */
  private jump(): void {
    const { MessageTip, Utils } = lumo;
    if (!this.InputX.text || !this.InputY.text) MessageTip.AddMessageError2Tag(NO_COORDINATE);
    else Utils.jumpArea(MAP_BC, Number(this.InputY.text), Number(this.InputX.text), 0);
  }
}

/** In pixels: the view's, or more where not all blocks fit into it. */
function lengthOf(blocks: number): number {
  const { THUMBNAIL_SIZE } = lumo.ThumbnailView;
  const most = Number(Config.System.Small_Map_Max_Block.Value);
  // With a view of 300 pixels and at most 100 blocks, 150 blocks need 450 pixels at 3 each. With
  // 100 or fewer the map is stretched to fill the 300.
  return blocks > most ? Math.floor((THUMBNAIL_SIZE / most) * blocks) : THUMBNAIL_SIZE;
}
