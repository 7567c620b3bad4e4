import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { campOf } from '../camps/server';
import { FROM_LEVEL, LINES, MELEE, PLAYERS, tasks } from './content';

const meleeOf = kept('campMelee', () => ({ monsters: 0, players: 0, taken: [] as number[] }));
const dwellers = LINES.map(({ breed, at, away }) => ({ breed, at, away }));

function tellCounts({ role, session }: Player): void {
    const { monsters, players } = meleeOf(role);
    session.send(274004, {
        ...{ taskDestoryFlag: 0, taskKillMonster: monsters, taskKillPlayer: players, UnionScore: monsters },
        ...{ myKillPlayer: players, myZhenYingKillPlayer: players, theyZhenYingKillPlayer: 0 },
    });
}

const tellTaken = ({ role, session }: Player): void => session.send(274002, meleeOf(role).taken);

export default feature({
    events: {
        [MELEE]: {
            sides: [{ seats: 200, start: { x: 28, y: 36 } }],
            crowd: dwellers,
            revival: { after: 5, at: 'start' },
            whyNot: ({ role }) => (role.level < FROM_LEVEL ? `需要达到${FROM_LEVEL}级` : undefined),
            tell({ crowd, seats }, player) {
                const { role, session } = player;
                tellCounts(player);
                session.send(251004, {
                    ...{ mapCfgId: MELEE, monsterList: [], monsterTimeList: [] },
                    hpList: dwellers.map(one => ({ key: one.breed, value: crowd.healthOf(one) })),
                });
                const { monsters, players } = meleeOf(role);
                const [rid, name] = [Long.createLongFromNumber(player.lid), player.name];
                session.send(274005, {
                    killPlayerRank:
                        players && seats.has(player.lid) ? [{ rank: 1, rid, name, killPlayerCount: players }] : [],
                    unionScoreRank: monsters
                        ? [{ rank: 1, unionId: Long.Zero, name: player.guildName, score: monsters }]
                        : [],
                });
            },
            fell({ server }, fallen, by) {
                const player = by?.player;
                if (!player) return;
                if (isMonster(fallen)) meleeOf(player.role).monsters++;
                else if (campOf(server, fallen.role) !== campOf(server, player.role)) meleeOf(player.role).players++;
                server.saves.changed();
            },
        },
    },
    welcome: (_, player) => tellTaken(player),
    newDay(_, player) {
        Object.assign(meleeOf(player.role), { monsters: 0, players: 0, taken: [] });
        tellTaken(player);
    },
    requests: {
        274001({ server, player }) {
            if (player) server.instances.visit(player, MELEE);
        },
        274003({ server, player }, id) {
            const task = tasks[id];
            if (!player?.session.understands(task !== undefined) || !task) return;
            const { monsters, players, taken } = meleeOf(player.role);
            const done = task.type === PLAYERS ? players : monsters;
            if (taken.includes(id) || done < (task.rate ?? 0)) return player.session.refuse('当前不能领取');
            taken.push(id);
            server.instances.pay(player, shares(task.award));
            server.saves.changed();
            tellTaken(player);
        },
    },
});
