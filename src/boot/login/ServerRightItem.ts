import { text } from '../../core/words.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ServerRecord } from './ServerRanges.ts';

const BADGES: Record<number, string> = { 1: 'new', 2: 'hot', 4: 'full' };

/** One server, with the player's company on it. */
export class ServerRightItem extends ListItemRenderer<ServerRecord> {
  declare m_pServerName: Label;
  declare m_pServerGrp: Group;
  declare m_pRoleName: Label;
  declare m_pPointImg: Image;
  declare m_pStateImg: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'ServerRightItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { area_name, name, nick, level, status } = this.data;
    this.m_pServerName.text = `${area_name ?? ''} ${name}`.trim();
    this.m_pRoleName.visible = Boolean(nick);
    this.m_pRoleName.text = nick ? text('serverRole', nick, level ?? 1) : '';
    this.m_pPointImg.source = nick ? 'FOfficial_online_png' : 'FCommon_PointSC_png';
    const badge = BADGES[status ?? 0];
    this.m_pStateImg.visible = badge !== undefined;
    if (badge) this.m_pStateImg.source = `FSetting_SL_${badge}_png`;
  }
}
