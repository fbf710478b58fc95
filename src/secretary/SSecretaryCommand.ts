import { FeatureCommand } from '../core/FeatureCommand.ts';
import { sayMissing } from '../core/unbuilt.ts';
import { note, notify, text } from '../core/words.ts';
import { classByName, lumo } from '../lumo.ts';
import { unbuiltView, type ViewName } from '../ui/panel/viewNames.ts';

/** Text key of the tab, and its page. */
type Tab = [title: number, page: ViewName];

const SERVICES: Tab[] = [
  [10000016, unbuiltView('SSecretary')],
  [10000000, unbuiltView('RemindView')],
  [10000001, unbuiltView('EmailView')],
];

/** Opens the secretary's hub and what belongs to it. */
export class SSecretaryCommand extends FeatureCommand {
  static readonly SSECRETARY_MAIN = this.answers('ssecretary_main', (wish: { tabs?: number } | undefined) => {
    lumo.SecretaryData._init();
    openHub([...SERVICES, [217, 'ExpandPanel1']], wish?.tabs ?? 0);
  });
  static readonly SSECRETARY_OPEN_EMAIL = this.answers('ssecretary_open_email', (message: object | undefined) => {
    openHub([...SERVICES, [217, 'FAQView']], 2);
    if (message) lumo.Utils.callLater(() => notify(SSecretaryCommand.SSECRETARY_OPEN_MESSAGE, message));
  });
  static readonly SSECRETARY_OPEN_MESSAGE = this.answers<object>('ssecretary_open_message');
  static readonly SSECRETARY_OPEN_FAQ = this.answers('ssecretary_open_faq', () =>
    lumo.UpManager.tabOneView(text(10000002), text(10000002), 'FAQView'),
  );
  static readonly SSecretary_OPEN_SKILL = this.answers('ssecretary_open_skill', (skill: unknown) => {
    notify(SSecretaryCommand.SSECRETARY_MAIN);
    notify(SSecretaryCommand.SSecretary_Locate_Skill, skill);
  });
  static readonly SSecretary_AutoPurchaseLog = this.answers('SSecretary_AutoPurchaseLog', (log: unknown) => {
    const view = unbuiltView('AutoPurchaseLogView');
    if (classByName(view)) lumo.UpManager.tabOneView(text(9999101), text(9999102), view, log);
    else sayMissing();
  });
  static readonly SSecretary_Locate_Skill = note<unknown>('secretary_locat_skill');
  static readonly SSecretary_Buy_Skill = note('secretary_buy_skill');
  static readonly Refresh_Secretary_Email = this.answers('refresh_secretart_email');
  static readonly Refresh_Secretary_Remind = this.answers('refresh_secretart_Remind');
  static readonly Refresh_Secretary_FAQ = this.answers('refresh_secretart_FAQ');
  static readonly SSECRETARY_RECEIEVE_CLOSE = note('SSECRETARY_RECEIEVE_CLOSE');
  static readonly SSECRETARY_RECEIEVE_REFRESH = note('SSECRETARY_RECEIEVE_REFRESH');
  static readonly RealNameAuthentication = this.answers('RealNameAuthentication', () => {
    const view = lumo.UpManager.newView(unbuiltView('RealNameAuthenticationView'));
    if (view) lumo.UpManager.popSmallView(view, text(710126));
  });
}

/** Pages that are not built yet have no tab; the one asked for is counted among all. */
function openHub(tabs: Tab[], wanted: number): void {
  const { UpManager, Language } = lumo;
  const built = tabs.filter(([, page]) => classByName(page));
  const index = Math.max(0, built.indexOf(tabs[wanted]));
  const titles = built.map(([title]) => Language.getLanguage(title));
  const pages = built.map(([, page]) => page);
  UpManager.tabView(Language.getLanguage(359), titles, pages, index);
  UpManager.setTitleIcon('Secretary');
}
