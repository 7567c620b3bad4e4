/*
 * Defines two gallery states of the window, one with materials in the bag and one with an empty
 * bag.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const RECIPE = 91_001;
const open =
    (held: Readonly<Record<number, number>>): SceneState =>
    () => {
        // Item 113301 is worn in both states, so even the poor one holds that material.
        becomeSmith(held, { 330: 113301 });
        uim.show(UIType.ZhuanshuUpPop, new UIData(undefined, RECIPE));
    };

export default windowScene('ZhuanshuUpPop', { usual: open({ 499: 9000, 1213: 12 }), poor: open({}) });
