import { benchCore } from '#core/core.bench';
import { benchKit } from '#kit/kit.bench';
import { benchLists } from '#kit/lists/lists.bench';
import { benchCodecs } from '#net/messages/codecs.bench';
import { writtenReaders } from '#net/writtenReaders';
import { stage } from '#platform/stage';
import { font } from '#platform/text/font';
import { benchScene, type SceneBench } from '#world/world.bench';
import { standIn } from '../../tests/harness/standIns';

/** One measurement and what it may be at most. */
export interface Figure {
    name: string;
    value: number;
    most: number;
    unit: string;
}

/** How often a crowd is compared to fewer figures. */
const ROUNDS = 3;

const quickest = (scenes: SceneBench[]): SceneBench => scenes.reduce((a, b) => (b.scene < a.scene ? b : a));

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
    const [scenes, crowds]: [SceneBench[], SceneBench[]] = [[], []];
    for (let round = 0; round < ROUNDS; round++) {
        scenes.push(await benchScene()); // by turns: what else the machine does meanwhile holds up both
        crowds.push(await benchScene(500));
    }
    const [scene, crowd] = [quickest(scenes), quickest(crowds)];
    return [
        ...figures,
        { name: '200 walking figures, to a bare replay of the same picture', value: scene.ratio, most: 1.4, unit: 'x' },
        { name: '500 figures, each to one of 200', value: crowd.scene / scene.scene / 2.5, most: 1.1, unit: 'x' },
    ];
}

bench().then(
    figures => Object.assign(globalThis, { figures }),
    error => Object.assign(globalThis, { failure: String(error?.stack ?? error) }),
);
