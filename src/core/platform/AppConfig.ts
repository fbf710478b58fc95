import { city, cityDecorations, island, islandPlots, town, townDecorations } from './mapLayout.ts';
import { shell } from './shell.ts';

interface GameServer {
  /** 0 while no server is chosen. */
  id: number;
  name: string;
  area_name?: string;
  host: string;
  port: number;
  http_port: number;
  role: boolean;
  /** 1 new, 2 hot, 4 full. */
  status?: number;
  /** End of maintenance, in server seconds. */
  is_update: number | boolean;
  login_status: boolean;
  msg: string;
}

/** A server as the platform lists it. */
export type ListedServer = Partial<GameServer> & { is_update_msg?: string };

/** The order that the platform server answered, completed before it goes to the shell or the page. */
export type PayOrder = Record<string, unknown>;

/** The platform server stands beside the page unless the host page names another. */
const BESIDE_THE_PAGE = globalThis.location ? new URL('./', globalThis.location.href).href : '';

/**
 * The settings of this run. The build gives defaults; the app shell, the hosting page, the platform
 * login and a few game steps fill in the rest. A game reload keeps them all.
 */
export class AppConfig {
  // Build and content
  static readonly ST_GENERAL = 1;
  static readonly ST_SUPER = 2;
  static SOURCE_TYPE: number = AppConfig.ST_GENERAL;
  static SERVER_CONFIG = BESIDE_THE_PAGE;
  static COMPOSE_SERVER_CONFIG = BESIDE_THE_PAGE;
  /** Address of the platform server for iOS packages; empty when there is none of its own. */
  static IOS_SERVER_CONFIG = '';
  /** Address of the platform server for the app-store packages; empty when there is none of its own. */
  static YYB_SERVER_CONFIG = '';
  /** Where the guide's steps and activity visits are reported; empty reports nothing. */
  static BEACON_SERVER = '';
  /** Parts of platform-server addresses, in lower case, with the name that reports give the channel; the first counts. */
  static CHANNEL_SIGNS: [fragment: string, sign: string][] = [];
  static Advertising_Report_Url = '';
  static RES_SERVER_CNF = 'resource/';
  static GAME_HELP_CONFIG = '';
  /** Where the customer service's page lies, without a path. */
  static CUSTOMER_SERVICE_SITE = '';
  /** Where the publisher sells gold outside the game, without a path. */
  static RECHARGE_SITE = '';
  static VERSION = '201701130355';
  static Packaged_Version = '1.1.6.1958';
  static Apk_Version = '';
  static Back_Version = '';
  /** Message bodies as Protocol Buffers, or as JSON. */
  static IsProto = true;
  static CONTENT_WIDTH = 750;
  static CONTENT_HEIGHT = 1334;
  static BangHeight = 88;
  /** An expiry time that never comes. */
  static TIME_FOREVER = 2147483647;
  static CONFIRM_CHARGE = false;
  static IS_TEST = '0';
  static IsChecking = false;
  /** 0 hides every way to pay. */
  static IsShowPay = 1;
  /** For a player who has not chosen yet: 1 Chinese, 3 English. */
  static DefaultLanguage = 1;
  static IS_BROWSER = !shell();
  static LOG_DEBUG = false;

  // Maps
  static readonly MAP_TOWN = 1;
  static readonly MAP_CITY_A = 2;
  static readonly MAP_CITY_B = 3;
  static readonly MAP_CITY_C = 4;
  static readonly MAP_CITY_D = 5;
  static readonly MAP_CITY_E = 50;
  static readonly MAP_ISLAND = 11;
  static readonly MAP_SCALE_ISLAND = 110;
  static readonly MAP_BC = 81;

  /** A land block is a diamond of this size, with a grid of 12 × 12 cells to build on. */
  static readonly MAP_BLOCK_WIDTH = 348;
  static readonly MAP_BLOCK_HEIGHT = 200;
  static readonly MAP_BLOCK_SIZE = 12;
  static readonly MAP_BLOCK_SIZE_WIDTH = AppConfig.MAP_BLOCK_WIDTH / AppConfig.MAP_BLOCK_SIZE;
  static readonly MAP_BLOCK_SIZE_HEIGHT = AppConfig.MAP_BLOCK_HEIGHT / AppConfig.MAP_BLOCK_SIZE;

