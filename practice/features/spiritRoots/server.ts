/*
 * Handles the unlocking of destinies, the claiming of titles and the feeding of positions. What a
 * role has unlocked, claimed and gathered lies in its kept record, while the levels of positions
 * lie with the ascents under the same name. Unlocking fills continents, and the number of complete
 * ones sets how far feed may raise a position. Requests are checked first, then paid for, then
 * recorded, and the client is told last.
 */
import type { AscentStep, Attributes } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { ascend, levelsOf } from '../../game/role/ascents';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { attributesIn } from '../../sample/items';
import { destinies, FROM, gainsOf, LEVELS_A_LAND, positions, suits, titles, WORTH } from './content';

/**
 * Kept record, levels and ladder are all looked up by this name, so they must go on sharing it.
 */
const NAME = 'spiritRoots';
/** Things that may feed positions on a day. */
const MOST_USES = 100;

interface Kept {
    /**
     * Ids of destinies; unlock turns away an id that is already here, so there are no duplicates.
     */
    unlocked: number[];
    /**
     * Continents whose title has been given, so that it is given once.
     */
    claimed: number[];
    /** Position -> what it has gathered for its next level. */
    exp: Record<number, number>;
    /**
     * Things fed since the last new day, over all positions together.
     */
    uses: number;
}

const keptOf = kept<Kept>(NAME, () => ({ unlocked: [], claimed: [], exp: {}, uses: 0 }));

const ALL = Object.values(destinies).flat();
/**
 * An unknown continent has an empty list and would pass as complete, so claim tests that the area
 * exists before it asks.
 */
const isComplete = ({ unlocked }: Kept, area: number): boolean =>
    (destinies[area] ?? []).every(({ id }) => unlocked.includes(id ?? 0));
const landsOf = (own: Kept): number => Object.keys(destinies).filter(area => isComplete(own, Number(area))).length;

/**
 * The row's text holds one part per career, joined by '&', and careers count from 1. A level
 * without a row gives undefined; the last level gives an empty cost because it has no nextId.
 */
function stepOf(position: number, level: number, career: number): AscentStep | undefined {
    const row = positions[position]?.[level];
    const texts = row?.attribute?.split('&') ?? [];
    // Its price are the things that have fed it.
    return row && { cost: row.nextId ? [{ itemId: 0, count: 0 }] : [], attributes: attributesIn(texts[career - 1]) };
}

/**
 * Adds up the levels of all positions and takes the highest row reached, not the sum of rows. With
 * 40 levels the rows for 12 and 36 are reached, so the id is 2 and the attributes are those of the
 * second row alone. Below 12 the id is 0.
 */
function suitOf(levels: Readonly<Record<number, number>>): { id: number; attributes: Attributes } {
    const sum = Object.values(levels).reduce((total, level) => total + level, 0);
    const reached = Object.values(suits).filter(({ allLevel = 0 }) => allLevel <= sum);
    return { id: reached.length, attributes: attributesIn(reached.at(-1)?.attribute) };
}

/**
 * Sends a row for each position in the table, with zeros for those never fed, in the ascending
 * order of the numeric keys.
 */
function tellPositions({ role, session }: Player): void {
    const own = keptOf(role);
    const levels = levelsOf(role, NAME);
    const level = Object.keys(positions).map(key => {
        const type = Number(key);
        return { type, level: levels[type] ?? 0, exp: own.exp[type] ?? 0 };
    });
    session.send(236002, { level, useCount: own.uses });
}

function unlock(server: GameServer, player: Player, id: number): void {
    const { role, session } = player;
    const own = keptOf(role);
    const destiny = ALL.find(one => one.id === id);
    // Unknown ids and repeated unlocks end here, before anything is charged.
    if (!session.understands(destiny !== undefined && !own.unlocked.includes(id))) return;
    const from = FROM[(destiny?.area ?? 1) - 1] ?? 0;
    if (role.level < from) return session.refuse(`需要达到${from}级`);
    // Comes after the other checks, so a refused request costs nothing. The id must be recorded
    // before shape runs, since the feature's gains are read from the unlocked list.
    if (!server.chargeAll(player, [{ itemId: id, count: 1 }])) return;
    own.unlocked.push(id);
    session.send(233012, id);
    server.growth.shape(player);
}

