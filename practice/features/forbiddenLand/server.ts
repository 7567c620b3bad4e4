import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Dweller } from '../../game/instances/Crowd';
import { LAND } from './content';

const LEVEL = 8;
const AWAY = { boss: 600, men: 60 };
const BOSSES = [
    { breed: CHIEF.boCai, at: { x: 18, y: 18 }, away: AWAY.boss },
    { breed: CHIEF.zhangMancheng, at: { x: 26, y: 18 }, away: AWAY.boss },
];
const CELLS = [
    [15, 22],
    [19, 23],
    [23, 23],
    [27, 22],
    [21, 26],
    [25, 26],
] as const;
const MEN = CELLS.map(([x, y]) => ({ breed: MONSTER.rebel, at: { x, y }, away: AWAY.men }));

export default feature({
    events: {
        [LAND]: {
            crowd: [...BOSSES, ...MEN],
            whyNot: ({ role }) => (role.level < LEVEL ? `需要达到${LEVEL}级` : undefined),
            tell({ crowd }, { session }) {
                const living = (all: readonly Dweller[]): number => all.filter(one => crowd.healthOf(one) > 0).length;
                session.send(255002, { bossCount: living(BOSSES), monsterCount: living(MEN) });
            },
            fell({ server }, fallen, by) {
                if (!by?.player || !isMonster(fallen) || !fallen.breed.isBoss) return;
                server.instances.pay(by.player, [
                    { itemId: ITEM.officerBox, count: 1 },
                    { itemId: ITEM.runeStone, count: 2 },
                    { itemId: ITEM.boundGold, count: 2000 },
                ]);
            },
        },
    },
    requests: {
        255001({ server, player }) {
            if (player) server.instances.visit(player, LAND);
        },
    },
});
