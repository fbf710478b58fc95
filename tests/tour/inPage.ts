import type { Language } from '../../practice/kit/texts.ts';
import type { Client } from '../../src/boot/Client.ts';
import { layoutQueue } from '../../src/engine/display/layoutQueue.ts';
import { Stage } from '../../src/engine/display/Stage.ts';
import { storage } from '../../src/engine/platform/storage.ts';
import { resources } from '../../src/engine/resource/Resources.ts';
import { ManualTime } from '../../src/engine/time/ManualTime.ts';
import { lumo } from '../../src/lumo.ts';
import { type NamedSample, type SamplesFile, samplesIn } from './sample.ts';
import { Visitor } from './Visitor.ts';

declare global {
  /** Given to the page by a tool that drives it; the development server is asked over its own line. */
  var lumoSampleWorld: ((name: string, language: Language) => Promise<string>) | undefined;
  var lumoSamples: SamplesInPage | undefined;
}

const files = import.meta.glob<SamplesFile>('../../src/**/samples.ts');
const LANGUAGE = 'LanguageType';
const LANGUAGE_TYPES: Record<string, string | undefined> = { zh: '1', en: '3' };
/** Real milliseconds after which an answer or a login is given up. */
const PATIENCE = { answer: 2000, login: 30_000 };

const pause = (milliseconds = 0): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

/** Shows samples in the browser: for `?view=`, the gallery and the benches. */
export class SamplesInPage {
  private readonly time: ManualTime | undefined;
  private readonly visitor: Visitor;
  private platform?: string;
  private ready: Promise<NamedSample[]> | undefined;
  /** Answers that the server still owes. */
  private owed = 0;
  private readonly language: string;

  /** `&language=en` or `zh` chooses the language. With `&stepped` time passes only as the sample asks, and nothing is painted but photographs. */
  constructor(
    private readonly stage: Stage,
    private readonly client: Client,
    address: URLSearchParams,
  ) {
    this.language = LANGUAGE_TYPES[address.get('language') ?? ''] ?? storage.read(LANGUAGE);
    const rival = this.language === LANGUAGE_TYPES.zh ? '北风贸易' : undefined;
    this.visitor = new Visitor(stage, (milliseconds) => this.wait(milliseconds), rival);
    this.countAnswers();
    this.forget();
    if (!address.has('stepped')) return;
    this.time = ManualTime.install(Date.now());
    this.isPainted = false;
  }

  /** Without a graphics card, painting takes most of a machine: a page that nobody looks at leaves it to others. */
  set isPainted(on: boolean) {
    const { stage } = this;
    stage.render = on ? () => Stage.prototype.render.call(stage) : () => layoutQueue.flush();
  }

  async show(name: string): Promise<void> {
    await this.enter(name);
    await this.open(name);
  }

  /** Logs in to the sample's own world, on a device that remembers nothing. */
  async enter(name: string): Promise<void> {
    const { name: exact, like = 'complete', beforeLogin } = await this.find(name);
    const { client } = this;
    const { AppConfig, LoadControl, LocalData } = lumo;
    client.removeControl();
    lumo.AppMediator.app().restart();
    this.forget();
    // A sample may have played on another platform.
    AppConfig.PLATFORM = this.platform ??= AppConfig.PLATFORM;
    const language = lumo.Language.storedType() === Number(LANGUAGE_TYPES.en) ? 'En' : 'Cn';
    AppConfig.SERVER_CONFIG = await (globalThis.lumoSampleWorld ?? askDevelopmentServer)(exact, language);
    LocalData.setOpenId((AppConfig.OPEN_ID = like));
    LocalData.setData(lumo.SettingData.IsAgreeCb + like, 1);
    client.reloadGame(true);
    await this.wait(20);
    await this.until(() => this.isLoginShown());
    if (beforeLogin) return;
    client.m_pLoadControl!.loginClick();
    // A company that is not founded yet gets no further than the screen for that.
    await this.until(() => !LoadControl.IS_LOADING || !!this.visitor.find('CreationScreen'));
    await this.wait(500);
  }

  /** From the main screen to the sample's view. */
  async open(name: string): Promise<void> {
    await this.visitor.show(await this.find(name));
  }

  /** The stage as a data address. */
  async photograph(): Promise<string> {
    await this.wait(20);
    Stage.prototype.render.call(this.stage);
    return document.querySelector('canvas')!.toDataURL();
  }

  /** Milliseconds that the next frame takes, until its last pixel stands. Only with stepped time. */
  timeFrame(): number {
    const gl = document.querySelector('canvas')!.getContext('webgl2')!;
    const start = performance.now();
    this.time!.frames(1);
    Stage.prototype.render.call(this.stage);
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    return performance.now() - start;
  }

  /** A view's name stands for its first sample. */
  private async find(name: string): Promise<NamedSample> {
    const all = await (this.ready ??= this.load());
    const sample = all.find((one) => one.name === name) ?? all.find((one) => one.view === name);
    if (!sample) throw new Error(`There is no sample ${name}`);
    return sample;
  }

  private async load(): Promise<NamedSample[]> {
    await this.until(() => this.isLoginShown());
    await this.client.loadScreens();
    return (await Promise.all(Object.values(files).map((load) => load()))).flatMap(samplesIn);
  }

  private isLoginShown(): boolean {
    return this.client.m_pLoadControl?.m_pLoadView?.m_pLoginBtn.visible ?? false;
  }

  /** What the developer's own company keeps on this device is neither read nor changed. */
  private forget(): void {
    const kept = new Map([[LANGUAGE, this.language]]);
    const value = { getItem: kept.get.bind(kept), setItem: kept.set.bind(kept), removeItem: kept.delete.bind(kept) };
    Object.defineProperty(globalThis, 'localStorage', { value, configurable: true });
  }

  private async until(isDone: () => boolean): Promise<void> {
    const end = performance.now() + PATIENCE.login;
    while (!isDone()) {
      if (performance.now() > end) throw new Error('The login does not come to an end');
      // No faster than real time, or the client would give up on a server that is merely busy.
      await Promise.all([this.wait(17), pause(17)]);
    }
  }

  private async wait(milliseconds: number): Promise<void> {
    for (let left = milliseconds; left > 0; left -= 50) {
      if (this.time) this.time.advance(Math.min(50, left));
      else await pause(Math.min(50, left));
      // A push is counted as an answer, so the real one may still be on its way: the socket always gets a turn.
      await pause();
      const end = performance.now() + PATIENCE.answer;
      while (resources.isLoading || (this.owed > 0 && performance.now() < end)) await pause(4);
      this.owed = 0;
    }
  }

  private countAnswers(): void {
    const count = (change: number): void => void (this.owed = Math.max(0, this.owed + change));
    globalThis.WebSocket = class extends WebSocket {
      constructor(...given: ConstructorParameters<typeof WebSocket>) {
        super(...given);
        count(1);
        for (const type of ['open', 'message', 'error']) this.addEventListener(type, () => count(-1));
      }

      override send(...given: Parameters<WebSocket['send']>): void {
        count(1);
        super.send(...given);
      }
    };
  }
}

function askDevelopmentServer(name: string, language: Language): Promise<string> {
  const hot = import.meta.hot;
  if (!hot) throw new Error('Samples are shown by `npm run dev` and `npm run gallery`');
  hot.send('lumo:sample', { name, language });
  return new Promise((done) => hot.on('lumo:world', done));
}
