import { rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanBattleMember } from '../../net/messages.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BattlerRow } from './BattlerRow.ts';
import { ClanBattleModel } from './ClanBattleModel.ts';

const TEXT = { whoIsLiked: 732503, rewards: 732504, wins: 732506, liked: 732508, oneself: 732509, tooFewWins: 732510 };

const isOwn = ({ rid }: ClanBattleMember): boolean => rid === lumo.RoleData.RoleID;
const hasEarnedLikes = (member: ClanBattleMember): boolean =>
  member.winning_times >= ClanBattleModel.setting('Like_Need_Win');

/** How the clan-mates have fought today. */
export class ClanBattle_MemberView extends BasePanel {
  declare lblWhoIsLiked: Rich;
  declare lblRewards: Rich;
  declare members: ListBox<ClanBattleMember>;

  constructor() {
    super();
    this.initApp('clan/ClanBattle/ClanBattle_MemberSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const Model = ClanBattleModel;
    this.lblWhoIsLiked.text = rich(TEXT.whoIsLiked, Model.setting('Like_Need_Win'));
    this.lblRewards.text = rich(TEXT.rewards, Model.setting('Like_Get_Reward'), Model.setting('BeLike_Get_Reward'));
    this.members.rowClass = ClanBattle_MemberItem;
    this.hear(lumo.ClanCommand.refresh_ClanBattle_MemberView, () => (this.members.items = [...Model.clanTeamMember]));
    this.onrefresh();
  }

  override onrefresh(): void {
    ClanBattleModel.getClanTeamMemberInfo();
  }
}

export class ClanBattle_MemberItem extends BattlerRow<ClanBattleMember> {
  declare lblWins: Label;
  declare lblLikes: Label;
  declare btnLike: Image;

  constructor() {
    super('ClanBattle/ClanBattle_MemberItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btnLike, this.like, { spring: true });
    this.tap(this.head, this.showMenu);
  }

  protected show(member: ClanBattleMember): void {
    const isLikable = !member.praised_mark && hasEarnedLikes(member);
    this.lblWins.text = text(TEXT.wins) + member.winning_times;
    this.lblLikes.text = String(member.praised_number);
    this.btnLike.source = isLikable ? 'ClanBattle_Praised_png' : 'ClanBattle_PraisedGray_png';
  }

  private like(): void {
    const { data: member } = this;
    const { MessageTip } = lumo;
    if (!member) return;
    if (member.praised_mark === 1) MessageTip.AddMessageInfo2Tag(TEXT.liked);
    else if (isOwn(member)) MessageTip.AddMessageInfo2Tag(TEXT.oneself);
    else if (!hasEarnedLikes(member)) MessageTip.AddMessageInfo2Tag(TEXT.tooFewWins);
    else ClanBattleModel.praisedClanMember(member.rid);
  }

  private showMenu(): void {
    if (!this.data || isOwn(this.data)) return;
    const { rid, level } = this.data;
    this.head.showMenu(aboutPlayer(rid, level));
  }
}
