/*
 * Opens the boss window with an end time ahead of or behind the server's clock.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';

function open(isAlive: boolean): void {
    // The end time is in whole seconds: 600 puts it ten minutes ahead, -1 just into the past.
    gd.activity.specialActivityBossEndTime = Math.floor(DateUtil.serverNow() / 1000) + (isAlive ? 600 : -1);
    uim.show(UIType.SpecialActivityAlert);
}

export default windowScene('SpecialActivityAlert', { alive: () => open(true), gone: () => open(false) });
