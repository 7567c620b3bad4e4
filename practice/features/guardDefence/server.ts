/*
 * Sets the rules of a defence in which the player calls the waves and summons guards around a
 * beast. The run holds the state: score, wave, foes and field. Requests look up the player's run
 * and go on only if it is this instance. The score is compared with a guard's price but not
 * reduced by it.
 */
import { DEFENDER } from '../../../content/tables/defenders';
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import { DEFENCE, GUARDS, WAVES } from './content';

/**
 * Both the beast's own place and the end of the waves' march.
 */
const BEAST = { x: 22, y: 20 };
/** Where guards stand, around the beast. */
const POSTS = [
    { x: 20, y: 22 },
    { x: 24, y: 22 },
    { x: 22, y: 23 },
    { x: 22, y: 25 },
];

/**
 * Fallen guards don't count, so their number becomes free again.
 */
const guardsOf = ({ field }: Run, kind: 1 | 2): number =>
    [...field.monsters.values()].filter(({ breed, hp }) => hp > 0 && breed.id === GUARDS[kind].breed).length;

const scoreOf = (run: Run): number => run.points[1] ?? 0;

function tell(run: Run, { session }: Player): void {
    // Wave 2 has 6 foes; with 2 left, monsterDieCount is 4. Before the first wave the lookup finds
    // nothing and the count is 0.
    session.send(278002, {
        currentIntegral: scoreOf(run),
        count: run.wave,
        lowerGuard: guardsOf(run, 1),
        seniorGuard: guardsOf(run, 2),
        monsterDieCount: (WAVES[run.wave - 1]?.count ?? 0) - run.foes.size,
    });
}

function summon(run: Run, player: Player, kind: 1 | 2): void {
    const { breed, price, most } = GUARDS[kind];
    const held = guardsOf(run, kind);
    if (run.isOver) return player.session.refuse('挑战已经结束');
    if (scoreOf(run) < price) return player.session.refuse('积分不足');
    if (held >= most) return player.session.refuse('守卫数量已达上限');
    // The captain gets the last post. The limit of 3 keeps militia at posts 0 to 2, so they can't
    // take it.
    const at = POSTS[kind === 2 ? POSTS.length - 1 : held];
    if (at) run.place({ breed, at, side: 1, role: 'guard', reach: 3 });
    run.changed();
}

export default feature({
    runs: {
        [DEFENCE]: {
            stands: [{ breed: DEFENDER.beast, at: BEAST, side: 1, role: 'ward' }],
            waits: true,
            called: true,
            wavesFrom: { x: 22, y: 33 },
            marches: [BEAST],
            points: { monster: 3 },
            won: [
                { itemId: ITEM.officerBox, count: 1 },
                { itemId: ITEM.boundGold, count: 1500 },
            ],
            lost: [{ itemId: ITEM.boundGold, count: 200 }],
            tell,
        },
    },
    requests: {
        278001({ server, player }) {
            const run = player && server.instances.of(player);
            if (player && run?.id === DEFENCE) tell(run, player);
        },
        278003({ server, player }, kind) {
            const run = player && server.instances.of(player);
            if (player && run?.id === DEFENCE && player.session.understands(kind === 1 || kind === 2))
                summon(run, player, kind === 2 ? 2 : 1);
        },
        278004({ server, player }) {
            const run = player && server.instances.of(player);
            if (!player || run?.id !== DEFENCE) return;
            // Asked before the foes, since a finished run may have none left and would begin
            // again.
            if (run.isOver) player.session.refuse('挑战已经结束');
            else if (run.foes.size) player.session.refuse('当前波次尚未结束');
            else run.begin();
        },
    },
});
