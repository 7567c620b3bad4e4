/*
 * Checks how figures are stacked, mirrored, timed and loaded, with models and screen supplied by
 * the test harness. Game time is moved by hand: `pass` advances the clock, copies it into the one
 * `time` object and renders the figures it is given. `figureOf` builds a figure whose pictures are
 * in, so a test can start from a known frame. The last three tests drive `ActionLoader` directly
 * and read what was requested from the harness log or from `pending`; as they share one loader,
 * what an earlier test has loaded still counts.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { GameTime } from '#core/GameTime';
import { clock } from '#platform/clock';
import { Container } from '#platform/display';
import { filters } from '#platform/filters';
import { asked } from '../../../tests/harness/files';
import { openScreen } from '../../../tests/harness/screen';
import { addModel } from '../../../tests/harness/world';
import { ActionLoader, LAZY, URGENT } from './ActionLoader';
import { AnimationPlayer } from './AnimationPlayer';
import { Action } from './actions';
import { frameAt } from './frameAt';
import { SingleAnimationPlayer } from './SingleAnimationPlayer';
import { SkinConfig } from './SkinConfig';
import { SkinSorts } from './SkinSorts';

let screen: Awaited<ReturnType<typeof openScreen>>;
let stage: Container;
const time = new GameTime();

// Layers 1, 2 and 5 use the model of the same number. Models 31 to 34 only stand, 7 has one
// picture for all directions, and 99 is left out on purpose so that its sheet can't be had.
beforeAll(() => {
    for (const model of [1, 2, 5]) addModel(model, [1, 3, 4, 10], 5);
    for (const model of [31, 32, 33, 34]) addModel(model, [1], 5);
    addModel(7, [1], 1);
});

beforeEach(async () => {
    screen = await openScreen();
    stage = screen.root.addChild(new Container());
});

/** Lets time pass and shows the figures. */
function pass(ms: number, ...figures: (AnimationPlayer | SingleAnimationPlayer)[]): void {
    // The clock goes first, since the figures are rendered with the time copied from it.
    clock.advance(ms);
    time.totalGameTime = clock.now;
    for (const figure of figures) figure.render(time);
}

/**
 * Rendered before the wait and again after it, both times with 0 ms, so that the figure is up to
 * date with its loaded pictures though no game time was spent.
 */
async function figureOf(layers: number[], action: number = Action.stand, direction = 4): Promise<AnimationPlayer> {
    const figure = AnimationPlayer.create();
    for (const layer of layers) figure.addType(layer, layer);
    const sorts = SkinSorts;
    figure.setSortMethod(true, sorts.dir_type_sort, null, sorts.run_dir_type_sort);
    figure.addToParent(stage);
    figure.setAction(action, direction);
    pass(0, figure);
    await screen.loaded();
    pass(0, figure);
    return figure;
}

/** The model on each place from the bottom up; "shadow", or "effect" for what is attached. */
const order = (figure: AnimationPlayer): (string | number)[] =>
    figure.view.children.map(child => {
        // What is attached has no `frame`, unlike clips. A clip that belongs to none of the three
        // layers must then be the shadow.
        if (!('frame' in child)) return 'effect';
        const layer = [1, 2, 5].find(id => figure.getClip(id) === child);
        return layer ?? 'shadow';
    });

it('stacks the layers as the direction asks, over what is attached below and the shadow', async () => {
    const figure = await figureOf([1, 2, 5], Action.stand, 0);
    // Row 0 of the table is 3, 2, 8, 1, 5, 6; without the layers that this figure lacks, 2, 1, 5
    // remain.
    expect(order(figure)).toEqual(['shadow', 2, 1, 5]);
    const [under, over] = [SingleAnimationPlayer.create(), SingleAnimationPlayer.create()];
    figure.addAnimation(under, 0);
    figure.addAnimation(over, 1);
    figure.setAction(Action.move, 1);
    pass(0, figure);
    // Position 0 goes below even the shadow, position 1 above all layers. Row 1 of the running
    // table, 1, 5, 2, 3, 8, 6, leaves 1, 5, 2.
    expect(order(figure)).toEqual(['effect', 'shadow', 1, 5, 2, 'effect']);
    figure.setAction(Action.attack, 0); // without a table of its own it takes that of standing
    pass(0, figure);
    expect(order(figure)).toEqual(['effect', 'shadow', 2, 1, 5, 'effect']);
    figure.dispose();
    expect(figure.view.children).toHaveLength(0);
});

