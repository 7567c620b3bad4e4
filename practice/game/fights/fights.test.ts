import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { distance } from '../field/Grid';
import type { Monster } from '../field/Monster';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const [ATTACK, PIERCE, SWEEP, POISON] = [10101, 11031, 11041, 13031];
const [WOLF, BANDIT, BOSS] = [1101, 1104, 1201];
const long = Long.createLongFromNumber;

let server: GameServer;
let fighter: Client;

beforeEach(() => {
    server = openWorld();
    fighter = new Client(server).enter('tester1');
});

/** The player stands beside one monster of a breed; all others are gone. */
function face(breed: number, far = 1, client = fighter): Monster {
    client.stand(FIELD, 40, 22);
    const field = server.world.fieldOf(client.player);
    const all = [...field.monsters.values()];
    const monster = all.find(one => one.breed.id === breed);
    if (!monster) throw new Error('There is none');
    for (const other of all) if (other !== monster) field.remove(other);
    field.place(monster, 40 + far, 22);
    server.clock.advance(50);
    client.heard.length = 0;
    return monster;
}

const strike = (monster: Monster, skill = ATTACK) => fighter.ask(69001, skill, long(monster.lid), monster.x, monster.y);

it('tells of a blow all at once: the cast, what it does, and the true state of the caster', () => {
    const wolf = face(WOLF); // 65 hit points, 2 defence; a newcomer strikes with 14
    fighter.send(69001, ATTACK, long(wolf.lid), wolf.x, wolf.y);
    server.clock.advance(0);
    expect(fighter.heard.map(({ id }) => id)).toEqual([69002, 69004, 69005, 69009]);
    expect(fighter.last(69002).hurtList).toMatchObject([{ plus: 0, hurt: long(12) }]);
    expect(fighter.last(69004)).toMatchObject({ lid: long(wolf.lid), hp: long(53), maxHp: long(65) });
});

it('is struck back at once, even by who has just taken a stroll', () => {
    const wolf = face(WOLF);
    server.clock.advance(10_000);
    server.world.fieldOf(fighter.player).place(wolf, 41, 22);
    strike(wolf);
    server.clock.advance(700);
    const blows = fighter.heard.filter(({ id }) => id === 69002);
    expect(blows).toHaveLength(2);
});

it('strikes harder once in ten times', () => {
    const wolf = face(WOLF);
    Object.assign(server, { random: () => 0.05 }); // which is also a weak blow: 0.91 of the attack
    fighter.send(69001, ATTACK, long(wolf.lid), wolf.x, wolf.y);
    server.clock.advance(0); // before it strikes back
    expect(fighter.last(69002).hurtList).toMatchObject([{ plus: 1, hurt: long(19) }]); // (14 x 0.91 - 2) x 1.8
});

it.each([
    { why: 'too far away', far: 3 },
    { why: 'too soon', nextBlowAt: Number.POSITIVE_INFINITY },
    { why: 'not learnt', skill: SWEEP },
    { why: 'still resting', skill: PIERCE, restsUntil: 1e9 },
    { why: 'no mana', skill: PIERCE, mp: 3 },
])(
    'refuses a blow with nothing but the truth: $why',
    ({ skill = ATTACK, far = 1, mp = 52, restsUntil = 0, ...more }) => {
        const { player } = fighter;
        const wolf = face(WOLF, far);
        player.role.skills[PIERCE] = 1;
        player.role.mp = mp;
        player.cooldowns.set(PIERCE, restsUntil);
        Object.assign(player, more);
        fighter.send(69001, skill, long(wolf.lid), wolf.x, wolf.y);
        server.clock.advance(0);
        expect(fighter.heard.map(({ id }) => id)).toEqual([69005, 69009]);
        expect(wolf.hp).toBe(wolf.maxHp);
    },
);

