import { beforeAll, beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { ITEM as ITEM_COLUMN } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { LAIR } from '../../../content/tables/places';
import { playGame } from '../../../tests/harness/game';
import type { MapData } from '../map/MapData';
import { AI, AIManager } from './AIManager';
import type { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import { Group, getCareerSkill } from './careerSkills';
import { mayTake } from './drops';
import { isAlive, mayStrike, nearest } from './enemies';
import { cellsBetween } from './ranges';
import { registry } from './registry';

const [TOWN, FIELD, MELEE] = [10010, 103, 160088];
const [WALK, RUN, CAST, PICK_UP] = [68001, 68002, 69001, 67031];
const [AUTO_FIGHT, MANUAL, ESCORT] = [1, 3, 4];
const [HEALING, HEAL] = [2, 110002];
const [WARRIOR, MAGE, TAOIST] = [1, 2, 3];
const [PLAIN, FIRE] = [10101, 12011];

let game: Awaited<ReturnType<typeof playGame>>;

beforeAll(async () => {
    game = await playGame();
    uim.hideAllUI();
});

beforeEach(() => {
    gd.arpgInst.setAutoFight();
    game.travel(TOWN, 25, 32);
    Object.assign(game.role, { hp: 1_000_000, maxHp: 1_000_000 });
    requests();
});

const requests = (...ids: number[]) => game.sent.splice(0).filter(([id]) => ids.includes(id));

const playerAI = () => AIManager.instance.getAI(AI.manual) as ArpgFirstPlayerAI;

function learn(skillIds: number[]): void {
    const known = { level: 1, breakthrough: 0, skillState: true, skilledPoint: 0, skillSpecIds: [] };
    const skillInfo = skillIds.map(skillId => ({ skillId, ...known }));
    game.server.world.send(game.role, 9002, { skillInfo, fightValue: 0 });
    game.play(100);
}

/** Puts the learnt skills and the settings of a career in place. */
function train(career: number, skillIds: number[], chosen: Record<number, number>): void {
    gd.player.career = career;
    learn(skillIds);
    for (const [id, value] of Object.entries(chosen))
        gd.player.settingDic[Number(id)] = { id: Number(id), state: true, state1: false, value, value2: 0 };
}

it('runs in long steps, and gets around what only the server sees', () => {
    const field = game.server.world.fieldOf(game.role);
    const { isBlocked } = field;
    field.isBlocked = (x, y) => (x === 29 && y === 32) || isBlocked(x, y);
    gd.map.gotoStagePoint(33, 32, TOWN, true);
    const took = game.until(() => game.own.gridX === 33 && !game.own.isMove);
    field.isBlocked = isBlocked;
    expect(requests(WALK, RUN)[0]).toEqual([RUN, 27, 32, expect.any(Number)]);
    expect(took).toBeLessThan(4000);
});

it('gets around whoever stands in its way to somebody who was out of sight', () => {
    gd.map.gotoStagePoint(33, 32, TOWN, true);
    const map = gd.map as MapData;
    for (const x of [29, 33]) map.addUnWalk(x, 32);
    game.play(5000);
    for (const x of [29, 33]) map.removeUnWalk(x, 32);
    expect(cellsBetween(game.own, { gridX: 33, gridY: 32 })).toBe(1);
});

it('leads around a gate whoever goes to a place beyond it, and through it whoever goes to the gate itself', () => {
    game.travel(LAIR.camp, 16, 42);
    gd.map.gotoStagePoint(28, 42, LAIR.camp, true);
    game.playUnseen(10_000);
    expect([gd.map.curMapId, game.own.gridX, game.own.gridY]).toEqual([LAIR.camp, 28, 42]);
    gd.map.gotoStagePoint(22, 42, LAIR.camp, true);
    game.until(() => gd.map.curMapId === FIELD);
});

it('walks on to a place on another map, unless the way there was refused', () => {
    const { role } = game.role;
    const goalAt = (level: number): unknown => {
        gd.arpgInst.setAutoFight();
        game.travel(TOWN, 25, 32);
        role.level = level;
        gd.map.gotoStagePoint(22, 34, LAIR.ruins);
        game.play(6000);
        if (gd.map.curMapId !== LAIR.ruins) game.travel(LAIR.ruins, 22, 38);
        const { gridX, gridY } = game.own;
        return [gridX, gridY];
    };
    const found = [goalAt(10), goalAt(1)];
    role.level = 1;
    expect(found).toEqual([
        [22, 34],
        [22, 38],
    ]);
});

it('strikes down who bars its only way', () => {
    const { world } = game.server;
    game.travel(FIELD, 25, 31); // a nook between cliffs
    const field = world.fieldOf(game.role);
    const snake = [...field.monsters.values()].find(({ home }) => home.x === 25 && home.y === 30);
    if (!snake) throw new Error('Nothing lives there');
    snake.target = game.role;
    field.place(snake, 26, 31);
    world.moved(snake, 1);
    game.play(500);
    gd.map.gotoStagePoint(34, 45, FIELD);
    game.until(() => game.own.gridX > 28, 30_000);
    expect(snake.hp).toBe(0);
});

it('hunts what the task asks for, and begins no fight with a boss for anything else', () => {
    game.travel(FIELD, 46, 31); // the boss is the nearest
    const preyFor = (goals: number[], isByHand = false): number | undefined => {
        const goalDataList = goals.map(goalId => ({ goalId, curCount: 0 }));
        gd.task.ingTaskid = { id: 1, type: 1, state: 2, goalDataList };
        const prey = isByHand ? playerAI().findAttEnemy() : playerAI().findEnemy(game.own);
        return Object.values(registry.monsters()).find(monster => monster === prey)?.monsterObject.monsterid;
    };
    const { boss, bandit, wolf } = MONSTER;
    expect([[], [1501], [20202], [401]].map(goals => preyFor(goals))).toEqual([boss, boss, bandit, wolf]);
    expect([[], [20202]].map(goals => preyFor(goals, true))).toEqual([boss, bandit]);
    game.travel(FIELD, 16, 60); // rebels live here, but no wolves, and a snake further away
    const { rebel, snake } = MONSTER;
    expect([preyFor([]), preyFor([20201]), preyFor([20201], true)]).toEqual([rebel, snake, rebel]);
    game.travel(LAIR.camp, 16, 24); // the task has no prey on this map
    expect(preyFor([401])).toBe(CHIEF.peiYuanshao);
    gd.task.ingTaskid = null;
});

it('fights players of the other side in a battle, and spares the monsters of its own', () => {
    const { role, server } = game;
    const { level } = role.role;
    role.role.level = 10;
    server.instances.visit(role, MELEE);
    game.play(5000);
    const targetAt = (x: number) => {
        game.travel(MELEE, x, 17); // at 18 stands one of its own line
        const target = playerAI().findEnemy(game.own);
        const field = server.world.fieldOf(role);
        const found = [...field.players.values(), ...field.monsters.values()].find(
            one => String(one.lid) === target?.uid,
        );
        return found && [found.kind, found.side];
    };
    expect([targetAt(19)?.[1], targetAt(28)]).toEqual([2, ['player', 2]]);
    const [guard] = Object.values(registry.monsters()).filter(({ monsterObject }) => monsterObject.league === 1);
    expect(guard && mayStrike(guard)).toBe(false);
    server.instances.leave(role);
    role.role.level = level;
});

it('gives up a target that the server does not let it strike', () => {
    game.travel(FIELD, 47, 21);
    const [monster] = nearest(Object.values(registry.monsters()), () => true);
    const { skills } = game.role.role;
    game.role.role.skills = {};
    if (monster) playerAI().attackTarget(monster);
    game.until(() => requests(CAST).length > 0);
    game.play(8000);
    game.role.role.skills = skills;
    expect(requests(CAST).length).toBe(2);
    expect(game.own._entityTargetId).toBeNull();
});

it('strikes with the plain blow as long as the chosen spell is not learnt, or there is no mana for it', () => {
    game.travel(FIELD, 47, 21);
    const { career, settingDic } = gd.player;
    gd.player.settingDic = { ...settingDic };
    for (const skillIds of [[PLAIN], [PLAIN, FIRE]]) {
        train(MAGE, skillIds, { 1214: FIRE });
        const [monster] = nearest(Object.values(registry.monsters()), isAlive);
        if (monster) playerAI().attackTarget(monster);
        game.until(() => {
            game.own.fighterObject.trueInner = 0;
            return game.sent.some(([id]) => id === CAST);
        });
        expect(requests(CAST)[0]?.[1]).toBe(PLAIN);
    }
    Object.assign(gd.player, { career, settingDic });
});

it('stays beside the cart that it escorts', () => {
    game.travel(FIELD, 47, 21);
    const { world } = game.server;
    const [cart] = world.fieldOf(game.role).monsters.values();
    if (!cart) throw new Error('There is no cart');
    gd.yabiao.lid = Long.createLongFromNumber(cart.lid);
    gd.arpgInst.setAutoFight(ESCORT);
    for (const x of [44, 52]) {
        world.fieldOf(game.role).place(cart, x, 21);
        world.moved(cart, 1);
        game.play(3000);
        expect(cellsBetween(game.own, { gridX: cart.x, gridY: cart.y })).toBeLessThan(3);
    }
    expect(requests(CAST)).toEqual([]);
    gd.yabiao.lid = Long.Zero;
    game.play(100);
    expect(gd.arpgInst.autoFightType).toBe(MANUAL);
});

it('asks once to be healed, not with every look around', () => {
    const { autopatrol } = gd;
    Object.assign(autopatrol, { isRechargeXunhang: true, guajiState: true, changeMap: HEALING });
    game.own.fighterObject.delayhp = 1;
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.play(4000);
    expect(requests(HEAL).length).toBe(1);
    Object.assign(autopatrol, { isRechargeXunhang: false, guajiState: false, changeMap: 0 });
});

it.each([
    ['a first skill', WARRIOR, [11061, 11031], { 1204: 0 }, Group.first, 11061],
    ['not one that is off', WARRIOR, [11061, 11031], {}, Group.first, 0],
    ['the thrust for one', WARRIOR, [11061, 11031], {}, Group.single, 11031],
    ['the chosen spell', MAGE, [12011, 12041], { 1214: 12041 }, Group.single, 12041],
    ['nothing that was not learnt', MAGE, [12011], { 1214: 12041 }, Group.single, 0],
    ['the chosen charm', TAOIST, [13011], { 1221: 13011 }, Group.single, 13011],
    ['the three strikes first', TAOIST, [13011, 13181], { 1221: 13011, 1245: 0 }, Group.single, 13181],
])('fights with %s', (_what, career, skillIds, chosen, group, expected) => {
    const { settingDic } = gd.player;
    gd.player.settingDic = {};
    train(career, skillIds, chosen);
    expect(getCareerSkill(career, group, null, () => true)).toBe(expected);
    gd.player.settingDic = settingDic;
});

it('fetches one treasure after the other', () => {
    const field = game.server.world.fieldOf(game.role);
    const [left, right] = [21, 29].map(x => ({ x, y: 32 }));
    for (const place of [left, right])
        if (place) game.server.world.drops.drop(field, place, { itemId: ITEM.smallPotion, count: 1, ownerId: 0 });
    game.play(1000);
    for (const { gameObject } of Object.values(registry.drops()))
        gameObject.dropdata = { ...gameObject.dropdata, [ITEM_COLUMN.dropBeam]: 454 } as Row<'item'>;
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.until(() => field.drops.size === 0, 10_000);
});

it('asks for what may be taken, three times at most', () => {
    const field = game.server.world.fieldOf(game.role);
    game.server.world.drops.drop(field, { x: 25, y: 32 }, { itemId: ITEM.smallPotion, count: 1, ownerId: 5 });
    game.play(5000);
    const [drop] = Object.values(registry.drops());
    const { gameObject } = drop ?? {};
    if (!gameObject) throw new Error('Nothing fell');
    expect([mayTake(gameObject), requests(PICK_UP).length]).toEqual([false, 0]); // it is kept for somebody else
    game.server.faults.ignorePickUp = 1;
    game.play(60_000);
    game.server.faults.ignorePickUp = 0;
    expect([mayTake(gameObject), requests(PICK_UP).length]).toEqual([true, 3]);
});

it('runs far for its own things, but not for what others have left', () => {
    const field = game.server.world.fieldOf(game.role);
    const lie = (x: number, ownerId: number): void =>
        game.server.world.drops.drop(field, { x, y: 32 }, { itemId: ITEM.smallPotion, count: 1, ownerId });
    for (const x of [17, 26]) lie(x, 5);
    game.playUnseen(60_000); // nobody keeps them for himself any longer
    lie(33, game.role.lid);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.until(() => field.drops.size === 1, 10_000);
    game.play(5000);
    expect([...field.drops.values()].map(({ x }) => x)).toEqual([17]);
});

it('leaves lying what others have left behind an obstacle, rather than run to and fro', () => {
    const field = game.server.world.fieldOf(game.role);
    for (const drop of [...field.drops.values()]) field.remove(drop);
    game.server.world.drops.drop(field, { x: 25, y: 34 }, { itemId: ITEM.smallPotion, count: 1, ownerId: 5 });
    game.playUnseen(60_000);
    const map = gd.map as MapData;
    const wall = Array.from({ length: 15 }, (_, i) => 18 + i);
    for (const x of wall) map.addUnWalk(x, 33);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    requests();
    game.play(5000);
    for (const x of wall) map.removeUnWalk(x, 33);
    expect(requests(WALK, RUN)).toEqual([]);
    game.until(() => field.drops.size === 0, 5000);
});
