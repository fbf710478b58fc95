import { expect, onTestFinished, test, vi } from 'vitest';
import { company } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { MapBase } from '../../map/ground/MapBase.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { ProtoBuilder } from '../../net/ProtoBuilder.ts';
import { NpcBuildType } from '../../ui/sharedEnums.ts';
import { colours } from '../../ui/skins/look.ts';

const { Purchase } = DepartmentType;

const atLevel = (level: number) => (player: Player) => void (player.role.company_level = level);
const levels = (game: Playing) => [lumo.RoleData.CompanyLevel, game.player.role.company_level];
const upgrades = (game: Playing) => game.requests.filter((name) => name === 'GReqCompanyUp').length;

async function openCompany(game: Playing) {
  await game.open(lumo.CompanyCommand.COMPANY);
  return game.view(lumo.CompanyInfoPanel);
}

test('a red department leads to its upgrade, after which the company rises', async () => {
  const game = await play({
    given(player) {
      player.role.company_level = 9;
      company(player).departments[Purchase - 1].level = 2;
    },
  });
  let view = await openCompany(game);
  await game.tap(view.m_pUpgradeBtn);
  expect([game.toasts.at(-1), upgrades(game)]).toEqual([text(770006), 0]);

  await game.tap(view.lblDepartments.localToGlobal(20, 12));
  expect(game.view(lumo.CompanyDepartmentPanel).viewData).toEqual({ select: Purchase - 1 });
  await game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, Purchase);
  await game.tap(game.view(lumo.DepartmentUpgradeView).btnUpgrade);
  await game.celebrate();

  const { cash } = game.player.role;
  const { RedPoint, RedPointType } = lumo;
  RedPoint.showRedPointByType(RedPointType.Rival);
  view = await openCompany(game);
  await game.tap(view.m_pUpgradeBtn);
  expect((await game.celebrate()).join()).toContain(text(415000));
  // The server does not know of that dot.
  expect(RedPoint.isLit(RedPointType.Rival)).toBe(true);
  expect(levels(game)).toEqual([10, 10]);
  expect(lumo.RoleData.Cash).toBe(cash - Config.CompanyLevel[9]!.RequiredCash);
  expect(game.read().split('\n')).toContain('10');

  await game.open(lumo.CompanyCommand.COMPANY, { index: 3 });
  expect(game.read()).toContain(text(412102, 10));
});

test('every fifth level gives the tower in the town another storey', async () => {
  const game = await play({ given: atLevel(14) });
  lumo.MapModel.jumpArea(lumo.AppConfig.MAP_TOWN, 0);
  await game.wait(5000);
  const { row, col } = lumo.TaskGuidanceUtil.GetNpcCellPosition(NpcBuildType.CompanyBuilding);
  (lumo.Utils.getMapObject() as unknown as MapBase).moveToJump(col, row);
  const storeys = () => lumo.MapBlockManager.getBlock(col, row)!.shop!.numChildren;
  await game.wait(1000);
  const before = storeys();
  lumo.CompanyModule.CompanyUpgradeResp({} as never, 15);
  await game.celebrate();
  expect(storeys()).toBe(before + 1);
});

test('short income leads to the suggestions, even where departments lag too', async () => {
  const game = await play({ given: (player) => (player.role.company_level = 14) });
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  expect(await game.confirm()).toContain(text(770004));
  expect([game.view(lumo.ExpectedIncome).lbl_jump.visible, upgrades(game)]).toEqual([false, 0]);
});

test('the earnings on the first page are those that the server tells with the role, asked for with each new forecast', async () => {
  const game = await play();
  let income = 5000;
  const decode = ProtoBuilder.decode.bind(ProtoBuilder);
  vi.spyOn(ProtoBuilder, 'decode').mockImplementation((id, body) => {
    const answer = decode(id, body);
    return id === ConfigProto.getResProtocol(ConfigProto.PRO_REQ_ROLEINFO) ? { ...answer!, income } : answer;
  });
  const view = await openCompany(game);
  await game.wait();
  expect(view.EarnNumber.text).toBe('5,000');

  income = 6000;
  await game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, DepartmentType.Marketing);
  await game.tap(game.view(lumo.DepartmentUpgradeView).btnUpgrade);
  await game.celebrate();
  await game.wait();
  expect(view.EarnNumber.text).toBe('6,000');
});

