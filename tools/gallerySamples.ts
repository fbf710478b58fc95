import type { lumo as Lumo } from '../src/lumo.ts';
import type { UncheckedView } from '../src/ui/panel/viewNames.ts';

/** The register in the page, where these functions run: each must stand alone. */
declare const lumo: typeof Lumo;

/** Bases of other views, parts of the main screen, and a frame for the page that the app's shell lays over it. */
export const notViews = new Set(
  ['GPanel', 'BasePanel', 'CommonView', 'CreationScreen', 'FailGuideView', 'TransparentMask'].concat([
    'MenuPanel',
    'RaidersPanel',
  ]),
);

/** How views are opened that are not simply opened by name, or that show something only when they are handed it. */
export const samples: Record<string, (view: string) => void> = {
  ActivityNotice: (view) => {
    lumo.UpManager.tabOneView('公告', '公告', view as UncheckedView);
    const page = lumo.UpManager.getTabContentView() as InstanceType<typeof lumo.ActivityNotice>;
    page.lbl_content.text =
      '海湾街区的新店开业满一周的，都有一份礼物。\nA gift awaits every shop that has been open for a week.';
  },
  BindingAccount: () => lumo.ApplicationFacade.sendNotification(lumo.SettingCommand.Binding_Account),
  BlockSearchView: () =>
    lumo.UpManager.popView(new lumo.BlockSearchView({ searchType: 'Population', callback: () => {} })),
  FailGuideViewNew: () => void lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Silver),
  FamousBanquetDanceResultView: () => {
    const result = { type: 2, atmosphere: 1_250, max_combo: 48, social_point: 320 };
    lumo.UpManager.popSmallView(new lumo.FamousBanquetDanceResultView(result), '舞会');
  },
  FilterBox: () => {
    const tag = { data: ['收入', '等级', 'Popularity'].map((title) => ({ title })), index: 0 };
    const box = new lumo.FilterBox();
    lumo.UpManager.popView(box);
    box.setFilterDatas({ order: [tag], filter: [tag, tag, tag] });
    box.Group_Content.visible = true;
  },
  GoodsGetView: () => {
    const goods = [1, 2, 3, 9055, 9054, 5101].map((item_id) => ({ item_id, amount: 1_234 }));
    lumo.ApplicationFacade.sendNotification(lumo.SettingCommand.GOODS_GET, goods);
  },
  NSActivityNotice: (view) => {
    const goals = [1, 2, 3].map((Index) => ({ Index, Time: 1e10 }));
    lumo.GameConfig.getInstance().parseConfig('NewServerGoalTaskNotice', goals);
    lumo.UpManager.tabOneView('新服目标', '目标', view as UncheckedView);
  },
  PopTabView: () => lumo.ApplicationFacade.sendNotification(lumo.SettingCommand.SETTING),
  RealNameVerTipsView: () => lumo.UpManager.popView(new lumo.RealNameVerTipsView()),
  SystemAnnouncement: () => {
    const news = { title: '新的街区', content: '城东的<font color="#e43571">海湾街区</font>今天开放，地块先到先得。' };
    const more = { title: 'Weekend market', content: 'All week long, shops at the harbour sell twice as much fish.' };
    const notice = { title: '公告', data: [news, more, news, more] };
    lumo.UpManager.popView(new lumo.SystemAnnouncement(notice), notice.title);
  },
  TalkFailTipView: (view) => {
    lumo.UpManager.tabOneView('谈判失败', '怎样变强', view as UncheckedView);
    const page = lumo.UpManager.getTabContentView() as InstanceType<typeof lumo.TalkFailTipView>;
    for (let n = 1; n <= 4; n++) {
      const staff = { staff_id: n, head: n, family_name: n, savvy: n, position: 104001 };
      page.m_pStaffGrp.addChild(new lumo.TalkFailStaffItem()).setStaffData(staff);
    }
  },
  ToolBarPanel: () => {},
  UIDialog: () => lumo.UpManager.dialog('扩建这家店铺要 1,234,567 现金，需要 3 小时。现在就开始吗？', null, '扩建'),
  UIMenu: () => {
    const { UIMenu, UIMenuManager, UIMenuType } = lumo;
    UIMenuManager.Instance.ShowMenu([UIMenu.getMenuItem(UIMenuType.OtherRoleInfo, 77, 12)], { x: 375, y: 600 });
  },
  UIMsg: () => {
    lumo.MessageTip.AddMessageError('现金不足');
    lumo.MessageTip.AddMessageInfo('The company of Northern Lights Trading has opened its one hundredth shop.');
  },
  UIOrganizeHelper: () => {
    const data = ['收入', '等级', 'Popularity'].map((title) => ({ title }));
    const row = (key: string) => ({ key, data, index: 0 });
    const helper = new lumo.UIOrganizeHelper();
    helper.setDatas({ order: ['a', 'b'].map(row), filter: ['a', 'b', 'c', 'd'].map(row) });
    helper.OpenView(lumo.GameMain.getToolBar()!);
  },
};
