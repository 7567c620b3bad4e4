/*
 * Gives each player one order at a time to kill a leader of monsters, up to three paid ones a day.
 * The right kill in time makes an order done, and taking the reward brings the next. The order
 * lives in a single kept record per role that is changed in place, and the client is told after
 * each change. A check every minute catches orders that ran out and players who have grown strong
 * enough.
 */
import { blankAnswer } from '#net/messages/catalogue';
import { PAY, payOf } from '../../../content/tables/instanceBoxes';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { DOUBLING, LASTS, ORDERS } from './content';

const STATE = { none: 0, running: 2, done: 3 };
const [A_DAY, A_MINUTE] = [3, 60_000];
const OWN = 1;
/** Orders that have stood for so many seconds don't open by themselves: whoever comes into the game has other things to do. */
const NO_NEWS = 15;
/**
 * The count left falls when a reward is taken, not when an order comes. The id 0 means no order.
 */
const orderOf = kept('imperialOrder', () => ({ id: 0, state: STATE.none, until: 0, left: A_DAY }));

function tell({ role, session }: Player): void {
    const { id, state, until, left } = orderOf(role);
    const order = ORDERS.find(one => one.id === id);
    session.send(
        242004,
        order
            ? {
                  configId: id,
                  monsterConfigId: order.monster,
                  state,
                  time: until,
                  type: OWN,
                  killCount: left,
                  aidCount: 0,
                  refreshCount: 0,
                  linkID: `2#${order.way}`,
              }
            : blankAnswer(242004),
    );
}

/** The next order comes by itself as long as the day has some left. `ago`: for how many seconds it has stood already. */
function give(server: GameServer, player: Player, ago = 0): void {
    const order = orderOf(player.role);
    const fitting = ORDERS.filter(({ level }) => level <= player.role.level);
    // At level 8 three orders fit, and 0.5 gives Math.floor(1.5) = 1, the second. If none fits,
    // next is undefined and the order is cleared.
    const next = fitting[Math.floor(fitting.length * server.random())];
    if (next && order.left > 0)
        Object.assign(order, { id: next.id, state: STATE.running, until: server.seconds + LASTS - ago });
    else Object.assign(order, { id: 0, state: STATE.none, until: 0 });
    tell(player);
}

/** The player has let its order's time run out, or has become strong enough for its first one. */
function isDue(server: GameServer, { role }: Player): boolean {
    const { id, state, until, left } = orderOf(role);
    if (!id) return left > 0 && ORDERS.some(({ level }) => level <= role.level);
    // A done order isn't due: it waits for its reward, however late.
    return state === STATE.running && until <= server.seconds;
}

export default feature({
    start(server) {
        server.clock.every(A_MINUTE, () => {
            for (const player of server.players()) if (isDue(server, player)) give(server, player, NO_NEWS);
        });
    },
    welcome(server, player) {
        if (!orderOf(player.role).id || isDue(server, player)) give(server, player, NO_NEWS);
        else tell(player);
    },
    newDay(server, player) {
        // An order under way is kept, with the count for the day full again.
        orderOf(player.role).left = A_DAY;
        if (orderOf(player.role).id) tell(player);
        else give(server, player);
    },
    did(server, player, deed, what) {
        const order = orderOf(player.role);
        // A kill after the time has run out doesn't count, even if the check of the minute hasn't
        // come yet.
        if (deed !== 'kill' || order.state !== STATE.running || order.until <= server.seconds) return;
        if (ORDERS.find(({ id }) => id === order.id)?.monster !== what) return;
        order.state = STATE.done;
        tell(player);
    },
    requests: {
        242002({ server, player }) {
            // A swap starts the full time anew and takes nothing from the day; the same order may
            // come again.
            if (player && orderOf(player.role).state === STATE.running) give(server, player);
        },
        242005({ server, player }, isDoubled) {
            if (!player) return;
            const order = orderOf(player.role);
            if (order.state !== STATE.done) return player.session.refuse('皇榜任务尚未完成');
            if (isDoubled && !server.charge(player, DOUBLING.itemId, DOUBLING.count)) return;
            // Counted down before the next order is given: after the third reward left is 0, so
            // give clears the order instead. Either way the done state is gone, and the reward
            // can't be taken twice.
            order.left--;
            for (let times = isDoubled ? 2 : 1; times > 0; times--)
                server.instances.pay(player, shares(payOf(PAY.medium)));
            give(server, player);
        },
    },
});
