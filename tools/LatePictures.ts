import { existsSync, readdirSync } from 'node:fs';
import type { Art } from '../art/build.ts';
import { type Coming, joinLists } from '../art/coming.ts';
import { Store } from '../art/Store.ts';
import type { LateFiles } from '../practice/LateFiles.ts';
import type { ResourceList } from '../src/engine/resource/format.ts';
import { LIST, type Resources, telling, withTexts } from './build.ts';
import { Painters } from './Painters.ts';

/** What the login screen shows, and what the game takes without asking whether it is there: what takes longest first. */
export const FIRST = [
  ...['GroundFromAfar', 'LoginScreen', 'Sound', 'lanuch', 'FMainUI', 'MapBoards', 'FCommon', 'MinimapColor'],
  ...['EffectPictures', 'Map_chunk'],
];

/** What a new player sees after it, in this order, up to his first shop. */
export const NEXT = [
  ...['StartScreens', 'FRoleCreate', 'PlayerHalf_Role', 'FSecretaryCreate', 'PlayerHalf_Secretary', 'TownGround'],
  ...['FMap', 'FRoleHead', 'ChapterAnimation', 'FUpgradeCard', 'Eff_Icon', 'FTaskArrow', 'Npc_3050', 'FNpc'],
  ...['Gray_PlayerHalf_Secretary', 'Gray_PlayerHalf', 'PlayerHalf_Npc', 'FTaskMain', 'FRocketYardHorizon'],
  ...['FRocketYardCrown', 'FStaff', 'FStaffHouse', 'FLunchGardenHorizon', 'FLunchGardenCrown', 'FGreen', 'FHead'],
  ...['FHost', 'FStaffPack', 'StaffHalf', 'FStaffTrain', 'FStaffEffect', 'FNight', 'FBadgeEffect', 'FTaskEffect'],
  ...['FSiteHorizon', 'FSiteCrown', 'FLand', 'ShopIcons', 'FSceneOper', 'Shop_1001_1', 'FShop'],
];

/** Has the pictures drawn, and knows which are there. */
export class LatePictures implements LateFiles {
  /** What the resource list says of each group by now. */
  private readonly lists = new Map<string, ResourceList>();
  private readonly files = new Map<string, string>();
  private readonly missing = new Set<string>();
  /** By the names in the list, and by the addresses that are asked for without it. */
  private readonly groups = new Map<string, string>();
  private onFirst = (): void => {};
  private readonly painters = new Painters({
    first: [...FIRST, ...begun(), ...NEXT],
    isFrugal: true,
    onBegin: (coming) => this.expect(coming),
    onDrawn: (group, art) => this.hang(group, art),
  });

  private expect(coming: Record<string, Coming>): void {
    for (const [group, { list, addresses }] of Object.entries(coming)) {
      this.lists.set(group, list);
      this.missing.add(group);
      for (const name of [...Object.keys(list.resources), ...addresses]) this.groups.set(name, group);
    }
  }

  private hang(group: string, { list, files, problems }: Art): void {
    this.lists.set(group, list);
    for (const [address, file] of files) this.files.set(address, file);
    this.missing.delete(group);
    for (const problem of problems) console.error(`art: ${problem}`);
    if (!FIRST.some((one) => this.missing.has(one))) this.onFirst();
  }

  /** Comes with what is needed at once. */
  async open(): Promise<Resources> {
    const isThere = new Promise<undefined>((done) => (this.onFirst = () => done(undefined)));
    const trouble = await telling(
      () => 'Drawing the first pictures…',
      () => Promise.race([isThere, this.painters.finished]),
    );
    if (trouble) {
      console.error(trouble);
      process.exit(1);
    }
    const list = joinLists([...this.lists.values()]);
    return withTexts({ ...list, later: `${LIST}?want=` }, new Map(this.files));
  }

  /** While somebody plays. */
  goOnBehind(): void {
    this.painters.stepBack();
    void this.painters.finished.then((trouble) => console.error(trouble ?? 'All pictures are drawn.'));
  }

  close(): void {
    this.painters.stop();
  }

  listOf(names: string[]): ResourceList {
    const wanted = new Set(names.flatMap((name) => this.groups.get(name) ?? []));
    // The first is wanted most.
    for (const group of [...wanted].reverse()) this.painters.hurry(group);
    const { groups, resources } = joinLists([...wanted].map((group) => this.lists.get(group)!));
    const whole = joinLists([...this.lists.values()]);
    return { groups: Object.fromEntries(Object.keys(groups).map((load) => [load, whole.groups[load]])), resources };
  }

  find(address: string): string | null | undefined {
    const group = this.groups.get(address);
    const file = this.files.get(address);
    if (file || !this.missing.size || (group && !this.missing.has(group))) return file;
    if (group) this.painters.hurry(group);
    // A page that was opened before this start knows where pictures lie that are only being found again.
    return group || /^(sheet|picture)\//.test(address) ? null : undefined;
  }
}

/** The groups that an earlier start has drawn, at least as they were then. */
function begun(): string[] {
  const { folder } = Store.shared();
  const names = existsSync(folder) ? readdirSync(folder) : [];
  return names.flatMap((name) => /^(.+)-from-\w+$/.exec(name)?.[1] ?? []);
}
