import { conditions } from '../../../content/tables/conditions';
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { LINES, lines, suits } from './content';

const NAME = 'formations';
/** The line that is told with somebody's other levels. */
const RING = 1;
/** What an upgrade adds to the bar; now and then it is twice as much. */
const STEP = 10;
const LUCK = 0.1;

const progressOf = kept(NAME, (): Record<number, number> => ({}));
const rowOf = (role: Role, line: number) => lines[line]?.[levelsOf(role, NAME)[line] ?? 0];

function stepOf(line: number, level: number): AscentStep | undefined {
    const row = lines[line]?.[level];
    const needed = Number(conditions[row?.condition ?? '']?.conditionParam ?? 0);
    return row && { cost: shares(row.costitem), attributes: attributesIn(row.attribute), level: needed };
}

/** The best suit whose level both lines have reached. */
function suitOf(levels: Readonly<Record<number, number>>) {
    const least = Math.min(...LINES.map(({ line }) => levels[line] ?? 0));
    const reached = Object.values(suits).filter(({ fazhenSuit = '' }) => Number.parseInt(fazhenSuit, 10) <= least);
    return { id: reached.at(-1)?.id ?? 0, attributes: attributesIn(reached.at(-1)?.attr) };
}

/** `lucky`: the line that has just got twice as much. */
function tell({ role, session }: Player, lucky = 0): void {
    const levels = levelsOf(role, NAME);
    const beanOf = (type: number) => ({
        type,
        level: levels[type] ?? 0,
        progress: progressOf(role)[type] ?? 0,
        baoJi: Number(type === lucky),
        zhuFuTime: 0,
    });
    session.send(245003, { circleSuitConfigId: suitOf(levels).id, magicCircleBeanList: [beanOf(1), null, beanOf(3)] });
}

function upgrade(server: GameServer, player: Player, line: number): void {
    const { role, session } = player;
    const row = rowOf(role, line);
    if (!row?.costitem) return session.refuse('当前已为最高等级');
    const level = stepOf(line, levelsOf(role, NAME)[line] ?? 0)?.level ?? 0;
    if (role.level < level) return session.refuse(`需要达到${level}级`);
    if (!server.chargeAll(player, shares(row.costitem))) return;
    const isLucky = server.random() < LUCK;
    const bars = progressOf(role);
    bars[line] = (bars[line] ?? 0) + (isLucky ? 2 : 1) * STEP;
    if (bars[line] >= (row.instruction ?? 0) && ascend(server, player, NAME, line, { cost: [] })) {
        bars[line] = 0;
        wearLook(server, player, line);
    }
    tell(player, isLucky ? line : 0);
}

/** A level brings the look that belongs to it. */
function wearLook({ looks }: GameServer, player: Player, line: number): void {
    const look = rowOf(player.role, line)?.texiao ?? 0;
    if (look && player.role.looks[look] === undefined) looks.give(player, look, 0);
}

export default feature({
    ladders: { [NAME]: { step: stepOf, total: suitOf } },
    seen: role => ({ zhenFaLV: levelsOf(role, NAME)[RING] ?? 0 }),
    requests: {
        245001({ player }) {
            if (player) tell(player);
        },
        245002({ server, player }, line) {
            if (player) upgrade(server, player, line);
        },
    },
});
