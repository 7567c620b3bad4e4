import { DateUtil } from '#core/DateUtil';
import { Html } from '#core/Html';
import { ncm } from '#core/late';
import { windowScene } from '#main/gallery';

export default windowScene('NoticeManager', {
    refusals: () => {
        for (const text of ['道具不足', '活动暂未开启！', '活动暂未开启！', '购买次数不足！']) ncm.err(text);
    },
    gains: () => ncm.show([0, 1, 2, 3, 4].map(at => `获得 ${Html.str(`金创药*${at + 1}`, Html.New105)}`)),
    announcements: () => {
        ncm.showAnnouce('恭喜【关云长】在聚宝阁中获得【赤兔马】，威震华夏，羡煞旁人！');
        ncm.showAnnounce3('任务完成：温酒斩华雄');
        ncm.showSpecialAnnouce('洛阳城外，黄巾贼首张角现身！');
    },
    'a task that the last kill finishes': () => {
        ncm.err('击败苍狼 9/10', Html.New126);
        ncm.err('击败苍狼 10/10', Html.New126);
        ncm.show([0, 1, 2, 3, 4].map(at => `获得 ${Html.str(`金创药*${at + 1}`, Html.New105)}`));
        ncm.showAnnounce3('荒野之狼：已完成');
    },
    'a stronger set': () => ncm.showEquipSuitUp(true),
    'a weaker set': () => ncm.showEquipSuitUp(false),
    'a battle soon': () => ncm.showBiqiTime(DateUtil.serverNow() + 25_000),
    'a battle now': () => ncm.showBiqiTime(DateUtil.serverNow() + 8000),
    'open ruins': () => ncm.showkfyjTime(),
});
