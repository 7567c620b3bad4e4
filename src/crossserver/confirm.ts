import { CallBack3 } from '#core/CallBack3';
import { Lang } from '#core/Lang';
import { AlertDialog } from '#ui/alerts/AlertDialog';

/** Asks first. What players typed must be escaped. */
export function confirm(text: string, agreed: () => void): void {
    const answered = new CallBack3((answer: number) => {
        if (AlertDialog.isAgreed(answer)) agreed();
    });
    AlertDialog.showAlert(text, Lang.get('提示'), [Lang.get('取消'), Lang.get('确定')], answered);
}
