import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';

/** In Mbit/s, and in milliseconds there and back. */
interface Speed {
  down: number;
  up: number;
  latency: number;
}

/** Sends one piece after the other, whoever they belong to. */
type Road = (bytes: number) => Promise<unknown>;

/**
 * Another address of a server on this machine, as far away as from a phone: for browsers that cannot be slowed. It may move
 * away meanwhile.
 */
export async function slowRoadTo(server: string, speed: Speed): Promise<string> {
  const { hostname, port } = new URL(server);
  const [there, back] = [road(speed.up), road(speed.down)];
  const delay = (): number => speed.latency / 2;
  const gate = createServer((browser) => {
    const host = connect(Number(port), hostname);
    carry(browser, host, there, delay);
    carry(host, browser, back, delay);
  });
  // It ends with the bench.
  gate.unref();
  await new Promise<void>((done) => gate.listen(0, hostname, done));
  return server.replace(port, String((gate.address() as AddressInfo).port));
}

function road(speed: number): Road {
  let free = 0;
  return (bytes) => {
    const now = performance.now();
    free = Math.max(free, now) + (bytes * 8) / (speed * 1000);
    return pause(free - now);
  };
}

function carry(from: Socket, to: Socket, send: Road, delay: () => number): void {
  from.on('data', async (piece) => {
    // Nobody fills the road before others have their turn.
    from.pause();
    await send(piece.length);
    from.resume();
    setTimeout(() => to.write(piece), delay());
  });
  from.on('end', () => setTimeout(() => to.end(), delay()));
  from.on('error', () => to.destroy());
}
