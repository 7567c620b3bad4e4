import { gd } from '#core/gd';
import { PlayMode } from '#core/registries/PlayMode';
import { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import { registry } from './registry';

/** The joystick points in a direction; below 0 it is let go. The first step begins at once. */
export function steer(direction: number): void {
    const { map, arpgInst, skill } = gd;
    if (direction === map.autoMoveDir) return;
    const setsOff = map.autoMoveDir < 0;
    if (setsOff) skill.clearMoveUseSkill(); // what was pressed before would keep him where he stands
    map.autoMoveDir = direction;
    if (direction < 0) return;
    // who fights by himself goes on from elsewhere
    if (arpgInst.autoFightType === PlayMode.goes || arpgInst.autoFightType === PlayMode.escort) arpgInst.setAutoFight();
    arpgInst.seek();
    const { own } = registry;
    if (!(own?._entityAI instanceof ArpgFirstPlayerAI)) return;
    if (setsOff) own._entityAI.isStepDue = true; // also for whoever holds the attack key
    own._entityAI.check(own);
}
