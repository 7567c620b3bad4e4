import { beforeEach, expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { ITEM } from '../../../content/tables/items/ids';
import { SKILL } from '../../../content/tables/skills';
import { playGame } from '../../../tests/harness/game';
import type { ArpgFirstPlayerAI } from './ArpgFirstPlayerAI';
import type { GuajiAINew } from './GuajiAINew';
import { cellsBetween } from './ranges';
import { steer } from './steer';

/** An open meadow, where the stick leads east. */
const [MEADOW, WEST, ROW] = [103, 30, 21];
const [EAST, AWAY] = [2, 6];
const [RUN, CAST] = [68002, 69001];
const [AUTO_FIGHT, BY_HAND] = [1, 3];
const { attack, fireball, talisman, beast } = SKILL;
const KNOWN = [attack, fireball, talisman, beast];
const PLENTY = 1_000_000;
/** As often as a thumb on the large key asks for a blow. */
const HELD = 400;
const NOWHERE = [4, 20];

const game = await playGame();
const { role, server } = game;
role.role.skills = Object.fromEntries(KNOWN.map(id => [id, 1]));
const known = { level: 1, breakthrough: 0, skillState: true, skilledPoint: 0, skillSpecIds: [] };
server.world.send(role, 9002, { skillInfo: KNOWN.map(skillId => ({ skillId, ...known })), fightValue: 0 });
game.travel(MEADOW, WEST, ROW);
const field = server.world.fieldOf(role);
const [wolf = expect.fail('There are no wolves'), ...others] = field.monsters.values();
for (const one of others) field.remove(one);
wolf.tick = () => {}; // it stays where it is put

beforeEach(() => {
    uim.hideAllUI();
    gd.arpgInst.setAutoFight(BY_HAND);
    game.travel(MEADOW, WEST, ROW);
    Object.assign(role, { hp: PLENTY, maxHp: PLENTY });
    role.role.mp = PLENTY;
});

/** A wolf that takes what comes, so many columns and rows away. */
function meet(columns: number, rows: number): void {
    Object.assign(wolf, { hp: PLENTY, target: null });
    field.place(wolf, WEST + columns, ROW + rows);
    server.world.moved(wolf, 1);
    game.play(200);
}

const press = (skillId: number): void => (game.own._entityAI as ArpgFirstPlayerAI).WaiuseSkill(skillId);

/** What he has done since the last look: steps in a row count as one run. */
const done = (): string =>
    game.sent
        .splice(0)
        .flatMap(([id]) => (id === RUN ? 'run' : id === CAST ? 'cast' : []))
        .join(' ')
        .replace(/run( run)+/g, 'run');

it.each([
    { what: 'strikes whom he runs past, and runs on', at: [4, 1], does: /^run cast run$/ },
    { what: 'strikes on between his steps', skill: fireball, at: [6, 4], isHeld: true, does: /^run cast run cast run/ },
    { what: 'stays with a foe who is in his way', at: [5, 0], isHeld: true, does: /^run cast cast cast/ },
    { what: 'runs past whom he cannot reach, and does not turn back', at: [4, 4], does: /^run$/ },
    { what: 'does not strike at the air', at: NOWHERE, isHeld: true, does: /^run$/ },
    { what: 'calls his beast without a foe', skill: beast, at: NOWHERE, does: /^run cast run$/ },
    { what: 'strikes when he fights by himself', at: [4, 1], mode: AUTO_FIGHT, does: /^run cast run$/ },
])(
    'under the stick a player $what',
    ({ skill = attack, at: [columns = 0, rows = 0], isHeld, does, mode = BY_HAND }) => {
        meet(columns, rows);
        gd.arpgInst.setAutoFight(mode);
        done();
        steer(EAST);
        game.play(500);
        for (let at = 0; at < 3000; at += HELD) {
            if (isHeld || !at) press(skill);
            game.play(HELD);
        }
        steer(-1);
        expect(done()).toMatch(does);
        gd.arpgInst.setAutoFight(BY_HAND);
        game.play(HELD);
        done();
        game.play(2000);
        expect(done()).toBe('');
    },
);

it('runs at once for a push of the stick, whatever was pressed before', () => {
    meet(1, 1);
    press(attack);
    press(attack);
    done();
    steer(EAST);
    game.play(1500);
    steer(-1);
    expect(done()).toBe('run');
});

it.each([
    ['from where he stands', -1, 1],
    ['after he has run against his foe', EAST, 5],
])('runs off before it strikes again, %s with the attack key held', (_what, before, columns) => {
    meet(columns, 0);
    steer(before);
    for (let at = 0; at < 3000; at += HELD) {
        press(attack);
        game.play(HELD);
    }
    expect(done()).toContain('cast cast');
    press(attack);
    steer(AWAY);
    press(attack);
    game.play(1200);
    steer(-1);
    expect(done()).toMatch(/^run/);
});

it('leads nobody against the stick, nor anywhere once it is let go', () => {
    meet(4, 20);
    steer(EAST);
    game.play(500);
    gd.map.gotoStagePoint(WEST - 8, ROW, MEADOW);
    game.play(1000);
    const { gridX } = game.own;
    expect(gridX).toBeGreaterThan(WEST + 2);
    steer(-1);
    game.play(3000);
    expect(game.own.gridX).toBeGreaterThanOrEqual(gridX);
    expect(gd.arpgInst.autoFightType).toBe(BY_HAND);
});

it('goes all the way to where the player has tapped before it fights on by itself, there', () => {
    meet(1, 1);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.until(() => done().includes('cast'));
    game.screen.tap(...game.at(WEST - 8, ROW));
    const [x, y] = gd.map.lastTouchedPoint ?? expect.fail('He was led nowhere');
    game.until(() => game.own.isMove);
    done();
    game.until(() => cellsBetween(game.own, { gridX: x, gridY: y }) < 2, 5000);
    expect(done()).toBe('run');
    expect((game.own._entityAI as GuajiAINew).guajipoint).toEqual({ x, y });
    game.until(() => done().includes('cast'), 10_000);
});

it('casts what is pressed while it fights by itself, but goes to nobody for it', () => {
    const lie = (columns: number): void => {
        const place = { x: WEST + columns, y: ROW };
        server.world.drops.drop(field, place, { itemId: ITEM.smallPotion, count: 1, ownerId: role.lid });
        game.play(200);
    };
    const casts = (): unknown[] => game.sent.splice(0).flatMap(([id, skill]) => (id === CAST ? skill : []));
    meet(1, 1);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.play(1000);
    casts();
    press(fireball);
    game.play(1500);
    expect(casts()[0]).toBe(fireball);
    gd.arpgInst.setAutoFight(BY_HAND);
    meet(-5, 0);
    lie(6);
    gd.arpgInst.setAutoFight(AUTO_FIGHT);
    game.until(() => game.own.isMove);
    press(attack);
    game.until(() => game.own.gridX === WEST + 6, 3000);
    expect(casts()).toEqual([]);
});
