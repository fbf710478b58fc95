import { atLogout } from '../../core/atLogout.ts';

/** The members who hold an office, and the welfare that the clan draws for them. */
export class ClanOfficialData {
  static ClanOfficialList: unknown[] = [];
  static canGetAward = 0;
  static WelfareCd = 0;

  static {
    atLogout(() => {
      this.ClanOfficialList = [];
      this.canGetAward = this.WelfareCd = 0;
    });
  }
}
