import { GameCommand } from '../../src/boot/main/GameCommand.ts';
import { MenuCommand } from '../../src/boot/main/MenuCommand.ts';
import { ToolBarCommand } from '../../src/boot/main/ToolBarCommand.ts';
import { SecretaryCommand } from '../../src/boot/creation/SecretaryCommand.ts';
import { RoleCommand } from '../../src/company/RoleCommand.ts';
import { RoleData } from '../../src/company/RoleData.ts';
import { lumo } from '../../src/lumo.ts';
import { MapCommand } from '../../src/map/MapCommand.ts';
import { SceneData } from '../../src/map/SceneData.ts';
import { TaskData } from '../../src/task/TaskData.ts';

/** What the framework asks of the features all the time. None of these brings a view along. */
const asked = {
  GameCommand,
  MapCommand,
  MenuCommand,
  RoleCommand,
  SecretaryCommand,
  ToolBarCommand,
  RoleData,
  SceneData,
  TaskData,
  LoadControl: { IS_LOADING: false },
  MainTaskModule: { CheckFinishTask() {}, checkGuidedTask() {} },
};

// Whatever a test has registered itself stays.
Object.assign(lumo, { ...asked, ...lumo });
