import { ARPGInstanceBase } from '../ARPGInstanceBase';

/** The ladder: one against one. */
export class APRGTiantiMap extends ARPGInstanceBase {}
