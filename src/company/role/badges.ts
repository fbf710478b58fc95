import { GameConfig } from '../../core/tables/GameConfig.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TitleRecord } from '../RoleModule.ts';

interface RoleBadge {
  picture: string;
  tapped?: () => void;
}

const MOST_BADGES = 8;
/** The cards are the items above this, by rank. */
const FIRST_CARD = 9040;
const FRIEND_TITLES = 4;
const TITLE_PICTURES: Record<number, string | undefined> = {
  1: 'FChat_Answer',
  2: 'FChat_Role_Title_',
  3: 'FChat_FootBall_Title_',
  [FRIEND_TITLES]: 'FChat_Friend_Title_',
  5: 'FChat_Constellation_Title_',
};

/** What the player wears under their name: the privilege card in force, then the titles. */
export function ownBadges(): RoleBadge[] {
  const card = lumo.RoleData.preciousCard;
  const titles = Object.values(lumo.RoleModule.titleList).filter(hasBadge).map(titleBadge);
  return (card ? [cardBadge(card), ...titles] : titles).slice(0, MOST_BADGES);
}

function cardBadge(item_id: number): RoleBadge {
  return {
    picture: `FChat_Privilege_Title_${item_id % FIRST_CARD}_png`,
    tapped: () => lumo.EffectManager.startupEffect(lumo.IEffectType.MainRolePrivilegeCard, { item_id, show: true }),
  };
}

function hasBadge({ type, canActivate }: TitleRecord): boolean {
  return type === FRIEND_TITLES ? lumo.SourceUtils.isWanBaOrWeiXin() && !canActivate : type in TITLE_PICTURES;
}

function titleBadge({ type, index }: TitleRecord): RoleBadge {
  const isListed = GameConfig.selectOne('RoleTitle', { TitleType: type, Index: index })?.IsShow;
  return {
    picture: `${TITLE_PICTURES[type]}${index}_png`,
    tapped: isListed ? () => notify(lumo.RoleCommand.RoleTitleList) : undefined,
  };
}