it('lifts the magic shield onto a mount from where it was, and nothing once that is over', async () => {
    const figure = await figureOf([1]);
    const shield = Object.assign(SingleAnimationPlayer.create(), { y: -30 });
    figure.addAnimation(shield, 1, { id: 732 });
    const heights = [1, 1, 0].map(riding => {
        figure.changeDunPos(riding);
        return shield.view.y;
    });
    // Riding lifts the shield by 50, from -30 to -80. The second call with 1 must not add another
    // 50, and 0 brings back the height it had at first.
    expect(heights).toEqual([-80, -80, -30]);
    figure.removeAnimation(shield, { id: 732 });
    figure.changeDunPos(1);
    expect(shield.view.y).toBe(-30);
    figure.dispose();
});

/**
 * The frame number is the picture's x in its sheet divided by 10, so x = 20 is frame 2. A negative
 * horizontal scale means mirrored.
 */
const shown = (figure: AnimationPlayer): [frame: number | undefined, mirrored: boolean] => {
    const clip = figure.getClip(1);
    return [clip && clip.texture.frame.x / 10, (clip?.scale.x ?? 1) < 0];
};

it('shows neither hair nor weapon before the body that is changed', async () => {
    const figure = await figureOf([1, 2, 5]);
    const drawn = () => [1, 2, 5].filter(layer => figure.getClip(layer)?.frame);
    // Model 34 has not been asked for in this test yet, so there is a moment in which the new body
    // is missing while hair and weapon are loaded.
    figure.addType(1, 34);
    pass(0, figure);
    expect(drawn()).toEqual([]);
    await screen.loaded();
    pass(0, figure);
    expect(drawn()).toEqual([1, 2, 5]);
});

it('mirrors the directions that are not drawn and goes on walking through a turn', async () => {
    const figure = await figureOf([1], Action.move, 3);
    figure.setAction(Action.move, 3, true); // however long the pictures took
    pass(100, figure);
    pass(110, figure);
    expect(shown(figure)).toEqual([2, false]);
    // Direction 5 is the mirror image of 8 - 5 = 3. Without `true` as third argument the walk is
    // not restarted, so frame 2 stays.
    figure.setAction(Action.move, 5); // the pictures of 3, which are there
    pass(0, figure);
    expect(shown(figure)).toEqual([2, true]);
    figure.dispose();
});

// The first model has action 98 itself. The second lacks it, and `INSTEAD` leads from 98 to 99,
// which it has.
it('shows a weapon whole that nobody holds, or as it is held where no other picture of it is drawn', () => {
    const shown = (...actions: number[]): number => SkinConfig.drawnAction({ actions, directions: 5 }, Action.alone);
    expect([shown(1, 98, 99), shown(1, 99)]).toEqual([98, 99]);
});

it('falls once, lies still and says so', async () => {
    const figure = await figureOf([1], Action.die);
    let ends = 0;
    figure.endHandler = () => ends++;
    figure.setAction(Action.die, 4, true);
    // Rendering goes on well after the fall is over: the last frame, 3, has to stay and the
    // handler must not be called again.
    for (let i = 0; i < 10; i++) pass(100, figure);
    expect([...shown(figure), ends]).toEqual([3, false, 1]);
    figure.dispose();
});

// Six frames at 10 a second strike at frame 3, which makes 300 ms before and 300 after. A delay of
// 450 replaces only the first part: 450 + 300 = 750. With a delay of 300 and an interval of 500
// the rest is cut to 200. Without a delay, an interval of 400 shrinks both parts by 400 / 600, to
// 200 each.
it.each([
    { swing: 'as drawn', strikeDelay: 0, interval: 0, strikes: 300, ends: 600 },
    { swing: 'striking later', strikeDelay: 450, interval: 1000, strikes: 450, ends: 750 },
    { swing: 'hurried by the next blow', strikeDelay: 300, interval: 500, strikes: 300, ends: 500 },
    { swing: 'faster than drawn', strikeDelay: 0, interval: 400, strikes: 200, ends: 400 },
])('strikes in time: $swing', ({ strikeDelay, interval, strikes, ends }) => {
    // The small addition keeps a rounding error from pushing a frame that has just begun back to
    // the one before. Frame 6 means that the swing is over, as `frameAt` does not stop at the last
    // frame.
    const at = (ms: number): number => Math.floor(frameAt(ms, 6, 10, { strikeDelay, interval }) + 1e-6);
    expect([at(strikes - 1), at(strikes), at(ends - 1), at(ends)]).toEqual([2, 3, 5, 6]);
});

