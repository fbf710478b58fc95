import { joinSchema } from '../../../data/schema/join.ts';
import type { Client } from '../../../src/boot/Client.ts';
import { Stage } from '../../../src/engine/display/Stage.ts';
import { TouchInput } from '../../../src/engine/display/TouchInput.ts';
import { StillTextField, useTextField } from '../../../src/engine/platform/TextField.ts';
import { usePictures } from '../../../src/engine/resource/pictures.ts';
import { resources } from '../../../src/engine/resource/Resources.ts';
import { clock } from '../../../src/engine/time/Clock.ts';
import { ManualTime } from '../../../src/engine/time/ManualTime.ts';
import { lumo } from '../../../src/lumo.ts';
import { lateScreens } from '../../../src/core/lateScreens.ts';
import { loadFeatures, loadScreens } from '../../../src/register.ts';
import { appShell } from '../appShell.ts';
import type { Backstage } from './Backstage.ts';
import { stillFiles } from './stillFiles.ts';

/** Time moves in slices of so many milliseconds; between two, whatever was promised comes true. */
const SLICE = 50;

/** What stands in for the browser. There is one, and one client on it, for all the tests that a worker runs. */
class Device {
  readonly time = ManualTime.install();
  readonly stage = new Stage();
  readonly touch = new TouchInput(this.stage);
  readonly keyboard = new StillTextField();
  readonly client: Client = new lumo.Client(loadFeatures, async () => {
    // A test is no reader of the login screen, for whom they would come ahead.
    if (!lateScreens.isAwaited) throw new Error('The main screen comes first');
    await this.download();
    this.giveScreens();
  });
  private hasScreens = true;
  /** How the code of the late screens comes: soon after the main screen. */
  private download = soon;
  /** Its `localStorage`. */
  readonly stored = new Map<string, string>();
  /** The server behind its network. */
  backstage!: Backstage;
  private readonly firstDate = this.time.date();
  private readonly settings = Object.entries(lumo.AppConfig);

  /** As if nobody had played here: only the client's memory is left, so that what it forgets to clear is found. */
  reset(backstage: Backstage, isInApp: boolean): void {
    this.backstage = backstage;
    this.stored.clear();
    this.stage.resizeTo(750, 1334);
    for (const key of Object.keys(lumo.AppConfig)) Reflect.set(lumo.AppConfig, key, undefined);
    // Only the chosen server is changed in place.
    Object.assign(lumo.AppConfig, Object.fromEntries(this.settings));
    lumo.AppConfig.Server = { ...lumo.AppConfig.Server };
    this.enterApp(isInApp);
    // News stays for whoever logs in next, but not in a new page.
    lumo.ChatModel.last_boardcast_info = null;
    // A missing picture is told once in a run, and each test that shows it shall hear of it.
    resources['reported'].clear();
  }

  /** Or a browser. The client asks for its surroundings only once, when it starts. */
  private enterApp(isInApp: boolean): void {
    const { AppConfig, LocalData, NativeHelper } = lumo;
    Object.assign(globalThis, { lumoShell: isInApp ? appShell(() => LocalData.getOpenId()) : undefined });
    AppConfig.IS_BROWSER = !isInApp;
    NativeHelper.isShowLogin = false;
    NativeHelper.initListener();
    NativeHelper.initEvent();
    NativeHelper.getConfig();
  }

  /** As in a page that has just been opened: until the main screen stands, no other is there. */
  withholdScreens(download = soon): void {
    this.download = download;
    for (const name of Object.keys(screens)) Reflect.deleteProperty(lumo, name);
    this.hasScreens = false;
    lateScreens.expect();
  }

  giveScreens(): void {
    // Some two thousand of them: twice for each game would be felt.
    if (!this.hasScreens) Object.assign(lumo, screens);
    this.hasScreens = true;
  }

  /** Every test begins on the same Monday at noon in the game's time zone, unless it names its own moment. */
  setDate(date = this.firstDate): void {
    this.time.setDate(date);
  }

  async pass(milliseconds: number, afterSlice: () => void = () => {}): Promise<void> {
    for (let left = milliseconds; left > 0; left -= SLICE) {
      this.time.advance(Math.min(left, SLICE));
      await new Promise(setImmediate);
      afterSlice();
    }
  }
}

const soon = (): Promise<void> => new Promise((done) => void clock.after(SLICE, done));

const [loader] = await Promise.all([stillFiles((url) => device.backstage.ask(url)), loadFeatures()]);
const first = new Set(Object.keys(lumo));
await loadScreens();
const screens = Object.fromEntries(Object.entries(lumo).filter(([name]) => !first.has(name)));
export const device: Device = new Device();

// A field that a request does not have is an error here; in the game it is left out in silence.
lumo.ProtoBuilder.load(joinSchema(), { strict: true });
resources.useLoader(loader);
usePictures(resources);
useTextField(device.keyboard);
device.stage.start();

const browser = {
  localStorage: {
    getItem: (key: string) => device.stored.get(key) ?? null,
    setItem: (key: string, text: string) => void device.stored.set(key, text),
    removeItem: (key: string) => void device.stored.delete(key),
  },
  WebSocket: function WebSocket() {
    return device.backstage.connect();
  },
  async fetch(url: string, { body }: { body?: string } = {}) {
    const text = await device.backstage.ask(url, body);
    return { ok: true, headers: new Map(), text: async () => text };
  },
};
for (const [name, value] of Object.entries(browser)) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}
