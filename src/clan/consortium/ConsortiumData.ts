import { freshAtLogout } from '../../core/atLogout.ts';
import { ConsortiumVerify } from './terms.ts';

/** The player's own consortium, as the rest of the game reads it. */
export class ConsortiumData {
  /** 0 without one. */
  static ConsortiumId = 0;
  /** The president's; so are the nick and the head. */
  static ConsortiumRid = 0;
  static ConsortiumName: string | null = null;
  static ConsortiumNick: string | null = '';
  static ConsortiumLevel = 0;
  /** Silver, whatever the name says. */
  static ConsortiumGoldStorage = 0;
  static MemberCount = 0;
  static ConsortiumVerifyType: number = ConsortiumVerify.Ask;
  static Head: number | null = null;
  static head_url: number | null = null;
  static hanger_id = 0;

  static readonly clear = freshAtLogout(this);

  static IsElder(rid: number | string | null): boolean {
    return Number(rid) === this.ConsortiumRid;
  }
}
