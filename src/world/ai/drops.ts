import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { MapModel } from '#net/messages/groups/MapModel';
import { clock } from '#platform/clock';
import type { DropEntity } from '../entities/DropEntity';
import type { Entity } from '../entities/Entity';
import type { DropObject } from '../entities/objects/DropObject';
import { isClose } from './ranges';
import { registry } from './registry';

/** Monsters whose drops only their owner may take for a while, team or not. */
const CLOSED_TYPE = 16;

/** One drop that may be fetched: how far it is (squared, in cells), and what its beam says of its worth. */
export interface DropChoice {
    dis: number;
    target: DropEntity;
    beam: number;
}

const beamOf = ({ dropdata }: DropObject): number => Number(dropdata?.[ITEM.dropBeam]) || 0;
const itemIdOf = ({ dropdata }: DropObject): number => Number(dropdata?.[ITEM.id]) || 0;

const inTeam = (): boolean => Boolean(gd.group.myTeam && !gd.group.myTeam.groupId.isZero());

/** Whether the time is over for which it is kept for its owner. */
const isReleased = ({ dropTime, protectedTime }: DropObject): boolean =>
    Math.floor(DateUtil.serverNow() / 1000) - dropTime > protectedTime / 1000;

/** Whether the server would give it to the player. */
export function mayTake(drop: DropObject): boolean {
    const { player, group } = gd;
    const { ownerId, ownerUnionId } = drop;
    const isOwned = ownerId.equals(player.uid);
    if (cm.getMonsterConfig(drop.monsterId)?.type === CLOSED_TYPE) return isOwned || isReleased(drop);
    if (group.isTeamMenber(ownerId.toString())) return true;
    if (!ownerUnionId.isZero()) return ownerUnionId.equals(player.unionid);
    if (isOwned) return inTeam() || !player.autoPet(); // else the pet fetches it
    return ownerId.isZero() || isReleased(drop);
}

/** Whether somebody else has left it lying. */
export const isLeftover = ({ ownerId }: DropObject): boolean =>
    !ownerId.isZero() && !ownerId.equals(gd.player.uid) && !gd.group.isTeamMenber(ownerId.toString());

/** Whether the player wants it and may have it. */
export const checkPick = (drop: DropObject): boolean =>
    !drop.pickUping && gd.player.checkPinkuUp(itemIdOf(drop)) && mayTake(drop);

/** How often, and when, a thing was asked for. The server does not answer when it says no. */
const asked = new WeakMap<DropObject, { times: number; at: number }>();
/** So often, and after so many ms, it is asked for again. */
const [TRIES, AGAIN] = [3, 5000];

/** Whether it was asked for in vain, just now or again and again. */
export function isHopeless(drop: DropObject): boolean {
    const { times = 0, at = 0 } = asked.get(drop) ?? {};
    return times >= TRIES || (times > 0 && clock.now - at < AGAIN);
}

function markAsked(drop: DropObject): void {
    asked.set(drop, { times: (asked.get(drop)?.times ?? 0) + 1, at: clock.now });
    drop.pickUping = true;
    drop.pickUpTime = clock.now;
    gd.bag.reachFor(drop);
}

/** Asks for what lies on a cell, or with a wider reach for all around it that the bag can hold. */
export function pickupServer(gridX: number, gridY: number): void {
    const reach = gd.player.getShiQuFanWei();
    const wanted: DropObject[] = [];
    const below: DropObject[] = [];
    for (const { gameObject: drop } of Object.values(registry.drops())) {
        if (reach > 0 && drop.ownerUnionId.isZero()) {
            const isNear = isClose(gridX, gridY, drop.gridX, drop.gridY, reach);
            if (isNear && wanted.length < gd.bag.emptyItemGridCount && itemIdOf(drop) && checkPick(drop))
                wanted.push(drop);
        } else if (drop.gridX === gridX && drop.gridY === gridY && !drop.pickUping && mayTake(drop)) below.push(drop);
    }
    const single = below.find(drop => !isHopeless(drop)) ?? below[0];
    if (single) {
        MapModel.ins().send31(single.id);
        markAsked(single);
    }
    for (const drop of wanted) markAsked(drop);
    if (wanted.length) MapModel.ins().send69(wanted.map(({ id }) => id));
}

/** What lies on standable cells and passes `accept`, the most precious and then the nearest first. */
export function sortDrops({ gridX, gridY }: Entity, accept: (drop: DropEntity) => boolean): DropChoice[] {
    const choices: DropChoice[] = [];
    for (const target of Object.values(registry.drops())) {
        const drop = target.gameObject;
        if (!gd.map.checkCanStand(drop.gridX, drop.gridY) || !accept(target)) continue;
        const dis = (drop.gridX - gridX) ** 2 + (drop.gridY - gridY) ** 2;
        choices.push({ dis, target, beam: beamOf(drop) });
    }
    return choices.sort((a, b) => Number(b.beam > 0) - Number(a.beam > 0) || a.dis - b.dis);
}
