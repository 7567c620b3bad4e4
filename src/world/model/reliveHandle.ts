import { cm } from '#core/cm';
import type { DeathRecord } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { MapClass } from '#core/registries/MapClass';
import { PatrolState } from '#core/registries/PlayMode';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { MapModel } from '#net/messages/groups/MapModel';
import { clock } from '#platform/clock';
import { isAlive } from '../ai/enemies';
import { registry } from '../ai/registry';
import type { ArpgInstanceData } from './ArpgInstanceData';

const HEAVEN_ROAD = MapClass.heavenRoad;
const ROAD_RESULT = 891;
const FIRST_ROAD = 100001;
const CROSS_SIEGE = 121379;
const SIEGE_RUNS = 1;
/** Maps whose question has a text of its own. */
const OTHER_TEXT = [68, 70];
/** A forced revival waits so long when the server names no time. */
const FORCED_WAIT = 5;
/** Ms in which the player sees its figure fall, before anything is asked. */
const FALLS = 1000;
const NO_DIALOG = 2;
const AT_HOME = 1;

/** The own player has died: asks how to go on, as the map allows. */
export function reliveHandle(instance: ArpgInstanceData, record: DeathRecord): void {
    const map = cm.map[gd.map.curMapId];
    registry.own?.changeZuoqiAnimal();
    instance.fellInInstance = instance.cfgId > 0;
    instance.hasFallen = true;
    if (gd.setting.allmapid.includes(gd.map.curMapId)) gd.setting.mapDeadCount++;
    if (map?.cls === HEAVEN_ROAD) {
        const { cfgId } = gd.tongtianroad;
        uim.show(ROAD_RESULT, new UIData({ configId: cfgId > 0 ? cfgId : FIRST_ROAD, success: 0 }));
        return;
    }
    if (instance.isDuoqi) {
        instance.isDuoqi = false;
        uim.hide(UIType.DuoQiProgressCtrl);
    }
    instance.dieCount = record.dieCount;
    if (map?.canBuyRelive === NO_DIALOG) return;
    const question = map && questionOf(map, record);
    if (question) clock.after(FALLS, () => ask(question));
    gd.player.sendNotif(Notif.ownHpChanged);
    gd.player.sendNotif(Notif.ownPlayerDied);
    const { autopatrol } = gd;
    if (!autopatrol.isRechargeXunhang || !autopatrol.guajiState || !autopatrol.isAutoFuhuo) return;
    autopatrol.changeMap = PatrolState.revived;
    autopatrol.changeIndex();
    MapModel.ins().send25(AT_HOME);
}

function ask(question: object): void {
    const { own } = registry;
    if (own && !isAlive(own)) Logic.showReliveDialog(new UIData(question));
}

/** The text, the countdown and the price of the question; none where the map asks nothing. */
function questionOf(map: Row<'map'>, record: DeathRecord): object | null {
    const killer = map.killname || record.killerName;
    const name = /[<>]/.test(killer) ? '***' : killer;
    const param = [name ? `【${name}】` : ''];
    const times = Math.max(0, record.autoReliveTime - FALLS) / 1000;
    switch (map.canBuyRelive) {
        case 0:
            return times > 0 ? { id: 75, param, times } : null;
        case 3:
            return { id: 182, param, times, auto: true };
        case 4:
            return { id: 130, param, times, auto: true };
        case 8:
            return { id: 130, param, times: times || FORCED_WAIT, force: true };
        case 1:
        case 6: {
            const isSiege = map.id === CROSS_SIEGE && gd.kuafusbk.kfSbkInfo?.state === SIEGE_RUNS;
            if (isSiege) return { id: 130, param, times: times || FORCED_WAIT, force: true };
            const [base = 0, step = 0, cap = 0] = readNumbers(map.hereReliveCost);
            const free = record.leftFreeReliveCount;
            return {
                id: OTHER_TEXT.includes(map.cls) ? 153 : 74,
                param,
                times,
                cost: `2#${Math.min(base + step * record.dieCount, cap)}`,
                txt: free ? `免费(${free}次)` : null,
                autoForce: map.canBuyRelive === 6,
            };
        }
        default:
            return null;
    }
}
