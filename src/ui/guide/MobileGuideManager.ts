import { Capability } from '#core/Capability';
import { GuideManager } from './GuideManager';

/** The same on touch screens. */
export class MobileGuideManager extends GuideManager {
    protected override get isOurs(): boolean {
        return Capability.mobileUI;
    }
}
