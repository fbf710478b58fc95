/*
 * Draws one post as a tile and decides where a tap on it leads. The owner fills in the fields,
 * then calls one of the three setters for the look; the tap goes by the fields alone, so look and
 * fields must be kept in step. A tap branches on m_iType, and for each kind a holder leads to his
 * profile, while a vacant post leads to filling it or to a message that tells why it cannot be
 * filled.
 */
import type { Department } from '../../../../data/schema/messages.d.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { notify } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import type { StaffHeadIcon } from '../../../ui/icons/StaffHeadIcon.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

const DEPARTMENT_AT_TOP = 603111;
const DEPARTMENT_TOO_LOW = 603112;
const SHOP_AT_TOP = 508885;
const SHOP_TOO_LOW = 508881;

/** A post of a department, a shop or a public building: held, open or locked. Its page says which, and whose. */
export class DepartmentJobItem extends CComponent {
  /**
   * These values select the branch in open; a type other than shop or public is handled as a
   * department.
   */
  static readonly JOB_DEPARTMENT = 1;
  static readonly JOB_SHOP = 2;
  static readonly JOB_PUBLIC = 3;

  declare imgBack: Image;
  declare head: StaffHeadIcon;
  declare lblJob: Label;

  m_iType: number = DepartmentJobItem.JOB_DEPARTMENT;
  /** The post's number in a department; in a shop, the job's number less one. */
  m_iIndex = 0;
  /** The holder of a shop's or a building's post. */
  m_pStaffInfo: StaffModel | null | undefined = null;
  /** A department, and its staff by slot. */
  departmentInfo: Department | null = null;
  /**
   * Indexed directly by m_iIndex, so a vacant slot must keep its place as undefined and not be
   * squeezed out.
   */
  staff_list: readonly (StaffModel | undefined)[] = [];
  /** A building's post, and whether it has yet to be bought. */
  directorPost: Row<'BuildingPublicDirector'> | null = null;
  /**
   * Read for public buildings only; departments and shops work out a lock from their levels at the
   * moment of the tap.
   */
  isLocked = false;

  protected override usualSkin(): AnySkin {
    return lumo.DepartmentJobItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.open, { spring: true });
  }

  setJobName(name: string): void {
    this.lblJob.text = name;
  }

  /**
   * Changes the look alone: the holder that a tap opens comes from m_pStaffInfo or staff_list.
   */
  setHeadImg(head: number, savvy: number): void {
    this.currentState = 'held';
    this.imgBack.source = lumo.IconHelper.getStaffHeadBg(savvy);
    this.head.setStaffHead(head);
  }

  setGrayImg(): void {
    this.currentState = 'locked';
    this.imgBack.source = 'FCommon_IconBg168_gray_png';
    this.head.setIcon('FPublic_PosOff_png');
  }

  setAppoint(): void {
    this.currentState = 'open';
    this.imgBack.source = 'FCommon_IconBg168_png';
    this.head.setIcon('FPublic_PosOn_png');
  }

  /**
   * A department's tile without departmentInfo ignores the tap, as there is no level to test the
   * slot against.
   */
  private open(): void {
    if (this.m_iType === DepartmentJobItem.JOB_SHOP) this.openInShop();
    else if (this.m_iType === DepartmentJobItem.JOB_PUBLIC) this.openInBuilding();
    else if (this.departmentInfo) this.openInDepartment(this.departmentInfo);
  }

  /**
   * The tests run from the most final answer to the least: holder, overall limit, present level.
   * At level 3, and below the limit, a vacant slot 3 opens the panel for filling it, while slot 4
   * gives the message that the department is too low.
   */
  private openInDepartment({ department_id, level }: Department): void {
    const slot = this.m_iIndex;
    const holder = this.staff_list[slot];
    if (holder) notify(lumo.StaffCommand.STAFF_INFO, holder);
    else if (slot >= lumo.ConfigCompanyLevel.GetLevelLimit()) lumo.MessageTip.AddMessageInfo2Tag(DEPARTMENT_AT_TOP);
    else if (slot > level) lumo.MessageTip.AddMessageError2Tag(DEPARTMENT_TOO_LOW);
    else
      notify(lumo.DepartmentCommand.DEPARTMENT_STAFF, lumo.DepartmentData.getPositionWithIdAndJob(department_id, slot));
  }

  private openInShop(): void {
    const { m_iIndex: index, m_pStaffInfo: holder } = this;
    // On the competition map a vacant post does nothing when tapped.
    if (lumo.SceneData.inBcMap) {
      if (holder) notify(lumo.ActivityBcCommand.BC_STAFF_INFO, holder);
      return;
    }
    if (holder) return notify(lumo.StaffCommand.STAFF_INFO, holder);
    const shop = lumo.ShopData.GetShopData(lumo.ShopData.building_id);
    if (!shop) return;
    // Without a size entry the shop's present level counts as the highest. With MaxLevel 5 and
    // level 2, index 2 opens the commission panel, 3 is too high for now, and 5 is beyond what
    // this size allows.
    const top = lumo.ConfigBuildingSize.GetConfigByKey(shop.building_type, shop.scale_size)?.MaxLevel ?? shop.level;
    if (index >= top) lumo.MessageTip.AddMessageError2Tag(SHOP_AT_TOP);
    else if (index > shop.level) lumo.MessageTip.AddMessageError2Tag(SHOP_TOO_LOW);
    else notify(lumo.ShopCommand.ShopCommissionPanel, lumo.StaffPost.KEEPER + index);
  }

  private openInBuilding(): void {
    const { PublicCommand } = lumo;
    if (!this.isLocked && this.m_pStaffInfo) return notify(lumo.StaffCommand.STAFF_INFO, this.m_pStaffInfo);
    // Must be set before the command goes out, as neither notification carries the post itself. A
    // locked post goes on to be bought even if m_pStaffInfo is set.
    lumo.PublicData.tmp_data = this.directorPost;
    notify(this.isLocked ? PublicCommand.PublicAddPositionPanel : PublicCommand.PublicStaffPosition);
  }
}
