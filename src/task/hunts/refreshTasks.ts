import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { late } from '#core/late';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { takeTap } from '#ui/purchases/takeTap';

const GIVES_UP = 192;

/** What other tasks of a type cost once none are free: "?&item#count". */
export const refreshPrice = (type: number): string => cm.taskparameter[type]?.parameter.split('&')[1] ?? '';

/** Asks for other tasks of a type; if one is under way the player decides. */
export function refreshTasks(type: number, isUnderWay: boolean): void {
    const { AlertDialog } = late;
    if (!takeTap()) return; // it would give up what has just been dealt, and pay if those were the last free ones
    const send = (): void => TaskModel.ins().send10(1, type);
    if (!isUnderWay) return send();
    AlertDialog.showAlertById(GIVES_UP, new CallBack3((answer: number) => AlertDialog.isAgreed(answer) && send()));
}
