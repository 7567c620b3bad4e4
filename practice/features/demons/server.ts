/*
 * Lets a role raise six forces by attempts that can fail, and grants a suit by the lowest of them.
 * `ascend` carries out an attempt at the price worked out here; `forge` then takes a level back
 * where needed and sends the outcome, followed by the whole state. The levels sit in one record
 * under `NAME`, the name by which the ladder is registered too.
 */
import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { ascend, levelsOf } from '../../game/role/ascents';
import { attributesIn, shares } from '../../sample/items';
import { forces, rowOf, suits, TYPES } from './content';

const NAME = 'demons';
/** The number of "no suit". */
const NONE = 100;

/**
 * The top row has no `upgrade`, so its chance is 0; a level without a row gives undefined.
 */
function stepOf(type: number, level: number): AscentStep | undefined {
    const row = forces[type]?.[rowOf(type, level)];
    return (
        row && {
            cost: shares(row.cost),
            attributes: attributesIn(row.attribute),
            chance: (row.upgrade ?? 0) / 10_000,
        }
    );
}

/** The highest suit whose level all six have. */
function suitOf(levels: Readonly<Record<number, number>>) {
    // One neglected force holds back the suit: five at level 6 and one at 3 reach only suit 101,
    // which needs 2. A force never raised counts as 0.
    const least = Math.min(...TYPES.map(type => levels[type] ?? 0));
    const reached = Object.entries(suits).filter(([, { fazhenSuit }]) => Number(fazhenSuit) <= least);
    // Suit ids rise with the level they need, so the last match is the highest.
    const [id = NONE, row] = reached.at(-1) ?? [];
    return { id: Number(id), attributes: attributesIn(row?.attribute) };
}

function tell({ role, session }: Player): void {
    const levels = levelsOf(role, NAME);
    session.send(248002, {
        shenMoSuitConfigId: suitOf(levels).id,
        shenMoDuanTiBeanList: TYPES.map(type => {
            const level = levels[type] ?? 0;
            return { configId: rowOf(type, level), type, level };
        }),
    });
}

/** Who fails loses a level, unless he has paid for protection. */
function forge(server: GameServer, player: Player, type: number, isProtected: boolean): void {
    const { role, session } = player;
    const levels = levelsOf(role, NAME);
    const level = levels[type] ?? 0;
    const row = forces[type]?.[rowOf(type, level)];
    // Protection is part of the price of the attempt itself, not a charge that waits for a
    // failure.
    const cost = shares(row?.cost).concat(isProtected ? shares(row?.extCost) : []);
    const outcome = ascend(server, player, NAME, type, { cost });
    if (!outcome) return;
    if (outcome === 'failed' && !isProtected && level > 0) {
        levels[type] = level - 1;
        server.growth.shape(player);
    }
    // Read from `levels` again, since `level` still holds the value from before the attempt.
    session.send(248004, { configId: rowOf(type, levels[type] ?? 0), flag: outcome === 'raised' });
    tell(player);
}

export default feature({
    ladders: { [NAME]: { step: stepOf, total: suitOf } },
    requests: {
        248001({ player }) {
            if (player) tell(player);
        },
        248003({ server, player }, type, isProtected) {
            if (player?.session.understands(TYPES.includes(type))) forge(server, player, type, isProtected);
        },
    },
});
