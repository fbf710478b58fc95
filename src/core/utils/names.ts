import { lumo } from '../../lumo.ts';

const ENGLISH = 3;

/** Names are made of ideographs, letters and digits; English ones may hold a full stop. */
export function hasNameEnable(name: string): boolean {
  const allowed =
    lumo.SourceUtils.defaultLanguageType() === ENGLISH ? /^[\u4e00-\u9fa5A-Za-z0-9.]+$/ : /^[\u4e00-\u9fa5A-Za-z0-9]+$/;
  return allowed.test(name);
}
