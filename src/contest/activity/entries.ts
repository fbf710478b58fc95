// What each of the activity tab's eight entries says just now.
import { ClanBattleState, onDayOf } from '../../core/shared/clanHours.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { contestSetting, lastMission, MISSIONS_A_TYPE } from '../athletics/missions.ts';
import { nextBattleDay } from './battleDays.ts';

type Contest =
  | 'ClanBattleView'
  | 'ClanArenaView'
  | 'AthleticsSubView'
  | 'TeamAthleticsSubView'
  | 'ClanPurchaseView'
  | 'ClanLandmarkView'
  | 'ClanOfficialWelfare';

interface Standing {
  /** Both are mark-up. */
  info?: string;
  count?: string;
  /** While it is shut: why, and when it opens. */
  closed?: { prompt?: string; opens?: string };
  /** A tap is refused here, not by the contest. */
  refuses?: boolean;
  endsAt?: number;
  isHolding?: boolean;
  hasDot?: boolean;
}

interface Entry {
  title: number;
  state?: number;
  tip?: number;
  opens?: Contest;
  standing(): Standing;
}

const TEXT = {
  battleLeft: 320473,
  battleLevel: 320474,
  battleClosed: 320475,
  nextBattle: 2400027,
  weekDays: 2400020,
  arenaScore: 322201,
  arenaClosed: 320487,
  twoWindows: 320413,
  oneWindow: 320416,
  progress: 320433,
  challenges: 320434,
  attempts: 320444,
  purchaseScore: 320453,
  bonus: 320463,
  noCash: 320455,
};

const figure = (caption: number, value: string | number): string => `${text(caption)}<color=#85f5ff>${value}</color>`;

export const ENTRIES: readonly Entry[] = [
  { title: 320471, state: 320472, tip: 320472, opens: 'ClanBattleView', standing: battle },
  { title: 320411, state: 320489, tip: 320412, opens: 'ClanArenaView', standing: arena },
  { title: 320421, state: 320486, tip: 320422, opens: 'AthleticsSubView', standing: athletics },
  {
    title: 320431,
    state: 320490,
    tip: 320432,
    opens: 'TeamAthleticsSubView',
    standing: () => ({
      info: figure(TEXT.attempts, `${lumo.ClanInfo.GveTimes}/${contestSetting('Gve_Attack_Times')}`),
    }),
  },
  { title: 320441, state: 320484, tip: 320442, opens: 'ClanPurchaseView', standing: purchase },
  { title: 320451, state: 320483, tip: 320452, opens: 'ClanLandmarkView', standing: landmarks },
  {
    title: 320461,
    state: 320462,
    opens: 'ClanOfficialWelfare',
    standing: () => ({ hasDot: lumo.RedPoint.isLit(lumo.RedPointType.ClanOfficialWelfare) }),
  },
  { title: 320485, standing: () => ({ closed: {} }) },
];

function battle(): Standing {
  const { ClanBattleModel: model, ClanInfo, Utils } = lumo;
  const level = model.setting('Need_Clan_Level');
  if (ClanInfo.ClanLevel < level) return { closed: { opens: text(TEXT.battleLevel, level) } };

  const now = Utils.getServerTime();
  const [start, end] = String(Config.SystemStr.Clan_Allsever_Battle_Time.Value).split('*');
  if (model.clanBattleState === ClanBattleState.Running || model.clanBattleState === ClanBattleState.Unopposed) {
    return { info: figure(TEXT.battleLeft, model.myChallengeRemainCount), endsAt: onDayOf(now, end) };
  }
  if (!model.clanBattleState) return {};
  const days = String(Config.SystemStr.Clan_Allsever_Battle_Date_For_Week.Value).split('*').map(Number);
  const day = nextBattleDay(days, new Date(now * 1000).getDay(), now >= onDayOf(now, start));
  const opens = `${text(TEXT.nextBattle)}${text(TEXT.weekDays + day)} ${start}-${end}`;
  return { closed: { prompt: text(TEXT.battleClosed), opens } };
}

function arena(): Standing {
  const [isOpen, [first, second], end] = lumo.ClanMudule.IsClanBattleOpen();
  const isHolding = Boolean(lumo.ClanInfo.ArenaOccupied);
  if (isOpen && end) {
    return {
      info: figure(TEXT.arenaScore, Math.floor(lumo.ClanArenaData.currScore)),
      endsAt: end.getTime() / 1000,
      isHolding,
    };
  }
  const opens = second ? text(TEXT.twoWindows, ...first, ...second) : text(TEXT.oneWindow, ...first);
  return { closed: { prompt: text(TEXT.arenaClosed), opens }, refuses: true, isHolding };
}

function athletics(): Standing {
  const { PassedType, PassedStage, Times } = lumo.ClanInfo;
  const total = lastMission().Type * lastMission().Mission;
  // Before his first mission the server may name none.
  const progress = Math.min(total, MISSIONS_A_TYPE * Math.max(0, PassedType - 1) + PassedStage);
  return {
    count: `${figure(TEXT.progress, `${progress}/${total}`)}\u3000`,
    info: figure(TEXT.challenges, `${Times}/${contestSetting('Pve_Challenge_Times')}`),
  };
}

function purchase(): Standing {
  const { GroupBuying, GroupBuyOccupied, GroupScore } = lumo.ClanInfo;
  // Of a single market he may have looked at; of all the clan's own news tell.
  const info = figure(TEXT.purchaseScore, lumo.Utils.toFixed(GroupScore || GroupBuying.score || 0, 1));
  return { info, isHolding: Boolean(GroupBuyOccupied) };
}

function landmarks(): Standing {
  const { CashStorage, LandMarkAdd, LandMarkOccupied } = lumo.ClanInfo;
  const info =
    CashStorage > 0
      ? figure(TEXT.bonus, `${LandMarkAdd / 10}%`)
      : `${figure(TEXT.bonus, '0%')} <color=#FE0000>(${text(TEXT.noCash)})</color>`;
  return { info, isHolding: LandMarkOccupied === 1 };
}
