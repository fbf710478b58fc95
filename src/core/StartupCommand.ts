import { MacroCommand, SimpleCommand } from '../engine/notify.ts';
import { classByName } from '../lumo.ts';
import type { FeatureCommand } from './FeatureCommand.ts';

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

/** Registers the commands of all features, for as long as the page lives. */
export class ControllerPrepCommand extends SimpleCommand {
  override execute(): void {
    for (const name of COMMANDS) new (classByName(name) as new () => FeatureCommand)().register();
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
