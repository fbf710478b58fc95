import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../ui/menu/rowMenu.ts';

const LEVEL = 721807;

/** A company that the player holds a part of. */
export interface Investment {
  head: number;
  company_rid: number;
  head_url: number;
  hanger_id: number;
  company_name: string | null;
  company_level: number;
  company_wealth: number;
  /** In per cent. */
  share: number;
}

/** One investment. */
export class SocialInvestInfoItem extends ListItemRenderer<Investment> {
  declare RoleHead: RoleHead;
  declare CompanyName: Label;
  declare LvLabel: Label;
  declare MoneyLabel: Label;
  declare m_pProgressBar: ProgressBar;

  constructor(skin = 'SocialInvestInfoItemSkin') {
    super();
    this.skinName = lumo.Utils.getAppSkin('SocialInvest', skin);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, (event) => {
      event.stopPropagation();
      const { data, width } = this;
      if (data) toggleMenu(this, aboutPlayer(data.company_rid, data.company_level), { x: width / 3 - 60 });
    });
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { Utils } = lumo;
    this.RoleHead.setHeadId(data.head, data.company_rid, data.head_url, data.hanger_id);
    this.CompanyName.text = data.company_name;
    this.LvLabel.text = text(LEVEL, data.company_level);
    this.MoneyLabel.text = Utils.formatNumber(data.company_wealth, 0);
    this.m_pProgressBar.labelFunction = () => `${Utils.toFixed(data.share)}%`;
    this.m_pProgressBar.value = data.share;
  }
}

/** One of two at the most, which share the page. */
export class LargeInvestInfoItem extends SocialInvestInfoItem {
  constructor() {
    super('LargeInvestInfoSkin');
  }
}
