import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { preyOf } from './bounties';
import { XuanShang } from './XuanShang';

/** `done`: how many entries of each bounty are done; `paid`: the bounties that are claimed. */
const tell = (level: number, done: readonly number[], paid: readonly number[] = []): void => {
    Object.assign(gd.player, { level, career: 1, sex: 1 });
    receive(
        108001,
        Object.values(cm.xuanShang).map((row, at) => ({
            type: row.type,
            hasDraw: paid.includes(row.type),
            killInfoList: preyOf(row).map(({ index }) => Number(index < (done[at] ?? 0))),
            killCount: preyOf(row).map(({ mid, count }, index) => ({ key: mid, value: index ? 0 : count - 1 })),
        })),
    );
};

export default windowScene('XuanShang', {
    'under way': () => {
        tell(8, [1, 1]);
        uim.show(UIType.MainTaskPop, new UIData(undefined, 1));
    },
    'reward waits': () => {
        tell(8, [2, 1]);
        uim.show(UIType.MainTaskPop, new UIData(undefined, 1));
    },
    'in a window of its own': () => {
        tell(8, [1, 1]);
        uim.show(UIType.XuanShangPop);
    },
    'all done': (place => {
        tell(8, [2, 3, 3], [1, 2, 3]);
        return inWindow(() => new XuanShang())(place);
    }) satisfies SceneState,
});
