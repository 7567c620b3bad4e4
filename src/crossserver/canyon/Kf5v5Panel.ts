import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif, TASK_NEWS } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { type Numbers, readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { UIBase } from '#ui/UIBase';
import { DaKuafuType } from '../ladder/HonourBattleData';

const INSTANCE = 51001;
const MAY_MATCH = 43249;
const RULES = 1187;
const STATE_NEWS: readonly number[] = [Notif.battleMatchState, Notif.ownTeamArrived, Notif.ownTeamLeft];
const HINT_NEWS: readonly number[] = [...TASK_NEWS, Notif.achievement5v5Changed];

/** Five against five: how many battles are left today, the own team, and the search for opponents. */
export class Kf5v5Panel extends skinned(UIBase, 'Kf5v5PanelSkin') {
    override createChildren(): void {
        super.createChildren();
        this.asks(() => GamepvpModel.ins().send4(DaKuafuType.kf5v5));
    }

    override myCreated(): void {
        super.myCreated();
        this.gated(this.btn_add, buy);
        this.gated(this.btn_pipei, () => GamepvpModel.ins().send1(DaKuafuType.kf5v5));
        this.gated(this.btn_lookTeam, () => showTeams(true));
        this.gated(this.btn_createTeam, () => {
            if (!gd.honourbattle.teamInfo) GamepvpModel.ins().send34(DaKuafuType.kf5v5);
            showTeams(false);
        });
        this.addAutoEventListener(() => GamepvpModel.ins().send3(), this.btn_cancel);
        this.addAutoEventListener(() => uim.show(UIType.Kf5v5RewardPop), this.btn_reward);
        this.addAutoEventListener(() => uim.show(UIType.Kf5v5AchievementPop), this.btn_achievement);
        this.addHelp(this.btn_desc, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle, gd.task);
        this.showState();
        this.showHint();
    }

    override update(id: number): void {
        if (STATE_NEWS.includes(id)) this.redraw(this.showState);
        else if (HINT_NEWS.includes(id)) this.redraw(this.showHint);
    }

    private showState(): void {
        const { kf5v5MatchState, teamInfo, panelInfoDic } = gd.honourbattle;
        this.grp0.visible = kf5v5MatchState === 0;
        this.grp1.visible = kf5v5MatchState !== 0;
        this.btn_createTeam.label = Lang.get(teamInfo ? '我的队伍' : '创建队伍');
        const left = panelInfoDic[DaKuafuType.kf5v5]?.leftCount;
        if (left === undefined) return;
        this.txt_count.text = `${left}/${secondOf(cm.duplicate[INSTANCE]?.limitTimes)}`;
        this.txt_count.color = getCol(left > 0 ? TextStyle.good : TextStyle.plain);
    }

    private showHint(): void {
        this.updateHint(this.btn_achievement, gd.honourbattle.getAchievement5v5PanelRedHint());
    }

    /** Does it only for those who may take part; others are told why not. */
    private gated(button: Control, act: () => void): void {
        this.addAutoEventListener(() => {
            const condition = globalText(MAY_MATCH);
            if (!condition || Logic.checkCondition(condition, true)) act();
        }, button);
    }
}

const secondOf = (text: Numbers = ''): number => readNumbers(text)[1] ?? 0;

const showTeams = (lookOtherTeam: boolean): unknown => uim.show(UIType.Kf5v5TeamDialog, new UIData({ lookOtherTeam }));

function buy(): void {
    const panel = gd.honourbattle.panelInfoDic[DaKuafuType.kf5v5];
    if (panel && panel.leftBuyCount <= 0) return void ncm.err(Lang.get('购买次数已用完'));
    const { AlertDialog } = late;
    const answered = new CallBack3((answer: number) => {
        if (AlertDialog.isAgreed(answer)) GamepvpModel.ins().send6(DaKuafuType.kf5v5);
    });
    const question = Lang.get('确认花费{0}灵符购买1次挑战次数吗?', secondOf(cm.duplicate[INSTANCE]?.buyTimes));
    AlertDialog.showAlert(question, '', [Lang.get('取 消'), Lang.get('确 认')], answered);
}
