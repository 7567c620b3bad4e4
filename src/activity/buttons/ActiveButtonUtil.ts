import { cm } from '#core/cm';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import type { Row } from '#core/tables/Row';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { BUTTON_DOTS, groupCalls, guildCalls, OTHER_DOTS } from './buttonDots';
import { ACTIVITY_WINDOW, hasActivity, isButtonShown, linkOf } from './isButtonShown';

/** A button that can have a red dot. */
interface Dotted {
    readonly btnMsg: Row<'activebuttons'>;
    showAnglerVisible(show: boolean): void;
}

/** Rules of the activity buttons: which stand on the main screen, and which of them have red dots. */
export class ActiveButtonUtil {
    /** Whether any rule has found something since the bar cleared it. */
    static rightBtnsHint = false;

    static checkShow(row: Row<'activebuttons'>): boolean {
        return isButtonShown(row);
    }

    /** The button that opens a group of activities; 0: none does. */
    static getActiveId(group: number): number {
        const opens = (row: Row<'activebuttons'>): boolean => {
            const [uiType, first] = linkOf(row);
            return uiType === ACTIVITY_WINDOW && first === group;
        };
        return Object.values(cm.activebuttons).find(opens)?.id ?? 0;
    }

    /** Asks for the goals of the groups that the buttons open. */
    static requestActivityDate(buttons: Iterable<Dotted>): void {
        const links = [...buttons].map(({ btnMsg }) => linkOf(btnMsg));
        const groups = links.flatMap(([uiType, group]) => (uiType === ACTIVITY_WINDOW ? [group] : []));
        for (const group of new Set(groups)) ActivityModel.ins().send3(group);
    }

    /** The dot of a group of activities. A button whose group has nothing left goes away, without an answer. */
    static checkAcitvityAngler(group: number, button?: Dotted): boolean | undefined {
        if (button && !hasActivity(group)) {
            GameEventCenter.Instance.dispatcher(GameEvent.removeActivityButton, button.btnMsg.id);
            return undefined;
        }
        const calls = groupCalls(group);
        button?.showAnglerVisible(calls);
        return calls;
    }

    /** Draws a button's dot; false: nobody knows a rule for it. */
    static specialOper(row: Row<'activebuttons'>, button?: Dotted): boolean {
        const [uiType, first, second] = linkOf(row);
        const calls =
            uiType === ACTIVITY_WINDOW
                ? (ActiveButtonUtil.checkAcitvityAngler(first, button) ?? false)
                : BUTTON_DOTS[uiType]?.(first, second, row);
        if (calls === undefined) return false;
        button?.showAnglerVisible(calls);
        ActiveButtonUtil.checkRightBtnsHint(calls);
        return true;
    }

    static specialOper2(row: Row<'activebuttons'>, button?: Dotted): void {
        const calls = OTHER_DOTS[linkOf(row)[0]]?.() ?? false;
        button?.showAnglerVisible(calls);
        ActiveButtonUtil.checkRightBtnsHint(calls);
    }

    static specialOper3(row: Row<'activebuttons'>, button?: Dotted): void {
        if (!ActiveButtonUtil.specialOper(row, button)) ActiveButtonUtil.specialOper2(row, button);
    }

    static checkUnionAngler(button?: Dotted): boolean {
        const calls = guildCalls();
        button?.showAnglerVisible(calls);
        return calls;
    }

    static checkRightBtnsHint(calls: boolean): void {
        ActiveButtonUtil.rightBtnsHint ||= calls;
    }
}