function claim(server: GameServer, player: Player, area: number): void {
    const { role, session } = player;
    const own = keptOf(role);
    if (!session.understands(area in destinies)) return;
    if (own.claimed.includes(area)) return session.refuse('称号已激活');
    if (!isComplete(own, area)) return session.refuse('请先激活该大陆的所有生肖守护');
    // Recorded before the title is handed over; a second request then meets the refusal above.
    own.claimed.push(area);
    session.send(233013, area);
    server.looks.give(player, titles[area] ?? 0, 0);
}

/** Feeds a position until it can rise no further; what is too much stays in the bag. */
function feed(server: GameServer, player: Player, lids: readonly number[], position: number): void {
    const { role, session, bag } = player;
    const own = keptOf(role);
    const lands = landsOf(own);
    if (!session.understands(position in positions)) return;
    if (!lands) return session.refuse('激活1个大陆所有生肖守护开启');
    // A function rather than a value, because ascend changes the level while the loop in feed is
    // running.
    const levelOf = (): number => levelsOf(role, NAME)[position] ?? 0;
    // Two limits hold at once: ten levels for each complete continent, and the end of the
    // position's table.
    const canRise = (): boolean =>
        levelOf() < lands * LEVELS_A_LAND && Boolean(positions[position]?.[levelOf()]?.nextId);
    if (!canRise()) return session.refuse('当前已达等级上限');
    if (own.uses >= MOST_USES) return session.refuse('今日升华次数已用完');
    // The set drops ids that the client sent twice. Ids that match nothing in the bag, are no
    // destiny or are kept are passed over without an answer.
    for (const lid of new Set(lids)) {
        const thing = bag.find(lid);
        const destiny = ALL.find(({ id }) => id === thing?.itemId);
        if (!thing || !destiny || bag.isKept(thing)) continue;
        // Limits are tested before each single thing, so feeding stops in the middle of a stack
        // and the rest is not spent.
        while (thing.count > 0 && canRise() && own.uses < MOST_USES) {
            bag.remove(thing, 1);
            own.uses++;
            own.exp[position] = (own.exp[position] ?? 0) + (WORTH[(destiny.area ?? 1) - 1] ?? 0);
            const needed = positions[position]?.[levelOf()]?.exp ?? 0;
            // One subtraction per thing is enough: a thing is worth 20 at most, and no level costs
            // less. At level 1 with 20 gathered, a thing worth 20 makes 40; 30 pay for the rise
            // and 10 remain for level 2.
            if (own.exp[position] < needed) continue;
            own.exp[position] -= needed;
            // The cost is empty because the things removed above have already paid.
            ascend(server, player, NAME, position, { cost: [] });
        }
    }
    // Told once after the loop, however many things were used.
    server.bagChanged(player, REASON.plain);
    tellPositions(player);
}

export default feature({
    ladders: { [NAME]: { step: stepOf, total: suitOf } },
    // Each unlocked destiny adds its attributes for good; what positions and their suit bring
    // comes through the ladder instead.
    gains: role => keptOf(role).unlocked.map(id => attributesIn(gainsOf(id))),
    welcome: (_server, player) => tellPositions(player),
    // Only the daily count starts again; what positions have gathered stays.
    newDay(_server, player) {
        keptOf(player.role).uses = 0;
        tellPositions(player);
    },
    requests: {
        233001({ player }) {
            if (!player) return;
            const { unlocked, claimed } = keptOf(player.role);
            player.session.send(233011, { LingGenTianMingCidList: unlocked, goalsCidList: claimed });
        },
        233002({ server, player }, id) {
            if (player) unlock(server, player, id);
        },
        233003({ server, player }, area) {
            if (player) claim(server, player, area);
        },
        236001({ player }) {
            if (player) tellPositions(player);
        },
        // Ids of things arrive as Long and are turned into plain numbers, which feed uses to look
        // them up in the bag.
        236003({ server, player }, lids, position) {
            if (player)
                feed(
                    server,
                    player,
                    lids.map(lid => lid.toNumber()),
                    position,
                );
        },
    },
});