test('short cash sends nothing, and the price is red only until there is enough', async () => {
  const game = await play({ given: (player) => Object.assign(player.role, { company_level: 9, cash: 5 }) });
  const { m_pUpgradeBtn, UpgradeCostNumber } = await openCompany(game);
  await game.tap(m_pUpgradeBtn);
  expect([game.shows(lumo.FailGuideViewNew), upgrades(game)]).toEqual([true, 0]);
  expect(lumo.ConfigCompanyLevel.checkCompanyCanUpgrade()).toBe(false);
  expect(UpgradeCostNumber.textColor).toBe(colours.unmet);
  await game.push('GResMoneyInfo', { cash: 1e12 });
  expect(UpgradeCostNumber.textColor).toBe(colours.text);
});

test('a department whose requirement did not rise gets a dot, but does not stand in the way', async () => {
  await play({
    given(player) {
      player.role.company_level = 9;
      company(player).departments[0].level = 1;
    },
  });
  expect(lumo.ConfigCompanyLevel.getNeedRedPointDepartments()).toEqual(['1']);
  expect(lumo.ConfigCompanyLevel.checkCompanyCanUpgrade()).toBe(true);
});

test('the departments that a level asks for stand in one place of the text, or each in its own', async () => {
  const game = await play({ given: atLevel(8) });
  const view = await openCompany(game);
  const names = [DepartmentType.Marketing, DepartmentType.Investment].map((type) =>
    lumo.DepartmentData.getDepartmentName(type),
  );
  expect(view.lblDepartments.text).toBe(text(402122, names.join(text('company.listComma')), 2));
  const { getLanguage } = lumo.Language;
  vi.spyOn(lumo.Language, 'getLanguage').mockImplementation((key) =>
    key === 402122 ? '%s + %s: %s' : getLanguage.call(lumo.Language, key),
  );
  view.onrefresh();
  expect(view.lblDepartments.text).toBe(`${names.join(' + ')}: 2`);
});

test('a refusal changes nothing, and two taps then ask once', async () => {
  const game = await play({ given: atLevel(9) });
  const view = await openCompany(game);
  game.refuse('GReqCompanyUp');
  await game.tap(view.m_pUpgradeBtn);
  expect([...levels(game), lumo.EffAddLabel.IsLock]).toEqual([9, 9, false]);
  game.hold('GReqCompanyUp');
  await game.tap(view.m_pUpgradeBtn);
  await game.tap(view.m_pUpgradeBtn);
  await game.release('GReqCompanyUp');
  expect([...levels(game), upgrades(game)]).toEqual([10, 10, 2]);
});

test.each([
  ['soon after the waiting ended', { seconds: 12 }],
  ['long after', { minutes: 3 }],
])('an answer that comes %s raises the level once', async (_, delay) => {
  const game = await play({ given: atLevel(9) });
  const view = await openCompany(game);
  game.hold('GReqCompanyUp');
  await game.tap(view.m_pUpgradeBtn);
  await game.skip(delay);
  await game.wait();
  expect(levels(game)).toEqual([10, 10]);
  await game.release('GReqCompanyUp');
  await game.wait();
  expect(levels(game)).toEqual([10, 10]);
});

test('a rise of which the server tells once more is not celebrated again', async () => {
  const game = await play({ given: atLevel(9) });
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  await game.celebrate();
  await game.push('GResCompanyUp', {});
  expect([levels(game), lumo.EffectManager.getIsPlaying()]).toEqual([[10, 10], false]);
});

test('only its button ends the celebration, and a new button shows once its icon has flown', async () => {
  const game = await play({ given: atLevel(2) });
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  const effect = game.view(lumo.EffectCompanyUpgrade);
  await game.until(() => effect.btn_close.visible);
  await game.tap({ x: 375, y: 100 });
  const bar = game.view(lumo.ToolBarPanel);
  expect(game.read(bar)).not.toContain(text(221));
  await game.tap(effect.btn_close);
  await game.until(() => !game.shows(lumo.EffectFunctionUnLock));
  expect(game.read(bar)).toContain(text(221));
});

