/*
 * Shows the kings' equipment at the start, midway and with each piece at level 10. Coins and
 * levels are set before the window opens.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';

const [TYPE, FIRST, TAB] = [1, 801, 3];
const COIN = 95;

/** The window with these levels of the ten pieces. */
const raised =
    (...levels: number[]) =>
    (): void => {
        gd.player.level = 10;
        gd.bag.coins[COIN] = 30;
        Object.assign(gd.bag, { allgold: 9000 });
        // Levels that aren't given are 0: `raised(3)` makes "801#3", "802#0" and so on up to
        // "810#0".
        const subTypeInfo = Array.from({ length: 10 }, (_, at) => `${FIRST + at}#${levels[at] ?? 0}`);
        receive(13062, [{ type: TYPE, subTypeInfo }]);
        uim.show(UIType.KuafuPop, new UIData(undefined, TAB));
    };

export default windowScene('KingEquipPanel', {
    'not begun': raised(),
    usual: raised(3, 2, 1, 1, 2, 4, 0, 0, 1, 0),
    'at the end': raised(10, 10, 10, 10, 10, 10, 10, 10, 10, 10),
});
