/*
 * Sets up views of recruiting for the gallery: the page with a free recruit or a wait, the dialog
 * with ten cards or one, and the dialog of the main prize. page opens the activity with a stocked
 * bag and then delivers the counts; won builds on page and delivers a result too, so the page
 * itself opens the dialog in answer.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity } from '../../testGoals';

/** The recruiting of the sample world. */
const RECRUITING = 54001;
const CARDS = [31102, 31101, 31103, 31201, 31202, 31203, 31301, 31101, 31103, 31001];

/** `wait`: seconds until the next free one. */
const page = (wait: number, after = (): void => {}): SceneState =>
    openActivity(102, {
        row: { ...cm.activitys[RECRUITING], group: 6 },
        before: () => becomeSmith({ 28: 6 }),
        after: () => {
            // In seconds, as the page reads it. With a wait of 0 this is not used: the message
            // then carries 0, a moment long past.
            const free = Math.ceil(clock.date / 1000) + wait;
            receive(11032, {
                activityId: RECRUITING,
                specialPersonList: [
                    { treasure: 'HUNT_TOTAL_NUM', count: 23 },
                    { treasure: 'HUNT_ACTIVITY_FREE_TIME', count: wait && free },
                ],
            });
            after();
        },
    });

const won = (count: number, isJumping: boolean): SceneState =>
    page(3600, () => {
        // Has to be set before the result arrives, because the cards read it when they are dealt.
        gd.xunbao.isJumpXunbao = isJumping;
        const item = CARDS.slice(0, count).map(itemId => ({ uniqueId: Long.Zero, itemId, count: 1, jiPinBean: null }));
        receive(11012, { activityId: RECRUITING, item, count, huntCount: 1 });
    });

export default windowScene('GeneralHunts', {
    free: page(0),
    waiting: page(7200),
    'ten came': won(10, true),
    'one comes': won(1, false),
    'main prize': () => {
        uim.show(UIType.ShenbingDialog, new UIData(31102, null));
    },
});
