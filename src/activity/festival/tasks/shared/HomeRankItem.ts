import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import { TouchEvent } from '../../../../engine/events.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { RoleHead } from '../../../../ui/icons/RoleHead.ts';
import { podiumPlate } from '../../../../ui/skins/look.ts';
import { showHomeMenu } from './homeMenu.ts';

const LEVEL = 745420;
/** All places from this one on share a cup. */
const LAST_CUP = 4;

interface HomeRank {
  rid: number;
  rank: number;
  nick: string | null;
  company_level: number;
  server_id: number;
  server_name: string | null;
  head_id: number;
  head_url: number;
  hanger_id: number;
}

/** One player in a ranking that spans servers. Only those of the player's own server have a menu. */
export abstract class HomeRankItem<Row extends HomeRank> extends ListItemRenderer<Row> {
  declare bg_image: Image;
  declare rank_label: Label;
  declare cup_image: Image;
  declare roleHead: RoleHead;
  declare name_label: Label;
  declare level_label: Label;
  declare server_label: Label;
  declare income_label: Label;

  protected abstract scoreOf(row: Row): string;
  /** For the menu. */
  protected abstract levelOf(row: Row): number;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this, TouchEvent.TAP, (tap) => {
      tap.stopPropagation();
      if (this.data) showHomeMenu(this, { ...this.data, level: this.levelOf(this.data) });
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, head_id, head_url, hanger_id, rid, nick, company_level, server_name } = this.data;
    const isMine = rid === lumo.RoleData.RoleID;
    this.bg_image.source = podiumPlate(rank, isMine);
    this.rank_label.text = String(rank);
    // The first three medals carry their numbers.
    this.rank_label.visible = rank >= LAST_CUP;
    this.cup_image.source = `FCommonEx1_RankCup${Math.min(LAST_CUP, rank)}_png`;
    this.roleHead.role = { head: head_id, head_url, hanger_id, rid };
    this.name_label.text = nick ?? '';
    this.level_label.text = text(LEVEL, company_level);
    this.server_label.text = server_name ?? '';
    this.income_label.text = this.scoreOf(this.data);
  }
}
