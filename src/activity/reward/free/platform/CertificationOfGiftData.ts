import { lumo } from '../../../../lumo.ts';

/** The gift for players whose real name the publisher has confirmed. */
export class CertificationOfGiftData {
  static iscanReceive(): boolean {
    return Number(lumo.H5SDKConfig.isVerify) === 1;
  }
}
