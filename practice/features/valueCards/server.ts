import { dayNumber } from '../../game/activities/calendar';
import { postRewards } from '../../game/activities/unfetched';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { CARDS, cardDays } from './content';

const DAY = 86_400;

interface Held {
    /** The first second of its first day, and the end of the last one. */
    begin: number;
    end: number;
    /** The day on which the last reward was claimed. */
    claimed: number;
}

/** Cards by their type. */
const cardsOf = kept<Record<number, Held>>('valueCards', () => ({}));
const midnight = (date: number): number => new Date(date).setHours(0, 0, 0, 0) / 1000;

/** What a card brings on a day since 1970. */
function rowOn(day: number, { type, days, product }: (typeof CARDS)[number], { begin }: Held) {
    const passed = day - dayNumber(begin * 1000);
    return cardDays[type]?.[product]?.[passed % days];
}

/** Each day of a card is paid for: what was not fetched on days that are over comes by letter. */
function payMissed(server: GameServer, player: Player): void {
    const rewards = CARDS.flatMap(card => {
        const held = cardsOf(player.role)[card.type];
        if (!held) return [];
        const missed = [];
        const end = Math.min(dayNumber(server.date), dayNumber(held.end * 1000));
        for (let day = Math.max(held.claimed + 1, dayNumber(held.begin * 1000)); day < end; day++)
            missed.push(...shares(rowOn(day, card, held)?.rate));
        held.claimed = Math.max(held.claimed, end - 1);
        return missed;
    });
    postRewards(server, player, rewards);
}

function tell(server: GameServer, player: Player): void {
    player.session.send(
        4244,
        CARDS.flatMap(card => {
            const held = cardsOf(player.role)[card.type];
            if (!held) return [];
            const kind = { type: card.type, cfgId: card.product };
            if (held.end <= server.seconds) return { ...kind, beginTime: 0, endTime: 0, reward: [] };
            const { id = 0 } = rowOn(dayNumber(server.date), card, held) ?? {};
            const reward = held.claimed === dayNumber(server.date) ? [id] : [];
            return { ...kind, beginTime: held.begin, endTime: held.end, reward };
        }),
    );
}

export default feature({
    newDay(server, player) {
        payMissed(server, player);
        tell(server, player);
    },
    paid(server, player, product) {
        const card = CARDS.find(one => one.product === product);
        if (!card) return;
        const cards = cardsOf(player.role);
        const old = cards[card.type];
        const isRunning = old !== undefined && old.end > server.seconds;
        const held = isRunning ? old : { begin: midnight(server.date) + 1, end: midnight(server.date), claimed: -1 };
        cards[card.type] = { ...held, end: held.end + card.days * DAY };
        tell(server, player);
    },
    requests: {
        4243({ server, player }) {
            if (player) tell(server, player);
        },
        4242({ server, player }, rowId, activityId) {
            const card = CARDS.find(({ id }) => id === activityId);
            const held = player && card && cardsOf(player.role)[card.type];
            if (!player || !card) return;
            if (!held || held.end <= server.seconds) return player.session.refuse('尚未激活');
            const today = dayNumber(server.date);
            const row = rowOn(today, card, held);
            if (row?.id !== rowId || held.claimed === today) return player.session.refuse('奖励已经领取');
            if (!server.activities.give(player, shares(row.rate))) return;
            held.claimed = today;
            tell(server, player);
        },
    },
});
