import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { clock } from '../../core/utils/clock.ts';
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { SealedRole, SealUp } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { OfficialHolderCard } from '../court/OfficialHolderCard.ts';
import { DataUserOfficialInfo as Store, isMe } from '../model/DataUserOfficialInfo.ts';
import { OfficialSealState } from '../model/enums.ts';
import { isPresident } from '../model/posts.ts';
import { GAME_MASTER_HEAD, postTitle, showPerson } from '../people.ts';

const TEXT = { level: 741553, nobody: 741505 };
const OF_PRESIDENT = { privilege: 741501, title: 741502 };
const OF_GROUP_HEAD = { privilege: 741503, title: 741504 };

const secondsLeft = ({ expire_time }: SealedRole): number => expire_time - clock.getServerTime();

function stateOf(record: SealUp | undefined): OfficialSealState {
  if (!record) return OfficialSealState.Vacancy;
  const seal = record.close_role_info.at(0);
  return seal && secondsLeft(seal) > 0 ? OfficialSealState.Seal : OfficialSealState.NoSeal;
}

/** A post that may seal companies: its holder, and whom he has sealed. */
export class OfficialUnionItem extends ListItemRenderer {
  declare Holder: OfficialHolderCard;
  declare Lbl_Title: Label;
  declare Lbl_Privilege: Label;
  declare SealedHead: RoleHead;
  declare Img_Seal: Image;
  declare Lbl_Sealed: Label;
  declare Lbl_Time: Label;
  declare Btn_Rectify: ComButton;

  private post = 0;
  private seal: SealedRole | undefined;
  private stopTicking: (() => void) | undefined;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official/mansion', 'UnionItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.Btn_Rectify, this.rectify);
    this.tap(this.SealedHead, () => this.seal && showPerson(this.seal.rid));
  }

  setOfficialId(post: number): void {
    this.post = post;
    const [{ privilege, title }, duty] = [
      isPresident(post) ? OF_PRESIDENT : OF_GROUP_HEAD,
      lumo.ConfigOfficial.dutyName(post),
    ];
    this.Lbl_Title.text = text(title, duty);
    this.Lbl_Privilege.text = text(privilege, duty);
    this.Holder.Lbl_Post.text = postTitle(post);
    this.clearSeal();
  }

  onrefresh(): void {
    this.onDestroy();
    const record = Store.GetOfficialSealUpData(this.post);
    const state = stateOf(record);
    const holder = record && {
      ...record,
      head: record.head_id,
      nick: record.name,
      level: text(TEXT.level, record.level),
    };
    this.Holder.show(this.post, holder);
    this.Btn_Rectify.visible = state === OfficialSealState.NoSeal && isMe(record?.rid);
    if (state === OfficialSealState.Seal) return this.showSeal(record!.close_role_info[0]);
    // Only this post's seal has run out: another may still hold the same company.
    record?.close_role_info.shift();
    this.clearSeal();
  }

  onDestroy(): void {
    this.stopTicking?.();
  }

  private showSeal(seal: SealedRole): void {
    const { gm, head_id, rid, head_url, name, level, clan_name } = (this.seal = seal);
    if (gm === 1) this.SealedHead.setHeadwithHanger(GAME_MASTER_HEAD);
    else this.SealedHead.role = { head: head_id, rid, head_url };
    this.Lbl_Sealed.text = [name, text(TEXT.level, level), clan_name].join(' ').trim();
    this.Img_Seal.visible = this.Lbl_Time.visible = true;
    this.stopTicking = this.every(1000, this.updateCd);
    this.updateCd();
  }

  private clearSeal(): void {
    this.seal = undefined;
    this.SealedHead.setHeadwithHanger('FOfficial_union_head_default_png');
    this.Lbl_Sealed.text = text(TEXT.nobody);
    this.Img_Seal.visible = this.Lbl_Time.visible = false;
  }

  private updateCd(): void {
    const left = this.seal ? secondsLeft(this.seal) : -1;
    if (left < 0) this.onrefresh();
    else this.Lbl_Time.text = lumo.TimeUtil.FormatTime(left, 3);
  }

  private rectify(): void {
    const [holding, record] = [Store.GetOfficialData(this.post), Store.GetOfficialSealUpData(this.post)];
    if (!holding || !record) return;
    notify(lumo.OfficialCommand.OFFICIAL_SEARCH, { unique_id: holding.unique_id, cd_time: record.cd_time });
  }
}
