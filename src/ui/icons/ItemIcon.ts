import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import { chipOffset } from './chipOffsets.ts';
import { prizeGround } from './prizeGround.ts';

/** Privilege cards go by names instead of numbers. */
const CARDS: Readonly<Record<string, string | undefined>> = {
  Year: 'Item_YearCard_png',
  Month: 'Item_MonthCard_png',
  Week: 'Item_WeekCard_png',
  Day: 'Item_DayCard_png',
  dayCard: 'Item_DayCard_png',
};

/** The clan's cash is no money of the player's, so it is not among the money pictures. */
const CLAN_CASH = 'FMainUI_ClanCash_png';

const CAR_IN_FRAME = 0.6;

/** Shows a reward or a belonging: money, an item, a card, a car, a drawing, a piece of a building or a map item. */
export class ItemIcon extends CComponent {
  declare m_pItemBg: Image;
  declare m_pItemIcon: Image;
  declare m_pQuestion_Img: Image;
  declare lbl_num: Label;
  declare label_time: Label;
  declare m_pChipGroup: Group;
  declare m_pChipBg: Image;
  declare m_pChipMask: DisplayObject;
  declare m_pChipIcon: Image;
  declare m_pDrawingGroup: Group;
  declare m_pDrawingImg: Image;
  /** The picture of a map item, and the bag it may lie in. */
  declare img_icon: Image;
  declare img_bag: Image;
  declare Icon_mask: DisplayObject;

  itemId: number | string = 0;
  itemType: number | undefined = undefined;
  /** How long the reward lasts, for whoever shows its details. */
  time: unknown = undefined;
  /** While false, a question mark stands for the reward. */
  m_bShowItemInfo = true;
  /** A drawing or a piece waits to be drawn. */
  stateChange = false;
  /** Counts what was asked for, so that a late picture does not cover a newer one. */
  private request = 0;

  protected override usualSkin(): AnySkin {
    return lumo.ItemIconSkin;
  }

  static getChipOffset(id: number): readonly [x: number, y: number] | undefined {
    return chipOffset(id);
  }

  /** Drawings of the later public buildings are shown as drawings, whatever their id. */
  isSpecialItemId(id: number): boolean {
    return Number(lumo.Config.BuildingDrawMap[id]?.PublicType) > 2050;
  }

  setItemId(id: number | string, kind?: number, time?: unknown): void {
    this.takeUsualSkin();
    this.reset();
    this.itemId = id;
    this.itemType = kind;
    this.time = time;
    this.m_pItemBg.source = prizeGround(kind, id);

    const number = Number(id);
    if (Object.hasOwn(CARDS, id)) {
      this.showPicture(CARDS[id]!, 140, 140);
    } else if (kind === ActivityRewardType.Car) {
      this.showPicture(lumo.IconHelper.getCarIcon(id), 225, 130);
    } else if (kind === ActivityRewardType.Coin) {
      const isClan = number === lumo.MoneyTypeConfig.MTC_CLAN;
      this.showPicture(isClan ? CLAN_CASH : lumo.Utils.getCoinIconSrc(number));
    } else if (number > 4000 && !this.isSpecialItemId(number)) {
      this.showPicture(lumo.IconHelper.getItemIcon(id));
    } else if (number % 100 >= 98) {
      const { request } = this;
      lumo.Utils.callLater(() => {
        if (request === this.request) this.drawChipOrMap(number);
      });
    } else {
      this.stateChange = true;
      this.invalidateProperties();
    }
  }

  private reset(): void {
    this.request++;
    this.stateChange = false;
    this.m_pChipIcon.mask = null;
    this.img_icon.mask = null;
    for (const part of [
      this.img_icon,
      this.img_bag,
      this.Icon_mask,
      this.m_pItemIcon,
      this.m_pChipGroup,
      this.m_pDrawingGroup,
      this.m_pChipBg,
      this.m_pChipMask,
      this.m_pChipIcon,
      this.m_pDrawingImg,
      this.label_time,
    ]) {
      part.visible = false;
    }
    // `showItemInfo` brings pictures back, and others come later: they must hold nothing of the reward before.
    for (const picture of [this.img_icon, this.m_pItemIcon, this.m_pChipIcon, this.m_pDrawingImg])
      picture.source = null;
    this.m_pItemIcon.horizontalCenter = 0;
    this.m_pItemIcon.verticalCenter = 0;
    this.setIconScale(1);
    this.currentState = 'normal';
  }

