import type { Award } from '../../anim/widgets/EffAwardIcon.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

export enum CompanyUpgradeAwardType {
  CUAT_LAND = 1,
  CUAT_STAFF_NUM,
  CUAT_DEPARTMENTLEVEL,
}

const { CUAT_LAND, CUAT_STAFF_NUM, CUAT_DEPARTMENTLEVEL } = CompanyUpgradeAwardType;
const TEXT = { nowOpen: 415000, titles: 415000, gain: 415005, buildings: 500000 };
/** Kinds of rows in the table of open levels. */
const [BUILDING, BUTTON] = [1, 2];

/** What the company has gained by reaching a level: new shops, which may be many, come last. */
export const awardsOf = (level: number): Award[] => [...openedAt(level), ...grownAt(level), ...shopsAt(level)];

/** The kinds of shops that can be built from this level on. */
function shopsAt(level: number): Award[] {
  const { ConfigBuildingSize, IconHelper } = lumo;
  return Object.keys(Config.BuildingShop)
    .filter((type) => ConfigBuildingSize.GetConfigByShopId(Number(type))[0]?.NeedCompanyLevel === level)
    .map((type) => ({
      title_name: text(TEXT.buildings + Number(type)),
      icon_img_name: IconHelper.getBuildingIcon(type),
      add_value_str: text(TEXT.nowOpen),
    }));
}

/** A function is announced where the table marks its building and then its button, and nothing else. */
function openedAt(level: number): Award[] {
  const marked = Object.values(Config.FunctionLimit).filter(
    ({ CompanyLevel, CompanyFeedback }) => Number(CompanyLevel) === level && Number(CompanyFeedback) === 1,
  );
  const [building, button] = marked;
  if (marked.length !== 2 || Number(building.Type) !== BUILDING || Number(button.Type) !== BUTTON) return [];
  return [
    {
      title_name: text(TEXT.buildings + Number(building.FuncName)),
      // As large as the others, though the main screen shows it small.
      icon_img_name: `FMainUI_${button.FuncName}_png`,
      icon_size: 144,
      add_value_str: text(TEXT.nowOpen),
    },
  ];
}

function grownAt(level: number): Award[] {
  return [CUAT_LAND, CUAT_STAFF_NUM, CUAT_DEPARTMENTLEVEL].flatMap((kind: number) => {
    // The table is asked what the level after the one named gives.
    const [before, now] = [level - 2, level - 1].map((from) => lumo.ConfigCompanyLevel.GetAwardNum(from, kind));
    if (now <= before) return [];
    return {
      title_name: text(TEXT.titles + kind),
      icon_img_name: `FCompanyEffect_UpgradeAward${kind}_png`,
      add_value_str: text(TEXT.gain, now - before),
    };
  });
}
