import { expect, it } from 'vitest';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { Easing, removeTweens, tween, tweenCount } from '#platform/tween';

const pass = (ms: number): void => frame.run(clock.now + ms);

it('plays a chain in order and gives the time left over to the next step', () => {
    const wheel = {
        seen: [] as string[],
        angle: 0,
        get turn(): number {
            return this.angle;
        },
        set turn(angle: number) {
            this.angle = angle;
        },
    };
    tween(wheel)
        .to({ turn: 100 }, 100, Easing.Quadratic.In)
        .call(() => wheel.seen.push(`at ${wheel.turn}`))
        .wait(50)
        .set({ angle: 7 })
        .to({ angle: 17 }, 100);
    const angles = [50, 70, 50, 30, 200].map(ms => {
        pass(ms);
        return wheel.angle;
    });
    expect(angles).toEqual([25, 100, 9, 12, 17]);
    expect([wheel.seen, tweenCount()]).toEqual([['at 100'], 0]);
});

it('stops all chains of a target, also from inside a step, and leaves the others', () => {
    const [one, other] = [
        { x: 0, y: 0 },
        { x: 0, y: 0 },
    ];
    tween(one).to({ x: 10 }, 100);
    tween(one)
        .wait(50)
        .call(() => removeTweens(one))
        .to({ y: 10 }, 10);
    tween(other).to({ x: 10 }, 100);
    pass(50);
    pass(50);
    expect([one, other]).toEqual([
        { x: 5, y: 0 },
        { x: 10, y: 0 },
    ]);
});

it('loops without drifting, rests after a long sleep, and survives a loop without length', () => {
    const lamp = { alpha: 1 };
    let turns = 0;
    tween(lamp)
        .to({ alpha: 0 }, 30)
        .to({ alpha: 1 }, 30)
        .call(() => turns++)
        .loop();
    for (let i = 0; i < 60; i++) pass(20);
    expect([turns, lamp.alpha]).toEqual([20, 1]);
    pass(3_600_000);
    expect(turns).toBeLessThan(23);
    removeTweens(lamp);
    tween(lamp)
        .call(() => turns++)
        .loop();
    pass(16);
    removeTweens(lamp);
    expect(tweenCount()).toBe(0);
});
