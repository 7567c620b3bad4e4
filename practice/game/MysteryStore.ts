import { dayNumber } from './activities/calendar';
import type { MysteryOffer } from './data';
import type { Player } from './field/Player';
import type { GameServer } from './GameServer';
import { REASON } from './role/Bag';

const DRAWN = 6;

/** Draws some bargains for each player every day; each is sold once. */
export class MysteryStore {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const { offers, bought } = this.drawOf(player);
        player.session.send(106007, { randomCfgId: offers, buyItem: bought });
    }

    buy(player: Player, id: number): void {
        const offer = this.server.data.mysteries.find(one => one.id === id);
        if (!offer || offer.product || !this.isFor(player, id)) return player.session.refuse('购买次数不足！');
        if (!player.bag.takes([offer], false)) return player.session.refuse('背包空间不足');
        if (!this.server.charge(player, offer.money, offer.price)) return;
        player.bag.give(offer.itemId, offer.count, false);
        this.server.bagChanged(player, REASON.plain);
        this.sold(player, offer);
    }

    /** Whether a product may be paid for with money: those of this store only while they are drawn. */
    allows(player: Player, product: number): boolean {
        const offer = this.server.data.mysteries.find(one => one.product === product);
        return !offer || this.isFor(player, offer.id);
    }

    /** Something was paid for with money, and handed over. */
    paid(player: Player, product: number): void {
        const offer = this.server.data.mysteries.find(one => one.product === product);
        if (offer) this.sold(player, offer);
    }

    private sold(player: Player, { id }: MysteryOffer): void {
        this.drawOf(player).bought.push(id);
        this.show(player);
    }

    private isFor(player: Player, id: number): boolean {
        const { offers, bought } = this.drawOf(player);
        return offers.includes(id) && !bought.includes(id);
    }

    private drawOf({ role }: Player): { offers: number[]; bought: number[] } {
        const day = dayNumber(this.server.date);
        if (role.mystery?.day !== day) {
            const all = this.server.data.mysteries.map(({ id }) => id);
            const offers: number[] = [];
            while (offers.length < DRAWN && all.length)
                offers.push(...all.splice(Math.floor(this.server.random() * all.length), 1));
            role.mystery = { day, offers, bought: [] };
        }
        return role.mystery;
    }
}
