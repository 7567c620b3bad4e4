import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import { DUEL } from './content';

export default feature({
    runs: {
        [DUEL]: {
            perDay: 5,
            sides: [
                { seats: 1, start: { x: 20, y: 20 }, bots: true },
                { seats: 1, start: { x: 36, y: 20 }, bots: true },
            ],
            revival: { at: 'never' },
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
