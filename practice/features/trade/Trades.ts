import { Long } from '#net/messages/Long';
import { bagItem } from '../../game/beans';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';

const STATE = { choosing: 1, confirmed: 3, done: 4, cancelled: 5, tooFar: 6 } as const;
type End = typeof STATE.done | typeof STATE.cancelled | typeof STATE.tooFar;
const GOLD = 1;
const MOST_THINGS = 10;
const MOST_CELLS = 10;
const INVITED_FOR = 30;
/** For so many ms after a change nobody confirms: he may have meant what lay there before. */
const READS = 1000;
const long = Long.createLongFromNumber;

interface Side {
    player: Player;
    /** Thing -> how many of it. Things stay in their owner's bag until both have confirmed. */
    things: Map<number, number>;
    /** What had been made of them when the other one was shown them last: he pays for that, too. */
    shown: string;
    gold: number;
    isConfirmed: boolean;
    changedAt: number;
}

type Trade = readonly [Side, Side];

const side = (player: Player): Side => ({
    player,
    things: new Map(),
    shown: '',
    gold: 0,
    isConfirmed: false,
    changedAt: -READS,
});

/** Gems, levels and the like of all that lies on one side. */
const madeOf = ({ player, things }: Side): string =>
    [...things.keys()]
        .map(lid => player.bag.find(lid))
        .map(thing => JSON.stringify([thing?.refined, thing?.piece]))
        .join();

/** Trades between two players: nothing changes hands before both have confirmed the same offers. */
export class Trades {
    private readonly running = new Set<Trade>();
    /** Whom a player has asked, and until when. */
    private readonly asked = new Map<Player, { whom: Player; until: number }>();

    constructor(private readonly server: GameServer) {}

    ask(player: Player, uid: number): void {
        const other = this.server.find(uid);
        const why = !other || other === player ? '对方不在线' : this.whyNot(player, other);
        if (!other || why) return player.session.refuse(why);
        const until = this.server.seconds + INVITED_FOR;
        this.asked.set(player, { whom: other, until });
        other.session.send(104002, { endTime: until, uid: long(player.lid), name: player.name });
        player.session.confirm('已发送交易请求');
    }

    answer(player: Player, inviter: number, agrees: boolean): void {
        const other = this.server.find(inviter);
        const asked = other && this.asked.get(other);
        if (!other || asked?.whom !== player || asked.until < this.server.seconds) {
            if (agrees) player.session.refuse('交易邀请已失效');
            return;
        }
        this.asked.delete(other);
        if (!agrees) return other.session.refuse(`${player.name}拒绝了您的交易请求`);
        const why = this.whyNot(other, player);
        if (why) return player.session.refuse(why);
        const trade: Trade = [side(other), side(player)];
        for (const one of trade) one.player.bag.offered = one.things;
        this.running.add(trade);
        for (const [one, two] of [
            [player, other],
            [other, player],
        ] as const)
            one.session.send(104004, { uid: long(two.lid), name: two.name });
    }

    /** So many of a thing, or of gold without one, lie on the table now. */
    offer(player: Player, lid: number, itemId: number, count: number): void {
        const trade = this.of(player);
        const own = trade?.find(one => one.player === player);
        if (!trade || !own || count < 0) return;
        if (!lid) {
            if (itemId !== GOLD || count > (player.role.coins[GOLD] ?? 0)) return player.session.refuse('金币不足');
            own.gold = count;
        } else if (!count) own.things.delete(lid);
        else {
            if (!this.holds(player, lid, count)) return player.session.refuse('该物品不能交易');
            if (!own.things.has(lid) && own.things.size >= MOST_THINGS) return player.session.refuse('交易栏已满');
            own.things.set(lid, count);
        }
        own.changedAt = this.server.clock.now;
        own.shown = madeOf(own);
        for (const { player: each } of trade) each.session.send(10030, this.beanOf(own));
        for (const one of trade) {
            one.isConfirmed = false; // nobody confirms what it has not seen
            this.tell(trade, one, STATE.choosing);
        }
    }

    confirm(player: Player): void {
        const trade = this.of(player);
        const own = trade?.find(one => one.player === player);
        if (!trade || !own || trade.some(({ changedAt }) => this.server.clock.now < changedAt + READS)) return;
        own.isConfirmed = true;
        this.tell(trade, own, STATE.confirmed);
        if (trade.every(one => one.isConfirmed)) this.swap(trade);
    }

