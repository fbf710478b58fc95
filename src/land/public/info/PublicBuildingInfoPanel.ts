/*
 * Shows a public building with its picture, facts, figures, next post and partner. A refresh runs
 * through update into show, which works out the posts first and then calls one method for each
 * section; the post and the figures read that shared list. A partner may be known from the
 * selected record or arrive later by command, and in the second case the whole building is drawn
 * again. When a post has been opened, an animation plays first and the update waits for its end.
 * Subclasses change the figures by overriding showFigures.
 */
import type { SkillStrip } from '../../../company/departments/upgrade/SkillStrip.ts';
import { Config } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CreateBuildings } from '../../../map/buildings/CreateBuildings.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { LocationTip } from '../../../ui/icons/LocationTip.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { returnToMap } from '../../../ui/panel/closeWindow.ts';
import type { UpgradeLeftPosition } from '../../../ui/upgrade/UpgradeLeftPosition.ts';
import type { OtherPublic, OwnPublic, Partner } from '../model/records.ts';
import { drawOf, openPost, type Post, postPrice, postsOf, postTitle } from '../posts.ts';
import { ASSOCIATION_TAB, OFFICER_TAB } from '../tabs.ts';
import type { UnlockBanner } from '../UnlockBanner.tsx';

const TEXT = {
  floorArea: 599402,
  owner: 599403,
  reach: 599404,
  perBlock: 599405,
  inAll: 599406,
  directors: 599418,
  onceOpened: 599419,
  onceFilled: 599420,
  byPost: 504001,
  preset: 370381,
};
/** The size table places pictures on a larger drawing. */
const TABLE_STEPS = 1.44;
const SKILL_CELLS = 10;

/** The first tab of a public building: what it is, what it does for the blocks around, and its next post. */
export class PublicBuildingInfoPanel extends BasePanel {
  declare grpStand: Group;
  declare lblName: Label;
  declare lblOwner: Label;
  declare btnOwner: Image;
  declare btnRemove: Image;
  declare locationTip: LocationTip;
  declare lblFloorArea: Label;
  declare imgReach: Image;
  declare lblReach: Label;
  declare grpPeople: Group;
  declare lblPerBlock: Label;
  declare lblInAll: Label;
  declare lblDirectors: Label;
  declare grpPost: Group;
  declare m_pPosition: UpgradeLeftPosition;
  declare imgAddition: Image;
  declare lblAddition: Label;
  declare lblTip: Label;
  declare skills: SkillStrip;
  declare grpPartner: Group;
  declare partnerTip: LocationTip;
  declare btnAssociate: ComButton;
  declare banner: UnlockBanner;

  /**
   * Replaced on every show, before anything reads it; the post getter, showPost and showFigures
   * all depend on that order.
   */
  protected posts: Post[] = [];
  /**
   * Remembers which type and association the sprite was made for, so that a refresh with the same
   * two keeps it.
   */
  private picture: { of: string; sprite: CreateBuildings } | null = null;
  /**
   * True from the start of the unlocking animation until the banner has ended. Meanwhile taps on
   * the post do nothing and a second animation cannot start.
   */
  private isUnlocking = false;
  /** 0 for another's building. */
  private readonly ownId = lumo.PublicData.from_other ? 0 : lumo.PublicData.building_id;

  constructor() {
    super();
    this.initApp('public/PublicBuildingInfoSkin');
  }

  /** The first post that nobody holds, or else the last. */
  protected get post(): Post | undefined {
    return this.posts.find(({ holder }) => !holder) ?? this.posts.at(-1);
  }

  override onCreate(): void {
    super.onCreate();
    const { PublicCommand, PublicData } = lumo;
    // After an opening the animation does the update itself when it ends; refreshing at once would
    // show the opened post too early.
    this.hear(PublicCommand.Refresh_PublicBuildingInfo, (isOpened) =>
      isOpened ? this.playUnlock() : this.onrefresh(),
    );
    this.hear(PublicCommand.PublicBuildingInfo_UpdatePartner, this.showPartner);
    this.hear(lumo.ShopCommand.refresh_shop_removed, this.closeIfReset);
    // The post is looked up at the moment of the tap, so the handler follows later changes to the
    // list.
    this.tap(this.m_pPosition, () => !this.isUnlocking && this.post && openPost(this.post));
    this.tap(
      this.lblDirectors,
      () => PublicData.from_other || notify(PublicCommand.PublicBuildingInfoPanel, OFFICER_TAB),
    );
    this.tap(this.btnAssociate, () => notify(PublicCommand.PublicBuildingInfoPanel, ASSOCIATION_TAB));
    this.tap(this.btnOwner, () => notify(lumo.RoleCommand.ROLE_CARDINFO, PublicData.rid), { spring: true });
    this.tap(this.btnRemove, this.askToRemove, { spring: true });
    // Reads the field when the panel ends, so it is the latest sprite that gets destroyed;
    // showPicture has destroyed the earlier ones.
    this.atEnd(() => this.picture?.sprite.destroy());
    this.onrefresh();
  }

