import { Config } from '../../core/tables/Config.ts';
import { rich } from '../../core/words.ts';
import { Group } from '../../engine/display/Group.ts';
import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { Celebration } from '../Celebration.ts';

interface Gift {
  block_data: { buildings: readonly { building_type: number }[]; roleInfo: { nick: string } };
  haveSpecial: boolean;
}

const GREETING = 620101;
/** Three gifts fill the plate. */
const iconScale = (gifts: number): number => (gifts > 2 ? 0.6 : 0.98);
/** After a figure, so that it belongs to the picture before it. */
const GAP = 24;

function letterOf(type: number): string {
  const { FHCasino, GoldenPig } = lumo.ImgEffectBuildingType;
  if (type === FHCasino) return 'activity/EffectFHCasino';
  return type === GoldenPig ? 'activity/EffectGoldenPig' : 'activity/EffectBuildingGift';
}

/** The letter that comes with the gift of a special building. It waits for a tap. */
export class EffectBuildingGift extends Celebration<Gift> {
  declare m_pMainGroup: Group;
  declare group_item: Group;
  declare lbl_text: Rich;
  declare lbl_name: Label;
  declare lbl_time: Label;

  constructor(private readonly buildingType: number) {
    super({ skin: letterOf(buildingType), taps: 'any', capped: true });
  }

  override SetData({ block_data, haveSpecial }: Gift): void {
    const { ActivityData, Utils } = lumo;
    const row = Config.BuildingSpecial[this.buildingType];
    const cells = haveSpecial ? [row?.Rewards, row?.SpecialGift] : [row?.Rewards];
    const gifts = cells.flatMap((cell) => ActivityData.ParseConfigReward(cell));
    for (const { id = 0, type, num } of gifts) {
      if (this.group_item.numChildren) this.group_item.addChild(new Group()).width = GAP;
      const icon = this.group_item.addChild(new lumo.ItemIcon());
      icon.scaleX = icon.scaleY = iconScale(gifts.length);
      icon.setItemId(id, type);
      icon.setBgVisible(false);
      this.group_item.addChild(
        Object.assign(new Label(), { text: `X${num}`, size: 28, textColor: 0x727272, fit: 'shrink' }),
      );
    }
    this.lbl_text.text = rich(GREETING, lumo.RoleData.Nick);
    this.lbl_name.text = block_data.roleInfo.nick;
    this.lbl_time.text = Utils.dateFormat('yyyy.MM.dd', Utils.getServerTime());
  }

  protected override beforeClose(): void {
    letGo('items', 'coins');
  }
}
