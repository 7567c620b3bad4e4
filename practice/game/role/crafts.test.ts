/*
 * Sends the requests that change single pieces of gear: forging, souls, spirit levels, infused
 * positions and insurance. A piece is followed by its lid, which stays the same while it is worn,
 * forged or put back into the bag. Before each test comes a new world with a player of level 10,
 * and the helpers set exact amounts so that prices can be read from what is left.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, CHARM, ORE, SOUL, SPIRIT, METEOR, WEAPON_SOUL] = [499, 6, 1001, 1201, 1211, 1213, 1214];
/** First steps, and a weapon that can be insured. */
const [DRUM, IMPERIAL_SWORD, GLAIVE, INSURABLE] = [113231, 117011, 113301, 101120];
const [WORN, IN_BAG] = [0, 1];
const lidOf = (thing: { lid: number } | undefined): Long => Long.createLongFromNumber(thing?.lid ?? 0);

/**
 * Kept apart from the client, so that a test can leave and enter the same world again.
 */
let server: GameServer;
let owner: Client;

beforeEach(() => {
    server = openWorld();
    owner = new Client(server).enter('tester1');
    owner.player.role.level = 10;
});

const held = (...items: number[]): number[] => items.map(id => owner.player.bag.total(id));
/**
 * Pays out what is there first, so the totals become exactly `things` instead of adding up.
 */
const hold = (things: Record<number, number>): void => {
    for (const [id, count] of Object.entries(things)) {
        const { bag } = owner.player;
        bag.pay(Number(id), bag.total(Number(id)));
        bag.give(Number(id), count, true);
    }
};
function wear(itemId: number, slot: number): Long {
    hold({ [itemId]: 1 });
    // The lid has to be read before the piece is put on, while the bag still has it.
    const lid = lidOf(owner.player.bag.things.find(thing => thing.itemId === itemId));
    owner.ask(13017, 1, Long.Zero, slot, lid);
    return lid;
}
/**
 * Answers only what came since the previous call; the tests rely on that when they expect a single
 * refusal.
 */
const refusals = (): string[] => owner.all(7002);

it('forges a worn piece into the next one for the price that was chosen, or leaves all as it was', () => {
    const lid = wear(DRUM, 323);
    hold({ [GOLD]: 150, [ORE]: 2, [CHARM]: 12 });
    owner.ask(31019, DRUM, 1);
    expect([refusals(), held(GOLD, ORE, CHARM)]).toEqual([['铁矿石不足'], [150, 2, 12]]);
    const { attack } = owner.player.body;
    // The second price takes 10 charms and leaves ore and gold alone.
    owner.ask(31019, DRUM, 2);
    expect([owner.last(13005).equipChange[0]?.changeEquip?.itemId, held(GOLD, ORE, CHARM)]).toEqual([
        DRUM + 1,
        [150, 2, 2],
    ]);
    expect([lidOf(owner.player.role.worn[323]), owner.player.body.attack > attack]).toEqual([lid, true]);
    // The worn piece is DRUM + 1 by now, so a request for DRUM finds nothing.
    owner.ask(31019, DRUM, 2);
    expect(refusals()).toEqual(['没有可升级的装备']);
});

it('puts a soul into a worn piece, keeps it there in the bag, and gives it back', () => {
    const lid = wear(INSURABLE, 1);
    hold({ [GOLD]: 1000, [SOUL]: 2 });
    const { maxHp } = owner.player;
    owner.ask(13042, 1, SOUL);
    expect([owner.last(13043), held(SOUL, GOLD)]).toEqual([{ type: WORN, lid, gemId: SOUL }, [1, 800]]);
    expect(owner.player.maxHp).toBeGreaterThan(maxHp);
    owner.ask(13042, 1, SOUL);
    expect([refusals(), held(SOUL)]).toEqual([['该装备已经附魂'], [1]]);

    owner.ask(13003, 1, Long.Zero, 1);
    expect(owner.last(10003).itemList.find(item => item?.lid.equals(lid))?.gemId).toBe(SOUL);
    // The piece lies in the bag now, hence the other place. Taking the soul out costs 100 gold,
    // from 800 to 700, and returns the soul.
    owner.ask(13044, lid, IN_BAG, 0);
    expect([owner.last(13043), held(SOUL, GOLD)]).toEqual([{ type: IN_BAG, lid, gemId: 0 }, [2, 700]]);
    expect(owner.player.maxHp).toBe(maxHp);
});

it('raises the spirit of pieces level by level up to the last', () => {
    const lid = wear(IMPERIAL_SWORD, 701);
    hold({ [SPIRIT]: 100 });
    for (let level = 1; level <= 8; level++) {
        owner.ask(13082, lid, 701, WORN);
        expect(owner.last(13083)).toEqual({ equipId: lid, chaoticPowerLevel: level });
    }
    // Taken after the eighth level, to show that the refused ninth request costs nothing.
    const left = held(SPIRIT);
    owner.ask(13082, lid, 701, WORN);
    expect([refusals(), held(SPIRIT)]).toEqual([['当前已满级'], left]);
});

it('infuses the position of a divine weapon, which stays so when the weapon is forged anew', () => {
    owner.ask(275003, 330);
    expect(refusals()).toEqual(['请先穿戴神兵']);
    wear(GLAIVE, 330);
    hold({ [WEAPON_SOUL]: 1, [GOLD]: 1000, [METEOR]: 3 });
    owner.ask(275003, 330);
    owner.ask(31019, GLAIVE, 1);
    owner.ask(275002);
    // The level belongs to position 330 and not to the piece: one infusion makes it 2, and forging
    // the weapon into GLAIVE + 1 leaves it there.
    expect([owner.last(275001), owner.player.role.worn[330]?.itemId]).toEqual([[{ pos: 330, level: 2 }], GLAIVE + 1]);
});

it('insures a piece once, keeps it from being dropped and recycled, and pays half back', () => {
    const lid = wear(INSURABLE, 1);
    hold({ [GOLD]: 500 });
    const piece = { count: 1, iId: lid };
    owner.ask(116001, lid);
    expect([owner.last(116002), held(GOLD)]).toEqual([{ isInsure: true, equipBean: [piece] }, [300]]);
    // Insuring twice is silent and free: the gold stays at 300, and the one refusal below is that
    // of the drop.
    owner.ask(116001, lid);
    owner.ask(13003, 1, Long.Zero, 1);
    owner.ask(67046, lid, 1);
    expect([refusals(), held(GOLD)]).toEqual([['已投保或交易中的装备不能丢弃'], [300]]);
    owner.ask(10007, [lid]);
    expect([refusals(), held(GOLD)]).toEqual([['请选择要回收的装备'], [300]]);

    // The new client is told of the insurance on entering, so it outlasts the connection. Ending
    // it pays back 100 of the 200.
    owner.leave();
    owner = new Client(server).enter('tester1');
    expect(owner.last(116002)).toEqual({ isInsure: false, equipBean: [piece] });
    owner.ask(116003, lid);
    expect([owner.last(116004), held(GOLD)]).toEqual([lid, [400]]);
});
