import { SecretaryCreateView } from './SecretaryCreateView.ts';

/** The same choice, by the name it has on the alternate set of pictures. */
export class SecretaryCreateViewSp extends SecretaryCreateView {}