it('poisons: it hurts once a second until it ends, and shows to whoever comes later', () => {
    const taoist = new Client(server).enter('tester3', { career: 3 });
    taoist.player.role.skills[POISON] = 1;
    const wolf = face(WOLF, 3, taoist);
    wolf.hp = 500;
    taoist.send(69001, POISON, long(wolf.lid), wolf.x, wolf.y);
    server.clock.advance(0);
    const [buff] = taoist.last(69002).bufferList;
    expect(buff).toMatchObject({ buffId: 1, lid: long(wolf.lid), endTime: server.seconds + 5 });
    const after = wolf.hp;

    fighter.stand(FIELD, 40, 24);
    const late = new Client(server).enter('tester4');
    late.player.session.server.world.moveTo(late.player, FIELD, 40, 25);
    server.clock.advance(100);
    expect(late.last(67102).addMonsters).toMatchObject([{ performerBufferBean: [{ cfgId: 1, bid: buff?.bid }] }]);

    server.clock.advance(6000);
    const numbers = taoist.all(67125).filter(({ targetId }) => targetId.equals(wolf.lid));
    expect(numbers.map(({ param }) => param.toNumber())).toEqual([-4, -4, -4, -4, -4]); // a quarter of 14
    expect(after - wolf.hp).toBe(20);
    expect(taoist.last(70001)).toEqual({ lid: long(wolf.lid), bid: buff?.bid });
});

it('lets a monster chase, give up 12 cells from home, run home and heal', () => {
    const wolf = face(WOLF);
    const { home } = wolf;
    strike(wolf);
    const field = server.world.fieldOf(fighter.player);
    field.place(fighter.player, home.x - 16, home.y + 5);
    let farthest = 0;
    for (let at = 0; at < 400 && wolf.hp < wolf.maxHp; at++) {
        server.clock.advance(100);
        farthest = Math.max(farthest, distance(wolf, home));
    }
    expect(farthest).toBeGreaterThanOrEqual(12);
    expect(farthest).toBeLessThan(15);
    expect(distance(wolf, home)).toBeLessThanOrEqual(1);
    expect(fighter.last(69004)).toMatchObject({ lid: long(wolf.lid), hp: long(65) });
});

it('does not heal between the blows of somebody on safe ground', () => {
    const wolf = face(WOLF);
    const field = server.world.fieldOf(fighter.player);
    const [x, y] = [33, 13];
    expect(field.grid.isSafe(x, y)).toBe(true);
    field.place(fighter.player, x, y);
    field.place(wolf, x, y + 1);
    wolf.home = { x, y: y + 1 };
    strike(wolf);
    const { hp } = wolf;
    server.clock.advance(500);
    expect(hp).toBeLessThan(wolf.maxHp);
    expect(wolf.hp).toBe(hp);
    server.clock.advance(5000);
    expect(wolf.hp).toBe(wolf.maxHp);
});

it('finds its way home around a tent, and then fights again', () => {
    const boss = face(BOSS);
    const { player } = fighter;
    const field = server.world.fieldOf(player);
    field.place(boss, 48, 18);
    boss.hurtBy(player);
    field.place(player, 25, 32);
    server.clock.advance(1000); // it has lost sight of the player
    expect(boss.target === null).toBe(true);
    server.clock.advance(15_000);
    expect(distance(boss, boss.home)).toBeLessThanOrEqual(5);
    field.place(player, boss.x - 1, boss.y);
    fighter.heard.length = 0;
    strike(boss);
    server.clock.advance(5000);
    expect(fighter.all(69002).some(({ attackerId }) => attackerId.equals(long(boss.lid)))).toBe(true);
});

it.each([
    { breed: WOLF, isFierce: false },
    { breed: BANDIT, isFierce: true },
])('monster $breed attacks whoever comes near: $isFierce', ({ breed, isFierce }) => {
    face(breed, 4);
    server.clock.advance(5000);
    const blows = fighter.all(69002);
    expect(blows.length > 0).toBe(isFierce);
});

it('strikes every 1.5 s, and kills whoever does nothing in about 20 s', () => {
    const wolf = face(WOLF);
    wolf.hurtBy(fighter.player);
    server.clock.advance(40_000);
    const [first, second] = fighter.all(69002);
    expect(first?.attackerId).toEqual(long(wolf.lid));
    expect(second).toBeDefined();
    expect(fighter.last(67127)).toEqual({
        killerName: '苍狼',
        dieCount: 1,
        autoReliveTime: 15_000,
        leftFreeReliveCount: 0,
    });
    const blows = fighter.all(69002).length;
    expect(blows).toBe(9); // 125 hit points, 14 a blow
});

