import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { kept } from '../role/kept';
import { calendar } from './calendar';

const TALISMANS = 2;

/** Activity -> on how many days its buyer has been in the game since, the day of the purchase included. */
const fundsOf = kept<Record<number, number>>('funds', () => ({}));

export const fundDays = (role: Role, activity: number): number => fundsOf(role)[activity] ?? 0;

/** Funds pay a part on each day on which their buyer comes; days that were missed only come later. */
export class Funds {
    constructor(private readonly server: GameServer) {}

    tell({ role, session }: Player): void {
        const funds = Object.keys(fundsOf(role)).map(Number);
        if (funds.length) session.send(4071, funds);
    }

    beginDay(role: Role): void {
        const funds = fundsOf(role);
        for (const id of Object.keys(funds).map(Number)) funds[id] = (funds[id] ?? 0) + 1;
    }

    /** The player wants a fund for money of the game. */
    buy(player: Player, id: number): void {
        const { day } = calendar(player.role, this.server.date);
        const fund = this.server.activities.open(player).find(one => one.id === id && one.does === 'fund');
        const price = this.server.data.fundPrice(id);
        if (!fund || day > fund.days || !price) return player.session.refuse('活动已结束');
        if (fundDays(player.role, id)) return player.session.refuse('该基金已经购买');
        if (this.server.charge(player, TALISMANS, price)) this.open(player, id);
    }

    owns({ role }: Player, product: number): boolean {
        const id = this.server.data.fundOf(product);
        return id > 0 && fundDays(role, id) > 0;
    }

    /** The player has paid money for a product, which may be a fund's. */
    paid(player: Player, product: number): void {
        const id = this.server.data.fundOf(product);
        if (id && !fundDays(player.role, id)) this.open(player, id);
    }

    private open(player: Player, id: number): void {
        fundsOf(player.role)[id] = 1;
        this.tell(player);
        const group = this.server.data.activities.find(one => one.id === id)?.group;
        if (group) this.server.activities.showGroup(player, group);
    }
}
