import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns } from '#core/late';
import { PatrolState, PlayMode } from '#core/registries/PlayMode';
import { MapModel } from '#net/messages/groups/MapModel';
import { TOWN } from '../scene/mapPlaces';
import { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import { isPlayer } from './enemies';
import { heal, isHealing, isOnPatrol } from './healing';
import { OpenRequest } from './OpenRequest';
import { registry } from './registry';

const EVERYBODY = 4;
/** The row that times the patrol; its fourth number is for how many seconds a map may stay empty. */
const TIMING = 300001;
const EMPTY_FOR = 3;

/** The automatic patrol: from map to map of a list, home to heal, and back at whoever attacks. */
export class AutoGuajiAI extends ArpgFirstPlayerAI {
    private readonly teleport = new OpenRequest();
    private readonly changeMode = new OpenRequest();

    protected override patrol(): void {
        this.startGuaji();
    }

    /** One look at the patrol, while the player is entitled to it and has it on. Whoever was sent home is healed first. */
    startGuaji(): void {
        const { autopatrol, arpgInst, map } = gd;
        if (isOnPatrol() && autopatrol.isShoudong) return begin();
        if (isHealing()) return this.treat();
        if (!isOnPatrol()) return;
        if (autopatrol.isAutoFanji) this.strikeBack();
        if (autopatrol.isAutoXunhang && autopatrol.patrolMap.length) this.moveOn();
        if (arpgInst.autoFightType !== PlayMode.fight && map.curMapId !== TOWN) autopatrol.guajiState = false;
    }

    /** Heals before it goes on. */
    treat(): void {
        heal(() => this.fightOn());
    }

    /** To the map of the current entry of the list. */
    toDeliverMap(): void {
        const { autopatrol, map } = gd;
        const place = cm.patrolMap[Number(autopatrol.patrolMap[autopatrol.curIndex]?.split('#')[1])];
        const target = place && cm.deliver[Number(place.param)];
        if (!target || target.toMapId === map.curMapId) return;
        if (checkCondition(place.conditions)) this.teleport.once(() => Logic.deliverToFindNpc(target.id, true));
        else autopatrol.guajiState = false;
    }

    /** Well again: back to the fight that it was sent home from. */
    protected fightOn(): void {}

    /** At whoever attacked the player in the last seconds. */
    private strikeBack(): void {
        const { arpgInst } = gd;
        const target = registry.find(registry.own?._entityTargetId);
        const attacker = registry.find(arpgInst.checkAttackYou());
        if (attacker && isPlayer(attacker)) {
            if (arpgInst.fightModel !== EVERYBODY) this.changeMode.once(() => MapModel.ins().send29(EVERYBODY));
            emIns.selectEntity(attacker.uid);
            arpgInst.fanjiPlayer = attacker.playerObject;
        } else if (!arpgInst.checkAttackYou()) {
            if (target && isPlayer(target)) emIns.selectEntity(null);
            arpgInst.fanjiPlayer = null;
        }
    }

    /** A map without monsters for a while: on to the next one. */
    private moveOn(): void {
        const { autopatrol } = gd;
        this.toDeliverMap();
        if (Object.keys(registry.monsters()).length) {
            autopatrol.curNullTime = 0;
            return;
        }
        const now = DateUtil.serverNow();
        const patience = Number(String(cm.patrolMap[TIMING]?.param ?? '').split('#')[EMPTY_FOR]) * 1000;
        if (!autopatrol.curNullTime) autopatrol.curNullTime = now;
        else if (now >= autopatrol.curNullTime + patience) {
            autopatrol.curNullTime = 0;
            autopatrol.changeIndex();
            this.toDeliverMap();
        }
    }
}

/** The player has started the patrol. */
function begin(): void {
    Object.assign(gd.autopatrol, { isShoudong: false, changeMap: PatrolState.underWay, curNullTime: 0 });
    gd.arpgInst.setAutoFight(PlayMode.fight);
}
