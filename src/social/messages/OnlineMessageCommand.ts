import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TEXT = { title: 710018, tab: 710019, push: 710020 };

export class OnlineMessageCommand extends FeatureCommand {
  static readonly MAIN = this.answers('message_main', () => {
    lumo.UpManager.tabView(text(TEXT.title), [text(TEXT.tab)], ['OnlineMessageMainView']);
    lumo.UpManager.setTitleIcon('Notice');
  });

  static readonly PUSH = this.answers('message_push', (call: { msg_id: number } | undefined) => {
    lumo.UpManager.popSmallView(new lumo.MessagePushView(call ?? { msg_id: 1 }), text(TEXT.push));
    lumo.UpManager.setTitleIcon('Notice');
  });

  static readonly REFRESH = this.answers('message_refresh');
  static readonly NameVerSucess = note('name_ver_success');
}
