import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '../../../tests/support/features.ts';
import '../../register.ts';
import { Container } from '../../engine/display/Container.ts';
import { Stage } from '../../engine/display/Stage.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { lumo } from '../../lumo.ts';
import { hold, letGo } from '../../net/holds.ts';
import { EffectBase } from './EffectBase.ts';
import { EffAddLabel } from '../widgets/EffAddLabel.ts';
import { EffectManager } from './EffectManager.ts';
import { IEffectType } from './IEffectType.ts';

const register = lumo as unknown as Record<string, unknown>;
const played: string[] = [];
let panel: { onrefresh: () => void };

class Celebration extends EffectBase {
  override StartEffect(): void {
    super.StartEffect();
    played.push(this.m_pViewData);
  }
}

beforeEach(() => {
  ManualTime.install();
  const { AppFacade, AppMediator } = lumo;
  const root = new Stage().addChild(new Container());
  AppFacade.getInstance().removeMediator(AppMediator.NAME);
  AppFacade.getInstance().startUp(root);
  register.EffectStaffHire = Celebration;
  register.EffectExpIncome = Celebration;
  panel = { onrefresh: vi.fn() };
  lumo.UpManager.m_pCurrentPanal = panel as never;
  played.length = 0;
});

afterEach(() => {
  EffectManager.removeAllEffect();
  EffectManager.m_bIsLock = false;
  lumo.UpManager.m_pCurrentPanal = null;
  delete register.EffectStaffHire;
  delete register.EffectExpIncome;
});

const layer = (): Container => lumo.ApplicationMediator.app().effectLevel;

test('effects play one after the other, and the last one refreshes the panel', () => {
  EffectManager.startupEffect(IEffectType.StaffHire, 'first' as never);
  EffectManager.startupEffect(IEffectType.ExpIncome, 'second' as never);
  expect(played).toEqual(['first']);
  expect(EffAddLabel.IsLock).toBe(true);
  const first = layer().children.find((child) => child.visible) as EffectBase;
  first.onClose();
  first.onClose();
  expect(played).toEqual(['first', 'second']);
  expect(panel.onrefresh).not.toHaveBeenCalled();
  (layer().getChildAt(0) as EffectBase).onClose();
  expect(panel.onrefresh).toHaveBeenCalledOnce();
  expect([EffAddLabel.IsLock, EffectManager.getIsPlaying()]).toEqual([false, false]);
});

test('a locked queue keeps its effects; lines of income wait behind them', () => {
  EffectManager.lockEffect();
  EffectManager.startupEffect(IEffectType.StaffHire, 'waits' as never);
  EffAddLabel.AddMessage('income');
  EffAddLabel.startEffect();
  expect(played).toEqual([]);
  EffectManager.unlockEffect();
  expect(played).toEqual(['waits']);
  (layer().getChildAt(0) as EffectBase).onClose();
  expect(played).toEqual(['waits', [['income', 1]]]);
});

test('what has waited for a building begins after the one that plays by then, not beneath it', () => {
  for (const name of ['first', 'second']) EffectManager.startupEffect(IEffectType.StaffHire, name as never);
  hold('celebrations');
  letGo('celebrations');
  expect(played).toEqual(['first']);
  (layer().children.find((child) => child.visible) as EffectBase).onClose();
  expect(played).toEqual(['first', 'second']);
});

test('when the line is lost every effect goes, and none comes back', () => {
  for (const name of ['a', 'b', 'c']) EffectManager.startupEffect(IEffectType.StaffHire, name as never);
  EffectManager.removeAllEffect();
  expect(layer().numChildren).toBe(0);
  expect(EffectManager.m_pActionsArr).toEqual([]);
  expect(EffectManager.getIsPlaying()).toBe(false);
});

test('a kind without a view queues nothing, and takes no arrow away that nobody would bring back', () => {
  const hide = vi.spyOn(lumo.TaskGuide, 'isHideArrow');
  EffectManager.startupEffect(IEffectType.VipLevelUp, {});
  expect(hide).not.toHaveBeenCalled();
  expect(EffAddLabel.IsLock).toBe(false);
  expect(EffectManager.getIsPlaying()).toBe(false);
});
