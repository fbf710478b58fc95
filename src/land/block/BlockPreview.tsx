import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { UIBlockHelper } from './UIBlockHelper.ts';

const PLATES = { block: 'FLand_Block_png', plot: 'FLand_Plot_png', wild: 'FLand_Wild_png' };

/** A block on its plate of ground, with room above for the highest shop. */
export class BlockPreview extends CComponent {
  declare grpGround: Group;
  declare imgPlate: Image;
  declare imgSign: Image;
  declare imgBlock: Image;
  private readonly helper: UIBlockHelper;

  constructor() {
    super();
    this.takeUsualSkin();
    this.touchEnabled = this.touchChildren = false;
    this.helper = this.grpGround.addChild(new UIBlockHelper(this.imgBlock));
    this.atEnd(() => this.helper.Clear());
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  set ground(kind: keyof typeof PLATES) {
    this.imgPlate.source = PLATES[kind];
  }

  /** An empty block that is somebody's bears a sign. */
  show(buildings: MapBuilding[], isOwn: boolean): void {
    this.helper.draw(buildings);
    this.imgSign.visible = buildings.length === 0;
    this.imgSign.source = isOwn ? 'FLand_OwnSign_png' : 'FLand_OtherSign_png';
  }
}

const look = skin<BlockPreview>(({ Group, Image }) => (
  <Group width={316} height={360}>
    <Group part="grpGround" y={150} width={316} height={210}>
      <Image part="imgPlate" source={PLATES.block} width={316} height={210} />
      <Image part="imgSign" x={118} y={30} width={80} height={144} visible={false} />
      <Image part="imgBlock" x={-5} y={0} width={296} height={170} />
    </Group>
  </Group>
));
