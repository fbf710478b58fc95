import type { PayOrder } from './platform/AppConfig.ts';

/** What a hosting environment may offer in its global `platform`; whoever calls tests first. */
interface HostPlatform {
  login?(...args: unknown[]): unknown;
  pay?(order: PayOrder): void;
  upLevel?(...role: unknown[]): void;
  role_info_call?(...role: unknown[]): void;
  checkAppletMsg?(text: string, receiver: unknown, next: (...args: unknown[]) => void): void;
  signLog?(roleId: number, nick: string, createTime: number): void;
}

/** Stands in where the environment offers nothing. */
export class DebugPlatform implements HostPlatform {}

const fallback = new DebugPlatform();

/** Looked up at each call: an environment may install its own late. */
export function hostPlatform(): HostPlatform {
  return (globalThis as { platform?: HostPlatform }).platform ?? fallback;
}
