import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { clock, type Timer } from '#platform/clock';
import type { SettingData } from './SettingData';

const EVERY = 500;
/** Setting -> what it does below its share of hit points or mana. */
const FLEE_HOME = 1170;
const FLEE_ANYWHERE = 1140;
const DRINK_FOR_LIFE = 1187;
const DRINK_FOR_MANA = 1188;
const AT_HOME = 1;

/** Compares hit points and mana with the protection settings twice a second, and drinks or flees. */
export class HealthMonitor {
    private timer: Timer | null = null;

    constructor(private readonly setting: SettingData) {}

    start(): void {
        this.timer ??= clock.every(EVERY, () => this.look());
    }

    private look(): void {
        const own = emIns.firstPlayer?.fighterObject as
            | { isDead: boolean; truehp: number; maxHp: number; trueInner: number; maxInner: number }
            | undefined;
        if (!own || own.isDead || !own.maxHp) return;
        const life = (100 * own.truehp) / own.maxHp;
        const mana = own.maxInner ? (100 * own.trueInner) / own.maxInner : 100;
        if (isBelow(FLEE_HOME, life)) this.setting.goHome(AT_HOME);
        else if (isBelow(FLEE_ANYWHERE, life)) this.setting.goHome();
        else if (isBelow(DRINK_FOR_LIFE, life) || isBelow(DRINK_FOR_MANA, mana)) this.setting.chiyao();
    }
}

function isBelow(settingId: number, share: number): boolean {
    const setting = gd.player.getSettingValue(settingId);
    return Boolean(setting?.state) && share < (setting?.value ?? 0);
}
