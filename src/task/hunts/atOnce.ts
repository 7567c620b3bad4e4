import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';

const FROM = 41721;

/** Whether the player may pay to have done a boss task at once. */
export const canFinishAtOnce = (): boolean => {
    const condition = globalText(FROM);
    return condition !== '' && Logic.checkCondition(condition);
};
