import { ARPGInstanceBase } from '../ARPGInstanceBase';

/** Maps on which the player fights alone. */
export class ARPGWjfmMap extends ARPGInstanceBase {}
