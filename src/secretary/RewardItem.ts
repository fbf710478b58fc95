import { ActivityRewardType } from '../core/shared/ActivityRewardType.ts';
import { PIECE_SET } from '../core/shared/itemTypes.ts';
import { SecretaryItemResMap } from '../core/shared/rewards.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Group } from '../engine/display/Group.ts';
import type { Image } from '../engine/kit/Image.ts';
import type { Label } from '../engine/kit/Label.ts';
import { lumo } from '../lumo.ts';
import { prizeGround } from '../ui/icons/prizeGround.ts';
import { CComponent } from '../ui/panel/CComponent.ts';

/** What a mail carries: money, an item, or a car, whose model is the third argument of `info`. */
interface Attachment {
  item_id: number;
  amount: number | string;
  info?: string | null;
}

const [LAST_MONEY, CAR] = [10, 50];
const ICON_SIZE = { width: 100, height: 100, scaleX: 1, scaleY: 1 };
/** A car is made small enough for its frame. */
const CAR_SIZE = { width: 143, height: 84, scaleX: 0.84, scaleY: 0.84 };

const buildingOf = (id: number): number => 2000 + Math.floor(id / 100);

function plainPicture(id: number): string | null {
  if (id > 4000) return `Item_${id}_png`;
  const money = id <= LAST_MONEY ? SecretaryItemResMap[id as 1] : undefined;
  return money ? `${money.material}_${money.source}_png` : null;
}

/** A picture in a frame, with its amount or with a title below. */
export class RewardItem extends CComponent {
  declare m_pGroup: Group;
  declare img_icon: Image;
  declare reward_num: Label;
  declare TitleName: Label;
  declare chargeNum: Label;
  declare NeedGroup: Group;
  declare Bg: Image;
  declare Icon_mask: DisplayObject;
  declare m_pChipGroup: Group;
  declare m_pChipIcon: Image;
  declare m_pChipMask: DisplayObject;
  declare m_pDrawingGroup: Group;
  declare m_pDrawingImg: Image;
  /** These two are for other views to fill and show. */
  declare ylblTip: Label;
  declare lbl_time: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sSecretary', 'SecretaryRewardItemSkin');
  }

  initView({ item_id: id, amount, info }: Attachment): void {
    const { Config, IconHelper, Utils } = lumo;
    this.reset();
    const { Car, Coin, Item } = ActivityRewardType;
    this.Bg.source = prizeGround(id === CAR ? Car : id <= LAST_MONEY ? Coin : Item, id);
    if (Config.BuildingDrawMap[id]) {
      this.m_pDrawingGroup.visible = true;
      this.m_pDrawingImg.source = IconHelper.getItemIcon(id);
    } else if (id % 100 >= PIECE_SET) {
      this.showPack(id);
    } else if (id >= 100 && (id < 4000 || (id >= 5100 && id <= 9000))) {
      this.showChip(id);
    } else if (id === CAR) {
      Object.assign(this.img_icon, CAR_SIZE);
      this.img_icon.source = `Car${SecretaryItemResMap.GetCarImageName(info ?? '')}_png`;
    } else {
      this.img_icon.source = plainPicture(id);
    }
    this.reward_num.text = Utils.ConvertNumberCommon(Number(amount) || 0);
  }

  private reset(): void {
    this.currentState = 'normal';
    Object.assign(this.img_icon, ICON_SIZE, { source: null, mask: null });
    this.Icon_mask.visible = this.m_pChipGroup.visible = this.m_pDrawingGroup.visible = false;
  }

  private showPack(id: number): void {
    this.currentState = id % 100 === PIECE_SET ? 'gift' : 'edge';
    this.Icon_mask.visible = true;
    this.img_icon.mask = this.Icon_mask;
    this.img_icon.source = `Item_${buildingOf(id)}_png`;
  }

  /** The mask lets that part of the building show which the piece is. */
  private showChip(id: number): void {
    const [x, y] = lumo.ItemIcon.getChipOffset(id) ?? [0, 0];
    this.m_pChipGroup.visible = true;
    this.m_pChipIcon.mask = this.m_pChipMask;
    this.m_pChipIcon.source = lumo.IconHelper.getBuildingIcon(buildingOf(id));
    this.m_pChipIcon.horizontalCenter = x;
    this.m_pChipIcon.verticalCenter = 0 - y;
  }

  setIcon(picture: string): void {
    this.img_icon.source = picture;
    this.img_icon.scaleX = this.img_icon.scaleY = 1.2;
  }

  setTitle(title: string, colour?: number): void {
    this.reward_num.visible = false;
    this.TitleName.visible = true;
    this.TitleName.text = title;
    this.TitleName.textColor = colour ?? 0x286892;
    if (colour === undefined) this.TitleName.stroke = 0;
  }

  setChargeNum(percent: number): void {
    this.chargeNum.visible = true;
    this.chargeNum.text = lumo.Language.getInstance().getLanguageFormat(744010, percent);
  }

  setNeedGroup(show = false): void {
    this.NeedGroup.visible = show;
  }
}
