/*
 * Shows the clan's district as a small slanted map with its level, size and expected income, and
 * lets the level be raised. showLevel is the hub: it runs on opening, after the income answer, on
 * refresh_ClanMainView and after an upgrade, and fetches the map only when the size has changed.
 * The map answer goes into the shared MiniMapModel before drawMap and build draw from it. upgrade
 * checks right and income before it asks the server, and growDistrict carries the new level into
 * the rest of the game.
 */
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { IMiniMapType } from '../../core/shared/mapTypes.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MinimapTexture } from '../../map/nav/MinimapTexture.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { figure } from '../economy/shown.ts';
import { MAP } from './districtMap.ts';

const TEXT = {
  size: 321410,
  needs: 321417,
  lacks: 321418,
  atTop: 321481,
  noRight: 321482,
  tooLittle: 321483,
  upgraded: 320082,
  met: 741078,
  unmet: 741079,
};
const MAP_SIDE = 370;
/** So many times as wide as its block: what has been built is seen before the land that is free. */
const HOUSE = 1.4;
const DISTRICT = AppConfig.MAP_CITY_E;
const [GREY, PURPLE, YELLOW, RED, GREEN] = [0xa7a7a7, 0xde5af2, 0xffeb40, 0xff0000, 0x77f25a];
const { None, UnBuy, Buy, Shop, Building, MyShop, MyPublic, ClanShop, ClanPublic } = IMiniMapType;
const FREE = { [None]: GREY, [UnBuy]: GREY };
/**
 * Buy, Shop and Building stand in both tables, so ownership decides their colour: a Shop cell is
 * yellow among the own cells and green among the others.
 */
const OWN_CELLS = { ...FREE, [Building]: PURPLE, [MyPublic]: PURPLE, [Buy]: YELLOW, [Shop]: YELLOW, [MyShop]: YELLOW };
const OTHER_CELLS = { ...FREE, [Building]: RED, [ClanPublic]: RED, [Buy]: GREEN, [Shop]: GREEN, [ClanShop]: GREEN };

/**
 * Undefined when the table has no such level; for levelRow(1) that means the top is reached.
 */
const levelRow = (above = 0): Row<'ClanDistrictLevel'> | undefined =>
  Config.ClanDistrictLevel[lumo.ClanInfo.MapLevel + above];

/** The clan's district from above, and its growth. */
export class ClanAreaView extends BasePanel {
  declare lblLevel: Label;
  declare lblSize: Label;
  declare lblGrowth: Label;
  declare lblIncome: Label;
  declare lblRequirement: Rich;
  declare lblVerdict: Label;
  declare mapStand: Group;
  /** What stands on the small map. */
  declare houses: Group;
  declare lblOwnBuildings: Label;
  declare lblOtherBuildings: Label;
  declare lblOwnLands: Label;
  declare lblOtherLands: Label;
  declare lblFree: Label;
  declare btnGo: ComButton;
  declare btnUpgrade: ComButton;

  /**
   * Null until the server answers, which keeps an unknown income apart from an income of 0.
   */
  private expect_income: number | null = null;
  private miniMap?: MinimapTexture;
  /** Of the district that the map shows. */
  private size = 0;

  constructor() {
    super();
    this.initApp('clanArea/ClanAreaSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnGo, enterDistrict);
    this.tap(this.btnUpgrade, this.upgrade);
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.showLevel);
    // MiniMapModel is shared and outlives the panel, so its data is cleared along with the
    // texture.
    this.atEnd(() => {
      this.miniMap?.onDestroy();
      lumo.MiniMapModel.clearData();
    });
    this.askIncome();
    this.showLevel();
  }

  private askIncome(): void {
    lumo.ClanMudule.getClanExpectIncome().for(this, {
      shows: ({ expect_income }) => {
        this.expect_income = expect_income;
        this.showLevel();
      },
    });
  }

