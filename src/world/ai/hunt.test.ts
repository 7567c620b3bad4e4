import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Setting } from '#core/registries/Setting';
import { writeSetting } from '#core/writeSetting';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { TOWER } from '../../../practice/features/heavenRoad/content';
import { hitPoints } from '../../../practice/game/World';
import { playGame } from '../../../tests/harness/game';
import { nearest } from './enemies';
import type { GuajiAINew } from './GuajiAINew';
import { choosePrey } from './prey';
import { cellsBetween } from './ranges';
import { registry } from './registry';

const [TOWN, FIELD] = [10010, 103];
const [AUTO_FIGHT, ACCEPTED] = [1, 2];
const CAST = 69001;
/** What a player asks for who is busy, besides his steps: casts and things to pick up. */
const ACTS = [CAST, 67031];
const [FLEES_HOME, FLEES] = [1170, 1140];
/** Ms without any of them: longer than fallen monsters stay away. */
const PATIENCE = 12_000;

const game = await playGame({ hasTasks: true });

function haveLife(share: number): void {
    const { role, server } = game;
    role.hp = role.maxHp * share;
    server.world.tell(server.world.fieldOf(role), role, 69004, hitPoints(role));
}

it('returns to the boars while it collects their tusks', () => {
    const { role, server } = game;
    gd.arpgInst.setAutoFight();
    role.role.tasks[1] = { id: 7, state: ACCEPTED, counts: {} };
    server.tasks.show(role);
    gd.task.ingTaskid = gd.task.currentMainTask;
    game.travel(FIELD, 24, 28); // among snakes
    game.play(1000);
    const around = nearest(Object.values(registry.monsters()), one => cellsBetween(game.own, one) > 2);
    expect(around[0]?.monsterObject.monsterid).toBe(MONSTER.snake);
    expect(choosePrey(around)?.monsterObject.monsterid).toBe(MONSTER.boar);
});

it('stands still nowhere on its hunts', () => {
    const { role, server } = game;
    const [task, goal] = [8, 801];
    /** Whether the player, left to itself here, does nothing for too long. */
    const standsAt = (x: number, y: number): boolean => {
        role.role.tasks[1] = { id: task, state: ACCEPTED, counts: { [goal]: -1000 } };
        gd.arpgInst.setAutoFight();
        server.tasks.show(role);
        Object.assign(role, { hp: 1_000_000, maxHp: 1_000_000 });
        game.travel(FIELD, x, y);
        gd.arpgInst.setAutoFight(AUTO_FIGHT);
        let idle = 0;
        const seen = new Set<string>();
        for (let spent = 0; spent < 1.5 * PATIENCE && idle < PATIENCE; spent += 1000) {
            game.playUnseen(1000);
            const hasActed = game.sent.splice(0).some(([id]) => ACTS.includes(id));
            if (hasActed) seen.clear();
            const cell = `${game.own.gridX},${game.own.gridY}`;
            idle = hasActed || !seen.has(cell) ? 0 : idle + 1000; // whoever runs to and fro does nothing
            seen.add(cell);
        }
        return idle >= PATIENCE;
    };
    const stuck: string[] = [];
    for (let x = 3; x < 64; x += 12)
        for (let y = 12; y < 64; y += 10) {
            // a hunt may once end where everything has just fallen; a place that holds players does so again
            if (standsAt(x, y) && standsAt(x, y)) stuck.push(`from ${x},${y}, at ${game.own.gridX},${game.own.gridY}`);
        }
    expect(stuck).toEqual([]);
});

it('fights its way back when it is surrounded away from its place', () => {
    const { role, server } = game;
    const place = [43, 18] as const;
    role.role.tasks[1] = { id: 3, state: ACCEPTED, counts: {} };
    gd.arpgInst.setAutoFight();
    server.tasks.show(role);
    game.travel(FIELD, ...place);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.travel(FIELD, 30, 42); // far from the boss, too
    const field = server.world.fieldOf(role);
    const [wolf] = [...field.monsters.values()].filter(({ breed }) => breed.level === 1);
    if (!wolf) throw new Error('There are no wolves');
    for (let i = 0; i < 8; i++) server.world.spawn(field, wolf.breed, role.role);
    game.playUnseen(120_000);
    const { guajipoint } = game.own._entityAI as GuajiAINew;
    expect(cellsBetween(game.own, { gridX: guajipoint?.x ?? 0, gridY: guajipoint?.y ?? 0 })).toBeLessThan(16);
});

it('is there when the boss of its task comes back', () => {
    const { role, server } = game;
    const [task, goal] = [15, 1501];
    gd.arpgInst.setAutoFight();
    role.role.tasks[1] = { id: task, state: ACCEPTED, counts: {} };
    server.tasks.show(role);
    Object.assign(role, { hp: 1_000_000, maxHp: 1_000_000 });
    game.travel(FIELD, 50, 31);
    const field = server.world.fieldOf(role);
    const boss = [...field.monsters.values()].find(({ breed }) => breed.id === MONSTER.boss);
    if (!boss) throw new Error('There is no boss');
    field.remove(boss);
    gd.task.ingTaskid = gd.task.currentMainTask;
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.playUnseen(60_000);
    server.world.spawn(field, { ...boss.breed, hp: 10 }, boss.home);
    const isFelled = (): boolean => role.role.tasks[1]?.counts[goal] === 1;
    for (let waited = 0; waited < 240_000 && !isFelled(); waited += 5000) game.playUnseen(5000); // it hunts others meanwhile
    expect(role.role.tasks[1]?.counts[goal]).toBe(1);
});

