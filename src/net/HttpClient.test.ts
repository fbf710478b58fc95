import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { setReporter } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import { HttpClient } from './HttpClient.ts';

let server: Server;
let address: string;
const seen: string[] = [];
const lines: string[] = [];

beforeAll(async () => {
  server = createServer(async (request, response) => {
    let body = '';
    for await (const chunk of request) body += chunk;
    seen.push([request.method, request.url, request.headers['content-type'], body].filter(Boolean).join(' '));
    if (request.url?.startsWith('/broken')) response.statusCode = 500;
    response.end(request.url?.startsWith('/plain') ? 'thanks' : '\ufeffWarning: old\n{"error":0,"msg":"好"}');
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  Object.assign(lumo, { SourceUtils: { getServerConfig: () => address } });
  vi.spyOn(console, 'log').mockImplementation((line) => void lines.push(String(line)));
  setReporter((line) => lines.push(line));
  AppConfig.LOG_DEBUG = true;
});
beforeEach(() => {
  seen.length = 0;
  lines.length = 0;
});
afterAll(() => {
  AppConfig.LOG_DEBUG = false;
  server.close();
});

it('asks the platform server and hands the JSON in its reply to the receiver', async () => {
  const receiver = {};
  const reply = await new Promise((done) => {
    HttpClient.get(
      function (this: unknown, answer: unknown) {
        done([this === receiver, answer]);
      },
      receiver,
      'action=user.normalVersion&server_id=3',
    );
  });
  expect(reply).toEqual([true, { error: 0, msg: '好' }]);
  expect(seen).toEqual(['GET /?action=user.normalVersion&server_id=3']);
});

it('escapes parameters, so that none can add another', async () => {
  await new Promise((done) => HttpClient.post(done, null, { x: 1, nick: 'a&b=c' }));
  expect(seen).toEqual(['POST / application/x-www-form-urlencoded x=1&nick=a%26b%3Dc']);
});

it('gives the plain text to whom it suffices', async () => {
  expect(await new Promise((done) => HttpClient.getByUrl(`${address}plain`, done, null, '', 'text'))).toBe('thanks');
});

it.each(['broken', 'plain', 'http://127.0.0.1:1/'])(
  'tells a failure of %s apart from an answer, and logs no secrets',
  async (path) => {
    const [callback, failed] = [vi.fn(), vi.fn()];
    const url = new URL(path, address).href;
    await new HttpClient(url).send('GET', callback, null, { token: 's3cret' }, failed);
    expect([callback.mock.calls.length, failed.mock.calls.length]).toEqual([0, 1]);
    expect(lines.join()).toContain(url);
    expect(lines.join()).not.toContain('s3cret');
  },
);

it('is silent once it was given up', async () => {
  const callback = vi.fn();
  const client = new HttpClient();
  const sent = client.send('GET', callback, null, '');
  client.destory();
  await sent;
  expect(callback).not.toHaveBeenCalled();
});