  /**
   * The income must lie strictly above the need: 1000 takes at least 1001. An unknown income
   * counts as 0 and a missing next level as an endless need.
   */
  private get isEnough(): boolean {
    return (this.expect_income ?? 0) > (levelRow(1)?.NeedIncome ?? Infinity);
  }

  private showLevel(): void {
    const { ClanInfo, Utils } = lumo;
    const { Size: size = 0 } = levelRow() ?? {};
    // The new size is stored before the request goes out, so further refreshes do not ask for the
    // same map again. Without a level row both sizes start at 0 and nothing is fetched.
    if (size !== this.size) {
      this.size = size;
      this.fetchMap();
    }
    // Size is a side length: 10 gives an area of 100, and a next level of 12 then shows +44.
    const [area, next, income] = [size ** 2, levelRow(1), this.expect_income];
    this.lblLevel.text = text('clanArea.level', ClanInfo.MapLevel);
    this.lblSize.text = text(TEXT.size) + area;
    this.lblGrowth.text = next ? ` +${next.Size ** 2 - area}` : '';
    this.lblIncome.text = income === null ? '' : Utils.formatNumber2(income);
    this.lblVerdict.visible = Boolean(next) && income !== null;
    this.lblVerdict.text = text(this.isEnough ? TEXT.met : TEXT.unmet);
    this.lblVerdict.textColor = this.isEnough ? 0x0e9835 : 0xff1c1c;
    const lack = next && income !== null && !this.isEnough ? rich(TEXT.lacks, figure(next.NeedIncome - income)) : '';
    this.lblRequirement.text = next ? rich(TEXT.needs, figure(next.NeedIncome)) + lack : text(TEXT.atTop);
    // Only the top level disables the button. Without the right it merely turns gray, so that a
    // tap still reaches upgrade, which tells the reason.
    this.btnUpgrade.enabled = Boolean(next);
    this.btnUpgrade.gray = !next || !ClanInfo.isDirectorUp();
  }

  // ── The small map ──────────────────────────────────────────────────────────────────────────────────────────────

  /** Always the own clan's, also during a visit to another's district. One window holds all of it. */
  private fetchMap(): void {
    const { MiniMapModel } = lumo;
    const side = Math.min(this.size, Number(Config.System.Small_Map_Max_Block.Value));
    const window = {
      map_type: DISTRICT,
      server_id: 0,
      x: 0,
      y: 0,
      width: side,
      height: side,
      clan_id: 0,
      other_rid: 0,
    };
    request(ConfigProto.PRO_REQ_MINIMAP, window, () => {}).for(this, {
      shows: (answer) => {
        MiniMapModel.MiniMapRes(answer);
        MiniMapModel.MiniBlockList();
        this.drawMap(side);
      },
    });
  }

  private drawMap(side: number): void {
    this.miniMap?.onDestroy();
    const map = (this.miniMap = this.mapStand.addChild(new lumo.MinimapTexture(MAP_SIDE, MAP_SIDE, false)));
    // A cell leaves its gap on two sides only: the middle of what is drawn lies half a gap off.
    map.anchorX = map.anchorY = MAP_SIDE / 2 - MAP_SIDE / side / 6;
    // Turned by 45 degrees, the square is 370 × √2, about 523, wide and high. The scale sits on
    // the parent, where it works after the turn: about 1.22 across and 0.70 down make a diamond of
    // 640 by 368.
    map.rotation = 45;
    this.mapStand.scaleX = MAP.width / (MAP_SIDE * Math.SQRT2);
    this.mapStand.scaleY = MAP.height / (MAP_SIDE * Math.SQRT2);
    map.isVivid = true;
    map.setSelfColorConfig(OWN_CELLS);
    map.setOtherColorConfig(OTHER_CELLS);
    map.create(0, DISTRICT, side, side);
    this.build(side);
    this.lblOwnBuildings.text = map.getBuildingNum(true);
    this.lblOtherBuildings.text = map.getBuildingNum(false);
    this.lblOwnLands.text = map.getLandNum(true);
    this.lblOtherLands.text = map.getLandNum(false);
    this.lblFree.text = map.getBuyNum();
  }

