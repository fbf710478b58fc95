/*
 * Draws one card of the banquet strip, and lends the view its lookup of a banquet's row and of the
 * seconds left. A card is drawn from two sources: its own data, and the joined position and time
 * in SocialEventData. dataChanged first gives it the look of a banquet not attended. Only the
 * joined card goes further, either to a running clock or to the sign that it is finished.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { bodyOf, nameOf } from '../suite/secretaries.ts';
import { lime } from '../wording.ts';
import { SocialEventData } from './SocialEventData.ts';

export interface BanquetCard {
  /** The kind of banquet. */
  id: number;
  /** Its place in the offer. */
  pos: number;
  /**
   * Set by the view: the joined card, or else the one the player has tapped.
   */
  isSelect: boolean;
  /** False for the blank cards of an empty offer. */
  isOpen: boolean;
}

const TEXT = {
  lasts: 726706,
  guest: 726715,
  experience: 726716,
  left: 726717,
  noGuest: 726718,
  blank: 726723,
  unnamed: 726724,
};
const NAME_COLOURS = { chosen: 0xe3632b, usual: 0x1d5587, blank: 0xff0000 };
const NO_TIME = '00:00';
/**
 * The pictures of tables and of masks are numbered from 1 to 4.
 */
const TABLES = 4;
const NOBODY = 'SecretaryType_1_Black_png';

type Banquet = Row<'MapDubaiSocialBanquet'>;

export const banquetRow = (BanquetType: number) => lumo.GameConfig.selectOne('MapDubaiSocialBanquet', { BanquetType });

/** Of the banquet that the player is at. */
export const secondsLeft = ({ BanquetTime }: Banquet): number =>
  SocialEventData.join_time + BanquetTime - lumo.Utils.getServerTime();

/** An invitation to a banquet. */
export class SocialEventDinnerItem extends ListItemRenderer<BanquetCard> {
  declare imgFrame: Image;
  declare imgGuest: Image;
  /** Whoever comes in a mask. */
  declare imgStranger: Image;
  /** What is served. */
  declare imgTable: Image;
  declare imgLock: Image;
  declare imgRunning: Image;
  declare grpFinished: Group;
  declare lblName: Label;
  declare lblTimeCaption: Label;
  declare lblTime: Label;
  declare lblReward: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper/island', 'SocialEventDinnerItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, pos, isOpen, isSelect } = this.data;
    const banquet = isOpen ? banquetRow(id) : null;
    const { join_banquet } = SocialEventData;
    // Blank cards have positions as well, so without the test of isOpen one of them could pass for
    // the joined banquet.
    const isJoined = isOpen && pos === join_banquet;
    this.imgFrame.source = isSelect ? 'SocialEventDinner_Select_png' : 'SocialEventDinner_Normal_png';
    this.imgGuest.source = banquet?.SecretaryType ? bodyOf(banquet.SecretaryType, 0) : NOBODY;
    // Only a real banquet with SecretaryType 0 has a masked guest. A blank card yields undefined
    // here, so it keeps the black figure instead.
    this.imgStranger.visible = banquet?.SecretaryType === 0;
    this.imgGuest.visible = !this.imgStranger.visible;
    // The remainder runs from 0 to 3, hence the 1 added: kind 5 gets picture 2 and kind 8 gets
    // picture 1.
    this.imgStranger.source = `FPlaza_Masked${1 + (id % TABLES)}_png`;
    this.imgTable.source = `FPlaza_Table${1 + (id % TABLES)}_png`;
    // Locked are the blank cards and, while the player is at a banquet, all others but the joined
    // one. Position 0 counts as joined, so the test is for 0 and above.
    this.imgLock.visible = !banquet || (join_banquet >= 0 && !isJoined);
    // Both signs are cleared first, as an earlier call may have shown them for other data.
    this.imgRunning.visible = this.grpFinished.visible = false;
    this.lblName.text = text(banquet?.BanquetLangue ?? TEXT.unnamed);
    this.lblName.textColor = NAME_COLOURS[!banquet ? 'blank' : isSelect ? 'chosen' : 'usual'];
    this.lblTimeCaption.text = text(isJoined ? TEXT.left : TEXT.lasts);
    // The full length of the banquet, which the joined card replaces below with the time left.
    this.lblTime.text = banquet ? lumo.Utils.formatTime(banquet.BanquetTime) : NO_TIME;
    this.lblReward.text = banquet ? rewardLines(banquet) : rich(TEXT.blank);
    if (!banquet || !isJoined) return;
    if (secondsLeft(banquet) > 0) this.showRunning(banquet);
    else this.showFinished();
  }

  /** When its time has come, the view shows all cards anew. */
  private showRunning(banquet: Banquet): void {
    this.imgRunning.visible = true;
    const tick = (): void => {
      // Holds at zero, as the time left turns negative if the cards are not redrawn at once.
      this.lblTime.text = lumo.Utils.formatTime(Math.max(0, secondsLeft(banquet)));
    };
    this.every(1000, tick);
    // Called once directly, or the full length would stand there for the first second.
    tick();
  }

  private showFinished(): void {
    this.lblTime.text = NO_TIME;
    this.grpFinished.visible = true;
    const scale = (to: number) => ({ scaleX: to, scaleY: to });
    // One round takes 1500: it shrinks, grows a little too large and settles at full size, from
    // where the next round sets out.
    this.tween(this.grpFinished, { loop: true }).to(scale(0.9), 500).to(scale(1.03), 500).to(scale(1), 500);
  }
}

/**
 * SecretaryType 0 is falsy, so a masked guest is not named and gets the line for no guest.
 */
function rewardLines({ SecretaryType, Experience }: Banquet): string {
  const guest = SecretaryType ? rich(TEXT.guest, nameOf(SecretaryType)) : rich(TEXT.noGuest);
  return `${guest}\n${rich(TEXT.experience, lime(Experience))}`;
}
