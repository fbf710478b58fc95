import { storage } from '../engine/platform/storage.ts';
import { lumo } from '../lumo.ts';
import { debug } from './debug.ts';
import { AppConfig } from './platform/AppConfig.ts';

/** Whether something is on that is on until the player switches it off. */
export function isStoredOn(key: string): boolean {
  return ['', 'true'].includes(LocalData.getData(key));
}

/** What the client keeps on the device between runs. */
export class LocalData {
  static readonly OPEN_ID = 'lumo.openid';
  static readonly FOPEN_ID = 'lumo.fopenid';
  static readonly LAST_MAP_VISIT = 'lumo.lastMapVisit';
  static readonly LAST_SIGHT = 'lumo.lastSight';
  static readonly LOGINTIME = 'lumo.login_time';
  static readonly VERSION = 'lumo.version';
  static readonly FIRSTRECHARGE = 'lumo.firstRecharge';
  static readonly RENEWGIFT = 'lumo.renewGift';

  static setData(key: string, value: unknown): void {
    if (!storage.write(key, String(value))) debug(`no room to keep ${key} on this device`);
  }

  static getData(key: string): string {
    return storage.read(key);
  }

  static removeData(key: string): void {
    storage.remove(key);
  }

  static setOpenId(id: string): void {
    AppConfig.OPEN_ID = id;
    this.setData(this.OPEN_ID, id);
  }

  static getOpenId(): string {
    return String(AppConfig.OPEN_ID || this.getData(this.OPEN_ID));
  }

  /** The account that may log in from the cache; empty for none. */
  static setFOpenId(id: string): void {
    this.setData(this.FOPEN_ID, id);
  }

  static getFOpenId(): string {
    return this.getData(this.FOPEN_ID);
  }

  static setLastMapVisit(mapType: number, serverId: number, x: number, y: number): void {
    this.setData(this.#lastMapKey(), [mapType, serverId, x, y].join('.'));
  }

  /** Map type, server id, x and y as texts; empty when no map was kept. */
  static getLastMapVist(): string[] {
    const parts = this.getData(this.#lastMapKey()).split('.');
    return parts.length === 4 ? parts : [];
  }

  /** Files of the pictures with which the next login begins, the ground first. */
  static setLastSight(pictures: readonly string[]): void {
    this.setData(this.#accountKey(this.LAST_SIGHT), pictures.join());
  }

  static getLastSight(): string[] {
    return this.getData(this.#accountKey(this.LAST_SIGHT)).split(',').filter(Boolean);
  }

  static setLoginTime(seconds: number): void {
    this.setData(this.#accountKey(this.LOGINTIME), seconds);
  }

  static getLoginTime(): string | null {
    return this.#kept(this.#accountKey(this.LOGINTIME));
  }

  static setFirstRechargeShowTime(seconds: number): void {
    this.setData(this.#accountKey(this.FIRSTRECHARGE), seconds);
  }

  static getFirstRechargeShowTime(): string | null {
    return this.#kept(this.#accountKey(this.FIRSTRECHARGE));
  }

  static setRenewGiftShowTime(seconds: number): void {
    this.setData(this.#accountKey(this.RENEWGIFT), seconds);
  }

  static getRenewGiftShowTime(): string | null {
    return this.#kept(this.#accountKey(this.RENEWGIFT));
  }

  static setVersion(version: string): void {
    this.setData(this.#versionKey(), version);
  }

  static getVersion(): string {
    return this.getData(this.#versionKey());
  }

  static #kept(key: string): string | null {
    return storage.read(key) || null;
  }

  static #accountKey(name: string): string {
    return [name, AppConfig.Server.id, this.getOpenId()].join('.');
  }

  static #lastMapKey(): string {
    return [this.LAST_MAP_VISIT, AppConfig.Server.id, this.getOpenId(), lumo.RoleData.RoleID].join('.');
  }

  /** Kept with the account first, unlike the others: devices hold such keys already. */
  static #versionKey(): string {
    return [this.VERSION, this.getOpenId(), AppConfig.Server.id, lumo.RoleData.RoleID].join('.');
  }
}
