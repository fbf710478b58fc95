import { SimpleCommand, type Notification } from '../engine/notify.ts';
import { classByName, lumo } from '../lumo.ts';
import { sayMissing } from '../core/unbuilt.ts';

/** Text key of the tab, and its page. */
type Tab = [title: number, page: string];

const SERVICES: Tab[] = [
  [10000016, 'SSecretary'],
  [10000000, 'RemindView'],
  [10000001, 'EmailView'],
];

/** Opens the secretary's hub and what belongs to it. */
export class SSecretaryCommand extends SimpleCommand {
  static readonly SSECRETARY_MAIN = 'ssecretary_main';
  static readonly SSECRETARY_OPEN_EMAIL = 'ssecretary_open_email';
  static readonly SSECRETARY_OPEN_MESSAGE = 'ssecretary_open_message';
  static readonly SSECRETARY_OPEN_FAQ = 'ssecretary_open_faq';
  static readonly SSecretary_OPEN_SKILL = 'ssecretary_open_skill';
  static readonly SSecretary_AutoPurchaseLog = 'SSecretary_AutoPurchaseLog';
  static readonly SSecretary_Locate_Skill = 'secretary_locat_skill';
  static readonly SSecretary_Buy_Skill = 'secretary_buy_skill';
  static readonly Refresh_Secretary_Email = 'refresh_secretart_email';
  static readonly Refresh_Secretary_Remind = 'refresh_secretart_Remind';
  static readonly Refresh_Secretary_FAQ = 'refresh_secretart_FAQ';
  static readonly SSECRETARY_RECEIEVE_CLOSE = 'SSECRETARY_RECEIEVE_CLOSE';
  static readonly SSECRETARY_RECEIEVE_REFRESH = 'SSECRETARY_RECEIEVE_REFRESH';
  static readonly RealNameAuthentication = 'RealNameAuthentication';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    for (const name of [
      SSecretaryCommand.SSECRETARY_MAIN,
      SSecretaryCommand.SSECRETARY_OPEN_EMAIL,
      SSecretaryCommand.SSECRETARY_OPEN_MESSAGE,
      SSecretaryCommand.SSECRETARY_OPEN_FAQ,
      SSecretaryCommand.SSecretary_OPEN_SKILL,
      SSecretaryCommand.SSecretary_AutoPurchaseLog,
      SSecretaryCommand.Refresh_Secretary_Email,
      SSecretaryCommand.Refresh_Secretary_Remind,
      SSecretaryCommand.Refresh_Secretary_FAQ,
      SSecretaryCommand.RealNameAuthentication,
    ]) {
      facade.registerCommand(name, SSecretaryCommand);
    }
  }

  override execute({ name, body }: Notification): void {
    const { UpManager, Language, Utils, ApplicationFacade } = lumo;
    switch (name) {
      case SSecretaryCommand.SSECRETARY_MAIN:
        lumo.SecretaryData._init();
        openHub([...SERVICES, [217, 'ExpandPanel1']], body?.tabs ?? 0);
        break;
      case SSecretaryCommand.SSECRETARY_OPEN_EMAIL:
        openHub([...SERVICES, [217, 'FAQView']], 2);
        if (body) {
          const openMessage = (): void =>
            ApplicationFacade.sendNotification(SSecretaryCommand.SSECRETARY_OPEN_MESSAGE, body);
          Utils.callLater(openMessage);
        }
        break;
      case SSecretaryCommand.SSECRETARY_OPEN_FAQ: {
        const title = Language.getLanguage(10000002);
        UpManager.tabOneView(title, title, 'FAQView');
        break;
      }
      case SSecretaryCommand.SSecretary_OPEN_SKILL:
        ApplicationFacade.sendNotification(SSecretaryCommand.SSECRETARY_MAIN);
        ApplicationFacade.sendNotification(SSecretaryCommand.SSecretary_Locate_Skill, body);
        break;
      case SSecretaryCommand.SSecretary_AutoPurchaseLog:
        if (!classByName('AutoPurchaseLogView')) sayMissing();
        else {
          const [title, tab] = [9999101, 9999102].map((key) => Language.getLanguage(key));
          UpManager.tabOneView(title, tab, 'AutoPurchaseLogView', body);
        }
        break;
      case SSecretaryCommand.RealNameAuthentication: {
        const view = UpManager.newView('RealNameAuthenticationView');
        if (view) UpManager.popSmallView(view, Language.getLanguage(710126));
        break;
      }
    }
  }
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
