import type { Share } from '../data';
import { features } from '../features';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { calendar } from './calendar';
import type { Due } from './due';

/** Stacks in a letter: whoever fetches it needs room for all of them at once. */
const MOST = 6;

/** The server as it was at another date, for whoever asks it what "today" has brought. */
export const serverAt = (server: GameServer, date: number): GameServer =>
    Object.create(server, { date: { value: date }, seconds: { value: Math.floor(date / 1000) } }) as GameServer;

/** All that the player can fetch on the server's day. */
export function dueTo(server: GameServer, player: Player): Due[] {
    const { day } = calendar(player.role, server.date);
    return [
        ...server.activities.due(server, player),
        ...server.onlineTime.due(server, player),
        ...server.dailyGifts.due(server, player),
        ...server.weekly.due(server, player),
        ...server.tasks.due(player),
        ...features().flatMap(one => one.due?.(server, player) ?? []),
    ].filter(({ until = day }) => day <= until);
}

/** What could be fetched before a new day began, and can't any more, comes by letter. */
export function postLapsed(server: GameServer, player: Player, before: readonly Due[]): void {
    const names = new Set(dueTo(server, player).map(({ name }) => name));
    const lapsed = before.filter(({ name }) => !names.has(name));
    const rewards = lapsed.flatMap(one => one.rewards);
    for (const { fetched } of lapsed) fetched?.();
    postRewards(server, player, rewards);
}

/** Sends what can't be fetched any more. */
export function postRewards(server: GameServer, player: Player, rewards: readonly Share[]): void {
    const sums = new Map<number, number>();
    for (const { itemId, count } of rewards) sums.set(itemId, (sums.get(itemId) ?? 0) + count);
    const things = [...sums].flatMap(([itemId, count]) => {
        const { kind, stack = 1 } = server.data.item(itemId) ?? {};
        const most = kind === 'currency' ? count : stack;
        return Array.from(
            { length: Math.ceil(count / most) },
            (_, at) => `${itemId}#${Math.min(most, count - at * most)}`,
        );
    });
    while (things.length)
        server.mails.send(player, {
            title: '未领取的奖励',
            sender: '系统',
            content: '您有奖励在到期前尚未领取，现随信送达。',
            items: things.splice(0, MOST).join('&'),
        });
}
