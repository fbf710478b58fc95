/*
 * Maps the secretary feature's notifications to the views they open. Entries with a handler open a
 * tabbed view, a single tab or a small popup; those without one are plain names that others can
 * notify and hear. The four-tab hub is built by openHub, which also keeps the dots on its tabs
 * current. Opening the hub at one skill or one message takes two steps: first the hub, then a
 * second notification that carries the skill or the message's id.
 */
import { FeatureCommand } from '../core/FeatureCommand.ts';
import { SecretaryPanelType, type SecretarySkill } from '../core/shared/secretaryTypes.ts';
import { note, notify, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { SecretaryMessage } from '../net/messages.ts';
import { HUB_TIPS, LAST_TAB } from './messages/SecretaryData.ts';

const TITLE = { hub: 359, realName: 710126, purchases: 9999101, faq: 10000002 };
const TAB = { more: 217, log: 9999102, reminders: 10000000, mail: 10000001, secretaries: 10000016 };
/** The reminders' and the mail's tab have the numbers of their panels. */
const { SPT_PANEL_REMIND, SPT_PANEL_EMAIL } = SecretaryPanelType;

/** Opens the secretary's hub and what belongs to it. */
export class SSecretaryCommand extends FeatureCommand {
  static readonly SSECRETARY_MAIN = this.answers('ssecretary_main', (wish: { tabs?: number } | undefined) =>
    openHub('ExpandPanel1', wish?.tabs ?? 0),
  );
  static readonly SSECRETARY_OPEN_EMAIL = this.answers('ssecretary_open_email', (id: number | undefined) => {
    openHub('FAQView', SPT_PANEL_EMAIL);
    // With no id, or 0, only the mail tab opens. Otherwise the message is announced through
    // callLater and not in the same call, so that it follows the opening of the hub.
    if (id) lumo.Utils.callLater(() => notify(SSecretaryCommand.SSECRETARY_OPEN_MESSAGE, id));
  });
  static readonly SSECRETARY_OPEN_MESSAGE = this.answers<number>('ssecretary_open_message');
  static readonly SSECRETARY_OPEN_FAQ = this.answers('ssecretary_open_faq', () =>
    lumo.UpManager.tabOneView(text(TITLE.faq), text(TITLE.faq), 'FAQView'),
  );
  static readonly SSecretary_OPEN_SKILL = this.answers('ssecretary_open_skill', (skill: SecretarySkill) => {
    // The hub has to come first: its page begins to hear SSecretary_Locate_Skill in onCreate, so a
    // page not yet created would miss the skill if the two were swapped.
    notify(SSecretaryCommand.SSECRETARY_MAIN);
    notify(SSecretaryCommand.SSecretary_Locate_Skill, skill);
  });
  static readonly SSecretary_AutoPurchaseLog = this.answers('SSecretary_AutoPurchaseLog', (skill: SecretarySkill) =>
    lumo.UpManager.tabOneView(text(TITLE.purchases), text(TAB.log), 'AutoPurchaseLogView', skill),
  );
  static readonly SSecretary_Locate_Skill = note<SecretarySkill>('secretary_locat_skill');
  /** A new secretary has been welcomed. */
  static readonly SSecretary_Buy_Skill = note<SecretarySkill>('secretary_buy_skill');
  static readonly Refresh_Secretary_Email = this.answers('refresh_secretart_email');
  static readonly Refresh_Secretary_Remind = this.answers('refresh_secretart_Remind');
  static readonly Refresh_Secretary_FAQ = this.answers('refresh_secretart_FAQ');
  static readonly SSECRETARY_RECEIEVE_CLOSE = note<SecretaryMessage>('SSECRETARY_RECEIEVE_CLOSE');
  static readonly SSECRETARY_RECEIEVE_REFRESH = note<SecretaryMessage>('SSECRETARY_RECEIEVE_REFRESH');
  static readonly RealNameAuthentication = this.answers('RealNameAuthentication', () =>
    lumo.UpManager.popSmallView(new lumo.RealNameAuthenticationView(), text(TITLE.realName)),
  );
}

function openHub(lastPage: 'ExpandPanel1' | 'FAQView', tab: number): void {
  const { SecretaryData, UpManager } = lumo;
  SecretaryData._init();
  const titles = UpManager.tabTitles([TAB.secretaries, TAB.reminders, TAB.mail, TAB.more]);
  const hub = UpManager.tabView(text(TITLE.hub), titles, ['SSecretary', 'RemindView', 'EmailView', lastPage], tab);
  UpManager.setTitleIcon('Secretary');
  // Without a hub there is nothing to mark or to listen on.
  if (!hub) return;
  const mark = (): void => {
    // A panel's number is also its tab's index, so the unread panels can be handed on as the tabs
    // to mark.
    const unread = [SPT_PANEL_REMIND, SPT_PANEL_EMAIL].filter((panel) => SecretaryData.IsNeedPop(panel));
    // Reminders that are on view need no dot.
    const dots = hub.curViewIndex === SPT_PANEL_REMIND ? unread.filter((panel) => panel !== SPT_PANEL_REMIND) : unread;
    UpManager.showTagTips(hub, HUB_TIPS, SecretaryData.isSupportCalling ? [...dots, LAST_TAB] : dots);
  };
  mark();
  // The dots are worked out afresh on each refresh, because both the unread state and the tab on
  // view may have changed since the last one.
  hub.hear(SSecretaryCommand.Refresh_Secretary_Remind, mark);
}
