import type { Share } from '../../game/data';
import type { Player } from '../../game/field/Player';

/** What battles have brought a player to, and the levels that were paid. */
export interface Achievement {
    level: number;
    taken: number[];
}

/** Pays a level that was reached, once; false: the player has been told that it isn't due. */
export function claimLevel(
    player: Player,
    { level: reached, taken }: Achievement,
    level: number,
    pay: readonly Share[],
): boolean {
    const { server } = player.session;
    if (level < 1 || level > reached || taken.includes(level)) {
        player.session.refuse('当前不能领取');
        return false;
    }
    taken.push(level);
    server.instances.pay(player, pay);
    return true;
}
