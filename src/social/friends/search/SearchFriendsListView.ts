import type { FriendCandidate } from '../../../../data/schema/messages.d.ts';
import { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { RoleListPage } from '../RoleListPage.ts';
import { SocialData } from '../SocialData.ts';
import { SocialFriendsModule } from '../SocialFriendsModule.ts';
import { cutToLimit, NAME_LIMIT, weightOf } from './nameWeight.ts';
import { ApplyState, type Candidate, SearchFriendsItem } from './SearchFriendsItem.ts';

const FAULT = { empty: 740690, tooLong: 111936, badLetters: 111937 };

/** Finds players by name; until a search it shows whom the server recommends. */
export class SearchFriendsListView extends RoleListPage<Candidate> {
  declare searchLabel: TextInput;
  declare m_pSearchBtn: ComButton;

  constructor() {
    super('SocialFriends/FriendsSearchList', SearchFriendsItem);
  }

  override onCreate(): void {
    super.onCreate();
    const { SEARCHLIST_REFRESH, RECOMMENDLIST_REFRESH } = lumo.SocialFriendsCommand;
    this.searchLabel.maxChars = NAME_LIMIT;
    this.listen(this.searchLabel, TextInput.CHANGE, this.keepToLimit);
    this.listen(this.searchLabel, TextInput.ENTER, this.search);
    this.tap(this.m_pSearchBtn, this.search);
    for (const form of [SEARCHLIST_REFRESH, RECOMMENDLIST_REFRESH]) this.hear(form, () => this.draw(form));
    SocialData.FriendSearchList = [];
    SocialFriendsModule.GReqRecommendFriends();
  }

  /** Who has been asked is no longer recommended, but can still be found. */
  private draw(form: string): void {
    SocialData.SearchViewState = form;
    const isSearch = form === lumo.SocialFriendsCommand.SEARCHLIST_REFRESH;
    const all = SocialData.FriendSearchList.map((role) => ({ ...role, applyState: applyStateOf(role) }));
    const shown = all.filter(({ applyState }) => isSearch || applyState !== ApplyState.Asked);
    this.showRows(shown.sort((a, b) => b.cooperate_num - a.cooperate_num || b.level - a.level));
  }

  private keepToLimit(): void {
    if (weightOf(this.searchLabel.text) <= NAME_LIMIT) return;
    this.searchLabel.text = cutToLimit(this.searchLabel.text);
    lumo.MessageTip.AddMessageError2Tag(FAULT.tooLong, NAME_LIMIT);
  }

  private search(): void {
    const name = this.searchLabel.text;
    const fault = faultOf(name);
    if (fault) lumo.MessageTip.AddMessageError2Tag(fault, NAME_LIMIT);
    else SocialFriendsModule.GReqFriendSearch(name);
  }
}

function faultOf(name: string): number | null {
  if (!name) return FAULT.empty;
  if (weightOf(name) > NAME_LIMIT) return FAULT.tooLong;
  return lumo.Utils.hasNameEnable(name) ? null : FAULT.badLetters;
}

function applyStateOf({ rid }: FriendCandidate): ApplyState {
  if (SocialData.checkIsSendedApply(rid)) return ApplyState.Asked;
  if (SocialData.checkIsFriend(rid)) return ApplyState.Friend;
  return SocialData.checkIsApply(rid) ? ApplyState.Asking : ApplyState.Stranger;
}
