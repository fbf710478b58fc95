import { beforeEach, expect, test, vi } from 'vitest';
import { hearNothingElse } from '../../../tests/support/hearNothingElse.ts';
import { joinSchema } from '../../../data/schema/join.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { abandonRequests, answerRequest } from '../../net/endings.ts';
import '../../register.ts';
import { RoleCreate } from './RoleCreate.ts';
import type { RoleCreateItem } from './RoleCreateItem.ts';
import { SecretaryCreateView } from './SecretaryCreateView.ts';

/** The two screens of a new player, with a game server that the test plays. */

const { AppConfig, ConfigProto, GameConfig, ProtoBuilder, PushNotify, RoleData, UpManager } = lumo;

interface Asked {
  id: number;
  fields: Record<string, unknown>;
  answer: (fields: object) => void;
}

let ui: UiStage;
let asked: Asked[];
let toasts: unknown[];
let entered: number;

const sent = (id: number): Asked[] => asked.filter((question) => question.id === id);
const opened = (): string[] => [...UpManager.panels, UpManager.CurrentPanel].flatMap((p) => p?.constructor.name ?? []);

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  [asked, toasts, entered] = [[], [], 0];
  const groups = ['FRoleCreate', 'FSecretaryCreate', 'PlayerHalf_Role', 'PlayerHalf_Secretary'];
  const room = { type: 'image', url: 'room.jpg' } as const;
  resources.addList({
    groups: Object.fromEntries(groups.map((group) => [group, []])),
    resources: { FLogin_RoleCreateBg_jpg: room, FSecretaryCreate_bg_jpg: room },
  });
  resources.useLoader({
    bytes: async () => new ArrayBuffer(0),
    text: async () => '',
    picture: () => new Promise(() => {}),
  });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  abandonRequests();
  ConfigProto.getInstance().registerProto();
  ProtoBuilder.load(joinSchema());
  const secretaries = [1, 2, 3, 4].map((Index) => ({ PlatformId: 1, Index, Sex: Index < 3 ? 1 : 2 }));
  GameConfig.getInstance().parseConfig('SecretarySetting', [...secretaries, { PlatformId: 2, Index: 1, Sex: 1 }]);
  GameConfig.getInstance().parseConfig('System', [{ Key: 'Register_Character_Length', Value: 18 }]);
  Object.assign(RoleData, { Head: 0, investor_id: 0 });
  AppConfig.FUID = undefined;
  lumo.AppFacade.getInstance().removeCommand('Secretary_create');
  new lumo.SecretaryCommand().register();
  standIn({
    Sound: { play() {}, fetch() {}, loadSound() {}, stopAllEffect() {} },
    MessageTip: {
      AddMessageError2Tag: (key: unknown) => void toasts.push(key),
      AddMessageInfo2Tag: (key: unknown) => void toasts.push(key),
    },
    GameMain: { enterGame: () => void entered++, onRefusal() {} },
    DotUtils: { sendDot() {} },
    TownMap: { prepare() {} },
  });
  Object.assign(lumo.CSocket, {
    getInstance: () => ({ setRoleId: (rid: number) => (RoleData.RoleID = rid) }),
    requestWithCallback: ({ ...fields }: { protocol: number }) =>
      asked.push({ id: fields.protocol, fields, answer: (reply) => answerRequest(fields.protocol + 100_000, reply) }),
  });
});

const swipe = (from: number, to: number): void => {
  ui.touch.begin(1, from, 500);
  if (to !== from) ui.touch.move(1, to, 500);
  ui.touch.end(1, to, 500);
  ui.time.advance(600);
};

// ── Who the player is ────────────────────────────────────────────────────────────────────────────────────────────

function openRoles(): RoleCreate {
  const view = new RoleCreate();
  UpManager.popView(view, '', UpManager.STYLE_FULL);
  ui.time.frames(3);
  return view;
}

const rolesOf = (view: RoleCreate): RoleCreateItem[] =>
  view.Group_RoleShow.children.filter((child): child is RoleCreateItem => child instanceof lumo.RoleCreateItem);
const inFront = (view: RoleCreate): number => rolesOf(view).find(({ pos }) => pos === 0)!.roleId;

