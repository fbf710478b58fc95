/*
 * Shows a person who was found or recommended, and picks the buttons by `applyState`. It builds on
 * the applicant's row, so answering somebody who has already asked works as it does there, with a
 * check for the player's own entry in front.
 */
import type { FriendCandidate } from '../../../../data/schema/messages.d.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { SocialFriendsModule } from '../SocialFriendsModule.ts';
import { ApplyFriendsItem } from './ApplyFriendsItem.ts';

const TEXT = { apply: 740695, applied: 740696, tooSmall: 740738, oneself: 740740 };

/**
 * The members after `Friend` count up from -1: `Stranger` is 0, `Asked` 1 and `Asking` 2. Their
 * order therefore fixes their values.
 */
export enum ApplyState {
  Friend = -1,
  Stranger,
  /** By the player. */
  Asked,
  Asking,
}

export type Candidate = FriendCandidate & { applyState: ApplyState };

const isPlayer = ({ rid }: Candidate): boolean => rid === lumo.RoleData.RoleID;
const isTooSmall = ({ level }: Candidate): boolean =>
  level < lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel('Friend');

/** Somebody who was found or recommended, with the buttons that suit how the two stand. */
export class SearchFriendsItem extends ApplyFriendsItem<Candidate> {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onButton(this.ApplyBtn, apply);
  }

  protected override accept(role: Candidate): void {
    // A search can turn up the player himself, who cannot be his own friend.
    if (isPlayer(role)) lumo.MessageTip.AddMessageError2Tag(TEXT.oneself);
    else super.accept(role);
  }

  protected override fill(role: Candidate): void {
    super.fill(role);
    const isAsked = role.applyState === ApplyState.Asked;
    this.AgreeBtn.visible = this.DisAgreeBtn.visible = role.applyState === ApplyState.Asking;
    this.group_finished.visible = role.applyState === ApplyState.Friend;
    this.ApplyBtn.visible = isAsked || role.applyState === ApplyState.Stranger;
    this.ApplyBtn.text = text(isAsked ? TEXT.applied : TEXT.apply);
    // Gray is only a look here: `apply` still runs on a tap and explains why a small company
    // cannot be asked.
    this.ApplyBtn.gray = isAsked || isTooSmall(role);
  }
}

/**
 * The player's own entry is tested first, so he gets that message even if his company is too small
 * as well. A role with a `create_time` falls through without a request, which keeps a second tap
 * from asking twice.
 */
function apply(role: Candidate): void {
  if (isPlayer(role)) lumo.MessageTip.AddMessageError2Tag(TEXT.oneself);
  else if (isTooSmall(role)) lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooSmall);
  else if (!role.create_time) SocialFriendsModule.GReqFriendAdd(role.rid);
}
