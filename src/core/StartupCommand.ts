import { MacroCommand, SimpleCommand } from '../engine/notify.ts';
import { classByName } from '../lumo.ts';
import { debug } from './debug.ts';

/** Every feature's command, in the order in which they are registered. */
const COMMANDS = [
  'MapCommand',
  'PublicCommand',
  'GameCommand',
  'MenuCommand',
  'ToolBarCommand',
  'SettingCommand',
  'RoleCommand',
  'StaffCommand',
  'SecretaryCommand',
  'CompanyCommand',
  'DepartmentCommand',
  'SceneOperCommand',
  'BuildingCommand',
  'ShopCommand',
  'BagCommand',
  'RankCommand',
  'BankCommand',
  'MallCommand',
  'PayCommand',
  'DevelopmentCommand',
  'ClanCommand',
  'AuctionCommand',
  'SSecretaryCommand',
  'TradeCommand',
  'StockCommand',
  'ConsortiumCommand',
  'FinanceCenterCommand',
  'SquareCommand',
  'SocialFriendsCommand',
  'CharityCommand',
  'PurchaseCommand',
  'TradeCenterCommand',
  'SocialInvestCommand',
  'OnlineMessageCommand',
  'CarCommand',
  'ChatCommand',
  'OfficialCommand',
  'TaskCommand',
  'RobbedCommand',
  'HeadhuntingCenterCommand',
  'MainTaskCommand',
  'ActivityCommand',
  'CrossWarCommand',
  'ActivityBcCommand',
  'BlackMarketCommand',
  'KnowCommand',
  'GVECommand',
  'PCWCommand',
  'BourseCommand',
  'IslandsCommand',
  'FamousBanquetCommand',
];

/** A feature's command: it registers itself for every notification of its feature. */
interface FeatureCommand {
  register(): void;
}

/** Registers the commands of all features, for as long as the page lives. */
export class ControllerPrepCommand extends SimpleCommand {
  override execute(): void {
    for (const name of COMMANDS) {
      const Command = classByName(name) as (new () => FeatureCommand) | undefined;
      if (Command) new Command().register();
      else debug(`${name} is not built yet`);
    }
  }
}

export class ModelPrepCommand extends SimpleCommand {}

export class ViewPrepCommand extends SimpleCommand {}

/** Runs once, at the first start of the game. */
export class StartupCommand extends MacroCommand {
  constructor() {
    super();
    this.addSubCommand(ControllerPrepCommand);
    this.addSubCommand(ModelPrepCommand);
    this.addSubCommand(ViewPrepCommand);
  }
}