it('plays an effect as often as asked, from the moment it is there', async () => {
    const effect = SingleAnimationPlayer.create();
    let ended = 0;
    effect.endHandler = () => ended++;
    effect.playMaxCount = 2;
    effect.addType(7, 7);
    effect.addToParent(stage);
    // These 300 ms pass before the pictures are there and must not count. From the render after
    // loading, two rounds take more than 700 ms and at most 800.
    pass(300, effect);
    await screen.loaded();
    pass(0, effect);
    pass(700, effect);
    expect(ended).toBe(0);
    pass(100, effect);
    expect(ended).toBe(1);
    effect.dispose();
});

it('is seen in grey where a group is grey', async () => {
    stage.position.set(100, 100);
    stage.filters = [filters.gray];
    await figureOf([1]);
    screen.frame();
    const [red, green, blue] = screen.pixel(100, 90);
    // Without this check an empty black pixel would pass as grey, its three channels being equal
    // too.
    expect(red).toBeGreaterThan(0);
    expect([green, blue]).toEqual([red, red]);
});

it('loads what is on the screen first, each sheet once, and never again what is not there', async () => {
    const loader = ActionLoader.Instance;
    asked.length = 0;
    for (const model of [31, 32, 33, 99]) loader.load(model, 1, 0, LAZY, 0, null);
    // 33 was queued as lazy and is now raised: it overtakes 32, but not 31, which was asked for
    // first. Asking twice must not request the sheet twice.
    loader.load(33, 1, 0, URGENT, 0, null);
    loader.load(33, 1, 0, URGENT, 0, null);
    await screen.loaded();
    // Each turn lets 10 s pass, so that waits between attempts run out, until nothing is pending.
    while (loader.pending) {
        pass(10_000); // the missing one is tried three times, twice each
        loader.update(time);
        await screen.loaded();
    }
    // A sheet that has failed for good is not requested again, so 99 stays at six entries. Its key
    // is model, action and direction.
    loader.load(99, 1, 0, URGENT, 0, null);
    const sheets = asked.filter(file => file.endsWith('_1_0.png')).map(file => Number(/(\d+)_1_0/.exec(file)?.[1]));
    expect(sheets).toEqual([31, 33, 32, ...Array(6).fill(99)]);
    expect([loader.pending, loader.hasFailed('99_1_0')]).toEqual([0, true]);
});

it('waits while the game is in the background, unless forced', async () => {
    const loader = ActionLoader.Instance;
    Capability.onBack = true;
    loader.load(31, 1, 1, URGENT, 0, null);
    loader.load(32, 1, 1, URGENT, 0, null);
    await screen.loaded();
    expect(loader.pending).toBe(2);
    // A single forced load sets the whole queue going: the two that waited are done as well,
    // though the game is still in the background.
    loader.load(33, 1, 1, URGENT, 0, null, true);
    await screen.loaded();
    expect(loader.pending).toBe(0);
    // The flag is static and would hold up the loads of the next test.
    Capability.onBack = false;
});

it('leaves the network to what is on the screen for ten seconds after the first entry', async () => {
    const loader = ActionLoader.Instance;
    asked.length = 0;
    loader.startTime(clock.now);
    // Direction 2 was not loaded by the tests before, so both sheets really have to be requested.
    // The lazy one is queued first to show that level counts, not order.
    for (const [model, level] of [
        [31, LAZY],
        [32, URGENT],
    ] as const)
        loader.load(model, 1, 2, level, 0, null);
    const sheets = async (ms: number): Promise<string[]> => {
        pass(ms);
        loader.update(time);
        await screen.loaded();
        return asked.filter(file => file.endsWith('.png')).map(file => file.slice(-10));
    };
    // After 6 s the lazy sheet is still held back; after 12 s the ten are over and it follows. The
    // log is not cleared in between, so the second list contains the first.
    expect(await sheets(6000)).toEqual(['32_1_2.png']);
    expect(await sheets(6000)).toEqual(['32_1_2.png', '31_1_2.png']);
});
