import { CallBack3 } from '#core/CallBack3';
import { Lang } from '#core/Lang';
import { AlertDialog } from '#ui/alerts/AlertDialog';

/** Asks first. What players typed must be escaped. */
export function confirm(text: string, agreed: () => void): void {
    const answered = new CallBack3((answer: number) => {
        if (answer === AlertDialog.AGREE || answer === AlertDialog.AGREE_SELECT) agreed();
    });
    AlertDialog.showAlert(text, Lang.get('提示'), [Lang.get('取消'), Lang.get('确定')], answered);
}
