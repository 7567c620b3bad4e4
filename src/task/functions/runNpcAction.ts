import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { readNumbers } from '#core/text/lists';
import { DiyuzhiluModel } from '#net/messages/groups/DiyuzhiluModel';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { IcetreasureModel } from '#net/messages/groups/IcetreasureModel';
import { WudichengjindiModel } from '#net/messages/groups/WudichengjindiModel';

const RUNNING = 1;

/** Code of an action -> what it does with its value, and with the field behind it. */
const ACTIONS: Readonly<Record<number, (value: number, more: string) => void>> = {
    /** To another server, or into an instance ("id#condition") while its condition holds. */
    101: (value, more) => {
        const [instance, ...condition] = more.split('#');
        if (instance && Logic.checkCondition(condition.join('#'))) DuplicateModel.ins().send2(Number(instance));
        else gd.kuafu.enterInKuafu(value);
    },
    102: value => IcetreasureModel.ins().send2(value),
    103: () => DiyuzhiluModel.ins().send1(),
    104: value => {
        if (DateUtil.checkDailyState(value) === RUNNING) WudichengjindiModel.ins().send1();
        else ncm.err(Lang.get('活动未开启'));
    },
};

/** Does what an NPC's button stands for: "code#value|more". */
export function runNpcAction(param: string): void {
    const [action = '', more = ''] = param.split('|');
    const [code = 0, value = 0] = readNumbers(action);
    ACTIONS[code]?.(value, more);
}
