import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { readNumbers } from '#core/text/lists';
import type { Player } from '../entities/Player';
import { ArpgFirstPlayerAI, Done } from './ArpgFirstPlayerAI';
import { OpenRequest } from './OpenRequest';
import { isClose } from './ranges';
import { registry } from './registry';

/** Where escorts run unless the cart was seen elsewhere, and the challenge that leads to their NPC. */
const ESCORT_MAP = 5279;
const ESCORT = 404;

/** Keeps the own player beside its escort cart. */
export class AutoEscotAI extends ArpgFirstPlayerAI {
    private readonly request = new OpenRequest();

    override check(entity: Player): number {
        if (!this.checkBase(entity) || this.isHeld(entity)) return Done.nothing;
        const { yabiao, arpgInst, map } = gd;
        if (!yabiao.lid || yabiao.lid.isZero()) {
            arpgInst.setAutoFight();
            return Done.moved;
        }
        const cart = registry.find(yabiao.lid.toString());
        const place = cart ?? lastSeen();
        if (!place || (!cart && map.curMapId !== roadOf())) {
            this.request.once(() => goBack(place));
            return Done.moved;
        }
        if (entity.isMove || isClose(entity.gridX, entity.gridY, place.gridX, place.gridY, 1)) return Done.nothing;
        return this.stepTowards(entity, place, false) ? Done.moved : Done.nothing;
    }
}

interface Place {
    gridX: number;
    gridY: number;
}

const roadOf = (): number => gd.yabiao.carMapId || ESCORT_MAP;

function lastSeen(): Place | null {
    const { carGridX: gridX, carGridY: gridY } = gd.yabiao;
    return gridX !== undefined && gridY !== undefined ? { gridX, gridY } : null;
}

/** To the cart's map, or to the NPC that sends escorts out when the cart was never seen. */
function goBack(place: Place | null): void {
    if (place) gd.map.gotoStagePoint(place.gridX, place.gridY, roadOf());
    else Logic.deliverToFindNpc(readNumbers(cm.bossTiaoZhan[ESCORT]?.deliver ?? '')[0] ?? 0);
}
