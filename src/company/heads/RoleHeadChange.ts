import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { GameConfig } from '../../core/tables/GameConfig.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Cost } from '../../ui/pieces/Cost.tsx';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

export interface HeadChoice {
  head: number;
  isCurrent: boolean;
  isChosen: boolean;
}

const TEXT = { free: 119116, cost: 119117, same: 119118 };
const HEADS = [1, 2, 3, 4];

const setting = (Key: string): number => Number(GameConfig.selectOne('RoleSystem', { Key })?.Value);

/** Another of the built-in heads: the first changes are free, later ones cost gold. */
export class RoleHeadChange extends BasePanel {
  declare heads: ListBox<HeadChoice>;
  declare lblFree: Label;
  declare grpCost: Group;
  declare lblCost: Label;
  declare cost: Cost;
  declare btnSure: ComButton;

  private chosen = lumo.RoleData.Head;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/RoleHeadChangeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.heads.onItemTap(({ head }) => {
      this.chosen = head;
      this.onrefresh();
    });
    this.tap(this.btnSure, this.confirm);
    this.onrefresh();
  }

  override onrefresh(): void {
    const { Head, RoleDetail } = lumo.RoleData;
    const free = setting('Icon_Change_Free_Times');
    const amount = setting('Icon_Change_Need_Gold');
    this.heads.items = HEADS.map((head) => ({ head, isCurrent: head === Head, isChosen: head === this.chosen }));
    this.lblFree.visible = (RoleDetail?.head_count ?? 0) < free;
    this.lblFree.text = text(TEXT.free, free);
    this.grpCost.visible = !this.lblFree.visible;
    this.lblCost.text = text(TEXT.cost, '');
    this.cost.price = { money: MoneyTypeConfig.MTC_GOLD, amount, reason: MoneyEvent.ChangeHead };
  }

  private confirm(): void {
    if (!HEADS.includes(this.chosen)) lumo.MessageTip.AddMessageError(text('heads.choose'));
    else if (this.chosen === lumo.RoleData.Head) lumo.MessageTip.AddMessageError2Tag(TEXT.same);
    else changeHead(this.chosen).for(this, () => this.onrefresh());
  }
}

function changeHead(head_id: number) {
  const answered = (): void => {
    const { RoleData: role, GameData } = lumo;
    role.Head = head_id;
    if (GameData.RoleInfo) GameData.RoleInfo.head = head_id;
    if (role.RoleDetail) role.RoleDetail.head_count++;
    notify(lumo.MenuCommand.UPDATEINFO);
  };
  return request(
    lumo.ConfigProto.PRO_REQ_ROLE_CHANGE_HEAD,
    { head_id },
    { answered, reads: () => lumo.RoleData.reload() },
  );
}
