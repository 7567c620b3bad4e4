/*
 * States of the elixir window for the gallery. Each one feeds a made-up points record through the
 * same message that the server would send, then opens the window on a tab.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

/** `spread`: points by elixir, from the first one on. */
const open =
    (tab: number, remainingPoints: number, ...spread: number[]): SceneState =>
    () => {
        becomeSmith({ 499: 900 });
        // The step lives in shared data and would otherwise carry over from whatever was shown
        // before.
        gd.cuitiData.choseChangePoint = 1;
        receive(232002, {
            usageCount: 12,
            remainingPoints,
            bean: spread.map((count, at) => ({ type: at + 1, count })),
        });
        uim.show(UIType.CuitiDanYaoPop, new UIData(undefined, tab));
    };

/**
 * Points go by position, so the six zeros of the mastery state put 15 on elixir 7 and 2 on elixir
 * 8.
 */
export default windowScene('CuitiDanYaoPop', {
    usual: open(0, 6, 4, 20, 0, 2),
    'nothing yet': open(0, 0),
    mastery: open(1, 3, 0, 0, 0, 0, 0, 0, 15, 2),
});
