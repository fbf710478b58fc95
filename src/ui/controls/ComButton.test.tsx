import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { Group } from '../../engine/display/Group.ts';
import { skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { ComButton } from './ComButton.ts';
import { CComponent } from '../panel/CComponent.ts';

let ui: UiStage;
beforeEach(() => {
  ui = new UiStage();
  loadTexts();
});

const look = (button: ComButton) => [button.yimg_BtnBg.source, button.ylb_text.textColor, button.ylb_text.strokeColor];

test('a grey button gets back the colours it had, also those that came meanwhile', () => {
  const button = ui.stage.addChild(ComButton.getButton(200, '升级'));
  const plain = look(button);
  button.gray = false;
  expect(look(button)).toEqual(plain);
  button.gray = true;
  button.gray = true;
  expect(look(button)).toEqual(['Gray_FCommon_Button_png', 0xffffff, 0x505050]);
  button.enabled = false;
  expect(button.yimg_BtnBg.source).toBe('Gray_FCommon_Button_png');
  button.currentState = 'Yellow';
  expect(button.yimg_BtnBg.source).toBe('Gray_FCommon_Button_png');
  button.disabled = false;
  expect(look(button)).toEqual(['FCommon_ButtonYellow_png', 0xffffff, 0xa04c00]);

  button.gray = true;
  button.changeCurrentState('SBlue');
  expect([button.gray, ...look(button)]).toEqual([false, 'FCommon_ButtonSBlue_png', 0xffffff, 0x14548c]);
  button.setStyle(3);
  expect(button.yimg_BtnBg.source).toBe('FCommon_ButtonSBlue_png');
});

test('a disabled button ignores taps, a grey one does not', () => {
  const button = ui.stage.addChild(ComButton.getButton(200));
  const tapped = vi.fn();
  lumo.EventManager.addTouchTapListener(button, tapped, tapped);
  button.gray = true;
  ui.tap(button);
  button.disabled = true;
  ui.tap(button);
  expect(tapped).toHaveBeenCalledOnce();
});

test('a pressed button shrinks about its middle, and its neighbours stay', () => {
  const row = ui.stage.addChild(new Group());
  row.layout = 'row';
  const [first, second] = ['a', 'b'].map((text) => row.addChild(ComButton.getButton(200, text)));
  ui.time.frames(2);
  const before = [second.x, first.localToGlobal(100, 40)];
  ui.hold(first, () => {
    expect(first.scaleX).toBe(0.95);
    expect(first.localToGlobal().x).toBeCloseTo(5);
    expect([second.x, first.localToGlobal(100, 40)]).toEqual(before);
  });
  ui.time.advance(300);
  expect([first.scaleX, first.restScale, first.localToGlobal().x]).toEqual([1, null, 0]);
});

test('a skin gives a button its caption and its state; the state its size', () => {
  class Panel extends CComponent {
    declare btn: ComButton;
  }
  const panel = new Panel();
  panel.skin = skin<Panel>(({ Group, ComButton }) => (
    <Group>
      <ComButton part="btn" alan={720251} currentState="SYellow" />
    </Group>
  ));
  expect([panel.btn.text, panel.btn.width, panel.btn.height]).toEqual(['确定', 140, 62]);
  panel.btn.currentState = 'MBlue';
  expect(panel.btn.width).toBe(180);
  panel.btn.width = 150;
  panel.btn.currentState = '';
  expect([panel.btn.width, panel.btn.height]).toEqual([150, 80]);
});

test('a flash begins unseen and is over after 2 + 3 + 2 frames', () => {
  const button = ui.stage.addChild(ComButton.getButton(200));
  button.playFlash(2);
  expect(button.alpha).toBe(0);
  ui.time.advance(83 + 125 + 20);
  expect(button.alpha).toBeGreaterThan(0.9);
  expect(button.scaleX).toBeLessThan(1);
  ui.time.advance(83);
  expect([button.alpha, button.scaleX]).toEqual([1, 1]);
});

test('effects can be taken off and played again', () => {
  const playing = new Set<string>();
  const { loadSpriteAnimation, removeAction } = lumo.ImageEffect;
  vi.spyOn(lumo.ImageEffect, 'loadSpriteAnimation').mockImplementation((name, ...rest) => {
    const sprite = loadSpriteAnimation.call(lumo.ImageEffect, name, ...rest);
    playing.add(`${name} ${sprite.hashCode}`);
    return sprite;
  });
  vi.spyOn(lumo.ImageEffect, 'removeAction').mockImplementation((sprite) => {
    playing.delete(`${sprite?.EFF_NAME} ${sprite?.hashCode}`);
    removeAction.call(lumo.ImageEffect, sprite);
  });
  const button = ui.stage.addChild(ComButton.getButton(200));
  button.playEffect();
  button.playEffect();
  expect(playing.size).toBe(2);
  button.removeEffect();
  expect(playing.size).toBe(0);
  button.playEffect();
  expect(playing.size).toBe(2);
  button.removeFromParent();
  expect(playing.size).toBe(0);
  vi.restoreAllMocks();
});
