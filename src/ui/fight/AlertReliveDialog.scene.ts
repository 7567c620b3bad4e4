/*
 * Registers three gallery states of the revive dialog: one with a price and no countdown, one with
 * a text for free uses that revives by itself after 20 seconds, and one without a price that waits
 * 9 seconds.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import type { ReliveRecord } from './AlertReliveDialog';

const open = (record: ReliveRecord) => () => void uim.show(UIType.AlertReliveDialog, new UIData(record));

export default windowScene('AlertReliveDialog', {
    'on the spot or at home': open({ id: 74, param: ['【吕布】'], times: 0, cost: '2#30' }),
    'free, and soon by itself': open({
        id: 74,
        param: ['【吕布】'],
        times: 20,
        cost: '2#30',
        txt: '免费(2次)',
        autoForce: true,
    }),
    waiting: open({ id: 75, param: ['【猛虎】'], times: 9 }),
});
