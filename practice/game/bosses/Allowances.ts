import type { Monster } from '../field/Monster';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { notesOf } from './notes';

/** Under this kind the client wants to hear how many are left of all groups. */
const ALL = 16;

/** Some bosses leave something for a player only so many times a day; more can be bought. */
export class Allowances {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const { taken, bought } = notesOf(this.server, player);
        const { bossClaims } = this.server.data;
        const groups = bossClaims.map(({ group }) => group);
        const left = bossClaims.reduce(
            (sum, { group, free }) => sum + free + (bought[group] ?? 0) - (taken[group] ?? 0),
            0,
        );
        const { session } = player;
        session.send(
            30003,
            groups.map(group => ({ group, count: taken[group] ?? 0 })),
        );
        session.send(
            30005,
            groups.map(group => ({ group, count: bought[group] ?? 0 })),
        );
        session.send(30016, {
            beans: [
                ...groups.map(group => ({ monsterType: group, affiliationCount: taken[group] ?? 0 })),
                { monsterType: ALL, affiliationCount: left },
            ],
            buyBeans: groups.map(group => ({ monsterType: group, bugAffiliationCount: bought[group] ?? 0 })),
        });
    }

    /** The player has felled a boss; answers whether it leaves something for him. */
    grants(player: Player, { breed }: Monster): boolean {
        const claims = this.server.data.bossClaims.find(({ monsters }) => monsters.includes(breed.id));
        if (!claims) return true;
        const { group, free } = claims;
        const { taken, bought } = notesOf(this.server, player);
        const count = taken[group] ?? 0;
        if (count >= free + (bought[group] ?? 0)) {
            player.session.refuse('今日归属次数已用完，没有掉落');
            return false;
        }
        taken[group] = count + 1;
        this.show(player);
        return true;
    }

    buy(player: Player, group: number): void {
        const claims = this.server.data.bossClaims.find(one => one.group === group);
        if (!claims) return;
        const { bought } = notesOf(this.server, player);
        const count = bought[group] ?? 0;
        if (count >= claims.most) return player.session.refuse('今日购买次数已达上限');
        if (!this.server.charge(player, claims.price.itemId, claims.price.count)) return;
        bought[group] = count + 1;
        this.show(player);
    }
}
