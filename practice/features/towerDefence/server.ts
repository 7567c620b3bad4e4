import { DEFENDER } from '../../../content/tables/defenders';
import { ITEM } from '../../../content/tables/items/ids';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import { DEFENCE, TOWERS } from './content';

const BEAST = { x: 12, y: 20 };
const ROAD = [{ x: 28, y: 20 }, BEAST];
const [REACH, MOST, NEAR] = [5, 6, 3];
const FULL = 100;
/** What a monster brings, whoever fells it: towers do most of the work. */
const WORTH = 3;
const OVER = '挑战已经结束';

const towersOf = ({ field }: Run): number =>
    [...field.monsters.values()].filter(({ breed }) => TOWERS.some(tower => tower.breed === breed.id)).length;

function tell(run: Run, { session }: Player): void {
    const beast = [...run.field.monsters.values()].find(({ isWard }) => isWard);
    session.send(282002, {
        scroe: run.points[1] ?? 0,
        wave: run.wave,
        monsterCount: run.foes.size,
        hp: beast ? Math.ceil((FULL * beast.hp) / beast.maxHp) : 0,
    });
}

function build(run: Run, player: Player, kind: number, x: number, y: number): void {
    const tower = TOWERS[kind - 1];
    if (run.isOver) return player.session.refuse(OVER);
    if (!tower || distance(player, { x, y }) > NEAR) return player.session.refuse('无法在此处建造');
    if (towersOf(run) >= MOST) return player.session.refuse('防御塔数量已达上限');
    if ((run.points[1] ?? 0) < tower.price) return player.session.refuse('积分不足');
    run.place({ breed: tower.breed, at: { x, y }, side: 1, role: 'guard', reach: REACH });
    run.scoreFor(1, -tower.price);
}

export default feature({
    runs: {
        [DEFENCE]: {
            sides: [{ seats: 1, start: { x: 14, y: 21 } }],
            stands: [{ breed: DEFENDER.beast, at: BEAST, side: 1, role: 'ward' }],
            waits: true,
            wavesFrom: { x: 46, y: 20 },
            marches: ROAD,
            won: [
                { itemId: ITEM.officerBox, count: 1 },
                { itemId: ITEM.boundGold, count: 1500 },
            ],
            lost: [{ itemId: ITEM.boundGold, count: 200 }],
            tell,
            fell(run, { side }) {
                if (!side) run.scoreFor(1, WORTH);
            },
        },
    },
    requests: {
        282001({ server, player }) {
            const run = player && server.instances.of(player);
            if (player && run?.id === DEFENCE) tell(run, player);
        },
        282003({ server, player }, kind, x, y) {
            const run = player && server.instances.of(player);
            if (player && run?.id === DEFENCE) build(run, player, kind, x, y);
        },
        282004({ server, player }) {
            const run = player && server.instances.of(player);
            if (!player || run?.id !== DEFENCE) return;
            if (run.hasBegun) player.session.refuse(run.isOver ? OVER : '怪物已经来袭');
            else run.begin();
        },
    },
});
