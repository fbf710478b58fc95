/*
 * Ties the command names of the main tasks to the views they open. The handlers are set up once,
 * when the class is defined, and build a new view on each call. The callbacks they receive may be
 * undefined and are handed on to the view as they are.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TITLE = { tasks: 743001, investment: 743012 };

/** Opens the views of the main tasks, and the guide's dialogues. */
export class MainTaskCommand extends FeatureCommand {
  static readonly TaskMainView = this.answers('TaskMainView', () => {
    lumo.UpManager.popView(new lumo.TaskMainView(), text(TITLE.tasks));
    lumo.UpManager.setTitleIcon('Task');
  });
  static readonly TaskInvestView = this.answers('TaskInvestView', (accepted: (() => void) | undefined) =>
    lumo.UpManager.popSmallView(new lumo.TaskInvestView(accepted), text(TITLE.investment)),
  );
  /**
   * The list of children is copied before the loop, so that removing a dialogue cannot make the
   * walk skip the next view.
   */
  static readonly GuidanceDialogue = this.answers('GuidanceDialogue', (ended: (() => void) | undefined) => {
    const { popUpLevel } = lumo.ApplicationMediator.app();
    lumo.TaskGuide.hideArrow();
    // A new level may start two guides at once, and the second is the one that runs.
    for (const view of [...popUpLevel.children]) if (view instanceof lumo.GuidanceDialogue) view.removeFromParent();
    popUpLevel.addChild(new lumo.GuidanceDialogue(ended));
  });
  /**
   * With a callback the talk is laid straight on the pop-up level; without one `UpManager` opens
   * it as a full view.
   */
  static readonly GuidanceTalk = this.answers('GuidanceTalk', (ended: (() => void) | undefined) => {
    const talk = new lumo.GuidanceTalk(ended);
    if (ended) lumo.ApplicationMediator.app().popUpLevel.addChild(talk);
    else lumo.UpManager.popView(talk, '', lumo.UpManager.STYLE_FULL);
  });
  static readonly refresh_TaskMainView = note('refresh_TaskMainView');
}
