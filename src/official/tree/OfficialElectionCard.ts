/*
 * Shows a seat with its tier, a mark for the player's own seat or candidacy, and pulsing icons for
 * what he can do there. The base class fills the card and calls setStatus with a look; the
 * override here adds the rest from the seat and from the store of the player's own offices. Icons
 * are worked out only for an open seat, and any other look clears them.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { Official } from '../../net/messages.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { OfficialDelateType, OfficialElectionState, OfficialType } from '../model/enums.ts';
import { isEntryPost, postAbove, treeOf } from '../model/posts.ts';
import { SeatCard, SeatLook } from './SeatCard.ts';
import { NO_TIME, type Seat, type SeatOwner } from './seats.ts';

const TIER_TEXTS = { trade: 740000, regional: 740028 };
const TIER_COLOURS = {
  [SeatLook.Counting]: 0xababab,
  [SeatLook.Held]: 0xb46b1d,
  [SeatLook.Contested]: 0xb46b1d,
  [SeatLook.Open]: 0x39738e,
};
const HINT_Y = { upper: 45, lower: 85 };

/**
 * Posts of one branch share their hundreds: 2103 and 2101 both give 21.
 */
const branchOf = (post: number): number => Math.floor(post / 100);

/** A seat of the official tree. It points the player at what he can do there. */
export class OfficialElectionCard extends SeatCard {
  declare election_sub_type_label: Label;
  declare image_add: Image;
  declare image_vote: Image;
  declare image_election: Image;
  declare isMark: Image;

  protected override usualSkin(): AnySkin {
    return lumo.OfficialElectionCardSkin;
  }

  init(seat: Seat | null | undefined, owner: SeatOwner): void {
    this.show(seat, owner);
  }

  override setStatus(look: SeatLook): void {
    super.setStatus(look);
    const seat = this.user_data!;
    const post = seat.official_id;
    const tiers = treeOf(post) === Number(OfficialType.Trade) ? TIER_TEXTS.trade : TIER_TEXTS.regional;
    // The second part of the election type is added to the tree's base key: 2 in a regional tree
    // reads text 740028 + 2 = 740030.
    this.election_sub_type_label.text = text(tiers + Number(lumo.ConfigOfficial.GetElectionType(post)[1])).trim();
    this.election_sub_type_label.textColor = TIER_COLOURS[look];
    if (seat.rid !== undefined) {
      // Chosen for any holder, though the base class shows the image only while the seat is
      // contested.
      const isReferendum = seat.against_type === Number(OfficialDelateType.Public);
      this.image_delate.source = isReferendum ? 'FOfficial_public_vote_png' : 'FOfficial_tanhezhong_png';
    }
    // On a vacant seat the mark means that he stands for it, on a held one that he holds it.
    this.isMark.visible = seat.rid === undefined ? Store.GetMyElectingPosition() === post : isMe(seat.rid);
    this.showHints(look === SeatLook.Open ? this.hintsFor(post) : []);
  }

  private hintsFor(post: number): Image[] {
    // A public number other than 0 counts as standing nowhere. Branch 0 then matches no four-digit
    // post, and the election hint is considered instead.
    const standsFor = Store.GetPublicNum() ? 0 : Store.GetMyElectingPosition();
    const hints: Image[] = [];
    if (branchOf(standsFor) === branchOf(post)) {
      // While he stands in this branch, its other posts get no election hint.
      if (standsFor === post) hints.push(isEntryPost(post) ? this.image_add : this.image_vote);
    } else if (lumo.OfficialModule.CheckElectionCondition(post) && isNextStep(post)) {
      hints.push(this.image_election);
    }
    const takesVotes = this.cur_state === OfficialElectionState.Electing && !isEntryPost(post);
    // The vote icon may be in the list twice; showHints only asks whether it is included.
    return takesVotes ? [...hints, this.image_vote] : hints;
  }

  private showHints(hints: readonly Image[]): void {
    // Both icons rest at the same height, so the vote icon moves down from 45 to 85 when the
    // election icon is shown too.
    this.image_vote.y = hints.includes(this.image_election) ? HINT_Y.lower : HINT_Y.upper;
    for (const icon of [this.image_add, this.image_vote, this.image_election]) {
      // A card is filled again and again; without this an old pulse would run on and leave the
      // icon at a size between 1 and 1.3.
      Tween.removeTweens(icon);
      icon.scaleX = icon.scaleY = 1;
      icon.visible = hints.includes(icon);
      if (!icon.visible) continue;
      const pulse = lumo.TweenAction.create(icon, 0, true, true).wait(3000);
      for (const scale of [1.3, 1, 1.3, 1]) pulse.next(150).scaleTo(scale);
      pulse.play();
    }
  }

  protected override headFrame(grade: number): string {
    return `FOfficial_SavvyBg${grade}_png`;
  }

  protected override restingTime(): string {
    return text(NO_TIME);
  }

  protected override openHolder({ unique_id }: Official): void {
    lumo.OfficialModule2.openDelatePanel(unique_id);
  }
}

/** An entry post for one who holds none; else the post above his own, while his term outlasts an election. */
function isNextStep(post: number): boolean {
  const own = Store.GetMyOfficial(treeOf(post));
  if (!own) return isEntryPost(post);
  // The rest of his term must be longer than the election: with an ElectTime of 3600, 3601 seconds
  // left will do and 3600 will not.
  const left = own.end_time - lumo.Utils.getServerTime();
  return postAbove(own.official_id) === post && left > Config.Official[own.official_id].ElectTime;
}
