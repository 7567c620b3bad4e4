import { ITEM } from '../../../content/tables/items/ids';
import { calendar, dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { GOALS, KICKS, POINT, SETTLED } from './content';

const [NONE, ZONES, DAYS, A_MINUTE] = [-1, 9, 14, 60_000];

/** `numbers`: what the kicks of `day` have brought. */
const kicksOf = kept('penaltyKicks', () => ({ day: 0, numbers: [] as number[], isPaid: false }));
const isSettled = (server: GameServer): boolean => {
    const date = new Date(server.date);
    return 60 * date.getHours() + date.getMinutes() >= SETTLED;
};

/** Yuan of today. */
function paidToday(server: GameServer, { role: { paid } }: Player): number {
    return paid?.day === dayNumber(server.date) ? paid.today + paid.coinsToday : 0;
}

function tell(server: GameServer, player: Player, randomNumber = NONE): void {
    const { numbers } = kicksOf(player.role);
    const rechargeMoney = paidToday(server, player);
    const earned = GOALS.filter(goal => goal <= rechargeMoney).length;
    player.session.send(4256, {
        rechargeMoney,
        randomNumber,
        availableCount: Math.max(0, earned - numbers.length),
        obtainCount: GOALS.length - earned,
        dianQiuRandomBeanList: numbers.map((number, at) => ({ cfgId: 10 * KICKS + at, randomNumber: number })),
    });
}

const kick = ({ random }: GameServer): number => Math.floor(random() * (ZONES + 1));

/**
 * Pays the points of a day that is over or settled, once, and begins the next one. Kicks that a recharge has earned are
 * taken by then, also those of the last hours.
 */
function settle(server: GameServer, player: Player): void {
    const { role } = player;
    const kicks = kicksOf(role);
    const isToday = kicks.day === dayNumber(server.date);
    const isDue = !isToday || isSettled(server);
    const paid = kicks.isPaid ? kicks.numbers.length : 0;
    const yuan = role.paid?.day === kicks.day ? role.paid.today + role.paid.coinsToday : 0;
    const isOn = calendar(role, server.date).day - (dayNumber(server.date) - kicks.day) <= DAYS;
    const earned = isDue && isOn && yuan ? GOALS.filter(goal => goal <= yuan).length : 0;
    while (kicks.numbers.length < earned) kicks.numbers.push(kick(server));
    const points = kicks.numbers.slice(paid).reduce((sum, number) => sum + number, 0);
    if (points && isDue) {
        kicks.isPaid = true;
        server.mails.send(player, {
            title: '点球大战',
            sender: '系统',
            content: `您在点球大战中共得${points}分，奖励如下。`,
            items: `${ITEM.boundLingfu}#${POINT * points}`,
        });
    }
    if (!isToday) Object.assign(kicks, { day: dayNumber(server.date), numbers: [], isPaid: false });
}

export default feature({
    start(server) {
        server.clock.every(A_MINUTE, () => {
            for (const player of server.players()) settle(server, player);
        });
    },
    welcome(server, player) {
        settle(server, player);
        tell(server, player);
    },
    newDay(server, player) {
        settle(server, player);
        tell(server, player);
    },
    paid: (server, player) => tell(server, player),
    requests: {
        4255({ server, player }, activityId) {
            if (player?.session.understands(activityId === KICKS)) tell(server, player);
        },
        4257({ server, player }, activityId, turn) {
            if (!player?.session.understands(activityId === KICKS)) return;
            settle(server, player);
            const { numbers } = kicksOf(player.role);
            if (!player.session.understands(turn === 10 * KICKS + numbers.length)) return;
            if (calendar(player.role, server.date).day > DAYS) return player.session.refuse('活动已结束');
            if (isSettled(server)) return player.session.refuse('今日已结算');
            if ((GOALS[numbers.length] ?? Number.POSITIVE_INFINITY) > paidToday(server, player))
                return player.session.refuse('点球次数不足');
            const number = kick(server);
            numbers.push(number);
            tell(server, player, number);
        },
    },
});
