import { ARPGInstanceBase } from '../ARPGInstanceBase';

/** Instances whose safe ground is not marked. */
export class SafeUnEffectMap extends ARPGInstanceBase {
    override initSafeZone(): void {}
}
