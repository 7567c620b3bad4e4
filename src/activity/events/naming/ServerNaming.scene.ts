/*
 * Sets up pictures of the naming page, with and without contestants, and of its two windows.
 * `tell` plays the server: it sends the naming data and the ranks before anything opens, so the
 * first drawing has them. The contest picture then adds the leader's equipment, because the page
 * asks for that only once it is shown.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../../tests/harness/smith';
import { tellGoals } from '../../testGoals';
import { ActivityQufuName } from './ActivityQufuName';

const [CONTEST, GROUP] = [200379, 59];
const NAMES = ['赵子龙', '夏侯云', '慕容雪', '司马青', '诸葛明'];

/** `led`: somebody takes part. */
function tell(led: boolean): void {
    becomeSmith({});
    tellGoals({});
    // The same id as the first entry's `rid`, so the ranking finds the player himself in first
    // place.
    gd.player.uid = Long.createLongFromNumber(1);
    gd.player.roleName = NAMES[0] ?? '';
    receive(4287, {
        rechargeProgress: led ? 198 : 0,
        opened: true,
        hasGuanMingPower: led,
        required: false,
        guanMingName: led ? '桃园' : '',
    });
    const nobody = { firstRoleBean: null, secondRoleBean: null, thirdRoleBean: null };
    // The amounts fall by 40 from place to place: 198, 158, 118, 78, 38. Without contestants the
    // list is empty, and the page shows its vacant look.
    const rankInfoList = (led ? NAMES : []).map((roleName, at) => ({
        rank: at + 1,
        rid: at + 1,
        roleName,
        param: 198 - 40 * at,
        rein: 0,
    }));
    receive(4005, {
        groupId: GROUP,
        selfData: 0,
        rankInfoBeanList: [{ activityId: CONTEST, rankInfoList, ...nobody }],
    });
}

const open =
    (window: number): SceneState =>
    () => {
        tell(true);
        // Both windows get the contest as their data; the ranking reads its group and id from
        // there.
        uim.show(window, new UIData(cm.activitys[CONTEST] ?? row('activitys')));
    };

export default windowScene('ServerNaming', {
    contest: async place => {
        tell(true);
        // Must be finished before message 6007 comes in, for it is the open page that turns the
        // answer into a figure.
        await inWindow(() => new ActivityQufuName())(place);
        // A blank piece with just the two fields filled in that `showFigure` reads, place and
        // item.
        const piece = (subtype: number, itemId: number) => ({
            ...(blank(viewedEquip) as ViewedEquip),
            subtype,
            itemId,
        });
        receive(6007, {
            ...blankAnswer(6007),
            career: 1,
            sex: 1,
            equipItemBeanList: [piece(1, 101130), piece(5, 102131)],
        });
    },
    'nobody takes part': place => {
        tell(false);
        return inWindow(() => new ActivityQufuName())(place);
    },
    name: open(UIType.ActivityQufuConfirm),
    ranking: open(UIType.ActivityQufuRank),
});