  override onrefresh(): void {
    this.update();
    this.showGuideWithType(lumo.GuideUI.PublicBuildingInfo);
  }

  /**
   * Closes the panel when the player's own building is gone from PublicData. The id was fixed when
   * the panel was made, so a later selection does not change which building is watched; for
   * another's building it is 0 and nothing happens.
   */
  private closeIfReset(): void {
    if (!this.ownId || lumo.PublicData.GetShopData(this.ownId)) return;
    lumo.MessageTip.AddMessageError2Tag('refused.noBuilding');
    returnToMap(this);
  }

  private update(): void {
    const { PublicData } = lumo;
    const { building_id, rid, selected } = PublicData;
    this.btnOwner.visible = PublicData.server_id === Number(lumo.AppConfig.Server.id);
    // The answer is drawn by showPartner, by way of the command heard in onCreate.
    if (PublicData.mayHavePartner && !PublicData.isOnIsland) PublicData.GReqAssociatedPublicInfo(building_id, rid);
    // Only hides. If the building is associated but its record names no partner, the card stays as
    // it is until showPartner decides.
    if (!PublicData.checkAssociateState(building_id)) this.grpPartner.visible = false;
    if (!selected) return;
    if ('associated_building_id' in selected && selected.associated_building_id) {
      this.grpPartner.visible = true;
      this.partnerTip.setTip(lumo.SceneData.MapType, selected.associated_x ?? 0, selected.associated_y ?? 0, 0, rid);
    }
    this.show(selected);
  }

  /**
   * Draws the building again first, because association changes both its picture and whether a
   * partner can be sought. The partner card then depends on the answer alone: null, or a partner
   * without a building, hides it.
   */
  private showPartner(partner: Partner | null): void {
    const { selected } = lumo.PublicData;
    if (selected) this.show(selected);
    const site = partner?.public;
    this.grpPartner.visible = !!site;
    if (site) this.partnerTip.setTip(site.map_type, site.x, site.y, site.server_id, site.rid, this.visitedClan);
  }

  private show(building: OwnPublic | OtherPublic): void {
    const { PublicData } = lumo;
    const isAssociated = PublicData.checkAssociateState(building.building_id);
    const isGrouped = (Config.BuildingPublic[building.building_type]?.Group ?? 0) > 0;
    // Has to come before showPost and showFigures, which find the current post through this list.
    this.posts = postsOf(building);
    this.showPicture(building, isAssociated);
    this.showFacts(building);
    this.showPlace(building);
    this.showPost();
    this.showFigures(building.building_type);
    // Seeking is offered for the player's own building alone, if its type belongs to a group, it
    // has no partner yet and the scene is not the inBcMap one.
    this.btnAssociate.visible = isGrouped && !isAssociated && !PublicData.from_other && !lumo.SceneData.inBcMap;
  }

