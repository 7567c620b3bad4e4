/*
 * Carries out the use of a thing from the bag: finds its stacks, checks whether the player may use
 * it, and lets a feature or the thing's effect act. Both answer how many were used up, and only
 * then are the things removed, the rest begun and the client and tasks told. An answer of 0 leaves
 * the bag as it was, so an effect that refuses has to do so before it changes anything. Draws and
 * treasure maps leave early, because they aren't used up here.
 */
import type { Effect, ItemData } from '../data';
import { ofFeatures } from '../features';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { hitPoints } from '../World';
import { REASON } from './Bag';
import { showDraw } from './draws';
import { swallow } from './elixirs';
import { learnSignature } from './signatures';
import { strengthenTo } from './strength';
import { showSpot } from './treasure';

/** A group of things that rest together, among the cool-downs. */
const GROUP_REST = 7;
const PLAIN_NUMBER = 0;
/** What the client says of a key: which cells it is to open. */
const FOR_WAREHOUSE = 2;
/**
 * Upper limits for the total number of cells, not for the cells added by keys.
 */
const MOST_CELLS = { bag: 144, warehouse: 240 };
const TRIES = 200;

export interface Use {
    itemId: number;
    /** 0: any stack of the thing. */
    lid: number;
    count: number;
    /**
     * Its meaning depends on the effect: the position to strengthen, the kind of cells to unlock,
     * or the number of the chosen thing.
     */
    param: number;
}

/** Uses a thing, if the player may, and tells what comes of it. */
export function useItem(server: GameServer, player: Player, { itemId, lid, count, param }: Use): void {
    const { bag, role, session } = player;
    // This is a list of its own, so removing stacks from the bag later doesn't disturb the loop
    // over it.
    const stacks = bag.things.filter(one => (lid ? one.lid === lid : one.itemId === itemId));
    const [thing] = stacks;
    const item = thing && server.data.item(thing.itemId);
    if (!thing || !item || player.hp <= 0) return;
    // A use registered by a feature goes before the effect in the item's data.
    const use = ofFeatures('uses')[item.id];
    if (!item.effect && !use) return session.refuse('该物品不能直接使用');
    const whyNot = unfit(item, role);
    if (whyNot) return session.refuse(whyNot);
    // Things of one group share their rest, so using one blocks the others too. The client is sent
    // the end times instead of a refusal.
    if (item.rest && server.clock.now < (player.rests.get(item.rest.group) ?? 0)) return tellRests(server, player);
    if (item.effect?.does === 'draw') return showDraw(server, player, item);
    if (item.effect?.does === 'dig') return showSpot(server, player, item.id, item.effect);
    const held = stacks.reduce((sum, stack) => sum + stack.count, 0);
    // Holds the wish between 1 and what is there: 25 asked with 5 held becomes 5, and 0 becomes 1.
    const times = Math.max(1, Math.min(count, held));
    const used = use
        ? use(server, player, times, param)
        : item.effect
          ? perform(server, player, item.effect, times, param)
          : 0;
    if (!used) return;
    // Spreads the amount over the stacks in order: 5 used from stacks of 3 and 4 take 3 from the
    // first and 2 from the second.
    let left = used;
    for (const stack of stacks) {
        const part = Math.min(left, stack.count);
        if (part > 0) bag.remove(stack, part);
        left -= part;
    }
    if (item.rest) {
        player.rests.set(item.rest.group, server.clock.now + item.rest.ms);
        tellRests(server, player);
    }
    server.bagChanged(player, REASON.plain);
    session.send(10005, item.id);
    server.tasks.count(player, 'use', item.id, used);
}

/**
 * A career or sex of 0 in the data suits everybody.
 */
function unfit({ level, career, sex }: ItemData, role: Role): string | undefined {
    if (level > role.level) return '角色等级不足';
    if (career && career !== role.career) return '职业不符合！';
    return sex && sex !== role.sex ? '角色性别不符' : undefined;
}

/** Answers how many were used up; 0: it did not work. */
function perform(
    server: GameServer,
    player: Player,
    effect: Exclude<Effect, { does: 'draw' | 'dig' }>,
    times: number,
    param: number,
): number {
    switch (effect.does) {
        case 'restore':
            restore(server, player, effect);
            return 1;
        case 'goHome': {
            const { map, x, y } = server.data.home;
            // Whoever is held back stays where they are, and the 0 keeps the thing from being used
            // up.
            if (server.world.holds(player, map)) return 0;
            server.world.moveTo(player, map, x, y);
            return 1;
        }
        case 'goAnywhere':
            goAnywhere(server, player);
            return 1;
        case 'dress':
            return server.looks.give(player, effect.look, effect.days) ? 1 : 0;
        case 'temper':
            // May answer less than was asked for, as the day's limit can cut the number short.
            return swallow(server, player, times);
        case 'sign':
            return learnSignature(player, effect.signature) ? 1 : 0;
        case 'strengthen':
            return strengthenTo(server, player, param, effect.level) ? 1 : 0;
        case 'unlockCells':
            return unlock(player, times, param === FOR_WAREHOUSE ? 'warehouse' : 'bag');
        case 'choose':
            return choose(server, player, effect, times, param) ? times : 0;
        case 'open':
            return open(player, effect, times) ? times : 0;
    }
}

