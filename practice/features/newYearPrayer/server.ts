/*
 * Lets a player shake five words, exchange single ones for a price, and collect a reward for the
 * largest number of equal words. The state per role is either a set waiting to be collected or
 * none: shaking needs the second, exchanging and collecting need the first. Collecting keeps the
 * words but marks them as taken, which permits the next shake. `due` offers an uncollected set as
 * a reward too.
 */
import { ITEM } from '../../../content/tables/items/ids';
import { calendar, dayNumber } from '../../game/activities/calendar';
import { LAST_DAY } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { CHANGE, PRAYER, SHAKE, WORTH } from './content';

/**
 * Places in a set, different words, and free shakes a day.
 */
const [PLACES, WORDS, FREE] = [5, 5, 1];

/** `day`: the last one on which it was free. */
const prayerOf = kept('newYearPrayer', () => ({ words: [] as number[], isTaken: false, day: 0, free: 0 }));

/**
 * Counts for each word how often it occurs and takes the highest count as index: 2, 2, 5, 2, 1 has
 * three alike and brings 30. The leading 0 covers the empty set, where `Math.max` would otherwise
 * yield -Infinity.
 */
const worthOf = (words: readonly number[]): number =>
    WORTH[Math.max(0, ...words.map(word => words.filter(one => one === word).length))] ?? 0;

/**
 * The stored count matters only on the day it was written; on another day it is ignored, so no
 * reset is needed at midnight.
 */
function freeOf(server: GameServer, { role }: Player): number {
    const { day, free } = prayerOf(role);
    return FREE - (day === dayNumber(server.date) ? free : 0);
}

function tell(server: GameServer, player: Player): void {
    const { words, isTaken } = prayerOf(player.role);
    player.session.send(4264, {
        received: Number(isTaken),
        word: words,
        freeCount: freeOf(server, player),
        reward: words.length ? [{ key: ITEM.boundLingfu, value: worthOf(words) }] : [],
    });
}

export default feature({
    welcome: tell,
    // Nothing is due without words or once they were taken. `fetched` sets the same mark as
    // request 4265, so that request refuses the set afterwards.
    due(_server, { role }) {
        const prayer = prayerOf(role);
        if (!prayer.words.length || prayer.isTaken) return [];
        const rewards = [{ itemId: ITEM.boundLingfu, count: worthOf(prayer.words) }];
        const fetched = (): void => void Object.assign(prayer, { isTaken: true });
        return [{ name: 'prayer', rewards, until: LAST_DAY, fetched }];
    },
    newDay: tell,
    requests: {
        // Place 0 shakes the whole set; 1 to 5 exchanges the word at that place.
        4263({ server, player }, activityId, place) {
            if (!player?.session.understands(activityId === PRAYER && place >= 0 && place <= PLACES)) return;
            if (calendar(player.role, server.date).day > LAST_DAY) return player.session.refuse('活动已结束');
            const prayer = prayerOf(player.role);
            const isWaiting = prayer.words.length > 0 && !prayer.isTaken;
            // `>` binds before `!==`: the request is refused if a set waits and place is 0, or if
            // none waits and place is above 0. Otherwise a shake could overwrite a reward not yet
            // collected.
            if (isWaiting !== place > 0) return player.session.refuse(isWaiting ? '请先领取奖励' : '请先摇一摇');
            const isFree = !place && freeOf(server, player) > 0;
            // The free shake skips the charge, and an exchange is never free. This stands after
            // the other checks, so a refused request costs nothing.
            if (!isFree && !server.charge(player, ITEM.boundLingfu, place ? CHANGE : SHAKE)) return;
            const day = dayNumber(server.date);
            // A second free shake on the same day would add to the count; the first on a new day
            // starts it at 1.
            if (isFree) Object.assign(prayer, { free: prayer.day === day ? prayer.free + 1 : 1, day });
            // Words run from 1 to 5, given a random number from 0 up to but excluding 1.
            const word = (): number => 1 + Math.floor(server.random() * WORDS);
            // Places count from 1, the array from 0.
            if (place) prayer.words[place - 1] = word();
            else Object.assign(prayer, { words: Array.from({ length: PLACES }, word), isTaken: false });
            tell(server, player);
        },
        // If `give` fails the set stays uncollected and can be asked for again.
        4265({ server, player }, activityId) {
            if (!player?.session.understands(activityId === PRAYER)) return;
            const prayer = prayerOf(player.role);
            if (!prayer.words.length || prayer.isTaken) return player.session.refuse('奖励已经领取');
            if (!server.activities.give(player, [{ itemId: ITEM.boundLingfu, count: worthOf(prayer.words) }])) return;
            prayer.isTaken = true;
            tell(server, player);
        },
    },
});
