/*
 * Shows the selected public building beside its partner, or beside an empty place from which one
 * can be sought. On a refresh the own side is drawn from PublicData, the partner is requested, and
 * the partner's side is drawn empty for the time being. The refresh command later brings the
 * partner, and both sides are drawn again. Taps on the button, the frame and the invitation end in
 * one method, which passes the building on by command if seeking is allowed.
 */
import { Config } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { isWaiting } from '../../../net/request.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { BlockPreview } from '../../block/BlockPreview.tsx';
import { placeName } from '../../block/places.ts';
import type { OtherPublic, OwnPublic, Partner } from '../model/records.ts';
import { showOnPlate } from '../showOnPlate.ts';

const TEXT = { noPartner: 610105, directors: 610106, bonus: 610202 };

/** A building beside its partner, or beside the empty place of one. */
export class PublicBuildingAssociate extends BasePanel {
  declare ownBlock: BlockPreview;
  declare lblOwner: Label;
  declare lblPlace: Label;
  declare lblDirectors: Label;
  declare partnerBlock: BlockPreview;
  declare grpVacancy: Group;
  declare imgFrame: Image;
  declare imgInvite: Image;
  declare imgLink: Image;
  declare lblPartnerOwner: Label;
  declare lblPartnerPlace: Label;
  declare lblPartnerDirectors: Label;
  declare lblBonus: Label;
  declare lblTips: Label;
  declare btnAssociate: ComButton;

  constructor() {
    super();
    this.initApp('public/PublicBuildingAssociateSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The own side is redrawn too, since its plate, director count and bonus are read from
    // PublicData and not from the partner that comes with the command.
    this.hear(lumo.PublicCommand.PublicBuildingAssocate_Refresh, (partner) => {
      if (lumo.PublicData.selected) this.showBuilding(lumo.PublicData.selected);
      this.showPartner(partner);
    });
    this.tap(this.btnAssociate, this.seekPartner);
    this.tap(this.imgInvite, this.seekPartner, { spring: true });
    this.tap(this.imgFrame, this.seekPartner);
    // The first fill comes after the command is being listened to, because it may already send a
    // request.
    this.onrefresh();
  }

  override onrefresh(): void {
    const { PublicData } = lumo;
    const { building_id, rid, selected } = PublicData;
    if (!selected) return;
    this.showBuilding(selected);
    // Records of both kinds pass through here, so the key is tested before it is read. An id of 0
    // counts as no partner named, and the request then goes by the building's own id and rid
    // instead.
    if ('associated_building_id' in selected && selected.associated_building_id) {
      const { associated_building_id, associated_x = 0, associated_y = 0 } = selected;
      PublicData.IslandOtherAssociatePublicInfoReq(associated_building_id, associated_x, associated_y);
    } else if (PublicData.mayHavePartner) PublicData.GReqAssociatedPublicInfo(building_id, rid);
    // Comes after the requests, because showPartner asks isWaiting about them to choose between a
    // blank owner and the words for having no partner.
    this.showPartner(null);
  }

  private showBuilding(building: OwnPublic | OtherPublic): void {
    const { PublicData } = lumo;
    const { building_id, building_type } = building;
    // A type that is missing from the table falls back to group 0, and if that has no row either,
    // both bonuses read 0.
    const group = Config.BuildingPublicGroup[Config.BuildingPublic[building_type]?.Group ?? 0];
    // Turns thousandths into whole percent: 120 gives 12, 125 gives 13, and a missing value gives
    // 0.
    const percent = (perMille = 0): number => Math.round(perMille / 10);
    showOnPlate(this.ownBlock, building_id, building_type, PublicData.checkAssociateState(building_id));
    this.imgFrame.source = lumo.BlockData.checkIsBigPublic(building_type) ? 'FLand_Plot_png' : 'FLand_Block_png';
    // A record that carries a nick shows that name, blank if it is null; one without the key is
    // taken as the player's own.
    this.lblOwner.text = 'nick' in building ? (building.nick ?? '') : lumo.RoleData.Nick;
    this.lblPlace.text = placeName(building);
    this.lblDirectors.text = text(TEXT.directors) + PublicData.staff_data.length;
    this.lblBonus.text = text(TEXT.bonus, percent(group?.PublicAddition), percent(group?.DirectorAddition));
  }

  private get maySeek(): boolean {
    const { PublicData } = lumo;
    return !PublicData.from_other && !PublicData.checkAssociateState(PublicData.building_id);
  }

  /**
   * Takes null both while an answer is awaited and when there is no partner. A partner record
   * without a building is drawn as a vacancy too, though its nick still appears while a request is
   * running.
   */
  private showPartner(partner: Partner | null): void {
    const building = partner?.public;
    const isUnknown = [ConfigProto.GReqAssociatedPublicInfo, ConfigProto.GReqIslandPublicInfo].some((id) =>
      isWaiting(id),
    );
    // The frame is not hidden here, so it stays tappable on a vacancy even when seeking is not
    // allowed; seekPartner therefore checks maySeek again.
    this.btnAssociate.visible = this.lblTips.visible = this.imgInvite.visible = this.maySeek;
    this.partnerBlock.visible = !!building;
    this.grpVacancy.visible = !building;
    this.imgLink.source = building ? 'FPublicView_Link_png' : 'gray_FPublicView_Link_png';
    this.lblPartnerOwner.text = building || isUnknown ? (partner?.nick ?? '') : text(TEXT.noPartner);
    this.lblPartnerPlace.text = building ? placeName(building) : '';
    this.lblPartnerDirectors.text = building ? text(TEXT.directors) + building.director_num : '';
    // Without a building the plate keeps its old content, which is out of sight because the block
    // was hidden above.
    if (building) showOnPlate(this.partnerBlock, building.public_id, building.building_type, true);
  }

  private seekPartner(): void {
    const building = lumo.PublicData.GetShopData(lumo.PublicData.building_id);
    if (building && this.maySeek) notify(lumo.PublicCommand.PublicBuildingAssocateList, building);
  }
}
