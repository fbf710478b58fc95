// Where the "Go" button of a daily task or an achievement leads.
import { lumo } from '../../lumo.ts';
import type { ViewJump } from '../operations.ts';

interface Target extends ViewJump {
  map?: string;
  command?: string;
  data?: unknown;
}

/** A table's cell; "#" leads nowhere. */
type Jump = Target | string | number;

const TO_TAKINGS = 'shopIncome';
const TEXT = { noTakings: 742251, noClan: 742252 };
const CLAN_COMMANDS = ['ClanSilverExchangeView', 'ClanPurchaseView', 'ClanLandmarkView'];
const CLAN_VIEWS = [...CLAN_COMMANDS, 'HeadUpgradeView', 'AthleticsMainView'];

const earningShops = () => Object.values(lumo.GameData.ShopList).filter(({ income }) => income > 0);

const lacksClan = ({ command = '', ui = '' }: Target): boolean =>
  (CLAN_COMMANDS.includes(command) || CLAN_VIEWS.includes(ui)) && !lumo.ClanInfo.ClanId;

/** A command leads only as far as `view` is open at the company's level. */
export function canJump(jump: Jump, view = ''): boolean {
  if (typeof jump !== 'object') return jump !== '#';
  if (jump.map === TO_TAKINGS) return earningShops().length > 0;
  if (jump.command && lumo.RoleData.CompanyLevel < lumo.ConfigFunctionLimit.GetOpenLevelByViewName(view)) return false;
  return !lacksClan(jump);
}

/** `shop` says which of the earning shops is meant: the `first`, or one that is `near`, on this map if possible. */
export function follow(jump: Jump, shop: 'first' | 'near'): void {
  if (typeof jump !== 'object') return;
  if (jump.map === TO_TAKINGS) showTakings(shop);
  else if (lacksClan(jump)) lumo.MessageTip.AddMessageError2Tag(TEXT.noClan);
  else if (!jump.map) open(jump);
}

function showTakings(which: 'first' | 'near'): void {
  const shops = earningShops();
  const shop =
    which === 'first' ? shops[0] : (shops.find(({ map_type }) => map_type === lumo.SceneData.MapType) ?? shops.at(-1));
  if (shop) lumo.Utils.jumpArea(shop.map_type, shop.y, shop.x, shop.server_id);
  else lumo.MessageTip.AddMessageError2Tag(TEXT.noTakings);
}

function open(jump: Target): void {
  if (jump.command === lumo.ChatCommand.CHAT) lumo.ChatMain.lastSendChatType = lumo.ChatServerTypeConfig.World;
  const { command, data } = jump.command ? jump : lumo.TaskData.GetTaskOperation(jump);
  if (command) lumo.ApplicationFacade.sendNotification(command, data);
}
