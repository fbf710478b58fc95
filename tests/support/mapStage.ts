import { joinSchema } from '../../data/schema/join.ts';
import { resources } from '../../src/engine/resource/Resources.ts';
import type { ResourceList } from '../../src/engine/resource/format.ts';
import { lumo } from '../../src/lumo.ts';
import { abandonRequests, answerRequest } from '../../src/net/endings.ts';
import { readTables } from '../../content/build.ts';
import '../../src/register.ts';
import { UiStage } from './uiStage.ts';

const modules = import.meta.glob(['../../src/{map,land,company,secretary}/**/*.{ts,tsx}', '!**/*.test.*'], {
  eager: true,
});
for (const [name, value] of Object.values(modules).flatMap((module) => Object.entries(module as object))) {
  if (/^[A-Z]/.test(name)) (lumo as unknown as Record<string, unknown>)[name] = value;
}

/** The ground's pictures come when the test lets them. */
const ground: ResourceList = { groups: {}, resources: {} };
for (let row = 0; row < 6; row++) {
  for (let col = 0; col < 16; col++) {
    for (const map of ['City', 'Town']) {
      ground.resources[`${map}_${row}_${col}_png`] = { type: 'image', url: `/${map}_${row}_${col}.png` };
    }
  }
}

const { City_Decoration, DreamIsland_Decoration } = lumo.AppConfig;
const signs = ['mapBlock', 'mapFence', 'mapFence_Other', 'mapUnOpen', 'mapSuspend', 'mapSuspend_Bottom'];
for (const key of [...City_Decoration, ...DreamIsland_Decoration].map((row) => `Chunk_${row.at(-1)}`).concat(signs)) {
  ground.resources[key] = { type: 'image', url: `/${key}.png` };
}

/** A question to the game server, and a way to answer it. */
export interface Asked {
  id: number;
  // oxlint-disable-next-line no-explicit-any
  request: any;
  answer(fields: object): void;
}

/** The maps' classes on a stage without a screen, with the published tables and a server that the test plays itself. */
export class MapStage extends UiStage {
  readonly asked: Asked[] = [];
  /** Pictures that are being loaded, by address. */
  readonly loading = new Map<string, () => void>();

  constructor() {
    super();
    const handle = { destroy() {} };
    resources.useLoader({
      bytes: async () => new ArrayBuffer(0),
      text: async () => '',
      picture: (url) =>
        new Promise((arrive) => this.loading.set(url, () => arrive({ handle, width: 178, height: 356 }))),
    });
    resources.addList(ground);
    lumo.ConfigProto.getInstance().registerProto();
    lumo.ProtoBuilder.load(joinSchema());
    new lumo.MapCommand().register();
    for (const { name, data } of readTables().entries) {
      const records = lumo.GameConfig.getInstance().comboData(name, data as never);
      if (records) lumo.GameConfig.getInstance().parseConfig(name, records);
    }
    lumo.GameData.clear();
    lumo.GameData.create({ datas: sizes }, 1106014);
    lumo.GameData.create({ list: [] }, 1106009);
    lumo.Utils.getMapObject()?.destory();
    lumo.SceneData.IsChanging = false;
    lumo.SceneData.changeMap();
    lumo.SceneData.clear();
    lumo.MapModel.currentMapGids = [];
    lumo.RoleData.RoleID = 7;
    abandonRequests();
    const line = { getRspLogin: () => ({ rid: 7 }) };
    Object.assign(lumo.CSocket, {
      getInstance: () => line,
      requestWithCallback: (request: { protocol: number }) => {
        const id = request.protocol;
        this.asked.push({ id, request, answer: (fields) => answerRequest(id + 100_000, fields) });
      },
    });
  }
}

/** A land as the server tells it: the block, its owner, and the buildings as [id, type, size, level]. */
export function land(x: number, y: number, rid: number, ...buildings: [number, number, number?, number?][]) {
  return {
    x,
    y,
    status: 1,
    role_info: { rid, nick: `company ${rid}`, clan_name: null },
    close_time: 0,
    buildings: buildings.map(([building_id, building_type, scale_size = 1, level = 1]) => ({
      building_id,
      building_type,
      scale_size,
      level,
      pos_x: 0,
      pos_y: 0,
      is_associated: null,
    })),
  };
}

const sizes = [
  { server_id: 0, map_type: 1, width: 11, height: 10 },
  { server_id: 1, map_type: 2, width: 60, height: 60 },
  { server_id: 1, map_type: 3, width: 60, height: 60 },
  { server_id: 8, map_type: 3, width: 40, height: 40 },
];
