import type { LoggedRole, RoleStatus } from '../core/utils/host.ts';
import { notify } from '../core/words.ts';
import { early } from '../lumo.ts';

type LogRole = (...role: LoggedRole) => void;

/** What a hosting page may add; each is called only where it is there. */
interface PageHooks {
  logCreateRole_Dovrel?: LogRole;
  logEnterGame_Dovrel?: LogRole;
  logRoleUpLevel_Dovrel?: LogRole;
  reportRoleStatus?: (status: RoleStatus) => void;
  /** Its mere presence asks for reports that the platform server has signed. */
  getSDKInfo?: unknown;
  /** Takes the place of loading the game anew, after a lost connection or when code is missing. */
  relogin?: () => void;
  /** Starts the page's own real-name check; the answer comes through `setIsVerify`. */
  qil_verify?: () => void;
}

interface Shared extends PageHooks {
  /** Whether the player's real name is confirmed; the page says true or 1. */
  isVerify: boolean | number;
  setIsVerify(isVerify: boolean | number): void;
}

const page = globalThis as { H5SDKConfig?: Partial<Shared> };

/** The object that the client shares with the hosting page. What the page has put there already stays. */
export const H5SDKConfig: Shared = Object.assign((page.H5SDKConfig ??= {}), {
  isVerify: page.H5SDKConfig.isVerify ?? false,
  setIsVerify(isVerify: boolean | number): void {
    H5SDKConfig.isVerify = isVerify;
    // The page may know it before the player has logged in.
    const says = early.ActivityCommand;
    if (says) notify(says.CertificationOfGiftPanel_RefreshVerify);
  },
});