test('an event for grown companies comes with their level, not with the next login', async () => {
  const game = await play({ given: atLevel(9) });
  const hasButton = () => game.view(lumo.MenuPanel).m_gpActBtn.getChildByName('YearCardBtn') !== null;
  const before = hasButton();
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  expect([before, hasButton()]).toEqual([false, true]);
});

test('what a level opens is there although its answer was lost', async () => {
  const game = await play({ given: atLevel(2) });
  const { m_pUpgradeBtn } = await openCompany(game);
  game.loseAnswer('GReqCompanyUp');
  await game.tap(m_pUpgradeBtn);
  await game.until(() => game.read(game.view(lumo.ToolBarPanel)).includes(text(221)));
});

test('the platform that keeps the players’ levels hears of each rise, whether it is shown around or not', async () => {
  const game = await play({ given: atLevel(3) });
  const { AppConfig, SourceUtils, RoleData } = lumo;
  vi.spyOn(SourceUtils, 'isWanBa').mockReturnValue(true);
  AppConfig.OPEN_DATA = { openid: 'o', openkey: 'k', qua: { app: 'SQ' } };
  onTestFinished(() => void (AppConfig.OPEN_DATA = undefined));
  const tell = vi.spyOn(RoleData, 'pushAchievement').mockImplementation(() => {});
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  expect(tell).toHaveBeenCalledTimes(1);
});

test('a new chapter follows the celebration, and cannot be skipped while it is told', async () => {
  const game = await play({
    given(player) {
      player.role.company_level = 7;
      for (const department of company(player).departments) department.level = 3;
    },
  });
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  const { btn_close } = game.view(lumo.EffectCompanyUpgrade);
  await game.until(() => btn_close.visible);
  await game.tap(btn_close);
  const chapter = game.view(lumo.EffectChapterAnimation);
  await game.tap({ x: 375, y: 600 });
  await game.until(() => !chapter.isPlaying);
  expect([chapter.ContentLabel.text, chapter.InfoGroup.alpha]).toEqual([text(2402002), 1]);
  await game.tap({ x: 375, y: 600 });
  await game.until(() => !game.shows(lumo.EffectChapterAnimation), 2000);
});

/** A company that may rise at once, with its town on show. */
async function atHome(level: number) {
  const game = await play({
    like: 'tycoon',
    given(player) {
      player.role.company_level = level;
      for (const department of company(player).departments) department.level = 9;
    },
  });
  lumo.MapModel.jumpArea(lumo.AppConfig.MAP_TOWN, 0);
  await game.until(() => lumo.SceneData.MapType === lumo.AppConfig.MAP_TOWN);
  await game.wait(3000);
  return game;
}

test('the black market’s harbour opens before the eyes of whoever has come home for it', async () => {
  const game = await atHome(13);
  const opened = vi.spyOn(lumo.TownMap.prototype, 'addBlackShip');
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  await game.wait(1000);
  expect([levels(game), opened.mock.calls.length]).toEqual([[14, 14], 1]);
});

test('the town hall opens at once, although the same level opens another building, too', async () => {
  const game = await atHome(4);
  const { col, row } = lumo.TaskGuidanceUtil.GetNpcCellPosition(NpcBuildType.TownHall);
  const standing = () => lumo.MapBlockManager.getBlock(col, row)!.shop!.buildType;
  expect(standing()).toBe(0);
  await game.tap((await openCompany(game)).m_pUpgradeBtn);
  expect(standing()).toBe(NpcBuildType.TownHall);
});

test('the awards are those of the next level, the additions in percent', async () => {
  const game = await play();
  const { ConfigCompanyLevel: rules, CompanyAwardItemType: Award } = lumo;
  expect([Award.LAND, Award.STAFFSCOREADDITION, Award.LEVELADDITION].map((one) => rules.GetAwardNum(11, one))).toEqual([
    23, 5.5, 11,
  ]);
  expect(rules.GetAwardNum(rules.GetLevelLimit(), Award.LAND)).toBe(-1);
  expect(game.read((await openCompany(game)).lblAward4).replaceAll('\n', '')).toContain('5.5% +0.5%');
});
