/*
 * Plays casts between two test fighters and checks at which millisecond bullets, bursts, blows and
 * deaths come. `pass` moves the clock by hand in 20 ms steps and updates effects, then casts, at
 * each. The managers are singletons, so both are emptied before a test, and times count from
 * `begun`, wherever the clock stands.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { GameTime } from '#core/GameTime';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { clock } from '#platform/clock';
import { Rectangle } from '#platform/display';
import { openScreen } from '../../../tests/harness/screen';
import { addModel, openScene, TestEntity } from '../../../tests/harness/world';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import type { Fighter } from './Fighter';
import { SkillHurt } from './SkillHurt';
import { SkillManager } from './SkillManager';

const [SLASH, FIREBALL, TRIPLE] = [11001, 12011, 13181];
const [BULLET, BURST] = [12, 13];
const [OWN_SIDE, PLAYER] = [1, 6];
const FRAME = 20;
const VIEW = new Rectangle(0, 0, 2000, 2000);

/** Notes when it is struck. */
class TestFighter extends TestEntity implements Fighter {
    readonly entityType = PLAYER;
    readonly dir = 0;
    readonly animal = null;
    readonly gameObject = { group: OWN_SIDE };
    readonly fighterObject = { truehp: 100, delayhp: 100, maxHp: 100, isDead: false };
    readonly blows: [at: number, value: number][] = [];

    setAction(): void {}

    changeZuoqiAnimal(): void {}

    setBlood(): void {}

    showBloodEffect(value: number): void {
        this.blows.push([clock.now - begun, value]);
    }
}

const time = new GameTime();
const skills = SkillManager.Instance;
const effects = SceneEffectManager.Instance;
let begun = 0;
let own: TestFighter;
let foe: TestFighter;

beforeEach(async () => {
    await openScreen();
    addModel(70, [1], 1);
    for (const id of [BULLET, BURST]) cm.effect[id] = row('effect', { model: 70, action: 1, show: 100 });
    for (const id of [SLASH, TRIPLE]) cm.skill[id] = row('skill', { id, hurtDelay: 300 });
    cm.skill[FIREBALL] = row('skill', { id: FIREBALL, hurtDelay: 40 });
    const flight = row('skillEffects', { effect: BULLET, type: 2, delaytime: 200 });
    // The same flight stands here twice, which makes two bullets. The burst is listed first and
    // still has to come last.
    cm.skillEffects[FIREBALL] = [row('skillEffects', { effect: BURST, type: 1 }), flight, flight];
    gd.player.getSetState = () => false;
    own = new TestFighter('1', 100, 100);
    foe = new TestFighter('2', 280, 100);
    openScene([own, foe]);
    skills.clear();
    effects.destoryAllEffect();
    begun = clock.now;
});

afterEach(() => void vi.restoreAllMocks());

function pass(ms: number): void {
    // The last step is cut to what is left: `pass(50)` takes steps of 20, 20 and 10 ms.
    for (const end = clock.now + ms; clock.now < end; ) {
        clock.advance(Math.min(FRAME, end - clock.now));
        time.totalGameTime = clock.now;
        effects.updateRect(time, VIEW, false);
        skills.update(time);
    }
}

const blowOf = (value: number): SkillHurt => SkillHurt.create(foe.uid, 0, 0, value);

/** Without blows: the own player casts, and the server has yet to answer. */
function cast(skillId: number, from: Fighter, hurts: SkillHurt[] | null = [blowOf(7)]): void {
    // `null` is not `undefined`, so it gets past the default and reaches `release` as a cast
    // without blows. The default list is built anew for each call, so two casts share no pooled
    // blow.
    skills.createSkill().release(skillId, 1, from, foe, 5, 3, 2, clock.now, true, hurts);
}

it('strikes when the blade is down, some skills three times, and is gone', () => {
    cast(SLASH, foe);
    cast(TRIPLE, foe);
    pass(1000);
    // A delay of 300 ms shows at the frame of 320. Both skills strike then, TRIPLE again at 520
    // and 720, each time with the full 7, which `showBlow` negates.
    expect(foe.blows).toEqual([320, 320, 520, 720].map(at => [at, -7]));
    expect(skills.size).toBe(0);
});

it('shoots one bullet after the other; the burst and the blow follow the last one', () => {
    const shots: number[] = [];
    const bursts: number[] = [];
    // Taken before the spies replace them, so that the mocks can pass each call on to the real
    // methods.
    const { addSkillBullet, addEffect } = effects;
    vi.spyOn(effects, 'addSkillBullet').mockImplementation((...shot) => {
        shots.push(clock.now - begun);
        return addSkillBullet.apply(effects, shot);
    });
    vi.spyOn(effects, 'addEffect').mockImplementation((...burst) => {
        bursts.push(clock.now - begun);
        return addEffect.apply(effects, burst);
    });
    cast(FIREBALL, own, [blowOf(7)]);
    pass(1500);
    const [first = 0, second = 0] = shots;
    expect([shots.length, first]).toEqual([2, 0]);
    expect(second).toBeGreaterThan(200 + 60); // it waits in the hand, then flies
    // The second bullet leaves when the first flight is over, so the last flight ends at twice
    // `second`. The blow follows after its delay of 40 ms, seen at 60 in steps of 20.
    expect(bursts).toEqual([2 * second]);
    expect(foe.blows).toEqual([[2 * second + 60, -7]]);
});

it('gives an own cast its blows when the server answers, in time with what already plays', () => {
    cast(SLASH, own, null);
    pass(100);
    expect(skills.answer(SLASH, [blowOf(9)], [])).toBe(true);
    expect(skills.answer(SLASH, [blowOf(9)], [])).toBe(false); // somebody else's
    foe.fighterObject.truehp = 91;
    const deaths: number[] = [];
    skills.afterBlows(foe.uid, () => deaths.push(clock.now - begun));
    skills.afterBlows(own.uid, () => deaths.push(clock.now - begun));
    // Nobody strikes `own`, so its callback runs at once. The one for `foe` waits for the blow at
    // 320.
    expect(deaths).toEqual([100]);
    pass(600);
    expect(foe.blows).toEqual([[320, -9]]);
    expect(deaths).toEqual([100, 320]);
    expect(foe.fighterObject.delayhp).toBe(91);

    cast(SLASH, own, null);
    pass(1000); // a slow line: the blade was down long ago
    // The first cast was answered but never settled, so its entry is still listed; `answer` passes
    // over it and takes the second.
    skills.answer(SLASH, [blowOf(9)], []);
    pass(20);
    expect(foe.blows.length).toBe(2);
});

it('counts the casts that the server refuses, until it grants one', () => {
    for (let at = 0; at < 3; at++) {
        cast(SLASH, own, null);
        skills.settled(SLASH);
    }
    // `clear` leaves `refusals` alone. The count starts from 0 here because no test above settles
    // an unanswered cast.
    expect(skills.refusals).toBe(3);
    cast(SLASH, own, null);
    skills.answer(SLASH, [blowOf(1)], []);
    skills.settled(SLASH);
    expect(skills.refusals).toBe(0);
});
