import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';

/** The mailbox is nearly full, or full. */
const [NEARLY, FULL] = [TextStyle.plain, TextStyle.bad];

/** Reminds the player to take what mails hold. */
export class EmailAlert extends skinned(PopUpBase, 'EmailAlertSkin') {
    override refr(): void {
        super.refr();
        const { select } = (this.opd.data as { select?: number } | undefined) ?? {};
        this.txt_desc.text = Lang.get('邮件列表已满，为了避免您的邮件被清理，请尽快收取');
        this.txt_desc.style = select === 2 ? FULL : NEARLY;
    }
}
