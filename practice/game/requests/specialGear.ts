import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { handlers } from '../handlers';
import { ascend, levelsOf, setbacksOf, stepOf } from '../role/ascents';

/** Chances are told in 1/100 %. */
const WHOLE = 10_000;
const REFINED = [319, 320, 321, 322, 323];
/** The positions of divine weapons, worn or not. */
const WEAPONS = [330, 354].flatMap(first => Array.from({ length: 12 }, (_, at) => first + at));
const RINGS = [41, 42, 43, 44, 324, 325];

function tellRefining({ role, session }: Player): void {
    const levels = levelsOf(role, 'refining');
    session.send(
        13059,
        REFINED.map(type => ({ type, level: levels[type] ?? 0 })),
    );
}

/** What failures have added to the chance of the next step. */
function consolation(server: GameServer, { role }: Player, ascent: 'remoulding' | 'tempering', part: number): number {
    const { rise = 0 } = stepOf(server, role, ascent, part) ?? {};
    return Math.round(WHOLE * rise * setbacksOf(role, ascent, part));
}

function tellRemoulding(server: GameServer, player: Player): void {
    const levels = levelsOf(player.role, 'remoulding');
    player.session.send(267001, {
        remouldBeanList: WEAPONS.map(pos => ({
            pos,
            level: levels[pos] ?? 0,
            extraProbability: consolation(server, player, 'remoulding', pos),
        })),
        totalLevel: Object.values(levels).reduce((sum, level) => sum + level, 0),
    });
}

/** `raised`: the ring whose tempering has just succeeded. */
function tellTempering(server: GameServer, player: Player, raised = 0): void {
    const { role, session } = player;
    session.send(
        13076,
        RINGS.map(subType => ({
            subType,
            level: levelsOf(role, 'tempering')[subType] ?? 0,
            rate: consolation(server, player, 'tempering', subType),
            result: Number(subType === raised),
        })),
    );
}

/** The levels of treasures, divine weapons and special rings. */
export const specialGearRequests = handlers({
    13058({ player }) {
        if (player) tellRefining(player);
    },
    13057(session, position, count) {
        const { server, player } = session;
        if (!player) return;
        const { cost = [], chance = 0 } = stepOf(server, player.role, 'refining', position) ?? {};
        const [stone, ...money] = cost;
        if (!stone || count < 1 || count > stone.count) return session.refuse('请放入觉醒石');
        const terms = { cost: [{ ...stone, count }, ...money], chance: chance * count };
        const outcome = ascend(server, player, 'refining', position, terms);
        if (!outcome) return;
        session.send(13060, Number(outcome === 'raised'));
        tellRefining(player);
    },
    267002({ server, player }) {
        if (player) tellRemoulding(server, player);
    },
    267003(session, position) {
        const { server, player } = session;
        if (!player) return;
        if (!player.role.worn[position]) return session.refuse('未穿戴神兵');
        if (ascend(server, player, 'remoulding', position)) tellRemoulding(server, player);
    },
    13077({ server, player }) {
        if (player) tellTempering(server, player);
    },
    13075(session, position) {
        const { server, player } = session;
        if (!player) return;
        if (!RINGS.includes(position) || !player.role.worn[position]) return session.refuse('未穿戴特戒');
        const outcome = ascend(server, player, 'tempering', position);
        if (outcome) tellTempering(server, player, outcome === 'raised' ? position : 0);
    },
});
