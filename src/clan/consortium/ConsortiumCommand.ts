/*
 * Ties the consortium's commands to the screens they open and declares the notices by which the
 * module's news reaches those screens. A command with a handler builds its view or popup when it
 * is called. Commands without a handler here, such as RANDOM_NAME and the two closing ones, are
 * heard by the open views themselves. The notices at the end work the same way: a panel hears them
 * and redraws itself.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ConsortiumApplicant, ConsortiumLog } from '../../net/messages.ts';
import type { Receiver } from './ConsortiumPresentedView.ts';

/**
 * Ids of the texts used as window and tab titles.
 */
const [TITLE, FOUNDING, GIVING, APPLICATIONS] = [330000, 330001, 330110, 331254];
/**
 * Runs parallel to PAGES: the same index gives a tab its title and its page, so a change of order
 * must be made in both, and in CODE_TAB as well.
 */
const TABS = [331100, 331200, 331300, 331400];
const PAGES = [
  'ConsortiumManagerPanel',
  'ConsortiumMemberView',
  'ConsortiumDonatePanel',
  'ConsortiumCodeView',
] as const;
/**
 * Index of ConsortiumCodeView in PAGES; MAIN hides the button at this index.
 */
const CODE_TAB = 3;

/** Opens the consortium's screens. */
export class ConsortiumCommand extends FeatureCommand {
  static readonly INIT = this.answers('consortium_init', () => {
    lumo.UpManager.popSmallView(new lumo.ConsortiumInit(), text(TITLE));
  });

  static readonly CHECK = this.answers('consortium_check', () => lumo.ConsortiumModule.OpenConsortium());

  static readonly CREATE = this.answers('consortium_create', () => {
    lumo.UpManager.popSmallView(new lumo.ConsortiumCreateView(), text(FOUNDING));
  });

  /** The tabs: 0 overview, 1 members, 2 donations, 3 the code, which has no button. */
  static readonly MAIN = this.answers('consortium_main', (tab: number | undefined) => {
    const { ConsortiumModule, UpManager } = lumo;
    // A letter or an advice may outlast the membership.
    if (!ConsortiumModule.isJoinConsotium()) return notify(ConsortiumCommand.INIT);
    // Without a given tab the window opens on 0, the manager panel.
    const popup = UpManager.tabView(text(TITLE), UpManager.tabTitles(TABS), PAGES, tab ?? 0);
    // The button is looked up in a later call, by which time the window may have closed, hence the
    // test of the stage.
    lumo.Utils.callLater(() => {
      const button = popup?.stage && popup.getTabWithIndex(CODE_TAB);
      if (button) button.visible = false;
    });
  });

  /**
   * ConsortiumCreateView hears this and puts the name into its input.
   */
  static readonly RANDOM_NAME = this.answers<string>('consortium_random_name');

  /**
   * The receiver is handed on to the view as its data.
   */
  static readonly GIVECASH = this.answers('consortium_give_cash', (receiver: Receiver) => {
    lumo.UpManager.tabOneView(text(TITLE), text(GIVING), 'ConsortiumPresentedView', receiver);
  });

  static readonly VERIFY = this.answers('consoritum_verify', () => {
    lumo.UpManager.tabOneView(text(TITLE), text(APPLICATIONS), 'ConsortiumVerifyView');
  });

  /**
   * Without an id the view is built with 0.
   */
  static readonly JOIN = this.answers('consortium_join', (id: number | undefined) => {
    lumo.UpManager.popSmallView(new lumo.ConsortiumJoinView(id ?? 0), text(TITLE));
  });

  /**
   * ConsortiumInit and ConsortiumCreateView each hear their own closing command and dismiss
   * themselves.
   */
  static readonly INIT_CLOSE = this.answers('consortium_init_close');
  static readonly CREATE_CLOSE = this.answers('consortium_create_close');

  /**
   * Carries no data: listeners read the current record from ConsortiumModule again.
   */
  static readonly MAIN_REFRESH = note('consortium_main_refresh');
  /** With a log, or with none after a donation. */
  static readonly LOG_REFRESH = note<ConsortiumLog[] | undefined>('consortium_log_refresh');
  static readonly PRESENT_REFRESH = note('consortium_present_refresh');
  static readonly MEMBER_REFRESH = note('consoritum_member_refresh');
  static readonly VERIFY_REFRESH = note<ConsortiumApplicant[]>('consoritum_verify_refresh');
  static readonly JOIN_REFRESH = note('consortium_info_refresh');
}
