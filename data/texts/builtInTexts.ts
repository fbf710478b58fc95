import { type Entry, readTexts } from '../../content/build.ts';

/** What players read before a platform server has sent its texts: login, agreement, loading and errors on the way. */
const KEYS = new Set(
  [
    '101 102 103 104 113 114 loginBtn switchBtn qqLoginBtn wxLoginBtn touristLoginBtn clickChooseSer sureBtn haveRole serverRole listEmpty',
    'serverRange serverRangeN server list fullServer yes no tip 720153 720251 720252 netTip newTip',
    'contactQQ contactQQPelago contactQQubx contactQQZennor trust health1 health2 audit auditNew copyright publishing',
    'investorServerTip company ShareText PortraitTipText',
    'agreeTip userTips readTip protoTitle privacyTitle userProto userPrivacy',
    'load_theme load_resource load_config load_language connectServer reqServer',
    'versionUpdateText versionUpdateBtn versionUpdateTitle ageTipsTitle ageTips',
    'shell.loading shell.restartByHand shell.restart shell.newApp shell.update',
    'retryBtn loginFail listFail switchNew switchBack loginStalled loginRefused',
    'load_first load_state configFail platformFault maintenance versionNumber',
  ].flatMap((line) => line.split(' ')),
);

/** A text table that ships with the client, as "LanguageCn_txt"; the loading tips of all first requests belong to it. */
export function builtInTexts(language: 'Cn' | 'En' = 'Cn'): Entry {
  const [{ name, data }] = readTexts(undefined, language).entries;
  return { name, data: data.filter(([key]) => KEYS.has(String(key)) || String(key).startsWith('proto_')) };
}