test.each([
  { touch: 'a tap on the right', from: 600, to: 600, chosen: 2 },
  { touch: 'a tap on the left', from: 100, to: 100, chosen: 6 },
  { touch: 'a tap on the right by a trembling finger', from: 600, to: 606, chosen: 2 },
  { touch: 'a swipe to the left', from: 300, to: 200, chosen: 2 },
  { touch: 'a swipe to the right', from: 500, to: 600, chosen: 6 },
])('$touch brings the next one to the front', ({ from, to, chosen }) => {
  const view = openRoles();
  swipe(from, to);
  expect(inFront(view)).toBe(chosen);
  expect(view.Lbl_Name.text).toBe(lumo.Language.getLanguage(112000 + 10 * chosen));
});

test('six turns bring everybody back, and nobody runs behind the others', () => {
  const view = openRoles();
  const places = (): unknown[] => rolesOf(view).map(({ roleId, x, y, scaleX }) => [roleId, x, y, scaleX]);
  const before = places().toSorted();
  for (let turn = 0; turn < 6; turn++) {
    ui.touch.begin(1, 600, 500);
    ui.touch.end(1, 600, 500);
    for (let step = 0; step < 12; step++) {
      ui.time.advance(50);
      expect(rolesOf(view).find(({ pos }) => pos === 3)?.visible).toBe(false);
    }
  }
  expect(places().toSorted()).toEqual(before);
});

test('people bring names along until the player has written one; the die always does', () => {
  const view = openRoles();
  const names = (): Asked[] => sent(ConfigProto.PRO_REQ_ROLENAME);
  names()[0].answer({ name: '晨光商行' });
  expect([names()[0].fields.actor, view.input_Name.text]).toEqual([1, '晨光商行']);
  swipe(600, 600);
  names()[1].answer({ name: '远航贸易' });
  expect([names()[1].fields.actor, view.input_Name.text]).toEqual([2, '远航贸易']);

  view.input_Name.emit('focusIn');
  expect(view.input_Name.text).toBe('');
  view.input_Name.emit('focusOut');
  expect(view.input_Name.text).toBe('远航贸易');
  view.input_Name.emit('focusIn');
  view.input_Name.text = '我的店';
  view.input_Name.emit('focusOut');
  swipe(600, 600);
  expect(names()).toHaveLength(2);
  ui.tap(view.img_Rand);
  names()[2].answer({ name: '金诺实业' });
  expect(view.input_Name.text).toBe('金诺实业');
  expect(inFront(view)).toBe(3);
});

test('the first tap on the die counts, though a name that comes along by itself is still on its way', () => {
  const view = openRoles();
  const names = (): Asked[] => sent(ConfigProto.PRO_REQ_ROLENAME);
  view.input_Name.text = '我的店';
  view.input_Name.emit('focusOut');
  ui.tap(view.img_Rand);
  names()[0].answer({ name: '晨光商行' });
  expect(view.input_Name.text).toBe('我的店');
  names()[1].answer({ name: '远航贸易' });
  expect(view.input_Name.text).toBe('远航贸易');
});

test.each([
  ['', 111913],
  ['   ', 111913],
  ['七个汉字的名称', 111936],
  ['nineteen19letters19', 111936],
  ['晨光 商行', 111937],
  ['<b>晨光', 111937],
])('the name "%s" is refused with a reason, and not sent', (name, reason) => {
  const view = openRoles();
  view.input_Name.text = name;
  ui.tap(view.Btn_Sure);
  expect(toasts).toEqual([reason]);
  expect(sent(ConfigProto.PRO_REQ_ROLECREATE)).toEqual([]);
});

test('one request founds the company; a refused name can be changed and sent again', () => {
  const view = openRoles();
  asked[0].answer({ name: '晨光' });
  const founded = (): Asked[] => sent(ConfigProto.PRO_REQ_ROLECREATE);
  view.input_Name.text = '六个汉字刚好';
  ui.tap(view.Btn_Sure);
  ui.tap(view.Btn_Sure);
  expect(founded()).toHaveLength(1);
  PushNotify.nofify(ConfigProto.PRO_RES_ERROR, { error: 11003 });
  expect(toasts).toEqual([11003]);

  view.input_Name.text = '晨光商行 ';
  ui.tap(view.Btn_Sure);
  expect(founded()[1].fields).toMatchObject({ nick: '晨光商行', actor: 1, lang: 1, investor_id: 0, device_type: 3 });
  founded()[1].answer({ error: 0, rid: 77, create_time: 1234 });
  expect([RoleData.RoleID, RoleData.Nick, RoleData.Head]).toEqual([77, '晨光商行', 1]);
  // Reports are sent before the state load.
  expect(AppConfig.CompanyCreateTime).toBe(1234);
  expect(opened()).toEqual(['RoleCreate', 'SecretaryCreateView']);
});

