import { gd } from '#core/gd';
import type { Takers } from './Takers';

/** Skills. */
export const SkillControl: Takers = {
    9002: data => {
        gd.skill.setSkillnfo(data);
        gd.angler.checkRoleSkillAngle();
    },
    9004: data => {
        gd.skill.changeSkillInfo(data);
        gd.angler.checkRoleSkillAngle();
    },
    9006: data => gd.skill.changeSkillSpecial(data),
    9009: data => gd.skill.updateSkillJueXin(data),
    9013: data => gd.skill.setSkillEnhance(data),
};

/** Titles and fashion. */
export const FameControl: Takers = {
    33003: data => {
        gd.fame.addTitle(data);
        gd.angler.checkFashionAnger();
    },
    33004: data => {
        gd.fame.removeTitle(data);
        gd.angler.checkFashionAnger();
    },
    33005: data => {
        gd.fame.updataTitleList(data);
        gd.angler.checkFashionAnger();
    },
    33007: data => gd.fame.putOnTitle(data),
    33009: data => gd.fame.putOffTitle(data),
    33012: data => gd.fame.titleLevelChange(data),
    33014: data => {
        gd.fame.updateTitleCaoLv(data);
        gd.angler.checkFashionAnger();
    },
    33016: data => gd.fame.updateRoleOnTitle(data),
    33017: data => gd.fame.updateTitleSpecialNum(data),
    33022: data => gd.fame.updateTitlePosInfo(data),
    45001: data => gd.fame.putgrowup(data),
    45002: data => gd.fame.growupchange(data),
};

/** Tasks. */
export const TaskControl: Takers = {
    102001: data => {
        gd.task.UpdateTaskProcess(data);
        gd.guaji.checkGuajiOpen();
    },
    102003: data => gd.task.setAllTaskInfo(data),
    102005: data => gd.task.dailyTaskUpdate(data),
    102007: data => gd.task.updateBossTaskInfo(data),
    102016: data => gd.task.updateChuMoTaskInfo(data),
    102018: data => gd.task.updateRecoverytimes(data),
    102027: data => gd.task.deleteDailyTask(data),
};

/** Tasks of the week. */
export const ZhouChangControl: Takers = {
    288003: data => gd.weektask.setData(data),
};

/** Features that open on the way. */
export const FunctionOpenControl: Takers = {
    17001: data => {
        gd.funcopen.getOpenListInfo(data);
        gd.angler.checkFuncOpenReward(true);
    },
    17002: data => {
        gd.funcopen.updateCompleteInfo(data);
        gd.angler.checkFuncOpenReward(true);
    },
    17004: data => {
        gd.funcopen.updateRewardsInfo(data);
        gd.angler.checkFuncOpenReward(true);
    },
};
