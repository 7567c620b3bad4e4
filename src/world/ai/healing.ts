import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { PatrolState } from '#core/registries/PlayMode';
import { CureModel } from '#net/messages/groups/CureModel';
import { TOWN } from '../scene/mapPlaces';
import { OpenRequest } from './OpenRequest';
import { registry } from './registry';

/** In percent: healthy enough to go out again. */
const HEALTHY = 95;

const cure = new OpenRequest();

export const isOnPatrol = (): boolean => gd.autopatrol.isRechargeXunhang && gd.autopatrol.guajiState;

/** Whether the player was sent home, and isn't well yet. */
export const isHealing = (): boolean => gd.autopatrol.changeMap === PatrolState.healing && gd.map.curMapId === TOWN;

/** Has the player healed, and lets him `goOn` once he is well; whoever is on patrol goes on to its next place. */
export function heal(goOn: () => void): void {
    const { autopatrol } = gd;
    if (isHealthy()) {
        autopatrol.changeMap = PatrolState.revived;
        if (isOnPatrol()) autopatrol.changeIndex();
        else goOn();
    } else if (DateUtil.serverNow() > gd.cure.cureCd2) cure.once(() => CureModel.ins().send2(0));
}

function isHealthy(): boolean {
    const { delayhp = 0, maxHp = 1 } = registry.own?.fighterObject ?? {};
    return (delayhp / maxHp) * 100 > HEALTHY;
}
