import { atLogout } from '../../core/atLogout.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import { ImageLRUCache } from './ImageLRUCache.ts';
import { release, retain } from '../celebration/release.ts';

/** Stands for a role that has chosen no head. */
export const NO_HEAD = 999999;

/** Puts players' heads into images: a built-in one, or the picture that the player has uploaded. */
export class ImageQLoader {
  /** The download that each image waits for, by the image's `hashCode`: the one asked for last. */
  private static readonly m_pLoaderQueue = new Map<number, number>();
  private static lastRequest = 0;
  /** Requests up to this one belong to a login that is over. */
  private static lastCleaned = 0;

  /** With `remote` the uploaded picture of the role, else the built-in head of that number. */
  static source(image: Image, head: number, rid: number, remote: number | boolean = 0): void {
    ImageQLoader.remove(image);
    const stored = remote ? ImageLRUCache.get(rid) : undefined;
    // Until the download has come, a row that is used again must not show the player before.
    image.source = stored ?? builtInHead(head);
    if (remote && !stored) new CCImageLoader(rid, ImageQLoader.push(image)).source(image, ImageQLoader.imageUrl(rid));
  }

  static imageUrl(rid: number): string {
    return `${lumo.SourceUtils.getServerConfig()}?action=game.imageOutside&rid=${rid}`;
  }

  /** From now on the image waits for a new download, whose number is returned. */
  static push(image: Image): number {
    ImageQLoader.m_pLoaderQueue.set(image.hashCode, ++ImageQLoader.lastRequest);
    return ImageQLoader.lastRequest;
  }

  /** A download has ended. Whether the image was still waiting for it. */
  static shift(image: Image, request: number): boolean {
    if (ImageQLoader.m_pLoaderQueue.get(image.hashCode) !== request) return false;
    return ImageQLoader.m_pLoaderQueue.delete(image.hashCode);
  }

  static remove(image: Image): void {
    ImageQLoader.m_pLoaderQueue.delete(image.hashCode);
  }

  static isCurrent(request: number): boolean {
    return request > ImageQLoader.lastCleaned;
  }

  static readonly clean = atLogout(() => {
    for (const rid of ImageLRUCache.remove()) release(ImageQLoader.imageUrl(rid));
    ImageQLoader.m_pLoaderQueue.clear();
    ImageQLoader.lastCleaned = ImageQLoader.lastRequest;
  });
}

function builtInHead(head: number): string {
  if (Number(head) === NO_HEAD) return 'FRoleHead_RoleHeadDefault_png';
  return `FRoleHead${lumo.AppConfig.IsChecking ? '1' : ''}_RoleHead${Math.trunc(head)}_png`;
}

/** One download. */
export class CCImageLoader {
  private m_pTarget: Image | null = null;

  constructor(
    readonly rid: number,
    private readonly request: number,
  ) {}

  source(image: Image, url: string): void {
    this.m_pTarget = image;
    resources.load(url, (picture) => this.loadCompleteHandler(picture, url));
  }

  private loadCompleteHandler(picture: Texture | null, url: string): void {
    const awaited = ImageQLoader.shift(this.m_pTarget!, this.request);
    if (!picture) return;
    if (!ImageQLoader.isCurrent(this.request)) {
      release(url);
      return;
    }
    retain(url);
    const pushedOut = ImageLRUCache.add(this.rid, picture);
    if (pushedOut !== undefined) release(ImageQLoader.imageUrl(pushedOut));
    if (awaited) this.m_pTarget!.source = picture;
  }
}
