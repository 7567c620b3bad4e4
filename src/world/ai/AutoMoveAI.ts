import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { PlayMode } from '#core/registries/PlayMode';
import type { Player } from '../entities/Player';
import type { MapData } from '../map/MapData';
import { ArpgFirstPlayerAI, Done } from './ArpgFirstPlayerAI';
import { isEnemy } from './enemies';
import { heal, isHealing } from './healing';
import { OpenRequest } from './OpenRequest';
import { isWanted } from './prey';
import { registry } from './registry';

/**
 * Walks the way that a task has planned, and strikes down whoever bars it. At its end it fights the monster that the task
 * seeks, or gives control back. Whoever has come for another one is not led on to the task. Whoever has fled home on his way
 * is healed before he goes on.
 */
export class AutoMoveAI extends ArpgFirstPlayerAI {
    protected override readonly isLeading = true;
    private readonly request = new OpenRequest();

    protected override act(entity: Player): number {
        if (entity.pathArr?.length) {
            if (!this.doMovePoint(entity) && !entity.isMove) this.clearTheWay(entity.pathArr);
            return Done.moved;
        }
        if (entity.isMove) return Done.nothing;
        const { arpgInst, task } = gd;
        const goOn = (): void => task.gotask(task.ingTaskid, true);
        if (isHealing() && isForTask()) {
            heal(goOn);
            return Done.nothing;
        }
        const { findMonsterid, cfgId } = arpgInst; // from within an instance no trip begins: it would end it
        if (findMonsterid > 0 && this.findEnemy(entity, findMonsterid)) arpgInst.setAutoFight(PlayMode.fight);
        else if (!isWanted(findMonsterid) || cfgId) arpgInst.setAutoFight();
        else this.request.once(goOn);
        return Done.nothing;
    }

    /** Sets off even when monsters bar the only way. */
    override preMovePoint(gridX: number, gridY: number, standOn?: boolean): boolean {
        const { own } = registry;
        if (!own || super.preMovePoint(gridX, gridY, standOn)) return own !== undefined;
        own.pathArr = (gd.map as MapData).findBarredPath(own.gridX, own.gridY, gridX, gridY);
        return own.pathArr !== null;
    }

    private clearTheWay(path: [x: number, y: number][]): void {
        const [x, y] = path.at(-1) ?? [];
        const foe = Object.values(registry.monsters()).find(one => one.gridX === x && one.gridY === y && isEnemy(one));
        const { own } = registry;
        if (!own || !foe) return;
        if (own._entityTargetId !== foe.uid) emIns.selectEntity(foe.uid);
        this.wantUseSkill(this.chooseSkill(own, foe), foe, foe.gridX, foe.gridY);
    }
}

/** Whether the followed task leads him to somebody, or to its prey. */
const isForTask = (): boolean => gd.task.isIngTaskGo || isWanted(gd.arpgInst.findMonsterid);