it('revives the fallen: at home for nothing, on the spot for more each time, by itself after 15 s', () => {
    const { player } = fighter;
    const fall = () => {
        const wolf = face(WOLF);
        player.hp = 1;
        server.world.strike(wolf, player);
        server.clock.advance(100);
        expect(player.hp).toBe(0);
        fighter.heard.length = 0;
    };
    fall();
    fighter.ask(67025, 2);
    expect(fighter.last(67105)).toMatchObject({ hp: long(125), x: 40, y: 22 });
    expect(fighter.last(10003).coinList).toEqual([{ itemId: 6, count: long(35) }]); // 10 + 5 of 50
    fall();
    fighter.ask(67025, 2);
    expect(fighter.last(10003).coinList).toEqual([{ itemId: 6, count: long(15) }]);
    fall();
    fighter.ask(67025, 2);
    expect([fighter.all(67105).length, fighter.last(10031)]).toEqual([0, 2]);
    server.clock.advance(14_500);
    expect(fighter.heard.map(({ id }) => id)).not.toContain(67105);
    server.clock.advance(500);
    expect(fighter.last(67101)).toMatchObject({ mapId: TOWN });
    expect(fighter.last(67105)).toMatchObject({ hp: long(125) });
});

it('revives also who has risen a level while he lay there', () => {
    const { player } = fighter;
    const wolf = face(WOLF);
    player.hp = 1;
    server.world.strike(wolf, player);
    server.growth.gain(player, 10_000); // as when his poison kills
    expect([player.hp, player.role.level > 1]).toEqual([0, true]);
    fighter.ask(67025, 1);
    expect([player.hp, player.role.map]).toEqual([player.maxHp, TOWN]);
});

it('puts a tomb where the boss fell, until he is back', () => {
    const boss = face(BOSS);
    boss.hp = 1;
    strike(boss);
    expect(fighter.last(6008)).toEqual(['1', 'tester1', '黄巾渠帅·程远志']);
    fighter.player.hp = fighter.player.maxHp = 1e6;
    server.clock.advance(4000);
    const tomb = fighter.last(67107);
    expect(tomb).toMatchObject({ mid: BOSS, x: 41, y: 22 });
    const { monsterList, monsterTimeList } = fighter.ask(67079, FIELD) && fighter.last(67132);
    expect([monsterList[0], monsterTimeList]).toEqual(['1201#0', [`1201#${server.date - 4400}`]]);
    const returns = (tomb.nextReliveTime - server.seconds) * 1000;
    fighter.heard.length = 0;
    server.clock.advance(returns - 1000);
    expect(fighter.heard.filter(({ id }) => id === 67102)).toEqual([]);
    server.clock.advance(2000);
    expect(fighter.all(67102).some(({ exitIdList }) => exitIdList.some(lid => lid.equals(tomb.lid)))).toBe(true);
    expect(fighter.all(67102).flatMap(({ addMonsters }) => addMonsters)).toMatchObject([{ mid: BOSS, hp: long(4200) }]);
});

it.each([
    { what: 'in peace', mode: 0, map: FIELD, y: 22, isHurt: false },
    { what: 'against everybody', mode: 4, map: FIELD, y: 22, isHurt: true },
    { what: 'against everybody, in a safe place', mode: 4, map: TOWN, y: 30, isHurt: false },
])('players fight $what: $isHurt', ({ mode, map, y, isHurt }) => {
    const other = new Client(server).enter('tester2');
    other.stand(map, 41, y);
    fighter.stand(map, 40, y);
    fighter.ask(67029, mode);
    expect(fighter.last(67126)).toBe(mode);
    fighter.ask(69001, ATTACK, long(other.player.lid), 41, y);
    expect(other.player.hp < other.player.maxHp).toBe(isHurt);
});

it('lets another stand where one has fallen, and keeps its cell when the corpse is gone', () => {
    const field = server.world.fields.get(FIELD);
    const heir = [...(field?.monsters.values() ?? [])].find(one => one.breed.id === BANDIT);
    const wolf = face(WOLF);
    if (!field || !heir) throw new Error('There is none');
    const { x, y } = wolf;
    expect(field.isFree(x, y)).toBe(false);
    wolf.hp = 1;
    strike(wolf);
    expect([field.monsters.has(wolf.lid), field.isFree(x, y)]).toEqual([true, true]);
    Object.assign(heir, { x, y });
    field.add(heir);
    field.remove(wolf);
    expect(field.isFree(x, y)).toBe(false);
});
