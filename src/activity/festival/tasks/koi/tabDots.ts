import { lumo } from '../../../../lumo.ts';

const KEY = 'FancyCarpGiftView';
const KOI_TABS = { gifts: 0, blessings: 1, draws: 2 } as const;

/** Lights the dot of one tab of the koi event, or puts it out. */
function setTabDot(tab: number, isLit: boolean): void {
  const panel = lumo.UpManager.m_pTagTipsObj[KEY];
  if (!(panel instanceof lumo.PopTabView)) return;
  if (isLit) panel.showTagTips([tab]);
  else panel.hideTagTips(tab);
}

/** For the window that has just been opened. */
export function lightTabDots(): void {
  lumo.UpManager.showTagTips(lumo.UpManager.currentTagPanal, KEY, []);
  renewTabDots();
}

/** For one that is open, if any is. */
export function renewTabDots(): void {
  const { DoubleElevenData: koi } = lumo;
  setTabDot(KOI_TABS.draws, koi.koi_red_dot);
  setTabDot(KOI_TABS.blessings, koi.redspot());
  setTabDot(KOI_TABS.gifts, koi.gift_red());
}
