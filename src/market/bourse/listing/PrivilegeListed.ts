/*
 * Lists the plates with the building that each one unlocks and the player who holds the right to
 * it. The panel joins the leaders from the refresh event to the fixed list of plates, and each row
 * then looks up its building's size and reach in the game tables. A tap on the head opens the
 * holder's details. Rows depend on the tables having an entry for each plate and building, since
 * the lookups have no fallback.
 */
import type { PlateLeader } from '../../../../data/schema/messages.d.ts';
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { GameConfig } from '../../../core/tables/GameConfig.ts';
import { Utils } from '../../../core/Utils.ts';
import { known, notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { BoursePlateType } from '../bourseTypes.ts';
import { BourseUtil, plates } from '../BourseUtil.ts';

const TEXT = {
  plate: 420621,
  nobody: 420622,
  size: 420623,
  reach: 420624,
  perBlock: 420625,
  inAll: 420626,
  people: 420627,
  price: 420640,
};

interface Privilege {
  plate: BoursePlateType;
  /**
   * Undefined while no leader is known for the plate; the row then shows the text for nobody and
   * no price.
   */
  holder?: PlateLeader;
}

/** Each plate's privilege building, and who may put it up. */
export class PrivilegeListed extends BasePanel {
  declare privileges: ListBox<Privilege>;

  constructor() {
    super();
    this.initApp('Bourse/PrivilegeListedSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.privileges.rowClass = PrivilegeListedItem;
    // Fills the list with plates that have no holder, so the buildings can be seen before the
    // reply comes.
    this.show([]);
    this.hear(BourseCommand.BoursePrivilegeMessageRefresh, this.show);
    BourseModel.GReqBoursePrivilegeMessage();
  }

  private show(leaders: readonly PlateLeader[]): void {
    // Going by plates rather than by the reply gives each plate a row in a fixed place. A leader
    // without a server name is passed over.
    this.privileges.items = plates.map((plate) => ({
      plate,
      holder: leaders.find(({ stock_type, server_name }) => stock_type === plate && server_name),
    }));
  }
}

export class PrivilegeListedItem extends ListItemRenderer<Privilege> {
  declare imgLot: Image;
  declare Building_img: Image;
  declare lbl_type: Label;
  declare head: RoleHead;
  declare lbl_name: Label;
  declare lbl_price: Label;
  declare lbl_t1: Label;
  declare lbl_t2: Label;
  declare lbl_t3: Label;
  declare lbl_t4: Label;

  constructor() {
    super();
    this.skinName = Utils.getAppSkin('Bourse', 'PrivilegeListedItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Set once for the row. visitHolder reads the data at the moment of the tap, so a change of
    // holder needs no new listener.
    this.tap(this.head, this.visitHolder);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { plate, holder } = this.data;
    this.imgLot.source = `FBourse_Estate${plate}_png`;
    this.lbl_type.text = text(TEXT.plate, BourseData.getPlateName(plate));
    // The message calls the picture head_id while the role wants it as head, so it is copied under
    // that name.
    this.head.role = holder ? { ...holder, head: holder.head_id } : { head: null };
    this.lbl_name.text = holder ? known`${holder.nick} (${holder.server_name})` : text(TEXT.nobody);
    this.lbl_price.text = holder ? text(TEXT.price, BourseUtil.ConvertPrice(holder.stock_price)) : '';
    this.showBuilding(GameConfig.selectOne('BoursePrivilegeBuilding', { NeedBoardType: plate })!.BuildingId);
  }

  private showBuilding(type: number): void {
    const { SizeId } = GameConfig.selectOne('BuildingSize', { Type: type })!;
    const { RadiationSize: reach, PopulationPerLand: perBlock } = GameConfig.selectOne('BuildingPublic', {
      PublicType: type,
    })!;
    // The building type names the picture as well as the rows in both tables: type 5 would give
    // 5_png.
    this.Building_img.source = `${type}_png`;
    this.lbl_t1.text = `${text(TEXT.size)}${SizeId}x${SizeId}`;
    this.lbl_t2.text = `${text(TEXT.reach)}${reach}x${reach}`;
    this.lbl_t3.text = text(TEXT.perBlock) + perBlock + text(TEXT.people);
    // The reach is the side of a square, so the total is people per block times its area: 50 per
    // block with a reach of 5 give 50 * 25 = 1250.
    this.lbl_t4.text = text(TEXT.inAll) + Utils.ConvertNumberCommon(perBlock * reach * reach, 0) + text(TEXT.people);
  }

  private visitHolder(): void {
    const rid = this.data?.holder?.rid;
    // The player's own id leads to the own role panel, another id to that player's card. Without a
    // holder there is no id to open.
    if (rid === lumo.RoleData.RoleID) notify(lumo.RoleCommand.ROLE_INFO);
    else if (rid) notify(lumo.RoleCommand.ROLE_CARDINFO, rid);
  }
}
