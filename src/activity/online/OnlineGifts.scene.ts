/*
 * Gallery scenes of two pages that list time rewards, one of them together with a goal for logins.
 * Both read the same time record.
 */
import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { inWindow, receive, windowScene } from '#main/gallery';
import type { ActivityPage } from '../ActivityPage';
import { tellGoals } from '../testGoals';
import { ActivityLoginAndOnlineGifts } from './ActivityLoginAndOnlineGifts';
import { ActivityOnlineGifts2_2 } from './ActivityOnlineGifts2_2';

const [ONLINE, LOGINS] = [2001, 3001];

const open = (Page: new () => ActivityPage, onlineTime: number, rewardCfgIds: number[]) =>
    inWindow(
        () => new Page(),
        () => {
            tellGoals({ [LOGINS]: [1] });
            // The record goes under ONLINE for both pages, as the login page lists that activity's
            // rewards.
            receive(4150, { activityId: ONLINE, onlineTime, rewardCfgIds });
            const id = Page === ActivityLoginAndOnlineGifts ? LOGINS : ONLINE;
            // The row is copied before showGroup is set, so the one in the table stays as it was.
            return new UIData(row('activitys', { ...cm.activitys[id], showGroup: String(ONLINE) }));
        },
    );

export default windowScene('OnlineGifts', {
    'half an hour': open(ActivityOnlineGifts2_2, 1800, [20011]),
    'just come': open(ActivityOnlineGifts2_2, 0, []),
    'with logins': open(ActivityLoginAndOnlineGifts, 700, [20011]),
});
