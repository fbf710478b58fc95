// Tasks and the tutorial: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

// ──

// ──

export const GuideCfg = {
  getGuideConfig: unbuilt.gives<import('../ui/panel/BasePanel.ts').GuideStep | null>(null),
  /** So that a tap on the task strip gets as far as `runGuide`, and an answer. */
  isGuideInTaskList: unbuilt.gives(true),
  clear: unbuilt.ignore,
};

// ──

// ──

// ──

export const MainTaskCommand = unbuilt.command(
  {
    TaskMainView: 'TaskMainView',
  },
  {
    refresh_TaskMainView: 'refresh_TaskMainView',
  },
);

// ──

export const GuideCondition = {
  isNotShopLevel: unbuilt.gives(false),
};

// ──

export const TaskCommand = unbuilt.command(
  {
    TASK_DAILY: 'task_daily',
    TASK_ACHIEVEMENT: 'task_achievement',
  },
  { TASK_DAILY_REFRESH: 'task_daily_refresh', TASK_ACHIEVEMENT_REFRESH: 'task_achievement_refresh' },
);

// ──

export const TaskGuidanceUtil = {
  isInGuideId: unbuilt.gives(false),
  GetNpcCellPosition(type: number) {
    const npc = Object.values(lumo.Config.RoleNpc).find(({ NpcType }) => Number(NpcType) === type);
    return lumo.TileGID.create(npc?.Y ?? -1, npc?.X ?? -1);
  },
  checkIsGuideWithType: unbuilt.gives(false),
  checkGuideOnComplete: unbuilt.ignore,
  getTaskIdByKey: (key: string): number => lumo.TaskData.getTaskListByTaskKey(key)[0]?.task_id ?? 0,
  isAutoOpen: unbuilt.gives(false),
  haveNextTalk: unbuilt.gives(false),
  isCompanyCanUpgrade: unbuilt.gives(false),
  isSpecial: unbuilt.gives(false),
  runGuide: unbuilt.sayMissing,
};

// ──

export const TaskGuide = {
  checkNextTalk: unbuilt.ignore,
  /** Suspended: no panel is asked where the arrow should point. */
  IsClose: true,
  IsPopUp: false,
  isFirst: false,
  isForeGuide: unbuilt.gives(false),
  TaskGuidanceRes: unbuilt.ignore,
  MapBlockListResp: unbuilt.ignore,
  HandleAllUIClosed: unbuilt.ignore,
  ShowArrowInScene: unbuilt.ignore,
  checkGuideToTask: unbuilt.ignore,
  hideArrow: unbuilt.ignore,
  isHideArrow: unbuilt.ignore,
  showShopAdjustTalk: unbuilt.ignore,
  startGuide: unbuilt.ignore,
  stopGuide: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

// ──
