import type { Received } from '../messages.ts';

/** By protocol id: what a message that nobody waits for does. */
export type PushHandlers = { readonly [I in keyof Received]?: (message: Received[I]) => void };

/** Accepted without effect. */
export function ignore(): void {}
