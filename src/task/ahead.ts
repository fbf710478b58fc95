// Tasks and the tutorial: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

export const MainTaskCommand = unbuilt.command(
  {
    TaskMainView: 'TaskMainView',
    TaskInvestView: 'TaskInvestView',
    GuidanceDialogue: 'GuidanceDialogue',
    GuidanceTalk: 'GuidanceTalk',
  },
  {
    refresh_TaskMainView: 'refresh_TaskMainView',
  },
);

// ──

// ──

export const TaskCommand = unbuilt.command(
  {
    TASK_DAILY: 'task_daily',
    TASK_ACHIEVEMENT: 'task_achievement',
  },
  { TASK_DAILY_REFRESH: 'task_daily_refresh', TASK_ACHIEVEMENT_REFRESH: 'task_achievement_refresh' },
);

// ──

// ──

// ──

// ──
