import { redDotRule } from '#core/AnglerData';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ACTIVITY } from '../activities';

/** Activity -> whether something waits there. */
const HINTS: Readonly<Record<number, () => boolean>> = {
    [ACTIVITY.redPackets]: () => gd.angler.union_redpackage === 1,
    [ACTIVITY.offering]: () => gd.union.CanUpShenhuang(),
    [ACTIVITY.donations]: () => gd.union.checkJuanXianRed(),
    [ACTIVITY.totems]: () => gd.union.updataTTHint(),
};

/** Whether an activity's tab has a red dot: closed ones never do. */
export function isHinted(activity: number): boolean {
    const row = cm.guildConfigs[activity];
    return row !== undefined && Logic.checkCondition(row.condition1) && HINTS[activity]?.() === true;
}

export const hasActivityHint = (): boolean => Object.keys(HINTS).some(activity => isHinted(Number(activity)));

/** Whether the guild's tasks have something to give. */
export const hasTaskHint = (): boolean =>
    gd.task.getUnionTaskRed() || gd.task.getUnintBaotuRed() || gd.task.getXingGuanTaskRed();

// The guild calls for what its own window has a dot for.
redDotRule('checkUnionAngler', angler => {
    angler.union_show = Number(gd.union.haveUnion && (hasTaskHint() || hasActivityHint()));
});
