/*
 * Gallery scenes that open the buff list empty and with several kinds of rows.
 */
import { DateUtil } from '#core/DateUtil';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { BUFFINO_FROM } from './BUFFINO_FROM';
import type { ShownBuff } from './ShownBuff';

/**
 * Takes a function, so that end times are reckoned when the scene opens and not when the module
 * loads.
 */
const open = (buffs: () => ShownBuff[]) => (): void =>
    void uim.show(UIType.H5BuffInfoDialog, new UIData(buffs(), BUFFINO_FROM.OTHER));
const now = (): number => DateUtil.serverNow() / 1000;

export default windowScene('H5BuffInfoDialog', {
    none: open(() => []),
    several: open(() => [
        { buffId: 1, endTime: now() + 75 },
        { buffId: 1, endTime: now() + 300_000 },
        { buffId: 1, cdTime: now() + 20 },
        { param: '八十级以下的侠士杀敌经验翻倍，死亡不掉落，可在任何地图复活' },
    ]),
});
