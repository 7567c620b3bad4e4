import type { DailyGift } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from '../role/Bag';
import { dayNumber } from './calendar';
import type { Due } from './due';

const STATE = { open: 0, ready: 1, taken: 2 };
const CENTS = 100;

/** Gifts for what a player recharges on one day. */
export class DailyGifts {
    constructor(private readonly server: GameServer) {}

    /** All gifts of today, and what was recharged for them. */
    tell(player: Player): void {
        const { ever = 0, coins = 0 } = player.role.paid ?? {};
        const total = this.today(player);
        player.session.send(39106, {
            infos: this.server.data.dailyGifts.map((gift, at) => ({
                cfgId: gift.id,
                sequence: at + 1,
                state: this.stateOf(player, gift),
            })),
            dayTotalRecharge: total,
            lifeTotalRecharge: ever + coins,
            dayRealTotalRecharge: total,
            lifeRealTotalRecharge: ever,
        });
    }

    claim(player: Player, id: number): void {
        const gift = this.server.data.dailyGifts.find(one => one.id === id);
        if (!gift || this.stateOf(player, gift) !== STATE.ready) return player.session.refuse('当前不能领取');
        if (!player.bag.takes(gift.rewards, true)) return player.session.refuse('背包空间不足');
        for (const { itemId, count } of gift.rewards) player.bag.give(itemId, count, true);
        const { activities } = player.role;
        activities.gifts = [...(activities.gifts ?? []), id];
        this.server.bagChanged(player, REASON.plain);
        this.tell(player);
    }

    due(server: GameServer, player: Player): Due[] {
        const ready = this.server.data.dailyGifts.filter(
            gift => gift.money && this.stateOf(player, gift, server) === STATE.ready,
        );
        return ready.map(({ id, rewards }) => ({ name: `daily gift ${id}`, rewards }));
    }

    private stateOf(player: Player, { id, money }: DailyGift, server = this.server): number {
        if (player.role.activities.gifts?.includes(id)) return STATE.taken;
        return this.today(player, server) >= money ? STATE.ready : STATE.open;
    }

    /** Cents. */
    private today({ role: { paid } }: Player, { date } = this.server): number {
        const isToday = paid?.day === dayNumber(date);
        return isToday ? CENTS * (paid.today + paid.coinsToday) : 0;
    }
}
