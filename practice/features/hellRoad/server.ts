/*
 * Counts score and kills for whoever fells something on the road, pays for reaching numbers of
 * kills during the day and awards the best at midnight. The day's record for a role comes from
 * `EventScores`; falls and claims change that record in place, and `tell` reads it back to send
 * the player's own numbers and both rankings.
 */
import { Long } from '#net/messages/Long';
import { MONSTER } from '../../../content/tables/monsters';
import { award } from '../../game/activities/award';
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EventScores } from '../../game/instances/eventScores';
import { shares } from '../../sample/items';
import { BY_KILLS, BY_PLACE, BY_SCORE, HELL, rewards } from './content';

/**
 * A corpse and the leader together bring 11 points but count as two kills, so the two rankings can
 * differ.
 */
const [PLAIN, LEADER, PERSON] = [1, 10, 5];
const scores = new EventScores('hellRoad');

/**
 * Ids and scores travel as `Long`, so plain numbers are converted here.
 */
const places = (server: GameServer, by: 'score' | 'kills') =>
    scores.ranked(server, by).map(({ ranking, uid, name, score }) => ({
        ranking,
        name,
        uid: Long.createLongFromNumber(uid),
        score: Long.createLongFromNumber(score),
    }));

function tell(server: GameServer, { role, session }: Player): void {
    const { score, kills, taken } = scores.today(server, role);
    session.send(252004, { jiFen: score, killCount: kills, reward: taken });
    session.send(252006, { jiFenRank: places(server, 'score'), killRank: places(server, 'kills') });
}

/**
 * Gives all the cells the same breed and the same `away`.
 */
const dead = (breed: number, away: number, ...cells: readonly (readonly [x: number, y: number])[]) =>
    cells.map(([x, y]) => ({ breed, at: { x, y }, away }));

export default feature({
    events: {
        [HELL]: {
            whyNot: ({ role }) => (role.level < 6 ? '需要达到6级' : undefined),
            crowd: [
                ...dead(MONSTER.corpse, 15, [16, 18], [20, 16], [24, 16], [28, 18], [18, 24], [26, 24]),
                ...dead(MONSTER.skeleton, 20, [15, 21], [29, 21], [22, 14], [22, 26]),
                ...dead(MONSTER.rebelGiant, 90, [22, 20]),
            ],
            tell: (run, player) => tell(run.server, player),
            fell({ server }, fallen, by) {
                // A fall that no player caused counts for nobody.
                if (!by?.player) return;
                const today = scores.today(server, by.player.role);
                // A fallen player has no breed, so the kind has to be checked first.
                const isLeader = isMonster(fallen) && fallen.breed.id === MONSTER.rebelGiant;
                today.score += isLeader ? LEADER : isMonster(fallen) ? PLAIN : PERSON;
                today.kills++;
            },
        },
    },
    due(server, player) {
        // Hands over the goals for kills under the names `due` expects. The lists for places are
        // left out, as they aren't settled until midnight.
        const goals = rewards[BY_KILLS]?.map(({ id = 0, param = 0, reward }) => ({ id, needs: param, reward })) ?? [];
        return scores.due(server, player, 'kills', goals);
    },
    midnight(server) {
        const prize = (kind: number, place: number) => shares(rewards[kind]?.[place - 1]?.reward);
        // Here `score` and `kills` are places, not points. Someone first by score and second by
        // kills gets three orders and 50 bound lingfu, plus three rune stones and 2000 bound gold.
        // A place after the third finds no row.
        for (const { role, score, kills } of scores.settle(server))
            award(server, role, '地狱之路排名奖励', [...prize(BY_SCORE, score), ...prize(BY_PLACE, kills)]);
    },
    requests: {
        252001({ server, player }) {
            if (player) server.instances.visit(player, HELL);
        },
        252002({ server, player }, id) {
            if (!player) return;
            const { kills, taken } = scores.today(server, player.role);
            // Searches the goals for kills alone, so the id of a row for places is refused.
            const goal = rewards[BY_KILLS]?.find(row => row.id === id);
            if (!goal || taken.includes(id) || kills < (goal.param ?? 0)) return player.session.refuse('尚未达标');
            // Noted before paying, so the same row is refused from now on.
            taken.push(id);
            server.instances.pay(player, shares(goal.reward));
            tell(server, player);
        },
        252003({ server, player }) {
            if (player) tell(server, player);
        },
    },
});
