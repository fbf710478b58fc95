import { lateScreens } from '../../src/core/lateScreens.ts';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import type { Point } from '../../src/engine/geometry.ts';
import { clock } from '../../src/engine/time/Clock.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import type { MapBase } from '../../src/map/ground/MapBase.ts';
import type { GuideStep } from '../../src/ui/panel/BasePanel.ts';
import { hidesWords } from '../../src/task/guide/arrowSides.ts';
import { describe, lineage, middleOf, shown } from './play/looking.ts';

export interface Move extends Point {
  /** What is tapped, for whoever reads a failure. */
  what: string;
}

/** What the pupil sees to do, and how long that must have stood still before a finger goes there, in milliseconds. */
type Sight = [move: Move | null, rest: number];

/** Most celebrations end by themselves, and a tap that came a moment too late would land on what lies below. */
const REST = { words: 300, arrow: 500, alone: 2500, celebration: 6000 };

const at = (object: DisplayObject, how: string): Move => ({ ...middleOf(object), what: `${how} ${describe(object)}` });

/**
 * A player who knows nothing of the game, and only does what the arrow and the dialogues ask. It looks from inside the
 * client and says where to tap; the finger is that of `play()` or of the browser.
 */
export class Pupil {
  /** The steps that the arrow has shown him, by what the task was about and the page: he knows them from then on. */
  private readonly lessons = new Map<string, GuideStep>();
  private seen = '';
  private since = 0;

  /** The task on the strip. */
  get task(): number | undefined {
    return lateScreens.areThere ? lumo.TaskData.getShowTaskList().at(0)?.task_id : undefined;
  }

  /** Where to tap now; null to wait and look again. */
  nextMove(): Move | null {
    const [move, rest] = this.look();
    const sight = move ? `${move.what} ${Math.round(move.x)} ${Math.round(move.y)}` : '';
    if (sight !== this.seen) [this.seen, this.since] = [sight, clock.now()];
    if (!move || clock.now() - this.since < rest) return null;
    this.seen = '';
    return move;
  }

  private look(): Sight {
    if (!lateScreens.areThere) return [null, 0];
    const { popUpLevel, stageWidth, stageHeight } = lumo.AppMediator.app();
    const anywhere = (view: object): Move => ({ x: stageWidth / 2, y: stageHeight - 20, what: classNameOf(view) });
    const effect = celebration();
    if (effect) {
      const button = shown(effect).find((one) => one instanceof lumo.ComButton && isHit(one));
      return button ? [at(button, 'celebration'), REST.arrow] : [anywhere(effect), REST.celebration];
    }
    const panel = lumo.UpManager.CurrentPanel;
    if (panel instanceof lumo.TaskInvestView) return [at(panel.AcceptBtn, 'offer'), REST.arrow];
    const speech = popUpLevel.children.find((view) => view instanceof lumo.SpeechPanel);
    if (speech) return [speech.alpha === 1 ? anywhere(speech) : null, REST.words];
    const map = lumo.Utils.getMapObject() as MapBase | null;
    if (!map || map.IsBuldingEffect || !lumo.TaskGuide.map_block_list_resp) return [null, 0];
    const pointed = underArrow(map);
    if (!pointed) return [(isTaskOpen() ? this.recall(panel) : null) ?? wayBack(), REST.alone];
    this.learn();
    return [pointed, REST.arrow];
  }

  private lessonIn(page: DisplayObject): string {
    return `${lumo.ConfigTaskNew.getConfigByTaskId(this.task ?? 0)?.Key} in ${classNameOf(page)}`;
  }

  private learn(): void {
    const { m_pCurrentNode: target, m_pCurrentShowConfig: step } = lumo.TaskGuide.m_pTaskArrow!;
    const page = target instanceof DisplayObject && lineage(target).find((one) => one instanceof lumo.BasePanel);
    if (page && step?.Type === lumo.GuideType.Panel) this.lessons.set(this.lessonIn(page), step as GuideStep);
  }

  /** The arrow shows some things only to young companies. */
  private recall(panel: DisplayObject | null): Move | null {
    for (const page of panel ? shown(panel) : []) {
      const step = page instanceof lumo.BasePanel && this.lessons.get(this.lessonIn(page));
      if (!step) continue;
      const member: unknown = step.Key && Reflect.get(page, step.Key);
      const target = member instanceof DisplayObject ? member : page.getGuideNode(step);
      if (target && isHit(target)) return at(target, 'taught');
    }
    return null;
  }
}

const isTaskOpen = (): boolean => lumo.TaskData.getShowTaskList().at(0)?.state === lumo.TaskState.TS_UN_COMPLETE;

const celebration = (): DisplayObject | undefined =>
  lumo.AppMediator.app().effectLevel.children.findLast((one) => one.visible);

function isHit(control: DisplayObject): boolean {
  const { x, y } = middleOf(control);
  const hit = control.stage?.touchAt(x, y);
  return hit instanceof DisplayObject && lineage(hit).includes(control);
}

function underArrow(map: MapBase): Move | null {
  const arrow = lumo.TaskGuide.m_pTaskArrow;
  const [target, row] = [arrow?.m_pCurrentNode, arrow?.m_pCurrentShowConfig];
  if (!arrow?.visible || !target || !row) return null;
  const step = `${row.Id}.${row.Step}`;
  if (target instanceof DisplayObject) {
    const move = at(target, hidesWords(target, row, arrow.m_iArrowPos) ? `${step} on words` : step);
    return { ...move, x: move.x + (row.offsetX ?? 0) };
  }
  return { ...map.localToGlobal(target.x, target.y), what: `${step} map ${JSON.stringify(row.Key)}` };
}

/** Without an arrow: out of the popup, or to the task strip. */
function wayBack(): Move | null {
  const { UpManager, AppMediator, ToolBarPanel, UIDialog } = lumo;
  const panel = UpManager.CurrentPanel;
  if (panel instanceof UIDialog) {
    return at(panel.btnOk, 'alone');
  }
  const bar = AppMediator.app().menuLevel.children.find((one) => one instanceof ToolBarPanel);
  const ways = panel ? [UpManager.getCloseBtn(), UpManager.getBackBtn()] : [bar?.taskInfo];
  const way = ways.find((one) => one?.visible);
  if (way) return at(way, 'alone');
  return panel ? { x: 4, y: AppMediator.app().stageHeight / 2, what: `alone beside ${classNameOf(panel)}` } : null;
}
