/*
 * Shows the four blessings at mixed levels and before the first one, each with an amount of jade.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const JADE = 1601;

const blessed =
    (levels: readonly number[], jade: number): SceneState =>
    () => {
        becomeSmith({ [JADE]: jade });
        // Types count from 1, so the first level belongs to type 1. Received before the window
        // opens, which then finds the levels in place.
        receive(238003, {
            lineageUnionId: 1,
            lineageRoleBeanList: levels.map((level, at) => ({ type: at + 1, level })),
        });
        uim.show(UIType.FourInheritPanel);
    };

export default windowScene('FourInheritPanel', {
    usual: blessed([3, 0, 8, 1], 6),
    'not begun': blessed([0, 0, 0, 0], 0),
});
