/*
 * Runs a daily lottery of sticks: a player draws one, may exchange it for another at a price, and
 * takes its rewards, which makes room for the next draw. The state lives in the role's sticks, and
 * drawn is 0 while none is waiting. Drawing, buying and telling go through today first, so the
 * counts belong to the current day before they are checked or changed.
 */
import { dayNumber, unusedOf } from '../activities/calendar';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { rules } from '../rules';
import { REASON } from './Bag';

/**
 * Bought sticks add to the free ones: with 3 bought and 2 used, one more than the free number is
 * left.
 */
const leftOf = ({ used, bought }: Role['sticks']): number => rules.sticks.free + bought - used;

/** The player's sticks; a new day brings new ones. A drawn one stays until it is taken, a bought one until it is used. */
function today({ date }: GameServer, { sticks }: Role): Role['sticks'] {
    const day = dayNumber(date);
    // The new values are worked out before Object.assign writes them, so leftOf still sees the
    // counts of the old day.
    if (sticks.day !== day) Object.assign(sticks, { day, used: 0, bought: unusedOf(sticks.bought, leftOf(sticks)) });
    return sticks;
}

export function tellSticks(server: GameServer, { role, session }: Player): void {
    const sticks = today(server, role);
    session.send(259007, {
        configId: sticks.drawn,
        surplusCount: leftOf(sticks),
        surplusBuyCount: rules.sticks.sold - sticks.bought,
    });
}

export function drawStick(server: GameServer, player: Player): void {
    const { role, session } = player;
    const sticks = today(server, role);
    if (sticks.drawn) return session.refuse('请先领取已抽的灵签');
    if (leftOf(sticks) <= 0) return session.refuse('剩余次数不足');
    sticks.used++;
    sticks.drawn = anyStick(server);
    tellSticks(server, player);
}

/** Puts a lesser stick back and draws another one. */
export function exchangeStick(server: GameServer, player: Player): void {
    const { role, session } = player;
    const stick = server.data.sticks.get(role.sticks.drawn);
    // Ends here both when no stick is drawn and when the drawn one has no price for an exchange.
    if (!stick?.exchange.length) return session.refuse('当前灵签不可更换');
    // The price comes before the draw, so whoever can't pay keeps the old stick. An exchange
    // doesn't count as a use.
    if (!server.chargeAll(player, stick.exchange)) return;
    role.sticks.drawn = anyStick(server);
    tellSticks(server, player);
}

export function takeStick(server: GameServer, player: Player): void {
    const { role, session, bag } = player;
    const stick = server.data.sticks.get(role.sticks.drawn);
    if (!stick) return session.refuse('请先抽取灵签');
    // Without room for all rewards nothing is given, and the stick stays drawn for a later try.
    if (!bag.takes(stick.rewards, true)) return session.refuse('背包空间不足');
    for (const { itemId, count } of stick.rewards) bag.give(itemId, count, true);
    server.bagChanged(player, REASON.plain);
    role.sticks.drawn = 0;
    tellSticks(server, player);
}

export function buyStick(server: GameServer, player: Player): void {
    const { itemId, count } = server.data.stickPrice;
    const sticks = today(server, player.role);
    if (sticks.bought >= rules.sticks.sold) return player.session.refuse('今日购买次数已达上限');
    if (!server.charge(player, itemId, count)) return;
    sticks.bought++;
    tellSticks(server, player);
}

function anyStick({ data, random }: GameServer): number {
    const sticks = [...data.sticks];
    // Picks by weight: with weights 1 and 3 and a random number of 0.5, luck starts at 2, falls to
    // 1 after the first stick and to -2 after the second, which is chosen. A stick of weight 0
    // can't be found, since it never moves luck below zero.
    let luck = random() * sticks.reduce((sum, [, { weight }]) => sum + weight, 0);
    const found = sticks.find(([, { weight }]) => {
        luck -= weight;
        return luck < 0;
    });
    return found?.[0] ?? 0;
}
