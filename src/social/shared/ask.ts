import { CallBack3 } from '#core/CallBack3';
import { Lang } from '#core/Lang';
import { AlertDialog } from '#ui/alerts/AlertDialog';

/** Runs something when the player agrees. */
export const onAgree = (agreed: () => void): CallBack3 =>
    new CallBack3((answer: number) => {
        if (AlertDialog.isAgreed(answer)) agreed();
    });

/** Asks first. What players typed must be escaped. */
export function ask(text: string, agreed: () => void): void {
    AlertDialog.showAlert(text, '', [Lang.get('取消'), Lang.get('确定')], onAgree(agreed));
}
