import { buildClient } from '../../tools/build.ts';

/** All journeys of one run play the same client, also when its sources change meanwhile. */
export default async function buildOnce(): Promise<void> {
  process.env.LUMO_CLIENT ??= await buildClient('test');
}
