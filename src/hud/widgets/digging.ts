import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { MapModel } from '#net/messages/groups/MapModel';
import { registry } from '#world/ai/registry';
import type { ShovelBtn } from './ShovelBtn';

const DIG_TIME = 10301;
/** An NPC whose function says how far around it one may dig. */
const FIRE = 'gouhuo';

interface Point {
    x: number;
    y: number;
}

/** Digs for treasure, or walks to the place first. */
export function wa(button: ShovelBtn | null): void {
    const { own } = registry;
    const { arpgInst } = gd;
    if (arpgInst.diging) return ncm.err(Lang.get('挖掘中'));
    if (button?.cding) return ncm.err(Lang.get('道具冷却中，请稍后再试'));
    if (own?.pathArr?.length) return ncm.err(Lang.get('移动中不能挖宝'));
    const points = arpgInst.treasurePoint ?? [];
    if (!own || !points.length) return;
    const reach = points.length === 1 ? reachOfFire() : 0;
    const isHere = ({ x, y }: Point): boolean => Math.abs(own.gridX - x) <= reach && Math.abs(own.gridY - y) <= reach;
    if (points.some(isHere)) return begin(button);
    const distance = ({ x, y }: Point): number => (own.gridX - x) ** 2 + (own.gridY - y) ** 2;
    const nearest = points.reduce((best, point) => (distance(point) < distance(best) ? point : best));
    gd.map.gotoStagePoint(nearest.x, nearest.y, 0, true);
    ncm.err(Lang.get(points.length > 1 ? '默认前往最近挖宝点' : '前往龙柱'), getCol(TextStyle.good));
}

function begin(button: ShovelBtn | null): void {
    const totalTime = readNumbers(globalText(DIG_TIME))[2] ?? 0;
    gd.arpgInst.diging = true;
    button?.setState('digging');
    gd.arpgInst.sendNotif(Notif.progressStarted, {
        totalTime,
        limitTime: totalTime,
        typeStr: '挖宝中',
        callback: new CallBack3(() => {
            MapModel.ins().send44();
            gd.arpgInst.setAutoFight(gd.arpgInst.autoFightType === PlayMode.fight ? PlayMode.byHand : PlayMode.fight);
        }),
    });
}

function reachOfFire(): number {
    for (const { npcObject } of Object.values(registry.npcs())) {
        const text = String(cm.npc[npcObject.config.id]?.function ?? '');
        if (text.includes(FIRE)) return Number(text.split('#')[1]) || 0;
    }
    return 0;
}
