import { feature } from '../../game/feature';
import { kept } from '../../game/role/kept';
import { COSTS, REWARD } from './content';

const [SMALL, BIG] = [1, 4];
const FACES = 6;

/** Guesses of the day. */
const gameOf = kept('wealthDice', () => ({ right: 0, wrong: 0 }));

export default feature({
    /** A client that has just begun knows of no wrong guess, and names the first price. */
    welcome(_server, { role }) {
        gameOf(role).wrong = 0;
    },
    newDay(_server, { role }) {
        Object.assign(gameOf(role), { right: 0, wrong: 0 });
    },
    requests: {
        206008({ server, player }, guess) {
            if (!player?.session.understands(guess === SMALL || guess === BIG)) return;
            const game = gameOf(player.role);
            if (game.right) return player.session.refuse('今日已经猜中，明日再来');
            const prize = { itemId: REWARD.item, count: REWARD.base + REWARD.more * game.wrong };
            if (!player.bag.takes([prize], true)) return player.session.refuse('背包空间不足');
            const [money, price] = COSTS[game.wrong ? 1 : 0];
            if (!server.charge(player, money, price)) return;
            const die = 1 + Math.floor(FACES * server.random());
            if ((guess === SMALL) === die < BIG) {
                game.right++;
                server.activities.give(player, [prize]);
            } else game.wrong++;
            player.session.send(206007, {
                guessCorrect: game.right,
                guessInCorrect: game.wrong,
                currentTouZiNumber: die,
            });
        },
    },
});
