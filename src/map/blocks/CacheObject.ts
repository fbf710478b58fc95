import type { Container } from '../../engine/display/Container.ts';

/** What can be put away and used again. */
export interface Reusable {
  visible: boolean;
  isNew: boolean;
  scaleX: number;
  scaleY: number;
  readonly parent: Container | null;
  removeFromParent(): void;
  destroy(final?: boolean): void;
}

/** Keeps what has left the screen for the next of its class. */
export class CacheObject<T extends Reusable = Reusable> {
  /** Hidden and free, the oldest first. */
  m_pList: T[] = [];
  /** In use. */
  m_pObjects: T[] = [];

  /** How many are in use. */
  get capacity(): number {
    return this.m_pObjects.length;
  }

  createObject(Type: new () => T): T {
    const free = this.m_pList.shift();
    if (free) Object.assign(free, { visible: true, isNew: false, scaleX: 1, scaleY: 1 });
    const object = free ?? new Type();
    this.m_pObjects.push(object);
    return object;
  }

  RemoveObject(object: T): void {
    const at = this.m_pObjects.indexOf(object);
    if (at >= 0) {
      object.visible = false;
      this.m_pObjects.splice(at, 1);
      this.m_pList.push(object);
    }
    object.destroy();
  }

  RemoveObjects(): void {
    const objects = [...this.m_pList, ...this.m_pObjects];
    this.m_pList = [];
    this.m_pObjects = [];
    for (const object of objects) {
      object.destroy(true);
      object.removeFromParent();
    }
  }

  destroyObjects(): void {
    this.RemoveObjects();
  }
}
