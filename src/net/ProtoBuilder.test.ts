import { expect, test } from 'vitest';
import { setReporter } from '../engine/report.ts';
import { stillLoader } from '../engine/resource/Loader.ts';
import { resources } from '../engine/resource/Resources.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';

test('a message schema that arrives cut is not there, and comes anew past kept copies', async () => {
  setReporter(() => {});
  const whole = 'message GReqHeart {\n  optional int32 time = 1;\n}\n';
  const text = async (_: string, anew = false): Promise<string> => (anew ? whole : whole.slice(0, -8));
  resources.addList({ groups: { proto: ['game_proto'] }, resources: { game_proto: { type: 'text', url: 'schema' } } });
  resources.useLoader({ ...stillLoader(() => ''), text });
  const prepare = async (): Promise<boolean> => (await resources.loadGroup('proto')) && ProtoBuilder.prepare();
  expect([await prepare(), await prepare()]).toEqual([false, true]);
});
