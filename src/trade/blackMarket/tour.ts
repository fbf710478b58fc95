// The secretary shows a newcomer round: boat, crew and store. No other guide is moved on by these screens.
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';

const LAST_STEP = 351;

const isTouring = (): boolean => lumo.TaskData.CurrTaskGuidanceId === lumo.GuideId.BlackMarketTour;

export function explainRoom(): void {
  if (isTouring()) lumo.TaskGuidanceUtil.doNextTalk();
}

export function pointToNextRoom(mainView: DisplayObject): void {
  const { TaskData } = lumo;
  if (!isTouring() || TaskData.IsTalk) return;
  lumo.TaskGuidanceUtil.resumeTour(mainView);
  if (TaskData.CurrTaskGuidanceStep !== LAST_STEP) return;
  lumo.TaskGuide.ReqTaskUpdateGuidance();
  TaskData.CurrTaskGuidanceId = 0;
}
