/*
 * Drives the one shared effect manager with a clock that the tests advance by hand, one frame per
 * `pass`, and then checks what plays, where it stands and whom it told. The manager keeps its
 * effects and its last view between tests, so both are cleared before each one. An effect that
 * ends leaves the manager only at the start of the following frame, which is why some tests run an
 * empty frame before they count.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { GameTime } from '#core/GameTime';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { Rectangle } from '#platform/display';
import { openScreen } from '../../../tests/harness/screen';
import { addModel, openScene, TestEntity } from '../../../tests/harness/world';
import { GameSceneManager } from '../scene/GameSceneManager';
import { SceneLayer } from '../scene/SceneLayer';
import { SceneEffectManager } from './SceneEffectManager';

const EFFECT = 12;
const ONCE = 1;
const VIEW = new Rectangle(0, 0, 800, 600);
const time = new GameTime();
const effects = SceneEffectManager.Instance;
let screen: Awaited<ReturnType<typeof openScreen>>;

beforeAll(() => {
    addModel(70, [1], 1); // 4 frames in 400 ms
    cm.effect[EFFECT] = row('effect', { model: 70, action: 1, show: 150, blendmode: 'add' });
});

beforeEach(async () => {
    screen = await openScreen();
    // Also forgets the view, so a test that has not called `pass` yet can start short effects
    // anywhere.
    effects.destoryAllEffect();
    openScene();
});

/**
 * One frame after `ms`. It reports the view as moved each time, so effects check again whether
 * they are in sight.
 */
function pass(ms: number, view = VIEW): void {
    clock.advance(ms);
    time.totalGameTime = clock.now;
    effects.updateRect(time, view, true);
}

const add = (x: number, y: number, loops = -1, delay = 0): ReturnType<typeof effects.addEffect> =>
    effects.addEffect(EFFECT, null, x, y, SceneLayer.effectsAbove, loops, delay);

it('plays at most two of a kind on one point', () => {
    expect([add(5, 5), add(5, 5), add(5, 5), add(6, 5), effects.addEffect(999, null, 0, 0, 5)].map(Boolean)).toEqual([
        true,
        true,
        false,
        true,
        false,
    ]);
    const rider = new TestEntity('1', 100, 100);
    // The offset of 3 is the point: followers are counted where the rider stands, (100, 100), not
    // at (103, 103). So a plain effect at (100, 100) is the third there and refused, while (103,
    // 103) still counts as empty.
    const follow = (): unknown => effects.addEffect(EFFECT, rider, rider.x, rider.y, 5, -1, 0, 0, 0, 0, 0, 3, 3);
    expect([follow(), follow(), add(100, 100), add(103, 103)].map(Boolean)).toEqual([true, true, false, true]);
});

it('starts nothing short where nobody looks, once it knows the view', () => {
    expect(add(900, 10, ONCE)).not.toBeNull();
    pass(0);
    // x = 900 lies outside the 800 wide view: the short effect is refused, the endless one
    // accepted.
    expect([add(900, 10, ONCE), add(900, 10)].map(Boolean)).toEqual([false, true]);
});

it('leaves out what nobody insists on while a phone is short of memory', () => {
    // `onBack` on a phone counts as short of memory whatever the size of the cache.
    Capability.mobileUI = Capability.onBack = true;
    const start = (force: boolean): unknown =>
        effects.addEffect(EFFECT, null, 1, 1, 5, -1, 0, 0, 0, 0, 0, 0, 0, 0, force);
    expect([start(false), start(true)].map(Boolean)).toEqual([false, true]);
    Capability.mobileUI = Capability.onBack = false;
});

it('waits for its time, plays and is gone', async () => {
    add(50, 50); // asks for its pictures
    for (let i = 0; i < 3; i++) {
        pass(0);
        await screen.loaded();
    }
    const layer = GameSceneManager.Instance.effectAboveLayer;
    const before = layer.children.length;
    add(60, 60, ONCE, 300);
    // 290 of the 300 ms delay: the manager has it already, but the layer does not show it.
    pass(290);
    expect(layer.children.length).toBe(before);
    pass(10);
    const effect = layer.children.at(-1);
    expect([layer.children.length, effect?.x, effect?.children[0]?.scale.x]).toEqual([before + 1, 60, 1.5]);
    // 390 of its 400 ms have played; the other of the two is the endless one from the start.
    pass(390);
    expect(effects.size).toBe(2);
    // Now 410 ms, so it ends here; the empty frame after it takes it out.
    pass(20);
    pass(0);
    expect([effects.size, layer.children.length]).toEqual([1, before]);
});

it('takes endless effects off the stage while they are out of sight', () => {
    const effect = add(400, 300);
    pass(0);
    expect(effect?.inView).toBe(true);
    pass(0, new Rectangle(2000, 0, 800, 600));
    expect([effect?.inView, effects.size]).toEqual([false, 1]);
    pass(0);
    expect(effect?.inView).toBe(true);
});

it('shoots at a moving target and tells the cast', () => {
    const target = new TestEntity('2', 300, 100);
    openScene([target]);
    const cast = { bindex: 7, landed: 0, flyComplete: () => cast.landed++ };
    const shoot = (): ReturnType<typeof effects.addSkillBullet> =>
        effects.addSkillBullet(cast, EFFECT, 0, 40, target as never, target.x, target.y);
    const bullet = shoot();
    pass(0);
    target.x = 400;
    pass(200);
    expect([Math.round(bullet?.x ?? 0), cast.landed]).toEqual([180, 0]); // 0.9 pixels a millisecond
    // 500 ms at 0.9 would be 450 pixels, but the bullet stops at the target's 400.
    pass(300);
    expect([bullet?.x, cast.landed]).toEqual([400, 1]);

    shoot();
    pass(0);
    cast.bindex = 8; // the cast has gone on to something else
    pass(1000);
    expect(cast.landed).toBe(1);

    shoot();
    // Clearing the manager means no later frame moves this bullet, so it never lands.
    effects.destoryAllEffect();
    pass(1000);
    expect([cast.landed, effects.size]).toEqual([1, 0]);
});

it('shows what lies on a cell until it is taken away', () => {
    cm.buff[9] = row('buff', { buffeffect: 4 });
    // The second entry names an effect without a row and is skipped.
    cm.bufferEffects[4] = [row('bufferEffects', { effect: EFFECT }), row('bufferEffects', { effect: 999 })];
    const lid = Long.createLongFromNumber(5);
    effects.addBuffEffect(lid, 9, 3, 2);
    // Cell 3 is 48 pixels wide, so its centre is 3.5 * 48 = 168.
    expect([effects.buffEffectsByxy['3_2']?.x, effects.buffEffectsByxy['3_2']?.y]).toEqual([168, 80]);
    expect([effects.removeBuffEffect(lid), effects.removeBuffEffect(Long.Zero)]).toEqual([true, false]);
    pass(0);
    expect([effects.size, Object.keys(effects.buffEffectsByxy)]).toEqual([0, []]);
});