test('whoever was invited names the inviter; a tap beside the panel does not lead away', () => {
  AppConfig.FUID = 'a&b';
  const get = vi.fn();
  standIn({ HttpClient: { get } });
  const view = openRoles();
  const [answer, receiver, query] = get.mock.calls[0];
  expect(query).toMatch(/^action=user\.investor&open_id=a%26b&server_id=/);
  answer.call(receiver, { error: '10002' });
  expect([toasts, RoleData.investor_id]).toEqual([['10002'], 0]);
  answer.call(receiver, { rid: 5 });
  expect(RoleData.investor_id).toBe(5);
  expect(UpManager.IsClickBackClose).toBe(false);
  expect(UpManager.CurrentPanel).toBe(view);
});

test('a picture of somebody that hangs does not keep the player from founding his company', () => {
  resources.addList({
    groups: { PlayerHalf_Role: ['Hangs_png'] },
    resources: { Hangs_png: { type: 'image', url: 'hangs.png' } },
  });
  const view = openRoles();
  view.input_Name.text = '晨光';
  ui.time.advance(7000);
  ui.tap(view.Btn_Sure);
  expect([sent(ConfigProto.PRO_REQ_ROLECREATE).length, toasts]).toEqual([0, ['listLoading']]);
  ui.time.advance(13_000);
  ui.tap(view.Btn_Sure);
  expect(sent(ConfigProto.PRO_REQ_ROLECREATE)).toHaveLength(1);
});

// ── Who helps the player ─────────────────────────────────────────────────────────────────────────────────────────

function openSecretaries(): SecretaryCreateView {
  const view = new SecretaryCreateView();
  UpManager.popView(view, '', UpManager.STYLE_FULL);
  ui.time.frames(3);
  return view;
}

test('the first secretary shown follows from the role; the last is followed by the first', () => {
  RoleData.Head = 3;
  expect(openSecretaries().selectIndex).toBe(2);
  RoleData.Head = 4;
  const view = openSecretaries();
  expect([view.selectIndex, view.Lbl_name2.text]).toEqual([1, '他的爱好：修老车、做烧烤']);
  const seen = [600, 600, 600, 600, 100, 100].map((x) => (swipe(x, x), view.selectIndex));
  expect(seen).toEqual([2, 3, 0, 1, 0, 3]);
  swipe(300, 320);
  expect(view.selectIndex).toBe(2);
});

test('an arrow and a long swipe lead one secretary on, not two', () => {
  const view = openSecretaries();
  ui.tap(view.img_RightBtn);
  expect(view.selectIndex).toBe(2);
  ui.tap(view.img_LeftBtn);
  expect(view.selectIndex).toBe(1);
  ui.touch.begin(1, 700, 500);
  for (const x of [600, 400, 200, 50]) ui.touch.move(1, x, 500);
  ui.touch.end(1, 50, 500);
  expect(view.selectIndex).toBe(2);
});

test.each([
  ['refused', () => PushNotify.nofify(ConfigProto.PRO_RES_ERROR, { error: 10003 })],
  ['refused in the answer itself', () => asked.at(-1)!.answer({ error: 1 })],
  ['lost', () => hearNothingElse(ui.time)],
])('a choice that was %s can be made again', (_, fail) => {
  const view = openSecretaries();
  const chosen = (): Asked[] => sent(ConfigProto.PRO_REQ_SECRETART_INIT);
  ui.tap(view.btn_Sure);
  ui.tap(view.btn_Sure);
  swipe(600, 600);
  expect([chosen().length, view.selectIndex]).toEqual([1, 1]);
  fail();
  swipe(600, 600);
  ui.tap(view.btn_Sure);
  expect(chosen().map(({ fields }) => fields.secretary_id)).toEqual([2, 3]);
});

test('with a secretary the player enters the game, and both screens go', () => {
  openRoles();
  const view = openSecretaries();
  ui.tap(view.btn_Sure);
  asked.at(-1)!.answer({ error: 0 });
  ui.time.advance(400);
  expect([entered, opened()]).toEqual([1, []]);
});