function restore({ world }: GameServer, player: Player, { hp, mp }: { hp: number; mp: number }): void {
    // Only the missing health is healed and shown: with 20 missing, a potion of 50 heals 20. At
    // full health it is still used up, but no number is told.
    const healed = Math.min(hp, player.maxHp - player.hp);
    player.hp += healed;
    player.role.mp = Math.min(player.maxMp, player.role.mp + mp);
    const field = world.fieldOf(player);
    if (healed > 0) world.tell(field, player, 67125, { targetId: player.lid, param: healed, piaozi: PLAIN_NUMBER });
    world.tell(field, player, 69004, hitPoints(player));
}

/** To some free cell of the same map. */
function goAnywhere({ world, random }: GameServer, player: Player): void {
    const field = world.fieldOf(player);
    const { columns, rows } = field.grid;
    // The number of tries is limited, so a map with hardly a free cell can't keep the loop
    // running; without a hit the player stays put.
    for (let i = 0; i < TRIES; i++) {
        const [x, y] = [Math.floor(random() * columns), Math.floor(random() * rows)];
        // Cells with a gate are passed over even when they are free.
        if (field.isFree(x, y) && !field.gateAt(x, y)) return world.moveTo(player, player.role.map, x, y);
    }
}

function unlock({ role, bag, session }: Player, keys: number, where: keyof typeof MOST_CELLS): number {
    const field = where === 'bag' ? 'bagCells' : 'warehouseCells';
    // Keys beyond the limit are kept: with 142 of 144 cells open, 5 keys open 2, and the answer 2
    // uses up only that many.
    const opened = Math.min(keys, MOST_CELLS[where] - role[field]);
    if (opened <= 0) {
        session.refuse('没有可以开启的格子');
        return 0;
    }
    role[field] += opened;
    if (where === 'warehouse') session.send(10027, role.warehouseCells);
    else session.send(10008, { addGridCount: opened, emptyGridCount: bag.free, maxGridCount: bag.cellCount });
    return opened;
}

/** Every group of a box gives the first thing that fits who opens it. */
function open({ role, bag, session }: Player, { groups }: Extract<Effect, { does: 'open' }>, times: number): boolean {
    // The order within a group matters, since the first fitting entry wins. A group in which
    // nothing fits adds nothing.
    const content = groups.flatMap(
        group => group.find(({ career, sex }) => isFor(career, role.career) && isFor(sex, role.sex)) ?? [],
    );
    const given = content.map(({ itemId, count }) => ({ itemId, count: count * times }));
    // Room is checked for everything together before the first thing is given, so a box is never
    // half emptied. The boxes themselves still lie in the bag at this point.
    if (!bag.takes(given, true)) {
        session.refuse('背包空间不足');
        return false;
    }
    for (const { itemId, count } of given) bag.give(itemId, count, true);
    return true;
}

/** Gives the thing with this number as often as bags are opened. */
function choose(
    server: GameServer,
    player: Player,
    { choices, price }: Extract<Effect, { does: 'choose' }>,
    times: number,
    param: number,
): boolean {
    const { bag, session } = player;
    const chosen = choices.find(({ itemId }) => itemId === param);
    if (!chosen) {
        session.refuse('请选择想要的奖励');
        return false;
    }
    const { itemId, count } = chosen;
    if (!bag.takes([{ itemId, count: count * times }], true)) {
        session.refuse('背包空间不足');
        return false;
    }
    // Charged only after the choice and the room are settled, so neither of those refusals costs
    // anything. Three bags cost three times the price.
    if (price && !server.charge(player, price.itemId, price.count * times)) return false;
    bag.give(itemId, count * times, true);
    return true;
}

/**
 * A wanted 0 means no restriction.
 */
const isFor = (wanted: number, own: number): boolean => !wanted || wanted === own;

function tellRests({ clock }: GameServer, { rests, session }: Player): void {
    // Rests are kept on the scale of clock.now, while the client gets dates: one that ends 3000 ms
    // from now is sent as the current date plus 3000.
    session.send(
        8068,
        [...rests].map(([key, until]) => ({ type: GROUP_REST, key, endTime: clock.date + until - clock.now })),
    );
}
