import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import type { MapBuilding } from '../../map/blocks/MapBuilding.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { UIBlockHelper } from './UIBlockHelper.ts';

const PLATES = { block: 'FLand_Block_png', plot: 'FLand_Plot_png', wild: 'FLand_Wild_png' };

const [WIDTH, HEIGHT, GROUND] = [316, 330, 210];

/** A block on its plate of ground. What is too high for the room above is shown smaller, with its ground. */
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
    this.helper = this.grpGround.addChild(new UIBlockHelper(this.imgBlock, () => this.fit()));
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

  private fit(): void {
    const top = this.helper.y + this.helper.contentBounds.y;
    const scale = Math.min(1, HEIGHT / (GROUND - top));
    const place = { x: (WIDTH - WIDTH * scale) / 2, y: HEIGHT - GROUND * scale };
    Object.assign(this.grpGround, place, { scaleX: scale, scaleY: scale });
  }
}

const look = skin<BlockPreview>(({ Group, Image }) => (
  <Group width={WIDTH} height={HEIGHT}>
    <Group part="grpGround" y={HEIGHT - GROUND} width={WIDTH} height={GROUND}>
      <Image source="FLand_Shadow_png" x={-42} y={-12} width={400} height={250} />
      <Image part="imgPlate" source={PLATES.block} width={WIDTH} height={GROUND} />
      <Image part="imgSign" x={118} y={30} width={80} height={144} visible={false} />
      <Image part="imgBlock" x={-5} y={0} width={296} height={170} />
    </Group>
  </Group>
));