  private showPicture(source: string, width = 130, height = 130): void {
    const icon = this.m_pItemIcon;
    icon.visible = true;
    icon.source = source;
    icon.width = width;
    icon.height = height;
    this.fitPicture();
  }

  /** A car is wider than the frame, where there is one. */
  private fitPicture(): void {
    if (this.itemType === ActivityRewardType.Car) this.setIconScale(this.m_pItemBg.visible ? CAR_IN_FRAME : 1);
  }

  protected override commitProperties(): void {
    super.commitProperties();
    if (!this.stateChange) return;
    this.stateChange = false;
    this.drawChipOrMap(Number(this.itemId));
  }

  drawChipOrMap(id: number): void {
    if (!this.m_pItemIcon || !this.m_bShowItemInfo) return;
    this.m_pItemIcon.visible = false;
    if (lumo.Config.BuildingDrawMap[id]) this.drawDrawing(id);
    else if (id % 100 >= 98) this.drawMap(id, id % 100 === 98);
    else this.drawChip(id);
  }

  private drawDrawing(id: number): void {
    this.m_pChipGroup.visible = false;
    this.m_pDrawingGroup.visible = true;
    this.m_pDrawingImg.visible = true;
    this.m_pDrawingImg.source = lumo.IconHelper.getItemIcon(id);
  }

  private drawMap(id: number, inBag: boolean): void {
    this.currentState = inBag ? 'gift' : 'edge';
    this.img_bag.visible = inBag;
    this.Icon_mask.visible = inBag;
    this.img_icon.visible = true;
    this.img_icon.mask = inBag ? this.Icon_mask : null;
    this.img_icon.source = lumo.IconHelper.getMapIcon(id);
  }

  /** The mask lets that part of the building show which the piece is. */
  private drawChip(id: number): void {
    this.m_pDrawingGroup.visible = false;
    for (const part of [this.m_pChipGroup, this.m_pChipBg, this.m_pChipIcon, this.m_pChipMask]) part.visible = true;
    const icon = this.m_pChipIcon;
    const [x, y] = chipOffset(id) ?? [0, 0];
    icon.mask = this.m_pChipMask;
    icon.source = lumo.IconHelper.getItemIcon(id);
    icon.width = 161;
    icon.height = 184;
    icon.horizontalCenter = x;
    icon.verticalCenter = 0 - y;
  }

  setNum(text: string | number, size?: number): void {
    this.lbl_num.visible = true;
    this.lbl_num.text = text;
    if (size) this.lbl_num.size = size;
  }

  showItemInfo(shown: boolean): void {
    this.m_bShowItemInfo = shown;
    this.m_pItemIcon.visible = shown;
    this.img_icon.visible = shown;
    this.m_pQuestion_Img.visible = !shown;
  }

  setIconScale(scale: number): void {
    this.m_pItemIcon.scaleX = scale;
    this.m_pItemIcon.scaleY = scale;
  }

  setBgVisible(visible: boolean): void {
    this.m_pItemBg.visible = visible;
    this.fitPicture();
  }

  /** Greys a piece; later, because its picture is not drawn at once either. */
  setGray(gray: boolean): void {
    lumo.Utils.callLater(() => {
      if (!this.m_pChipBg) return;
      this.m_pChipBg.source = gray ? 'FCommonEffect_PartBackGray_png' : 'FCommonEffect_PartBack_png';
      lumo.Utils.setGray(this.m_pChipIcon, gray);
    });
  }

  // ── Fixed pictures ─────────────────────────────────────────────────────────────────────────────────────────────

  setSpecialGold(): void {
    this.showPicture('FMall_3_png', 120, 120);
  }

  setSpecialSilver(): void {
    this.showPicture('FBank_SilverIcon_png', 110, 77);
    this.m_pItemIcon.horizontalCenter = -7;
  }

  setSpecialCash(): void {
    this.showPicture('FBank_CaskIcon_png', 110, 77);
    this.m_pItemIcon.horizontalCenter = -7;
  }

  setSpecialRewardMoney(prize: number): void {
    this.showItemInfo(false);
    this.m_pItemIcon.visible = true;
    this.m_pItemIcon.source = `FruitRoller_Money_${prize}_png`;
    this.m_pQuestion_Img.visible = false;
    this.lbl_num.visible = false;
  }

  setExtraReward(gift: number): void {
    this.showPicture(`F_ActExtraRewards${gift}_png`);
  }
}
