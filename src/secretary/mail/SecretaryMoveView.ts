import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** A page that waits beside the mailbox's list, and slides in. */
export abstract class SecretaryMoveView extends BasePanel {
  readonly WIDTH_ACTION = lumo.ApplicationMediator.app().stageWidth;

  constructor(private readonly slideBack: () => void) {
    super();
    this.atEnd(() => (lumo.SecretaryModule.can_remove_email = true));
  }

  Reset(): void {
    this.x = this.WIDTH_ACTION;
  }

  ExitAction(): void {
    lumo.SecretaryModule.can_remove_email = true;
    this.slideBack();
  }
}
