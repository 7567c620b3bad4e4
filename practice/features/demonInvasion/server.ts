/*
 * Runs the map event: it bars roles of too low a level, counts kills for each role and pays the
 * tasks which those counts fulfil. A kill raises the day's counters in `fell`; the task list, the
 * claim request and `due` all read them back from `deeds`. A claim notes the task as taken, pays
 * it and sends the list anew, which then shows the next task of the same line.
 */
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EventScores } from '../../game/instances/eventScores';
import type { Run } from '../../game/instances/Run';
import { shares } from '../../sample/items';
import { ANY, DEMONS, INVASION, LEADER, OF_LEADER, tasks } from './content';

const LEVEL = 7;
/** `score` counts leaders, `kills` all demons. */
const deeds = new EventScores('demonInvasion');

function tellTasks(server: GameServer, { role, session }: Player): void {
    const { score, kills, taken } = deeds.today(server, role);
    // At most one task of each type is open, the first that is not taken yet. With 10 taken, 11
    // and 20 are open; a line taken to its end adds nothing.
    const open = [ANY, OF_LEADER].flatMap(
        type => Object.values(tasks).find(task => task.type === type && !taken.includes(task.id ?? 0)) ?? [],
    );
    // Progress stops at the goal: 5 kills for a task that needs 3 are sent as 3.
    const taskInfo = open.map(({ id = 0, type, rate = 0 }) => ({
        key: id,
        value: Math.min(rate, type === OF_LEADER ? score : kills),
    }));
    session.send(251002, { taskInfo, reward: taken });
}

function tellHealth({ crowd, server }: Run, { session }: Player): void {
    const fallen = DEMONS.filter(demon => !crowd.healthOf(demon));
    const times = fallen.map(one => {
        // Turns the seconds still to wait into the moment of the fall: with `away` at 60 and
        // `awayFor` at 20, the demon fell 40 seconds before now.
        const fellAt = server.date - 1000 * (one.away - crowd.awayFor(one));
        return `${one.breed}#${fellAt}`;
    });
    // The leader has no entry in `hpList`. His fall shows only as a last time entry, with 0 in
    // place of a moment.
    session.send(251004, {
        hpList: DEMONS.map(demon => ({ key: demon.breed, value: crowd.healthOf(demon) })),
        mapCfgId: INVASION,
        monsterList: [],
        monsterTimeList: crowd.healthOf(LEADER) ? times : [...times, `${LEADER.breed}#0`],
    });
}

export default feature({
    events: {
        [INVASION]: {
            crowd: [...DEMONS, LEADER],
            whyNot: ({ role }) => (role.level < LEVEL ? `需要达到${LEVEL}级` : undefined),
            tell(run, player) {
                tellHealth(run, player);
                tellTasks(run.server, player);
            },
            // The leader raises both counters, so his fall also helps the tasks that ask for any
            // demon.
            fell({ server }, fallen, by) {
                if (!by?.player || !isMonster(fallen)) return;
                const today = deeds.today(server, by.player.role);
                today.kills++;
                if (fallen.breed.id === LEADER.breed) today.score++;
            },
        },
    },
    due(server, player) {
        const goals = (type: number) =>
            Object.values(tasks).flatMap(({ id = 0, rate: needs = 0, award: reward, ...task }) =>
                task.type === type ? { id, needs, reward } : [],
            );
        return [
            ...deeds.due(server, player, 'kills', goals(ANY)),
            ...deeds.due(server, player, 'score', goals(OF_LEADER)),
        ];
    },
    requests: {
        251001({ server, player }) {
            if (player) tellTasks(server, player);
        },
        251003({ server, player }, id) {
            const task = tasks[id];
            if (!player || !task) return;
            const { score, kills, taken } = deeds.today(server, player.role);
            const done = task.type === OF_LEADER ? score : kills;
            // Tasks of a type are claimed in order. The one asked for must be the first untaken
            // one, which also refuses a task that was paid before.
            const isNext = Object.values(tasks).find(one => one.type === task.type && !taken.includes(one.id ?? 0));
            if (isNext !== task || done < (task.rate ?? 0)) return player.session.refuse('任务尚未完成');
            taken.push(id);
            server.instances.pay(player, shares(task.award));
            tellTasks(server, player);
        },
    },
});
