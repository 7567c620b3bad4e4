import type { BountyData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from '../role/Bag';
import { notesOf } from './notes';

/** Rewards for those who kill what is on a list. */
export class Bounties {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const { kills, paid } = notesOf(this.server, player);
        player.session.send(
            108001,
            this.server.data.bounties.map(({ id, prey }) => ({
                type: id,
                killInfoList: prey.map(({ monster, count }) => Number((kills[id]?.[monster] ?? 0) >= count)),
                hasDraw: paid.includes(id),
                killCount: prey.map(({ monster, count }) => ({
                    key: monster,
                    value: Math.min(count, kills[id]?.[monster] ?? 0),
                })),
            })),
        );
    }

    /** Every bounty counts that the player may take by now. */
    killed(player: Player, monster: number): void {
        const { kills, paid } = notesOf(this.server, player);
        let isNews = false;
        for (const { id, prey, level } of this.server.data.bounties) {
            const wanted = prey.find(one => one.monster === monster);
            if (!wanted || paid.includes(id) || player.role.level < level) continue;
            kills[id] ??= {};
            const count = (kills[id][monster] ?? 0) + 1;
            if (count > wanted.count) continue;
            kills[id][monster] = count;
            isNews = true;
        }
        if (isNews) this.show(player);
    }

    claim(player: Player, id: number): void {
        const bounty = this.server.data.bounties.find(one => one.id === id);
        if (!bounty || !this.isDone(player, bounty)) return player.session.refuse('悬赏尚未完成');
        const { paid } = notesOf(this.server, player);
        if (paid.includes(id)) return player.session.refuse('奖励已经领取');
        if (!player.bag.takes(bounty.rewards, true)) return player.session.refuse('背包空间不足');
        for (const { itemId, count } of bounty.rewards) player.bag.give(itemId, count, true);
        paid.push(id);
        this.server.bagChanged(player, REASON.plain);
        this.show(player);
    }

    private isDone(player: Player, { id, prey }: BountyData): boolean {
        const kills = notesOf(this.server, player).kills[id] ?? {};
        return prey.every(({ monster, count }) => (kills[monster] ?? 0) >= count);
    }
}
