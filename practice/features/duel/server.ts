import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import { DUEL } from './content';

/** So many seconds before the end both are told, since nothing beside the map counts down. */
const WARNS: readonly number[] = [60, 30, 10];

export default feature({
    runs: {
        [DUEL]: {
            perDay: 5,
            sides: [
                { seats: 1, start: { x: 20, y: 20 }, bots: true },
                { seats: 1, start: { x: 36, y: 20 }, bots: true },
            ],
            revival: { at: 'never' },
            everySecond({ endsAt, server, people }) {
                const left = endsAt - server.seconds;
                if (WARNS.includes(left)) for (const { session } of people) session.refuse(`擂台还剩${left}秒`);
            },
            leads: ({ people }) => people[0], // neither waits for the other
            won: [
                { itemId: ITEM.boundGold, count: 1200 },
                { itemId: ITEM.militaryOrder, count: 1 },
            ],
            lost: [{ itemId: ITEM.boundGold, count: 200 }],
            ended: (run, player, hasWon) =>
                run.tellOutcome(player, hasWon, undefined, hasWon ? '擂台获胜' : '擂台落败，再接再厉'),
        },
    },
});
