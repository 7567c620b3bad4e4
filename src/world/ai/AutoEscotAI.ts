import { cm } from '#core/cm';
import type { Place } from '#core/contracts/YaBiaoContract';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { readNumbers } from '#core/text/lists';
import type { Player } from '../entities/Player';
import { journey } from '../map/journey';
import { ArpgFirstPlayerAI, Done } from './ArpgFirstPlayerAI';
import { heal, isHealing } from './healing';
import { OpenRequest } from './OpenRequest';
import { isClose } from './ranges';
import { Step } from './SteeredAI';

/** The challenge that leads to the NPC of escorts. */
const ESCORT = 404;

/** Keeps the own player beside its escort cart. Whoever was sent home is healed first. */
export class AutoEscotAI extends ArpgFirstPlayerAI {
    protected override readonly isLeading = true;
    private readonly request = new OpenRequest();

    protected override act(entity: Player): number {
        const { yabiao, arpgInst, map } = gd;
        if (!yabiao.lid || yabiao.lid.isZero()) {
            arpgInst.setAutoFight();
            return Done.moved;
        }
        if (isHealing()) {
            heal(() => {}); // his place is beside the cart again
            return Done.nothing;
        }
        const { place } = yabiao;
        if (place?.mapId !== map.curMapId) {
            this.request.once(() => goBack(place));
            return Done.moved;
        }
        if (entity.isMove || isClose(entity.gridX, entity.gridY, place.gridX, place.gridY, 1)) return Done.nothing;
        return this.stepTowards(entity, place, false) === Step.goes ? Done.moved : Done.nothing;
    }
}

/** To the cart's map, or to the NPC that sends escorts out when the cart was never seen. */
function goBack(place: Place | null): void {
    if (!place) return void Logic.deliverToFindNpc(readNumbers(cm.bossTiaoZhan[ESCORT]?.deliver ?? '')[0] ?? 0);
    gd.map.gotoStagePoint(place.gridX, place.gridY, place.mapId);
    journey.cancel(); // from there it goes on by itself
}
