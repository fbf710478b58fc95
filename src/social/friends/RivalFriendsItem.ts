/*
 * Fills a rival's row with the expected income and the loot, and offers the rob button while this
 * rival can still be robbed. A tap runs rob, which checks the player's tries and the rival's cash
 * before it sends the request. The tries come from SocialData.canRob, which RivalFriendsListView
 * sets whenever it draws the list.
 */
import type { Rival } from '../../../data/schema/messages.d.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { FriendsItemBase } from './FriendsItemBase.ts';
import { lootOf } from './loot.ts';
import { SocialData } from './SocialData.ts';
import { SocialFriendsModule } from './SocialFriendsModule.ts';

const TEXT = { robbed: 740716, exhausted: 740717, tooPoor: 740736, noTriesLeft: 740737 };

/**
 * An expected income of 1001 at a rate of 10 gives 101, as lootOf rounds up.
 */
const lootFrom = (rival: Rival): number => lootOf(rival.expect_income, SocialData.setting('Friend_Rob_Rate'));

/** A rival, and what a robbery would bring. */
export class RivalFriendsItem extends FriendsItemBase<Rival> {
  declare PreIncome: Label;
  declare IncomeNum: Label;
  declare RobBtn: ComButton;
  declare group_finished: Group;
  declare lbl_finished: Label;

  constructor() {
    super('FriendsRivalItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.onButton(this.RobBtn, rob);
  }

  protected override fill(rival: Rival): void {
    const isRobbed = rival.rob_count > 0;
    // With a limit of 3, a robbed_count of 2 leaves the row open and 3 closes it; a robbery by the
    // player closes it whatever the count.
    const isOpen = !isRobbed && rival.robbed_count < SocialData.setting('Friend_Rob_MaxTime');
    this.PreIncome.text = lumo.Utils.ConvertNumberCommon(rival.expect_income);
    this.IncomeNum.text = lumo.Utils.ConvertNumberCommon(lootFrom(rival));
    this.RobBtn.visible = isOpen;
    this.group_finished.visible = !isOpen;
    // When both reasons hold, the player's own robbery is named. For an open row the text is set
    // too, but its group is hidden.
    this.lbl_finished.text = text(isRobbed ? TEXT.robbed : TEXT.exhausted);
  }
}

function rob(rival: Rival): void {
  if (!SocialData.canRob) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.noTriesLeft);
  // Cash equal to the loot is enough.
  if (rival.cash < lootFrom(rival)) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.tooPoor);
  SocialFriendsModule.GReqFriendRivalRob(rival.rid);
}