it('leaves whoever has come for a monster himself where that has fallen', () => {
    const { role, server } = game;
    const place = [43, 18] as const;
    gd.arpgInst.setAutoFight();
    role.role.tasks[1] = { id: 8, state: ACCEPTED, counts: {} };
    server.tasks.show(role);
    game.travel(FIELD, 38, 17);
    gd.arpgInst.headFor(0, MONSTER.boss);
    gd.map.gotoStagePoint(...place, FIELD);
    game.play(10_000);
    expect(cellsBetween(game.own, { gridX: place[0], gridY: place[1] })).toBeLessThan(2);
});

it('fights on where it was flown to', () => {
    const { role, server } = game;
    role.role.tasks[1] = { id: 8, state: ACCEPTED, counts: { 801: -1000 } };
    server.tasks.show(role);
    game.travel(FIELD, 40, 17);
    gd.arpgInst.setAutoFight();
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    server.world.moveTo(role, FIELD, 40, 34);
    game.play(300);
    expect((game.own._entityAI as GuajiAINew).guajipoint).toEqual({ x: 40, y: 34 });
});

it('gets back to the prey of its task by itself after it has fled for its life', () => {
    const { role, server } = game;
    gd.arpgInst.setAutoFight();
    role.role.tasks[1] = { id: 8, state: ACCEPTED, counts: { 801: -1000 } };
    server.tasks.show(role);
    role.maxHp = 1_000_000;
    haveLife(1);
    gd.player.settingDic[FLEES_HOME] = { id: FLEES_HOME, state: false, state1: false, value: 50, value2: 0 };
    gd.player.settingDic[FLEES] = { id: FLEES, state: true, state1: false, value: 50, value2: 0 };
    gd.task.gotask(gd.task.currentMainTask);
    game.until(() => gd.map.curMapId === FIELD && gd.arpgInst.autoFightType === AUTO_FIGHT);
    game.playUnseen(5000);
    const prey = { gridX: game.own.gridX, gridY: game.own.gridY };
    role.bag.give(ITEM.randomScroll, 1, true);
    server.bagChanged(role, 0);
    const scrolls = role.bag.total(ITEM.randomScroll);
    haveLife(0.3);
    game.until(() => role.bag.total(ITEM.randomScroll) < scrolls);
    game.travel(FIELD, 50, 17); // as luck would have it, where there is none
    haveLife(1);
    game.playUnseen(15_000);
    expect(cellsBetween(game.own, prey)).toBeLessThan(12);
});

it.each([
    ['a task', (): void => gd.task.gotask(gd.task.currentMainTask)],
    ['the fight without end', (): void => writeSetting(Setting.superFight, { state: true, value: FIELD, value2: 0 })],
])('flees from %s, and comes back once it is well again', (_what, begin) => {
    const { role, server } = game;
    gd.arpgInst.setAutoFight();
    role.role.tasks[1] = { id: 8, state: ACCEPTED, counts: { 801: -1000 } };
    server.tasks.show(role);
    role.bag.give(ITEM.returnScroll, 1, true);
    server.bagChanged(role, 0);
    gd.player.settingDic[FLEES_HOME] = { id: FLEES_HOME, state: true, state1: false, value: 50, value2: 0 };
    role.maxHp = 1_000_000;
    haveLife(1);
    begin();
    game.until(() => gd.map.curMapId === FIELD && gd.arpgInst.autoFightType === AUTO_FIGHT);
    game.playUnseen(5000);
    role.healedAt = server.clock.now; // the healer has to rest for a minute
    haveLife(0.3);
    game.until(() => gd.map.curMapId === TOWN);
    game.playUnseen(40_000);
    expect(gd.map.curMapId).toBe(TOWN);
    game.playUnseen(40_000);
    game.sent.length = 0;
    game.playUnseen(10_000);
    const isFighting = game.sent.some(([id]) => id === CAST);
    expect([gd.map.curMapId, role.hp, isFighting]).toEqual([FIELD, expect.closeTo(role.maxHp, -4), true]);
});

it('stays in an instance until all have fallen, however far away, and whatever its task asks for', () => {
    const { role, server } = game;
    role.role.level = 10;
    gd.arpgInst.setAutoFight();
    const run = server.instances.enter(role, TOWER);
    game.play(1500);
    run?.send({ breed: MONSTER.wolf, count: 1, from: { x: role.x, y: role.y - 2 } });
    Object.assign(role, { hp: 1_000_000, maxHp: 1_000_000 });
    role.role.tasks[1] = { id: 3, state: ACCEPTED + 1, counts: {} };
    server.tasks.show(role);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.playUnseen(40_000);
    expect(run?.foes.size).toBe(0);
});

it('passes by whoever leaves it alone on the way to its prey', () => {
    const { role, server } = game;
    gd.arpgInst.setAutoFight();
    role.role.tasks[1] = { id: 8, state: ACCEPTED, counts: {} };
    server.tasks.show(role);
    game.travel(FIELD, 40, 17);
    const field = server.world.fieldOf(role);
    const boar = [...field.monsters.values()].find(({ breed }) => breed.id === MONSTER.boar);
    if (!boar) throw new Error('There are no boars');
    game.travel(FIELD, boar.x, boar.y + 1);
    const chosen = (): number | undefined =>
        choosePrey(nearest(Object.values(registry.monsters()), () => true))?.monsterObject.monsterid;
    expect(chosen()).toBe(MONSTER.snake);
    boar.hurtBy(role);
    game.until(() => chosen() === MONSTER.boar, 5000);
});
