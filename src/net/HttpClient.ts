import { debug } from '../core/debug.ts';
import { report } from '../engine/report.ts';
import { lumo } from '../lumo.ts';

type Parameters = string | Record<string, unknown> | null;
// oxlint-disable-next-line no-explicit-any
type Callback = ((reply: any) => void) | null;
type Failed = (() => void) | null;
type ResponseType = 'JSON' | 'text';

/**
 * One request to the platform server or another address. The callback runs once with the reply, and not at all when
 * there is none: a screen that waits for it also says what happens then.
 */
export class HttpClient {
  private returnFunc: Callback = null;
  private failed: Failed = null;
  private target: unknown = null;
  private request: AbortController | null = null;

  constructor(
    private readonly serverUrl: string = lumo.SourceUtils.getServerConfig(),
    private readonly responseType: ResponseType = 'JSON',
  ) {}

  static get(callback: Callback, target: unknown, params: Parameters, type?: ResponseType): void {
    void new HttpClient(undefined, type).send('GET', callback, target, params);
  }

  static getByUrl(
    url: string,
    callback: Callback,
    target: unknown,
    params: Parameters,
    type?: ResponseType,
    failed?: Failed,
  ): void {
    void new HttpClient(url, type).send('GET', callback, target, params, failed);
  }

  static post(callback: Callback, target: unknown, params: Parameters, type?: ResponseType): void {
    void new HttpClient(undefined, type).send('POST', callback, target, params);
  }

  async send(
    method: 'GET' | 'POST',
    callback: Callback,
    target: unknown,
    params: Parameters,
    failed: Failed = null,
  ): Promise<void> {
    const request = new AbortController();
    this.request = request;
    this.returnFunc = callback;
    this.failed = failed;
    this.target = target;
    const query = this.paramsBuilder(params);
    const [url, body] = method === 'GET' ? [`${this.serverUrl}?${query}`, undefined] : [this.serverUrl, query];
    const headers = body === undefined ? undefined : { 'Content-Type': 'application/x-www-form-urlencoded' };
    debug(`http ${method} ${this.address}`);
    let text: string;
    try {
      const response = await fetch(url, { method, body, headers, signal: request.signal });
      if (!response.ok) throw new Error(`status ${response.status}`);
      text = await this.read(response);
    } catch {
      if (this.request === request) this.onGetIOError(method);
      return;
    }
    if (this.request === request) this.onGetComplete(text);
  }

  /** Record members in their order, escaped; a text is taken to be a query already. */
  paramsBuilder(params: unknown): string {
    if (typeof params === 'string') return params;
    if (typeof params !== 'object' || params === null) return '';
    return Object.entries(params)
      .map((pair) => pair.map((part) => encodeURIComponent(String(part ?? ''))).join('='))
      .join('&');
  }

  /** Gives up: whatever still comes is ignored. */
  destory(): void {
    this.request?.abort();
    this.request = null;
    this.returnFunc = null;
    this.failed = null;
    this.target = null;
  }

  private onGetComplete(text: string): void {
    const { returnFunc, failed, target } = this;
    this.destory();
    let reply: unknown = text;
    if (this.responseType === 'JSON') {
      try {
        // Warnings of the server may stand before the answer.
        reply = JSON.parse(text.replace(/^[^{]*/, ''));
      } catch {
        report(`${this.address} did not answer with JSON`);
        failed?.call(target);
        return;
      }
    }
    try {
      returnFunc?.call(target, reply);
    } catch (error) {
      report(`the answer of ${this.address} could not be handled`, error);
    }
  }

  private onGetIOError(method: string): void {
    console.log(`get error : ${method} ${this.address}`);
    const { failed, target } = this;
    this.destory();
    failed?.call(target);
  }

  private onGetProgress(loaded: number, total: number): void {
    // A compressed reply unpacks to more than was announced.
    console.log(`get progress : ${Math.min(100, Math.floor((100 * loaded) / total))}%`);
  }

  private async read(response: Response): Promise<string> {
    const total = Number(response.headers.get('Content-Length'));
    if (!response.body || !(total > 0)) return response.text();
    const reader = response.body.getReader();
    const decoder = new TextDecoder();
    let text = '';
    for (let loaded = 0; ;) {
      const { done, value } = await reader.read();
      if (done) return text + decoder.decode();
      loaded += value.length;
      text += decoder.decode(value, { stream: true });
      this.onGetProgress(loaded, total);
    }
  }

  /** The address as it may be logged: queries carry signatures and account names. */
  private get address(): string {
    return this.serverUrl.replace(/[?#].*/s, '');
  }
}
