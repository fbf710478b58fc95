import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { PurchasePower } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { PlacedRow } from './PlacedRow.ts';
import { PurchaseTipsView } from './PurchaseTipsView.ts';
import { PurchasePowerConfig } from './terms.ts';
import { asShare, inRed, percentOf } from './wording.ts';

const TEXT = { none: 202301, share: 350121, level: 350174, clan: 350202 };
const { PPC_ABS, PPC_FIRST, PPC_STOCK, PPC_TEN } = PurchasePowerConfig;
const PLAIN_TIP = 5;

/** Each power's text, and the settings that fill it. */
const EXPLAINED: Record<PurchasePowerConfig, [text: number, ...settings: string[]]> = {
  [PPC_ABS]: [350224, 'Absolute_Holder_Ratio', 'Absolute_Holder_Price_Decrease'],
  [PPC_FIRST]: [350225, 'TopOne_Power_Price_Decrease'],
  [PPC_STOCK]: [350226, 'Holder_Ratio', 'Holder_Price_Decrease'],
  [PPC_TEN]: [350227, 'TopTen_Power_Price_Decrease'],
};

export interface InvestorRow extends PurchasePower {
  /** His share, as a fraction. */
  rate: number;
  power_list: PurchasePowerConfig[];
}

/** A leading investor, with a badge for each of his powers. */
export class PurchasePowerItem extends PlacedRow<InvestorRow> {
  declare head: RoleHead;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblRate: Rich;
  declare lblClan: Rich;
  declare badgeAbsolute: Group;
  declare badgeFirst: Group;
  declare badgeHolder: Group;
  declare badgeTen: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Purchase', 'PurchasePowerItemSkin');
  }

  private get badges(): [PurchasePowerConfig, Group][] {
    return [
      [PPC_ABS, this.badgeAbsolute],
      [PPC_FIRST, this.badgeFirst],
      [PPC_STOCK, this.badgeHolder],
      [PPC_TEN, this.badgeTen],
    ];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const [power, badge] of this.badges) this.tap(badge, () => explain(power, badge));
    this.tap(this.head, (event) => {
      event.stopPropagation();
      this.showMenu();
    });
  }

  protected override dataChanged(): void {
    const row = this.data;
    if (!row) return;
    this.showRank(row.rank);
    this.head.role = row;
    this.lblName.text = row.nick;
    this.lblLevel.text = text(TEXT.level, row.level);
    this.lblRate.text = `${rich(TEXT.share)}${inRed(asShare(row.rate))}`;
    const clan = row.clan_name === '' ? '//' : (row.clan_name ?? text(TEXT.none));
    this.lblClan.text = `<color=#8A7452>${rich(TEXT.clan)}</color>${inRed(clan)}`;
    for (const [power, badge] of this.badges) {
      badge.visible = power === PPC_TEN ? row.power_list.length > 0 : row.power_list.includes(power);
    }
  }

  private showMenu(): void {
    if (!this.data) return;
    const { rid, level } = this.data;
    toggleMenu(this, aboutPlayer(rid, level), { x: this.width - 400, withInvitation: true });
  }
}

function explain(power: PurchasePowerConfig, badge: Group): void {
  const [key, ...settings] = EXPLAINED[power];
  const tip = PurchaseTipsView.instance;
  tip.resetState(PLAIN_TIP);
  tip.showTips(`<font color='#847452' size ='26' bold='false'>${rich(key, ...settings.map(percentOf))}</font>`, badge);
}
