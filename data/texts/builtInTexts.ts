import { type Entry, readTexts } from '../../content/build.ts';

/** What players read before a platform server has sent its texts: login, agreement, loading and errors on the way. */
const KEYS = new Set(
  [
    '101 102 103 104 113 114 loginBtn switchBtn qqLoginBtn wxLoginBtn touristLoginBtn clickChooseSer sureBtn haveRole serverRole listEmpty',
    'serverRange serverRangeN server server.new server.hot server.full list fullServer yes no tip 720153 720251 720252 netTip newTip',
    'contactQQ contactQQPelago contactQQubx contactQQZennor trust health1 health2 audit auditNew copyright publishing',
    'investorServerTip company ShareText PortraitTipText',
    'agreeTip userTips readTip protoTitle privacyTitle userProto userPrivacy',
    'load_theme load_resource load_config load_language connectServer reqServer',
    'versionUpdateText versionUpdateBtn versionUpdateTitle ageTipsTitle ageTips',
    'shell.loading shell.restartByHand shell.restart shell.reopen shell.newApp shell.update',
    'retryBtn loginFail listFail switchNew switchBack loginStalled loginRefused',
    'load_first load_state configFail platformFault maintenance versionNumber',
  ].flatMap((line) => line.split(' ')),
);

/** A text table that ships with the client, as "LanguageCn_txt"; the loading tips of all first requests belong to it. */
export const builtInTexts = (language: 'Cn' | 'En' = 'Cn'): Entry => textsOf(language, isBuiltIn);

/**
 * All others with a name instead of a number, as "WordsCn_txt": they are the client's own, and no platform need know
 * them. What the practice server says, it says itself.
 */
export const ownWords = (language: 'Cn' | 'En'): Entry =>
  textsOf(language, (key) => !isBuiltIn(key) && !/^(\d+$|(practice|desk|cashier)\.)/.test(key));

const isBuiltIn = (key: string): boolean => KEYS.has(key) || key.startsWith('proto_');

function textsOf(language: 'Cn' | 'En', isWanted: (key: string) => boolean): Entry {
  const [{ name, data }] = readTexts(undefined, language).entries;
  return { name, data: data.filter(([key]) => isWanted(String(key))) };
}
