/*
 * Shows one visitor in a list row, with his head, level, the traffic he brought and a button to
 * visit him in turn. Taps are wired once and read the row's data when they happen, so a row given
 * another visitor needs no new wiring. The grey of the button comes from the shared cooldown and
 * is checked each second as well as on new data.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { known, text } from '../../core/words.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Visitor } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';

const TEXT = { traffic: 731402, visitBack: 731405, visited: 731408 };

export class VipExchangeVisitItem extends ListItemRenderer<Visitor> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblTraffic: Label;
  declare lblTime: Countdown;
  declare btnVisit: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('role', 'VipVisitor/VipVisitItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.head, this.showMenu);
    this.tap(this.btnVisit, () => this.data && lumo.RoleModule.GReqDreamVisit(this.data.visitor_rid));
    this.every(1000, this.showCooldown);
  }

  protected override dataChanged(): void {
    const visitor = this.data;
    if (!visitor) return;
    // The head wants the id as rid, while a visitor carries it as visitor_rid. It comes after the
    // spread so that it wins over a rid from there.
    this.head.role = { ...visitor, rid: visitor.visitor_rid };
    this.lblName.text = known`${visitor.nick} Lv ${visitor.level}`;
    this.lblTraffic.text = `${text(TEXT.traffic)}+${visitor.traffic}`;
    this.lblTime.format = (left) => lumo.TimeUtil.FormatTime(left, 3);
    this.lblTime.until = visitor.time;
    this.btnVisit.text = text(visitor.is_visit ? TEXT.visited : TEXT.visitBack);
    this.showCooldown();
  }

  /**
   * The check takes no visitor: the cooldown belongs to the player, so the buttons of all rows
   * turn grey together.
   */
  private showCooldown(): void {
    this.btnVisit.gray = lumo.RoleModule.checkCompanyVisitCd();
  }

  private showMenu(event: TouchEvent): void {
    // Keeps the tap on the head from going on to listeners further up, such as those of the list.
    // The menu is then shifted by the head's width, to stand beside it.
    event.stopPropagation();
    const { visitor_rid, level } = this.data!;
    toggleMenu(this.head, aboutPlayer(visitor_rid, level), { x: this.head.width });
  }
}