  private showPicture({ building_type, scale_size, level }: OwnPublic | OtherPublic, isAssociated: boolean): void {
    const of = `${building_type} ${isAssociated}`;
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, 1);
    // Without a size row the sprite cannot be placed, so whatever stands there is left alone.
    if (!size || this.picture?.of === of) return;
    // The old sprite is taken out of the group before it is destroyed, so the group never holds a
    // dead child.
    this.grpStand.removeChildren();
    this.picture?.sprite.destroy();
    const sprite = lumo.CreateBuildings.Public(building_type, scale_size, level, size.MidLayerNum, isAssociated);
    // Brings the table's offsets to the scale used here and turns y around: 144 and 72 become 100
    // and -50.
    sprite.setPostion(size.ImagePosX / TABLE_STEPS, -size.ImagePosY / TABLE_STEPS);
    sprite.setSpriteScale(size.ImageScale);
    this.picture = { of, sprite: this.grpStand.addChild(sprite) };
  }

  private showFacts(building: OwnPublic | OtherPublic): void {
    const { building_type: type } = building;
    const { SizeWidth = 0, SizeHeight = 0 } = lumo.ConfigBuildingSize.GetConfigByKey(type, 1) ?? {};
    // Converts cells into blocks with the land size from the System table: 8 cells at 4 to a block
    // make 2.
    const blocks = (cells: number, key: string): number => cells / Number(Config.System[key]?.Value);
    this.lblName.text = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(type));
    this.lblFloorArea.text = text(
      TEXT.floorArea,
      blocks(SizeWidth, 'Land_Size_Width'),
      blocks(SizeHeight, 'Land_Size_Height'),
    );
    // The owner's name and the remove button exclude each other: a record with a nick shows the
    // name, one without it the button.
    this.lblOwner.visible = 'nick' in building;
    this.btnRemove.visible = !('nick' in building);
    if ('nick' in building) this.lblOwner.text = text(TEXT.owner, building.nick ?? '');
    else this.btnRemove.source = building.is_config ? 'FActivity_BcForbid_png' : 'FLand_Remove_png';
  }

  private showPlace({ map_type, server_id, x, y }: OwnPublic | OtherPublic): void {
    this.locationTip.setTip(map_type, x, y, server_id, lumo.PublicData.rid, this.visitedClan);
  }

  /** Partners stand in one district. */
  private get visitedClan(): number | undefined {
    // A clan id of 0 is passed on as undefined, the same as having none.
    return lumo.PublicData.tile.host.clan_id || undefined;
  }

  private showPost(): void {
    const { posts, post, m_pPosition: slot } = this;
    const held = posts.filter(({ holder }) => holder).length;
    const open = posts.filter(({ isLocked }) => !isLocked).length;
    // Shows at least one place, so a building whose posts are all locked reads 0 of 1 and not 0 of
    // 0.
    lumo.Utils.setLineLabel(this.lblDirectors, text(TEXT.directors, held, Math.max(1, open)));
    this.grpPost.visible = !!post;
    if (!post) return;
    const { row, holder, isLocked } = post;
    // The slot is emptied before a price or a director is written, since it may still show the
    // previous post.
    slot.setEmpty();
    slot.m_pHeadBg.source = lumo.IconHelper.getStaffHeadBg(0);
    if (isLocked) slot.setUnLock(postPrice(row));
    // The tip tells what filling or opening the post would bring, so it gives way to the skills
    // once somebody holds it.
    this.lblTip.visible = !holder;
    this.skills.visible = !!holder;
    if (!holder) return;
    slot.setJobName(postTitle(row));
    slot.setStaffInfo(holder);
    this.skills.show(holder.skill, 'small', SKILL_CELLS);
  }

  /** What the building does, and what its post adds to that. */
  protected showFigures(type: number): void {
    const { post, posts } = this;
    const draw = drawOf(type);
    const reach = Config.BuildingPublic[type]?.RadiationSize ?? 0;
    // Adds the share of held posts to the base: a base of 10 with held posts worth 3 and 2 gives
    // 15 for each block, and over 20 blocks 300 in all.
    const perBlock = posts.reduce((sum, { row, holder }) => sum + (holder ? draw.by(row) : 0), draw.base);
    this.lblReach.text = text(TEXT.reach, reach, reach);
    this.lblPerBlock.text = text(TEXT.perBlock, perBlock, '');
    this.lblInAll.text = text(TEXT.inAll, lumo.Utils.ConvertNumberCommon(draw.blocks * perBlock));
    if (!post) return;
    // The gain of this one post over all blocks, whether or not it is held: 3 for each of 20
    // blocks reads as 60.
    this.lblAddition.text = text(TEXT.byPost, lumo.Utils.ConvertNumberCommon(draw.blocks * draw.by(post.row)));
    this.lblTip.text = text(post.isLocked ? TEXT.onceOpened : TEXT.onceFilled, draw.exactly(post.row));
  }

  /**
   * A preset building gets a message in place of removal, matching the forbidding icon from
   * showFacts. A building that is no longer in PublicData is passed over in silence.
   */
  private askToRemove(): void {
    const building = lumo.PublicData.GetShopData(lumo.PublicData.building_id);
    if (building?.is_config) lumo.MessageTip.AddMessageInfo2Tag(TEXT.preset);
    else if (building) notify(lumo.SceneOperCommand.REMOVE_BUILDING, building);
  }

  private playUnlock(): void {
    lumo.TaskGuide.hideArrow();
    // The arrow is hidden even when nothing plays. A panel in the background, or one already
    // playing, skips both the animation and its update.
    if (this.isTabbedAway || this.isUnlocking) return;
    this.isUnlocking = true;
    this.m_pPosition.m_pIcon.visible = false;
    // The banner starts when the slot's effect ends, and its own end clears the flag. That has to
    // stay in the innermost callback, or the post could be tapped halfway through. It calls update
    // and not onrefresh, so no guide is started here.
    this.m_pPosition.playEff(() =>
      this.banner.play(() => {
        this.isUnlocking = false;
        this.m_pPosition.EffOver();
        this.update();
      }),
    );
  }
}
