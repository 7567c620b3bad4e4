import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { returnDelay } from '#core/returnDelay';
import type { BossRow } from '../model/bossRows';
import { firstNumber } from '../model/monsters';

/** When a boss is back on a map, in ms; 0: it lives; nothing: the server has not told. */
export function returnOn(mapId: number, { showid }: BossRow): number | undefined {
    const info = gd.arpgInst.monsterPanelInfo2[mapId];
    const monsterId = firstNumber(showid);
    const told = (entries: readonly string[] = []): number =>
        entries.reduce((found, entry) => {
            const [id, value = 0] = entry.split('#').map(Number);
            return id === monsterId ? value : found;
        }, 0);
    if (told(info?.monsterList) > 0) return 0;
    const diedAt = told(info?.monsterTimeList);
    if (diedAt <= 0) return undefined;
    return diedAt + returnDelay(cm.getMonsterConfig(monsterId)?.reliveDelay ?? 0);
}
