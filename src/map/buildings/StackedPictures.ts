import { hasPixels, joinPictures, type Layer } from '../../engine/resource/joinPictures.ts';

type Deliver = (layers: readonly Layer[]) => void;

interface Stack {
  joined: readonly Layer[] | null;
  /** The lowest storey, which says how much ground the building takes. */
  base: Size;
  waiting: Deliver[];
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/**
 * The storeys of a building as one picture, which all buildings of its look share. Storey upon storey the map would be
 * painted several times over.
 */
export class StackedPictures {
  /** So many stay when no building shows them. */
  static readonly CAPACITY = 48;
  /** The one used last is the last. */
  private static readonly stacks = new Map<string, Stack>();

  /** What has been joined stands without its storeys, whose pictures may have gone since. */
  static find(key: string): { base: Size; layers: readonly Layer[] } | null {
    const { joined, base } = StackedPictures.use(key) ?? {};
    return joined && base ? { base, layers: joined } : null;
  }

  private static use(key: string): Stack | undefined {
    const { stacks } = StackedPictures;
    const stack = stacks.get(key);
    if (stack) {
      stacks.delete(key);
      stacks.set(key, stack);
    }
    return stack;
  }

  /** Hands the storeys over as few pictures as can be, at once when they have been joined before. */
  static get(key: string, storeys: () => readonly Layer[], deliver: Deliver): void {
    const known = StackedPictures.use(key);
    if (known) {
      if (known.joined) deliver(known.joined);
      else known.waiting.push(deliver);
      return;
    }
    const layers = storeys();
    if (!hasPixels(layers)) {
      deliver(layers);
      return;
    }
    const { width, height } = layers[0].texture;
    const stack: Stack = { joined: null, base: { width, height }, waiting: [deliver] };
    StackedPictures.stacks.set(key, stack);
    void joinPictures(layers).then((joined) => {
      stack.joined = joined ? [joined] : layers;
      for (const call of stack.waiting.splice(0)) call(stack.joined);
      StackedPictures.release(StackedPictures.CAPACITY);
    });
  }

  /** Lets pictures go that no building shows, the longest unused first. */
  static release(capacity = 0): void {
    const { stacks } = StackedPictures;
    for (const [key, { joined }] of stacks) {
      if (stacks.size <= capacity) return;
      if (!joined || joined.length > 1 || joined[0].texture.userCount) continue;
      joined[0].texture.source.destroy();
      stacks.delete(key);
    }
  }
}
