/*
 * Sends the requests of the catalogue, apart from the login group, to a player who holds four
 * equal rings, and checks that the insured one survives while others get used up. `hold` refills
 * the bag before each request, `argumentsOf` makes up arguments from the shapes of the codecs, and
 * `held` shows afterwards which rings are left. A second test checks the order in which equal
 * pieces are used.
 */
import { expect, it } from 'vitest';
import { MODELS, type OutId } from '#net/messages/catalogue';
import { blank, type Codec } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import type { Belonging, Refinement } from '../Role';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [GOLD, SOUL] = [499, 1007];
/** A ring, and what is made or handed in together with it. */
const [RING, OTHERS] = [104020, [105020, 106020, 1011, 1021, 1022]];
/** Two recipes that take rings, one that draws something for one, and a set with one. */
const [BETTER, APART, DRAWN, SET] = [4030201, 5000110, 20021, 42103];
/** These change the player. */
const LOGIN = 1;
const [RECYCLE, MAKE, HAND_IN] = [10007, 31003, 4077] as const;

/** Somebody with these rings, and with plenty of all else. */
function owner() {
    // Many of the made-up arguments make no sense to their handlers, so errors that the world
    // reports are ignored here.
    const client = new Client(openWorld({ onError() {} })).enter('tester1');
    const { bag, role } = client.player;
    const hold = (...rings: Refinement[]): Belonging[] => {
        // Emptying the array in place keeps `bag.things` the same object for whoever holds it.
        bag.things.length = 0;
        for (const refined of rings) bag.add({ itemId: RING, count: 1, bound: true, refined });
        for (const itemId of OTHERS) bag.give(itemId, 3, true);
        role.coins = { [GOLD]: 10_000 };
        return bag.things.filter(({ itemId }) => itemId === RING);
    };
    // A ring that was only put on or stored is not lost, so all three places count.
    const held = (): Belonging[] => [...role.bag, ...role.warehouse, ...Object.values(role.worn)];
    return { client, role, hold, held };
}

const lidOf = ({ lid }: Belonging): Long => Long.createLongFromNumber(lid);

/** Something for each argument: `first` for the first number, and all pieces where several are asked for. */
const argumentsOf = (codecs: readonly Codec<unknown>[], first: number, pieces: readonly Belonging[]): unknown[] =>
    codecs.map((codec, at) => {
        const { shape } = codec;
        // The first argument gets the number under test, later ones get 1.
        if (shape === 'vint') return at ? 1 : first;
        // A request for a single piece names the first one, which is the insured ring.
        if (shape === 'long') return pieces.map(lidOf)[0];
        const isList = typeof shape === 'object' && 'list' in shape && shape.list.shape === 'long';
        return isList ? pieces.map(lidOf) : blank(codec);
    });

it('lets no request use up what is insured, while equal pieces go', () => {
    const takers = new Set<number>();
    const lost = new Set<number>();
    // Each number starts in a fresh world, because the requests before it leave their traces on
    // the player.
    for (const first of [1, RING, BETTER, APART, DRAWN, SET]) {
        const { client, role, hold, held } = owner();
        for (const { def } of MODELS.filter(({ def }) => def.group !== LOGIN)) {
            for (const [id, codecs] of Object.entries<readonly Codec<unknown>[]>(def.out)) {
                const [insured, ...others] = hold({}, {}, {}, {});
                if (!insured) throw new Error('No ring');
                // `hold` makes new rings, so the insurance has to name the new `lid` each time.
                role.insured = [insured.lid];
                client.send(Number(id) as OutId, ...(argumentsOf(codecs, first, [insured, ...others]) as never));
                const left = new Set(held().map(({ lid }) => lid));
                if (!left.has(insured.lid)) lost.add(Number(id));
                if (others.some(({ lid }) => !left.has(lid))) takers.add(Number(id));
            }
        }
    }
    expect([...lost]).toEqual([]);
    // Without this, the test would also pass if no request got far enough to use a ring.
    expect([...takers]).toEqual(expect.arrayContaining([RECYCLE, MAKE, HAND_IN]));
});

it('uses up the plainest of equal pieces, and gives back what was set into the last one', () => {
    const { client, hold, held } = owner();
    // The ring with the gem is added first, yet the plain one must go first. The second hand-in
    // takes the precious ring, and its gem turns up in the bag.
    const [precious] = hold({ gemId: SOUL }, {});
    const souls = (): number => client.player.bag.count(SOUL);
    client.ask(HAND_IN, SET);
    expect([held().filter(({ itemId }) => itemId === RING), souls()]).toEqual([[precious], 0]);
    client.ask(HAND_IN, SET);
    expect([held().filter(({ itemId }) => itemId === RING), souls()]).toEqual([[], 1]);
});
