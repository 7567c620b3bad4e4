import { ARPGInstanceBase } from '../ARPGInstanceBase';

/** The common maps of several servers. */
export class APRGKuafuMap extends ARPGInstanceBase {}