  /** From the back to the front, so that each house stands before those behind it. */
  private build(side: number): void {
    this.houses.removeChildren();
    // Places count from the middle of the district, and x and y below hold twice the offset. For a
    // side of 20 a block is 32 by 18.4; row 0, column 19 gives x 0 and y 368, so its front corner
    // lies 184 below the middle, at the tip of the diamond.
    const [width, height] = [MAP.width / side, MAP.height / side];
    for (let row = side - 1; row >= 0; row--) {
      for (let col = 0; col < side; col++) {
        const picture = houseAt(row, col, side);
        if (!picture) continue;
        const house = this.houses.addChild(new Image(`FClanEconomy_${picture}_png`));
        // The pictures are as high as they are wide, and end at the front corner of their block.
        const [x, y] = [(col + row + 1 - side) * width, (col - row + 1) * height];
        const size = /House|Tower/.test(picture) ? width * HOUSE : width;
        Object.assign(house, { x: (x - size) / 2, y: y / 2 - size, width: size, height: size });
      }
    }
  }

  private upgrade(): void {
    const { ClanInfo, MessageTip } = lumo;
    if (!ClanInfo.isDirectorUp()) return MessageTip.AddMessageError2Tag(TEXT.noRight);
    // An unknown income is asked for again rather than refused; the upgrade itself then needs
    // another tap.
    if (this.expect_income === null) return this.askIncome();
    if (!this.isEnough) return MessageTip.AddMessageError2Tag(TEXT.tooLittle);
    const reads = () => lumo.ClanMudule.SendClanInfo();
    request(ConfigProto.GReqClanDistrictUp, {}, { answered: growDistrict, reads }).for(this, () => this.showLevel());
  }
}

/**
 * Free land is lawn, with trees along the shore. Bought land that nobody has built on shows its owner's colour alone.
 */
function houseAt(row: number, col: number, side: number): string {
  const { MiniMapModel } = lumo;
  const kind = MiniMapModel.getMiniData(0, DISTRICT, row, col);
  // Depends on the place alone, so a redraw shows the same houses. Row 3, column 2 gives 3 + 4 + 1
  // = 8, remainder 2, hence '3'. Neighbours in a row or column never share a variant.
  const variant = ['', '2', '3'][(row + 2 * col + (row >> 1)) % 3];
  if (kind === None || kind === UnBuy) {
    // With a side of 20, row 0, column 1 becomes Park3, row 0, column 0 Lawn2 and row 1, column 2
    // Lawn.
    const isAtShore = [row, col].some((place) => place === 0 || place === side - 1);
    if (isAtShore && (row + col) % 2) return `Park${variant}`;
    return (row + col) % 2 ? 'Lawn' : 'Lawn2';
  }
  if (kind === Buy) return '';
  const owner = MiniMapModel.getBlockType(0, DISTRICT, row, col) > 0 ? 'Own' : 'Other';
  return owner + ([Building, MyPublic, ClanPublic].includes(kind) ? 'Tower' : `House${variant}`);
}

function growDistrict(): void {
  const { ClanInfo } = lumo;
  // The level goes up first, as the steps below count on it: from 3 to 4 the effect gets 3, the
  // level left behind, and the map the Size of 4. That table row exists, since upgrade sends
  // nothing without a next level.
  ClanInfo.MapLevel++;
  lumo.MessageTip.AddMessageInfo2Tag(TEXT.upgraded);
  lumo.EffectManager.startupEffect(lumo.IEffectType.ClanZoneUpgrade, { level: ClanInfo.MapLevel - 1 });
  const { Size } = Config.ClanDistrictLevel[ClanInfo.MapLevel];
  lumo.MapModel.setMapSize(`${ClanInfo.ClanId}_${DISTRICT}`, Size, Size);
  lumo.Utils.refreshMap();
}

function enterDistrict(): void {
  lumo.UpManager.close();
  lumo.MapModel.jumpArea(DISTRICT, 0);
}
