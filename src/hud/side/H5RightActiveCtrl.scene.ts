import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { fill } from '../main/Hud.scene';
import { H5RightActiveCtrl } from './H5RightActiveCtrl';

const id = (value: number): Long => Long.createLongFromNumber(value);
const card = (value: number, name: string, career: number) => ({
    rid: id(value),
    name,
    career,
    level: 40 + value,
    sex: 1,
    unionName: '',
});

const open =
    (more: (panel: H5RightActiveCtrl) => void = () => {}) =>
    (place: Group): void => {
        fill(place);
        uim.show(UIType.AttrInfoUI); // stands below it
        receive(102001, { taskId: 4, state: 2, goalDataList: [{ goalId: 401, curCount: 3 }] });
        receive(102001, { taskId: 202001, state: 3, goalDataList: [{ goalId: 20201, curCount: 10 }] });
        const panel = uim.show(UIType.H5RightActiveCtrl);
        if (panel instanceof H5RightActiveCtrl) more(panel);
    };

/** Chooses a tab as the player would. */
const turnTo =
    (tab: number, page = 0) =>
    (panel: H5RightActiveCtrl): void => {
        panel.isShowGrpnum = page;
        panel.radioGrp.selectedValue = tab;
        panel.showPanel();
    };

export default windowScene('H5RightActiveCtrl', {
    tasks: open(),
    'without a team': open(turnTo(2)),
    team: open(panel => {
        const members = [card(1, '云瑶', 2), card(2, '赵子龙', 1), card(3, '燕人张翼德', 3), card(4, '黄忠', 1)];
        Object.assign(gd.group, { myTeam: { groupId: id(5), leaderId: id(2), members }, teamMember: members });
        panel.teampanel.refr();
        turnTo(2)(panel);
    }),
    'players around': open(turnTo(3, 1)),
    'monsters around': open(turnTo(4, 1)),
    event: open(panel => {
        panel.getInstanceType = () => 1007;
        panel.checkShowUI();
        panel.btn_exit.visible = true;
    }),
    'folded away': open(panel => panel.changeShowOrHide(true)),
});
