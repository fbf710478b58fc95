/*
 * Registers one command class under two notification names and, on the first of them, opens a
 * panel with a single tab and then sets its title icon.
 */
import { SimpleCommand, type Notification } from '../engine/notify.ts';
import { lumo } from '../lumo.ts';

/** Opens the finance centre. */
export class FinanceCenterCommand extends SimpleCommand {
  static readonly FINANCE_CENTER = 'finance_center';
  /** For the view alone; the command does nothing on it. */
  static readonly FINANCE_CENTER_REFRESH = 'finance_center_refresh';

  register(): void {
    const facade = lumo.ApplicationFacade.getInstance();
    facade.registerCommand(FinanceCenterCommand.FINANCE_CENTER, FinanceCenterCommand);
    facade.registerCommand(FinanceCenterCommand.FINANCE_CENTER_REFRESH, FinanceCenterCommand);
  }

  override execute({ name }: Notification): void {
    // Both names arrive here, so without this check a refresh would open the panel again.
    if (name !== FinanceCenterCommand.FINANCE_CENTER) return;
    const { Language, UpManager } = lumo;
    UpManager.tabView(Language.getLanguage(11070101), [Language.getLanguage(721611)], ['FinanceCenterView']);
    UpManager.setTitleIcon('Finacing');
  }
}
