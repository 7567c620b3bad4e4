/*
 * Builds the gallery states for the rebirth and transformation windows. Each state fills the bag,
 * sets the map and receives a level before it opens its window, so the first drawing already finds
 * them.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [ORDER, LINGFU, GOLD] = [1007, 2, 499];
const TOWN = 10010;

const at =
    (window: number, level: number, orders = 20, map = TOWN): SceneState =>
    () => {
        becomeSmith({ [ORDER]: orders, [LINGFU]: 500, [GOLD]: 90_000 });
        gd.map.curMapId = map;
        // The message carries the level plus one: 106 is sent as 107.
        receive(8007, level + 1);
        uim.show(window);
    };

export default windowScene('ZhuanShengPop', {
    'first life': at(UIType.ZhuanShengPop, 0, 0),
    'two prices': at(UIType.ZhuanShengPop, 2),
    'far away': at(UIType.ZhuanShengPop, 2, 20, 0),
    transformed: at(UIType.HuaShengUI, 106),
    'highest transformation': at(UIType.HuaShengUI, 110),
    'before the first transformation': at(UIType.HuaShengUI, 100),
});
