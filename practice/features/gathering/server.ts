import { calendar } from '../../game/activities/calendar';
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { GATHERING, LAST_DAY, levels, POINTS, TASKS } from './content';

const BEGUN = 2;
const gatheringOf = kept('gathering', () => ({ points: 0, taken: [] as number[] }));
const levelOf = ({ role }: Player): number =>
    levels.filter(({ need }) => need <= gatheringOf(role).points).at(-1)?.layer ?? 0;

function tell(player: Player): void {
    const { points, taken } = gatheringOf(player.role);
    player.session.send(4190, { receiveRec: taken, count: points, level: levelOf(player) });
}

/** The player begins the day's tasks. */
function deal({ role, session }: Player, isDue = (_task: (typeof TASKS)[number]): boolean => true): void {
    for (const { type, id } of TASKS.filter(isDue)) {
        role.tasks[type] = { id, state: BEGUN, counts: {} };
        session.send(102001, { taskId: id, state: BEGUN, goalDataList: [{ goalId: id, curCount: 0 }] });
    }
}

const isOver = ({ date }: GameServer, { role }: Player): boolean => calendar(role, date).day > LAST_DAY;

export default feature({
    welcome(server, player) {
        if (!isOver(server, player)) deal(player, ({ type }) => player.role.tasks[type] === undefined);
        tell(player);
    },
    newDay(server, player) {
        if (!isOver(server, player)) return deal(player);
        for (const { type } of TASKS) {
            delete player.role.tasks[type];
            player.session.send(102027, type);
        }
    },
    due(_server, player) {
        const reached = levels.filter(({ layer }) => layer <= levelOf(player));
        const steps = reached.map(({ layer: id, reward }) => ({ id, reward }));
        return stepsDue('gathering', gatheringOf(player.role).taken, steps, LAST_DAY);
    },
    finished(_server, player, task) {
        if (!TASKS.some(({ id }) => id === task)) return;
        gatheringOf(player.role).points += POINTS;
        tell(player);
    },
    requests: {
        4191({ server, player }, activity, layer) {
            const level = levels.find(one => one.layer === layer);
            if (!player?.session.understands(activity === GATHERING && level !== undefined) || !level) return;
            const { taken } = gatheringOf(player.role);
            if (taken.includes(layer) || layer > levelOf(player)) return player.session.refuse('当前不能领取');
            if (!server.activities.give(player, shares(level.reward))) return;
            taken.push(layer);
            tell(player);
        },
    },
});
