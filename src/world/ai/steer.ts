import { gd } from '#core/gd';
import { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import { registry } from './registry';

/** Modes in which the player goes by itself; steering ends them. Who fights by itself goes on from elsewhere. */
const [GOES, ESCORTS] = [2, 4];

/** The joystick points in a direction; below 0 it is let go. The first step begins at once. */
export function steer(direction: number): void {
    const { map, arpgInst } = gd;
    if (direction === map.autoMoveDir) return;
    map.autoMoveDir = direction;
    if (direction < 0) return;
    if (arpgInst.autoFightType === GOES || arpgInst.autoFightType === ESCORTS) arpgInst.setAutoFight();
    arpgInst.seek();
    const { own } = registry;
    if (own?._entityAI instanceof ArpgFirstPlayerAI) own._entityAI.check(own);
}
