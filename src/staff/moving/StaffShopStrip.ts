import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Workplace } from '../model/StaffSeating.ts';
import { StaffUtil } from '../model/StaffUtil.ts';

export type StripShop = Workplace & { name?: string | null; isHideNum?: boolean };

export const shopsInStrip = 4;

/** A shop alone leaves more room to those who could work in it. */
const HEIGHT = { ofOne: 152, ofMany: 190 };

/** Shops side by side, of which one is chosen; arrows turn the page when there are more than fit. */
export class StaffShopStrip extends CComponent {
  declare Group_Shops: Group;
  declare Btn_Left: Group;
  declare Btn_Right: Group;
  /** A shop that is the only one has the whole width. */
  declare Group_Only: Group;
  declare Img_Only: Image;
  declare Lbl_Only: Label;
  declare only: Meter;

  /** Told when the player picks another shop. */
  onPick: (shop: StripShop) => void = () => {};
  chosen: StripShop | undefined;

  private shops: readonly StripShop[] = [];
  private page = 0;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.StaffShopStripSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.Btn_Left, () => this.turn(-1), { spring: true });
    this.tap(this.Btn_Right, () => this.turn(1), { spring: true });
    this.Group_Shops.children.forEach((tile, n) => this.tap(tile, () => this.pick(n)));
  }

  /** The chosen shop stays so while it is among them; else the first is. */
  setShops(shops: readonly StripShop[], chosenId = this.chosen?.building_id): void {
    const place = Math.max(
      0,
      shops.findIndex(({ building_id }) => building_id === chosenId),
    );
    this.shops = shops;
    this.chosen = shops[place];
    this.page = Math.floor(place / shopsInStrip);
    this.visible = shops.length > 0;
    this.show();
  }

  private turn(by: number): void {
    const pages = Math.ceil(this.shops.length / shopsInStrip);
    this.page = (this.page + by + pages) % pages;
    this.show();
  }

  private pick(n: number): void {
    const shop = this.shops[this.page * shopsInStrip + n];
    if (shop === this.chosen) return;
    this.chosen = shop;
    this.show();
    this.onPick(shop);
  }

  private show(): void {
    this.Btn_Left.visible = this.Btn_Right.visible = this.shops.length > shopsInStrip;
    const only = this.shops.length === 1 ? this.shops[0] : undefined;
    this.Group_Only.visible = Boolean(only);
    this.height = only ? HEIGHT.ofOne : HEIGHT.ofMany;
    if (only) {
      this.Img_Only.source = lumo.IconHelper.getBuildingIcon(only.building_type);
      this.Lbl_Only.text = StaffUtil.shopName(only);
      this.only.progress = headCount(only);
      this.only.visible = !only.isHideNum;
    }
    (this.Group_Shops.children as Group[]).forEach((tile, n) => {
      const shop = this.shops[this.page * shopsInStrip + n];
      tile.visible = Boolean(shop) && !only;
      if (!shop) return;
      (tile.getChildByName('picture') as Image).source = lumo.IconHelper.getBuildingIcon(shop.building_type);
      (tile.getChildByName('name') as Label).text = StaffUtil.shopName(shop);
      (tile.getChildByName('count') as Label).text = shop.isHideNum ? '' : headCount(shop).join(' / ');
      tile.getChildByName('chosen')!.visible = shop === this.chosen;
    });
  }
}

/** Who works there, and how many can. */
const headCount = ({ building_id }: StripShop): [number, number] => [
  lumo.StaffData.GetBuildStaffList(building_id, false).length,
  lumo.ConfigBuildingShop.GetShopStaffUpperLimit(building_id),
];
