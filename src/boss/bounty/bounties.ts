import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { destinationsOf } from '../lists/destinations';
import { firstNumber } from '../model/monsters';

/** A kind of monster that a bounty asks for. */
export interface Prey {
    mid: number;
    count: number;
    /** The bounty. */
    type: number;
    /** Where it lives. */
    tips: string;
    /** Its place on the bounty's list. */
    index: number;
}

/** Whom a bounty asks for. Of alternatives the first one is shown. */
export function preyOf({ type, monsterId, tips }: Row<'xuanShang'>): Prey[] {
    const places = tips.split('&');
    return monsterId.split('&').map((entry, index) => {
        const [mid = 0, count = 0] = readNumbers(entry.split('|')[0] ?? '');
        return { mid, count, type, tips: places[index] ?? '', index };
    });
}

/** The kind of goal that is a kill. */
const KILL = 335;

/** Sends the player to where a monster lives. */
export function goAfter(monsterId: number): void {
    const listed = Object.values(cm.bossTiaoZhan).find(({ showid }) => firstNumber(showid) === monsterId);
    const [way] = listed ? destinationsOf(listed).open : [];
    if (way) {
        Logic.deliverToFindNpc(way.deliverId, true, { prey: monsterId });
        return;
    }
    const place = Object.values(cm.goals).find(
        ({ type, param, mapId }) => type === KILL && mapId !== '' && firstNumber(param) === monsterId,
    );
    if (!place) return;
    gd.arpgInst.headFor(0, monsterId);
    gd.map.gotoStagePoint(firstNumber(place.x), firstNumber(place.y), firstNumber(place.mapId));
}
