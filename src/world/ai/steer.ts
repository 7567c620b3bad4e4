import { gd } from '#core/gd';
import { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import { registry } from './registry';

/** The joystick points in a direction; below 0 it is let go. The first step begins at once. */
export function steer(direction: number): void {
    const { map, arpgInst, skill } = gd;
    if (direction === map.autoMoveDir) return;
    if (map.autoMoveDir < 0) skill.clearMoveUseSkill(); // what was pressed before would keep him where he stands
    map.autoMoveDir = direction;
    if (direction < 0) return;
    arpgInst.seek();
    const { own } = registry;
    if (own?._entityAI instanceof ArpgFirstPlayerAI) own._entityAI.handOver(own).check(own);
}
