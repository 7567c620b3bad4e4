import type { AlertDialog, CallBack3 } from './types';

/** Questions and messages that the player answers. */
export interface AlertDialogContract {
    /** The answers: distinct values, ours to choose. */
    AGREE: number;
    /** The answers: distinct values, ours to choose. */
    AGREE_SELECT: number;
    /** The answers: distinct values, ours to choose. */
    CANCEL: number;
    /** The answers: distinct values, ours to choose. */
    CANCEL_SELECT: number;
    /** The answers: distinct values, ours to choose. */
    CLOSE_SELECT: number;

    /** Whether the player agreed, with the tick for "don't ask again" or without it. */
    isAgreed(answer: number): boolean;
    showAlert(
        text: string,
        title?: string,
        labels?: string[] | null,
        callback?: CallBack3 | null,
        showClose?: boolean,
        model?: boolean,
        showSelect?: boolean,
        extra?: string,
        showType?: number,
        offRect?: boolean,
    ): AlertDialog;
    showAlertById(id: number, callback?: CallBack3 | null, values?: (string | number)[] | null): AlertDialog;
    lycShow(): void;
}