    cancel(player: Player): void {
        const trade = this.of(player);
        if (trade) this.end(trade, STATE.cancelled);
    }

    /** Ends the trades of those who have gone, fallen or walked away. */
    look(): void {
        for (const trade of this.running) {
            const [{ player: one }, { player: two }] = trade;
            if (
                [one, two].some(player => player.session.player !== player || player.hp <= 0) ||
                !this.isSameMap(one, two)
            )
                this.end(trade, STATE.cancelled);
            else if (distance(one, two) > MOST_CELLS) this.end(trade, STATE.tooFar);
        }
    }

    isTrading(player: Player): boolean {
        return this.of(player) !== undefined;
    }

    /** Whether only this player's own word is missing. */
    partnerHasConfirmed(player: Player): boolean {
        return this.of(player)?.some(one => one.player !== player && one.isConfirmed) ?? false;
    }

    private whyNot(one: Player, two: Player): string {
        if (this.of(one) || this.of(two)) return '正在交易中';
        const isNear = this.isSameMap(one, two) && distance(one, two) <= MOST_CELLS;
        return isNear ? '' : '距离过远，无法进行交易';
    }

    private isSameMap(one: Player, two: Player): boolean {
        return this.server.world.fieldOf(one) === this.server.world.fieldOf(two);
    }

    private of(player: Player): Trade | undefined {
        return [...this.running].find(trade => trade.some(one => one.player === player));
    }

    private holds({ bag, role }: Player, lid: number, count: number): boolean {
        const thing = bag.find(lid);
        return Boolean(thing && !thing.bound && thing.count >= count && !role.insured.includes(lid));
    }

    /** Everything at once, or nothing: what has changed since the offer ends the trade with a word. */
    private swap(trade: Trade): void {
        const goods = trade.map(({ player, things }) =>
            [...things].flatMap(([lid, count]) => {
                const thing = player.bag.find(lid);
                return thing && this.holds(player, lid, count) ? [{ thing, count }] : [];
            }),
        );
        const [first, second] = trade;
        const isThere = trade.every(
            (one, at) =>
                goods[at]?.length === one.things.size &&
                (one.player.role.coins[GOLD] ?? 0) >= one.gold &&
                madeOf(one) === one.shown,
        );
        const sharesOf = (at: number) => (goods[at] ?? []).map(({ thing, count }) => ({ itemId: thing.itemId, count }));
        const hasRoom = trade.map(({ player }, at) => player.bag.takes(sharesOf(1 - at), false));
        if (!isThere || hasRoom.includes(false)) {
            for (const [at, { player }] of trade.entries()) {
                const why = hasRoom[at] ? '对方背包空间不足' : '背包空间不足';
                player.session.refuse(isThere ? why : '交易物品已变动');
            }
            return this.end(trade, STATE.cancelled);
        }
        for (const [at, { player }] of trade.entries())
            for (const { thing, count } of goods[at] ?? []) player.bag.remove(thing, count);
        for (const [at, { player, gold }] of trade.entries()) {
            const other = at ? first.player : second.player;
            for (const { thing, count } of goods[at] ?? []) {
                const isWhole = thing.count === 0; // a piece keeps its number and what was made of it
                const { itemId, refined, piece, lid } = thing;
                other.bag.add({ itemId, count, bound: false, refined, piece, ...(isWhole && { lid }) });
            }
            if (gold) {
                player.bag.give(GOLD, -gold, false);
                other.bag.give(GOLD, gold, false);
            }
        }
        this.end(trade, STATE.done);
        for (const { player } of trade) this.server.bagChanged(player, REASON.plain);
    }

    private end(trade: Trade, state: End): void {
        this.running.delete(trade);
        for (const { player } of trade) {
            player.bag.offered = new Map();
            player.session.send(104007, { state, uid: long(player.lid) });
        }
    }

    private tell(trade: Trade, { player }: Side, state: number): void {
        for (const one of trade) one.player.session.send(104007, { state, uid: long(player.lid) });
    }

    private beanOf({ player, things, gold }: Side) {
        const goods = [...things].flatMap(([lid, count]) => {
            const thing = player.bag.find(lid);
            return thing ? [bagItem({ ...thing, count })] : [];
        });
        const money = gold ? [bagItem({ lid: 0, itemId: GOLD, count: gold, bound: false, cell: 0 })] : [];
        return { uid: long(player.lid), itemList: [...goods, ...money] };
    }
}
