import { gd } from '#core/gd';
import type { Player } from '../entities/Player';
import { ArpgFirstPlayerAI, Done } from './ArpgFirstPlayerAI';
import { OpenRequest } from './OpenRequest';

const AUTO_FIGHT = 1;

/** Walks the way that a task has planned; at its end it fights the monster that the task seeks, or gives control back. */
export class AutoMoveAI extends ArpgFirstPlayerAI {
    private readonly request = new OpenRequest();

    override check(entity: Player): number {
        if (!this.checkBase(entity) || this.isHeld(entity)) return Done.nothing;
        if (entity.pathArr?.length) {
            this.doMovePoint(entity);
            return Done.moved;
        }
        if (entity.isMove) return Done.nothing;
        const { arpgInst, task } = gd;
        if (arpgInst.findMonsterid <= 0) arpgInst.setAutoFight();
        else if (this.findEnemy(entity, arpgInst.findMonsterid)) arpgInst.setAutoFight(AUTO_FIGHT);
        else this.request.once(() => task.gotask(task.ingTaskid, true));
        return Done.nothing;
    }
}
