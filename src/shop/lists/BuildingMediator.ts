import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import type { BasePanel } from '../../ui/panel/BasePanel.ts';

/** Keeps a list of shops current. All tabs share its name, and the one in view has it. */
export class BuildingMediator extends BaseMediator {
  static readonly NAME = 'BuildingMediator';

  constructor(list: BasePanel) {
    super(list, BuildingMediator.NAME);
  }

  override listNotificationInterests(): string[] {
    return [lumo.BuildingCommand.BUILDING_LIST_REFRESH];
  }
}