  /** Ground pictures: size, rows and columns of the whole map, and how many are kept around the centre. */
  static readonly TOWN_MAP_WIDTH = 355;
  static readonly TOWN_MAP_HEIGHT = 711;
  static readonly MAP_TOWN_SIZE_ROW = 6;
  static readonly MAP_TOWN_SIZE_COL = 16;
  static readonly MAP_TOWN_BLOCK_SIZE = 2;
  static readonly CITY_MAP_WIDTH = 409;
  static readonly CITY_MAP_HEIGHT = 818;
  static readonly MAP_CITY_SIZE_ROW = 4;
  static readonly MAP_CITY_SIZE_COL = 12;
  static readonly MAP_CITY_BLOCK_SIZE = 2;
  static readonly ISLAND_MAP_WIDTH = 562;
  static readonly ISLAND_MAP_HEIGHT = 687;
  static readonly MAP_ISLAND_SIZE_ROW = 5;
  static readonly MAP_ISLAND_SIZE_COL = 10;
  static readonly MAP_ISLAND_BLOCK_SIZE = 2;

  /** How far the block grid moves from one repeat of the city's ground to the next. */
  static readonly MAP_CITY_ROW_NUM = 7;
  static readonly MAP_CITY_COL_NUM = 9;

  /** Row i of both tables of a map describes the same block. */
  static readonly TOWN_TILECOORDINATE = town.points;
  static readonly TOWN_VERTICES = town.vertices;
  static readonly CITY_TILECOORDINATE = city.points;
  static readonly CITY_VERTICES = city.vertices;
  static readonly ISLAND_TILECOORDINATE = island.points;
  static readonly ISLAND_VERTICES = island.vertices;
  static readonly DreamIsland_Decoration = townDecorations;
  static readonly City_Decoration = cityDecorations;
  static readonly IslandMapObj = islandPlots;

  // Host flags
  static IsWxGame = false;
  static IS_WX_CALL?: number;
  static isPHX = false;
  static IS_OFFICIALLOGIN = false;
  static IS_PRAMM = false;
  static IS_Kefu = false;
  static IS_WxQQ = false;
  static IS_SWITCH: number | boolean = 1;
  static isCompose = false;
  static NO_ComposePlatform = false;
  static isHttps = false;
  static hideCopyrightInfo = false;
  static isWXAppInstalled?: boolean;
  static os?: string;
  static channel?: string | number;
  static System = '';
  static CLIENT_TYPE = '';
  static ts_set?: unknown;
  static OPEN_DATA?: { openid: string; openkey: string; qua: { app: string } };
  static QQ_BROWSER_DATA?: object;
  static GIFT: string | null = null;

  // Account and login
  static PLATFORM = 'temp';
  static OPEN_ID = '';
  static TOKEN = '';
  /** Further parameters of the platform login, ready to append: each begins with "&". */
  static HTTP_QUERY = '';
  static HTTP_PAYRESULT = '';
  static login_type = 0;
  static account_type = 0;
  static PUSH_ID = '0';
  static APP_NAME = '';
  static sign?: string;
  static time?: number;
  static Reviewing = 0;
  static InWhite = false;
  static Head_img = '';
  static is_focus = 0;
  static is_follow = 0;
  static CompanyCreateTime = 0;
  static wechat_account?: { switch: number | boolean; gzh: string };
  static qqgroup?: { switch: number | boolean; qqgroup: string };
  static FUID?: string;
  static _point_id?: string | number;
  static shareType: string | null = null;
  static condition?: number;

  static Server: GameServer = {
    id: 0,
    name: '',
    host: '',
    port: 80,
    http_port: 80,
    role: false,
    is_update: false,
    login_status: false,
    msg: '',
  };

  /** Chooses a server from the platform's list. */
  static set CurServer(server: ListedServer) {
    const { name, area_name, host, port, http_port, role, id, status, is_update, login_status } = server;
    const chosen = { name, area_name, host, port, http_port, role, id, status, is_update, login_status };
    Object.assign(AppConfig.Server, chosen, { msg: server.is_update_msg || server.msg });
  }

  // Hooks of the app shell or the hosting page; each may be missing
  static Pay?: (order: PayOrder) => void;
  /** Ends the account's session; a text is an address that the top window goes to. */
  static logout?: (() => void) | string;
  static reportLogin?: (serverId?: number, nick?: string, companyLevel?: number) => void;
  static reportRegister?: () => void;
  static showShareMenu?: () => void;
  static writeMood?: () => void;
  static Focus?: () => void;
  static binding?: () => void;
  static gotoTribal?: () => void;
  static addShortcut?: () => void;
  static qqBrowserSendToDesktop?: () => void;
  static ShareSuccess?: (callback: () => void) => void;

  /** What a notch takes of the screen at the top. */
  static get notch(): number {
    return this.isPHX ? this.BangHeight : 0;
  }

  /** What screens with a notch keep free for gestures at the bottom. */
  static get gestureBar(): number {
    return this.isPHX ? 40 : 0;
  }
}
