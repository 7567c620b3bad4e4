import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { tellGoals } from '../../testGoals';

const BARGAINS = 83;

/** `bought`: pack -> how many. */
const open =
    (activity: number, bought: Readonly<Record<number, number>> = {}): SceneState =>
    () => {
        tellGoals({});
        receive(
            39011,
            Object.entries(bought).map(([id, count]) => ({ cfgId: Number(id), state: 0, count })),
        );
        uim.show(UIType.ActivityPop, new UIData(undefined, BARGAINS, activity));
    };

export default windowScene('Purchases', {
    packs: open(1201, { 12010: 1, 12012: 1 }),
    'packs of the day': open(1202),
    'much money': open(1203, { 12031: 1 }),
    'a pair': open(1204, { 12041: 1 }),
});
