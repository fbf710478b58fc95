import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LandmarkSeat } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { colours } from '../../ui/skins/look.ts';
import { isOwnClan, secondsUntil } from './terms.ts';

const TEXT = { level: 312204, empty: 312207 };

/** One seat of a landmark. */
export class LandmarkRoleItem extends CComponent {
  declare imgSelect: Image;
  declare imgShield: Image;
  declare head: RoleHead;
  declare lblLevel: Label;
  declare lblName: Label;
  declare lblClan: Label;
  holder?: LandmarkSeat;

  constructor(readonly seat = 1) {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'ClanLandmark/LandmarkRoleItemSkin');
  }

  /** Seconds of it that are left. */
  get protection(): number {
    return Math.max(0, secondsUntil(this.holder?.protect_time ?? 0));
  }

  setSelect(isSelected: boolean): void {
    this.imgSelect.visible = isSelected;
  }

  show(holder?: LandmarkSeat): void {
    this.holder = holder;
    if (holder) this.head.setHeadId(holder.head, holder.rid, 0, holder.hanger_id);
    else this.head.setHeadwithHanger('FClan_Mystery_png', 0);
    this.lblLevel.text = holder ? text(TEXT.level, holder.level) : '';
    this.lblName.text = holder?.nick ?? text(TEXT.empty);
    this.lblClan.text = holder?.clan_name ?? '';
    this.lblClan.textColor = isOwnClan(holder?.clanId ?? 0) ? colours.met : colours.unmet;
    this.showProtection();
  }

  showProtection(): void {
    this.imgShield.visible = this.protection > 0;
  }
}
