/*
 * Fills one card of the line-up, either as the boss or as a member of staff, and greys it after a
 * defeat. The two `show` methods use different picture parts: the boss's head is loaded into a
 * round mask, while staff get a half-length figure that is then placed by the configuration
 * tables.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';
import { EMPTY_SEAT, type LineUp } from './battle.ts';

const LAST_PLAIN_HEAD = 20000;
/** The tables place and scale a figure for a stage that is this much larger than a card. */
const TABLES = { place: 1.44, scale: 1.6 };

/** One fighter's card in the line-up of a replay. */
export class DuelCard extends CComponent2 {
  declare Bg: Image;
  declare StaffHead: Image;
  declare BossHead: CCImage;
  declare maskImg: DisplayObject;
  declare StaffName: Label;
  declare m_pSelectBg: Image;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.DuelCardSkin;
  }

  /**
   * Without a boss the card still gets its background and title, but mask and picture stay
   * untouched.
   */
  showBoss(boss: LineUp[number], background: string): void {
    this.Bg.source = background;
    this.StaffName.text = text('battle.boss');
    if (!boss) return;
    this.maskImg.visible = true;
    this.BossHead.mask = this.maskImg;
    lumo.IconHelper.loadRoleHeadImage(this.BossHead, boss.head ?? 0, boss.rid ?? 0, boss.head_url ?? 0);
  }

  showStaff(staff: LineUp[number], background: string): void {
    this.Bg.source = background;
    const head = staff?.head;
    this.StaffHead.source = head ? lumo.IconHelper.getStaffBodyIcon(head) : EMPTY_SEAT.picture;
    this.StaffName.text = head ? lumo.StaffData.getStaffName(staff.family_name ?? 0, head) : text(EMPTY_SEAT.name);
    if (head) this.placeFigure(head);
  }

  /** He has lost his duel. */
  fade(): void {
    this.Bg.source = 'FAthletice_CardGray_png';
    this.StaffHead.alpha = 0.45;
  }

  /**
   * Moves the figure relative to where it stands, so a second call on the same card would shift it
   * again. A `FightPosX` of 100 gives floor(100 / 1.44) = 69 to the right, and a positive
   * `FightPosY` lifts it. An `ImgScale` of 0.8 gives 0.8 / 1.6 = 0.5; without one the scale is 1.
   */
  private placeFigure(head: number): void {
    const guest = head > LAST_PLAIN_HEAD ? Config.StaffActivity[head] : undefined;
    const row = guest ?? Config.Staff[head];
    const figure = this.StaffHead;
    figure.scaleX = figure.scaleY = (guest?.ImgScale ?? TABLES.scale) / TABLES.scale;
    figure.x += Math.floor((row?.FightPosX ?? 0) / TABLES.place);
    figure.y -= Math.floor((row?.FightPosY ?? 0) / TABLES.place);
  }
}
