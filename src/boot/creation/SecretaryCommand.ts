import { SimpleCommand, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

/** Lets a new player choose a secretary. */
export class SecretaryCommand extends SimpleCommand {
  static readonly SECRETARY_CREATE = 'Secretary_create';

  register(): void {
    lumo.ApplicationFacade.getInstance().registerCommand(SecretaryCommand.SECRETARY_CREATE, SecretaryCommand);
  }

  override execute({ name }: Notification): void {
    if (name !== SecretaryCommand.SECRETARY_CREATE) return;
    const { SourceUtils, UpManager } = lumo;
    const view = UpManager.newView(SourceUtils.isSuper() ? 'SecretaryCreateViewSp' : 'SecretaryCreateView');
    if (view) UpManager.popView(view, '', UpManager.STYLE_FULL);
  }
}
