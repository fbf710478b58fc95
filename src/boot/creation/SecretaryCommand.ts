import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { lumo } from '../../lumo.ts';

/** Lets a new player choose a secretary. */
export class SecretaryCommand extends FeatureCommand {
  static readonly SECRETARY_CREATE = this.answersAtOnce('Secretary_create', () => {
    const { SourceUtils, UpManager } = lumo;
    const view = UpManager.newView(SourceUtils.isSuper() ? 'SecretaryCreateViewSp' : 'SecretaryCreateView');
    if (view) UpManager.popView(view, '', UpManager.STYLE_FULL);
  });
}
