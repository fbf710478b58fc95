import { beforeEach, expect, test } from 'vitest';
import { loadTexts, UiStage } from '../tests/support/uiStage.ts';
import { loadScreens } from './register.ts';
import { Container } from './engine/display/Container.ts';
import type { DisplayObject } from './engine/display/DisplayObject.ts';
import { Image } from './engine/kit/Image.ts';
import { Label } from './engine/kit/Label.ts';
import { lumo } from './lumo.ts';
import { contestPushes } from './net/pushes/contestPushes.ts';
import * as chat from './social/ChatConfig.ts';
import { SocialInvestInfoItem } from './social/invest/SocialInvestInfoItem.ts';
import * as rows from './social/invest/skins.tsx';
import { TaskData } from './task/TaskData.ts';

await loadScreens();

/** What somebody may call himself. */
const NAMES = {
  'mark-up': '<font size="200" color="#ff0000">x</font><b>y</b><br>z',
  'lone marks': 'a < b > c & d </ <',
  'a link': "<clk=1,2>x</clk><a href='event:9'>y</a>",
  'a picture from outside': '[img]http://outside.example/x.png[/img]',
  'a picture of ours': '[img]FCommon_Gold_png[/img]',
  'a picture without an end': 'x[img]y',
  placeholders: '%s %d %% 100%',
  entities: '&lt;b&gt; &#60;u&#62;',
  'marks that turn the direction': '\u202eabc\u202d\u200f \u0627\u0644\u0633',
  '5,000 letters': 'W长'.repeat(2500),
  '5,000 open tags': '<color=ff0000>'.repeat(360),
};

/** Rows are as wide as their list. */
const show = <T extends DisplayObject>(object: T, data: object): T =>
  Object.assign(ui.stage.addChild(object), { data, width: 690 });

/** Where other players' names and lines are read. Each shows the text and returns what holds it. */
const PLACES: Record<string, (text: string) => DisplayObject> = {
  'a toast': (nick) => {
    contestPushes[lumo.ConfigProto.GResGveKickedPiaozi]!({ nick } as never);
    return lumo.MessageTip.m_pQueue.at(-1)!;
  },
  'a dialog': (nick) => {
    new lumo.UIMenu().HandleDismiss(7, nick);
    return lumo.UpManager.CurrentPanel!;
  },
  "a dialog's title": (nick) => {
    lumo.UpManager.dialog('?', null, nick);
    return lumo.UpManager.CurrentPanel!;
  },
  'the chat line': (nick) => {
    lumo.ToolBarPanel.show();
    ui.time.frames(3);
    const bar = lumo.GameMain.getToolBar() as InstanceType<typeof lumo.ToolBarPanel>;
    bar.UpdateChatInfo({ chat_type: 2, chat_msg: { chat_data: 'hi' }, chat_role: { nick } } as never);
    return bar.grpChat;
  },
  'a row of the chat': (nick) =>
    show(new lumo.ChatItemRender(), {
      chat_type: chat.ChatTypeConfig.World,
      content_type: chat.ChatContentConfig.Other,
      chat_msg: { chat_data: 'hi' },
      chat_role: { nick, level: 9, rank: 1 },
    }),
  'the bar above': (Nick) => {
    Object.assign(lumo.RoleData, { Nick });
    lumo.MenuPanel.show();
    return lumo.MenuPanel.MainUIView!.lblCompany;
  },
  'a row of companies': (company_name) => show(new SocialInvestInfoItem(), { company_name, share: 1 }),
  'a row of friends': (name) => show(new lumo.FriendsItem(), { name, level: 1, head_id: 1 }),
  'a row of dividends': (company_name) =>
    show(new lumo.SocialInvestDividentItem(), { company_name, share: 1, dividend_money: 1, dividend_time: 1 }),
  'a row of teams': (company_name) => show(new lumo.CrossWarSearchItem(), { company_name, company_level: 1 }),
  'a row of servers': (nick) => show(new lumo.ServerRightItem(), { id: 1, name: '1', nick, level: 1 }),
};

let ui: UiStage;

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  lumo.MessageTip.m_pQueue = [];
  lumo.GameConfig.getInstance().parseConfig('System', [{ Key: 'Lucky_Store_Open_Level', Value: 99 }]);
  const scene = { LandList: [], MapType: 1, inBcMap: false, isOnlyLook: false };
  Object.assign(lumo, {
    ...chat,
    ...rows,
    SceneData: scene,
    CSocket: { requestWithCallback() {} },
    ProtoBuilder: { newClazz: () => ({}) },
    TaskData,
  });
});

test.each(Object.keys(PLACES))('%s shows names as they are written', (place) => {
  for (const [kind, name] of Object.entries(NAMES)) {
    const holder = PLACES[place](name);
    ui.time.frames(5);
    const labels = all(holder).filter((object): object is Label => object instanceof Label);
    const said = narrow(labels.map(({ text }) => text).join(' '));
    // One line of chat shows only how a long one begins.
    expect(said, kind).toContain(narrow(name).slice(0, place === 'the chat line' ? 12 : undefined));
    expect(labels.flatMap(({ runs }) => runs).filter(({ link, size }) => link ?? Number(size) > 100)).toEqual([]);
    expect(pictures(holder).filter((key) => /outside|FCommon_Gold_png/.test(key))).toEqual([]);
    expect(Math.max(...labels.map(({ globalBounds: { x, width } }) => x + width)), kind).toBeLessThanOrEqual(750);
    expect(holder.height, kind).toBeLessThanOrEqual(1000);
  }
});

const all = (object: DisplayObject): DisplayObject[] =>
  object instanceof Container ? [object, ...object.children.flatMap(all)] : [object];

const pictures = (holder: DisplayObject): string[] =>
  all(holder).flatMap((object) => (object instanceof Image ? [String(object.source)] : []));

/** Marks may be shown as their wide twins. */
const narrow = (text: string): string =>
  text.replace(/[＜＞［］％＆]/g, (mark) => String.fromCharCode(mark.charCodeAt(0) - 0xfee0));
