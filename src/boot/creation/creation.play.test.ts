import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';

test('nobody speaks or is chosen before he is seen, and by then his town is on its way', async () => {
  // Another test may have met them.
  resources.destroy('PlayerHalf_Secretary');
  let arrive = (): void => {};
  const line = new Promise<void>((done) => (arrive = done));
  const read = resources['read'].bind(resources);
  vi.spyOn(resources as never as { read: typeof read }, 'read').mockImplementation(async (item) => {
    if (item.key.startsWith('PlayerHalf_Secretary')) await line;
    return read(item);
  });
  const loadSound = vi.spyOn(lumo.Sound, 'loadSound');
  const spoken = (): string[] => loadSound.mock.calls.flatMap(([name, now]) => (now && /Secr/.test(name) ? name : []));
  const loadItem = vi.spyOn(resources, 'loadItem');
  const game = await play({ like: 'new' });
  await game.tap(game.view(lumo.RoleCreate).Btn_Sure);
  await game.until(() => lumo.UpManager.CurrentPanel instanceof lumo.SecretaryCreateView);
  const view = lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.SecretaryCreateView>;
  await game.wait(2000);
  expect([view.veiled, spoken()]).toEqual([true, []]);
  // By now the player would rather see the room alone.
  await game.wait(4000);
  await game.tap(view.btn_Sure);
  expect([view.veiled, view.hasEnterCreate]).toEqual([false, false]);

  arrive();
  await game.wait(1000);
  const fetched = loadItem.mock.calls.map(([key]) => key);
  await game.tap(view.btn_Sure);
  await game.until(() => !lumo.LoadControl.IS_LOADING && lumo.Utils.getMapObject());
  const town = lumo.Utils.getMapObject() as unknown as InstanceType<typeof lumo.TownMap>;
  const seen = town.groundInView;
  expect(seen.filter((picture) => !fetched.includes(picture))).toEqual([]);
  expect(seen.length).toBeGreaterThan(4);
});
