/*
 * Fills one row of the knock-out list with a tie and opens its bouts. New data is split into a
 * left and a right contender, sets the look for the round, and both sides go through the same
 * `showSide`. A tap reads the row's data again and builds a menu from its record ids.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarPairing } from '../../../net/messages.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { toggleMenu } from '../../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../../ui/menu/UIMenuType.ts';
import { onNight } from '../look.ts';
import { fromServer, ProgressState } from '../stages.ts';
import { type Contender, contendersOf, isOwn } from './ties.ts';

/**
 * Matched by place with `knockout_recordIds`, so the order matters, and an id past the third gets
 * no entry.
 */
const BOUT_ENTRIES = [UIMenuType.ShowWeedOut1, UIMenuType.ShowWeedOut2, UIMenuType.ShowWeedOut3];
/** The fewer ties a round has, the larger they are drawn. */
const LOOKS = ['quarter', 'semi', 'final'];
const BEATEN = 0.5;

/** Two teams and the bouts each has won. A tap offers the bouts that have been played. */
export class CrossWarWeedOutItem extends ListItemRenderer<WarPairing> {
  declare click_item: Group;
  declare img_leftScore: Image;
  declare img_rightScore: Image;
  declare role_left: RoleHead;
  declare role_right: RoleHead;
  declare label_leftName: Label;
  declare label_rightName: Label;
  declare grp_winLeft: DisplayObject;
  declare grp_winRight: DisplayObject;
  declare watch: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarWeedOutItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.click_item, this.click, { spring: true });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const [left, right] = contendersOf(this.data);
    // The server's type is turned back before counting. The quarter-finals give 0, 'quarter', for
    // which the skin names no state and keeps its base values; 1 gives 'semi' and 2 'final'.
    this.currentState = LOOKS[fromServer(this.data.type) - ProgressState.WeedOut_8];
    showSide(left, this.role_left, this.label_leftName, this.img_leftScore, this.grp_winLeft);
    showSide(right, this.role_right, this.label_rightName, this.img_rightScore, this.grp_winRight);
    this.watch.visible = this.data.knockout_recordIds.length > 0;
  }

  private click(): void {
    const { knockout_recordIds, type } = this.data!;
    // A bout without an id is left out, but the others keep their own entry: ids for the first and
    // third bouts give ShowWeedOut1 and ShowWeedOut3.
    const entries = BOUT_ENTRIES.flatMap((entry, bout): MenuEntry[] =>
      knockout_recordIds[bout] ? [[entry, [knockout_recordIds[bout], fromServer(type)]]] : [],
    );
    toggleMenu(this, entries, { x: this.width / 2 });
  }
}

/**
 * Sets everything on each call, so that a row given another tie keeps no crown or dimming from the
 * last. A team that has neither won nor lost gets neither.
 */
function showSide(team: Contender, head: RoleHead, name: Label, score: Image, crown: DisplayObject): void {
  head.setHeadId(team.head, team.rid, team.headUrl);
  name.text = team.name;
  name.textColor = isOwn(team) ? onNight.gold : onNight.plain;
  score.source = `FAthletice_Num${team.score}_png`;
  crown.visible = team.hasWon;
  head.alpha = name.alpha = score.alpha = team.hasLost ? BEATEN : 1;
}
