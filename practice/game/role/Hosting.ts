import { blankAnswer } from '#net/messages/catalogue';
import type { Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from './Bag';

/** Minutes that count, as usual and when the player has extended them. */
const [MOST, MOST_EXTENDED] = [480, 1440];
/** Price of taking everything twice. */
const DOUBLING = { money: 2, price: 10 };
const EARNED = { kind: 2, text: 2780 };
const MOST_ENTRIES = 20;

/** What a role has earned in its player's absence, until it is fetched. */
export interface Idle {
    minutes: number;
    rewards: Share[];
    /** What its errands have brought. */
    errands: Share[];
    isExtended: boolean;
    /** When what was earned: in seconds since 1970, "item#count&…". */
    entries: { at: number; what: string }[];
}

export const newIdle = (): Idle => ({ minutes: 0, rewards: [], errands: [], isExtended: false, entries: [] });

/** Pays for the time in which nobody plays a role. */
export class Hosting {
    constructor(private readonly server: GameServer) {}

    /** The player is back: counts the time since it left. */
    count({ role }: Player): void {
        const { seconds, data } = this.server;
        const { idle, leftAt } = role;
        role.leftAt = 0;
        const most = idle.isExtended ? MOST_EXTENDED : MOST;
        const minutes = leftAt ? Math.min(most - idle.minutes, Math.floor((seconds - leftAt) / 60)) : 0;
        if (minutes <= 0 || !data.hostingYield(role.level)) return;
        const { rewards, errands } = data.hostingPay(role.level, minutes);
        idle.minutes += minutes;
        idle.rewards = sum([...idle.rewards, ...rewards]);
        idle.errands = sum([...idle.errands, ...errands]);
        const what = rewards.map(({ itemId, count }) => `${itemId}#${count}`).join('&');
        idle.entries = [{ at: seconds, what }, ...idle.entries].slice(0, MOST_ENTRIES);
    }

    tell({ role, session }: Player): void {
        const { minutes, rewards, errands, isExtended, entries } = role.idle;
        session.send(260002, {
            ...blankAnswer(260002),
            activited: Number(isExtended),
            offLineTime: minutes,
            rewardList: rewards,
            taskRewards: errands,
            logs: entries.map(({ at, what }) => ({
                type: EARNED.kind,
                logTime: at,
                logLangId: EARNED.text,
                logParams: [what],
            })),
            rewardMultiple: this.server.data.hostingYield(role.level),
        });
    }

    claim(player: Player, isDoubled: boolean): void {
        const { idle } = player.role;
        if (!idle.rewards.length) return player.session.refuse('没有可以领取的收益');
        const paid = idle.rewards.map(({ itemId, count }) => ({ itemId, count: isDoubled ? 2 * count : count }));
        if (!player.bag.takes(paid, true)) return player.session.refuse('背包空间不足');
        if (isDoubled && !this.server.charge(player, DOUBLING.money, DOUBLING.price)) return;
        Object.assign(idle, { minutes: 0, rewards: [] });
        this.give(player, paid);
        player.session.send(260004, paid);
        this.tell(player);
    }

    /** Hands over what errands have brought; clients ask for it also when there is nothing. */
    claimErrands(player: Player): void {
        const { idle } = player.role;
        if (!idle.errands.length) return;
        if (!player.bag.takes(idle.errands, true)) return player.session.refuse('背包空间不足');
        this.give(player, idle.errands.splice(0));
        this.tell(player);
    }

    extend(player: Player): void {
        player.role.idle.isExtended = true;
        this.tell(player);
    }

    private give(player: Player, shares: readonly Share[]): void {
        for (const { itemId, count } of shares) player.bag.give(itemId, count, true);
        this.server.bagChanged(player, REASON.plain);
    }
}

function sum(shares: readonly Share[]): Share[] {
    const counts = new Map<number, number>();
    for (const { itemId, count } of shares) counts.set(itemId, (counts.get(itemId) ?? 0) + count);
    return [...counts].map(([itemId, count]) => ({ itemId, count }));
}
