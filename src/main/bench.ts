import { benchCore } from '#core/core.bench';
import { benchKit } from '#kit/kit.bench';
import { benchLists } from '#kit/lists/lists.bench';
import { benchCodecs } from '#net/messages/codecs.bench';
import { writtenReaders } from '#net/writtenReaders';
import { stage } from '#platform/stage';
import { font } from '#platform/text/font';
import { benchScene } from '#world/world.bench';
import { median } from '../../tests/harness/median';
import { standIn } from '../../tests/harness/standIns';

/** One measurement and what it may be at most. */
export interface Figure {
    name: string;
    value: number;
    most: number;
    unit: string;
}

/** How often figures are compared, by turns: what else the machine does meanwhile holds up both. */
const ROUNDS = 9;

/** Everything that is measured in a browser, in a window so small that drawing costs nothing. */
async function bench(): Promise<Figure[]> {
    standIn();
    await font.choose();
    await stage.start(document.getElementById('game') as HTMLElement);
    const ms = ({ name, ms, most }: { name: string; ms: number; most: number }): Figure => ({
        name,
        value: ms,
        most,
        unit: 'ms',
    });
    const codecs = benchCodecs(writtenReaders());
    const figures = [
        ...benchCore().map(ms),
        {
            name: 'decoding a busy fight, to protobufjs',
            value: codecs.written / codecs.baseline,
            most: 1,
            unit: 'x',
        },
        ...benchKit().map(ms),
        ...benchLists().map(ms),
    ];
    const [toBare, growth]: [number[], number[]] = [[], []];
    for (let round = 0; round < ROUNDS; round++) {
        const scene = await benchScene();
        const crowd = await benchScene(500);
        toBare.push(scene.ratio);
        growth.push(crowd.scene / scene.scene / 2.5);
    }
    return [
        ...figures,
        {
            name: '200 walking figures, to a bare replay of the same picture',
            value: median(toBare),
            most: 1.4,
            unit: 'x',
        },
        { name: '500 figures, each to one of 200', value: median(growth), most: 1.1, unit: 'x' },
    ];
}

bench().then(
    figures => Object.assign(globalThis, { figures }),
    error => Object.assign(globalThis, { failure: String(error?.stack ?? error) }),
);
